/*
 * Checks the view files against the rest of the game: names, pictures and texts, the contrast of
 * letters, the edges of popups and the room for texts. The last two open views one by one with
 * sample content on the stage from OpenStage, step and lay them out, look at the result and
 * destroy the view before the next. Faults are collected and reported together through
 * Faults.None, so one run names them all.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class ViewFilesTests : GameTest
{
    [Fact]
    public void All_views_agree_with_the_code_the_styles_the_pictures_and_the_texts()
    {
        Art.ArtBook.Register();
        Interface.Load();
        Faults.None(Templates.Current.Check());
    }

    [Fact]
    public void All_screens_that_the_code_names_exist()
    {
        Interface.Load();
        Faults.None(ScreenNames.All.Where(name => !Templates.Current.Has(name)));
    }

    // Small letters should have a contrast of 4.5, or players with weak eyes can't read them.
    [Theory]
    [InlineData("ink")]
    [InlineData("soft")]
    [InlineData("green")]
    [InlineData("amber")]
    public void Letters_on_light_panels_are_dark_enough(string colour)
    {
        Interface.Load();
        // The panel is the lighter colour and stands above the line. Its light is about 0.885, so
        // letters pass up to a light of about 0.158: 0.935 / 0.208 is 4.5.
        Assert.True((Light("#e6f3ff") + 0.05) / (Light(colour) + 0.05) >= 4.5);

        static double Light(Paint paint) => 0.2126 * Linear(paint.Top.R) + 0.7152 * Linear(paint.Top.G) + 0.0722 * Linear(paint.Top.B);
        static double Linear(byte part) => Math.Pow(part / 255.0, 2.2);
    }

    // An empty window in which views can be shown with their samples.
    SceneObject OpenStage()
    {
        Art.ArtBook.Register();
        Art.SoundBook.Register();
        Interface.Load();
        // The edge points in the popup test are written for this size.
        World.Get<Screen>().Resize(720, 1280);
        var tables = TableData.LoadAsync();
        // The load only gets on while the host runs, and the samples are shown after it is
        // complete.
        Host.RunUntil(() => tables.IsCompleted);
        return new SceneObject("Views").AddComponent<Overlay>().Object;
    }

    [Fact]
    public void No_popup_lets_a_touch_at_the_edge_of_the_window_reach_what_lies_below()
    {
        var stage = OpenStage();
        Faults.None(ScreenNames.Popups.Select(popup => $"{popup}").Where(name =>
        {
            var view = Templates.Current.Open(name, stage);
            view.ShowSample();
            Host.Step();
            Stage.Current.Layout();
            // One unit inside the window, at its corners and halfway down both sides.
            Vector2[] edge = [new(1, 1), new(719, 1), new(1, 640), new(719, 640), new(1, 1279), new(719, 1279)];
            bool isOpen = Array.Exists(edge, place => Stage.Current.Hit(place) == null);
            // Destroyed at once, or this popup would still catch the touches meant for the next
            // one and hide a gap in it.
            view.Object.DestroyNow();
            return isOpen;
        }));
    }

    [Fact]
    public void Every_text_has_room_in_every_language()
    {
        var stage = OpenStage();
        List<string> cutOff = [];
        for (int language = 0; language < CV_Define.aLanguage.Length; language++)
        {
            CV_App.Instance.SaveLanguage(language);
            // Set before the views are opened, so that they come up with the texts of this
            // language.
            CV_App.Instance.SetLanguage();
            foreach (string name in Templates.Current.Names)
            {
                var view = Templates.Current.Open(name, stage);
                view.ShowSample();
                Host.Step();
                Stage.Current.Layout();                              // drawing would do this, but a test draws nothing
                // Labels that are switched off take no room on the screen and are left out.
                cutOff.AddRange(view.Object.GetComponentsInChildren<Label>(includeInactive: false)
                    .Where(label => label.Text != "" && !(label.Fits && (label.Parent is not Row row || IsWithin(label, row))))
                    .Select(label => $"{CV_Define.aLanguage[language]}, {name}: {label.Text}"));
                view.Object.DestroyNow();
            }
        }
        Faults.None(cutOff);

        // A Row may be shorter than all that is in it, so its texts are checked against its edges.
        static bool IsWithin(Widget part, Widget whole) => Left(part) >= Left(whole) - 1 && Right(part) <= Right(whole) + 1;
        static float Left(Widget widget) => widget.ToScreen.M31;
        static float Right(Widget widget) => Vector2.Transform(widget.Extent, widget.ToScreen).X;
    }
}

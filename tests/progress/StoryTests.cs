/*
 * Checks the windows in which characters talk: how text is typed, portraits and pictures are
 * shown, and lines follow each other by tap, by timer or by the back key. Each test opens a real
 * dialogue or popup, feeds it lines or table rows, lets the host run for a set time and then looks
 * at the widgets. Text that is still being typed has to go through Shown before it is compared,
 * because the label holds the whole line from the start.
 */
using System.Text.RegularExpressions;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The dialogues in which people speak to the player.
public sealed class StoryTests : LobbyTest
{
    // What the player can read already. The letters that are still to appear are in the text, too, but invisible.
    static string Shown(string text) =>
        Regex.Replace(text, "<color=clear>.*?</color>|<[^>]*>", "", RegexOptions.Singleline);

    /// <summary>
    /// The clock of the game stands still here, so a line can only be typed if the typing doesn't
    /// depend on Time.Scale.
    /// </summary>
    [Fact]
    public void Letters_appear_one_by_one_a_name_at_once_and_a_tap_completes_the_line()
    {
        var dialogue = Templates.Current.Open<StoryDialogue>(CV_UiManager.Instance.Object);
        var text = dialogue.Object.GetComponentInChildren<StoryText>()!;
        // Some lessons stop the game time while they speak, and the letters must appear all the same.
        Time.Scale = 0;
        dialogue.Begin();
        // {0} becomes the nickname and the bar becomes a line break, as the completed text below
        // shows.
        dialogue.Say(new("Dear {0},|the weather is wet.", new(9)));
        Assert.Equal("", Shown(text.Text));
        var seen = new List<string>();
        for (int i = 0; i < 12; i++)
        {
            Host.Step();
            seen.Add(Shown(text.Text));
        }
        string greeting = $"Dear {CV_DataManager.Instance.playerData.nickName}";
        // One snapshot with three letters or more is enough. Math.Min keeps the slice within the
        // shorter ones, such as the empty text at the start.
        Assert.Contains("Dea", seen.Select(part => part[..Math.Min(3, part.Length)]));
        // "Dear " has five letters, so a longer snapshot must already hold the whole name. With
        // the name Robin, "Dear Ro" would fail.
        Assert.All(seen, part => Assert.True(part.Length <= 5 || part.StartsWith(greeting), part));
        // The first call finds the line unfinished: it completes it and returns false. The second
        // has nothing left to complete and returns true, which tells the caller to go on.
        Assert.False(dialogue.Advance());
        Assert.Equal($"{greeting},\nthe weather is wet.", Shown(text.Text));
        Assert.True(dialogue.Advance());
        Time.Scale = 1;
    }

    // All portraits look to the left, so the left one has to be mirrored, whatever its mood does with it.
    [Fact]
    public void The_two_in_a_dialogue_look_at_each_other()
    {
        var dialogue = Templates.Current.Open<StoryDialogue>(CV_UiManager.Instance.Object);
        dialogue.Begin();
        foreach (var speaker in new[] { eMissionStoryActivePos.Left, eMissionStoryActivePos.Right })
        {
            // The portraits stay the same in both rounds and only the speaker changes, so neither
            // speaking nor a mood may undo the mirroring.
            dialogue.Say(new("Hronk.", new(70001, 3, "surprised"), new(2, 5, "proud"), speaker));
            Host.Run(1);
            // A negative M11 means that the x axis is flipped on the way to the world, whichever
            // parent does it. Order sorts by the source first, so the place in the hierarchy
            // doesn't matter.
            Assert.Equal(
                [("Icon/storyMission/storyCharacter_2_5", false), ("Icon/storyMission/storyCharacter_70001_3", true)],
                dialogue.Object.GetComponentsInChildren<StoryCharacter>()
                    .Select(person => person.Object.GetComponentInChildren<Picture>()!)
                    .Select(picture => (picture.Source, picture.Object.ToWorld.M11 < 0)).Order());
        }
    }

    /// <summary>
    /// Each line breaks off inside a tag. Typing must still come to its end, since a line that
    /// types forever would keep the dialogue waiting.
    /// </summary>
    [Theory, InlineData("<b"), InlineData("Hm </"), InlineData("<b>Hm</b")]
    public void A_slip_in_a_line_does_not_hold_the_game(string line)
    {
        var text = Templates.Current.Open<StoryDialogue>(CV_UiManager.Instance.Object).Object.GetComponentInChildren<StoryText>()!;
        text.Tell(line);
        Host.Run(1);
        Assert.False(text.IsTyping);
    }

    [Fact]
    public void A_picture_stays_as_long_as_the_lines_name_one()
    {
        // First the data: each picture that a row of either table names needs its blueprint. Rows
        // with 0 name none.
        Assert.All(
            TableData.Instance.MissionStageStory
                .Select(row => row.ExtraImageId)
                .Concat(TableData.Instance.MissionSuddenStory.Select(row => row.ExtraImageId))
                .Where(picture => picture > 0)
                .Distinct(),
            picture => Assert.NotNull(Blueprints.Find($"Prefabs/0_Pool/Story/StoryExtraImage_{picture}")));
        var story = FlowNavigationHelper.PushPopup<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        var picture = story.Object.GetComponentInChildren<StoryPicture>()!;
        // Each line lasts half a second. 512 directly after 501 doesn't replace it, 0 takes the
        // picture away, 99 shows none, and 512 then appears because nothing is in its place.
        story.Open([.. new[] { 0, 501, 512, 0, 99, 512 }.Select(image => new MissionStoryData(new("Hronk.", new(2)), image, 0.5f))], null);
        string[] seen = [.. Enumerable.Range(0, 6).Select(_ =>
        {
            // Looks in the middle of each line, at 0.25, 0.75, 1.25 seconds and so on, away from
            // the moments at which the lines change.
            Host.Run(0.25f);
            string shown = $"{picture.Active} {picture.Object.GetComponentInChildren<Viewport>()!.Camera?.Object.Parent!.Name}";
            Host.Run(0.25f);
            return shown;
        })];
        Assert.Equal(["False ", "True StoryExtraImage_501", "True StoryExtraImage_501", "False ", "False ", "True StoryExtraImage_512"], seen);
    }

    // Whoever can't hold the reel for long plays this way, and wants to know what happens, too.
    [Fact]
    public void Auto_play_shows_each_line_until_it_can_have_been_read()
    {
        CV_DataManager.Instance.SetAutoPlay(true);
        var story = FlowNavigationHelper.PushPopup<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        var text = story.Object.GetComponentInChildren<StoryText>()!;
        string line = new('m', 90);
        // Both lines have the time 0, so the wait has to come from the length of the text: 90
        // letters must stay for 6 seconds and be gone after 7.5.
        story.Open([new(new(line, new(2)), 0, 0), new(new("Hronk.", new(2)), 0, 0)], () => { });
        Host.Run(6);
        Assert.Equal(line, Shown(text.Text));
        Host.Run(1.5f);
        Assert.Equal("Hronk.", Shown(text.Text));
    }

    [Fact]
    public void The_back_key_ends_a_replay_and_nothing_of_it_comes_later()
    {
        static MissionStoryData Line(float next) => new(new("Hronk.", new(2)), 0, next, CV_Enum.eSound.FX_Mission_Clap, 1);

        var story = FlowNavigationHelper.PushPopup<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory);
        story.Open([Line(0.5f), Line(0.5f), Line(0)], null);
        // At 0.7 seconds the second line is being spoken and the third is due at 1. The 3 seconds
        // after the back key would bring it and its sound to light if a timer were still running.
        Host.Run(0.7f);
        FlowNavigationHelper.BackKey();
        Host.Run(3);
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageStory)
            || FlowNavigationHelper.HasPopup(ePopupUi.Popup_MissionStageInfo));
        Assert.False(CV_Sound.Instance.IsPlaying(CV_Enum.eSound.FX_Mission_Clap));
        Assert.True(FlowNavigation.Instance.History[^1].uiEntity is LobbyViewController);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(StoryLine.Speech, "popup")]
    [InlineData(StoryLine.Letter, "letter")]
    public void A_lessons_row_chooses_its_talk_box(int box, string frame)
    {
        var lesson = FlowNavigationHelper.PushPopup<Popup_TutorialChapter>(ePopupUi.Popup_TutorialChapter);
        lesson.Open([new() { StoryId = 10011, ChatImageId = box, NpcAni = "calm", NpcFace = 1, TutorialObjectAni = "0" }], isHeld: false);
        var shown = (Panel)lesson.Object.GetComponentInChildren<StoryText>()!.Object.Parent!.Widget!;
        // A hidden panel counts as an empty frame, so the row with 0 expects no box at all,
        // whatever frame the panel carries.
        Assert.Equal(frame, shown.Active ? shown.Frame : "");
    }

    [Fact]
    public void A_row_with_the_story_0_says_nothing()
    {
        // The rows must be changed before the popups open and read them.
        TableData.Instance.TutorialIntro.First().StoryId = 0;
        TableData.Instance.ContentstutorialContents.GetContents((int)eContentsTutorialType.AquaRoom)[0].StoryId = 0;
        var letter = FlowNavigationHelper.PushPopup<Popup_TutorialIntro>(ePopupUi.Popup_TutorialIntro);
        var lesson = FlowNavigationHelper.PushPopup<Popup_ContentsTutorial>(ePopupUi.Popup_ContentsTutorial);
        lesson.Open(eContentsTutorialType.AquaRoom);
        Host.Run(3);
        Assert.All<ViewController>([letter, lesson], view => Assert.Equal("", view.Object.GetComponentInChildren<StoryText>()!.Text));
    }

    [Theory]
    [InlineData(eTutorialObjectType.Game_Ui, false)]
    [InlineData(eTutorialObjectType.Game_List_Ui, true)]
    [InlineData(eTutorialObjectType.Tutorial_Button, true)]
    public void A_step_may_wait_until_what_it_points_at_is_used(eTutorialObjectType kind, bool waits)
    {
        var lesson = FlowNavigationHelper.PushPopup<Popup_TutorialChapter>(ePopupUi.Popup_TutorialChapter);
        lesson.Open(
            [new()
            {
                StoryId = 10011, ChatImageId = 1, NpcAni = "calm", NpcFace = 1, TutorialObjectType = (int)kind,
                TutorialObjectName = "Button_Fishing", TutorialObjectAni = "0",
            }],
            isHeld: false);
        // Gives the line time to be typed before the key is pressed. As the lesson has only this
        // step, going on means that the window closes.
        Host.Run(5);
        FlowNavigationHelper.BackKey();
        Assert.Equal(waits, lesson.IsVisible);
    }
}

/*
 * Checks three parts of the screen with the real interface loaded: the notice that leaves by
 * itself, the plain system boxes and the tabs. The constructor loads the interface and adds the
 * overlay first, since the tests open their views on top of them. The tab test writes its own
 * small templates to a temporary folder and taps them with the simulated finger.
 */
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class ScreenPartsTests : GameTest
{
    readonly SceneObject _overlay;

    public ScreenPartsTests()
    {
        Interface.Load();
        _overlay = new SceneObject("overlay").AddComponent<Overlay>().Object;
    }

    [Fact]
    public void A_notice_leaves_by_itself_also_when_another_takes_its_place()
    {
        var banner = CV_UiManager.Instance.notifyMessage;
        banner.Open("The cup has been moved");
        Host.Run(2);
        banner.Open("It rains");                                     // the new text takes the place of the other, and gets no time of its own
        // The notice was opened two seconds earlier, so duringTime + 1 seconds have now passed.
        // Had the second text started the time anew, the notice would have a second left.
        Host.Run(banner.duringTime - 1);
        Assert.False(banner.Active);
    }

    [Fact]
    public void The_back_key_cancels_a_plain_box_and_confirms_one_that_cannot_be_cancelled()
    {
        List<string> answers = [];
        // With two handlers the back key calls the second, with one it calls that one. The later
        // box lies on top and so answers first.
        SystemPopup.Popup("Tide", "Wait?", () => answers.Add("wait"), () => answers.Add("go"));
        SystemPopup.Popup("Tide", "It is late.", () => answers.Add("seen"));
        // The third press finds no box open and must add no answer.
        for (int i = 0; i < 3; i++, Host.Run(1)) FlowNavigationHelper.BackKey();
        Assert.Equal(["seen", "go"], answers);
    }

    sealed class Book : TabViewController;

    sealed class Page : TabSheetView
    {
        /// <summary>
        /// Counts how often the sheet was chosen, not how often it was shown.
        /// </summary>
        public int Opened;
        public override void OnActiveSheet() => Opened++;
    }

    [Fact]
    public void Each_tab_shows_its_sheet_and_the_chosen_one_lies_on_top()
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText($"{folder}/styles.xml", "<styles/>");
        File.WriteAllText($"{folder}/Page.xml", """<Page anchor="fill"/>""");
        // The tabs are 100 wide and start at 0, 100 and 200, so the tap at 250 below hits C.
        string tabs = string.Concat("ABC".Select((name, i) =>
            $"""<Toggle name="{name}" field="_tabs" anchor="left" at="{i * 100} 0" size="100 50"/>"""));
        File.WriteAllText($"{folder}/Book.xml", $"""
            <Book anchor="fill">
              <Panel name="tabs" anchor="top fill" size="0 50">{tabs}</Panel>
              <Page field="_sheets"/><Page field="_sheets"/><Page field="_sheets"/>
            </Book>
            """);
        var book = (Book)new Templates(folder.FullName, typeof(Book).Assembly).Open("Book", _overlay);
        folder.Delete(recursive: true);
        book.Show([]);
        book.SetActiveView(1);
        // Later children lie on top of earlier ones, so the chosen B has moved to the end.
        Assert.Equal("ACB", string.Concat(book.Object.Find("tabs")!.Children.Select(c => c.Name)));
        Assert.Equal("010", Seen());

        World.Input.MoveTo(new(250, 25));
        World.Input.Finger.Press();
        World.Input.Finger.Release();
        Host.Run(0.5f);
        Assert.Equal("001", Seen());
        // Sheet A was never chosen: Show alone opens no sheet.
        Assert.Equal([0, 1, 1], book.TabViews.Select(t => ((Page)t.sheetView).Opened));

        // A sheet counts only if it can be seen and touched and its tab is on; one of these alone
        // is not enough.
        string Seen() => string.Concat(book.TabViews.Select(t => t.sheetView is { Alpha: 1, Touchable: true } && t.tab.On ? 1 : 0));
    }
}

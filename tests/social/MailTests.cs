/*
 * Checks the mail box from the player's side: what each tab hands over, how its list looks when
 * opened, and how gains and waiting times are worded. The first test takes mail and compares the
 * player's amounts with those read beforehand, step by step, so its order matters. The next two
 * switch to offline mode before the page opens, so that it fills itself with samples. The last two
 * call the text methods directly.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class MailTests : LobbyTest
{
    [Fact]
    public void The_mail_box_hands_over_what_its_tab_shows()
    {
        var player = GameIoc.PlayerViewModel;
        int coins = player.GetCoin(), coral = player.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral), hooks = player.GetHook();
        FlowNavigationHelper.PushPage(ePageUi.Mail_Ui);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Mail_Ui)));
        Host.Run(1);
        var page = FlowNavigationHelper.GetPageViewController<MailViewController>(ePageUi.Mail_Ui)!;
        var (presents, hookMails) = (page.TabViews[0].sheetView, page.TabViews[1].sheetView);
        // The present of the roll call lies on top, as it came last.
        Press(presents.Object.GetComponentInChildren<MailItemScrollItemViewController>(includeInactive: false)!, "Take");
        Assert.Equal((coins + 500, coral), (player.GetCoin(), player.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral)));
        Press(presents, "Take all");
        // The hooks are unchanged and one mail is left, as taking all covers only the tab in view
        // and the hooks lie in the other one.
        Assert.Equal((coral + 20, hooks, 1), (player.GetConsumeItemCount(CV_Enum.eConsumeItem.Coral), player.GetHook(), player.MailCount.Value));
        Assert.Equal([false, true], page.TabViews.Select(tab => ((MailItemSheetViewController)tab.sheetView).HasMail));
        // The hook tab has to be opened before its own button can be pressed.
        Press(page, "Hooks");
        Press(hookMails, "Take all");
        Assert.Equal((hooks + 10, 0), (player.GetHook(), player.MailCount.Value));
    }

    [Fact]
    public void Without_a_server_the_mail_box_shows_samples()
    {
        CV_App.Instance.Build = new() { NetworkMode = CV_Enum.eNetworkMode.Off_Line };
        FlowNavigationHelper.PushPage(ePageUi.Mail_Ui);
        Host.Run(1);
        var page = FlowNavigationHelper.GetPageViewController<MailViewController>(ePageUi.Mail_Ui)!;
        // Compares the number of items in each list, 20 presents and 10 hook mails, and not the
        // cells in view.
        Assert.Equal([20, 10], page.TabViews.Select(tab => tab.sheetView.Object.GetComponentInChildren<ScrollList>()!.Items.Count));
    }

    [Fact]
    public void The_newest_mail_is_in_view_when_the_mail_box_opens_again()
    {
        CV_App.Instance.Build = new() { NetworkMode = CV_Enum.eNetworkMode.Off_Line };
        // The list is moved away from its top first, as otherwise a 0 at the end would prove
        // nothing.
        Open().Scroll = 500;
        Host.Run(1);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Equal(0, Open().Scroll);

        // Opens the page and finds its list anew each time, so the second call reads the list of
        // the reopened page.
        ScrollList Open()
        {
            FlowNavigationHelper.PushPage(ePageUi.Mail_Ui);
            Host.Run(1);
            return FlowNavigationHelper.GetPageViewController<MailViewController>(ePageUi.Mail_Ui)!
                .TabViews[0].sheetView.Object.GetComponentInChildren<ScrollList>()!;
        }
    }

    [Fact]
    public void A_note_tells_four_things_at_most_and_adds_up_what_stacks()
    {
        Item Item(int index, int count) => new() { item_idx = index, count = count };
        static string Name(int index) => TableData.Instance.GetItem(index)!.GetName();

        // 5101 comes twice and is told once, with 5 + 3 = 8, after the single items; the coins
        // follow last.
        var lines = GainLines.Of(new() { coin = 100 }, [Item(5101, 5), Item(1002, 1), Item(1003, 1), Item(5101, 3)], null, 0, null);
        Assert.Equal([$"{Name(1002)} x1", $"{Name(1003)} x1", $"{Name(5101)} x8", "100 Coins"], lines);
        // With a fifth line the first four stay and "..." takes the place of the rest.
        Assert.Equal([.. lines, "..."], MailReceiveMessageSystem.Shorten([.. lines, "5 Experience"]));
    }

    /// <summary>
    /// At most two units are told, from the largest down: 90061 s is 1 d 1 h 1 min 1 s, of which
    /// the last two are dropped. Seconds show only below a minute, and 0 already counts as too
    /// late.
    /// </summary>
    [Theory]
    [InlineData(90061, "1 d 1 h left")]
    [InlineData(3661, "1 h 1 min left")]
    [InlineData(61, "1 min left")]
    [InlineData(59, "59 s left")]
    [InlineData(0, "Too late")]
    public void A_mail_tells_how_long_it_waits(int seconds, string text) => Assert.Equal(text, MailItemScrollItemViewController.TimeText(seconds));
}

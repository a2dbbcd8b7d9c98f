/*
 * Follows partner trips through the client, from the casting to the choice about the catch. A trip
 * is Fighting while the partner is out and Result once she is back, and it leaves the list when
 * its fish is sold, kept or given away. Some tests call PartnerFishingViewModel directly, others
 * press the buttons of the popups, and both look at the same States. The constructor raises the
 * player's level first, and Restart shows what is still known after the app has started anew.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class PartnerTripTests : LobbyTest
{
    static PartnerFishingViewModel Trips => GameIoc.ViewModel.GetInstance<PartnerFishingViewModel>();
    /// <summary>
    /// Holds only the trips at stage 501, so a trip that was filed under another water would be
    /// missing here.
    /// </summary>
    static PartnerFishingFightingState[] States => [.. Trips.GetFightingList(501).Select(trip => trip.State)];
    /// <summary>
    /// Null as long as no reminder of a returning partner is registered.
    /// </summary>
    static LiveOpsWrapper.LocalPushData? Reminder => LiveOpsWrapper.Instance.GetLocalPushData(ePushId.CompletePartnerFishing);

    // The player needs level 5 before partners go on trips.
    public PartnerTripTests()
    {
        var level = CheatService.Spawn();
        level.Context.level = 5;
        var grown = level.Request();
        Assert.True(Host.RunUntil(() => !grown.KeepWaiting));
    }

    void Restart()
    {
        CV_App.Instance.RestartApp();
        // The old lobby has to be gone first, or the wait for the new one would end at once with
        // the old page.
        Assert.True(Host.RunUntil(() => !FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Lobby_Ui)));
        Host.Run(1);
    }

    [Fact]
    public void Who_is_still_out_is_announced_anew_when_the_trips_are_read()
    {
        var start = Trips.RequestFishingCasting(501, 70001, 1);
        Assert.True(Host.RunUntil(() => !start.KeepWaiting));
        // The casting has set a reminder already. It is removed so that the one found at the end
        // must have been set anew.
        LiveOpsWrapper.Instance.UnregisterLocalPush(ePushId.CompletePartnerFishing);
        Restart();
        Trips.RequestFishing();
        Assert.True(Host.RunUntil(() => Reminder != null));
    }

    [Fact]
    public void A_trip_is_listed_at_the_water_that_the_player_chose_also_when_the_reply_leaves_it_out()
    {
        // The biting_info of this reply has no stage_idx, so the client has to fill in the stage
        // from its own request.
        const string reply = """{"code":1000,"player":{"level":5,"tier":1},"biting_info":{"idx":7,"end_time":"2026-05-01 13:00:00"}}""";
        // Built with the present address before that is replaced in the next line. With times: 1
        // it gives the terse reply to a single casting.
        using var terse = new MoodyServer(CV_App.Instance.serverUrl, "/partner/fishing", reply, times: 1);
        CV_App.Instance.serverUrl = terse.Address;
        Trips.RequestFishingCasting(501, 70001, 1);
        Assert.True(Host.RunUntil(() => States.Length == 1));
    }

    /// <summary>
    /// A cast costs 3 hooks here. With 7 hooks, 7 / 3 = 2 casts can be paid, so a wish for three is
    /// cut to 2 * 3 = 6 hooks, and a wish for one takes 3. With 2 hooks not even one cast is
    /// possible, which gives 0.
    /// </summary>
    [Theory]
    [InlineData(7, 3, 6)]
    [InlineData(7, 1, 3)]
    [InlineData(2, 1, 0)]
    public void A_trip_is_planned_with_the_hooks_wished_for_as_far_as_they_are_owned(int owned, int wished, int hooks)
    {
        GameIoc.PlayerViewModel.UpdatePlayer(new() { level = 5, tier = 1, hook = owned });
        Assert.Equal(hooks, new PartnerFishingPlan(new(new() { CostHook = 3 }, HookMaxMultiple: 5), wished).Hooks);
    }

    [Fact]
    public void Who_comes_home_just_as_the_player_calls_costs_no_ticket()
    {
        const int ticket = CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX;
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (ticket, 2);
        // The handler tells the client of the tickets, as their count is read on the client's side
        // below.
        gift.Request().OnSuccess(reply => GameIoc.InventoryViewModel.UpdateItem(reply.item, 0));
        Host.Run(1);
        // In the first round the ticket is used and the count falls from 2 to 1. In the second it
        // must stay at 1, which is why both rounds expect the same number.
        for (int left = 1; left >= 0; left--)                        // the second trip ends by itself before the ticket is used
        {
            var start = Trips.RequestFishingCasting(501, 70001, 1);
            Assert.True(Host.RunUntil(() => !start.KeepWaiting));
            var trip = Trips.GetFightingList(501).Single();
            // One second more, as the game knows the server's time in whole seconds only.
            if (left == 0) Host.Run((float)trip.RemainTime.TotalSeconds + 1);
            Trips.RequestFishingImmediateComplete(trip);
            Host.Run(1);
            Assert.Equal([PartnerFishingFightingState.Result], States);
            Assert.Equal(1, Possessions.Count(ticket));
            // Settles the fish, so that the rod is free for the next round and Single finds just
            // one trip there.
            Trips.RequestFishingSell(trip.BitingInfo.idx);
            Host.Run(1);
        }
    }

    [Fact]
    public void A_catch_waits_until_the_player_has_chosen_what_becomes_of_it()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
        WaitFor<ViewController>(ePopupUi.Popup_PartnerFishing);
        int hooks = GameIoc.PlayerViewModel.GetHook();
        Press(World.FindComponent<PartnerFishingCastingListItem>()!, "plus");
        Press(ePopupUi.Popup_PartnerFishing, "Off you go!");
        // The press on "plus" has raised the trip from one cast to two, and each costs a hook.
        Assert.Equal(hooks - 2, GameIoc.PlayerViewModel.GetHook());
        Assert.Equal([PartnerFishingFightingState.Fighting], States);
        // A range and not an exact time, as the clock goes on between the casting and this line.
        Assert.InRange((Reminder!.PushTime - CV_Time.GetNowUtc()).TotalMinutes, 9, 10.1);

        Press(ePopupUi.Popup_PartnerFishing, "Home at once");
        Assert.Equal([PartnerFishingFightingState.Result], States);
        // She is home already, so the reminder must not come any more.
        Assert.Null(Reminder);

        Press(ePopupUi.Popup_PartnerFishing, "Welcome!");
        WaitFor<PartnerFishingResultViewController>(ePopupUi.Popup_PartnerFishingResult);
        // The result was opened, but nothing was chosen. After the restart the catch must still be
        // waiting, and the lobby has to count it.
        Restart();
        Assert.Equal(1, GameIoc.PlayerViewModel.PartnerFishingResultCount.Value);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
        Press(ePopupUi.Popup_PartnerFishing, "Welcome!");
        Press(ePopupUi.Popup_PartnerFishingResult, "Keep");
        Press(ePopupUi.Popup_LandingFishHandleResult, "OK");
        Assert.Empty(States);
        // The choice was to keep the fish, so it has to be in the tank once the trip has left the
        // list.
        Assert.Single(GameIoc.FishTankViewModel.GetHaveFishList());
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_PartnerFishingResult));
    }

    [Fact]
    public void The_list_of_trips_opens_at_its_top_also_after_it_was_scrolled()
    {
        // A trip holds a rod until its fish is settled, so four more rods are needed for five
        // trips at once.
        var rods = new CheatItemInsertService { Context = { item_idx = CV_Define.PARTNER_ROD_ITEM_INDEX, item_count = 4 } }.Request();
        Assert.True(Host.RunUntil(() => rods.IsSuccess));
        for (int trip = 0; trip < 5; trip++) Trips.RequestFishingCasting(501, 70001, 1);
        Assert.True(Host.RunUntil(() => States.Length == 5));

        // Leaves the list in a scrolled state, so that a position carried over to the next opening
        // would be noticed.
        Open().Scroll = 400;
        Host.Run(1);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Equal(0, Open().Scroll);

        ScrollList Open()
        {
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
            // The popup may have several lists, so the one with the plans for new trips is picked
            // by the type of its items.
            return WaitFor<ViewController>(ePopupUi.Popup_PartnerFishing).Object.GetComponentsInChildren<ScrollList>()
                .Single(list => list.Items.OfType<PartnerFishingPlan>().Any());
        }
    }

    [Theory, InlineData("Sell"), InlineData("Give")]
    public void The_friend_whom_the_player_sends_brings_a_fish_to_sell_or_for_the_bowl_in_use(string choice)
    {
        const int Tamsin = 70002, Pillow = 7012;
        var partners = GameIoc.PartnerViewModel;
        var ticket = CheatItemInsertService.Spawn();
        (ticket.Context.item_idx, ticket.Context.item_count) = (Pillow, 1);
        // The request waits for the reply to the cheat, because Tamsin can't join before the
        // server has the pillow.
        ticket.Request().OnSuccess(_ => partners.RequestUnlockPartner(0, Pillow, Tamsin));
        Assert.True(Host.RunUntil(() => partners.IshavePartnerCheck(Tamsin)));
        // The second bowl is put to use, so that a fish which goes to the first one by default
        // would be noticed.
        partners.RequestChangeFishBowl(partners.GetFishBowls()[1].FishBowlId);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
        WaitFor<ViewController>(ePopupUi.Popup_PartnerFishing);
        // Sends Tamsin in place of the partner who is proposed at first.
        Press(World.FindComponent<PartnerFishingCastingListItem>()!, "trade");
        foreach (string button in new[] { "Off you go!", "Home at once" }) Press(ePopupUi.Popup_PartnerFishing, button);
        Assert.Equal(Tamsin, Trips.GetFightingList(501).Single().BitingInfo.partner_idx);
        Press(ePopupUi.Popup_PartnerFishing, "Welcome!");
        // Read just before the choice, so that nothing but the choice can change the count.
        int coins = GameIoc.PlayerViewModel.GetCoin();
        Press(ePopupUi.Popup_PartnerFishingResult, choice);
        // A sale brings coins and leaves the bowl empty, while a gift fills the bowl in use and
        // brings no coins. The first bowl gets nothing either way.
        Assert.Equal(
            (choice == "Sell", choice == "Give", 0),
            (GameIoc.PlayerViewModel.GetCoin() > coins, partners.GetFishBowls()[1].Point > 0, partners.GetFishBowls()[0].Point));
        AssertThatTheServerAgrees();
    }

    [Fact]
    public void Who_has_learned_something_on_a_trip_is_celebrated_also_when_somebody_else_comes_along_on_the_boat()
    {
        const int Tamsin = 70002, Pillow = 7012, MusicBox = 7003;
        // The items only have to reach the server, so the replies are not handled. The run after
        // it gives both requests time before the pillow is used.
        foreach (int item in new[] { Pillow, MusicBox }) new CheatItemInsertService { Context = { item_idx = item, item_count = 1 } }.Request();
        Host.Run(1);
        GameIoc.PartnerViewModel.RequestUnlockPartner(0, Pillow, Tamsin);
        Host.Run(1);
        // The game isn't told of the level that this brings her, so it learns of it only when she comes home.
        new PartnerLevelUpService { Context = { partner_idx = Tamsin, gift_items = [new() { item_idx = MusicBox, count = 1 }] } }.Request();
        Host.Run(1);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
        WaitFor<ViewController>(ePopupUi.Popup_PartnerFishing);
        // Tamsin goes on the trip without becoming the partner in use, so the celebration has to
        // go by the trip and not by the selected partner.
        Press(World.FindComponent<PartnerFishingCastingListItem>()!, "trade");
        foreach (string button in new[] { "Off you go!", "Home at once", "Welcome!" }) Press(ePopupUi.Popup_PartnerFishing, button);
        Press(ePopupUi.Popup_PartnerFishingResult, "Sell");
        Press(ePopupUi.Popup_LandingFishHandleResult, "OK");
        // Pictures are told apart by their source, so this finds Tamsin's portrait and no other
        // partner's.
        string portrait = ResourceHelper.GetPartnerTexture(ePartnerTexture.PartnerSmall, Tamsin) + "/rim";
        Assert.Contains(
            WaitFor<ViewController>(ePopupUi.Popup_PartnerLevelUp).Object.GetComponentsInChildren<Picture>(), picture => picture.Source == portrait);
    }

    [Fact]
    public void Nobody_has_to_choose_about_a_fish_that_the_server_has_settled_already()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
        foreach (string button in new[] { "Off you go!", "Home at once", "Welcome!" }) Press(ePopupUi.Popup_PartnerFishing, button);
        var result = WaitFor<PartnerFishingResultViewController>(ePopupUi.Popup_PartnerFishingResult);

        // As after a lost reply, the server has got the choice, but the game doesn't know it.
        var sale = PartnerSellCaughtFishService.Spawn();
        sale.Context.idx = Trips.GetFightingList(501).Single().BitingInfo.idx;
        // The request has no handler, so the server settles the fish while the game still lists
        // the trip.
        var sold = sale.Request();
        Assert.True(Host.RunUntil(() => !sold.KeepWaiting));

        // The server refuses this choice, as the fish has been sold. After the message is
        // confirmed, the popup has to close and the trip has to leave the list, or the player
        // would be stuck with it.
        Press(result, "Keep");
        Press(World.FindComponent<BasePopup>()!, "OK");
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_PartnerFishingResult));
        Assert.Empty(States);
    }
}

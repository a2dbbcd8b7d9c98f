/*
 * Plays the gear popups from end to end: tests put things into the bag, press named buttons, let
 * the host run, and then check view models, labels and what the server holds. Client and server
 * each keep their own account of the bag, so Insert and WearOut wait for each reply and bring the
 * client up to date before anything is pressed. Some tests end with AssertThatTheServerAgrees or a
 * new lobby request, which catches a client that has changed only its own side.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

// Wearing, mending, improving and trading gear, with the real server.
public class BagTests : LobbyTest
{
    const int Rod = (int)eItemType.Rod;

    static InventoryViewModel Bag => GameIoc.InventoryViewModel;
    static ItemInfo Worn => Bag.GetEquipItemByType(Rod)!;

    void Insert(int index, int count)
    {
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (index, count);
        // The item is taken from the reply and not made up from the request, because later
        // requests must name it by the number that the server gave it.
        var reply = gift.Request().OnSuccess(given => Bag.AddItem(given.item, newMarkCount: 1));
        // Waits for the end of the request, not for its success, so that a refusal fails at once
        // instead of using up the waiting time.
        Assert.True(Host.RunUntil(() => !reply.KeepWaiting) && reply.IsSuccess);
    }

    // Some fishes bite, and each wears out what is equipped.
    void WearOut(int bites)
    {
        for (int i = 0; i < bites; i++)
        {
            var bite = BitingFishService.Spawn();
            (bite.Context.ig_type, bite.Context.stage_idx) = (1, 501);
            var reply = bite.Request().OnSuccess(fish =>
            {
                GameIoc.PlayerViewModel.UpdatePlayer(fish.player);
                // The reply brings the player's new state, but the client counts the wear itself,
                // one call for each bite.
                Bag.UseEquipedItem();
            });
            Assert.True(Host.RunUntil(() => reply.IsSuccess));
        }
    }

    static IEnumerable<T> Cells<T>(ViewController view) =>
        view.Object.GetComponentsInChildren<ScrollList>().SelectMany(list => list.ShownCells).OfType<T>();

    /// <summary>
    /// The text must match a whole label, and hidden labels are passed over, so a number left in an
    /// inactive part of the popup doesn't count.
    /// </summary>
    void AssertShows(ePopupUi popup, string text) =>
        Assert.Contains(WaitFor<ViewController>(popup).Object.GetComponentsInChildren<Label>(includeInactive: false), label => label.Text == text);

    [Theory]
    [InlineData(1002, false)]
    [InlineData(1006, true)]
    public void A_precious_rod_glints_again_and_again(int rod, bool isPrecious)
    {
        Insert(rod, 1);
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        Press(ePopupUi.Popup_QuickEquipment, "Use it");
        Assert.Equal(rod, Worn.itemIndex);
        var glints = World.FindComponent<LW_RodContainer>()!.Object.GetComponentInChildren<ParticleEffect>();
        for (int i = 0; i < 2; i++)
        {
            // A plain rod may have no effect at all: the pattern is false for null, so for 1002
            // the wait runs out and gives the expected false. For 1006 the second round shows that
            // the effect starts again after it has stopped.
            Assert.Equal(isPrecious, Host.RunUntil(() => glints is { IsPlaying: true, Object.IsActive: true }, 16));
            Assert.True(!isPrecious || Host.RunUntil(() => !glints!.IsPlaying, 4));
        }
    }

    [Fact]
    public void Better_gear_is_offered_once_the_bag_has_been_explained()
    {
        Insert(1002, 1);
        TutorialManager.Instance.Begin(0, [new() { contents_type = (int)eContentsTutorialType.MyBag }]);
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        var guide = WaitFor<Popup_ContentsTutorial>(ePopupUi.Popup_ContentsTutorial);
        // Gives the offer time to appear; without this run the next check would pass simply
        // because nothing had happened yet.
        Host.Run(1);
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_QuickEquipment));
        FlowNavigationHelper.Pop(guide);
        Press(ePopupUi.Popup_QuickEquipment, "Use it");
        Assert.Equal(1002, Worn.itemIndex);
    }

    [Fact]
    public void Better_gear_is_offered_once_and_then_mended_and_improved()
    {
        Insert(1002, 1);
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        Press(ePopupUi.Popup_QuickEquipment, "Use it");
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        Assert.Equal(1002, Worn.itemIndex);
        Assert.All(new[] { Rod, 2, 3, 4 }, type => Assert.Null(Bag.GetItemInfoForQuickEquipment(type)));

        // Seven bites take seven points off the rod, and each point costs one coin to mend, hence
        // the 7 on the label and in the coins below.
        WearOut(bites: 7);
        int coins = GameIoc.PlayerViewModel.GetCoin();
        GameMessenger.Instance.Send(new Inventory_Ui.RefreshAllMessage());
        OpenCard();
        Press(ePopupUi.Popup_CommonItemInfo, "Mend");
        FlowNavigationHelper.BackKey();                              // back to the rod's card, and from there to the smith again
        Press(ePopupUi.Popup_CommonItemInfo, "Mend");
        AssertShows(ePopupUi.Popup_ItemRepair, "7");
        Press(ePopupUi.Popup_ItemRepair, "OnBtnOk");
        // The subtraction inside the expected value also lowers coins itself, so the check after
        // improving starts from what mending has left.
        Assert.Equal((TableData.Instance.GetItem(1002)!.Durability, coins -= 7), (Worn.durability, GameIoc.PlayerViewModel.GetCoin()));
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        OpenCard();
        Press(ePopupUi.Popup_CommonItemInfo, "Improve");
        Press(ePopupUi.Popup_ItemReinforce, "Improve");
        Host.Run(4);
        Press(ePopupUi.Popup_ItemReinforceResult, "OK");
        // The cost comes from the first row of the table, which must be the row for this rod's
        // first step.
        Assert.Equal((1, coins - TableData.Instance.ItemReinforce.First().CostCoin), (Worn.reinforceCount, GameIoc.PlayerViewModel.GetCoin()));
        WaitFor<Popup_ItemReinforce>(ePopupUi.Popup_ItemReinforce);  // the next step of improving is offered at once
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_ItemReinforceResult));

        void OpenCard()
        {
            Press(
                FlowNavigationHelper.GetPageViewController<Inventory_Ui>(ePageUi.Inventory_Ui)!.Object.GetComponentInChildren<WornItem>()!,
                "OnTap");
        }
    }

    [Fact]
    public void A_step_of_improving_is_paid_with_what_the_player_has_picked()
    {
        const int Coupon = 5302, SureCoupon = 5303;
        foreach (int thing in new[] { 1002, 1002, Coupon, SureCoupon }) Insert(thing, 1);
        var rod = Bag.GetHaveItemList(1002)[0];
        // The cheat sets four finished steps on the server, and the callback copies the count to
        // the client's rod. The run below lets the reply come in before the popup is opened with
        // that rod.
        var work = CheatItemReinForceService.Spawn();
        (work.Context.user_item_idx, work.Context.reinforce_count) = (rod.itemUId, 4);   // the fifth step takes another rod
        work.Request().OnSuccess(reply => rod.reinforceCount = reply.item.reinforce);
        Host.Run(1);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemReinforce, new() { ["item_info"] = rod });
        Press(ePopupUi.Popup_ItemReinforce, "plus/rim");
        Press(ePopupUi.Popup_HaveItemSelectList, "Give it");
        Improve();
        Press(ePopupUi.Popup_ItemReinforce, "Item_5302");
        // Picks the last cell instead of keeping to the first; the counts below show that 5303 is
        // spent and 5302 is kept.
        Press(Cells<NeedCell>(WaitFor<ViewController>(ePopupUi.Popup_ItemReinforce)).Last(), "Pick");
        Improve();
        Assert.Equal((1, 1, 0), (Possessions.Count(1002), Possessions.Count(Coupon), Possessions.Count(SureCoupon)));
        AssertThatTheServerAgrees();

        // Only the client's rod is set to the full number of steps, so this must come after the
        // comparison with the server, which it would upset.
        rod.reinforceCount = TableData.Instance.ItemReinforce.GetItemReinforceList(rod.reinforceType).Length;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(rod, eCommonItemInfo_ButtonType.Inventory);
        Assert.False(WaitFor<ViewController>(ePopupUi.Popup_CommonItemInfo).Buttons()["Improve"].Single().IsInteractable);

        void Improve()
        {
            Press(ePopupUi.Popup_ItemReinforce, "Improve");
            Host.Run(4);
            Press(ePopupUi.Popup_ItemReinforceResult, "OK");
        }
    }

    [Fact]
    public void A_double_click_puts_a_rod_on_and_not_off_again()
    {
        Insert(1002, 1);
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo)
            .Open(Bag.GetHaveItemList(1002)[0], eCommonItemInfo_ButtonType.Inventory);
        // The pointer stays on this spot for all three clicks. The second follows at once and must
        // not undo the first; after the run, a click on the same spot takes the rod off and the
        // default 1001 is back.
        World.Input.MoveTo(WaitFor<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Buttons()["Use it"].Single().Middle());
        Click(0.1f, 0.1f);
        Click(0.1f, 0.1f);
        Assert.Equal(1002, Worn.itemIndex);
        Host.Run(1);
        Click(0.1f, 0.1f);
        Assert.Equal(1001, Worn.itemIndex);
    }

    [Fact]
    public void What_is_put_on_after_better_gear_is_what_the_server_wears()
    {
        Insert(2002, 1);
        Insert(2003, 1);
        FlowNavigationHelper.PushPage(ePageUi.Inventory_Ui);
        Press(ePopupUi.Popup_QuickEquipment, "Use it");
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        // GetItemByIndex counts within the tab that is open, so the reels must be chosen before
        // the search for 2002.
        Press(FlowNavigationHelper.GetPageViewController<Inventory_Ui>(ePageUi.Inventory_Ui)!, "Item_Reel");
        var lesser = Enumerable.Range(0, Bag.GetItemCount()).Select(Bag.GetItemByIndex).Single(item => item.itemIndex == 2002);
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(lesser, eCommonItemInfo_ButtonType.Inventory);
        Press(ePopupUi.Popup_CommonItemInfo, "Use it");

        List<Item>? kept = null;
        // Asks the server anew instead of trusting the client's bag. One thing is expected for
        // each gear type, so 2003 must have come off there as well as 2002 gone on.
        LobbyService.Spawn().Request().OnSuccess(reply => kept = reply.items);
        Assert.True(Host.RunUntil(() => kept != null));
        Assert.Equal([1001, 2002, 3001, 4001], kept!.Where(item => item.is_equip).Select(item => item.item_idx).Order());
    }

    [Fact]
    public void As_many_are_sold_and_traded_as_the_player_has_chosen()
    {
        const int Driftwood = 5101;
        var recipe = TableData.Instance.ItemTrade.First(row => row.TabType == 5);        // a material made of others
        Grant(new() { Context = { level = 8 } });                    // trades open with this level
        Insert(Driftwood, 5);
        // The sale starts at one piece and three presses of plus make it four, so one of the five
        // pieces stays.
        int coins = GameIoc.PlayerViewModel.GetCoin(), price = 4 * TableData.Instance.GetItem(Driftwood)!.SalesCost;

        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo)
            .Open(Bag.GetHaveItemList(Driftwood)[0], eCommonItemInfo_ButtonType.Inventory);
        Press(ePopupUi.Popup_CommonItemInfo, "Sell");
        for (int i = 0; i < 3; i++) Press(ePopupUi.Popup_ItemSell, "plus");
        AssertShows(ePopupUi.Popup_ItemSell, $"{price}");
        Press(ePopupUi.Popup_ItemSell, "OnBtnOk");
        Assert.Equal((coins += price, 1), (GameIoc.PlayerViewModel.GetCoin(), Possessions.Count(Driftwood)));
        FlowNavigationHelper.BackKey();                              // closes the notice of the sale

        // Places in the recipe with a count of zero are skipped. The rest is given twice over,
        // because one press of plus makes it two trades.
        foreach (var (index, count) in recipe.NeedItemIndex_Normalized.Zip(recipe.NeedItemCount_Normalized).Where(need => need.Second > 0))
            Insert(index, 2 * count);
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemTrade);
        Press(ePopupUi.Popup_ItemTrade, "Item_5101");
        Press(ePopupUi.Popup_ItemTrade, "plus");
        AssertShows(ePopupUi.Popup_ItemTrade, $"{2 * recipe.Cost}");
        Press(ePopupUi.Popup_ItemTrade, "OnBtnTrade");
        Press(ePopupUi.Popup_ItemTradeResult, "OK");
        Assert.Equal((coins - 2 * recipe.Cost, 2), (GameIoc.PlayerViewModel.GetCoin(), Possessions.Count(recipe.ItemIndex)));
        AssertThatTheServerAgrees();
    }

    [Theory, InlineData(43, false), InlineData(47, true)]
    public void Only_a_thing_of_an_open_tier_can_be_traded_for(int level, bool isOpen)
    {
        Grant(new() { Context = { level = level, coin = 300_000 } });
        // Both cases get the same goods and coins, so the level alone decides whether the button
        // works: 43 is too low, 47 is enough.
        foreach (var (index, count) in new[] { (1009, 1), (5105, 20), (5106, 8) }) Insert(index, count);     // for the best rod
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemTrade);
        Press(ePopupUi.Popup_ItemTrade, "OnOnlyTradable");
        Press(ePopupUi.Popup_ItemTrade, "plus/rim");
        Press(ePopupUi.Popup_HaveItemSelectList, "Give it");
        Assert.Equal(isOpen, WaitFor<ViewController>(ePopupUi.Popup_ItemTrade).Buttons()["OnBtnTrade"].Single().IsInteractable);
    }

    [Theory, InlineData(ePopupUi.Popup_ItemRepairAll, "/item/repairequipall"), InlineData(ePopupUi.Popup_InventorySlotBuy, "/bag/extend")]
    public void What_the_server_refuses_can_be_asked_for_again(ePopupUi name, string path)
    {
        Insert(1002, 1);
        GearRequests.Equip(Bag.GetHaveItemList(1002)[0], static () => { });
        Host.Run(1);
        WearOut(bites: 1);
        // Refuses the path once, so that the second try gets through to the real server. It must
        // take BaseUrl before serverUrl is changed below, or it would be given its own address to
        // pass requests on to. One reply type serves both paths, as only the code is filled in.
        using var server = new MoodyServer(
            NetworkService.Instance.BaseUrl,
            path,
            Wire.Write(new ExtendBagService.ResponseContext { code = (int)ResultCode.NotAllowed }),
            times: 1);
        CV_App.Instance.serverUrl = server.Address;
        var (done, slots) = (0, CV_DataManager.Instance.playerData.GetInventorySlotCount());
        if (name == ePopupUi.Popup_ItemRepairAll) GearRequests.OfferRepairAll(() => done++);
        else FlowNavigationHelper.PushPopup(name, new() { ["did_ok"] = (Action)(() => done++) });

        for (int tries = 0; tries < 2; tries++)
        {
            Press(name, "OnBtnOk");
            // In the first round done is 0 and the popup is still open; in the second done is 1
            // and it has closed. So the callback runs on success only, and a failure leaves the
            // popup ready for another press.
            Assert.Equal((tries, tries == 0), (done, FlowNavigationHelper.HasPopup(name)));
            if (tries == 0) FlowNavigationHelper.BackKey();          // closes the message about the failure
        }
        Assert.True(name == ePopupUi.Popup_ItemRepairAll
            ? Worn.durability == Worn.maxDurability
            : CV_DataManager.Instance.playerData.GetInventorySlotCount() > slots);
        AssertThatTheServerAgrees();
        var player = CV_DataManager.Instance.playerData;
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_InventorySlotBuy);         // costs more each time
        AssertShows(
            ePopupUi.Popup_InventorySlotBuy,
            $"{ItemRules.ExtensionPrice(TableData.Instance.GetInventorySlot(1)!, player.GetInventorySlotAddTimes()).Count}");
    }

    // The player has all things that a brass rod needs, but not yet the tier for it.
    [Fact]
    public void Trading_opens_on_the_rods_and_a_worn_one_is_put_away_before_it_is_picked()
    {
        var brassRod = TableData.Instance.GetItemTrade(101)!;
        foreach (var (index, count) in brassRod.NeedItemIndex_Normalized.Zip(brassRod.NeedItemCount_Normalized).Where(need => need.Second > 0))
            Insert(index, count);
        // The offer is opened by hand with four places, of which only the first is filled. Rod
        // 1005 is also one of the goods for the trade, and it has to be worn for the picker to
        // call it in use.
        FlowNavigationHelper.PushPopup<Popup_QuickEquipment>(ePopupUi.Popup_QuickEquipment).Open([Bag.GetHaveItemList(1005)[0], null, null, null]);
        Press(ePopupUi.Popup_QuickEquipment, "Use it");
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemTrade);
        var trade = WaitFor<Popup_ItemTrade>(ePopupUi.Popup_ItemTrade);
        Press(trade, "OnOnlyTradable");
        // The filter goes by the goods that the player has and not by the tier, so the brass rod
        // is listed although its tier is still closed.
        Assert.Single(Cells<ItemTradeListUnit>(trade));

        Press(Cells<NeedCell>(trade).First(), "Pick");
        var picker = WaitFor<Popup_HaveItemSelectList>(ePopupUi.Popup_HaveItemSelectList);
        // This leads to the rod's card, where it is put away; the same picker then takes Give it
        // without being opened again.
        Press(picker, "In use");
        Press(ePopupUi.Popup_CommonItemInfo, "Put away");
        Assert.Equal(1001, Worn.itemIndex);
        Press(picker, "Give it");
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_HaveItemSelectList));
    }
}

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
        var reply = gift.Request().OnSuccess(given => Bag.AddItem(given.item, newMarkCount: 1));
        Assert.True(Host.RunUntil(() => !reply.KeepWaiting) && reply.IsSuccess);
    }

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
            Assert.Equal(isPrecious, Host.RunUntil(() => glints is { IsPlaying: true, Object.IsActive: true }, 16));
            Assert.True(!isPrecious || Host.RunUntil(() => !glints!.IsPlaying, 4));
        }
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

        int coins = GameIoc.PlayerViewModel.GetCoin();
        // Only the client believes in this wear: the server mends nothing, and asks for no coins.
        Worn.durability = 1;
        GameMessenger.Instance.Send(new Inventory_Ui.RefreshAllMessage());
        OpenCard();
        Press(ePopupUi.Popup_CommonItemInfo, "Mend");
        FlowNavigationHelper.BackKey();                              // back to the rod's card, and from there to the smith again
        Press(ePopupUi.Popup_CommonItemInfo, "Mend");
        Press(ePopupUi.Popup_ItemRepair, "OnBtnOk");
        Assert.Equal((TableData.Instance.GetItem(1002)!.Durability, coins), (Worn.durability, GameIoc.PlayerViewModel.GetCoin()));
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        OpenCard();
        Press(ePopupUi.Popup_CommonItemInfo, "Improve");
        Press(ePopupUi.Popup_ItemReinforce, "Improve");
        Host.Run(4);
        Press(ePopupUi.Popup_ItemReinforceResult, "OK");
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
    public void A_double_click_puts_a_rod_on_and_not_off_again()
    {
        Insert(1002, 1);
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo)
            .Open(Bag.GetHaveItemList(1002)[0], eCommonItemInfo_ButtonType.Inventory);
        World.Input.MoveTo(WaitFor<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Buttons()["Use it"].Single().Middle());
        Click();
        Click();
        Assert.Equal(1002, Worn.itemIndex);
        Host.Run(1);
        Click();
        Assert.Equal(1001, Worn.itemIndex);

        void Click()
        {
            World.Input.Finger.Press();
            Host.Run(0.1f);
            World.Input.Finger.Release();
            Host.Run(0.1f);
        }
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
        Press(FlowNavigationHelper.GetPageViewController<Inventory_Ui>(ePageUi.Inventory_Ui)!, "Item_Reel");
        var lesser = Enumerable.Range(0, Bag.GetItemCount()).Select(Bag.GetItemByIndex).Single(item => item.itemIndex == 2002);
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(lesser, eCommonItemInfo_ButtonType.Inventory);
        Press(ePopupUi.Popup_CommonItemInfo, "Use it");

        List<Item>? kept = null;
        LobbyService.Spawn().Request().OnSuccess(reply => kept = reply.items);
        Assert.True(Host.RunUntil(() => kept != null));
        Assert.Equal([1001, 2002, 3001, 4001], kept!.Where(item => item.is_equip).Select(item => item.item_idx).Order());
    }

    [Theory, InlineData(ePopupUi.Popup_ItemRepairAll, "/item/repairequipall"), InlineData(ePopupUi.Popup_InventorySlotBuy, "/bag/extend")]
    public void What_the_server_refuses_can_be_asked_for_again(ePopupUi name, string path)
    {
        Insert(1002, 1);
        GearRequests.Equip(Bag.GetHaveItemList(1002)[0], static () => { });
        Host.Run(1);
        Worn.durability = 1;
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
            Assert.Equal((tries, tries == 0), (done, FlowNavigationHelper.HasPopup(name)));
            if (tries == 0) FlowNavigationHelper.BackKey();          // closes the message about the failure
        }
        Assert.True(name == ePopupUi.Popup_ItemRepairAll
            ? Worn.durability == Worn.maxDurability
            : CV_DataManager.Instance.playerData.GetInventorySlotCount() > slots);
    }

    // The player has all things that a brass rod needs, but not yet the tier for it.
    [Fact]
    public void Trading_opens_on_the_rods_and_a_worn_one_is_put_away_before_it_is_picked()
    {
        var brassRod = TableData.Instance.GetItemTrade(101)!;
        foreach (var (index, count) in brassRod.NeedItemIndex_Normalized.Zip(brassRod.NeedItemCount_Normalized).Where(need => need.Second > 0))
            Insert(index, count);
        FlowNavigationHelper.PushPopup<Popup_QuickEquipment>(ePopupUi.Popup_QuickEquipment).Open([Bag.GetHaveItemList(1005)[0], null, null, null]);
        Press(ePopupUi.Popup_QuickEquipment, "Use it");
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemTrade);
        var trade = WaitFor<Popup_ItemTrade>(ePopupUi.Popup_ItemTrade);
        Press(trade, "OnOnlyTradable");
        Assert.Single(Cells<ItemTradeListUnit>());

        Press(Cells<NeedCell>().First(), "Pick");
        var picker = WaitFor<Popup_HaveItemSelectList>(ePopupUi.Popup_HaveItemSelectList);
        Press(picker, "In use");
        Press(ePopupUi.Popup_CommonItemInfo, "Put away");
        Assert.Equal(1001, Worn.itemIndex);
        Press(picker, "Give it");
        Assert.False(FlowNavigationHelper.HasPopup(ePopupUi.Popup_HaveItemSelectList));

        IEnumerable<T> Cells<T>() => trade.Object.GetComponentsInChildren<ScrollList>().SelectMany(list => list.ShownCells).OfType<T>();
    }
}

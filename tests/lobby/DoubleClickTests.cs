/*
 * Double-clicks on buttons that open, close or change something, and checks that the second click
 * doesn't set off what has come up in the same place. The constructor gives the player a known
 * level and purse, against which the tests compare afterwards. PointAt places the pointer on a
 * named button, and DoubleClick then clicks twice without moving it. Many tests go on to press the
 * new button on purpose, to show that it does work once the double click is over.
 */
using System.Numerics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// What comes up under the pointer with the first half of a double click must not cost the player anything with the second.
public sealed class DoubleClickTests : LobbyTest
{
    /// <summary>
    /// The tests compare balances with Coral, so it has to be the very amount that the constructor
    /// grants.
    /// </summary>
    const int Coral = 500, Coins = 100_000;

    public DoubleClickTests()
    {
        Grant(new() { Context = { level = 10, coin = Coins, coral = Coral, material = 100 } });
        // Applies a fresh snapshot of the lobby after the grant, so that the view models start
        // from what the server holds. No test body runs before it has succeeded.
        var lobby = LobbyService.Spawn().Request().OnSuccess(LobbySnapshot.Apply);
        Assert.True(Host.RunUntil(() => lobby.IsSuccess));
    }

    // As slow as many people double-click.
    void DoubleClick(Component view, string name, float height = 0.5f, float width = 0.5f)
    {
        // The pointer is placed once. The second click therefore hits whatever lies there by then,
        // even if the first button is gone.
        PointAt(view, name, height, width);
        Click(0.1f, 0.3f);
        Click(0.1f, 0.3f);
        Host.Run(1);
    }

    // Height 0 is the button's upper edge, and width 0 its left one.
    void PointAt(Component view, string name, float height = 0.5f, float width = 0.5f)
    {
        // The place is worked out from the button's extent and transform, so the layout has to be
        // up to date first.
        Stage.Current.Layout();
        // The same button can be found more than once under a name, which Distinct evens out.
        // Single then fails if there is no such button, or if two different ones share the name.
        var button = view.Buttons()[name].Distinct().Single();
        // Width and height are shares of the button's size. On a button of 200 by 100, width 0.5
        // and height 0.7 give the point (100, 70), which ToScreen then takes to the screen.
        World.Input.MoveTo(Vector2.Transform(button.Extent * new Vector2(width, height), button.ToScreen));
    }

    [Fact]
    public void It_teaches_a_partner_one_level_only()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerCheerInfo);
        DoubleClick(WaitFor<ViewController>(ePopupUi.Popup_PartnerCheerInfo), "Learn");
        Assert.Equal(1, GameIoc.PartnerViewModel.GetPartnerCheerData()[0].CheerLv);
        // The button has changed its name from "Learn" to "Practise". A separate press on it still
        // has to teach the second level.
        Press(ePopupUi.Popup_PartnerCheerInfo, "Practise");
        Assert.Equal(2, GameIoc.PartnerViewModel.GetPartnerCheerData()[0].CheerLv);
    }

    [Fact]
    public void It_doesnt_call_back_the_partner_whom_it_sends_out()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerFishing);
        DoubleClick(WaitFor<ViewController>(ePopupUi.Popup_PartnerFishing), "Off you go!", height: 0.1f);
        // Single also makes sure that exactly one trip is under way at this stage.
        Assert.Equal(PartnerFishingFightingState.Fighting, GameIoc.PartnerFishingViewModel.GetFightingList(501).Single().State);
    }

    [Fact]
    public void It_opens_what_lies_on_a_shelf_without_buying_it()
    {
        OpenHooks();
        // At 0.7 of the shelf's height, the second click falls where the popup has its button for
        // buying.
        DoubleClick(Shop, "Shop_20012", height: 0.7f);
        Assert.Equal(Coral, GameIoc.PlayerViewModel.GetConsumeItemCount((int)CV_Enum.eConsumeItem.Coral));
        Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
        // The deliberate press does buy, so the unchanged balance above isn't due to a dead
        // button.
        Assert.True(GameIoc.PlayerViewModel.GetConsumeItemCount((int)CV_Enum.eConsumeItem.Coral) < Coral);
    }

    // The button that buys lies over the shelf, so the same place opens the next thing and buys it, too.
    [Theory, InlineData(0.44f), InlineData(0.2f)]
    public void Clicking_on_and_on_buys_only_one_thing(float seconds)
    {
        OpenHooks();
        PointAt(Shop, "Shop_20012", height: 0.7f);
        // Each round lasts as long as its click, a quarter of it for the first argument and three
        // quarters for the second. In 20 seconds that makes about 45 clicks at 0.44 and about 100
        // at 0.2.
        for (float time = 0; time < 20; time += seconds) Click(seconds / 4, seconds * 3 / 4);
        int left = GameIoc.PlayerViewModel.GetConsumeItemCount((int)CV_Enum.eConsumeItem.Coral);
        // No purchase or a single one is within the range. A second one would take the balance
        // below the lower bound.
        Assert.InRange(left, Coral - TableData.Instance.GetProductList(20012)!.CostCount, Coral);
    }

    /// <summary>
    /// Looks the page up at each use, so the shop has to be open already, as it is after OpenHooks.
    /// </summary>
    static ShopViewController Shop => FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui)!;

    void OpenHooks()
    {
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Currency, ["tab_type"] = CurrencyShelf.Hook });
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Shop_Ui)));
        Host.Run(1);
    }

    [Fact]
    public void It_asks_before_it_sells()
    {
        // The tests keep this one object and read its count again after the sale, so they rely on
        // the inventory changing it in place.
        var material = GameIoc.InventoryViewModel.GetHaveItemList(5101)[0];
        int pieces = material.haveCount;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(material, eCommonItemInfo_ButtonType.Inventory);
        Host.Run(1);
        DoubleClick(WaitFor<ViewController>(ePopupUi.Popup_CommonItemInfo), "Sell");
        Assert.Equal(pieces, material.haveCount);
        Press(ePopupUi.Popup_ItemSell, "OnBtnOk");
        // The sale takes one piece, as nobody has chosen another number in the popup.
        Assert.Equal(pieces - 1, material.haveCount);
    }

    [Fact]
    public void It_asks_before_it_opens_a_tier()
    {
        ShopViewController.GoTo(ShopType.Package, 11);
        Host.Run(1);
        DoubleClick(FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui)!, "OnClickUnlock", height: 0.7f);
        // The double click has only brought up the question, so the tier is still 2. The answer
        // below raises it to 3.
        Assert.Equal(2, CV_DataManager.Instance.playerData.GetPlayerTier());
        Press(ePopupUi.Popup_ConfirmConsumption, "Open now");
        Assert.Equal(3, CV_DataManager.Instance.playerData.GetPlayerTier());
    }

    [Fact]
    public void It_ends_one_reinforcement_without_paying_for_another()
    {
        // The handler puts the item from the reply into the inventory, where the popup's argument
        // is looked up by the same index 1002.
        var gift = new CheatItemInsertService { Context = { item_idx = 1002, item_count = 1 } }.Request()
            .OnSuccess(reply => GameIoc.InventoryViewModel.AddItem(reply.item!, 0));
        Assert.True(Host.RunUntil(() => gift.IsSuccess));
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemReinforce, new() { ["item_info"] = GameIoc.InventoryViewModel.GetHaveItemList(1002)[0] });
        Press(ePopupUi.Popup_ItemReinforce, "OnBtnReinforce");
        Host.Run(5);
        // Read after the first reinforcement has been paid, so that the comparison below concerns
        // the double click alone.
        int coins = GameIoc.PlayerViewModel.GetCoin();
        DoubleClick(WaitFor<ViewController>(ePopupUi.Popup_ItemReinforceResult), "OK");
        Assert.Equal(coins, GameIoc.PlayerViewModel.GetCoin());
        Press(ePopupUi.Popup_ItemReinforce, "OnBtnReinforce");
        Assert.True(GameIoc.PlayerViewModel.GetCoin() < coins);
    }

    [Fact]
    public void It_begins_a_cast_without_ending_it()
    {
        CV_App.Instance.StartRoutine(DirectPlay.Leave(501));
        LW_InGame_Ui? play = null;
        // The condition also stores the page it finds, so play is set as soon as the wait ends.
        // The pattern fails on null, which covers the time before the page exists.
        Assert.True(Host.RunUntil(() =>
            (play = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)) is { nowStatus: eInGameStatus.Cast_ready }));
        Host.Run(1);
        DoubleClick(play!, "Cast!");
        // The first click has set the pin moving. A second one that counted would have taken the
        // status further.
        Assert.Equal(eInGameStatus.Cast_pinMove, play!.nowStatus);
    }

    [Fact]
    public void It_closes_a_message_and_lets_the_player_type_into_what_follows()
    {
        string name = "";
        // The name popup opens from within the OK handler, so it is there when the second click
        // comes. That click mustn't keep the typed letters from reaching the field, and the line
        // break at their end confirms the name.
        var greeting = CV_PopupManager.Open(ePopupType.ButtonType1, "Ahoy!", didOk: () =>
            FlowNavigationHelper.PushPopup<Popup_InputNickName>(ePopupUi.Popup_InputNickName).Open(false, given => name = given));
        Host.Run(1);
        DoubleClick(greeting, "OK");
        World.Input.Type("Pim\n");
        Host.Run(1);
        Assert.Equal("Pim", name);
    }

    [Fact]
    public void It_goes_to_the_store_without_paying_real_money()
    {
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = ShopType.Currency, ["tab_type"] = CurrencyShelf.Coral });
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Shop_Ui)));
        Host.Run(1);
        Press(FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui)!, "Shop_20041");
        Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
        DoubleClick(WaitFor<ViewController>(ePopupUi.Popup), "OK");
        // The store is still in the history after both clicks, so the second one hasn't completed
        // the purchase and closed it.
        Assert.True(FlowNavigation.Instance.HasHistory(nameof(Popup_TestStore)));
    }

    [Theory, InlineData(0.3f), InlineData(0.7f)]
    public void It_turns_the_cards_of_a_box_over_without_putting_them_away(float width)
    {
        var boxes = ReceiveBoxes(3);
        Press(boxes, "Open one");
        DoubleClick(boxes, "Show all", width: width);
        // "Next box" can be pressed only while the cards still lie there, which shows that the
        // second click hasn't put them away.
        Press(boxes, "Next box");
    }

    // Each box takes two clicks in the same place. Only the first of them may be taken for the end of a double click.
    [Theory, InlineData(0.45f), InlineData(0.33f), InlineData(0.2f)]
    public void Quick_clicks_open_one_box_after_another(float seconds)
    {
        const int Count = 8;
        var boxes = ReceiveBoxes(Count);
        Press(boxes, "Open one");
        PointAt(boxes, "Show all", width: 0.7f);
        // Two clicks for each of the 8 boxes and one more make 17, which leaves room for the one
        // that may be swallowed.
        for (int click = 0; click < 2 * Count + 1; click++) Click(seconds / 2, seconds / 2);
        Assert.Empty(GameIoc.SupplyBoxViewModel.GetHaveSupplyBoxAll());
        Assert.True(boxes.Buttons().Contains("OK"));                 // the last cards lie open
    }

    ViewController ReceiveBoxes(int count)
    {
        var gift = new CheatItemInsertService { Context = { item_idx = 5801, item_count = count } }.Request();
        // The boxes have to be on the server before the popup opens, or there would be nothing in
        // it to open.
        Assert.True(Host.RunUntil(() => gift.IsSuccess));
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_SupplyBox);
        return WaitFor<ViewController>(ePopupUi.Popup_SupplyBox);
    }
}

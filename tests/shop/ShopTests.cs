/*
 * Plays Pim's shop, the grade shop and the supply boxes through their screens, as a player would.
 * A test opens a page or popup through FlowNavigationHelper, lets the host run so that the screen
 * can fill, presses a handler or button by its name, and reads the outcome from the view on top of
 * the navigation history. Purchases change the state behind GameIoc and on the server, so later
 * steps build on earlier ones, and several tests end by checking that both sides agree. Where a
 * test needs an answer of its own for one path, it puts a MoodyServer in front.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

// Pim's shop and the supply boxes, with the real server.
public class ShopTests : LobbyTest
{
    const int LunchBox = 5801, HatBox = 5802;

    // Hooks for coins. They stand first on their shelf, and the player gets only a few a day.
    static tb_ProductList Hooks => TableData.Instance.GetProductList(20011)!;
    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;
    /// <summary>
    /// Looked up anew at each use, so it names another view after a push or a back key. Keep it in
    /// a local where the same view is meant later.
    /// </summary>
    static ViewController? Top => FlowNavigation.Instance.History[^1].uiEntity;

    /// <summary>
    /// Hidden components are left out, so counts and positions are those of what is on the screen.
    /// </summary>
    static List<T> Shown<T>(ViewController view) where T : Component => view.Object.GetComponentsInChildren<T>(includeInactive: false);
    /// <summary>
    /// Joins the shown cells of all lists in the view and then filters by type. Index 0 is thus the
    /// first cell of that type, in whichever list it stands.
    /// </summary>
    static List<T> Cells<T>(ViewController view) => [.. Shown<ScrollList>(view).SelectMany(list => list.ShownCells).OfType<T>()];

    // From now on the server gives this answer for that path.
    static MoodyServer Answering(string path, ResponseContextBase answer)
    {
        // Takes the address in use before serverUrl is turned to the new server on the next line.
        // With int.MaxValue times, a client that asks again gets the same answer again. The caller
        // disposes the server.
        var moody = new MoodyServer(NetworkService.Instance.BaseUrl, path, Wire.Write(answer), times: int.MaxValue);
        CV_App.Instance.serverUrl = moody.Address;
        return moody;
    }

    /// <summary>
    /// Gives the opening's own request time to finish, and only then watches. A stage that becomes
    /// blocked counts as a sign of another request.
    /// </summary>
    void AssertThatNothingIsAsked()
    {
        Host.Run(1);
        Assert.False(Host.RunUntil(() => Stage.Current.IsBlocked, 3));
    }

    /// <summary>
    /// One end that can be read as a date, one that can't, and null, which leaves out the whole
    /// event list and not just its date.
    /// </summary>
    [Theory, InlineData("2026-04-30 00:00:00"), InlineData("soon"), InlineData(null)]
    public void Without_a_sale_that_runs_the_shop_stays_usable(string? end)
    {
        using var server = Answering("/shop/v2/info", new ShopInfomaitionService.ResponseContext
        {
            code = 1000,
            events = end == null ? null : [new() { event_id = "kettle_days", event_end_date = end }],
            shop_idxes = [1],
            shop_tab_idxes = [11, 13],
            products = [new() { index = 16001 }],
        });
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui);
        AssertThatNothingIsAsked();
        // The answer lists a single product, 16001, so exactly one card may stand there, whatever
        // became of the sale.
        Assert.Single(Cells<ItemShopListUnit>(Top!));
    }

    [Fact]
    public void A_shop_that_opens_at_once_shows_only_what_the_server_has_just_listed()
    {
        ShopViewController.OpenAtOnce(ShopType.Currency, (int)CurrencyShelf.Pearl);
        var shop = Assert.IsType<ShopViewController>(Top);
        Host.Run(1);
        Assert.Equal(4, Cells<ItemShopListUnit>(shop).Count);
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        // Set up only after the first opening, which therefore got its four goods from the real
        // server. The second opening is refused.
        using var server = Answering("/shop/v2/info", new ShopInfomaitionService.ResponseContext { code = (int)ResultCode.NotAllowed });
        ShopViewController.OpenAtOnce();
        Host.Run(1);
        FlowNavigationHelper.BackKey();                              // closes the message about the refusal
        Host.Run(1);
        // The second opening shows the same view object again, so cards of the first could still
        // hang in it. Each cell must have turned into an EmptyShelf.
        Assert.Same(shop, Top);
        Assert.All(Cells<Cell>(shop), cell => Assert.IsType<EmptyShelf>(cell));
    }

    [Fact]
    public void Offers_whose_time_is_over_are_not_asked_for_without_end()
    {
        // The time in this answer can't be read as a date. A shop that took it for an end already
        // past could ask again after each answer, as this server repeats the same one.
        using var server = Answering(
            "/shop/readGradeItem",
            new ReadGradeItemService.ResponseContext { code = 1000, time = "soon", user_grade_item_list = [new() { grade_shop_idx = 16 }] });
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_GradeShop);
        var shop = WaitFor<GradeShopViewController>(ePopupUi.Popup_GradeShop);
        AssertThatNothingIsAsked();
        // The shelf is for another grade, whatever the server says.
        Assert.False(Cells<GradeShopListUnit>(shop).Single().Object.GetComponentInChildren<Button>()!.IsInteractable);
    }

    // The player is a guest, who may lose what is bought together with this installation.
    [Fact]
    public void A_guest_is_warned_before_coral_is_bought_and_gets_the_daily_package_that_was_chosen()
    {
        const int Sprig = 20041, Tea = 15169;
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(TableData.Instance.GetProductList(Sprig)!);
        Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
        // The tap leads to the warning and not yet to a store. Two back keys follow, the first for
        // the warning and the second for the item's popup beneath it.
        Assert.Equal(CV_Localization.GetText("Popup_Guest_Buy", eTextCategory.Popup), Assert.IsType<BasePopup>(Top).Info);
        FlowNavigationHelper.BackKey();
        Host.Run(1);
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_Shop_Daily);
        // Takes the last button on purpose: a popup that bought its first package whatever was
        // pressed would deliver another product than Tea.
        Press(Shown<BuyButton>(WaitFor<ViewController>(ePopupUi.Popup_Shop_Daily))[^1], "OnTap");
        Press(Assert.IsType<Popup_TestStore>(Top), "Pay");
        // Single also proves that one payment brought one package. Its daily_supply_idx is no
        // product number and has to be looked up in the table first.
        Assert.Equal(Tea, TableData.Instance.GetDailySupplies(GameIoc.ShopViewModel.DailyPackageList.Single().daily_supply_idx)!.ProductId);
        AssertThatTheServerAgrees();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Coral_is_not_sold_for_real_money_in_an_open_beta(bool isBeta)
    {
        // The build is exchanged before the shop opens, so that the cards are made under the new
        // setting.
        CV_App.Instance.Build = new() { IsOBT = isBeta };
        ShopViewController.GoTo(ShopType.Currency, (int)CurrencyShelf.Coral);
        Host.Run(1);
        Assert.Equal(!isBeta, Cells<ItemShopListUnit>(Top!)[0].Object.GetComponentInChildren<Button>()!.IsInteractable);
    }

    /// <summary>
    /// The two cases lie on both sides of the border: a price equal to the player's coins can be
    /// paid, one coin more can't.
    /// </summary>
    [Theory, InlineData(0), InlineData(1)]
    public void Too_little_money_is_only_told(int missing)
    {
        Assert.Equal(missing == 0, CV_PopupManager.CanPay((int)eConsumeItem.Coin, GameIoc.PlayerViewModel.GetCoin() + missing));
        Host.Run(1);
        // The cast gives null when the view on top is no BasePopup, which is how the test sees
        // that nothing popped up in the case that can be paid.
        Assert.Equal(missing == 0 ? null : "Not enough: Coins.", (Top as BasePopup)?.Info);
    }

    [Fact]
    public void One_hears_whether_something_was_bought()
    {
        var heard = new List<string>();
        World.Get<Mixer>().Noted += heard.Add;
        // No purse covers this price, so it is refused. The check for silence must come before
        // OnBought, because the list keeps all that was heard.
        CV_PopupManager.CanPay((int)eConsumeItem.Coin, int.MaxValue);
        Assert.DoesNotContain("play FX_BT_Ok", heard);
        ShopViewController.OnBought("");
        Assert.Contains("play FX_BT_Ok", heard);
    }

    [Fact]
    public void What_is_bought_arrives_and_is_sold_out_at_its_limit()
    {
        ShopViewController.GoTo(ShopType.Currency, (int)CurrencyShelf.Hook);
        Host.Run(1);
        // Buys up to the limit in the table, so the test follows when BuyLimitCount changes. After
        // the last purchase the first card must be locked.
        for (int i = 0; i < Hooks.BuyLimitCount; i++) Buy();
        Assert.False(Goods()[0].Object.GetComponentInChildren<Button>()!.IsInteractable);
        ShopViewController.GoTo(ShopType.Supply);
        Host.Run(1);
        Buy();
        AssertThatTheServerAgrees();

        // A function and not a variable, because the cells are to be read afresh after each
        // purchase and after the change to the other shelf.
        List<ItemShopListUnit> Goods() => Cells<ItemShopListUnit>(Top!);
        void Buy()
        {
            Press(Goods()[0], "OnBtnSelect");
            Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
            FlowNavigationHelper.BackKey();                          // closes the notice
            Host.Run(1);
        }
    }

    /// <summary>
    /// Adds up the days for each product and item and looks for the sum in the product's text.
    /// Thirty days of 100 would have to read " 3,000 "; the spaces keep a text with 13,000 from
    /// passing.
    /// </summary>
    [Fact]
    public void A_daily_package_tells_how_much_it_brings() => Assert.All(
        TableData.Instance.DailySupplies.GroupBy(day => (day.ProductId, day.SuppliesItem)),
        goods => Assert.Contains(
            $" {CV_Util.GetThousandCommaText(goods.Sum(day => day.SuppliesCount))} ",
            CV_Localization.GetText($"daily_supplies_explain_2_{goods.Key.ProductId}", eTextCategory.Shop)));

    [Fact]
    public void The_grade_shop_hands_over_what_is_bought_and_puts_new_goods_out_for_coral()
    {
        // Coins and coral are plentiful, so that the limits of the goods end the buying below and
        // not an empty purse.
        Grant(new() { Context = { level = 10, coin = 100_000, coral = 1000 } });
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_GradeShop);
        var shop = WaitFor<GradeShopViewController>(ePopupUi.Popup_GradeShop);
        int bought = 0;
        for (; bought < 9; bought++)                                 // or goods that never sell out would hold the test for ever
        {
            // Searches again in each round, since a purchase can lock an offer. Find gives null
            // once no button can be pressed, and that ends the loop.
            var offer = Cells<GradeShopListUnit>(shop).Find(offer => offer.Object.GetComponentInChildren<Button>()!.IsInteractable);
            if (offer == null) break;
            Press(offer, "OnBtnSelect");
            Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
            FlowNavigationHelper.BackKey();                          // closes the notice
            Host.Run(1);
        }
        Assert.Equal(3, bought);                                     // all that players of the first grade may buy
        Press(shop, "OnClickReset");
        Press(ePopupUi.Popup_ConfirmConsumption, "OK");
        const int Most = CV_Define.GRADE_SHOP_REFRESH_MAX;
        // The label tells how many refreshes are left: with a maximum of 5 it would read (4/5)
        // after this first one.
        Assert.Contains(Shown<Label>(shop), label => label.Text == $"({Most - 1}/{Most})");
        AssertThatTheServerAgrees();

        // The same card sells the goods of Pim's shop, and must have forgotten these.
        int hooks = GameIoc.PlayerViewModel.GetHook();
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(Hooks);
        Press(ePopupUi.Popup_CommonItemInfo, "OnTap");
        // The popup was last used for an offer of the grade shop. Had it kept that offer, the
        // hooks wouldn't grow by exactly ItemCount.
        Assert.Equal(hooks + Hooks.ItemCount, GameIoc.PlayerViewModel.GetHook());
    }

    [Fact]
    public void Boxes_are_bought_and_opened_until_none_is_left()
    {
        // With the Hat Box first in the list, a popup that opened the first kind instead of the
        // chosen one would be found out.
        var gift = CheatItemInsertService.Spawn();
        (gift.Context.item_idx, gift.Context.item_count) = (HatBox, 1);          // stands first in the list, and stays closed
        gift.Request();
        // Changes the row in the loaded table, before the shop is opened, to a price that is easy
        // to recognise. The card must then show 13.
        var dearer = TableData.Instance.ProductList.First(product => product is { TapIndex: 11, TierMatch: 2 });
        (dearer.SaleType, dearer.SaleCostCount) = (1, 13);
        ShopViewController.GoTo(ShopType.Package, 11);
        Host.Run(1);
        var (shop, coins) = (Top!, GameIoc.PlayerViewModel.GetCoin());
        for (int i = 0; i < 2; i++)
        {
            Press(Cells<ItemShopListUnit>(shop)[0], "OnBtnSelect");
            Press(Top!, "OnTap");
            Assert.Equal(CV_Localization.GetText("Shop_Popup_SuccessBuy_Supplybox", eTextCategory.Shop), Assert.IsType<BasePopup>(Top).Info);
            FlowNavigationHelper.BackKey();
            Host.Run(1);
            Assert.Same(shop, Top);
        }
        // Two boxes at 500 coins each.
        Assert.Equal(coins - 1000, GameIoc.PlayerViewModel.GetCoin());
        Assert.Contains(Shown<Label>(shop), label => label.Text == "13");

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_SupplyBox);
        var popup = WaitFor<SupplyBoxViewController>(ePopupUi.Popup_SupplyBox);
        Press(popup, "Lunch Box");
        for (int left = 2; left > 0; left--)
        {
            // The first box is opened from the list, the second from the popup that shows the
            // finds. A box still counts as owned after this press and is gone after "Show all": 2,
            // then 1, then 0.
            Press(popup, left == 2 ? "Open one" : "Next box");
            Assert.Equal(left, Possessions.Count(LunchBox));
            Press(popup, "Show all");
            Assert.Equal(left - 1, Possessions.Count(LunchBox));
        }
        // The Hat Box is still there, but "Next box" goes by the chosen kind, and of that none is
        // left.
        Assert.False(popup.Buttons()["Next box"].Single().IsInteractable);
        AssertThatTheServerAgrees();
    }

    [Fact]
    public void Of_the_boxes_that_the_server_lists_only_unknown_kinds_are_new()
    {
        // Makes the Lunch Box a known kind. The second list then replaces the first instead of
        // adding to it, and its two Lunch Box entries are merged: 1 + 2 = 3, not 4.
        Boxes.UpdateHaveSupplybox([new() { item_idx = LunchBox, count = 1 }]);
        Boxes.SetSeen();
        Boxes.UpdateHaveSupplybox(
            [new() { item_idx = LunchBox, count = 1 }, new() { item_idx = HatBox, count = 1 }, new() { item_idx = LunchBox, count = 2 }]);
        Assert.Equal(
            [(LunchBox, 3, false), (HatBox, 1, true)],
            Boxes.GetHaveSupplyBoxAll().Select(kind => (kind.ShopItemIndex, kind.Count, kind.IsNew)));
    }

    [Fact]
    public void The_player_is_told_how_likely_each_find_is()
    {
        var find = SupplyBoxViewModel.CreateSupplyPreviewItems(LunchBox)[0];
        var info = FlowNavigationHelper.PushPopup<Popup_SupplyBoxInfo>(ePopupUi.Popup_SupplyBoxInfo);
        info.Open(LunchBox);
        Press(ePopupUi.Popup_SupplyBoxInfo, "SetRateToggle");
        // Works the chance out from the shop's rules instead of writing it down, so the test holds
        // when the tables change. The format keeps at most three decimals.
        string chance = Numbers.Percent(ShopRules.DropPercent(TableData.Instance, find.Drop), "0.###");
        Assert.Contains(Shown<Label>(info), label => label.Text == chance);
    }

    /// <summary>
    /// The order isn't that of the numbers: 7002 stands before 6101 and 6201, so sorting by index
    /// would break this.
    /// </summary>
    [Fact]
    public void A_box_lists_goods_then_presents_then_money() =>
        Assert.Equal(
            [5001, 5003, 5005, 5007, 5103, 5104, 5302, 7002, 6101, 6201],
            SupplyBoxViewModel.CreateSupplyPreviewItems(HatBox).Select(line => line.Drop.DropItemIndex));

    /// <summary>
    /// What the list number means depends on the type: for Currency it is a CurrencyShelf. Distinct
    /// is needed because several rows may sell the same item, as the coin shelf does. Supply has no
    /// rows to list.
    /// </summary>
    [Theory]
    [InlineData(ShopType.Item, 1, new[] { 2002, 2003, 2004, 2005, 2007, 2008 })]
    [InlineData(ShopType.Currency, (int)CurrencyShelf.Coin, new[] { (int)eConsumeItem.Coin })]
    [InlineData(ShopType.Supply, 0, new int[0])]
    public void Goods_are_listed_by_kind(ShopType type, int list, int[] items) =>
        Assert.Equal(items, ShopViewModel.ListUp(type, list).Select(row => row.ItemIndex).Distinct());
}

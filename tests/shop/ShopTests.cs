using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

// Pim's shop and the supply boxes, with the real server.
public class ShopTests : LobbyTest
{
    const int LunchBox = 5801, HatBox = 5802;

    static SupplyBoxViewModel Boxes => GameIoc.SupplyBoxViewModel;
    static ViewController? Top => FlowNavigation.Instance.History[^1].uiEntity;

    static List<T> Shown<T>(ViewController view) where T : Component => view.Object.GetComponentsInChildren<T>(includeInactive: false);
    static List<T> Cells<T>(ViewController view) => [.. Shown<ScrollList>(view).SelectMany(list => list.ShownCells).OfType<T>()];

    // From now on the server gives this answer for that path.
    static MoodyServer Answering(string path, ResponseContextBase answer)
    {
        var moody = new MoodyServer(NetworkService.Instance.BaseUrl, path, Wire.Write(answer), times: int.MaxValue);
        CV_App.Instance.serverUrl = moody.Address;
        return moody;
    }

    void AssertThatNothingIsAsked()
    {
        Host.Run(1);
        Assert.False(Host.RunUntil(() => Stage.Current.IsBlocked, 3));
    }

    [Theory, InlineData("2026-04-30 00:00:00"), InlineData("soon")]
    public void A_sale_that_is_over_leaves_the_shop_usable(string end)
    {
        using var server = Answering("/shop/v2/info", new ShopInfomaitionService.ResponseContext
        {
            code = 1000,
            events = [new() { event_id = "kettle_days", event_end_date = end }],
            shop_idxes = [1],
            shop_tab_idxes = [11, 13],
            products = [new() { index = 16001 }],
        });
        FlowNavigationHelper.PushPage(ePageUi.Shop_Ui);
        AssertThatNothingIsAsked();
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

        using var server = Answering("/shop/v2/info", new ShopInfomaitionService.ResponseContext { code = (int)ResultCode.NotAllowed });
        ShopViewController.OpenAtOnce();
        Host.Run(1);
        FlowNavigationHelper.BackKey();                              // closes the message about the refusal
        Host.Run(1);
        Assert.Same(shop, Top);
        Assert.All(Cells<Cell>(shop), cell => Assert.IsType<EmptyShelf>(cell));
    }

    [Fact]
    public void Offers_whose_time_is_over_are_not_asked_for_without_end()
    {
        using var server = Answering(
            "/shop/readGradeItem",
            new ReadGradeItemService.ResponseContext { code = 1000, time = "soon", user_grade_item_list = [new() { grade_shop_idx = 16 }] });
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_GradeShop);
        var shop = WaitFor<GradeShopViewController>(ePopupUi.Popup_GradeShop);
        AssertThatNothingIsAsked();
        // The shelf is for another grade, whatever the server says.
        Assert.False(Cells<GradeShopListUnit>(shop).Single().Object.GetComponentInChildren<Button>()!.IsInteractable);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Too_little_money_is_only_told(int missing)
    {
        Assert.Equal(missing == 0, CV_PopupManager.CanPay((int)eConsumeItem.Coin, GameIoc.PlayerViewModel.GetCoin() + missing));
        Host.Run(1);
        Assert.Equal(missing == 0 ? null : "Not enough: Coins.", (Top as BasePopup)?.Info);
    }

    [Fact]
    public void Boxes_are_bought_and_opened_until_none_is_left()
    {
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
        Assert.Equal(coins - 1000, GameIoc.PlayerViewModel.GetCoin());

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_SupplyBox);
        var popup = WaitFor<SupplyBoxViewController>(ePopupUi.Popup_SupplyBox);
        for (int left = 2; left > 0; left--)
        {
            Press(popup, left == 2 ? "Open one" : "Next box");
            Assert.Equal(left, Possessions.Count(LunchBox));
            Press(popup, "Show all");
            Assert.Equal(left - 1, Possessions.Count(LunchBox));
        }
        Assert.False(popup.Buttons()["Next box"].Single().IsInteractable);
    }

    [Fact]
    public void Of_the_boxes_that_the_server_lists_only_unknown_kinds_are_new()
    {
        Boxes.UpdateHaveSupplybox([new() { item_idx = LunchBox, count = 1 }]);
        Boxes.SetSeen();
        Boxes.UpdateHaveSupplybox(
            [new() { item_idx = LunchBox, count = 1 }, new() { item_idx = HatBox, count = 1 }, new() { item_idx = LunchBox, count = 2 }]);
        Assert.Equal(
            [(LunchBox, 3, false), (HatBox, 1, true)],
            Boxes.GetHaveSupplyBoxAll().Select(kind => (kind.ShopItemIndex, kind.Count, kind.IsNew)));
    }

    [Fact]
    public void A_box_lists_goods_then_presents_then_money() =>
        Assert.Equal(
            [5001, 5003, 5005, 5007, 5103, 5104, 5302, 7002, 6101, 6201],
            SupplyBoxViewModel.CreateSupplyPreviewItems(HatBox).Select(line => line.Drop.DropItemIndex));

    [Theory]
    [InlineData(ShopType.Item, 1, new[] { 2002, 2003, 2004, 2005, 2007, 2008 })]
    [InlineData(ShopType.Currency, (int)CurrencyShelf.Coin, new[] { (int)eConsumeItem.Coin })]
    [InlineData(ShopType.Supply, 0, new int[0])]
    public void Goods_are_listed_by_kind(ShopType type, int list, int[] items) =>
        Assert.Equal(items, ShopViewModel.ListUp(type, list).Select(row => row.ItemIndex).Distinct());
}

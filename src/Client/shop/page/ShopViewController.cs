using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Pim's tackle shop.
public sealed class ShopViewController : ViewController
{
    const int Kinds = 4;                                            // of gear, each with a shelf for all tiers; their numbers are below 0
    const int Thanks = 4;                                           // that Pim has in store

    readonly ScrollList _categories, _tabs, _products;
    readonly Picture _pim;
    readonly Label _speech, _limitTime;
    readonly Widget _limitObj, _cancelPaymentObj;

    int _shopIndex, _tabIndex;
    ShopBanner.Drawn? _banner;

    static ShopViewModel Shop => GameIoc.ShopViewModel;

    protected override void OnBuilt() => _products.Filler = new EmptyShelf.Place();

    // The opener may want a kind of goods and a shelf of it.
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        PartnerTheme.PlayAtSea(true);
        SelectCategory(parameters.GetValueOrDefault("shop_type", 0), parameters.GetValueOrDefault("tab_type", 0));
    }

    public override void Hide()
    {
        PartnerTheme.PlayAtSea(false);
        base.Hide();
    }

    public override void OnBackKey() => GoOn();

    // From wherever the player is: the shop may be open already, and something above it.
    public static void GoTo(ShopType category, int tab = 0)
    {
        if (FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui) is not { } shop)
        {
            FlowNavigationHelper.PushPage(ePageUi.Shop_Ui, new() { ["shop_type"] = category, ["tab_type"] = tab });
            return;
        }
        while (FlowNavigation.Instance.History is [.., { uiEntity: { } top }] && top != shop) FlowNavigationHelper.Pop(top);
        shop.SelectCategory((int)category, tab);
    }

    // ---- what is on the shelves ----

    // What isn't for sale just now gives way to the first that is. The best shelf that the player's tier opens comes before the others.
    void SelectCategory(int shopIndex, int tabIndex)
    {
        var categories = Shop.GetShopCategoryList();
        _shopIndex = (categories.Find(row => row.Index == shopIndex) ?? categories.FirstOrDefault())?.Index ?? 0;
        _categories.Show([.. categories.Select(row => new ShopSign(row.Index, Text($"Shop_Category_{row.Index}"), PictureOf(row.Index)) { IsSelected = row.Index == _shopIndex })]);

        var tabs = Shop.GetTabCategoryList(_shopIndex);
        var tab = tabs.Find(row => row.Index == tabIndex)
            ?? tabs.Where(row => row.TapTierMatch > 0 && row.TapTierMatch <= CV_DataManager.Instance.playerData.GetPlayerTier()).MaxBy(row => row.TapTierMatch)
            ?? tabs.FirstOrDefault();
        var kinds = _shopIndex == (int)ShopType.Item ? Enumerable.Range(0, Kinds) : [];
        _tabs.Show([.. tabs.Select(row => new ShopShelf(row.Index, Text($"Tab_Category_{row.Index}"))), .. kinds.Select(kind => new ShopShelf(~kind, Text($"Shop_Kind_{kind}")))]);
        if (tab != null) _tabs.ScrollTo(tabs.IndexOf(tab));
        Say(Text($"Shop_Pim_{_shopIndex}"), mood: 1);
        SelectTab(tab?.Index ?? 0);
    }

    // Boxes have a cell of their own.
    List<object> Products() => [.. _banner is { } banner ? [banner] : Array.Empty<object>(), .. (_tabIndex < 0 ? Shop.ListUpShopProduct(ShopType.Item, ~_tabIndex) : Shop.ListUpShopProduct(_tabIndex))
        .Select(product => product.ItemType == (int)CV_Enum.eItemType.SupplyBox ? new PackageShopListUnit.Package(product) : (object)product)];

    static string PictureOf(int shopIndex) => (ShopType)shopIndex switch
    {
        ShopType.Package => "gift/rim",
        ShopType.Currency => "coin/rim",
        ShopType.PartnerItem => "partner/rim",
        _ => "fishing/rim",
    };

    void SelectTab(int tabIndex)
    {
        _tabIndex = tabIndex;
        foreach (ShopShelf shelf in _tabs.Items) shelf.IsSelected = shelf.Index == tabIndex;
        _tabs.Update();
        _banner = BannerOf(tabIndex);
        _products.Show(Products());
        _cancelPaymentObj.Active = CV_App.Instance.IsKorean() && Shop.ListUpShopProduct(tabIndex).Exists(ShopRules.IsForCash);
        ShowLimitTime();
    }

    // The shelf's own, or that of the whole counter.
    static ShopBanner.Drawn? BannerOf(int tabIndex) =>
        TableData.Instance.GetTapCategory(tabIndex) is { } tab && (Shop.GetBanner(tab.EventMatch, tab.BannerMatchUrl)
            ?? (TableData.Instance.GetShopCategory(tab.ShopIndex) is { } counter ? Shop.GetBanner(counter.EventMatch, counter.BannerMatchUrl) : null)) is { } picture ? new(picture) : null;

    void OnPickCategory(ShopSign sign)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        if (sign.Index != _shopIndex) SelectCategory(sign.Index, 0);
    }

    void OnPickTab(ShopShelf shelf)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        if (shelf.Index != _tabIndex) SelectTab(shelf.Index);
    }

    void OnPickProduct(object picked)
    {
        if (picked is PackageShopListUnit.Package(var box)) FlowNavigationHelper.PushPopup<Popup_SupplyBoxInfo>(ePopupUi.Popup_SupplyBoxInfo).Open(box.ItemIndex, box);
        if (picked is not tb_ProductList product) return;
        if (TableData.Instance.DailySupplies.Any(row => row.ProductId == product.Index)) FlowNavigationHelper.PushPopup(ePopupUi.Popup_Shop_Daily);
        else FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(product);
    }

    // Tells that something was bought, and where it is now.
    public static void OnBought(string text)
    {
        if (FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui) is not { } shop)
        {
            CV_UiManager.Instance.notifyMessage.Open(text);
            return;
        }
        shop._products.Update(shop.Products());
        shop.Say($"{text}\n{Text($"Shop_Pim_Thanks_{World.Current.Random.Next(Thanks) + 1}")}", mood: 2);
    }

    // ---- the sale ----

    void ShowLimitTime()
    {
        CancelInvoke(ShowLimitTime);
        var left = TableData.Instance.GetTapCategory(_tabIndex) is { } tab ? Shop.GetLimitSaleTime(tab) : null;
        _limitObj.Active = left != null;
        if (left is not { } time) return;
        if (time <= TimeSpan.Zero)
        {
            Shop.RequestShopInfo().OnSuccessContinueWith(() => { if (IsVisible) SelectCategory(_shopIndex, 0); });
            return;
        }
        _limitTime.Text = CV_Util.GetEndText(time);
        Invoke(ShowLimitTime, 1);
    }

    // ---- Pim ----

    void Say(string text, int mood) => (_speech.Text, _pim.Source) = (text, $"storyCharacter_7_{mood}");

    void OnBtnInventory()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
        if (FlowNavigationHelper.HasPage(ePageUi.Inventory_Ui)) return;
        Inventory_Ui.Open();
    }

    void OnRefundPolicy() => ShopViewModel.OpenRefundPolicy();

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Shop);

    public override void ShowSample()
    {
        ShopSample.Fill();
        SelectCategory((int)ShopType.Item, 52);
    }
}

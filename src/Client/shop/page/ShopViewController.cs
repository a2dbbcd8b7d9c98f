using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The shop, run by Pim: signs for the kinds of goods, their shelves, and what stands on them.</summary>
public sealed class ShopViewController : ViewController
{
    const int Thanks = 4;                                // how many texts there are in which Pim says thank you

    readonly ScrollList _categories, _tabs, _products;
    readonly Picture _pim, _shopCateImg;
    readonly Label _speech, _limitTime;
    readonly Widget _limitObj, _cancelPaymentObj;

    int _shopIndex, _tabIndex;

    static ShopViewModel Shop => GameIoc.ShopViewModel;

    protected override void OnBuilt() => _products.Filler = new EmptyShelf.Place();

    /// <summary>
    /// "shop_type" and "tab_type" choose a kind of goods and a shelf of it. With "IsPopup" the shop itself asks the server what is for sale;
    /// otherwise the navigation has done so before it opened the shop.
    /// </summary>
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        int shopIndex = parameters.GetValueOrDefault("shop_type", 0);
        int tabIndex = parameters.GetValueOrDefault("tab_type", 0);
        if (parameters.GetValueOrDefault("IsPopup", false))
        {
            ClearShelves();
            Shop.RequestShopInfo().OnSuccessContinueWith(() => { if (IsVisible) Init(shopIndex, tabIndex); });
        }
        else Init(shopIndex, tabIndex);
    }

    void Init(int shopIndex, int tabIndex)
    {
        PartnerTheme.PlayAtSea();
        SelectCategory(shopIndex, tabIndex);
    }

    public override void OnBackKey() => GoOn();

    /// <summary>Opens the shop without waiting for the server. The shelves fill when it has answered.</summary>
    public static void OpenAtOnce(ShopType category = ShopType.None, int tab = 0) =>
        FlowNavigationHelper.PushPage<ShopViewController>(
            ePageUi.Shop_Ui, new() { ["shop_type"] = category, ["tab_type"] = tab, ["IsPopup"] = true });

    /// <summary>Leads to the shop from anywhere. When it is open already, all that covers it is closed.</summary>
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

    void ClearShelves()
    {
        foreach (var list in new[] { _categories, _tabs, _products }) list.Show(Array.Empty<object>());
        _shopCateImg.Active = _speech.Parent!.Active = _limitObj.Active = _cancelPaymentObj.Active = false;
    }

    // A kind of goods that isn't for sale at the moment is replaced by the first that is. The shelf for the player's tier is opened rather than
    // the one asked for.
    void SelectCategory(int shopIndex, int tabIndex)
    {
        var categories = Shop.GetShopCategoryList();
        if (categories.Count == 0)
        {
            ClearShelves();
            return;
        }
        _shopIndex = (categories.Find(row => row.Index == shopIndex) ?? categories[0]).Index;
        _categories.Show(
        [
            .. categories.Select(row =>
                new ShopSign(row.Index, Text($"Shop_Category_{row.Index}"), PictureOf(row.Index)) { IsSelected = row.Index == _shopIndex }),
        ]);

        var tabs = Shop.GetTabCategoryList(_shopIndex);
        var tab = tabs.Find(row => row.TapTierMatch > 0 && row.TapTierMatch == CV_DataManager.Instance.playerData.GetPlayerTier())
            ?? tabs.Find(row => row.Index == tabIndex) ?? tabs.FirstOrDefault();
        _tabs.Show([.. tabs.Select(row => new ShopShelf(row.Index, Text($"Tab_Category_{row.Index}")))]);
        _shopCateImg.Active = true;
        _shopCateImg.Source = ResourceHelper.ShopBannerName(_shopIndex);
        Say(Text($"Shop_Pim_{_shopIndex}"), mood: 1);
        if (tab != null)
        {
            _tabs.ScrollTo(tabs.IndexOf(tab));
            SelectTab(tab.Index);
            return;
        }
        // All shelves of this kind belong to events that aren't on.
        _products.Show([]);
        _limitObj.Active = _cancelPaymentObj.Active = false;
    }

    static string PictureOf(int shopIndex) => (ShopType)shopIndex switch
    {
        ShopType.Package => "gift/rim",
        ShopType.Currency => "coin/rim",
        ShopType.PartnerItem => "partner/rim",
        ShopType.Supply => "fishing/rim",
        _ => "Item_5001/rim",
    };

    void SelectTab(int tabIndex)
    {
        _tabIndex = tabIndex;
        foreach (ShopShelf shelf in _tabs.Items) shelf.IsSelected = shelf.Index == tabIndex;
        _tabs.Update();
        _products.Show(Shop.ListUpShopProduct(tabIndex));
        _cancelPaymentObj.Active = ShopViewModel.HasRefundPolicy
            && TableData.Instance.ProductList.Any(row => row.TapIndex == tabIndex && ShopRules.IsForCash(row));
        var saleTime = TableData.Instance.GetTapCategory(tabIndex) is { } tab ? Shop.GetLimitSaleTime(tab) : TimeSpan.Zero;
        _limitObj.Active = saleTime > TimeSpan.Zero;
        if (_limitObj.Active) _limitTime.Text = CV_Util.GetEndText(saleTime);
    }

    void OnPickCategory(ShopSign sign)
    {
        if (sign.Index == _shopIndex) return;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        SelectCategory(sign.Index, 0);
    }

    void OnPickTab(ShopShelf shelf)
    {
        if (shelf.Index == _tabIndex) return;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        SelectTab(shelf.Index);
    }

    void OnPickProduct(tb_ProductList product)
    {
        if (product.ItemType == (int)CV_Enum.eItemType.SupplyBox)
            FlowNavigationHelper.PushPopup<Popup_SupplyBoxInfo>(ePopupUi.Popup_SupplyBoxInfo).Open(product.ItemIndex, product);
        else FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(product);
    }

    /// <summary>Tells that something was bought. The shop, if it is open, fills its shelves anew.</summary>
    public static void OnBought(string text)
    {
        if (FlowNavigationHelper.GetPageViewController<ShopViewController>(ePageUi.Shop_Ui) is { } shop)
        {
            shop.SelectCategory(shop._shopIndex, shop._tabIndex);
            shop.Say(Text($"Shop_Pim_Thanks_{World.Current.Random.Next(Thanks) + 1}"), mood: 2);
        }
        CV_PopupManager.TellDone(text);
    }

    // ---- Pim ----

    void Say(string text, int mood)
    {
        _speech.Parent!.Active = true;
        _speech.Text = text;
        _pim.Source = $"storyCharacter_7_{mood}";
    }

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
        SelectCategory((int)ShopType.Supply, 0);
    }
}

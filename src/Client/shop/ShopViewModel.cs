using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

/// <summary>What the shop sells to the player, and every purchase in it.</summary>
public class ShopViewModel
{
    ShopInfomaitionService.ResponseContext _shopInfo = new() { events = [], shop_idxes = [], shop_tab_idxes = [], products = [] };
    readonly Dictionary<int, int> _boughtCounts = [];                // by product; those that aren't for sale are missing
    readonly OpenPayments _openPayments = new();
    Routine? _purchase;

    // ---- the shelves ----

    public WaitForResponse RequestShopInfo() => ShopInfomaitionService.Spawn().Request().OnSuccess(UpdateShopInfo);

    public void UpdateShopInfo(ShopInfomaitionService.ResponseContext info)
    {
        _shopInfo = info;
        _boughtCounts.Clear();
        foreach (var product in info.products) _boughtCounts[product.index] = product.buy_count;
    }

    public List<tb_ShopCategory> GetShopCategoryList() =>
        [.. TableData.Instance.ShopCategory.Where(row => _shopInfo.shop_idxes.Contains(row.Index)).OrderBy(row => row.Sort)];

    public List<tb_TapCategory> GetTabCategoryList(int shopIndex) =>
    [
        .. TableData.Instance.TapCategory
            .Where(row => row.ShopIndex == shopIndex && _shopInfo.shop_tab_idxes.Contains(row.Index))
            .OrderBy(row => row.Sort),
    ];

    public List<tb_ProductList> ListUpShopProduct(int tabIndex) =>
    [
        .. TableData.Instance.ProductList
            .Where(row => row.TapIndex == tabIndex && _boughtCounts.ContainsKey(row.Index))
            .OrderBy(row => row.TapSort),
    ];

    /// <summary>
    /// All goods of one kind, whatever shelf of the shop they stand on. `list` chooses some of them: one currency, one group of partner items,
    /// or one kind of tackle, where 0 stands for rods.
    /// </summary>
    public static List<tb_Shop> ListUp(ShopType type, int list) =>
        [.. TableData.Instance.Shop.Where(row => row.ShopType == type && IsOnList(row, list))];

    static bool IsOnList(tb_Shop row, int list) => row.ShopType switch
    {
        ShopType.Package => true,
        ShopType.Currency => row.ItemIndex == (int)((CurrencyShelf)list switch
        {
            CurrencyShelf.Coral => CV_Enum.eConsumeItem.Coral,
            CurrencyShelf.Coin => CV_Enum.eConsumeItem.Coin,
            CurrencyShelf.Pearl => CV_Enum.eConsumeItem.Pearl,
            CurrencyShelf.Hook => CV_Enum.eConsumeItem.Hook,
            _ => CV_Enum.eConsumeItem.None,
        }),
        ShopType.PartnerItem => (int?)TableData.Instance.GetPartnerItem(row.ItemIndex)?.ItemType switch
        {
            (int)PartnerItemType.Clothes or (int)PartnerItemType.Hair => list == 0,
            >= (int)PartnerItemType.AccHead and <= (int)PartnerItemType.AccArm => list == 1,
            >= (int)PartnerItemType.PartnerUnlock and <= (int)PartnerItemType.SkillUnlock => list == 2,
            _ => false,
        },
        ShopType.Item => list switch
        {
            4 => ItemRules.IsCapsule(row.ItemType),
            5 => row.ItemType is >= (int)CV_Enum.eItemType.Material and <= (int)CV_Enum.eItemType.Partner_Rod,
            _ => row.ItemType == list + 1,
        },
        _ => false,
    };

    /// <summary>How many of a product the player has bought, as far as they count for its limit.</summary>
    public int GetBuyValidCount(int productIndex) => _boughtCounts.GetValueOrDefault(productIndex);

    /// <summary>The time until the last of the sales ends that a tab belongs to. Zero when there is no sale.</summary>
    public TimeSpan GetLimitSaleTime(tb_TapCategory tab) =>
        (_shopInfo.events ?? [])
            .Where(sale => tab.EventMatch.Contains(sale.event_id))
            .Select(sale => CV_Util.GetDateTimeCheck(sale.event_end_date) - CV_Util.GetNowDateTime())
            .DefaultIfEmpty()
            .Max();

    // ---- buying ----

    /// <summary>Only one purchase runs at a time. `succeeded` is called when the player has the goods, and never if the purchase fails.</summary>
    public void Purchase(tb_ProductList product, Action succeeded)
    {
        if (_purchase is not { IsDone: false }) _purchase = CV_App.Instance.StartRoutine(PurchaseSteps(product, succeeded));
    }

    IEnumerator PurchaseSteps(tb_ProductList product, Action succeeded)
    {
        var order = ShopBuyService.Spawn();
        order.Context.shop_product_idx = product.Index;
        var buy = order.Request();
        yield return buy;
        if (buy.GetResponseContext() is not { } reply) yield break;
        if (reply.payment_flag != CV_Define.NEED_PAYMENT_FLAG)
        {
            if (reply.item != null) GameIoc.InventoryViewModel.AddItem(reply.item, 1);
            Receive(product, reply.player, reply.buy_count, reply.partner_inven, reply.supply_box);
            succeeded();
            yield break;
        }

        LogEvent(product, "Start");
        var payment = _openPayments.Begin(reply.user_payment_idx, product.Index);
        var store = new WaitForTask<bool>();
        PlatformService.Instance.Iap.BuyProductId(product.InappId, (isPaid, receipt) =>
        {
            if (isPaid) _openPayments.Pay(payment, receipt);
            else _openPayments.Close(payment);
            store.Finish(isPaid);
        });
        yield return store;
        if (!store.ReturnValue) yield break;

        PaymentPaidService.ResponseContext? paid = null;
        yield return Deliver(payment, goods => paid = goods);
        if (paid == null)
        {
            CV_PopupManager.Open(ePopupType.ButtonType1, Text("Shop_Popup_Pending"));
            yield break;
        }
        // Here the server names the whole stack, not only what was added to it as for other purchases.
        if (paid.item != null) GameIoc.InventoryViewModel.UpdateItem(paid.item, 1);
        Receive(product, paid.player, paid.buy_count, paid.partner_inven, paid.supply_box);
        succeeded();
    }

    // Asks the server to deliver what was paid. It is safe to ask again: the goods come only once.
    IEnumerator Deliver(OpenPayments.Payment payment, Action<PaymentPaidService.ResponseContext> delivered)
    {
        var validation = PaymentValidateService.Spawn();
        validation.Context.user_payment_idx = payment.Id;
        validation.Context.store = PlatformService.Instance.Game.PlatformTag;
        validation.Context.receipt = payment.Receipt;
        var validate = validation.Request().OnError(Warn);
        yield return validate;
        if (validate.IsError) yield break;

        var delivery = PaymentPaidService.Spawn();
        delivery.Context.user_payment_idx = payment.Id;
        delivery.Context.shop_item_idx = payment.Product;
        yield return delivery.Request().OnError(Warn).OnSuccess(reply =>
        {
            _openPayments.Close(payment);
            delivered(reply);
        });

        void Warn(ResponseContextBase refusal) => GameLog.Warning(GameLog.Category.Lobby, $"The payment {payment.Id} is still open: {refusal.code}");
    }

    /// <summary>
    /// Delivers what was paid earlier and never came, because the game ended or a request failed.
    /// It runs after the login and before the server tells all that the player has, so that the goods are already part of that.
    /// </summary>
    public IEnumerator DeliverOpenPayments()
    {
        foreach (var payment in _openPayments.Paid())
        {
            bool isDelivered = false;
            yield return Deliver(payment, _ => isDelivered = true);
            if (isDelivered) continue;

            // The server may have lost its record of the payment. Then the goods are ordered again: the receipt still pays for them, and only once.
            var order = ShopBuyService.Spawn();
            order.Context.shop_product_idx = payment.Product;
            yield return order.Request()
                .OnSuccess(reply => _openPayments.Renew(payment, reply.user_payment_idx))
                .OnError(refusal =>
                    GameLog.Warning(GameLog.Category.Lobby, $"Nothing can be ordered anew for the payment {payment.Id}: {refusal.code}"));
            yield return Deliver(payment, static _ => { });
        }
    }

    void Receive(tb_ProductList product, Player player, int boughtCount, PartnerInven? partnerItem, SupplyBox? box)
    {
        GameIoc.PlayerViewModel.UpdatePlayer(player);
        if (_boughtCounts.ContainsKey(product.Index)) _boughtCounts[product.Index] = boughtCount;
        if (partnerItem != null)
        {
            GameIoc.PartnerViewModel.AddItem(partnerItem, true);
            GameIoc.PartnerViewModel.CheckNewItemInBag();
        }
        if (box != null)
        {
            GameIoc.SupplyBoxViewModel.AddSupplyBox(box, true);
            GameIoc.SupplyBoxViewModel.CheckSupplyBoxNotification();
        }
        LogEvent(product, "Success");
    }

    static void LogEvent(tb_ProductList product, string step) => FacebookWrapper.Instance.LogEvent(eFacebookEventType.Shop, product.EventName, step);
    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Shop);

    const int RefundPolicy = 3;                                      // its row in the table of web addresses
    static string RefundAddress => TableData.Instance.GetExternalUrl(RefundPolicy)?.Android ?? "";

    /// <summary>Whether to offer the page that tells how to cancel a payment. It is for those who play in Korean, and there may be none.</summary>
    public static bool HasRefundPolicy => CV_App.Instance.IsKorean() && RefundAddress != "";
    public static void OpenRefundPolicy() => Web.OpenUrl(RefundAddress);

    // ---- the packages that bring something each day, as long as they run ----

    public List<DSProductInfo> DailyPackageList { get; private set; } = [];
    public readonly ReactiveProperty<bool> IsDailyPackage = new();

    public void SetDailyPackages(List<DSProductInfo>? packages)
    {
        DailyPackageList = packages ?? [];
        IsDailyPackage.Value = DailyPackageList.Count > 0;
    }

    public WaitForResponse RefreshDailyPackageInfo() =>
        ShopDailySupplyInfoService.Spawn().Request().OnSuccess(reply => SetDailyPackages(reply.active_ds_prdcts));
}

using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;
using R3;

namespace Brinecast.Client;

// What the shop sells to the player, and every purchase in it.
public class ShopViewModel
{
    ShopInfomaitionService.ResponseContext _shopInfo = new() { events = [], shop_idxes = [], shop_tab_idxes = [], products = [] };
    readonly Dictionary<int, int> _boughtCounts = [];                // by product; only what is for sale has one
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

    public List<tb_ShopCategory> GetShopCategoryList() => [.. TableData.Instance.ShopCategory.Where(row => _shopInfo.shop_idxes.Contains(row.Index)).OrderBy(row => row.Sort)];

    public List<tb_TapCategory> GetTabCategoryList(int shopIndex) =>
        [.. TableData.Instance.TapCategory.Where(row => row.ShopIndex == shopIndex && _shopInfo.shop_tab_idxes.Contains(row.Index)).OrderBy(row => row.Sort)];

    public List<tb_ProductList> ListUpShopProduct(int tabIndex) =>
        [.. TableData.Instance.ProductList.Where(row => row.TapIndex == tabIndex && _boughtCounts.ContainsKey(row.Index)).OrderBy(row => row.TapSort)];

    // All goods of one kind, on whatever shelf they lie. The list is a shelf of currencies, a drawer of the wardrobe, or a kind of tackle counted from rods.
    public static List<tb_Shop> ListUp(ShopType type, int list) => [.. TableData.Instance.Shop.Where(row => row.ShopType == type && IsOnList(row, list))];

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
            31 or 41 => list == 0,
            >= 32 and <= 35 => list == 1,
            >= 36 and <= 40 => list == 2,
            _ => false,
        },
        ShopType.Item => list switch { 4 => ItemRules.IsCapsule(row.ItemType), 5 => row.ItemType is >= (int)CV_Enum.eItemType.Material and <= (int)CV_Enum.eItemType.Partner_Rod, _ => row.ItemType == list + 1 },
        _ => false,
    };

    // How many of a product the player has had of those that its limit allows.
    public int GetBuyValidCount(int productIndex) => _boughtCounts.GetValueOrDefault(productIndex);

    // Until the last of the sales ends that a tab belongs to. Zero without one.
    public TimeSpan GetLimitSaleTime(tb_TapCategory tab) =>
        _shopInfo.events.Where(sale => tab.EventMatch.Contains(sale.event_id)).Select(sale => CV_Util.GetDateTimeCheck(sale.event_end_date) - CV_Util.GetNowDateTime()).DefaultIfEmpty().Max();

    // ---- buying ----

    // One purchase at a time. It ends in the bag, in a message that tells why not, or in the store's no.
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
        if (paid.item != null) GameIoc.InventoryViewModel.UpdateItem(paid.item, 1);
        Receive(product, paid.player, paid.buy_count, paid.partner_inven, paid.supply_box);
        succeeded();
    }

    // Asks the server for what was paid. It may be asked again and delivers once.
    IEnumerator Deliver(OpenPayments.Payment payment, Action<PaymentPaidService.ResponseContext> delivered)
    {
        var validation = PaymentValidateService.Spawn();
        (validation.Context.user_payment_idx, validation.Context.store, validation.Context.receipt) = (payment.Id, PlatformService.Instance.Game.PlatformTag, payment.Receipt);
        var validate = validation.Request().OnError(Warn);
        yield return validate;
        if (validate.IsError) yield break;

        var delivery = PaymentPaidService.Spawn();
        (delivery.Context.user_payment_idx, delivery.Context.shop_item_idx) = (payment.Id, payment.Product);
        yield return delivery.Request().OnError(Warn).OnSuccess(reply =>
        {
            _openPayments.Close(payment);
            delivered(reply);
        });

        void Warn(ResponseContextBase refusal) => GameLog.Warning(GameLog.Category.Lobby, $"The payment {payment.Id} is still open: {refusal.code}");
    }

    // What was paid before the game ended too early. It runs between the login and the server's account of all that the player has, which then holds the goods.
    public IEnumerator DeliverOpenPayments()
    {
        foreach (var payment in _openPayments.Paid())
        {
            bool isDelivered = false;
            yield return Deliver(payment, _ => isDelivered = true);
            if (isDelivered) continue;

            // The server may have lost its record of it. The receipt still pays for the same goods, and only once.
            var order = ShopBuyService.Spawn();
            order.Context.shop_product_idx = payment.Product;
            yield return order.Request().OnSuccess(reply => _openPayments.Renew(payment, reply.user_payment_idx))
                .OnError(refusal => GameLog.Warning(GameLog.Category.Lobby, $"Nothing can be ordered anew for the payment {payment.Id}: {refusal.code}"));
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

    const int RefundPolicy = 3;                                      // of the pages on the web
    public static void OpenRefundPolicy() => Web.OpenUrl(TableData.Instance.GetExternalUrl(RefundPolicy)?.Android);

    // ---- the packages that bring something each day, as long as they run ----

    public List<DSProductInfo> DailyPackageList { get; private set; } = [];
    public readonly ReactiveProperty<bool> IsDailyPackage = new();

    public void SetDailyPackages(List<DSProductInfo>? packages)
    {
        DailyPackageList = packages ?? [];
        IsDailyPackage.Value = DailyPackageList.Count > 0;
    }

    public WaitForResponse RefreshDailyPackageInfo() => ShopDailySupplyInfoService.Spawn().Request().OnSuccess(reply => SetDailyPackages(reply.active_ds_prdcts));
}

/*
 * Ties the requests of the shop, of payments, of the grade shop and of "/tierup" to their paths
 * and to the shape of their replies. Each service hands its path to ProtocolService and names its
 * two nested classes as type arguments: RequestContext holds what is sent, ResponseContext what
 * comes back. Wire includes fields and sets no naming policy, so a field's name is also its JSON
 * name, and renaming one on a single side loses its value. A list or record that a reply leaves
 * out stays null, and a number stays 0.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

/// <summary>
/// The path is a text of its own and isn't derived from the class name, so renaming the class
/// leaves the requested path as it is.
/// </summary>
public class ShopInfomaitionService()
    : ProtocolService<ShopInfomaitionService.RequestContext, ShopInfomaitionService.ResponseContext>("/shop/v2/info")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// When Wire reads these lists it drops null entries, but a list that is absent altogether
        /// still has to be tested for null.
        /// </summary>
        public List<Event> events; public List<int> shop_idxes, shop_tab_idxes; public List<UserShopProductEx> products;
    }
}

public class ShopBuyService() : ProtocolService<ShopBuyService.RequestContext, ShopBuyService.ResponseContext>("/shop/v2/buy")
{
    public class RequestContext : RequestContextBase { public int shop_product_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// The fields item, partner_inven and supply_box hold single records here, while
        /// BuyboxRealeaseService has lists under the same names. The two can't be swapped: an array
        /// where a record is wanted makes Wire.Read give null for the whole reply.
        /// </summary>
        public Player player; public int payment_flag, user_payment_idx, buy_count; public Item item; public PartnerInven partner_inven;
        public SupplyBox supply_box;
    }
}

public class PaymentValidateService()
    : ProtocolService<PaymentValidateService.RequestContext, PaymentValidateService.ResponseContext>("/payment/validate")
{
    /// <summary>
    /// The payment is named by user_payment_idx, which ShopBuyService's reply also has. The receipt
    /// is plain text to Wire, so its inner form isn't looked at when the request is read.
    /// </summary>
    public class RequestContext : RequestContextBase { public int user_payment_idx; public string store, receipt; }
    /// <summary>
    /// Adds no fields, so a caller learns the outcome only from what ResponseContextBase holds.
    /// </summary>
    public class ResponseContext : ResponseContextBase;
}

public class PaymentPaidService() : ProtocolService<PaymentPaidService.RequestContext, PaymentPaidService.ResponseContext>("/payment/paid")
{
    public class RequestContext : RequestContextBase { public int user_payment_idx, shop_item_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// Has the fields of ShopBuyService's reply except user_payment_idx, which the request
        /// already carries.
        /// </summary>
        public Player player; public int payment_flag, buy_count; public Item item; public PartnerInven partner_inven; public SupplyBox supply_box;
    }
}

public class ShopDailySupplyInfoService()
    : ProtocolService<ShopDailySupplyInfoService.RequestContext, ShopDailySupplyInfoService.ResponseContext>("/shop/v2/dsp")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public List<DSProductInfo> active_ds_prdcts; }
}

public class ReadBoxService() : ProtocolService<ReadBoxService.RequestContext, ReadBoxService.ResponseContext>("/shop/buyRead")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public List<SupplyBox> supply_box; }
}

public class BuyboxRealeaseService()
    : ProtocolService<BuyboxRealeaseService.RequestContext, BuyboxRealeaseService.ResponseContext>("/shop/buyRealease")
{
    public class RequestContext : RequestContextBase { public int idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public Currency currencies; public List<SupplyBox> supply_box; public List<Item> item;
        public List<PartnerInven> partner_inven; public List<RewardBoxItem> reward_view_items;
    }
}

public class ReadGradeItemService()
    : ProtocolService<ReadGradeItemService.RequestContext, ReadGradeItemService.ResponseContext>("/shop/readGradeItem")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// Wire leaves time as text, so a caller that needs a DateTime has to parse it.
        /// </summary>
        public List<UserGradeItem> user_grade_item_list; public int reset_count; public string time;
    }
}

public class GradeShopRefreshService()
    : ProtocolService<GradeShopRefreshService.RequestContext, GradeShopRefreshService.ResponseContext>("/shop/refreshGradeShop")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        public List<UserGradeItem> user_grade_item_list; public int reset_count; public Player player; public string time;
    }
}

/// <summary>
/// This and the next two purchases send the same two fields and differ in path and reply: beside
/// player and the payment fields, this one adds nothing, BuyGradeItemService adds item, and
/// BuyGradePartnerItemService adds partner_inven.
/// </summary>
public class BuyGradeCurrencyItemService()
    : ProtocolService<BuyGradeCurrencyItemService.RequestContext, BuyGradeCurrencyItemService.ResponseContext>("/shop/buyGradeCurrencyItem")
{
    public class RequestContext : RequestContextBase { public int gs_purchase_key, grade_shop_idx; }
    public class ResponseContext : ResponseContextBase { public Player player; public int payment_flag, user_payment_idx; }
}

public class BuyGradeItemService() : ProtocolService<BuyGradeItemService.RequestContext, BuyGradeItemService.ResponseContext>("/shop/buyGradeItem")
{
    public class RequestContext : RequestContextBase { public int gs_purchase_key, grade_shop_idx; }
    public class ResponseContext : ResponseContextBase { public Player player; public int payment_flag, user_payment_idx; public Item item; }
}

public class BuyGradePartnerItemService()
    : ProtocolService<BuyGradePartnerItemService.RequestContext, BuyGradePartnerItemService.ResponseContext>("/shop/buyGradePartnerItem")
{
    public class RequestContext : RequestContextBase { public int gs_purchase_key, grade_shop_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public int payment_flag, user_payment_idx; public PartnerInven partner_inven;
    }
}

public class TierUpService() : ProtocolService<TierUpService.RequestContext, TierUpService.ResponseContext>("/tierup")
{
    /// <summary>
    /// Adds no field for a tier, so a caller can't ask for a particular one here.
    /// </summary>
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public Player player; }
}

/*
 * Describes the server calls that equip, clear, exchange, reinforce, repair and sell items, and
 * the one that extends the bag. A caller fills the request in Context and afterwards takes the new
 * state from the reply, often a whole Player. No reply here overrides IsComplete, so success alone
 * doesn't promise that a Player or Item has arrived.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

public class ChangeItemService() : ProtocolService<ChangeItemService.RequestContext, ChangeItemService.ResponseContext>("/item/change")
{
    /// <summary>
    /// All four numbers belong to one request. One that isn't set holds 0 in a new service, but the
    /// value of the last request in a service from the pool, so set all four.
    /// </summary>
    public class RequestContext : RequestContextBase { public int user_item_idx_1, user_item_idx_2, user_item_idx_3, user_item_idx_4; }
    public class ResponseContext : ResponseContextBase;
}

public class ClearItemService() : ProtocolService<ClearItemService.RequestContext, ClearItemService.ResponseContext>("/item/clear")
{
    public class RequestContext : RequestContextBase { public int item_type; }
    public class ResponseContext : ResponseContextBase;
}

public class ExchangeItemService() : ProtocolService<ExchangeItemService.RequestContext, ExchangeItemService.ResponseContext>("/item/exchange")
{
    public class RequestContext : RequestContextBase { public int item_trade_idx, item_trade_count, user_item_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// Ordinary and partner items have different record types and so separate fields; test each
        /// for null before using it.
        /// </summary>
        public Player player; public Item exchange_item; public PartnerInven exchange_partner_item; public int succes_type;
    }
}

public class ReinforceService() : ProtocolService<ReinforceService.RequestContext, ReinforceService.ResponseContext>("/item/reinforce")
{
    /// <summary>
    /// The field names are the keys on the wire, so the mixed capitals in cost_Type, coupon_Index
    /// and cost_Item_Idx have to stay.
    /// </summary>
    public class RequestContext : RequestContextBase { public int user_item_idx, cost_Type, coupon_Index, cost_Item_Idx; }
    public class ResponseContext : ResponseContextBase { public Player player; public bool success; }
}

public class RepairService() : ProtocolService<RepairService.RequestContext, RepairService.ResponseContext>("/item/repair")
{
    public class RequestContext : RequestContextBase { public int user_item_idx; }
    public class ResponseContext : ResponseContextBase { public Item item; public Player player; }
}

public class RepairEquipAllService()
    : ProtocolService<RepairEquipAllService.RequestContext, RepairEquipAllService.ResponseContext>("/item/repairequipall")
{
    public class RequestContext : RequestContextBase { public int user_item_idx_1, user_item_idx_2, user_item_idx_3, user_item_idx_4; }
    /// <summary>
    /// item is a list here, while RepairService uses the same key for a single Item.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public List<Item> item; public Player player; }
}

public class SellItemService() : ProtocolService<SellItemService.RequestContext, SellItemService.ResponseContext>("/item/sell")
{
    public class RequestContext : RequestContextBase { public int user_item_idx, item_type, item_count; }
    public class ResponseContext : ResponseContextBase { public Player player; }
}

public class ExtendBagService() : ProtocolService<ExtendBagService.RequestContext, ExtendBagService.ResponseContext>("/bag/extend")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public Player player; }
}

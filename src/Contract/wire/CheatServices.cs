/*
 * Defines calls under /cheat that set a player's values, bites, items, partner level and missions
 * directly. They are built like the ordinary services, with a request, a reply and a path for the
 * base constructor. Replies carry the objects concerned, so the client can update its copies.
 * CheatGameRunService, also under /cheat, stands with the account services.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

/// <summary>
/// Nine values travel together as ints, so a 0 and a value left out look the same in the request.
/// </summary>
public class CheatService() : ProtocolService<CheatService.RequestContext, CheatService.ResponseContext>("/cheat")
{
    public class RequestContext : RequestContextBase { public int level, grade, tier, coin, pearl, coral, hook, material, max_fish; }
    public class ResponseContext : ResponseContextBase { public Player player; }
}

/// <summary>
/// Asks for a bite by a chosen fish and size in a given stage.
/// </summary>
public class CheatBitingFishService()
    : ProtocolService<CheatBitingFishService.RequestContext, CheatBitingFishService.ResponseContext>("/cheat/fishing/bite")
{
    public class RequestContext : RequestContextBase { public int fish_index, fish_size, stage_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public BiteFish biteFish; public Player player; public List<Item> equip_items; public string server_time;
    }
}

/// <summary>
/// The reply has room for an item, a partner inventory and a supply box; what was left out is null,
/// so check each one.
/// </summary>
public class CheatItemInsertService()
    : ProtocolService<CheatItemInsertService.RequestContext, CheatItemInsertService.ResponseContext>("/cheat/item/insert")
{
    public class RequestContext : RequestContextBase { public int item_idx, item_count; }
    public class ResponseContext : ResponseContextBase { public Item item; public PartnerInven partner_inven; public SupplyBox supply_box; }
}

/// <summary>
/// Takes user_item_idx, not the item_idx of the insert call; don't swap them.
/// </summary>
public class CheatItemReinForceService()
    : ProtocolService<CheatItemReinForceService.RequestContext, CheatItemReinForceService.ResponseContext>("/cheat/item/reinforce")
{
    public class RequestContext : RequestContextBase { public int user_item_idx, reinforce_count; }
    public class ResponseContext : ResponseContextBase { public Item item; }
}

/// <summary>
/// The request names no partner; the reply shows which one changed.
/// </summary>
public class CheatPartnerLevelService()
    : ProtocolService<CheatPartnerLevelService.RequestContext, CheatPartnerLevelService.ResponseContext>("/cheat/partner/lvup")
{
    public class RequestContext : RequestContextBase { public int change_lv; }
    public class ResponseContext : ResponseContextBase { public Partner partner; }
}

public class CheatMissionClearService()
    : ProtocolService<CheatMissionClearService.RequestContext, CheatMissionClearService.ResponseContext>("/cheat/mission/clear")
{
    public class RequestContext : RequestContextBase { public int mission_idx; }
    public class ResponseContext : ResponseContextBase { public Mission mission; }
}

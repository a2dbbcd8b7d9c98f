/*
 * Describes the server calls for trips on which a partner fishes alone: starting one, reading
 * those under way, ending one, and fetching its result. The catch is then put in a tank, sold or
 * added to a fish bowl, each by its own call. Most requests name the trip by idx, and
 * PartnerBitingInfo describes it in replies. No reply overrides IsComplete, so objects and lists
 * may be null after a success.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

public class PartnerReadBitingService()
    : ProtocolService<PartnerReadBitingService.RequestContext, PartnerReadBitingService.ResponseContext>("/partner/readfishing")
{
    public class RequestContext : RequestContextBase;
    /// <summary>
    /// biting_info is a list here, but a single record under the same key in the casting and result
    /// replies.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public List<PartnerBitingInfo> biting_info; }
}

public class PartnerFishingCastingService()
    : ProtocolService<PartnerFishingCastingService.RequestContext, PartnerFishingCastingService.ResponseContext>("/partner/fishing")
{
    public class RequestContext : RequestContextBase { public int stage_idx, partner_idx, hook_multiple; }
    public class ResponseContext : ResponseContextBase { public PartnerBitingInfo biting_info; public Player player; }
}

public class PartnerFishingEndService()
    : ProtocolService<PartnerFishingEndService.RequestContext, PartnerFishingEndService.ResponseContext>("/partner/fishingend")
{
    /// <summary>
    /// idx isn't the partner's number: PartnerBitingInfo has idx and partner_idx side by side.
    /// </summary>
    public class RequestContext : RequestContextBase { public int idx, cost_check; }
    public class ResponseContext : ResponseContextBase { public Player player; }
}

public class PartnerFishingResultService()
    : ProtocolService<PartnerFishingResultService.RequestContext, PartnerFishingResultService.ResponseContext>("/partner/fishingrewardresult")
{
    public class RequestContext : RequestContextBase { public int idx; }
    /// <summary>
    /// Rewards come as one list of type, index and count, not split by kind into the drop_ fields
    /// of the put, sell and bowl replies.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public PartnerBitingInfo biting_info; public List<RewardItem> reward_info; }
}

public class PartnerFishingPutService()
    : ProtocolService<PartnerFishingPutService.RequestContext, PartnerFishingPutService.ResponseContext>("/partner/put")
{
    public class RequestContext : RequestContextBase { public int idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Fish fish; public Aquarium aquarium; public Partner partner_status; public Player player; public Currency drop_currencies;
        public List<Item> drop_items; public List<PartnerInven> drop_partner_invens; public List<Gift> drop_gifts;
    }
}

public class PartnerSellCaughtFishService()
    : ProtocolService<PartnerSellCaughtFishService.RequestContext, PartnerSellCaughtFishService.ResponseContext>("/partner/sell")
{
    public class RequestContext : RequestContextBase { public int idx; }
    /// <summary>
    /// The drop_ fields match those of PartnerFishingPutService, but there is no fish or tank, as
    /// nothing is kept.
    /// </summary>
    public class ResponseContext : ResponseContextBase
    {
        public Partner partner_status; public Player player; public Currency drop_currencies; public List<Item> drop_items;
        public List<PartnerInven> drop_partner_invens; public List<Gift> drop_gifts;
    }
}

public class PartnerFishBowlAddService()
    : ProtocolService<PartnerFishBowlAddService.RequestContext, PartnerFishBowlAddService.ResponseContext>("/partner/bowlinput")
{
    /// <summary>
    /// Three different numbers: the bowl, the partner and the idx that the other requests send
    /// alone. All are plain ints, so the compiler won't notice a swap.
    /// </summary>
    public class RequestContext : RequestContextBase { public int fishbowl_id, partner_idx, idx; }
    public class ResponseContext : ResponseContextBase
    {
        public UserPartnerFishBowl user_fishbowl; public Partner partner_status; public Player player; public Currency drop_currencies;
        public List<Item> drop_items; public List<PartnerInven> drop_partner_invens; public List<Gift> drop_gifts;
    }
}

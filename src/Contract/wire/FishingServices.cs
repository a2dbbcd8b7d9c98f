/*
 * Describes the server calls for hooking, landing, losing, selling and keeping fish, and for the
 * stages they are caught in. Each service passes its path to ProtocolService and pairs the request
 * a caller fills in Context with the reply it reads. Some replies override IsComplete to name what
 * the game needs; for a bite and a landing, the numbers of fish or items must also exist in the
 * published TableSet. The other replies count as complete even when their objects and lists are
 * null, so readers test those first.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

public class BitingFishService() : ProtocolService<BitingFishService.RequestContext, BitingFishService.ResponseContext>("/fishing/bite")
{
    public class RequestContext : RequestContextBase { public int ig_type, stage_idx, casting, radar_use, radar_type, cost_type, mts_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public BiteFish biteFish; public RetryInfo retry_info; public PredatorRateInfo predator_rate; public Player player; public Item coupon_item;
        public List<Item> equip_items; public string server_time;
        /// <summary>
        /// The conditions run left to right and stop at the first that fails. Once
        /// biteFish?.bite_fish has matched, biteFish can't be null, so the last line may read
        /// bait_fish_idx directly. Both fish must be in the table, also when is_predator is 0. The
        /// retry, radar, coupon and equipment fields aren't tested and may be null in a complete
        /// reply.
        /// </summary>
        public override bool IsComplete() => player != null
            && biteFish?.bite_fish is { } fish
            && TableSet.Published.GetFish(fish.fish_idx) != null
            && TableSet.Published.GetFish(biteFish.bait_fish_idx) != null;
    }
}

public class FishingSuccService() : ProtocolService<FishingSuccService.RequestContext, FishingSuccService.ResponseContext>("/fishing/succ")
{
    public class RequestContext : RequestContextBase { public int fish_deal, fgt_dur; }
    public class ResponseContext : ResponseContextBase
    {
        public PredatorRateInfo predator_rate; public Player player; public Partner partner_status; public int partner_exp;
        public Currency drop_currencies; public List<Item> drop_items; public List<PartnerInven> drop_partner_invens; public List<Gift> drop_gifts;
        /// <summary>
        /// Lengths are in hundredths of a centimetre: a player_max_length of 4550 is 45.5 cm.
        /// IsComplete doesn't ask for the two records, so either may be null.
        /// </summary>
        public List<SupplyBox> drop_supply_boxes; public FishRecordFull world_record, friend_record; public int player_max_length;
        public bool player_biting_is_new, player_biting_is_best; public AfterLandingInfo after_landing; public bool sudden_mission_active;
        public Mission sudden_mission; public Ranking mc_ranking_wr; public List<Ranking> mc_rankings;
        /// <summary>
        /// A missing list is read as an empty one, for which TrueForAll is true, so a catch without
        /// drops passes. A single drop unknown to its table fails the whole reply: two known items
        /// and one unknown give false. Items and partner items are looked up in different tables,
        /// so their numbers can't be swapped.
        /// </summary>
        public override bool IsComplete() => player != null && partner_status != null && after_landing != null
            && (drop_items ?? []).TrueForAll(item => TableSet.Published.GetItem(item.item_idx) != null)
            && (drop_partner_invens ?? []).TrueForAll(item => TableSet.Published.GetPartnerItem(item.item_idx) != null);
    }
}

public class FishingFailService() : ProtocolService<FishingFailService.RequestContext, FishingFailService.ResponseContext>("/fishing/fail")
{
    /// <summary>
    /// These two values have the same names and types in RetryInfo, where a reply describes a fish
    /// that can be fought again.
    /// </summary>
    public class RequestContext : RequestContextBase { public int predator_seen, remain_hp; }
    public class ResponseContext : ResponseContextBase { public RetryInfo retry_info; public PredatorRateInfo predator_rate; }
}

public class CaughtFishSellService() : ProtocolService<CaughtFishSellService.RequestContext, CaughtFishSellService.ResponseContext>("/fishing/sell")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        public Player player;
        public override bool IsComplete() => player != null;
    }
}

public class CaughtFishPutService() : ProtocolService<CaughtFishPutService.RequestContext, CaughtFishPutService.ResponseContext>("/fishing/put")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public Fish fish; public Aquarium aquarium;
        /// <summary>
        /// The tank isn't required, so aquarium may be null even though the fish is there.
        /// </summary>
        public override bool IsComplete() => player != null && fish != null;
    }
}

public class PresentPartnerFishService()
    : ProtocolService<PresentPartnerFishService.RequestContext, PresentPartnerFishService.ResponseContext>("/fishing/gift")
{
    public class RequestContext : RequestContextBase { public int fishbowl_id, partner_idx, fish_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public Partner partner_status; public UserPartnerFishBowl user_fishbowl;
        public override bool IsComplete() => player != null && partner_status != null;
    }
}

public class RetryFishingService() : ProtocolService<RetryFishingService.RequestContext, RetryFishingService.ResponseContext>("/fishing/retry")
{
    public class RequestContext : RequestContextBase { public int stage_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public RetryInfo retry_info; public Player player;
        /// <summary>
        /// retry_info may be null in a complete reply; test it before reading the hit points left.
        /// </summary>
        public override bool IsComplete() => player != null;
    }
}

public class RetryFishingEndService()
    : ProtocolService<RetryFishingEndService.RequestContext, RetryFishingEndService.ResponseContext>("/fishing/retryEnd")
{
    public class RequestContext : RequestContextBase { public int stage_idx; }
    public class ResponseContext : ResponseContextBase;
}

public class FishListService() : ProtocolService<FishListService.RequestContext, FishListService.ResponseContext>("/fishTank")
{
    public class RequestContext : RequestContextBase { public int aquarium_idx; }
    /// <summary>
    /// Without the key the list is null, not empty.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public List<Fish> fishes; }
}

public class StageSelectService() : ProtocolService<StageSelectService.RequestContext, StageSelectService.ResponseContext>("/stage/select")
{
    public class RequestContext : RequestContextBase;
    /// <summary>
    /// Each extra carries its own stage_idx. Match it to stage_idxes by that number, since nothing
    /// here promises that the two lists have the same order or length.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public List<int> stage_idxes; public List<StageExtraInfo> stage_extras; }
    public class StageExtraInfo
    {
        public int stage_idx; public List<FishWRPInfo> fish_wrps; public RetryInfo retry_info; public PredatorRateInfo predator_rate;
        public int star_count, clear_rewarded;
    }
}

public class StageClearRewardService()
    : ProtocolService<StageClearRewardService.RequestContext, StageClearRewardService.ResponseContext>("/stage/clear/reward")
{
    public class RequestContext : RequestContextBase { public int stage_idx; }
    /// <summary>
    /// No field is required: a kind of reward that was left out is a null list or object, while
    /// reward_exp stays 0.
    /// </summary>
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public Currency reward_currencies; public int reward_exp; public List<Item> reward_items;
        public List<PartnerInven> reward_partner_invens; public List<Gift> reward_gifts;
    }
}

/*
 * Ties the requests of the master cup, of ranking seasons, of fish records and of gifts to their
 * paths and replies. As the type arguments of ProtocolService, the nested RequestContext and
 * ResponseContext fix what a caller fills in and what it gets back. Cup requests other than the
 * schedule name their cup by mts_idx, while the season requests that need one use season_idx. Wire
 * matches JSON to fields by name, so fields that look alike in two replies, such as rank_reward
 * and rank_rewards, aren't interchangeable.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

public class MastercupInfoService() : ProtocolService<MastercupInfoService.RequestContext, MastercupInfoService.ResponseContext>("/mastercup")
{
    public class RequestContext : RequestContextBase;
    /// <summary>
    /// The time arrives beside the schedules as text, and Wire doesn't check its form; parsing it
    /// is left to the caller.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public string server_time; public List<MasterCupSchedule> mastercup_schedules; }
}

public class MastercupJoinService() : ProtocolService<MastercupJoinService.RequestContext, MastercupJoinService.ResponseContext>("/mastercup/join")
{
    public class RequestContext : RequestContextBase { public int mts_idx; }
    /// <summary>
    /// Carries nothing about the joined cup, so whatever a caller wants to show of it must come
    /// from another request.
    /// </summary>
    public class ResponseContext : ResponseContextBase;
}

public class MastercupRankingInfoService()
    : ProtocolService<MastercupRankingInfoService.RequestContext, MastercupRankingInfoService.ResponseContext>("/mastercup/ranking")
{
    /// <summary>
    /// The caller picks a stretch of the ranking with first_rank and count. Both are sent as 0 when
    /// they aren't set, since an int field has no "absent" state.
    /// </summary>
    public class RequestContext : RequestContextBase { public int mts_idx, first_rank, count; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// The player's own entry comes apart from rankings, so it can be given even when the
        /// requested stretch doesn't contain it. It is null when left out and has to be tested
        /// before use.
        /// </summary>
        public int mts_status; public List<Ranking> rankings; public Ranking player_rank; public string last_renew_time, next_renew_time;
        public bool player_reward_received; public int player_reward_index, next_rank;
    }
}

public class MastercupRankingInGameInfoService()
    : ProtocolService<MastercupRankingInGameInfoService.RequestContext, MastercupRankingInGameInfoService.ResponseContext>("/mastercup/ranking/ig")
{
    public class RequestContext : RequestContextBase { public int mts_idx; }
    /// <summary>
    /// Here ranking_wr is a single entry beside the list, and null when the reply lacks it.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public Ranking ranking_wr; public List<Ranking> rankings; }
}

public class MastercupRewardService()
    : ProtocolService<MastercupRewardService.RequestContext, MastercupRewardService.ResponseContext>("/mastercup/reward")
{
    public class RequestContext : RequestContextBase { public int mts_idx; }
    /// <summary>
    /// Doesn't say what was given. The records of cup rewards come from MastercupRewardInfoService.
    /// </summary>
    public class ResponseContext : ResponseContextBase;
}

public class MastercupRewardInfoService()
    : ProtocolService<MastercupRewardInfoService.RequestContext, MastercupRewardInfoService.ResponseContext>("/mastercup/reward/info")
{
    public class RequestContext : RequestContextBase { public int mts_idx; }
    public class ResponseContext : ResponseContextBase { public List<RankRewardRecord> mastercup_rewards; }
}

public class RankingSeasonInfoService()
    : ProtocolService<RankingSeasonInfoService.RequestContext, RankingSeasonInfoService.ResponseContext>("/ranking/season")
{
    public class RequestContext : RequestContextBase { public int season_idx, first_rank, count; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// Also returns season_idx, so a caller can tell which season the rankings belong to
        /// without keeping its request.
        /// </summary>
        public List<RankingSeason> seasons; public int season_idx; public List<Ranking> rankings; public Ranking player_rank;
        /// <summary>
        /// The index is called player_rank_index here but player_reward_index in the cup's ranking.
        /// Code that copies one reply's handling to the other must change the name, or the value
        /// stays 0.
        /// </summary>
        public bool player_reward_received; public int player_rank_index, next_rank;
    }
}

public class RankingSeasonRewardService()
    : ProtocolService<RankingSeasonRewardService.RequestContext, RankingSeasonRewardService.ResponseContext>("/ranking/season/reward")
{
    public class RequestContext : RequestContextBase { public int season_idx; }
    /// <summary>
    /// One record, unlike the cup's reward reply, which has no fields of its own.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public RankRewardRecord rank_reward; }
}

public class RankingSeasonRewardInfoService()
    : ProtocolService<RankingSeasonRewardInfoService.RequestContext, RankingSeasonRewardInfoService.ResponseContext>("/ranking/season/reward/info")
{
    /// <summary>
    /// Takes no season_idx, and the reply is a list, so the records must be told apart by their own
    /// content.
    /// </summary>
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public List<RankRewardRecord> rank_rewards; }
}

public class RankingFishInfoService()
    : ProtocolService<RankingFishInfoService.RequestContext, RankingFishInfoService.ResponseContext>("/ranking/fish")
{
    public class RequestContext : RequestContextBase { public int fish_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public int fish_idx; public FishRecordFull record; public int player_max_length;
        /// <summary>
        /// Only record is tested, because a missing number can't be told from a real 0: a reply
        /// with a record and a player_max_length of 0 is complete, one without a record isn't.
        /// </summary>
        public override bool IsComplete() => record != null;
    }
}

public class GiftListService() : ProtocolService<GiftListService.RequestContext, GiftListService.ResponseContext>("/gift")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public List<Gift> gifts; }
}

public class GiftReceiveService() : ProtocolService<GiftReceiveService.RequestContext, GiftReceiveService.ResponseContext>("/gift/recvGift")
{
    public class RequestContext : RequestContextBase { public int gift_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// The recv_ fields are kept apart from gifts, so a caller can show what was received and
        /// still replace its list of gifts from the same reply.
        /// </summary>
        public Player player; public Currency recv_currencies; public int recv_exp; public List<Item> recv_items;
        public List<PartnerInven> recv_partner_invens; public List<SupplyBox> recv_supply_box; public List<Gift> gifts;
    }
}

public class GiftReceiveAllItemsService()
    : ProtocolService<GiftReceiveAllItemsService.RequestContext, GiftReceiveAllItemsService.ResponseContext>("/gift/recvAllItems")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// These are the fields of GiftReceiveService's reply, so both can be handled alike,
        /// although this request names no gift.
        /// </summary>
        public Player player; public Currency recv_currencies; public int recv_exp; public List<Item> recv_items;
        public List<PartnerInven> recv_partner_invens; public List<SupplyBox> recv_supply_box; public List<Gift> gifts;
    }
}

public class GiftReceiveAllHooksService()
    : ProtocolService<GiftReceiveAllHooksService.RequestContext, GiftReceiveAllHooksService.ResponseContext>("/gift/recvAllHooks")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public Currency recv_currencies; public int recv_exp; public List<Item> recv_items;
        /// <summary>
        /// Has no recv_supply_box, unlike the other two receiving replies. If the JSON held one, it
        /// would be skipped without an error, as the serializer ignores unknown names by default.
        /// </summary>
        public List<PartnerInven> recv_partner_invens; public List<Gift> gifts;
    }
}

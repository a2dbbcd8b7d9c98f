/*
 * Describes the server calls for partners: adding, choosing and naming them, their costumes,
 * levels, cheers, skills and fish bowls, and the sale of their items. ReadPartnerInfoAllService
 * brings the complete lists, while later calls return the records they changed, sometimes one and
 * sometimes several under the same key. A caller therefore has to look at the type of the field,
 * not just its name, before merging a reply into what it holds. No reply overrides IsComplete, so
 * each object or list may be null after a success.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

public class ReadPartnerInfoAllService()
    : ProtocolService<ReadPartnerInfoAllService.RequestContext, ReadPartnerInfoAllService.ResponseContext>("/partner/partnerinfoAll")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// partner_status is a list here and a single Partner in most other replies. The spelling
        /// of partenr_bag_filled is the key on the wire, and correcting it would leave the field at
        /// 0.
        /// </summary>
        public List<Partner> partner_status; public int partenr_bag_filled; public List<PartnerInven> partner_inven;
        public List<UserPartnerCheer> user_cheer; public List<UserPartnerSkill> user_skill; public List<Costume> user_costume;
        public List<UserPartnerFishBowl> user_fishbowl;
    }
}

public class AddPartnerService() : ProtocolService<AddPartnerService.RequestContext, AddPartnerService.ResponseContext>("/partner/add")
{
    public class RequestContext : RequestContextBase { public int partner_idx, item_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// One partner comes with lists of everything that belongs to it, so a reader adds several
        /// costumes, skills, bowls and cheers at once.
        /// </summary>
        public Partner partner_status; public List<Costume> cur_costum; public List<UserPartnerSkill> user_skill;
        public List<UserPartnerFishBowl> user_fishbowl; public List<UserPartnerCheer> user_cheer;
    }
}

public class ChangePartnerService()
    : ProtocolService<ChangePartnerService.RequestContext, ChangePartnerService.ResponseContext>("/partner/partnerChange")
{
    public class RequestContext : RequestContextBase { public int partner_idx, item_idx; }
    /// <summary>
    /// A list, since choosing one partner can alter the selected flag of another. The key is
    /// parner_info as spelled, not partner_status.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public List<Partner> parner_info; }
}

public class PartnerNameChangeService()
    : ProtocolService<PartnerNameChangeService.RequestContext, PartnerNameChangeService.ResponseContext>("/partner/nameChange")
{
    /// <summary>
    /// change_name is null in a new service and keeps the last name in one from the pool, so set it
    /// for each request.
    /// </summary>
    public class RequestContext : RequestContextBase { public int partner_idx; public string change_name; }
    public class ResponseContext : ResponseContextBase { public Partner partner_status; public Player player; }
}

public class RegisterCostumeService()
    : ProtocolService<RegisterCostumeService.RequestContext, RegisterCostumeService.ResponseContext>("/partner/dressinput")
{
    public class RequestContext : RequestContextBase { public int partner_idx, item_idx; }
    /// <summary>
    /// cur_costum is a single Costume here, but a list in the replies to adding a partner and
    /// changing a costume.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public Costume cur_costum; public Partner partner_status; }
}

public class ChangeCostumeService()
    : ProtocolService<ChangeCostumeService.RequestContext, ChangeCostumeService.ResponseContext>("/partner/dresschange")
{
    public class RequestContext : RequestContextBase { public int partner_idx, item_type, item_idx; }
    public class ResponseContext : ResponseContextBase { public List<Costume> cur_costum; }
}

public class PartnerLevelUpService()
    : ProtocolService<PartnerLevelUpService.RequestContext, PartnerLevelUpService.ResponseContext>("/partner/levelup")
{
    /// <summary>
    /// gift_items starts as null, so assign a list before adding to it. A service from the pool
    /// still holds the list of its last request; assign a new one or empty it, or the old gifts are
    /// sent again.
    /// </summary>
    public class RequestContext : RequestContextBase { public int partner_idx; public List<PartnerGiftItem> gift_items; }
    public class ResponseContext : ResponseContextBase { public List<PartnerInven> partner_inven; public Partner partner_status; }
    /// <summary>
    /// One kind of gift and how many of it: three of item 12 are one entry with item_idx 12 and
    /// count 3.
    /// </summary>
    public class PartnerGiftItem { public int item_idx, count; }
}

public class CheerUpService() : ProtocolService<CheerUpService.RequestContext, CheerUpService.ResponseContext>("/partner/cheerUp")
{
    /// <summary>
    /// The key is cheer_idx here and cheer_id in CheerUseService, so the two requests aren't
    /// interchangeable.
    /// </summary>
    public class RequestContext : RequestContextBase { public int cheer_idx, partner_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// Besides the cheer, the reply has room for the Player and both kinds of items, so a
        /// reader can refresh each that isn't null.
        /// </summary>
        public UserPartnerCheer user_cheer; public Player player; public List<Item> items; public List<PartnerInven> partner_inven;
    }
}

public class CheerUseService() : ProtocolService<CheerUseService.RequestContext, CheerUseService.ResponseContext>("/partner/cheerUse")
{
    public class RequestContext : RequestContextBase { public int cheer_id, partner_idx; }
    public class ResponseContext : ResponseContextBase { public UserPartnerCheer user_cheer; }
}

public class ReleaseActiveSkillService()
    : ProtocolService<ReleaseActiveSkillService.RequestContext, ReleaseActiveSkillService.ResponseContext>("/partner/skillUpActive")
{
    /// <summary>
    /// Only the skill is named; the requests for automatic and passive skills also carry
    /// partner_idx.
    /// </summary>
    public class RequestContext : RequestContextBase { public int skill_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public UserPartnerSkill user_skill; public Player player; public List<Item> items; public List<PartnerInven> partner_inven;
    }
}

public class ReleaseActiveSkillBuffService()
    : ProtocolService<ReleaseActiveSkillBuffService.RequestContext, ReleaseActiveSkillBuffService.ResponseContext>("/partner/skillUpActiveBuff")
{
    /// <summary>
    /// The keys end in _id, while the request that releases the skill itself says skill_idx.
    /// </summary>
    public class RequestContext : RequestContextBase { public int skill_id, skill_buff_id; }
    public class ResponseContext : ResponseContextBase { public UserPartnerSkill user_skill; }
}

public class ReleaseAutoSkillService()
    : ProtocolService<ReleaseAutoSkillService.RequestContext, ReleaseAutoSkillService.ResponseContext>("/partner/skillUpAuto")
{
    /// <summary>
    /// Both numbers have to be set: a partner_idx left over from the pool would name the partner of
    /// an earlier request.
    /// </summary>
    public class RequestContext : RequestContextBase { public int skill_idx, partner_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public UserPartnerSkill user_skill; public Player player; public List<Item> items; public List<PartnerInven> partner_inven;
    }
}

public class ReleaseAutoSkillBuffService()
    : ProtocolService<ReleaseAutoSkillBuffService.RequestContext, ReleaseAutoSkillBuffService.ResponseContext>("/partner/skillUpAutoBuff")
{
    public class RequestContext : RequestContextBase { public int skill_id, skill_buff_id; }
    public class ResponseContext : ResponseContextBase { public UserPartnerSkill user_skill; }
}

public class ReleasePassiveSkillService()
    : ProtocolService<ReleasePassiveSkillService.RequestContext, ReleasePassiveSkillService.ResponseContext>("/partner/skillUpPassive")
{
    public class RequestContext : RequestContextBase { public int skill_idx, partner_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public UserPartnerSkill user_skill; public Player player; public List<Item> items; public List<PartnerInven> partner_inven;
    }
}

public class PartenrFishBowlChangeService()
    : ProtocolService<PartenrFishBowlChangeService.RequestContext, PartenrFishBowlChangeService.ResponseContext>("/partner/changeFishBowl")
{
    public class RequestContext : RequestContextBase { public int fishbowl_id, partner_idx; }
    /// <summary>
    /// An array, where other replies use a List or a single record under this key. It has Length
    /// instead of Count and can't grow.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public UserPartnerFishBowl[] user_fishbowl; }
}

public class PartnerFishBowlRewardService()
    : ProtocolService<PartnerFishBowlRewardService.RequestContext, PartnerFishBowlRewardService.ResponseContext>("/partner/fishbowlreward")
{
    public class RequestContext : RequestContextBase { public int fishbowl_id, partner_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Player player; public Currency drop_currencies; public List<Item> drop_items; public List<PartnerInven> drop_partner_invens;
        /// <summary>
        /// user_fishbowl carries cur_point, so take the bowl's points from here after the reward
        /// instead of working them out.
        /// </summary>
        public List<Gift> drop_gifts; public UserPartnerFishBowl user_fishbowl;
    }
}

public class SellPartnerItemService()
    : ProtocolService<SellPartnerItemService.RequestContext, SellPartnerItemService.ResponseContext>("/partner/sellitem")
{
    /// <summary>
    /// partner_item_idx is sent with item_type but without a count, unlike in SellItemService.
    /// </summary>
    public class RequestContext : RequestContextBase { public int item_type, partner_item_idx; }
    public class ResponseContext : ResponseContextBase { public Player player; }
}

/*
 * Describes the server calls for missions, the tutorial and attendance. Requests name a mission,
 * step or type by number, and replies bring back the changed record, for some calls together with
 * the rewards and the Player. Only MissionInfoService insists on a field of its reply; elsewhere a
 * successful reply may have null records or lists, which readers must expect.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

public class MissionInfoListService() : ProtocolService<MissionInfoListService.RequestContext, MissionInfoListService.ResponseContext>("/mission")
{
    public class RequestContext : RequestContextBase { public int mission_type; }
    public class ResponseContext : ResponseContextBase { public List<Mission> missions; }
}

public class MissionAcceptService() : ProtocolService<MissionAcceptService.RequestContext, MissionAcceptService.ResponseContext>("/mission/accept")
{
    public class RequestContext : RequestContextBase { public int mission_idx; }
    /// <summary>
    /// mission may be null in a reply that counts as complete, unlike in MissionInfoService.
    /// </summary>
    public class ResponseContext : ResponseContextBase { public Mission mission; }
}

public class MissionGiveupService() : ProtocolService<MissionGiveupService.RequestContext, MissionGiveupService.ResponseContext>("/mission/giveup")
{
    public class RequestContext : RequestContextBase { public int mission_idx; }
    public class ResponseContext : ResponseContextBase { public Mission mission; }
}

public class MissionInfoService() : ProtocolService<MissionInfoService.RequestContext, MissionInfoService.ResponseContext>("/mission/info")
{
    public class RequestContext : RequestContextBase { public int mission_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Mission mission;
        /// <summary>
        /// This call has nothing but the mission to offer, so without it even a successful reply
        /// counts as incomplete.
        /// </summary>
        public override bool IsComplete() => mission != null;
    }
}

public class MissionRewardService() : ProtocolService<MissionRewardService.RequestContext, MissionRewardService.ResponseContext>("/mission/reward")
{
    public class RequestContext : RequestContextBase { public int mission_idx; }
    public class ResponseContext : ResponseContextBase
    {
        public Mission mission; public Player player; public Currency reward_currencies; public int reward_exp; public List<Item> reward_items;
        public List<PartnerInven> reward_partner_invens; public List<Gift> reward_gifts; public List<SupplyBox> reward_supply_boxes;
        /// <summary>
        /// May be null without making the reply incomplete, so test it before showing a following
        /// mission.
        /// </summary>
        public Mission next_mission;
    }
}

public class UserTutorialStepUpService()
    : ProtocolService<UserTutorialStepUpService.RequestContext, UserTutorialStepUpService.ResponseContext>("/tutorialstepup")
{
    public class RequestContext : RequestContextBase { public int step_idx; }
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// The rewards have the same keys as in MissionRewardService, so both can be shown alike,
        /// except that there are no supply boxes here.
        /// </summary>
        public Player player; public Currency reward_currencies; public int reward_exp; public List<Item> reward_items;
        public List<PartnerInven> reward_partner_invens; public List<Gift> reward_gifts; public Tutorial tutorial;
    }
}

/// <summary>
/// The path is sent as spelled here and doesn't follow from the class name, so correcting either
/// spelling alone has no effect on the other.
/// </summary>
public class UserConstentsTutoralService()
    : ProtocolService<UserConstentsTutoralService.RequestContext, UserConstentsTutoralService.ResponseContext>("/contentstutoriastate")
{
    public class RequestContext : RequestContextBase { public int contents_type; }
    public class ResponseContext : ResponseContextBase { public ContentsTutorialType contentstutorial; }
}

public class AttendanceInfoService() : ProtocolService<AttendanceInfoService.RequestContext, AttendanceInfoService.ResponseContext>("/atdnc")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// basic and events hold whole boards: each has its own count and check, and its slots in
        /// data. EventAtdncInfo adds the start and end of the event.
        /// </summary>
        public string date, next_date; public BasicAtdncInfo basic; public List<EventAtdncInfo> events;
    }
}

public class AttendanceRewardService()
    : ProtocolService<AttendanceRewardService.RequestContext, AttendanceRewardService.ResponseContext>("/atdnc/check")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        /// <summary>
        /// The same keys as in AttendanceInfoService hold other types here: basic is a single slot
        /// and events a flat list of slots, whose id tells the board. Code that reads one reply
        /// can't read the other. The spelling of curent_time is the key on the wire.
        /// </summary>
        public string curent_time, end_time, date, next_date; public Atdnc basic; public List<Atdnc> events;
    }
}

public class AttendanceResetService() : ProtocolService<AttendanceResetService.RequestContext, AttendanceResetService.ResponseContext>("/atdnc/reset")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public string atdnc_id; }
}

/*
 * Defines the messages for starting the game, signing in and managing an account. A service pairs
 * two nested classes, one for the request and one for the reply, and hands its path to the
 * ProtocolService constructor. The classes are plain fields without logic. With nullable checks
 * off, the compiler doesn't warn when a string, list or object is used without a null check. An
 * int or bool can't be null, so it can't show that it was left out.
 */
#nullable disable // what the other side left out arrives as null
namespace Brinecast.Contract;

/// <summary>
/// Works before a player is known: the request has language, device and version, but no id.
/// </summary>
public class ServiceStatusService() : ProtocolService<ServiceStatusService.RequestContext, ServiceStatusService.ResponseContext>("/status")
{
    public class RequestContext : RequestContextBase { public string lang, device, ver_name; public int ver_code; }
    public class ResponseContext : ResponseContextBase { public int status; public string gs_host; public int gs_port; }
}

/// <summary>
/// Returns gs_host and gs_port as /status does. Keep the versions apart: ver_ fields are sent by
/// the client, gd_ver_ fields come back.
/// </summary>
public class ClientInitService() : ProtocolService<ClientInitService.RequestContext, ClientInitService.ResponseContext>("/ci")
{
    public class RequestContext : RequestContextBase { public string device, ver_name; public int ver_code; }
    public class ResponseContext : ResponseContextBase
    {
        public string gd_ver_name; public int gd_ver_code; public string gd_cdn_url, gs_host; public int gs_port;
    }
}

/// <summary>
/// The id, device and platform fields say who plays. The three times in the reply are texts and may
/// be null, so check them before parsing.
/// </summary>
public class GameRunService() : ProtocolService<GameRunService.RequestContext, GameRunService.ResponseContext>("/gameRun")
{
    public class RequestContext : RequestContextBase
    {
        public string id, device, device_id, device_name, platform, platform_id, lang, pf_img, ver_name; public int ver_code;
    }
    public class ResponseContext : ResponseContextBase
    {
        public string pause_time, block_time, withdraw_time; public bool attendance_flag; public string nickname; public int level;
    }
}

/// <summary>
/// Finds the player by nickname instead of the id and platform fields of /gameRun. The reply has no
/// block_time or withdraw_time, so code for both calls can't rely on them.
/// </summary>
public class CheatGameRunService() : ProtocolService<CheatGameRunService.RequestContext, CheatGameRunService.ResponseContext>("/cheat/gameRun")
{
    public class RequestContext : RequestContextBase { public string nickname, device, lang; }
    public class ResponseContext : ResponseContextBase
    {
        public string pause_time; public bool attendance_flag; public string nickname; public int level;
    }
}

/// <summary>
/// Takes the device and platform fields of /gameRun plus a nickname. The reply adds no fields, so
/// the outcome has to be read from the base class.
/// </summary>
public class NewAccountService() : ProtocolService<NewAccountService.RequestContext, NewAccountService.ResponseContext>("/user/at/reg")
{
    public class RequestContext : RequestContextBase
    {
        public string id, device, device_id, device_name, platform, platform_id, lang, pf_img, nickname;
    }
    public class ResponseContext : ResponseContextBase;
}

/// <summary>Settles which of two players gets an account of the platform. `use` is one of the two words below.</summary>
public class AccountSelectService() : ProtocolService<AccountSelectService.RequestContext, AccountSelectService.ResponseContext>("/user/at/sel")
{
    public const string Linked = "linked", Present = "present";      // the player who has it already, or the one who asks

    /// <summary>
    /// Pass Linked or Present for `use`; it is a plain string, so the compiler accepts a mistyped
    /// word.
    /// </summary>
    public class RequestContext : RequestContextBase { public string use, id, device, device_id, device_name, platform, platform_id; }
    public class ResponseContext : ResponseContextBase;
}

/// <summary>
/// The request names no account in fields of its own; allow_date comes back as text.
/// </summary>
public class WithdrawAccountService() : ProtocolService<WithdrawAccountService.RequestContext, WithdrawAccountService.ResponseContext>("/user/at/wd")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase { public string nickname, allow_date; }
}

/// <summary>
/// Connects a player to a platform account. When two players are in question for one account,
/// AccountSelectService settles it.
/// </summary>
public class LinkPlatformService() : ProtocolService<LinkPlatformService.RequestContext, LinkPlatformService.ResponseContext>("/user/pf/con")
{
    public class RequestContext : RequestContextBase { public string platform, platform_id, pf_img; }
    public class ResponseContext : ResponseContextBase { public int level; public string nickname; }
}

/// <summary>
/// Returns the whole Player, not just the new name, so the client can replace its copy.
/// </summary>
public class NicknameChangeService() : ProtocolService<NicknameChangeService.RequestContext, NicknameChangeService.ResponseContext>("/user/nick/chng")
{
    public class RequestContext : RequestContextBase { public string nickname; }
    public class ResponseContext : ResponseContextBase { public Player player; }
}

/// <summary>
/// Brings the player's state in one reply: bag, fish, aquariums, missions and tutorials. A list
/// that was left out is null rather than empty, so check it before looping.
/// </summary>
public class LobbyService() : ProtocolService<LobbyService.RequestContext, LobbyService.ResponseContext>("/lobby")
{
    public class RequestContext : RequestContextBase;
    public class ResponseContext : ResponseContextBase
    {
        public int bag_filled; public Player player; public List<Item> items; public List<Fish> fishes; public List<Gift> gifts;
        public List<CaughtFish> fishlog; public List<Aquarium> aquariums; public List<Mission> missions; public Tutorial tutorial;
        public List<ContentsTutorialType> contentstutorial; public List<DSProductInfo> active_ds_prdcts; public string server_time;
    }
}

/// <summary>
/// Sends one flag and gets back the Player and, separately, the currencies that dropped.
/// </summary>
public class UserAdvertiseRewardService()
    : ProtocolService<UserAdvertiseRewardService.RequestContext, UserAdvertiseRewardService.ResponseContext>("/user/advetise/reward")
{
    public class RequestContext : RequestContextBase { public bool advertising; }
    public class ResponseContext : ResponseContextBase { public Player player; public Currency drop_currencies; }
}

/*
 * Answers the requests that concern the account itself: finding the server, logging in,
 * registering, renaming, linking a platform, buying a tier, leaving and filling the lobby. The
 * methods that take a Door run before anyone is logged in, so they prove who is asking and write
 * to the Store themselves. The methods that take a Visit change the account in memory and rely on
 * it being saved when they return, so a Refusal thrown halfway undoes those changes. Links and
 * deletions go straight to the Store even there, which is why the checks come before them.
 */
using System.Security.Cryptography;
using System.Text;
using Brinecast.Contract;

namespace Brinecast.Server;

static class AccountEndpoints
{
    /// <summary>
    /// Counts characters, and holds for ids on a platform as well as for the installation's secret.
    /// </summary>
    const int ShortestSecret = 16;

    public static ServiceStatusService.ResponseContext Status(Door door, ServiceStatusService.RequestContext request)
    {
        door.NeedVersion(request.ver_code);
        return new() { gs_host = door.Host, gs_port = door.Port };
    }

    /// <summary>
    /// The version name and code are the client's own, sent back to it. A missing name becomes an
    /// empty string.
    /// </summary>
    public static ClientInitService.ResponseContext Init(Door door, ClientInitService.RequestContext request)
    {
        door.NeedVersion(request.ver_code);
        return new()
        {
            gd_ver_name = request.ver_name ?? "", gd_ver_code = request.ver_code, gd_cdn_url = door.UpdateAddress,
            gs_host = door.Host, gs_port = door.Port,
        };
    }

    public static GameRunService.ResponseContext LogIn(Door door, GameRunService.RequestContext request)
    {
        door.NeedVersion(request.ver_code);
        // A linked platform id is enough to log in. Without a match the request must name an
        // account id, and the installation's secret is checked against that account.
        if (ByPlatform(door.Store, request.platform, request.platform_id) is not { } account)
        {
            account = door.Store.FindAccount(request.id ?? "") ?? throw new Refusal(ResultCode.UnknownAccount, "There is no such account yet.");
            CheckSecret(door, account);
        }
        door.LetIn(account);
        // There is no Visit yet to save the account, so it is read, changed and written here.
        // Comparing the texts spares the write when country and picture are the same as at the
        // last login.
        string before = door.Store.ReadAccount(account);
        var state = Store.Parse<Account>(before);
        Introduce(state, request.lang, request.pf_img);
        string after = Store.Text(state);
        if (after != before) door.Store.WriteAccount(account, after, state.player.nickname);
        return new() { nickname = state.player.nickname, level = state.player.level };
    }

    public static NewAccountService.ResponseContext Register(Door door, NewAccountService.RequestContext request)
    {
        // The pattern also refuses a missing id, as null has no length.
        if (request.id is not { Length: >= 8 and <= 64 }) throw new Refusal(ResultCode.NotAllowed, "The account id has a wrong length.");
        if (door.Secret is not { Length: >= ShortestSecret }) throw new Refusal(ResultCode.WrongSecret, "The secret is missing or too short.");
        // Must come before the nickname is checked: on a repeated request the name already belongs
        // to this very account, and would be refused as taken.
        if (door.Store.FindAccount(request.id) is { } known)
        {
            CheckSecret(door, known);                    // the client registers again, since the first reply was lost
            door.LetIn(known);
            return new();
        }
        string nickname = NewNickname(door.Store, request.nickname);
        var visit = door.FirstVisit();
        var state = NewPlayer.Equip(visit, nickname);
        if (door.SkipsTutorial) NewPlayer.SkipTutorial(state, door.Tables);
        Introduce(state, request.lang, request.pf_img);
        // The state is stored here, so whatever changes it has to come earlier. AddAccount gives
        // the number under which the new player is let in.
        door.LetIn(door.Store.AddAccount(request.id, Secrets.Hash(door.Secret), state, visit.Now));
        return new();
    }

    // Notes what the others see of the player. Each login tells it anew. Only the game's own pictures count: with the address of another one, a player
    // could make the others' games ask any machine, which would then know theirs.
    static void Introduce(Account account, string? country, string? picture)
    {
        // A country that is missing, empty or longer than this leaves the former one in place,
        // whereas an unknown picture clears the former one.
        const int LongestCountry = 8;
        if (country is { Length: > 0 and <= LongestCountry }) account.Country = country;
        account.Picture = PlayerSign.Find(picture) != null ? picture! : "";
    }

    public static NicknameChangeService.ResponseContext Rename(Visit visit, NicknameChangeService.RequestContext request)
    {
        // Asking for the present name costs nothing. NewNickname would find that name taken, by
        // the player who asks.
        if (NameRules.Tidy(request.nickname ?? "") == visit.Player.nickname) return new() { player = visit.Player };
        string nickname = NewNickname(visit.Store, request.nickname);
        // The price depends on name_check as it was before this change, so the flag is set only
        // after paying.
        var (currency, price) = NameRules.PlayerPrice(visit.Tables, visit.Player.name_check);
        visit.Pay(currency, price);
        visit.Player.nickname = nickname;
        visit.Player.name_check = true;
        visit.SignRecords();
        return new() { player = visit.Player };
    }

    public static LinkPlatformService.ResponseContext LinkPlatform(Visit visit, LinkPlatformService.RequestContext request)
    {
        if (request is not { platform: { Length: > 0 and <= 64 } platform, platform_id: { Length: >= ShortestSecret and <= 256 } id })
            throw new Refusal(ResultCode.NotAllowed, "Guests have no account to connect.");
        // A platform id that already leads to this same account passes, and is simply linked
        // again.
        if (ByPlatform(visit.Store, platform, id) is { } owner && owner != visit.Id)
        {
            var player = Store.Parse<Account>(visit.Store.ReadAccount(owner)).player;
            // Returned rather than thrown, so that the reply can carry the other player's level
            // and nickname. Nothing is linked until Select is asked to settle it.
            return new() { code = ResultCode.PlatformInUse, level = player.level, nickname = player.nickname };
        }
        visit.Store.LinkPlatform(platform, Secrets.Hash(id), visit.Id);
        return new();
    }

    /// <summary>
    /// Settles which of two players gets an account of the platform: whoever has it already, or who asks. The other one goes on playing on her own
    /// installation.
    /// </summary>
    public static AccountSelectService.ResponseContext Select(Visit visit, AccountSelectService.RequestContext request)
    {
        if (ByPlatform(visit.Store, request.platform, request.platform_id) == null)
            throw new Refusal(ResultCode.NotAllowed, "Nobody has that account yet.");
        // Present links the platform id to the player who asks. Linked leaves the link as it is,
        // so nothing needs to be written.
        if (request.use == AccountSelectService.Present)
            visit.Store.LinkPlatform(request.platform, Secrets.Hash(request.platform_id), visit.Id);
        else if (request.use != AccountSelectService.Linked) throw new Refusal(ResultCode.NotAllowed, "Which of the two?");
        return new();
    }

    // The player's id on the platform is long, random and told to nobody else, so whoever names it may come in. Like a secret, it is only stored as a
    // hash.
    static long? ByPlatform(Store store, string? platform, string? id) =>
        platform is { Length: > 0 } && id is { Length: >= ShortestSecret } ? store.FindAccountByPlatform(platform, Secrets.Hash(id)) : null;

    public static TierUpService.ResponseContext TierUp(Visit visit, TierUpService.RequestContext _)
    {
        var player = visit.Player;
        // Only the tier right after the present one can be bought. Visit.AddExp also raises tiers
        // by level, and goes on from the one bought: after buying tier 3 it looks at tier 4.
        if (visit.Tables.GetTier(player.tier + 1) is not { } next || !TierRules.IsForSale(next))
            throw new Refusal(ResultCode.LimitReached, "There is no tier to buy.");
        // Pay throws when the player has too little, so the tier rises only once it is paid for.
        // The price is worked out from the tier before the rise.
        visit.Pay(next.UnlockCostIndex, TierRules.Price(visit.Tables, next.Index, player.tier, player.level));
        player.tier++;
        return new() { player = player };
    }

    public static WithdrawAccountService.ResponseContext Withdraw(Visit visit, WithdrawAccountService.RequestContext _)
    {
        var world = visit.World;
        // OwnRecords is a lazy query over the dictionary that shrinks here, hence the copy. With
        // its record gone, a fish falls back to the villager's record in World.RecordOf.
        foreach (var record in visit.OwnRecords.ToList()) world.Records.Remove(record.fish_idx);
        foreach (var scores in world.Seasons.Values.Concat(world.Cups.Values.Select(cup => cup.Scores)))
            scores.Remove(visit.Id);
        visit.Store.DeleteAccount(visit.Id);
        visit.HasLeft = true;
        // The reply is stored for a client that missed it, so it must not have the player's name.
        return new() { allow_date = WireTime.Write(visit.Now) };
    }

    public static LobbyService.ResponseContext Lobby(Visit visit, LobbyService.RequestContext _)
    {
        var account = visit.Account;
        visit.SignRecords();                             // the login may have brought a new picture
        // The reply refers to the account's own objects, not to copies. Visit.Leave still sets
        // cur_count of the aquariums and hook_charge_remain of the player before the reply is
        // written, and copies would miss that.
        return new()
        {
            bag_filled = account.Items.Count, player = account.player, items = account.Items,
            fishes = account.Fishes, gifts = account.Gifts, fishlog = [],
            aquariums = account.Aquariums, missions = account.Missions, tutorial = new() { current_step = account.TutorialStep },
            contentstutorial = [.. Enum.GetValues<eContentsTutorialType>()
                .Select(type => new ContentsTutorialType { contents_type = (int)type, contents_state = account.SeenTutorials.Contains((int)type) })],
            active_ds_prdcts = DailySupplyEndpoints.Running(visit), server_time = WireTime.Write(visit.Now),
        };
    }

    static void CheckSecret(Door door, long account)
    {
        // Only hashes are compared, as the secret itself isn't stored. FixedTimeEquals takes the
        // same time wherever two hashes of equal length differ, so the time tells nothing about
        // how much was right.
        byte[] given = Encoding.ASCII.GetBytes(Secrets.Hash(door.Secret ?? ""));
        if (!CryptographicOperations.FixedTimeEquals(given, Encoding.ASCII.GetBytes(door.Store.SecretOf(account))))
            throw new Refusal(ResultCode.WrongSecret, "The account belongs to another installation.");
    }

    static string NewNickname(Store store, string? wanted)
    {
        // Tidied first, so that the rules and the search for a namesake see the name as it will be
        // stored. Callers must keep the returned name, not the one from the request.
        string nickname = NameRules.Tidy(wanted ?? "");
        if (!NameRules.IsPlayerName(nickname)) throw new Refusal(ResultCode.NameNotAllowed, "The name breaks the rules for names.");
        if (store.FindAccountByNickname(nickname) != null) throw new Refusal(ResultCode.NameTaken, "The name is taken.");
        return nickname;
    }
}

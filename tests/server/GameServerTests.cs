/*
 * Checks the rules of the game server by sending it requests as an Angler and comparing the codes
 * and amounts in its replies. Most amounts are compared with a Lobby reply read before the step,
 * as the state carries on from one request to the next. Succeed ends a test at the first reply
 * that isn't a success, so the steps of preparation check themselves, while Ask hands a refusal
 * back for comparison. A play goes from Bite to Land and then to a sale or a tank. Services whose
 * names begin with Cheat are refused unless the server was restarted with developer: true.
 */
using System.Net;
using Brinecast.Contract;
using Brinecast.Server;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class GameServerTests : ServerTest
{
    [Fact]
    public void A_new_player_is_registered_and_everything_is_in_the_lobby()
    {
        // A separate player is needed here, because the login must fail once before Register has
        // been called.
        var stranger = new Angler(_server.Address);
        Assert.Equal(ResultCode.UnknownAccount, stranger.Ask(new GameRunService { Context = { id = stranger.Id } }).code);
        stranger.Register();
        var lobby = stranger.Succeed(new LobbyService());
        Assert.Equal([1001, 2001, 3001, 4001], lobby.items.Where(item => item.is_equip).Select(item => item.item_idx));
        Assert.Equal((1, 20, 30, 1, true, false), (lobby.player.level, lobby.player.hook, lobby.player.bag_size, lobby.player.tier,
            lobby.player.nickname.StartsWith("Angler"), lobby.player.name_check));
        // The server tells the time of the test's clock, which is why exact times can be compared.
        Assert.Equal(In(minutes: 0), lobby.server_time);

        var partners = stranger.Succeed(new ReadPartnerInfoAllService());
        Assert.Equal((70001, true), (partners.partner_status[0].partner_idx, partners.partner_status[0].selected));
        Assert.Equal([7001, 7002], partners.user_costume.Select(costume => costume.item_idx));
        Assert.Equal([true, false], partners.user_fishbowl.Select(bowl => bowl.selected));
    }

    [Fact]
    public void A_game_older_than_its_server_is_told_so()
    {
        // A second server with its own data file runs beside the usual one, and its BundleCode of
        // 3 is the lowest version that passes below.
        using var server = GameServer.Start(new()
        {
            DataFile = Path.Combine(_folder, "newer.db"), Tables = Tables, Clock = _clock, Build = new() { BundleCode = 3 }
        });
        using var angler = new Angler(server.Address);
        // Asks the three services that take a version, in a fixed order, and returns their codes
        // for comparison as a list.
        int[] Codes(int version) =>
        [
            angler.Ask(new ServiceStatusService { Context = { ver_code = version } }).code,
            angler.Ask(new ClientInitService { Context = { ver_code = version } }).code,
            angler.Ask(new GameRunService { Context = { id = angler.Id, ver_code = version } }).code,
        ];
        Assert.Equal([ResultCode.UpdateNeeded, ResultCode.UpdateNeeded, ResultCode.UpdateNeeded], Codes(2));
        // This angler never registered. With version 2 the third service still said UpdateNeeded,
        // so the version is checked before the account; with version 3 it gets as far as
        // UnknownAccount.
        Assert.Equal([ResultCode.Success, ResultCode.Success, ResultCode.UnknownAccount], Codes(3));
    }

    [Fact]
    public void An_account_of_the_platform_leads_from_any_installation_to_the_same_player()
    {
        const string key = "0123456789ABCDEF0123";
        _angler.Succeed(new LinkPlatformService { Context = { platform = "n", platform_id = key } });
        using var other = new Angler(_server.Address);
        other.Register();
        // Returns the nickname of the player that this login leads to, which shows whose account
        // it is. The installation's id stays the same, and only the platform's id changes.
        string LogIn(string id) => other.Succeed(new GameRunService { Context = { id = other.Id, platform = "n", platform_id = id } }).nickname;
        string own = LogIn(""), known = Lobby().player.nickname;
        // The key already belongs to the player of _angler, so the link is refused, and the
        // refusal names that player.
        var refused = other.Ask(new LinkPlatformService { Context = { platform = "n", platform_id = key } });
        Assert.Equal((ResultCode.PlatformInUse, known), (refused.code, refused.nickname));
        // A linked key wins over the installation's own id. A key that nobody has linked, here the
        // same one without its first digit, and an empty one both lead back to the installation's
        // own player.
        Assert.Equal((known, own, own), (LogIn(key), LogIn(key[1..]), LogIn("")));

        int Select(string use, string id) => other.Ask(new AccountSelectService { Context = { use = use, platform = "n", platform_id = id } }).code;
        // The tuple is evaluated from left to right, so the order matters: Present with an
        // unlinked key is refused, Linked with the known key is accepted, and the login after them
        // still finds the known player.
        Assert.Equal(
            (ResultCode.NotAllowed, ResultCode.Success, known),
            (Select(AccountSelectService.Present, key[1..]), Select(AccountSelectService.Linked, key), LogIn(key)));
        // The login just above left this angler in the known player. Without going back to its own
        // one first, Present would stand for the wrong player.
        LogIn("");
        // Present moves the key to the player who is logged in, so the same key now leads to the
        // other name.
        Assert.Equal((ResultCode.Success, own), (Select(AccountSelectService.Present, key), LogIn(key)));
        // The player who lost the key can still be reached by the id of its own installation.
        Assert.Equal(known, _angler.Succeed(new GameRunService { Context = { id = _angler.Id } }).nickname);
    }

    [Fact]
    public void A_landed_fish_is_paid_once()
    {
        var before = Lobby().player;
        // The hook is spent at the bite, not at the landing.
        Assert.Equal(before.hook - 1, Bite().player.hook);
        var landed = Land();
        Assert.True(landed.player_biting_is_new && landed.player_biting_is_best);
        Assert.Equal((60, 2), (landed.after_landing.coin, landed.drop_currencies.pearl));
        // Asked again, as the first reply may have been lost, the server answers the same.
        Assert.Equal(landed.after_landing.coin, Land().after_landing.coin);
        // Landing only fixes the price. The 60 coins arrive with the sale, so the purse is still
        // that of before until then.
        Assert.Equal(before.coin + landed.after_landing.coin, _angler.Succeed(new CaughtFishSellService()).player.coin);
        // With the fish sold, a second sale finds nothing to settle, and a further landing finds
        // no play to end.
        Assert.Equal(ResultCode.NoFishToSettle, _angler.Ask(new CaughtFishSellService()).code);
        Assert.Equal(ResultCode.PlayIsOver, _angler.Ask(new FishingSuccService()).code);
        // Experience and pearls were added once, though the landing was asked for twice above.
        Assert.Equal((before.exp + 10, before.pearl + 2), (Lobby().player.exp, Lobby().player.pearl));
    }

    [Fact]
    public void Who_has_outgrown_a_water_gets_less_there()
    {
        Restart(developer: true);
        // The cheat answers with the experience at level 45, which is the base for the sum below.
        int exp = _angler.Succeed(new CheatService { Context = { level = 45 } }).player.exp;
        int promised = Bite().biteFish.bite_fish.exp;                // what the game shows beside the landed fish
        var landed = Land();
        var worth = landed.after_landing;
        // The bite must already promise the reduced 9, and the landing must add exactly that, so
        // the player is never shown more than is paid. The first catch of a new player gives 10 in
        // the test above.
        Assert.Equal((9, exp + 9, 3), (promised, landed.player.exp, landed.partner_exp));
        Assert.Equal((48, 15, 2), (worth.coin, worth.present_partner_exp, worth.partner_fishbowl_point));
        // A tank makes the fish no dearer, and the season counts less of it, too.
        Assert.Equal(48, _angler.Succeed(new CaughtFishPutService()).fish.coin);
        Assert.Equal(3, _angler.Succeed(new RankingSeasonInfoService()).player_rank.score);
    }

    [Fact]
    public void A_tier_costs_less_the_nearer_its_level_is()
    {
        Restart(developer: true);
        _angler.Succeed(new CheatService { Context = { level = 3 } });
        var player = _angler.Succeed(new TierUpService()).player;
        // A new player has 50 coral. At level 3 the step from tier 1 to tier 2 costs 20, which
        // leaves 30.
        Assert.Equal((2, 50 - 20), (player.tier, player.coral));
        // 30 coral would be left to pay with, yet a second step at the same level is refused by
        // the limit.
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(new TierUpService()).code);
    }

    [Fact]
    public void Who_comes_back_after_leaving_begins_anew()
    {
        Bite();
        Land();
        // Finds the name beside the longest fish among the world records of all kinds.
        string Champion() =>
            _angler.Succeed(new CollectionInfoService()).fish_wrps.MaxBy(fish => fish.world_record.fish_length)!.world_record.nickname;
        // The body runs before the loop's last part, so each round is a bite and then a landing.
        // It goes on until the player holds the longest record, as otherwise the last assertion
        // would prove nothing.
        for (; Champion() != Lobby().player.nickname; Land())
        {
            _clock.Advance(TimeSpan.FromHours(1));                   // long enough for another hook
            Bite();
        }
        _angler.Succeed(new WithdrawAccountService());
        // The same id registers again, so whatever was still tied to it would show up in the rank
        // or the record.
        _angler.Register();
        Assert.Equal(-1, _angler.Succeed(new RankingSeasonInfoService()).player_rank.rank);
        // The name is compared with that of the new player, to whom the old record must not pass.
        Assert.NotEqual(Lobby().player.nickname, Champion());
    }

    [Fact]
    public void Developers_change_only_what_they_name_and_tiers_follow_the_level()
    {
        Restart(developer: true);
        var before = Lobby().player;
        var richer = _angler.Succeed(new CheatService { Context = { coin = 77 } }).player;
        // Only coin was set in the request. Fields left out must keep the player's values and not
        // be taken as zero.
        Assert.Equal((77, before.tier, before.level, before.hook), (richer.coin, richer.tier, richer.level, richer.hook));
        Assert.True(_angler.Succeed(new CheatService { Context = { level = 30 } }).player.tier > before.tier);

        int mission = _angler.Succeed(new MissionInfoListService { Context = { mission_type = (int)eMissionType.Daily } }).missions[0].mission_idx;
        _angler.Succeed(new CheatMissionClearService { Context = { mission_idx = mission } });
        // Needs no assertion of its own, as Succeed fails unless the cleared mission can be
        // rewarded.
        _angler.Succeed(new MissionRewardService { Context = { mission_idx = mission } });
    }

    [Fact]
    public void Sets_and_cheers_keep_what_they_promise()
    {
        Restart(developer: true);
        // Plays one whole catch and returns the experience it brought. The old value has to be
        // read before the bite, and the changes in gear and cheers are then seen as differences in
        // this number.
        int Learned()
        {
            int before = Lobby().player.exp;
            Bite();
            return Land().player.exp - before;
        }
        Assert.Equal(10, Learned());
        // Each piece is worn by a request of its own, both times through user_item_idx_1. The 15
        // below therefore also shows that the second piece does not push out the first.
        foreach (int gear in (int[])[1002, 2002])
            _angler.Succeed(new ChangeItemService
            {
                Context = { user_item_idx_1 = _angler.Succeed(new CheatItemInsertService { Context = { item_idx = gear, item_count = 1 } }).item.idx }
            });
        Assert.Equal(15, Learned());
        _angler.Succeed(new CheerUpService { Context = { cheer_idx = 51 } });
        _angler.Succeed(new CheerUseService { Context = { partner_idx = 70001, cheer_id = 6 } });
        // The cheer adds 10 to the 15 of the gear. Once the other cheer has replaced it, the
        // number falls back to 15.
        Assert.Equal(25, Learned());
        // A partner cheers in one way at a time, and the other one does something else.
        _angler.Succeed(new CheerUpService { Context = { cheer_idx = 61 } });
        _angler.Succeed(new CheerUseService { Context = { partner_idx = 70001, cheer_id = 7 } });
        Assert.Equal(15, Learned());
    }

    [Fact]
    public void Fish_are_kept_until_the_tanks_are_full_and_are_there_after_a_restart()
    {
        for (int i = 0; i < 2; i++)
        {
            Bite();
            Land();
            // Each of the two fish gets a time of one hour from now. The clock stands still in
            // this loop, so both expect the same moment.
            Assert.Equal(In(minutes: 60), _angler.Succeed(new CaughtFishPutService()).fish.max_time);
        }
        Bite();
        int worth = Land().after_landing.coin;
        // Two fish fill the tanks. The refusal must leave the third one unsettled, as its worth is
        // expected at the next bite.
        Assert.Equal(ResultCode.TanksAreFull, _angler.Ask(new CaughtFishPutService()).code);
        Restart();
        Assert.Equal(2, _angler.Succeed(new FishListService()).fishes.Count);
        int coins = Lobby().player.coin;
        // The player never chose what becomes of the last fish, so it is sold at the next bite.
        Assert.Equal(coins + worth, Bite().player.coin);
    }

    [Fact]
    public void A_lost_fish_comes_back_for_its_price()
    {
        var first = Bite();
        Assert.Null(first.retry_info);
        // The same object is sent more than once, but Ask gives each sending a new request id. The
        // server must know the repeat by the state of the play, not by the id.
        var escape = new FishingFailService { Context = { remain_hp = 120 } };
        for (int i = 0; i < 2; i++)                                  // the client may have missed the first reply
        {
            var offer = _angler.Succeed(escape).retry_info;
            Assert.Equal((0, 120), (offer.count, offer.remain_hp));
        }
        int coins = Lobby().player.coin;
        var retry = new RetryFishingService { Context = { stage_idx = 501 } };
        // Two payments would show as a loss of 40 coins and a count of 2. The tuple asks in order,
        // so the coins are those after the second request.
        Assert.Equal((1, coins - 20), (_angler.Succeed(retry).retry_info.count, _angler.Succeed(retry).player.coin));       // asked twice, paid once

        var again = Bite();
        // The fish that returns is the same one, with its length and with the strength it had when
        // it got away.
        Assert.Equal((120, first.biteFish.bite_fish.fish_length), (again.retry_info.remain_hp, again.biteFish.bite_fish.fish_length));
        _angler.Succeed(new FishingFailService { Context = { remain_hp = 60 } });
        Assert.Equal(0, RetriesInStageList());                       // it only comes back once the player has paid again
        int pearls = Lobby().player.pearl;
        // The second try costs what stands second in the table: a pearl.
        Assert.Equal(pearls - 1, _angler.Succeed(retry).player.pearl);
        Assert.Equal(2, RetriesInStageList());

        // Giving up the retry clears it, so the next bite is a fresh fish without retry_info.
        _angler.Succeed(new RetryFishingEndService { Context = { stage_idx = 501 } });
        Assert.Null(Bite().retry_info);

        int RetriesInStageList() => _angler.Succeed(new StageSelectService()).stage_extras.First(stage => stage.stage_idx == 501).retry_info.count;
    }

    [Fact]
    public void The_radar_calls_the_predator_and_all_three_stars_pay_once()
    {
        int coins = Lobby().player.coin;
        var bite = Bite(radar: 1);
        // The radar costs 30 coins at the bite. Fish 3 is the predator, and the fish that it takes
        // as bait is 1.
        Assert.Equal((1, 3, coins - 30), (bite.biteFish.is_predator, bite.biteFish.bite_fish.fish_idx, bite.player.coin));
        Assert.Equal(1, bite.biteFish.bait_fish_idx);
        // The predator has taken the common fish before it got away, so it comes back alone.
        _angler.Succeed(new FishingFailService { Context = { predator_seen = 1 } });
        _angler.Succeed(new RetryFishingService { Context = { stage_idx = 501 } });
        var alone = Bite().biteFish;
        // Fish 3 now stands as the biting fish itself, so it no longer counts as a predator on top
        // of another one.
        Assert.Equal((0, 3), (alone.is_predator, alone.bait_fish_idx));
        Land();
        Assert.Equal(0, Counted(321));                               // the waters with all their stars
        var reward = new StageClearRewardService { Context = { stage_idx = 501 } };
        // One landing has not brought all three stars yet, so the reward is refused and stays open
        // for later.
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(reward).code);
        while (_angler.Succeed(new StageSelectService()).stage_extras[0].star_count < 3)
        {
            Bite();
            Land();
            // Ten minutes bring back one hook, just what the round has used, so the loop can't run
            // out of them.
            _clock.Advance(TimeSpan.FromMinutes(10));
        }
        Assert.Equal(1, Counted(321));
        Assert.Equal(5, _angler.Succeed(reward).reward_currencies.pearl);
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(reward).code);
    }

    [Fact]
    public void A_radar_grows_surer_until_a_predator_comes_and_then_begins_anew()
    {
        // Select is lazy: the three bites happen as the assertion walks the sequence, so walking
        // it a second time would bite again.
        var uses = Enumerable.Range(0, 3).Select(_ => Bite(radar: 1, type: 1));
        // rate_1 is the chance after the bite. The first finds no predator and raises it to 100,
        // the second is then sure to bring one and sets it to 0, and the third starts over like
        // the first.
        Assert.Equal([(0, 100), (1, 0), (0, 100)], uses.Select(use => (use.biteFish.is_predator, use.predator_rate.rate_1)));
    }

    [Fact]
    public void A_repeated_request_is_answered_and_not_done_again()
    {
        var extend = ("/bag/extend", "{}", "one-id");
        var first = _angler.Send(extend.Item1, extend.Item2, extend.Item3);
        Restart();
        // Status and body must both be equal, even though the server was restarted in between. So
        // the answer is kept on disk along with its id.
        Assert.Equal(first, _angler.Send(extend.Item1, extend.Item2, extend.Item3));
        // A new player's bag holds 30. Done twice, the extension would have made it 40.
        Assert.Equal(35, Lobby().player.bag_size);
        int coins = Lobby().player.coin;
        // Without the shared id the same service counts as a new wish: it adds 5 more for 150
        // coins, and after that the limit is reached.
        var player = _angler.Succeed(new ExtendBagService()).player;
        Assert.Equal((40, coins - 150), (player.bag_size, player.coin));
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(new ExtendBagService()).code);
    }

    [Fact]
    public void Hooks_come_back_with_time_up_to_the_most()
    {
        Bite();
        Bite();
        Bite();
        // Three bites take 20 hooks down to 17, and the next one is due in 600 seconds.
        Assert.Equal((17, 600), (Lobby().player.hook, Lobby().player.hook_charge_remain));
        _clock.Advance(TimeSpan.FromSeconds(1300));
        // 1300 seconds hold two full spans of 600, which makes 19 hooks. The 100 left over count
        // towards the next one, so 500 remain.
        Assert.Equal((19, 500), (Lobby().player.hook, Lobby().player.hook_charge_remain));
        _clock.Advance(TimeSpan.FromDays(3));
        // Three days would bring far more, but the number stops at 20, and then no charge is
        // running.
        Assert.Equal((20, 0), (Lobby().player.hook, Lobby().player.hook_charge_remain));
    }

    [Fact]
    public void Gear_wears_is_refused_when_worn_out_and_repaired_for_its_price()
    {
        Restart(developer: true);
        int Get(int item) => _angler.Succeed(new CheatItemInsertService { Context = { item_idx = item, item_count = 1 } }).item.idx;
        int rod = Get(1002), reel = Get(2002);
        int capsule = Get(5001);                                     // which is used up after three bites
        _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = rod, user_item_idx_2 = reel, user_item_idx_3 = capsule } });
        // The rod and the reel last for ten bites. Half of the 20 hooks are still there
        // afterwards, so the refusal below comes from the gear.
        for (int i = 0; i < 10; i++) Bite();
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } }).code);
        var before = Lobby();
        // The worn rod and reel stay equipped, while the capsule, used up long before, is gone
        // from the list.
        Assert.Equal([3001, 4001, 1002, 2002], before.items.Where(item => item.is_equip).Select(item => item.item_idx));

        var repaired = _angler.Succeed(new RepairEquipAllService
        {
            Context = { user_item_idx_1 = rod, user_item_idx_2 = reel, user_item_idx_3 = -1, user_item_idx_4 = -1 }
        });
        Assert.Equal([10, 10], repaired.item.Select(item => item.durability));
        Assert.Equal(before.player.coin - 30, repaired.player.coin);
        // Nothing is left to mend, so it doesn't count for the mission either.
        _angler.Succeed(new RepairService { Context = { user_item_idx = rod } });
        // The two pieces mended above have counted, and the third repair, of a rod that was whole,
        // has not.
        Assert.Equal(2, Counted(310));
        _angler.Succeed(new ClearItemService { Context = { item_type = (int)eItemType.Rod } });
        // Taking off a rod does not leave the hand empty: the one that the player began with takes
        // its place.
        Assert.Contains(Lobby().items, item => item is { item_idx: 1001, is_equip: true });
    }

    [Fact]
    public void A_name_is_free_once_and_belongs_to_one()
    {
        int Rename(Angler who, string name) => who.Ask(new NicknameChangeService { Context = { nickname = name } }).code;
        // Covers a name that is too short, a forbidden sign, single Korean letters that form no
        // syllable, and characters that can't be seen or that alter how text is shown, such as the
        // zero-width space, the line break and the right-to-left override. The last three consist
        // only of blanks.
        string[] unreadable =
        [
            "x", "a;b", "ㄱㄴ", "N99x\u200B", "N99x\0", "N99\nx", "N99\u202Ex", "N99x\uFE0F",
            "\u3164\u3164\u3164", "\u00A0\u00A0\u00A0", "   ",
        ];
        Assert.All(unreadable, name => Assert.Equal(ResultCode.NameNotAllowed, Rename(_angler, name)));
        Assert.Equal(ResultCode.Success, Rename(_angler, "물고기"));
        // The coral is untouched, so the first change was free and the refused names had not used
        // that up.
        Assert.Equal(50, Lobby().player.coral);
        // A player who already has this name pays nothing.
        Assert.All(["Odile", "Odile "], name => Assert.Equal(ResultCode.Success, Rename(_angler, name)));
        // The second change costs 10. "Odile " with a blank at its end counts as the same name, so
        // it costs nothing more.
        Assert.Equal(40, Lobby().player.coral);
        using var other = new Angler(_server.Address);
        other.Register();
        // Blanks around a name don't make it another one, so both spellings are taken.
        Assert.Equal([ResultCode.NameTaken, ResultCode.NameTaken], [Rename(other, "Odile"), Rename(other, " Odile ")]);
    }

    [Fact]
    public void Nobody_gets_in_without_the_secret_or_the_token()
    {
        // Knows the id of the player but not the secret of the installation. Neither a login nor a
        // new registration under that id may succeed.
        using var thief = new Angler(_server.Address) { Id = _angler.Id, Secret = "another secret, just as long" };
        var login = new GameRunService { Context = { id = _angler.Id } };
        Assert.Equal(ResultCode.WrongSecret, thief.Ask(login).code);
        Assert.Equal(ResultCode.WrongSecret, thief.Ask(new NewAccountService { Context = { id = _angler.Id, nickname = NameRules.MakeUp() } }).code);
        // With null, Send leaves the header out, which must be refused just as a wrong secret is.
        thief.Secret = null;
        Assert.Equal(ResultCode.WrongSecret, thief.Ask(login).code);
        Assert.Equal(ResultCode.LoginExpired, thief.Ask(new LobbyService()).code);

        // The token has to be read before the next login, as Send replaces it with the one from
        // the reply.
        string? old = _angler.Token;
        Assert.StartsWith("Angler", _angler.Succeed(login).nickname);
        (thief.Token, thief.Secret) = (old, _angler.Secret);
        Assert.Equal(ResultCode.LoginExpired, thief.Ask(new LobbyService()).code);                  // a new login ends the old one
        // The database must not hold the token in readable form. The write-ahead log is searched
        // as well, since SQLite keeps recent changes there until they are moved into the main
        // file.
        Assert.DoesNotContain(_angler.Token!, ReadOpen(Path.Combine(_folder, "game.db")) + ReadOpen(Path.Combine(_folder, "game.db-wal")));
    }

    /// <summary>
    /// A service made up for the test, with a path that the server does not offer.
    /// </summary>
    sealed class NewsService() : ProtocolService<NewsService.RequestContext, ResponseContextBase>("/news")
    {
        public class RequestContext : RequestContextBase;
    }

    [Fact]
    public void What_the_server_does_not_do_it_says()
    {
        Assert.Equal(ResultCode.NotYetOffered, _angler.Ask(new NewsService()).code);
        // The cheats are refused because this server was not restarted for developers.
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new CheatService { Context = { coin = 1 } }).code);
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new CheatGameRunService { Context = { nickname = "Odile" } }).code);
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new BitingFishService { Context = { ig_type = 1, stage_idx = 502 } }).code);
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new BitingFishService { Context = { stage_idx = CV_Define.TUTORIAL_STAGE_INDEX } }).code);
        Assert.Equal(ResultCode.NotOwned, _angler.Ask(new RepairService { Context = { user_item_idx = 12345 } }).code);
        // A body that can't be read is refused by the HTTP status itself, so Send is used here, as
        // Ask would drop the status.
        Assert.Equal(HttpStatusCode.BadRequest, _angler.Send("/lobby", "junk").Status);
    }
}

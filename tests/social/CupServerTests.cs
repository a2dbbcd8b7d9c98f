/*
 * Plays the half-hour cups and the monthly ranking seasons against a running server, sending
 * requests as the client does while the test moves the clock. A cup goes from joining to a bite, a
 * wait, a landing and a ranking, and after its end the results are counted and the prizes come by
 * post. The order matters: a bite needs a joined cup, and a landing needs time to have passed
 * since the bite. The tests share the player _angler, the clock and the server, which Restart
 * starts again with other settings or tables.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public sealed class CupServerTests : ServerTest
{
    // These tests need the game's own tables, with the timetable of the cups.
    static readonly TableSet Real = TableReader.ReadFolder(ContentFolder.Tables);
    /// <summary>
    /// A field, so that a test can put other tables in before it calls Restart. Its initializer
    /// runs before the base constructor, so Tables is never null there. Real is shared by all tests
    /// and must not be changed.
    /// </summary>
    TableSet _tables = Real;
    protected override TableSet Tables => _tables;

    const int CupMissions = 40101;
    const int QKX = 1, BigFish = 2, TimeAttack = 3;

    /// <summary>
    /// Level 12 opens the cups, which level 1 doesn't. A bite in a cup costs 3 hooks, so 500 last
    /// for 166 bites.
    /// </summary>
    public CupServerTests()
    {
        Restart(developer: true);
        _angler.Succeed(new CheatService { Context = { level = 12, tier = 2, hook = 500 } });
    }

    List<MasterCupSchedule> Cups() => _angler.Succeed(new MastercupInfoService()).mastercup_schedules;
    /// <summary>
    /// Single fails when no cup runs or when two do, so each use also checks that there is exactly
    /// one.
    /// </summary>
    MasterCupSchedule Running() => Cups().Single(cup => cup.status == 1);
    void Join(int cup) => _angler.Succeed(new MastercupJoinService { Context = { mts_idx = cup } });
    /// <summary>
    /// Uses Ask and not Succeed, because several tests want to see the refusal. The stage sent is
    /// the same for each kind of cup.
    /// </summary>
    BitingFishService.ResponseContext BiteInCup(int cup) =>
        _angler.Ask(new BitingFishService { Context = { ig_type = 2, stage_idx = 501, mts_idx = cup } });
    MastercupRankingInfoService.ResponseContext Ranking(int cup) => _angler.Succeed(new MastercupRankingInfoService { Context = { mts_idx = cup } });

    [Fact]
    public void One_cup_always_runs_and_all_three_take_turns()
    {
        var kinds = new List<int>();
        // 48 steps of half an hour cover a whole day.
        for (int i = 0; i < 48; i++, _clock.Advance(TimeSpan.FromMinutes(30))) kinds.Add(Running().master_cup.mastercup_type);
        // Each three cups in a row must be the three kinds in some order. The windows start at 0
        // to 45, so the last one ends with cup 47, and the turns can't change within the day.
        for (int i = 0; i < 46; i++) Assert.Equal([QKX, BigFish, TimeAttack], kinds[i..(i + 3)].Order());
    }

    /// <summary>
    /// In QKX the higher number wins, in TimeAttack the lower, which is a time in milliseconds. In
    /// BigFish the fish itself decides, so the numbers sent are 0 and the score isn't compared.
    /// </summary>
    [Theory]
    [InlineData(QKX, 1_000_000, 500)]
    [InlineData(BigFish, 0, 0)]
    [InlineData(TimeAttack, 5_000, 90_000)]
    public void The_best_result_counts_and_its_place_is_paid_once(int kind, int good, int bad)
    {
        while (Running().master_cup.mastercup_type != kind) _clock.Advance(TimeSpan.FromMinutes(30));
        var cup = Running();
        Assert.Equal(ResultCode.NotAllowed, BiteInCup(cup.mts_idx).code);                           // the player hasn't entered the cup yet
        Join(cup.mts_idx);
        // Leaves just enough time for two fights: in QKX 27 minutes and twice 85 seconds make
        // 29:50, still within the half hour.
        _clock.Advance(TimeSpan.FromMinutes(27));
        // The good result comes first, so a server that kept the latest instead of the best would
        // fail.
        foreach (int result in new[] { good, bad })
        {
            Assert.Equal(cup.master_cup.fish_index, BiteInCup(cup.mts_idx).biteFish.bite_fish.fish_idx);
            var landing = new FishingSuccService { Context = { fish_deal = result, fgt_dur = result } };
            Assert.Equal(ResultCode.NotAllowed, _angler.Ask(landing).code);                         // no fish can be landed that fast
            // A QKX fight has to last much longer than the others before its landing is accepted.
            // The refused landing above hasn't ended the fight, so the same request succeeds now.
            _clock.Advance(TimeSpan.FromSeconds(kind == QKX ? 85 : 5));
            if (kind == TimeAttack) Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new FishingSuccService { Context = { fgt_dur = 1 } }).code);
            _angler.Succeed(landing);
        }
        Join(cup.mts_idx);                                                                          // entering again changes nothing
        var mine = Ranking(cup.mts_idx).player_rank;
        if (kind != BigFish) Assert.Equal((1, good), (mine.rank, mine.score));
        Assert.InRange(mine.rank, 1, 100);

        // Moves the clock exactly to end_date. The end no longer belongs to the cup, so a bite at
        // that very moment is refused.
        _clock.Advance(WireTime.Read(cup.end_date) - _clock.GetUtcNow().DateTime);
        Assert.Equal(ResultCode.CupIsOver, BiteInCup(cup.mts_idx).code);
        Assert.DoesNotContain(Lobby().gifts, gift => gift.title_code is MailTitle.Cup or MailTitle.CupWon);     // the results are still being counted
        _clock.Advance(TimeSpan.FromMinutes(3));
        var rank = Ranking(cup.mts_idx);
        var prizes = _angler.Succeed(new MastercupRewardInfoService { Context = { mts_idx = cup.mts_idx } }).mastercup_rewards;
        // Finds nothing when no range of ranks covers the player's place. The checks below then
        // expect index 0 and no gift.
        var prize = prizes.Find(prize => prize.min_rank <= rank.player_rank.rank && rank.player_rank.rank <= prize.max_rank);
        // The reward counts as received although the player never asked for it, since cups pay by
        // post on their own.
        Assert.Equal((4, true, prize?.index ?? 0), (rank.mts_status, rank.player_reward_received, rank.player_reward_index));
        int title = rank.player_rank.rank == 1 ? MailTitle.CupWon : MailTitle.Cup;
        Assert.Equal(prize?.reward_count ?? [], Lobby().gifts.Where(gift => gift.title_code == title).Select(gift => gift.item_count));
        _clock.Advance(TimeSpan.FromHours(2));
        // Two hours and several cups later the number of gifts must be the same, or the prize was
        // sent twice.
        Assert.Equal(prize?.reward_count.Count ?? 0, Lobby().gifts.Count(gift => gift.title_code == title));
    }

    [Fact]
    public void The_slowest_of_all_sees_at_sea_whom_to_pass_next_and_is_paid_too()
    {
        while (Running().master_cup.mastercup_type != TimeAttack) _clock.Advance(TimeSpan.FromMinutes(30));
        using var other = new Angler(_server.Address);
        other.Register();
        other.Succeed(new CheatService { Context = { level = 12, hook = 500 } });
        int cup = Running().mts_idx;
        // Both players hook their fish in the last minute. The landings follow at minute 31, when
        // the cup has ended, and count because the bites were in time.
        _clock.Advance(TimeSpan.FromMinutes(29));
        foreach (var player in new[] { other, _angler })
        {
            player.Succeed(new MastercupJoinService { Context = { mts_idx = cup } });
            player.Succeed(new BitingFishService { Context = { ig_type = 2, stage_idx = 501, mts_idx = cup } });
        }
        _clock.Advance(TimeSpan.FromMinutes(2));
        other.Succeed(new FishingSuccService { Context = { fgt_dur = 119_000 } });
        var shown = _angler.Succeed(new FishingSuccService { Context = { fgt_dur = 120_000 } }).mc_rankings;
        // Three rows are shown: the first place, the one just above the player, and the player.
        // With 120 seconds the player is last of 100, behind the 119 seconds of the other.
        Assert.Equal([(1, false), (99, false), (100, true)], shown.Select(row => (row.rank, row.nickname == Lobby().player.nickname)));
        // Minute 34, when the counting is over. Even place 100 gets a gift.
        _clock.Advance(TimeSpan.FromMinutes(3));
        Assert.Contains(Lobby().gifts, gift => gift.title_code == MailTitle.Cup);
    }

    [Fact]
    public void Rivals_have_no_result_before_a_fight_can_be_over_and_some_only_at_the_very_end()
    {
        var cup = Running();
        int Results() => Ranking(cup.mts_idx).rankings.Count;
        // Goes to two minutes after the cup's beginning, whatever the clock shows now. The next
        // steps lead to minutes 28 and 30.
        _clock.Advance(WireTime.Read(cup.begin_date).AddMinutes(2) - _clock.GetUtcNow().DateTime);
        Assert.Equal(0, Results());
        _clock.Advance(TimeSpan.FromMinutes(26));
        // Near the end many rivals have a result but not yet all, so that the list still moves in
        // the last minutes.
        Assert.InRange(Results(), 50, 99);
        _clock.Advance(TimeSpan.FromMinutes(2));
        Assert.Equal(100, Results());
    }

    [Fact]
    public void Rivals_are_no_stronger_because_a_stronger_player_has_entered_first()
    {
        while (Running().master_cup.mastercup_type != QKX) _clock.Advance(TimeSpan.FromMinutes(30));
        _clock.Advance(TimeSpan.FromMinutes(29));
        int cup = Running().mts_idx;
        int Best() => Ranking(cup).rankings[0].score;
        // Nobody has entered yet. The clock stands still from here on, so a change in the best
        // score can't come from the time.
        int alone = Best();
        using var other = new Angler(_server.Address);
        other.Register();
        other.Succeed(new CheatService { Context = { level = 50 } });
        other.Succeed(new MastercupJoinService { Context = { mts_idx = cup } });
        // As long as _angler hasn't joined, the list it sees follows the player of level 50. Once
        // it joins, it sees the same best score as at first, so rivals are measured by the one who
        // looks.
        Assert.True(Best() > alone);
        Join(cup);
        Assert.Equal(alone, Best());
    }

    [Fact]
    public void A_cup_leaves_the_water_and_its_lost_fish_alone()
    {
        var (cup, hooks) = (Running(), Lobby().player.hook);
        Join(cup.mts_idx);
        Assert.Equal(hooks - 3, BiteInCup(cup.mts_idx).player.hook);
        _angler.Succeed(new FishingFailService());
        // A fish lost in a cup can't be fought again, not even with the cup's own stage in the
        // request.
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new RetryFishingService { Context = { stage_idx = cup.master_cup.stage } }).code);
        _clock.Advance(TimeSpan.FromMinutes(29));
        BiteInCup(cup.mts_idx);
        _clock.Advance(TimeSpan.FromMinutes(2));
        _angler.Succeed(new FishingSuccService { Context = { fish_deal = 5000, fgt_dur = 5000 } });
        // A rank of -1 means that the player has no place.
        Assert.NotEqual(-1, Ranking(cup.mts_idx).player_rank.rank);                                 // the cup is over, but the fight began in time
        // The cup counts once for the mission, however often the player tries.
        Assert.Equal(1, Lobby().missions.Find(mission => mission.group_idx == CupMissions)!.count);
        // Asks for any refusal and not a certain code: what was caught in a cup can't be put away
        // as a fish from the water can.
        Assert.NotEqual(ResultCode.Success, _angler.Ask(new CaughtFishPutService()).code);
    }

    [Fact]
    public void A_world_record_can_be_set_in_a_cup()
    {
        while (Running().master_cup.mastercup_type != BigFish) _clock.Advance(TimeSpan.FromMinutes(30));
        var cup = Running();
        Join(cup.mts_idx);
        // Fish may have to be hooked many times before one is long enough; 10,000 hooks at 3 each
        // allow more than 3,300 bites.
        _angler.Succeed(new CheatService { Context = { hook = 10_000 } });
        FishRecordFull Record() => _angler.Succeed(new RankingFishInfoService { Context = { fish_idx = cup.master_cup.fish_index } }).record;
        // The record is read before the bites, and the loop goes on until a fish is strictly
        // longer, as an equal one would prove nothing. Each shorter fish is let go, which ends its
        // fight before the next bite.
        int best = Record().fish_length, length;
        while ((length = BiteInCup(cup.mts_idx).biteFish.bite_fish.fish_length) <= best) _angler.Succeed(new FishingFailService());
        _clock.Advance(TimeSpan.FromSeconds(5));
        Land();
        Assert.Equal((Lobby().player.nickname, length), (Record().nickname, Record().fish_length));
    }

    [Fact]
    public void A_build_that_opens_all_contents_asks_for_no_level()
    {
        _angler.Succeed(new CheatService { Context = { level = 1 } });
        (int, int) Try() =>
            (_angler.Ask(new MastercupJoinService { Context = { mts_idx = Running().mts_idx } }).code,
                _angler.Ask(new GradeShopRefreshService()).code);
        // Level 1 is too low for both, for the cup and for refreshing the grade shop. After the
        // restart the same player asks again.
        Assert.Equal((ResultCode.NotAllowed, ResultCode.NotAllowed), Try());
        Restart(opensAllContents: true);
        Assert.Equal((ResultCode.Success, ResultCode.Success), Try());
    }

    [Fact]
    public void A_slip_in_the_levels_of_a_cup_shuts_nobody_out()
    {
        // Joins while the tables are still in order, so that the server has an entered cup to
        // settle under the wrong levels.
        Join(Running().mts_idx);
        // Reads a set of its own, because the swap below would otherwise spoil Real for the other
        // tests. A range of 10 to 20 becomes 20 to 10, which no level fits.
        _tables = TableReader.ReadFolder(ContentFolder.Tables);
        foreach (var cup in _tables.Mastercup) (cup.MinLevel, cup.MaxLevel) = (cup.MaxLevel, cup.MinLevel);
        Restart(developer: true);
        _clock.Advance(TimeSpan.FromHours(1));
        // The check itself: an hour later the entered cup is over, and the lobby must still answer
        // with success.
        Lobby();
    }

    [Fact]
    public void A_season_counts_the_fish_and_pays_once_when_it_is_over()
    {
        // Index 0 asks for the season that runs now; a season that is over is asked for by year
        // and month.
        RankingSeasonInfoService.ResponseContext Season(int index = 0) =>
            _angler.Succeed(new RankingSeasonInfoService { Context = { season_idx = index } });
        var claim = new RankingSeasonRewardService { Context = { season_idx = 202605 } };

        Assert.Equal((202605, -1, 3), (Season().season_idx, Season().player_rank.rank, Season().seasons.Count));
        int fish = Bite().biteFish.bite_fish.fish_idx;
        Land();
        // One fish is worth the RankPoint of its row in the table, and with one catch that is the
        // whole score.
        Assert.Equal(Real.GetFish(fish)!.RankPoint, Season().player_rank.score);
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(claim).code);                               // the season still runs

        _clock.Advance(TimeSpan.FromDays(31));
        Assert.Equal((202606, -1), (Season().season_idx, Season().player_rank.rank));
        // Status 3 is a season that is over. Its prize waits until it is claimed, unlike that of a
        // cup.
        Assert.Equal((3, false), (Season().seasons.Find(season => season.idx == 202605)!.status, Season(202605).player_reward_received));
        int prize = Season(202605).player_rank_index;
        var paid = _angler.Succeed(claim).rank_reward;
        Assert.Equal(prize, paid.index);
        Assert.Equal(paid.reward_count, Lobby().gifts.Where(gift => gift.title_code == MailTitle.Season).Select(gift => gift.item_count));
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(claim).code);
        _clock.Advance(TimeSpan.FromDays(214));                                                     // to January
        // The last three seasons across the turn of the year: after 202612 comes 202701, not
        // 202613.
        Assert.Equal([202611, 202612, 202701], Season().seasons.Select(season => season.idx));
    }

    [Fact]
    public void A_season_s_prize_that_nobody_collected_comes_by_post_once_the_season_is_not_shown_any_more()
    {
        Bite();
        Land();
        int Prizes() => Lobby().gifts.Count(gift => gift.title_code == MailTitle.Season);

        _clock.Advance(TimeSpan.FromDays(31 + 30));                                                 // to July: May can still be collected
        Assert.Equal(0, Prizes());
        // Now it is August, and the three seasons shown are June, July and August. May has dropped
        // out, so its prize is sent without a claim.
        _clock.Advance(TimeSpan.FromDays(31));
        int sent = Prizes();
        Assert.True(sent > 0);
        // A day later the number must not have grown, or the prize would be sent again and again.
        _clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(sent, Prizes());
    }

    [Theory]
    [InlineData("sign:3", "sign:3")]
    [InlineData("sign:0003", "")]                                    // with a million zeros, all would have to load them
    [InlineData("http://127.0.0.1/picture.png", "")]                 // the others' games would fetch it
    [InlineData("villager:6", "")]                                   // the player would pass for a villager
    public void Others_see_the_same_of_a_player_in_the_season_as_the_player(string picture, string shown)
    {
        _angler.Succeed(new GameRunService { Context = { id = _angler.Id, lang = "de", pf_img = picture } });
        Bite();
        Land();
        using var other = new Angler(_server.Address);
        other.Register();
        var (mine, seen) = (Row(_angler), Row(other));
        Assert.Equal(("de", shown, 12), (mine.lang, mine.pf_img, mine.level));
        // Compares the two rows field by field, so the other player sees nothing that the player
        // doesn't see too.
        Assert.Equivalent(mine, seen);

        // Both ask for themselves, but the row is found by the nickname of _angler, as Lobby
        // speaks for that player.
        Ranking Row(Angler angler) =>
            angler.Succeed(new RankingSeasonInfoService()).rankings.Single(row => row.nickname == Lobby().player.nickname);
    }

    [Fact]
    public void Who_takes_the_name_of_a_villager_doesn_t_take_the_villager_s_place()
    {
        // The player caught nothing in May, so there is no place and no prize. A server that
        // looked players up by nickname would hand out the villager's.
        _clock.Advance(TimeSpan.FromDays(31));
        _angler.Succeed(new NicknameChangeService { Context = { nickname = "Pim" } });
        Assert.Equal(-1, _angler.Succeed(new RankingSeasonInfoService { Context = { season_idx = 202605 } }).player_rank.rank);
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new RankingSeasonRewardService { Context = { season_idx = 202605 } }).code);
    }

    [Fact]
    public void A_villager_has_one_level_in_all_seasons_cups_and_records()
    {
        // Forty days on, May is over and June has results; the 29 minutes let most rivals of the
        // running cup have theirs as well.
        _clock.Advance(TimeSpan.FromDays(40) + TimeSpan.FromMinutes(29));
        var ranked = new[] { 202605, 202606 }
            .SelectMany(season => _angler.Succeed(new RankingSeasonInfoService { Context = { season_idx = season } }).rankings)
            .Concat(Ranking(Running().mts_idx).rankings)
            .Select(row => (row.nickname, row.level, row.grade));
        var holders = Real.Fish
            .Select(fish => _angler.Succeed(new RankingFishInfoService { Context = { fish_idx = fish.Index } }).record)
            .Select(row => (row.nickname, row.level, row.grade));
        // Puts all rows with the same name together. Each group must shrink to a single pair of
        // level and grade.
        Assert.All(ranked.Concat(holders).GroupBy(row => row.nickname), villager => Assert.Single(villager.Distinct()));
    }

    [Fact]
    public void The_season_s_ranking_looks_like_a_contest_of_people()
    {
        List<Ranking> After(int days)
        {
            _clock.Advance(TimeSpan.FromDays(days));
            return _angler.Succeed(new RankingSeasonInfoService { Context = { season_idx = 202605 } }).rankings;
        }

        // The order is fixed, as each call moves the clock further: day 15, day 16, and day 36,
        // when the season is over.
        var (day, next, end) = (After(15), After(1), After(20));
        Assert.Equal(100, day.DistinctBy(row => row.nickname).Count());
        // 100 rows make 99 neighbouring pairs. A list sorted by name would have nearly all of them
        // in order, a mixed one about half.
        Assert.InRange(day.Zip(day.Skip(1)).Count(pair => pair.First.nickname[0] <= pair.Second.nickname[0]), 30, 70);      // no telephone book
        // Follows the first 50 to the next day: a score that goes from 1000 to 1150 gives 1.15.
        // Scores never fall, so 1 is the lowest growth allowed.
        var growth = day.Take(50).Select(before => next.Find(row => row.nickname == before.nickname)!.score / (double)before.score).ToList();
        Assert.InRange(growth.Min(), 1, 1.02);                                                      // some had a bad day,
        Assert.InRange(growth.Max(), 1.1, 1.2);                                                     // others a good one
        Assert.InRange(end.GroupBy(row => row.score).Max(equals => equals.Count()), 1, 3);
    }

    [Fact]
    public void Villagers_are_called_as_the_player_s_language_has_it_and_players_as_they_chose()
    {
        _clock.Advance(TimeSpan.FromDays(20));
        var everybody = _angler.Succeed(new RankingSeasonInfoService()).rankings;
        using var world = new World();
        Assert.NotEmpty(everybody);
        // In the language the client starts with, the names come out as the server sends them.
        // Only the change to German below gives other ones.
        Assert.Equal(everybody.Select(row => row.nickname), everybody.Select(row => PlayerName.Of(row.nickname, row.pf_img)));
        CV_Localization.SetCurrentLanguage("German");
        Assert.Equal("Opa Moos", PlayerName.Of("Grandpa Moss", VillagerFace.Write(5)));
        // Some records have only one field for both the face and the flag.
        string country = VillagerFace.Write(5, "lanternreef");
        Assert.Equal(("Opa Moos", "Icon/flag/lanternreef"), (PlayerName.Of("Grandpa Moss", country), ResourceHelper.FlagName(country)));
        Assert.Equal("Alma Moos", PlayerName.Of("Alma Moss", VillagerFace.Write(VillagerFace.CousinOf(5, 0))));
        // This picture holds no villager's face, so the name is a player's own and stays as it is,
        // although the language is German.
        Assert.Equal("Pim", PlayerName.Of("Pim", "de"));
    }
}

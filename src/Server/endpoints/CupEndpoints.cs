using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class CupEndpoints
{
    static readonly TimeSpan ResultsAreKept = TimeSpan.FromDays(30);
    const int RenewalSeconds = 60;

    public static MastercupInfoService.ResponseContext List(Visit visit, MastercupInfoService.RequestContext _) => new()
    {
        server_time = WireTime.Write(visit.Now),
        mastercup_schedules = [.. CupCalendar.Around(visit.Tables, visit.Now).Select(date => Describe(visit, date))],
    };

    static MasterCupSchedule Describe(Visit visit, CupDate date)
    {
        var cup = date.Cup;
        var entry = visit.Account.Cups.GetValueOrDefault(date.Index);
        var mine = entry == null ? null : Standings.Mine(visit, Standing(visit, date));
        return new()
        {
            mts_idx = date.Index, mts_date = WireTime.Write(date.Begin.Date), mts_seq = CupCalendar.NumberOf(visit.Tables, date),
            status = (int)date.StatusAt(visit.Now),
            begin_date = WireTime.Write(date.Begin), end_date = WireTime.Write(date.End), mastercup_id = cup.MastercupId,
            master_cup = new()
            {
                index = cup.Index, mastercup_id = cup.MastercupId, name = cup.Name, mastercup_type = cup.MastercupType,
                min_level = cup.MinLevel, max_level = cup.MaxLevel, fish_index = cup.FishIndex, stage = cup.Stage,
                player_joined = entry != null, player_rank = mine?.rank > 0 ? mine : null,
                player_reward_received = entry?.IsPaid == true, player_reward_index = PrizeIndex(visit, date, entry, mine?.rank ?? 0),
            },
        };
    }

    /// <summary>Enters the player for a cup. Entering again changes nothing.</summary>
    public static MastercupJoinService.ResponseContext Join(Visit visit, MastercupJoinService.RequestContext request)
    {
        var date = Running(visit, request.mts_idx);
        if (!visit.Build.OpensAllContents && (visit.Player.level < date.Cup.MinLevel || visit.Player.level > date.Cup.MaxLevel))
            throw new Refusal(ResultCode.NotAllowed, "The cup is for other levels.");
        visit.Account.Cups.TryAdd(date.Index, new() { Result = date.Result });
        var cups = visit.World.Cups;
        foreach (int old in cups.Keys.Where(index => DateTime.UnixEpoch.AddMinutes(index) < visit.Now - ResultsAreKept).ToList())
            cups.Remove(old);
        if (!cups.TryAdd(date.Index, new() { Level = visit.Player.level }))
            cups[date.Index].Level = Math.Min(cups[date.Index].Level, visit.Player.level);
        return new();
    }

    public static MastercupRankingInfoService.ResponseContext Ranking(Visit visit, MastercupRankingInfoService.RequestContext request)
    {
        var date = Find(visit, request.mts_idx);
        var all = Standing(visit, date);
        var entry = visit.Account.Cups.GetValueOrDefault(date.Index);
        var mine = Standings.Mine(visit, all);
        return new()
        {
            mts_status = (int)date.StatusAt(visit.Now), rankings = Standings.Best(all), player_rank = mine,
            last_renew_time = WireTime.Write(visit.Now), next_renew_time = WireTime.Write(visit.Now.AddSeconds(RenewalSeconds)),
            player_reward_received = entry?.IsPaid == true,
            player_reward_index = PrizeIndex(visit, date, entry, mine.rank), next_rank = Math.Max(0, mine.rank - 1),
        };
    }

    public static MastercupRankingInGameInfoService.ResponseContext InGameRanking(
        Visit visit, MastercupRankingInGameInfoService.RequestContext request)
    {
        var all = Standing(visit, Find(visit, request.mts_idx));
        return new() { ranking_wr = all.FirstOrDefault(), rankings = Leaders(visit, all) };
    }

    public static MastercupRewardInfoService.ResponseContext Prizes(Visit visit, MastercupRewardInfoService.RequestContext request) => new()
    {
        mastercup_rewards = [.. PrizesOf(visit.Tables, Find(visit, request.mts_idx).Cup).Select(row => new RankRewardRecord
        {
            index = row.Index, rank_type = row.RankType, min_rank = row.MinRank, max_rank = row.MaxRank, reward_type = [.. row.RewardType],
            reward_index = [.. row.RewardIndex], reward_count = [.. row.RewardCount],
        })],
    };

    // The prize that the player has got, or would get for this rank.
    static int PrizeIndex(Visit visit, CupDate date, CupEntry? entry, int rank) =>
        entry is { IsPaid: true } ? entry.Prize : PrizeOf(visit.Tables, date.Cup, rank)?.Index ?? 0;

    /// <summary>Sends the player the prizes of cups that are over, and forgets old ones.</summary>
    public static void SendPrizes(Visit visit)
    {
        foreach (var (index, entry) in visit.Account.Cups.ToList())
        {
            if (visit.Now < entry.Result) continue;
            if (!entry.IsPaid) SendPrize(visit, index, entry);
            var kept = entry.IsPaid ? TimeSpan.FromDays(1) : ResultsAreKept;
            if (visit.Now > entry.Result + kept) visit.Account.Cups.Remove(index);
        }
    }

    // When the tables lack the cup, or have no prize for this rank although worse ranks have one, the player gets the prize once they have it.
    static void SendPrize(Visit visit, int index, CupEntry entry)
    {
        if (CupCalendar.Find(visit.Tables, index) is not { } date) return;
        int rank = Standings.Mine(visit, Standing(visit, date)).rank;
        var prize = PrizeOf(visit.Tables, date.Cup, rank);
        entry.IsPaid = prize != null || rank < 1 || !PrizesOf(visit.Tables, date.Cup).Any(row => row.MinRank > rank);
        if (prize == null) return;
        entry.Prize = prize.Index;
        for (int i = 0; i < prize.RewardIndex.Length; i++)
            visit.Post(prize.RewardIndex[i], prize.RewardCount[i], rank == 1 ? MailTitle.CupWon : MailTitle.Cup, MailSender.HesperKnot);
    }

    static CupDate Find(Visit visit, int index) =>
        CupCalendar.Find(visit.Tables, index) ?? throw new Refusal(ResultCode.NotAllowed, "There is no such cup.");

    public static CupDate Running(Visit visit, int index) =>
        CupCalendar.Find(visit.Tables, index) is { } date && date.StatusAt(visit.Now) == CupStatus.InProgress
            ? date
            : throw new Refusal(ResultCode.CupIsOver, "The cup is not on.");

    public static List<Ranking> Standing(Visit visit, CupDate date)
    {
        var field = visit.World.Cups.GetValueOrDefault(date.Index);
        // Unlike Math.Clamp, this doesn't throw when the tables have a MaxLevel below MinLevel. Players who were in such a cup would be shut out.
        int level = Math.Max(date.Cup.MinLevel, Math.Min(date.Cup.MaxLevel, field?.Level ?? visit.Player.level));
        var scores = field?.Scores ?? [];
        // The list has a hundred places, each with a prize. Rivals make room for players, so that the last player gets one, too.
        var rivals = Rivals.InCup(visit.Tables, date, level, visit.Now).Take(CV_Define.SHOW_RANKING_LIST_COUNT - scores.Count);
        return Standings.Of(visit, rivals, scores, isLeastBest: date.Cup.MastercupType == (int)eMasterCupType.TIME_ATTACK);
    }

    /// <summary>
    /// The three places that the game shows at sea: the first ones, or for a player who is further down, the leader, whoever is next to be passed,
    /// and the player.
    /// </summary>
    public static List<Ranking> Leaders(Visit visit, List<Ranking> all) =>
        Standings.Mine(visit, all) is { rank: > 3 } mine ? [all[0], all[mine.rank - 2], mine] : [.. all.Take(3)];

    static IEnumerable<tb_MastercupReward> PrizesOf(TableSet tables, tb_Mastercup cup) =>
        tables.MastercupReward.Where(row => row.MastercupId == cup.MastercupId);
    static tb_MastercupReward? PrizeOf(TableSet tables, tb_Mastercup cup, int rank) =>
        PrizesOf(tables, cup).FirstOrDefault(row => row.MinRank <= rank && rank <= row.MaxRank);
}

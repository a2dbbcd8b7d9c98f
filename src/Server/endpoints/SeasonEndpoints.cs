using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>A season is a month. Each landed fish brings points.</summary>
static class SeasonEndpoints
{
    const int Shown = 3;                                 // seasons that players can look at: the running one and those before it
    const int Running = 1, Settled = 3;                  // what the client calls the states of a season
    const int Places = 1;                                // the RankType whose ranks are places; those of the other one are percent of all players

    // Seasons are numbered by year and month, such as 202605.
    static int IndexOf(DateTime day) => day.Year * 100 + day.Month;
    static DateTime BeginOf(int season) => new(season / 100, season % 100, 1);

    public static RankingSeasonInfoService.ResponseContext Ranking(Visit visit, RankingSeasonInfoService.RequestContext request)
    {
        int now = IndexOf(visit.Now);
        var seasons = Seasons(visit);
        int season = request.season_idx == 0 ? now : request.season_idx;
        if (!seasons.Contains(season)) throw new Refusal(ResultCode.NotAllowed, "There is no such season.");
        var all = Standing(visit, season);
        var mine = Standings.Mine(visit, all);
        return new()
        {
            seasons = [.. seasons.Select(index => new RankingSeason
            {
                idx = index, year = index / 100, month = index % 100, seq = index % 100, title = "",
                status = index == now ? Running : Settled, end_date = WireTime.Write(BeginOf(index).AddMonths(1)),
            })],
            season_idx = season, rankings = Standings.Best(all), player_rank = mine,
            player_reward_received = visit.Account.RewardedSeasons.Contains(season),
            player_rank_index = PrizeOf(visit.Tables, mine.rank, all.Count)?.Index ?? 0, next_rank = Math.Max(0, mine.rank - 1),
        };
    }

    public static RankingSeasonRewardService.ResponseContext TakeReward(Visit visit, RankingSeasonRewardService.RequestContext request)
    {
        int season = request.season_idx;
        if (season == IndexOf(visit.Now) || !Seasons(visit).Contains(season))
            throw new Refusal(ResultCode.NotAllowed, "The season is not over, or long ago.");
        if (visit.Account.RewardedSeasons.Contains(season)) throw new Refusal(ResultCode.LimitReached, "The reward was taken.");
        var prize = SendPrize(visit, season) ?? throw new Refusal(ResultCode.NotAllowed, "The player has no place in the season.");
        return new() { rank_reward = Describe(prize) };
    }

    /// <summary>Sends the prizes of old seasons that players can't look at any more, unless the player has collected them.</summary>
    public static void SendLatePrizes(Visit visit)
    {
        int oldestShown = Seasons(visit)[0];
        foreach (var (season, scores) in visit.World.Seasons)
            if (season < oldestShown && scores.ContainsKey(visit.Id) && !visit.Account.RewardedSeasons.Contains(season)) SendPrize(visit, season);
    }

    // Null when the player has no place in the season.
    static tb_RankReward? SendPrize(Visit visit, int season)
    {
        var all = Standing(visit, season);
        if (PrizeOf(visit.Tables, Standings.Mine(visit, all).rank, all.Count) is not { } prize) return null;
        visit.Account.RewardedSeasons.Add(season);
        for (int i = 0; i < prize.RewardIndex.Length; i++)
            visit.Post(prize.RewardIndex[i], prize.RewardCount[i], MailTitle.Season, MailSender.HesperKnot);
        return prize;
    }

    public static RankingSeasonRewardInfoService.ResponseContext Rewards(Visit visit, RankingSeasonRewardInfoService.RequestContext _) =>
        new() { rank_rewards = [.. visit.Tables.RankReward.Select(Describe)] };

    /// <summary>Adds points to those of the player in the running season, and forgets seasons of long ago.</summary>
    public static void Score(Visit visit, int points)
    {
        var seasons = visit.World.Seasons;
        int now = IndexOf(visit.Now);
        // The latest ones stay, whatever today's date is: the clock may be years ahead, and be set right later.
        foreach (int old in seasons.Keys.Order().SkipLast(2 * Shown).ToList()) seasons.Remove(old);
        if (!seasons.TryGetValue(now, out var scores)) scores = seasons[now] = [];
        scores[visit.Id] = scores.GetValueOrDefault(visit.Id) + points;
    }

    static List<int> Seasons(Visit visit) => [.. Enumerable.Range(1 - Shown, Shown).Select(month => IndexOf(visit.Now.AddMonths(month)))];

    static List<Ranking> Standing(Visit visit, int season)
    {
        var begin = BeginOf(season);
        double passed = Math.Min(1, (visit.Now - begin) / (begin.AddMonths(1) - begin));
        return Standings.Of(visit, Rivals.InSeason(visit.Tables, season, passed), visit.World.Seasons.GetValueOrDefault(season) ?? []);
    }

    static tb_RankReward? PrizeOf(TableSet tables, int rank, int players)
    {
        if (rank < 1) return null;
        int percent = (int)Math.Ceiling(100.0 * rank / players);
        return tables.RankReward.FirstOrDefault(row => Holds(row, row.RankType == Places ? rank : percent));

        static bool Holds(tb_RankReward row, int place) => row.MinRank <= place && place <= row.MaxRank;
    }

    static RankRewardRecord Describe(tb_RankReward row) => new()
    {
        index = row.Index, rank_type = row.RankType, min_rank = row.MinRank, max_rank = row.MaxRank, reward_type = [.. row.RewardType],
        reward_index = [.. row.RewardIndex], reward_count = [.. row.RewardCount],
    };
}

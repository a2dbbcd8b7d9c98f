/*
 * Keeps the server's last season reply and answers the ranking views from it. The prefetch and
 * RequestSeasonRankingChart both end in Update, which replaces the season list and the selected
 * season together. SelectedSeason and NowSeason carry the ranks and the season's number, while its
 * state and end date are looked up by that number in the list. The reward chart has a request of
 * its own, and Update leaves it alone.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// A season's status number from the server is cast to this enum, so the order of the names is part
/// of the protocol: 1 is Ing, 3 is End.
/// </summary>
public enum RankSeasonState { NotStated, Ing, BeingSettled, End }

/// <summary>The rankings of the seasons: of the one that the player looks at, and of the one that runs.</summary>
public class RankingViewModel
{
    List<RankingSeasonDesc> _rankingSeasonDesc = [];     // oldest first
    List<RankingRewardDesc> _RankingRewardDesc = [];

    const int RunningSeason = 0;                         // asks the server for the season that runs

    public RankingViewModel() => FlowNavigationHelper.RegisterPrefetch(nameof(ePageUi.Ranking_Ui),
        ready => RequestSeasonRankingChart(RunningSeason).OnSuccessContinueWith(ready));

    public SelectRankingSeasonInfoDesc? SelectedSeason { get; private set; }
    public RankingSeasonDesc? GetRankingSeasonInfo() => Find(SelectedSeason);

    /// <summary>The season that runs, whichever one the player looked at last.</summary>
    public SelectRankingSeasonInfoDesc? NowSeason { get; private set; }
    public RankingSeasonDesc? GetNowSeasonInfo() => Find(NowSeason);

    /// <summary>
    /// Without a chosen season the comparison is with null, which no season equals, so the result
    /// is null, just as for a number that is not in the list.
    /// </summary>
    RankingSeasonDesc? Find(SelectRankingSeasonInfoDesc? chosen) => _rankingSeasonDesc.Find(season => season.SeasonIndex == chosen?.SeasonIndex);
    public IReadOnlyList<RankingRewardDesc> RankingRewardChart => _RankingRewardDesc;

    /// <summary>
    /// False before the first reply too, as the pattern does not match a null SelectedSeason.
    /// </summary>
    public bool IsWhetherRankingReward() =>
        SelectedSeason is { IsMyRewarded: false, RewardIndex: not 0 } && GetRankingSeasonInfo()?.SeasonState == RankSeasonState.End;

    /// <summary>The season that comes so many steps after the selected one, or before it if `step` is negative. Null when there is none.</summary>
    public RankingSeasonDesc? Neighbour(int step) => GetRankingSeasonInfo() is { } season
        ? _rankingSeasonDesc.ElementAtOrDefault(_rankingSeasonDesc.IndexOf(season) + step)
        : null;

    public WaitForResponse<RankingSeasonInfoService.ResponseContext> RequestSeasonRankingChart(int seasonIndex)
    {
        var service = RankingSeasonInfoService.Spawn();
        service.Context.season_idx = seasonIndex;
        return service.Request().OnSuccess(Update);
    }

    public void Update(RankingSeasonInfoService.ResponseContext reply)
    {
        _rankingSeasonDesc = [.. (reply.seasons ?? []).Select(season => new RankingSeasonDesc(season))];
        SelectedSeason = new(reply);
        // This looks up the state through the two fields set just above, so it must come last. If
        // season 7 runs and the player then opens the ended season 5, SelectedSeason becomes 5 and
        // NowSeason stays at 7.
        if (GetRankingSeasonInfo()?.SeasonState == RankSeasonState.Ing) NowSeason = SelectedSeason;
    }

    public WaitForResponse RequestRankingReward()
    {
        var service = RankingSeasonRewardService.Spawn();
        // Call this only after a season reply has come, as SelectedSeason is null until then and
        // this line would throw.
        service.Context.season_idx = SelectedSeason!.SeasonIndex;
        return service.Request();
    }

    public WaitForResponse RequestRankingRewardChart() =>
        RankingSeasonRewardInfoService.Spawn().Request().OnSuccess(reply => UpdateRewardChart(reply.rank_rewards));
    public void UpdateRewardChart(List<RankRewardRecord>? rows) => _RankingRewardDesc = RankingRewardDesc.ListOf(rows);
}

public class RankingSeasonDesc(RankingSeason season)
{
    public readonly int SeasonIndex = season.idx, SeasonYear = season.year, SeasonOrder = season.seq;
    /// <summary>
    /// A status outside the enum, such as 9, becomes NotStated, so it counts neither as running nor
    /// as ended.
    /// </summary>
    public readonly RankSeasonState SeasonState =
        Enum.IsDefined((RankSeasonState)season.status) ? (RankSeasonState)season.status : RankSeasonState.NotStated;
    public readonly DateTime SeasonEndDate = CV_Util.GetDateTimeCheck(season.end_date);
}

public class SelectRankingSeasonInfoDesc(RankingSeasonInfoService.ResponseContext reply)
{
    public readonly int SeasonIndex = reply.season_idx, RewardIndex = reply.player_rank_index;
    public readonly List<RankingInfoDesc> RankingList = RankingInfoDesc.ListOf(reply.rankings);
    public readonly RankingInfoDesc MyRankingInfo = RankingInfoDesc.Mine(reply.player_rank);
    public readonly bool IsMyRewarded = reply.player_reward_received;
}

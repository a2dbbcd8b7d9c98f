/*
 * Keeps the server's latest answers about the cups: the timetable, the ranking and prizes of one
 * cup, and the places shown at sea. A request sends a service's context, and its OnSuccess handler
 * replaces the stored value as a whole; joining stores nothing. Views add their own continuation
 * and read the new value there. The Desc classes turn the records of the server into read-only
 * fields, with dates parsed, statuses cast and missing places filled in.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// The values are the server's status numbers, cast without a check: 1 is IN_PROGRESS, 4 is END.
/// Views also compare them by size, so both numbers and order have to stay.
/// </summary>
public enum MasterCupStatus { PREPARING, IN_PROGRESS, WAITING_RESULT, IN_SETTLEMENT, END }

/// <summary>The cups: when they take place, who leads and what they pay. The server alone decides which one runs.</summary>
public class MasterCupViewModel
{
    /// <summary>
    /// Replaced, not edited, by a new schedule, so somebody who still holds the earlier list sees
    /// no change in it.
    /// </summary>
    List<MasterCupScheduleDesc> _masterCupsDesc = [];
    List<RankingRewardDesc> _MstCupRankingRewardDesc = [];
    /// <summary>
    /// Null until the first ranking has arrived. SelectedRanking doesn't test for that, so its
    /// readers have to wait for RequestMasterCupRankingChart.
    /// </summary>
    SelectMasterCupRankingInfoDesc? _selectMstCupRankDesc;

    public List<Ranking> masterCupRankingForInGame = [];             // the places that are shown at sea

    /// <summary>
    /// Set by the view when a cup is selected, not by a reply. It has to match the cup whose
    /// ranking is requested.
    /// </summary>
    public CV_Enum.eMasterCupType SelectMstCupType { get; set; }

    public IReadOnlyList<MasterCupScheduleDesc> GetMasterCupListDesc() => _masterCupsDesc;
    public MasterCupScheduleDesc? GetNowMasterCupDesc() => _masterCupsDesc.Find(cup => cup.Status == MasterCupStatus.IN_PROGRESS);

    // The ranking and the rewards of the cup that was asked for last.
    public SelectMasterCupRankingInfoDesc SelectedRanking => _selectMstCupRankDesc!;
    public IReadOnlyList<RankingRewardDesc> RankingRewardChart => _MstCupRankingRewardDesc;

    // ---- requests ----

    public WaitForResponse<MastercupInfoService.ResponseContext> RequestMasterCupInfo() =>
        MastercupInfoService.Spawn().Request().OnSuccess(reply => UpdateMasterCupSchedule(reply.mastercup_schedules));

    public WaitForResponse RequestMasterCupJoin(int idx)
    {
        var service = MastercupJoinService.Spawn();
        service.Context.mts_idx = idx;
        return service.Request();
    }

    public WaitForResponse RequestMasterCupRankingChart(int idx)
    {
        var service = MastercupRankingInfoService.Spawn();
        service.Context.mts_idx = idx;
        return service.Request().OnSuccess(UpdateSelectMasterCupInfo);
    }

    /// <summary>
    /// Fills masterCupRankingForInGame and leaves SelectedRanking as it is. A reply without
    /// rankings gives an empty list, not null.
    /// </summary>
    public WaitForResponse RequestMasterCupEstimatedRanking(int idx)
    {
        var service = MastercupRankingInGameInfoService.Spawn();
        service.Context.mts_idx = idx;
        return service.Request().OnSuccess(reply => masterCupRankingForInGame = reply.rankings ?? []);
    }

    public WaitForResponse RequestMasterCupRankingRewardInfo(int idx)
    {
        var service = MastercupRewardInfoService.Spawn();
        service.Context.mts_idx = idx;
        return service.Request().OnSuccess(reply => UpdateMasterCupRankRewardInfo(reply.mastercup_rewards));
    }

    // ---- replies ----

    public void UpdateMasterCupSchedule(List<MasterCupSchedule>? schedules) =>
        _masterCupsDesc =
        [
            .. (schedules ?? [])
                .Where(schedule => schedule.master_cup != null)
                .Select(schedule => new MasterCupScheduleDesc(schedule)),
        ];

    public void UpdateSelectMasterCupInfo(MastercupRankingInfoService.ResponseContext reply) => _selectMstCupRankDesc = new(reply);
    public void UpdateMasterCupRankRewardInfo(List<RankRewardRecord>? rows) => _MstCupRankingRewardDesc = RankingRewardDesc.ListOf(rows);
}

/// <summary>
/// Needs a schedule with a master_cup, which it reads without a test; UpdateMasterCupSchedule drops
/// the others beforehand.
/// </summary>
public class MasterCupScheduleDesc(MasterCupSchedule schedule)
{
    public readonly int Idx = schedule.mts_idx;
    public readonly MasterCupStatus Status = (MasterCupStatus)schedule.status;
    public readonly DateTime BeginDate = CV_Util.GetDateTimeCheck(schedule.begin_date), EndDate = CV_Util.GetDateTimeCheck(schedule.end_date);
    public readonly CV_Enum.eMasterCupType MasterCupType = (CV_Enum.eMasterCupType)schedule.master_cup.mastercup_type;
    public readonly MasterCupDecs MasterCups = new(schedule.master_cup);
}

public class MasterCupDecs(MasterCup cup)
{
    public readonly int MasterCupIndex = cup.index, FishIndex = cup.fish_index, StageIndex = cup.stage;
    public readonly int MinLevel = cup.min_level, MaxLevel = cup.max_level;
    public readonly bool IsPlayerJoined = cup.player_joined;
    /// <summary>
    /// Not null even without a row from the server: Mine then makes one with rank 0.
    /// </summary>
    public readonly RankingInfoDesc MyRankingInfo = RankingInfoDesc.Mine(cup.player_rank);
}

public class SelectMasterCupRankingInfoDesc(MastercupRankingInfoService.ResponseContext reply)
{
    public readonly List<RankingInfoDesc> RankingList = RankingInfoDesc.ListOf(reply.rankings);
    public readonly RankingInfoDesc MyRankingInfo = RankingInfoDesc.Mine(reply.player_rank);
    /// <summary>
    /// Names a row of the prize chart by its RankingRewardIdx; it is neither a place nor a position
    /// in the list.
    /// </summary>
    public readonly int RewardIndex = reply.player_reward_index;
    public readonly DateTime NextRenewTime = CV_Util.GetDateTimeCheck(reply.next_renew_time);
    public readonly MasterCupStatus Status = (MasterCupStatus)reply.mts_status;
}

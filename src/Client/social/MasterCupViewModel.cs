using Brinecast.Contract;

namespace Brinecast.Client;

public enum MasterCupStatus { PREPARING, IN_PROGRESS, WAITING_RESULT, IN_SETTLEMENT, END }

// The cups: when they take place, who leads and what they pay. The server alone decides which one runs.
public class MasterCupViewModel
{
    List<MasterCupScheduleDesc> _masterCupsDesc = [];
    List<RankingRewardDesc> _MstCupRankingRewardDesc = [];
    SelectMasterCupRankingInfoDesc? _selectMstCupRankDesc;

    public List<Ranking> masterCupRankingForInGame = [];     // the first three and the player

    public MasterCupViewModel() => FlowNavigationHelper.RegisterPrefetch(nameof(ePageUi.MasterCup_Ui), ready => RequestMasterCupInfo().OnSuccessContinueWith(ready));

    public CV_Enum.eMasterCupType SelectMstCupType { get; set; }
    public int? JustPlayed { get; set; }                 // its end led back to the cups, where the player wants to see how it went

    public IReadOnlyList<MasterCupScheduleDesc> GetMasterCupListDesc() => _masterCupsDesc;
    public MasterCupScheduleDesc? GetNowMasterCupDesc() => _masterCupsDesc.Find(cup => cup.Status == MasterCupStatus.IN_PROGRESS);

    // Of the cup that was asked for last.
    public SelectMasterCupRankingInfoDesc SelectedRanking => _selectMstCupRankDesc!;
    public IReadOnlyList<RankingRewardDesc> RankingRewardChart => _MstCupRankingRewardDesc;

    // ---- requests ----

    public WaitForResponse<MastercupInfoService.ResponseContext> RequestMasterCupInfo(bool showIndicator = true) =>
        MastercupInfoService.Spawn().Request(showIndicator).OnSuccess(reply => UpdateMasterCupSchedule(reply.mastercup_schedules));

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
        return service.Request().OnSuccess(reply => UpdateSelectMasterCupInfo(reply, idx));
    }

    public WaitForResponse RequestMasterCupEstimatedRanking(int idx)
    {
        var service = MastercupRankingInGameInfoService.Spawn();
        service.Context.mts_idx = idx;
        return service.Request().OnSuccess(reply => masterCupRankingForInGame = reply.rankings ?? []);
    }

    // It comes by mail.
    public WaitForResponse RequestMasterCupReward()
    {
        var service = MastercupRewardService.Spawn();
        service.Context.mts_idx = SelectedRanking.Idx;
        return service.Request().OnSuccess(_ =>
        {
            SelectedRanking.IsPrizeWaiting = false;
            if (_masterCupsDesc.Find(cup => cup.Idx == SelectedRanking.Idx) is { } paid) paid.MasterCups.HasOpenPrize = false;
        });
    }

    public WaitForResponse RequestMasterCupRankingRewardInfo(int idx)
    {
        var service = MastercupRewardInfoService.Spawn();
        service.Context.mts_idx = idx;
        return service.Request().OnSuccess(reply => UpdateMasterCupRankRewardInfo(reply.mastercup_rewards));
    }

    // ---- replies ----

    public void UpdateMasterCupSchedule(List<MasterCupSchedule>? schedules)
    {
        _masterCupsDesc = [.. (schedules ?? []).Where(schedule => schedule.master_cup != null).Select(schedule => new MasterCupScheduleDesc(schedule))];
        foreach (var cup in _masterCupsDesc)
            if (cup.MasterCups is { IsPlayerJoined: true, MyRankingInfo: { Rank: > 0, UserScore: > 0 and var score } }) PlatformService.Instance.Game.PostScore(score, null, Leaderboard.Of(cup.MasterCupType));
    }

    public void UpdateSelectMasterCupInfo(MastercupRankingInfoService.ResponseContext reply, int idx) => _selectMstCupRankDesc = new(reply, idx);
    public void UpdateMasterCupRankRewardInfo(List<RankRewardRecord>? rows) => _MstCupRankingRewardDesc = RankingRewardDesc.ListOf(rows);
}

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
    public readonly int MasterCupIndex = cup.index, FishIndex = cup.fish_index, StageIndex = cup.stage, MinLevel = cup.min_level, MaxLevel = cup.max_level;
    public readonly bool IsPlayerJoined = cup.player_joined;
    public readonly RankingInfoDesc MyRankingInfo = RankingInfoDesc.Mine(cup.player_rank);
    public bool HasOpenPrize = cup is { player_reward_received: false, player_reward_index: > 0 };    // once the cup is over
}

public class SelectMasterCupRankingInfoDesc(MastercupRankingInfoService.ResponseContext reply, int idx)
{
    public readonly int Idx = idx;
    public readonly List<RankingInfoDesc> RankingList = RankingInfoDesc.ListOf(reply.rankings);
    public readonly RankingInfoDesc MyRankingInfo = RankingInfoDesc.Mine(reply.player_rank);
    public readonly int RewardIndex = reply.player_reward_index;
    public readonly DateTime NextRenewTime = CV_Util.GetDateTimeCheck(reply.next_renew_time);
    public readonly MasterCupStatus Status = (MasterCupStatus)reply.mts_status;
    public bool IsPrizeWaiting = (MasterCupStatus)reply.mts_status == MasterCupStatus.END && reply is { player_reward_received: false, player_reward_index: > 0 };
}

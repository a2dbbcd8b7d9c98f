using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The player's missions as the server last told them.</summary>
public class MissionData
{
    public readonly List<MissionDataInfo> missionDataList = [];
    public readonly List<Mission> notifyCompleteMissionList = [];    // finished missions that are still to be announced
    public bool isAllClearStageMission;                              // all missions of a water are done, which is still to be celebrated

    /// <summary>
    /// True when there is no server, or while the switch for made-up missions is on, which ends with the login. The server is then neither asked for
    /// the missions nor told of them.
    /// </summary>
    public static bool IsLocal => !CV_App.Instance.IsConnectServer() || CV_App.Instance.CheatUseLocalMissionData;

    /// <summary>The popup of the missions only opens after the server has told how they stand.</summary>
    public MissionData() => FlowNavigationHelper.RegisterPrefetch(nameof(ePopupUi.Popup_Mission), ready =>
    {
        if (IsLocal)
        {
            ready();
            return;
        }
        const int allTypes = -1;
        var service = MissionInfoListService.Spawn();
        service.Context.mission_type = allTypes;
        service.Request().OnSuccess(reply =>
        {
            UpdateMissions(reply.missions);
            ready();
        });
    });

    /// <summary>Takes over the server's list of all missions, but of the sudden ones only those that the player has accepted.</summary>
    public void UpdateMissions(List<Mission>? missions)
    {
        missionDataList.Clear();
        foreach (var mission in missions ?? [])
        {
            if (!mission.Is(eMissionType.Sudden)) SetMissionDataInfo(mission, 0);
            else if (mission.Is(eMissionStatus.Progress) || mission.Is(eMissionStatus.Reward))
                SetMissionDataInfo(mission, TableData.Instance.GetMissionSudden(mission.mission_idx)?.StageIndex ?? 0);
            CheckPlatformAchievement(mission);
        }
    }

    /// <summary>
    /// Makes up missions for a developer who writes their stories. Those of the waters are complete before firstStageMission, and on offer
    /// from there on; all others are under way.
    /// </summary>
    public void SetMockUpData(int firstStageMission)
    {
        var tables = TableData.Instance;
        missionDataList.Clear();
        foreach (var row in tables.MissionStage)
            Add(eMissionType.Stage, row.Index, row.Index < firstStageMission ? eMissionStatus.Complete : eMissionStatus.Wait);
        foreach (var row in tables.MissionDaily) Add(eMissionType.Daily, row.Index, eMissionStatus.Progress);
        foreach (var row in tables.MissionAchieve.Where(row => row.SequenceValue == 1)) Add(eMissionType.Achieve, row.Index, eMissionStatus.Progress);

        void Add(eMissionType type, int index, eMissionStatus status) =>
            SetMissionDataInfo(new() { type = (int)type, mission_idx = index, state = (int)status });
    }

    /// <summary>A mission that is known already only gets its new count and status.</summary>
    public void SetMissionDataInfo(Mission mission, int stageIndexForSudden = 0)
    {
        if (missionDataList.Find(info => info.missionIndex == mission.mission_idx) is { } known)
        {
            known.nowCount = mission.count;
            known.missionStatus = (eMissionStatus)mission.state;
        }
        else if (MissionDataInfo.From(mission, stageIndexForSudden) is { } added) missionDataList.Add(added);
        else GameLog.Warning(GameLog.Category.Lobby, $"The tables don't know mission {mission.mission_idx} of type {mission.type}");
    }

    public void RemoveMissionDataInfo(int missionIndex) => missionDataList.RemoveAll(info => info.missionIndex == missionIndex);

    // ---- find ----

    public IEnumerable<MissionDataInfo> OfType(eMissionType type) =>
        missionDataList.Where(info => info.missionType == type && info.daily_all_reward_type == 0);
    public IEnumerable<MissionDataInfo> OfStage(int stageIndex) => OfType(eMissionType.Stage).Where(info => info.stageIndex == stageIndex);

    /// <summary>The mission that matters in these waters: a sudden one if there is any, else the one that the player has reached.</summary>
    public MissionDataInfo? GetMissionDataInfo(int stageIndex) =>
        GetMissionDataInfoForSudden(stageIndex) ?? GetMissionDataInfoForNowStage(stageIndex);
    public MissionDataInfo? GetMissionDataInfoForSudden(int stageIndex) =>
        OfType(eMissionType.Sudden).FirstOrDefault(info => info.stageIndex == stageIndex);

    /// <summary>
    /// The mission of these waters that comes first: one with a waiting reward, then one that is under way, then one on offer, and
    /// a complete one only when there is no other.
    /// </summary>
    public MissionDataInfo? GetMissionDataInfoForNowStage(int stageIndex) => OfStage(stageIndex).Where(IsOpen).MinBy(info => info.Place);

    // A mission is only on offer when the one before it is complete, so not while the player has given that one up.
    // A mission before it that the tables lack isn't waited for.
    bool IsOpen(MissionDataInfo mission) => mission.missionStatus != eMissionStatus.Wait
        || MissionRules.Row(TableData.Instance, new() { mission_idx = mission.start_cond_index }) == null
        || missionDataList.Exists(before => before.missionIndex == mission.start_cond_index && before.missionStatus == eMissionStatus.Complete);

    public bool IsAllClearStageMission(int stageIndex) => OfStage(stageIndex).All(info => info.missionStatus == eMissionStatus.Complete);
    public MissionDataInfo? GetMissionDataInfoForDailyAllCompleteReward() => missionDataList.Find(info => info.daily_all_reward_type == 1);

    // ---- stories that are told halfway through a mission ----

    static string MiddleStoryKey(int missionIndex) => $"{CV_Define.KEY_MISSION_MIDDLE_STORY_INFO}{missionIndex}";
    public void SaveMiddleStoryInfo(int missionIndex, bool isSave) => CV_PlayerPrefs.SetBool(MiddleStoryKey(missionIndex), isSave);
    public bool LoadMiddleStoryInfo(int missionIndex) => CV_PlayerPrefs.GetBool(MiddleStoryKey(missionIndex));
    public bool CheckActiveMiddleStoryInfo(MissionDataInfo mission) =>
        mission.nowCount == mission.middle_story_target_count && !LoadMiddleStoryInfo(mission.missionIndex);

    public void ClearMiddleStoryInfo()
    {
        foreach (var mission in missionDataList.Where(mission => mission.missionType == eMissionType.Stage))
            CV_PlayerPrefs.DeleteKey(MiddleStoryKey(mission.missionIndex));
    }

    // ---- announcements ----

    /// <summary>Every reply from the server brings the missions that it has advanced. A banner announces those that are finished.</summary>
    public void SetNotifyCompleteMissionList(List<Mission>? missions)
    {
        missions ??= [];
        foreach (var mission in missions.Where(mission => missionDataList.Exists(info => info.missionIndex == mission.mission_idx)))
            SetMissionDataInfo(mission);
        notifyCompleteMissionList.AddRange(missions.Where(mission => mission.Is(eMissionStatus.Reward)));
        if (notifyCompleteMissionList.Count > 0) CV_UiManager.Instance.notifyCompleteMissionObj.Announce(notifyCompleteMissionList);
    }

    public static void CheckPlatformAchievement(Mission mission)
    {
        if ((mission.Is(eMissionStatus.Reward) || mission.Is(eMissionStatus.Complete))
            && TableData.Instance.MissionPlatformAchieve.FirstOrDefault(row => row.MissionIndex == mission.mission_idx) is { } achievement)
            PlatformService.Instance.Game.UnlockAchievement(achievement.AchieveId);
    }
}

using Brinecast.Contract;

namespace Brinecast.Client;

// The player's missions as the server last told them.
public class MissionData
{
    public readonly List<MissionDataInfo> missionDataList = [];
    public readonly List<Mission> notifyCompleteMissionList = [];   // waits to be announced
    public bool isAllClearStageMission;                              // the last mission of a water was just paid, which is still to be celebrated

    // The server is neither asked for them nor told of them.
    public static bool IsLocal => !CV_App.Instance.IsConnectServer() || CV_App.Instance.CheatUseLocalMissionData;

    // What the popup shows is what the server has now.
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

    // All missions there are. Sudden ones count once they are accepted.
    public void UpdateMissions(List<Mission>? missions)
    {
        missionDataList.Clear();
        foreach (var mission in missions ?? [])
        {
            if (!mission.Is(eMissionType.Sudden)) SetMissionDataInfo(mission, 0);
            else if (mission.Is(eMissionStatus.Progress) || mission.Is(eMissionStatus.Reward)) SetMissionDataInfo(mission, TableData.Instance.GetMissionSudden(mission.mission_idx)?.StageIndex ?? 0);
            CheckPlatformAchievement(mission);
        }
    }

    // Made-up ones: the story begins at that mission, and all else is under way.
    public void SetMockUpData(int firstStageMission)
    {
        var tables = TableData.Instance;
        missionDataList.Clear();
        foreach (var row in tables.MissionStage) Add(eMissionType.Stage, row.Index, row.Index < firstStageMission ? eMissionStatus.Complete : eMissionStatus.Wait);
        foreach (var row in tables.MissionDaily) Add(eMissionType.Daily, row.Index, eMissionStatus.Progress);
        foreach (var row in tables.MissionAchieve.Where(row => row.SequenceValue == 1)) Add(eMissionType.Achieve, row.Index, eMissionStatus.Progress);

        void Add(eMissionType type, int index, eMissionStatus status) => SetMissionDataInfo(new() { type = (int)type, mission_idx = index, state = (int)status });
    }

    // A mission that is known only moves on; its stage, target and rewards stay.
    public void SetMissionDataInfo(Mission mission, int stageIndexForSudden = 0)
    {
        if (missionDataList.Find(info => info.missionIndex == mission.mission_idx) is { } known) (known.nowCount, known.missionStatus) = (mission.count, (eMissionStatus)mission.state);
        else if (MissionDataInfo.From(mission, stageIndexForSudden) is { } added) missionDataList.Add(added);
        else GameLog.Warning(GameLog.Category.Lobby, $"The tables don't know mission {mission.mission_idx} of type {mission.type}");
    }

    public void RemoveMissionDataInfo(int missionIndex) => missionDataList.RemoveAll(info => info.missionIndex == missionIndex);

    // ---- find ----

    public IEnumerable<MissionDataInfo> OfType(eMissionType type) => missionDataList.Where(info => info.missionType == type && info.daily_all_reward_type == 0);
    public IEnumerable<MissionDataInfo> OfStage(int stageIndex) => OfType(eMissionType.Stage).Where(info => info.stageIndex == stageIndex);

    // What the player has to do with in these waters: whoever called out to him, else the mission that is next.
    public MissionDataInfo? GetMissionDataInfo(int stageIndex) => GetMissionDataInfoForSudden(stageIndex) ?? GetMissionDataInfoForNowStage(stageIndex);
    public MissionDataInfo? GetMissionDataInfoForSudden(int stageIndex) => OfType(eMissionType.Sudden).FirstOrDefault(info => info.stageIndex == stageIndex);

    // The one that most wants the player: a waiting reward, then what is under way.
    public MissionDataInfo? GetMissionDataInfoForNowStage(int stageIndex) => OfStage(stageIndex).Where(IsOpen).MinBy(info => info.Place);

    // One mission after the other: who gives one up isn't offered what comes after it. One that the tables lack holds nobody up.
    bool IsOpen(MissionDataInfo mission) => mission.missionStatus != eMissionStatus.Wait || MissionRules.Row(TableData.Instance, new() { mission_idx = mission.start_cond_index }) == null
        || missionDataList.Exists(before => before.missionIndex == mission.start_cond_index && before.missionStatus == eMissionStatus.Complete);

    public bool IsAllClearStageMission(int stageIndex) => OfStage(stageIndex).All(info => info.missionStatus == eMissionStatus.Complete);
    public MissionDataInfo? GetMissionDataInfoForDailyAllCompleteReward() => missionDataList.Find(info => info.daily_all_reward_type == 1);

    // ---- stories halfway ----

    static string MiddleStoryKey(int missionIndex) => $"{CV_Define.KEY_MISSION_MIDDLE_STORY_INFO}{missionIndex}";
    public void SaveMiddleStoryInfo(int missionIndex, bool isSave) => CV_PlayerPrefs.SetBool(MiddleStoryKey(missionIndex), isSave);
    public bool LoadMiddleStoryInfo(int missionIndex) => CV_PlayerPrefs.GetBool(MiddleStoryKey(missionIndex));
    public bool CheckActiveMiddleStoryInfo(MissionDataInfo mission) => mission.nowCount == mission.middle_story_target_count && !LoadMiddleStoryInfo(mission.missionIndex);

    public void ClearMiddleStoryInfo()
    {
        foreach (var mission in missionDataList.Where(mission => mission.missionType == eMissionType.Stage)) CV_PlayerPrefs.DeleteKey(MiddleStoryKey(mission.missionIndex));
    }

    // ---- announcements ----

    // Every reply brings the missions that it advanced. Those that are done get their banner.
    public void SetNotifyCompleteMissionList(List<Mission>? missions)
    {
        missions ??= [];
        foreach (var mission in missions.Where(mission => missionDataList.Exists(info => info.missionIndex == mission.mission_idx))) SetMissionDataInfo(mission);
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

using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// Tells the stories of the missions: one before, sometimes one halfway, one after. After the first and the last one a popup shows
/// the mission itself.
/// </summary>
public sealed class MissionStageStoryManager : CV_Singleton_SceneUnit<MissionStageStoryManager>
{
    static MissionData Missions => CV_DataManager.Instance.missionData;

    /// <summary>
    /// Called when a play is ready to cast, and when the player has taken the reward for a mission of these waters. When all of them are done, that
    /// is celebrated first.
    /// </summary>
    public void CheckStageMissionStory(Action? didOk)
    {
        if (CV_DataManager.Instance.playerData.GetTbStage() is not { } stage || stage.Index == CV_Define.TUTORIAL_STAGE_INDEX) return;
        if (Missions.isAllClearStageMission)
        {
            Missions.isAllClearStageMission = false;
            FlowNavigationHelper.PushPopup<Popup_StageClear>(ePopupUi.Popup_StageClear).Open(didOk);
        }
        else if (Missions.GetMissionDataInfo(stage.Index) is { } mission && DueStory(mission) is var due and not eStageMissionStoryStartType.None)
            Tell(mission, due, () => Follow(mission, due, didOk));
        else didOk?.Invoke();
    }

    static eStageMissionStoryStartType DueStory(MissionDataInfo mission) => mission.missionStatus switch
    {
        eMissionStatus.Wait => eStageMissionStoryStartType.Wait,
        eMissionStatus.Progress when Missions.CheckActiveMiddleStoryInfo(mission) => eStageMissionStoryStartType.Progress,
        eMissionStatus.Reward => eStageMissionStoryStartType.Reward,
        _ => eStageMissionStoryStartType.None,
    };

    void Follow(MissionDataInfo mission, eStageMissionStoryStartType told, Action? didOk)
    {
        if (told != eStageMissionStoryStartType.Progress) OpenMissionStageInfo(mission, didOk);
        else
        {
            Missions.SaveMiddleStoryInfo(mission.missionIndex, true);            // this story is told only once
            didOk?.Invoke();
        }
    }

    public void OpenMissionStageInfo(MissionDataInfo mission, Action? didOk = null) =>
        FlowNavigationHelper.PushPopup<Popup_MissionStageInfo>(ePopupUi.Popup_MissionStageInfo, new() { ["did_ok"] = didOk }).Open(mission);

    public void ReplayMissionStageStory(MissionDataInfo mission, eStageMissionStoryStartType which) => Tell(mission, which, null);

    /// <summary>Changes the status of a made-up mission, as the server doesn't know it.</summary>
    public void SetNowStageMissionStatusForOffLine(eMissionStatus status)
    {
        if (CV_App.Instance.CheatUseLocalMissionData
            && CV_DataManager.Instance.playerData.GetTbStage() is { } stage
            && Missions.GetMissionDataInfo(stage.Index) is { } mission)
            mission.missionStatus = status;
    }

    // `end` is called after the story. Without it the story is only told again, and the back key ends it.
    static void Tell(MissionDataInfo mission, eStageMissionStoryStartType which, Action? end)
    {
        var lines = MissionStoryData.Of(mission, which);
        if (lines.Count > 0) FlowNavigationHelper.PushPopup<Popup_MissionStageStory>(ePopupUi.Popup_MissionStageStory).Open(lines, end);
        else end?.Invoke();
    }
}

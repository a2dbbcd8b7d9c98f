using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The player's missions as the server last told them.
public class MissionData
{
    const int Progress = 1, Reward = 2;

    public readonly List<MissionDataInfo> missionDataList = [];
    public readonly List<Mission> notifyCompleteMissionList = [];   // waits to be announced

    public void ClearAllMissionDataInfo() => missionDataList.Clear();

    public void Clear()
    {
        missionDataList.Clear();
        notifyCompleteMissionList.Clear();
    }

    public void UpdateMissions(List<Mission>? missions)
    {
        foreach (var mission in missions ?? [])
            if (mission.type != (int)eMissionType.Sudden) SetMissionDataInfo(mission, 0);
            else if (mission.state is Progress or Reward) SetMissionDataInfo(mission, TableData.Instance.GetMissionSudden(mission.mission_idx)?.StageIndex ?? 0);
    }

    // A mission that is known only moves on; its stage, target and rewards stay.
    public void SetMissionDataInfo(Mission mission, int stageIndexForSudden)
    {
        if (missionDataList.Find(info => info.missionIndex == mission.mission_idx) is { } known) (known.nowCount, known.missionStatus) = (mission.count, mission.state);
        else if (MissionDataInfo.From(mission, stageIndexForSudden) is { } added) missionDataList.Add(added);
        else Log.Warning($"The tables don't know mission {mission.mission_idx} of type {mission.type}");
    }

    public MissionDataInfo? GetMissionDataInfoForSudden(int stageIndex) => missionDataList.Find(info => info.missionType == (int)eMissionType.Sudden && info.stageIndex == stageIndex);

    // The one that most wants the player: a waiting reward, then what is under way.
    public MissionDataInfo? GetMissionDataInfoForNowStage(int stageIndex) => missionDataList.Where(info => info.missionType == (int)eMissionType.Stage && info.stageIndex == stageIndex)
        .MinBy(info => info.missionStatus switch { Reward => 0, Progress => 1, 0 => 2, _ => 3 });

    // Every reply brings the missions that it advanced.
    public void SetNotifyCompleteMissionList(List<Mission>? missions) =>
        notifyCompleteMissionList.AddRange((missions ?? []).Where(mission => mission.state == Reward));
}

namespace Brinecast.Contract;

// What the four tables of missions have in common.
public sealed record MissionRow(int GroupIndex, int TargetCount, int[] RewardIndex, int[] RewardCount)
{
    public IEnumerable<(int Index, int Count)> Rewards => RewardIndex.Zip(RewardCount);
}

public static class MissionRules
{
    public static bool Is(this Mission mission, eMissionType type) => mission.type == (int)type;
    public static bool Is(this Mission mission, eMissionStatus status) => mission.state == (int)status;

    // Null when the tables don't know the mission.
    public static MissionRow? Row(TableSet tables, Mission mission) => (eMissionType)mission.type switch
    {
        eMissionType.Stage when tables.GetMissionStage(mission.mission_idx) is { } row => new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
        eMissionType.Daily when tables.GetMissionDaily(mission.mission_idx) is { } row => new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
        eMissionType.Achieve when tables.GetMissionAchieve(mission.mission_idx) is { } row => new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
        eMissionType.Sudden when tables.GetMissionSudden(mission.mission_idx) is { } row => new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
        _ => null,
    };
}

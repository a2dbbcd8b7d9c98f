namespace Brinecast.Contract;

public class tb_MissionDaily : BaseTable<tb_MissionDaily>
{
    public int MinLevel, MaxLevel, LevelType, ListCount, GroupRate;
    public string MissionInfo;
    public int GroupIndex;
    public int CompleteType; // 1: the mission that pays for completing all others
    public int TargetCount;
    public int[] RewardType, RewardIndex, RewardCount;
}

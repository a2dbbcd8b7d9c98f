namespace Brinecast.Contract;

public class tb_MissionAchieve : BaseTable<tb_MissionAchieve>
{
    public string MissionInfo;
    public int GroupIndex;
    public int RepeatInfo; // the tab that lists it, 0 or 1
    public int SequenceValue; // its place in its chain, from 1
    public int CondEnd, TargetCount;
    public int[] RewardType, RewardIndex, RewardCount;
}

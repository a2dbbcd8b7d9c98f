namespace Brinecast.Contract;

public class tb_MissionStage : BaseTable<tb_MissionStage>
{
    public string MissionInfo;
    public int GroupIndex, GroupEnd, StageIndex, StartCondIndex, StartCondCount;
    public int MiddleStoryTargetCount; // the progress at which the middle story plays
    public int TargetCount;
    public int[] RewardType, RewardIndex, RewardCount;
    public int MissionInfoImgId, MissionFishIndex, MissionFishRate, MissionFishAddrate;
}

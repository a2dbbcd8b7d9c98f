namespace Brinecast.Contract;

public class tb_MissionStage : BaseTable<tb_MissionStage>
{
    public string MissionInfo;
    public int GroupIndex, GroupEnd, StageIndex;
    public int StartCondIndex, StartCondCount; // the mission that has to be done before; 0: none
    public int MiddleStoryTargetCount; // the progress at which the middle story plays; -1: it has none
    public int TargetCount;
    public int[] RewardType, RewardIndex, RewardCount;
    public int MissionInfoImgId, MissionFishIndex, MissionFishRate, MissionFishAddrate;
}

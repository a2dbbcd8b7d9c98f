/*
 * A sudden mission for one water; unlike tb_MissionStage it has no start condition and no middle
 * story.
 */
namespace Brinecast.Contract;

public class tb_MissionSudden : BaseTable<tb_MissionSudden>
{
    public string MissionInfo;
    public int StageIndex, GroupIndex, TargetCount;
    public int[] RewardType, RewardIndex, RewardCount;
    public int MissionInfoImgId, MissionFishIndex, MissionFishRate, MissionFishAddrate;
}

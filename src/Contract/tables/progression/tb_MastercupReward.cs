/*
 * Rewards for a range of ranks in a cup. Entry i of the three arrays makes one reward, so they
 * must stay aligned; PostProcess gives index and count to CheckRewards.
 */
namespace Brinecast.Contract;

public class tb_MastercupReward : BaseTable<tb_MastercupReward>
{
    public int MastercupId, EndCheck, RankType, MinRank, MaxRank;
    public int[] RewardType, RewardIndex, RewardCount;
    public int RewardId;

    public override void PostProcess(string[] cells) => CheckRewards(RewardIndex, RewardCount);
}

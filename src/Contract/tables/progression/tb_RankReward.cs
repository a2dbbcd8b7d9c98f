namespace Brinecast.Contract;

public class tb_RankReward : BaseTable<tb_RankReward>
{
    public int RankType; // 1: MinRank and MaxRank are places, 2: percent of all players
    public int MinRank, MaxRank;
    public int[] RewardType, RewardIndex, RewardCount;

    public override void PostProcess(string[] cells) => CheckRewards(RewardIndex, RewardCount);
}

namespace Brinecast.Contract;

public class tb_RankReward : BaseTable<tb_RankReward>
{
    public int RankType, MinRank, MaxRank;
    public int[] RewardType, RewardIndex, RewardCount;
}

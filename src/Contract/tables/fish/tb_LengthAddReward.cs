namespace Brinecast.Contract;

public class tb_LengthAddReward : BaseTable<tb_LengthAddReward>
{
    public int Percent, CoinIncrease, ExpIncrease, RankIncrease, FightingAffectionIncrease, FishPresentAffectionIncrease, FishbowlPointIncrease;
}

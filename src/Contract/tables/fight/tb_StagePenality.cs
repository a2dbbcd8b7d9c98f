namespace Brinecast.Contract;

public class tb_StagePenality : BaseTable<tb_StagePenality>
{
    public int MinLevel, MaxLevel, CoinDec, XpDec, RankpointDec, FightingAffectionDec, FishPresentAffectionDec, FishbowlPointDec;
}

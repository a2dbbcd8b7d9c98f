namespace Brinecast.Contract;

/// <summary>
/// By how many percent a water pays less to players who have outgrown it. MinLevel and MaxLevel aren't the player's level: they count the levels
/// beyond the StagePenaltyLevel of the water's tier.
/// </summary>
public class tb_StagePenality : BaseTable<tb_StagePenality>
{
    public int MinLevel, MaxLevel, CoinDec, XpDec, RankpointDec, FightingAffectionDec, FishPresentAffectionDec, FishbowlPointDec;
}

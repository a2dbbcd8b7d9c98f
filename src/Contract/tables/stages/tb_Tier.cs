namespace Brinecast.Contract;

/// <summary>
/// Opens waters and gear at the level UnlockLv, or earlier for a price unless UnlockBan is 1. Beyond StagePenaltyLevel, its waters pay less.
/// </summary>
public class tb_Tier : BaseTable<tb_Tier>
{
    public int UnlockLv, UnlockCostIndex, UnlockCostCount, UnlockBan, StagePenaltyLevel;
}

namespace Brinecast.Contract;

public class tb_Tier : BaseTable<tb_Tier>
{
    public int UnlockLv, UnlockCostIndex, UnlockCostCount, UnlockBan, StagePenaltyLevel;
}

namespace Brinecast.Contract;

public class tb_DailySupplies : BaseTable<tb_DailySupplies>
{
    public int ProductId, DayCount, SuppliesItemType, SuppliesItem, SuppliesCount;
}

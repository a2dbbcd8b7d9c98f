/*
 * Ties a product to supplies handed out over DayCount days; PostProcess gives DayCount and 1000 to
 * CheckCount.
 */
namespace Brinecast.Contract;

public class tb_DailySupplies : BaseTable<tb_DailySupplies>
{
    public int ProductId, DayCount, SuppliesItemType, SuppliesItem, SuppliesCount;

    public override void PostProcess(string[] cells) => CheckCount(nameof(DayCount), DayCount, 1000);
}

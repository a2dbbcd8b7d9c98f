/*
 * Goods of the grade shop, each with one item and one price.
 */
namespace Brinecast.Contract;

public class tb_GradeShop : BaseTable<tb_GradeShop>
{
    public int GradeGroup, AddRate, ItemType, ItemIndex, ItemCount, CostIndex, CostCount, SpecialItemIcon;
}

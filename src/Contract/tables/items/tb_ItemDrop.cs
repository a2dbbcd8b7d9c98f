/*
 * Columns of the drop groups: which item, how many and at what rate.
 */
namespace Brinecast.Contract;

public class tb_ItemDrop : BaseTable<tb_ItemDrop>
{
    public int RewardGroupType, ItemType, EndCheck, RateGroupType, RateGroupEndCheck, DropItemIndex, DropItemMinCount, DropItemMaxCount, DropRate,
        DropRateAdd, ItemAttribute;
}

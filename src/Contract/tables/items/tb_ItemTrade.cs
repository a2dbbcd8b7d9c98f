/*
 * Holds the trades: the item on offer, its tab, its cost and up to eight items needed for it.
 * PostProcess turns the needed items into three arrays, in which one index stands for one needed
 * item.
 */
namespace Brinecast.Contract;

public class tb_ItemTrade : BaseTable<tb_ItemTradeEx>
{
    public string ItemName;
    public int TabType; // an eItemTradeTabType
    public int TabTypeEndGroup, ItemType, ItemIndex, CostIndex, Cost, MaxNeedItemCount;
    public int NeedItemType1, NeedItemIndex1, NeedItemCount1, NeedItemType2, NeedItemIndex2, NeedItemCount2, NeedItemType3, NeedItemIndex3,
        NeedItemCount3, NeedItemType4, NeedItemIndex4, NeedItemCount4, NeedItemType5, NeedItemIndex5, NeedItemCount5, NeedItemType6, NeedItemIndex6,
        NeedItemCount6, NeedItemType7, NeedItemIndex7, NeedItemCount7, NeedItemType8, NeedItemIndex8, NeedItemCount8;
    public int TierMatch;
}

public class tb_ItemTradeEx : tb_ItemTrade
{
    public int[] NeedItemType_Normalized, NeedItemIndex_Normalized, NeedItemCount_Normalized;

    public override void PostProcess(string[] cells)
    {
        // Checked before the cells are read, since the count sets how far the reads go; the eighth
        // item ends at cell 32.
        CheckCount(nameof(MaxNeedItemCount), MaxNeedItemCount, 8);
        NeedItemType_Normalized = EveryThird(9);
        NeedItemIndex_Normalized = EveryThird(10);
        NeedItemCount_Normalized = EveryThird(11);

        // Type, index and count repeat every three cells. For a count of 2, types come from cells
        // 9 and 12, indexes from 10 and 13, counts from 11 and 14.
        int[] EveryThird(int firstCell) => [.. Enumerable.Range(0, MaxNeedItemCount).Select(i => ToInt(cells[firstCell + 3 * i]))];
    }
}

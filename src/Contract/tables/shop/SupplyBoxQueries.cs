/*
 * Finds the box whose ItemIndex is the given item; the result can be null, so check it before use.
 */
namespace Brinecast.Contract;

public static class SupplyBoxQueries
{
    public static tb_SupplyBox? GetItemByItemIndex(this TableIndex<tb_SupplyBox> table, int itemIndex) =>
        table.Only($"ItemIndex {itemIndex}", row => row.ItemIndex == itemIndex);
}

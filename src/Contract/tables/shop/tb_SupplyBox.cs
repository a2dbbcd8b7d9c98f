namespace Brinecast.Contract;

/// <summary>What is in a box: groups of the table ItemDrop. RateType 1 gives all things of its group, 2 one of them by chance.</summary>
public class tb_SupplyBox : BaseTable<tb_SupplyBox>
{
    public int ItemIndex;
    public int[] RateType, DropIndex;
}

public static class tb_SupplyBoxManager
{
    public static tb_SupplyBox? GetItemByItemIndex(this TableIndex<tb_SupplyBox> table, int itemIndex) =>
        table.Only($"ItemIndex {itemIndex}", row => row.ItemIndex == itemIndex);
}

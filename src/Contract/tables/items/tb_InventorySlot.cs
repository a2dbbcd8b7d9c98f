namespace Brinecast.Contract;

/// <summary>How many pockets the bag has, and what each extension adds and costs.</summary>
public class tb_InventorySlot : BaseTable<tb_InventorySlot>
{
    public int DefaultSlotCount, MaxSlotCount;
    public int[] AddSlotCount, CostIndex, Cost;
}

namespace Brinecast.Contract;

public class tb_InventorySlot : BaseTable<tb_InventorySlot>
{
    public int DefaultSlotCount, MaxSlotCount;
    public int[] AddSlotCount, CostIndex, Cost;
}

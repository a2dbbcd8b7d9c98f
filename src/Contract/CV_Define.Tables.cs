namespace Brinecast.Contract;

/// <summary>Constants that a designer sets in the tables: 0 or empty until the client has loaded them.</summary>
public static partial class CV_Define
{
    static tb_InventorySlot? Bag => tb_InventorySlot.Manager.GetItemByIndex(1);

    public static int MAX_INVENTORY_SLOT_COUNT => Bag?.MaxSlotCount ?? 0;

    /// <summary>One entry for each extension of the bag.</summary>
    public static int[] ADD_INVENTORY_SLOT_COUNT => Bag?.AddSlotCount ?? [];

    public static int HOOK_CHARGE_TIME => FishingRules.HookChargeSeconds(TableSet.Published);
}

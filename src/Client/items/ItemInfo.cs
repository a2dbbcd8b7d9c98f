using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>What a cell of the bag shows.</summary>
public enum eInventorySlotType { Item, StackItem, Empty, AddSlot }

/// <summary>An owned item, or a cell of the bag.</summary>
public class ItemInfo
{
    public int itemUId;                                  // the server's number of the owned thing
    public int itemIndex, itemType, itemLevel, itemRarity, itemSetType, itemMeshType, itemPartsType;
    public bool isEquipment;
    public int reinforceCount;
    public int maxDurability, durability;                // of a capsule: the uses left
    public int stack;                                    // how many fit into one cell; 0 for what isn't counted
    public int haveCount;
    public int newMarkCount;                             // 1 while the player has not looked at it
    public bool isCheckQuickEquipment;                   // was compared with what is equipped, and isn't offered again
    public eInventorySlotType inventorySlotType;
    public int reinforceType;

    public static ItemInfo From(tb_Item row, Item item, int newMarkCount, bool isStack) => new()
    {
        itemUId = item.idx, itemIndex = row.Index, itemType = row.ItemType, itemLevel = row.ItemLevel, itemRarity = row.Rarity,
        itemSetType = row.ItemSetType, itemMeshType = row.MeshType, itemPartsType = row.PartsType,
        maxDurability = row.Durability, reinforceType = row.ReinforceType, haveCount = item.count,
        newMarkCount = newMarkCount, isCheckQuickEquipment = newMarkCount == 0,
        isEquipment = !isStack && item.is_equip, durability = isStack ? 0 : item.durability, reinforceCount = isStack ? 0 : item.reinforce,
        stack = isStack ? Math.Max(1, row.ItemStack) : 0, inventorySlotType = isStack ? eInventorySlotType.StackItem : eInventorySlotType.Item,
    };

    public ItemInfo CopyData() => (ItemInfo)MemberwiseClone();
}

using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>One pocket of the bag: an item, nothing, or the offer of more pockets.</summary>
public sealed class InventoryListUnit : Cell<ItemInfo>
{
    readonly ItemSlot _slot;
    readonly Widget _empty, _addSlot, newIcon, iconAbilityUp, NoticeEquip;
    readonly Label textName, textDurability, equipPlayerLevel;

    protected override void Show(ItemInfo item)
    {
        var rules = CV_DataManager.Instance.itemData;
        bool isItem = item.inventorySlotType is eInventorySlotType.Item or eInventorySlotType.StackItem;
        _slot.Active = isItem;
        _empty.Active = !isItem;
        _addSlot.Active = item.inventorySlotType == eInventorySlotType.AddSlot;
        newIcon.Active = item.newMarkCount > 0;
        NoticeEquip.Active = item.isEquipment;
        equipPlayerLevel.Text = item is { isEquipment: false, itemLevel: > 0 } ? $"Lv.{item.itemLevel}" : "";
        iconAbilityUp.Active = isItem && !item.isEquipment
            && rules.GetCompareEquipItemMainSubAbility(eItemAbilityMainSubType.Main, item.itemType, item.itemIndex, item.reinforceCount) > 0;
        textName.Text = isItem ? ItemLook.Of(item.itemIndex).Name : "";
        textDurability.Text = rules.IsRepairableItem(item.itemType, item.itemIndex) ? $"{item.durability}/{item.maxDurability}"
            : item is { durability: > 0, stack: 0 } ? $"x{item.durability}" : "";
        if (!isItem) return;
        _slot.Show(item);
        // An item that has been shown doesn't count as new any more. Its mark goes when the item is touched or leaves the screen, or the bag changes.
        if (item.stack > 0) GameIoc.InventoryViewModel.SetHaveStackItemNewMarkOff(item.itemIndex);
        else item.newMarkCount = 0;
    }

    void OnBtnSelect()
    {
        newIcon.Active = false;
        Pick();
    }

    public override void ShowSample() => Shown = new()
    {
        itemIndex = 1006, itemType = 1, itemLevel = 18, durability = 12, maxDurability = 180, reinforceCount = 2, newMarkCount = 1
    };
}

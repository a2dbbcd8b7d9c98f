/*
 * Lists the player's own copies of one item index and hands the picked one back through a
 * callback. Open stores the request and calls SetRefresh, which builds one Thing per copy: gear
 * from the inventory, other types from the partner view model. A touch ends in OnPick, which
 * either closes the popup and answers or, for equipped gear, opens its card and passes SetRefresh
 * along.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

public enum PopupHaveItemSelectListUiType { itemTrade, itemReinforce }

/// <summary>
/// Lets the player pick which of several things of one kind to give away. What is equipped has to be taken off first, on its card.
/// </summary>
public sealed class Popup_HaveItemSelectList : PopupViewController
{
    readonly Label _title, _guide;
    readonly ScrollList _list;
    readonly Widget _empty;

    /// <summary>
    /// These fields and the two below are filled by Open and read later by SetRefresh and OnPick,
    /// so Open has to come first.
    /// </summary>
    int itemType, itemIndex;
    ItemInfo? reinforceItemInfo;                         // the item that is to be reinforced, so it can't be given
    Action<ItemInfo?, PartnerItemPair?> didOk = null!;

    public void Open(PopupHaveItemSelectListUiType ui, int itemType, int itemIndex, ItemInfo? except, Action<ItemInfo?, PartnerItemPair?> didOk)
    {
        this.itemType = itemType;
        this.itemIndex = itemIndex;
        reinforceItemInfo = except;
        this.didOk = didOk;
        bool isReinforce = ui == PopupHaveItemSelectListUiType.itemReinforce;
        _title.Text = isReinforce
            ? CV_Localization.GetText("Reinforce_Title", eTextCategory.Reinforce)
            : CV_Localization.GetText("Itemtrade_TargetItem", eTextCategory.Itemtrade);
        _guide.Text = isReinforce
            ? CV_Localization.GetText("Reinforce_Guide", eTextCategory.Reinforce)
            : CV_Localization.GetText("Itemtrade_Guide", eTextCategory.Itemtrade);
        SetRefresh();
    }

    public void SetRefresh()
    {
        // Gear fills the first half of a Thing, other types the second. Only the gear branch
        // leaves out the item to be reinforced; with null there, no copy drops out.
        HaveItemSelectListUnit.Thing[] things = ItemRules.IsGear(itemType)
            ? [.. GameIoc.InventoryViewModel.GetHaveItemList(itemIndex)
                .Where(item => item != reinforceItemInfo)
                .Select(item => new HaveItemSelectListUnit.Thing(item, null))]
            : [.. GameIoc.PartnerViewModel.GetPartnerItems(itemIndex).Select(entry => new HaveItemSelectListUnit.Thing(null, entry))];
        _list.Show(things);
        _empty.Active = things.Length == 0;
    }

    void OnPick(object picked)
    {
        var (item, partnerItem) = (HaveItemSelectListUnit.Thing)picked;
        CV_Sound.Instance.PlayUiButtonSound();
        // Equipped gear is not handed over: the popup stays open and didOk isn't called. After a
        // change on the card, SetRefresh builds the list anew.
        if (item is { isEquipment: true })
            FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo)
                .Open(item, eCommonItemInfo_ButtonType.ItemTradeEquippedItem, SetRefresh);
        else
        {
            FlowNavigationHelper.Pop(this);
            // One of the two arguments is null. Need.Choose stores both, so a new pick also clears
            // an earlier one of the other kind.
            didOk(item, partnerItem);
        }
    }

    /// <summary>
    /// Closes without calling didOk, so what the caller had picked before stays.
    /// </summary>
    void OnBtnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        foreach (int id in new[] { 1, 2, 3 })
            GameIoc.InventoryViewModel.AddItem(new() { idx = id, item_idx = 1002, durability = 20 * id, reinforce = id - 1, is_equip = id == 1 }, 0);
        Open(PopupHaveItemSelectListUiType.itemReinforce, 1, 1002, null, (_, _) => { });
    }
}

public sealed class HaveItemSelectListUnit : Cell<HaveItemSelectListUnit.Thing>
{
    public sealed record Thing(ItemInfo? Item, PartnerItemPair? PartnerItem);

    readonly ItemSlot _slot;
    readonly Label _name, _durability;
    readonly Widget btnSelect, equippedObj;

    protected override void Show(Thing thing)
    {
        var (item, partnerItem) = thing;
        // Without an item the partner item must be there, which the ! relies on; SetRefresh fills
        // one of the two.
        int index = item?.itemIndex ?? partnerItem!.Record.Index;
        if (item != null) _slot.Show(item);
        else _slot.Show(index);
        _name.Text = ItemLook.Of(index).Name;
        // The pattern also fails on a null item, so partner items and things with a maximum of 0
        // get an empty label.
        _durability.Text = item is { maxDurability: > 0 }
            ? $"{CV_Localization.GetText("Item_Durability", eTextCategory.Item)} {item.durability}/{item.maxDurability}"
            : "";
        equippedObj.Active = item is { isEquipment: true };
        btnSelect.Active = !equippedObj.Active;
    }

    public override void ShowSample() => Shown = new(new() { itemIndex = 1002, durability = 30, maxDurability = 100 }, null);
}

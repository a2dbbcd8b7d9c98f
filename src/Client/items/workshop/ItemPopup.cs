/*
 * Holds what popups about a single item share. Show reads the item and where it was opened from,
 * then calls the virtual Fill; an override calls base.Fill first, as that sets Item. Cancelling,
 * by button or back key, pops the popup and sends a message to the game screen or the inventory.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A popup that does something with one item, such as selling it. Cancelling it leads back to the item's card.</summary>
public abstract class ItemPopup : PopupViewController
{
    readonly ItemSlot _slot;
    readonly Label _name;

    bool _isFromInGame;

    protected ItemInfo Item { get; private set; } = null!;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        // May be left out and is then false, which leads back to the inventory.
        _isFromInGame = parameters.GetValueOrDefault<bool>("from_ingame");
        Fill(parameters.GetValue<ItemInfo>("item_info")!);
    }

    protected virtual void Fill(ItemInfo item)
    {
        Item = item;
        _slot.Show(item);
        _name.Text = ItemLook.Of(item.itemIndex).Name;
    }

    protected void OnBtnCancel()
    {
        FlowNavigationHelper.Pop(this);
        if (_isFromInGame) GameMessenger.Instance.Send(new LW_InGame_Ui.SelectItemMessage());
        else GameMessenger.Instance.Send(new Inventory_Ui.SelectItemMessage());
    }

    public override void OnBackKey() => OnBtnCancel();

    public override void ShowSample() => Fill(new()
    {
        itemIndex = 1006, itemType = 1, itemRarity = 2, durability = 37, maxDurability = 180, reinforceCount = 2, reinforceType = 2
    });
}

/*
 * Lists the offered items, equips them on request and then lists the same items again, this time
 * beside what they replaced. Open keeps the offer in items, OnBtnEquip sends it to GearRequests,
 * and the callback swaps the list, the text and the two buttons. Each row is a
 * QuickEquipmentItemListUnit, which takes an Offer without Before as a plain suggestion and one
 * with Before as a comparison.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Offers better gear than what is equipped, and shows the difference once the player has changed.</summary>
public sealed class Popup_QuickEquipment : PopupViewController
{
    readonly ScrollList _items;
    readonly Button _equip, _ok;
    readonly Label textInfo;

    ItemInfo?[] items = [];

    /// <summary>Each of the four places holds the better item for one kind of gear, or null.</summary>
    public void Open(ItemInfo?[] items)
    {
        this.items = items;
        (_equip.Active, _ok.Active) = (true, false);
        textInfo.Text = CV_Localization.GetText("Popup_ImmediateMount_Info", eTextCategory.Popup);
        List([.. items.OfType<ItemInfo>().Select(item => new QuickEquipmentItemListUnit.Offer(item))]);
    }

    void List(QuickEquipmentItemListUnit.Offer[] offers)
    {
        const float rowHeight = 132;
        // The list grows with its rows, so three offers make it 3 * 132 = 396 high. Empty places
        // were dropped before and take no room.
        _items.Size = new(0, offers.Length * rowHeight);
        _items.Show(offers);
    }

    void OnBtnEquip()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Has to be built before the request. Once the gear is changed, GetEquipItemByType would
        // return the new item, and each row would compare it with itself. A kind with nothing
        // equipped gets a null Before and shows no comparison.
        QuickEquipmentItemListUnit.Offer[] results =
        [
            .. items.OfType<ItemInfo>()
                .Select(item => new QuickEquipmentItemListUnit.Offer(item, GameIoc.InventoryViewModel.GetEquipItemByType(item.itemType))),
        ];
        GearRequests.Equip(items, () =>
        {
            List(results);
            (_equip.Active, _ok.Active) = (false, true);
            textInfo.Text = CV_Localization.GetText("Item_Equipped", eTextCategory.Item);
        });
    }

    void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    public override void ShowSample() => Open(
    [
        new() { itemIndex = 1006, itemType = 1, reinforceCount = 2 }, null,
        new() { itemIndex = 3004, itemType = 3 }, new() { itemIndex = 4005, itemType = 4 },
    ]);
}

public sealed class QuickEquipmentItemListUnit : Cell<QuickEquipmentItemListUnit.Offer>
{
    /// <summary>Before is the item that was replaced. It is null as long as the new one is only offered.</summary>
    public sealed record Offer(ItemInfo Item, ItemInfo? Before = null);

    readonly ItemSlot _slot;
    readonly Label textName, textAbilityName, textAbilityBefore, textAbilityAfter;
    readonly Widget _arrow;

    protected override void Show(Offer offer)
    {
        _slot.Show(offer.Item);
        textName.Text = ItemLook.Of(offer.Item.itemIndex).Name;
        (textAbilityName.Text, textAbilityAfter.Text) = MainAbility(offer.Item);
        textAbilityBefore.Active = _arrow.Active = offer.Before != null;
        if (offer.Before != null) textAbilityBefore.Text = MainAbility(offer.Before).Value;
    }

    static (string Name, string Value) MainAbility(ItemInfo item)
    {
        var (name, value, unit) = CV_DataManager.Instance.itemData.GetMainAbility(item.itemType, item.itemIndex, item.reinforceCount);
        // The format keeps at most one decimal and drops a trailing zero: 12.34 becomes 12.3, and
        // 12.0 becomes 12.
        return (name, Numbers.Write($"{value:#.#}{unit}"));
    }

    public override void ShowSample() => Shown = new(new() { itemIndex = 1006, itemType = 1 }, new() { itemIndex = 1002, itemType = 1 });
}

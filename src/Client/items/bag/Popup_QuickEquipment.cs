using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Offers better gear than the player wears, and then tells what it has brought.
public sealed class Popup_QuickEquipment : PopupViewController
{
    readonly ScrollList _items;
    readonly Button _equip, _ok;
    readonly Label textInfo;

    ItemInfo?[] items = [];

    // One item for each kind of gear, or none.
    public void Open(ItemInfo?[] items)
    {
        this.items = items;
        (_equip.Active, _ok.Active) = (true, false);
        textInfo.Text = CV_Localization.GetText("Popup_ImmediateMount_Info", eTextCategory.Popup);
        List([.. items.OfType<ItemInfo>().Select(Compare)]);
    }

    void List(QuickEquipmentItemListUnit.Offer[] offers)
    {
        const float rowHeight = 132;
        _items.Size = new(0, offers.Length * rowHeight);
        _items.Show(offers);
    }

    static QuickEquipmentItemListUnit.Offer Compare(ItemInfo item)
    {
        var rules = CV_DataManager.Instance.itemData;
        var main = rules.GetItemAbilityType(eItemAbilityMainSubType.Main, item.itemType);
        string Shown(float value) => rules.GetDisplayAbility(main, value);
        return new(item, CV_Localization.GetAbilityName(main), Shown(GameIoc.InventoryViewModel.GetEquipItemAbility(item.itemType, main)),
            Shown(GameIoc.InventoryViewModel.GetHaveItemAbility(item, main)));
    }

    void OnBtnEquip()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GearRequests.Equip(items, () =>
        {
            (_equip.Active, _ok.Active) = (false, true);
            textInfo.Text = CV_Localization.GetText("Item_Equipped", eTextCategory.Item);
        });
    }

    void OnBtnClose()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    public override void ShowSample() => Open([new() { itemIndex = 1006, itemType = 1, reinforceCount = 2 }, null, new() { itemIndex = 3004, itemType = 3 }, new() { itemIndex = 4005, itemType = 4 }]);
}

public sealed class QuickEquipmentItemListUnit : Cell<QuickEquipmentItemListUnit.Offer>
{
    public sealed record Offer(ItemInfo Item, string Ability, string Before, string After);

    readonly ItemSlot _slot;
    readonly Label textName, textAbilityName, textAbilityBefore, textAbilityAfter;

    protected override void Show(Offer offer)
    {
        _slot.Show(offer.Item);
        textName.Text = ItemLook.Of(offer.Item.itemIndex).Name;
        (textAbilityName.Text, textAbilityBefore.Text, textAbilityAfter.Text) = (offer.Ability, offer.Before, offer.After);
    }

    public override void ShowSample() => Show(new(new() { itemIndex = 1006 }, CV_Localization.GetAbilityName(eAbilityType.Atk), "40", "140"));
}

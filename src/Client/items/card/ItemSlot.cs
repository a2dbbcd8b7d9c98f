using Brinecast.Engine;

namespace Brinecast.Client;

// A thing in the frame of its rarity, with its tier, its reinforcement and how many there are. A tap opens its card.
public sealed class ItemSlot : View
{
    readonly Button _frame;
    readonly Picture _icon;
    readonly Widget _set;
    readonly Label _tier, _reinforce, _count;

    int _index, _amount;
    ItemInfo? _owned;

    public string CountSign { get; set; } = "";          // stands before the count

    // A count of 0 isn't written.
    public void Show(int index, int count = 0, int reinforce = 0)
    {
        var look = ItemLook.Of(index);
        (_index, _amount, _owned) = (index, count, null);
        (_frame.Frame, _frame.Touchable, _icon.Source) = ($"rarity-{look.Rarity + 1}", look.HasCard, look.Picture);
        (_tier.Text, _reinforce.Text, _count.Text) = ($"T{look.Tier}", $"+{reinforce}", count > 0 ? $"{CountSign}{count}" : "");
        (_tier.Parent!.Active, _reinforce.Parent!.Active, _set.Active) = (look.Tier > 0, reinforce > 0, false);
    }

    public void Show(ItemInfo item)
    {
        Show(item.itemIndex, item.stack > 0 ? item.haveCount : 0, item.reinforceCount);
        (_owned, _set.Active) = (item, item.isEquipment && CV_DataManager.Instance.itemData.CheckItemSet(item.itemSetType));
    }

    public void OpenCard()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var card = FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo);
        if (_owned != null) card.Open(_owned);
        else card.OpenGainItem(_index, _amount);
    }

    public override void ShowSample() => Show(1006, 3, 2);
}

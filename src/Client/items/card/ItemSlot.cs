using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A thing in the frame of its rarity, with its tier, its reinforcement and how many there are. A tap opens its card.</summary>
public sealed class ItemSlot : View
{
    readonly Button _frame;
    readonly Picture _icon;
    readonly Widget _set;
    readonly Label _tier, _reinforce, _count;

    int _index, _amount;
    ItemInfo? _owned;

    public string CountSign { get; set; } = "";          // stands before the count

    /// <summary>A count of 0 isn't written.</summary>
    public void Show(int index, int count = 0, int reinforce = 0)
    {
        var look = ItemLook.Of(index);
        _index = index;
        _amount = count;
        _owned = null;
        _frame.Frame = $"rarity-{look.Rarity + 1}";
        _frame.Touchable = look.HasCard;
        _icon.Source = look.Picture;
        _tier.Text = $"T{look.Tier}";
        _reinforce.Text = $"+{reinforce}";
        _count.Text = count > 0 ? $"{CountSign}{count}" : "";
        _tier.Parent!.Active = look.Tier > 0;
        _reinforce.Parent!.Active = reinforce > 0;
        _set.Active = false;
    }

    public void Show(ItemInfo item)
    {
        Show(item.itemIndex, item.stack > 0 ? item.haveCount : 0, item.reinforceCount);
        _owned = item;
        _set.Active = item.isEquipment && CV_DataManager.Instance.itemData.CheckItemSet(item.itemSetType);
    }

    /// <summary>Shows one thing in each slot, and hides the slots that are left over.</summary>
    public static void ShowAll(List<ItemSlot> slots, List<ItemAmount> things)
    {
        foreach (var (i, slot) in slots.Index())
        {
            slot.Active = i < things.Count;
            if (slot.Active) slot.Show(things[i].Index, things[i].Count);
        }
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

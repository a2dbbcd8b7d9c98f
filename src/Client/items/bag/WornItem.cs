/*
 * Draws one place of the player's equipment from the item that InventoryViewModel has for Type.
 * Refresh reads everything anew and keeps no copy of the item, so it has to be called again after
 * Type or the equipment has changed. A tap only passes Type on to Pick.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>What the player has equipped of one kind, and how long it will last.</summary>
public class WornItem : View
{
    readonly Panel _frame;
    readonly Picture _icon;
    readonly Label _wear;
    readonly Widget? _set;
    readonly Label? _reinforce;

    public eItemType Type { get; set; } = eItemType.Rod;
    public Action<int>? Pick { get; set; }

    public void Refresh()
    {
        var item = GameIoc.InventoryViewModel.GetEquipItemByType((int)Type);
        bool isGear = ItemRules.IsGear((int)Type);
        (_icon.Source, _icon.Alpha) = item == null
            ? (ResourceHelper.DefaultEquipIconSpriteName(Type), 0.4f)
            : (ResourceHelper.ItemSpriteName(item.itemIndex), 1);
        // Frame names count from 1, so rarity 0 takes rarity-1. An empty gear place takes rarity-1
        // too, other empty places the round glass.
        _frame.Frame = isGear || item != null ? $"rarity-{(item?.itemRarity ?? 0) + 1}" : "round-glass";
        // The pattern also fails for null, so an empty place has no text.
        _wear.Text = item is not { maxDurability: > 0 } ? ""
            : isGear ? $"<color={ColourOf(item.durability)}>{item.durability}</color>/{item.maxDurability}"
            : $"x<color={ColourOf(item.durability)}>{item.durability}</color>";
        _set?.Active = CV_DataManager.Instance.itemData.CheckEquipItemSet((int)Type);
        _reinforce?.Text = $"+{item?.reinforceCount}";
        _reinforce?.Parent!.Active = item is { reinforceCount: > 0 };
    }

    static string ColourOf(int durability) => durability switch { 0 => "rose", <= 3 => "orange", _ => "white" };

    void OnTap() => Pick?.Invoke((int)Type);

    public override void ShowSample() => Refresh();
}

/// <summary>The same for a capsule, with a smaller layout.</summary>
public sealed class WornCapsule : WornItem;

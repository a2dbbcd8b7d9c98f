/*
 * Fills a list cell with the name, count, picture and frame of one drop. The drop carries only an
 * index and a count, so Describe finds out which table the index belongs to and Show writes the
 * result.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// One thing that came up with the fish.
public sealed class LandingRewardListUnit : Cell<LandingDropItemInfo>
{
    readonly Panel itemBg;
    readonly Picture icon;
    readonly Label textItemCount, textItemName;

    protected override void Show(LandingDropItemInfo drop)
    {
        var (name, picture, rarity) = Describe(drop.dropItemIndex);
        (textItemName.Text, textItemCount.Text, icon.Source) = (name, $"{drop.dropItemCount}", picture);
        // Rarity counts from zero while the frame names count from one, so rarity 0 takes
        // "rarity-1". Null takes the plain card.
        itemBg.Frame = rarity is { } known ? $"rarity-{known + 1}" : "card";
    }

    // Only items have a rarity.
    static (string Name, string Picture, int? Rarity) Describe(int index)
    {
        var tables = TableData.Instance;
        // The first match wins, so a mission item is recognised before the other kinds are tried.
        if (tables.GetMissionItem(index) is { } missionItem) return (missionItem.GetName(), ResourceHelper.ItemSpriteName(index), null);
        if ((eConsumeItem)index is eConsumeItem.Hook or eConsumeItem.Coin or eConsumeItem.Coral or eConsumeItem.Pearl) return (ResourceHelper.ItemName(0, index), ResourceHelper.ItemSpriteName(index), null);
        if (ResourceHelper.IsPartnerItemFromIndex(index)) return (tables.GetPartnerItem(index)?.GetName() ?? "", ResourceHelper.PartnerItemSpriteName(index), tables.GetPartnerItem(index)?.Rarity);
        // An index that the item table lacks ends here with an empty name and no rarity.
        return (tables.GetItem(index)?.GetName() ?? "", ResourceHelper.ItemSpriteName(index), tables.GetItem(index)?.Rarity);
    }
}

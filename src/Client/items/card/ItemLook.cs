
namespace Brinecast.Client;

// How a thing looks, whichever table it stands in.
public readonly record struct ItemLook(string Name, string Picture, int Rarity = 0, int Tier = 0, bool HasCard = true)
{
    public static ItemLook Of(int index)
    {
        var tables = TableData.Instance;
        if (tables.GetMissionItem(index) is { } missionItem) return new(missionItem.GetName(), ResourceHelper.ItemSpriteName(index), HasCard: false);
        if (tables.GetItem(index) is { } item) return new(ResourceHelper.ItemName(item.ItemType, index), ResourceHelper.ItemSpriteName(index), item.Rarity, item.TierMatch);
        if (tables.GetPartnerItem(index) is { } partnerItem) return new(partnerItem.GetName(), ResourceHelper.PartnerItemSpriteName(index), partnerItem.Rarity);
        return new("", "", HasCard: false);
    }
}

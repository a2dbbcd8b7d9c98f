namespace Brinecast.Client;

/// <summary>How a thing looks, whichever table it stands in. HasCard is false for what can't be opened as an item card.</summary>
public readonly record struct ItemLook(string Name, string Picture, int Rarity = 0, int Tier = 0, int Level = 0, bool HasCard = true)
{
    /// <summary>"" for what has no level.</summary>
    public string LevelText => Level > 0 ? CV_Localization.Format("OnlyEn_Lv.X", eTextCategory.OnlyEn, Level) : "";

    public static ItemLook Of(int index)
    {
        var tables = TableData.Instance;
        if (tables.GetMissionItem(index) is { } missionItem)
            return new(missionItem.GetName(), ResourceHelper.ItemSpriteName(index), HasCard: false);
        if (tables.GetItem(index) is { } item)
            return new(ResourceHelper.ItemName(item.ItemType, index), ResourceHelper.ItemSpriteName(index),
                item.Rarity, item.TierMatch, item.ItemLevel);
        if (tables.GetPartnerItem(index) is { } partnerItem)
            return new(partnerItem.GetName(), ResourceHelper.PartnerItemSpriteName(index), partnerItem.Rarity);
        return new("", "", HasCard: false);
    }
}

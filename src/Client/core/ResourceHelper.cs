using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// The names by which the game asks for pictures. A new item needs no code: its picture only has to be drawn under the name that it gets here.
/// </summary>
public static class ResourceHelper
{
    public static string ItemSpriteName(int itemIndex) => $"Item_{itemIndex}";
    public static string PartnerItemSpriteName(int itemIndex) => $"Partner_Item_{itemIndex}";
    public static string CoinShopSpriteName(int itemIndex) => $"CoinShop_{itemIndex}";
    public static string ShopBannerName(int category) => $"Texture/shop/img_banner_{category}";
    public static string ShopSpriteName(int itemIndex) => $"Shop_{itemIndex}";
    public static string TeckSpriteName(int tagIndex) => $"tag_{tagIndex}";
    public static string GetPartnerPassiveSkillName(int index) => $"Partner_Passive_{index}";
    public static string GetPartnerActiveSkillName(int index) => $"Partner_Active_{index}";
    public static string GetPartnerActiveSkillBuffName(int index) => $"Partner_ActiveBuff_{index}";
    public static string GetPartnerAutoSkillName(int index) => $"Partner_Auto_{index}";
    public static string GetPartnerAutoSkillBuffName(int index) => $"Partner_AutoBuff_{index}";
    public static string GetPartnerBuffName(int index) => $"Partner_Buff_{index}";
    public static string GetPartnerFishBowlName(int index) => $"Partner_FishBowl_{index}";
    public static string GetMapSmallName(int stageIndex) => $"MapSmall_{stageIndex}";

    public static string WatchName(int watchIndex) => $"Watch_{watchIndex}";

    public static string GradeTitleName(int gradeLevel) =>
        $"grade_contents_{TableData.Instance.UserGradeModelMatch.LastOrDefault(match => match.UsergradeLv <= gradeLevel)?.Index ?? 1}";

    /// <summary>The flag for the country of a player or of a water, or "" for a text that is no country: other players may send any text.</summary>
    public static string FlagName(string? country) =>
        VillagerFace.FlagOf(country) is { Length: > 0 } code && code.All(char.IsAsciiLetter) ? $"Icon/flag/{code.ToLowerInvariant()}" : "";

    public static string ItemSpriteName(int itemType, int itemIndex) =>
        IsInItemTable(itemType) ? ItemSpriteName(itemIndex)
        : IsPartnerItemType(itemType) ? PartnerItemSpriteName(itemIndex)
        : "";

    /// <summary>What an empty slot of gear shows.</summary>
    public static string DefaultEquipIconSpriteName(CV_Enum.eItemType itemType) =>
        itemType is >= CV_Enum.eItemType.CoinCapsule and <= CV_Enum.eItemType.DamageCapsule ? "Item_Capsule" : $"Item_{itemType}";

    /// <summary>The name that the player reads, or "" for an item that is in no table.</summary>
    public static string ItemName(int itemType, int itemIndex) =>
        IsCurrencyItemType(itemType) ? CV_Localization.GetTextCommon($"Common_ConsumeItemName_{itemIndex}")
        : IsInItemTable(itemType) ? tb_Item.Manager.GetItemByIndex(itemIndex)?.GetName() ?? ""
        : IsPartnerItemType(itemType) ? tb_PartnerItem.Manager.GetItemByIndex(itemIndex)?.GetName() ?? "" : "";

    public static string GetPartnerTexture(CV_Enum.ePartnerTexture kind, int index, int emotion = 0) => kind switch
    {
        CV_Enum.ePartnerTexture.PartnerBig => $"Icon/storyMission/storyCharacter_{index}",
        CV_Enum.ePartnerTexture.PartnerSmall => $"Icon/partner/ThumbnailSmall/PartnerThumbnail_Small_{index}" + (emotion == 0 ? "" : $"_{emotion}"),
        _ => ""
    };

    public static bool IsCurrencyItemType(int itemType) => itemType == (int)CV_Enum.eItemType.ConsumeItem;
    public static bool IsPartnerItemType(int itemType) => itemType is >= CV_Define.MIN_PARTNER_ITEM_TYPE and <= (int)CV_Enum.eItemType.Partner_Hair;

    static bool IsInItemTable(int itemType) => itemType is <= (int)CV_Enum.eItemType.Partner_Rod or (int)CV_Enum.eItemType.SupplyBox;
}

/*
 * Works out from the tables and some enums which pictures their rows call for, and returns the
 * names in seven groups. Many names come from ResourceHelper, while others are put together here
 * from a path and an index, such as those of trophies, rarities and story characters; if such a
 * path changes, it has to change here too. Speakers collects the characters on both sides of the
 * story lines and those who explain missions, and the "partners" group takes the ones with a
 * portrait. Only names are made: nothing here loads a picture or checks that it exists.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Lists every picture that the game asks for because of a row in a table, by kind. Whoever adds such a row needs its picture.</summary>
public static class PictureNames
{
    /// <summary>
    /// Fills the arrays at once, so later changes to the tables don't show in a result. Names
    /// aren't made unique: two waters with the same flag give its name twice. The filters drop
    /// values that stand for no picture, and their limits differ: consumable kinds, product tags
    /// and fish events must be above 0, while a rarity of 0 counts and gives bg_0, frame_0 and
    /// grade_0. The range from Rod to DamageCapsule goes by the numbers of eItemType, so a type
    /// numbered between them is included too. Each partner gets three small pictures, for moods 0
    /// to 2.
    /// </summary>
    public static Dictionary<string, string[]> Of(TableSet tables) => new()
    {
        ["things"] = [.. Enum.GetValues<eConsumeItem>().Where(kind => kind > 0).Select(kind => ResourceHelper.ItemSpriteName((int)kind)),
            .. tables.Item.Select(row => ResourceHelper.ItemSpriteName(row.Index)),
            .. tables.MissionItem.Select(row => ResourceHelper.ItemSpriteName(row.Index)),
            .. Enum.GetValues<eItemType>()
                .Where(type => type is >= eItemType.Rod and <= eItemType.DamageCapsule)
                .Select(ResourceHelper.DefaultEquipIconSpriteName)],
        ["partners"] = [.. tables.PartnerItem.Select(row => ResourceHelper.PartnerItemSpriteName(row.Index)),
            .. tables.PartnerSkillPassive.Select(row => ResourceHelper.GetPartnerPassiveSkillName(row.SkillId)),
            .. tables.PartnerSkillActive.Select(row => ResourceHelper.GetPartnerActiveSkillName(row.SkillId)),
            .. tables.PartnerSkillActiveBuff.Select(row => ResourceHelper.GetPartnerActiveSkillBuffName(row.SkillId)),
            .. tables.PartnerSkillAuto.Select(row => ResourceHelper.GetPartnerAutoSkillName(row.SkillId)),
            .. tables.PartnerSkillAutoBuff.Select(row => ResourceHelper.GetPartnerAutoSkillBuffName(row.SkillId)),
            .. tables.PartnerCheer.Select(row => ResourceHelper.GetPartnerBuffName(row.CheerId)),
            .. tables.PartnerFishBowl.Select(row => ResourceHelper.GetPartnerFishBowlName(row.ResourceId)),
            .. tables.Partner.SelectMany(row => new[]
                { $"Icon/partner/btn/Partner_Btn_{row.Index}", ResourceHelper.GetPartnerTexture(ePartnerTexture.PartnerBig, row.Index) }),
            .. tables.Partner.SelectMany(row => Enumerable.Range(0, 3)
                .Select(mood => ResourceHelper.GetPartnerTexture(ePartnerTexture.PartnerSmall, row.Index, mood))),
            .. Speakers(tables)
                .Where(speaker => speaker.HasPortrait)
                .Select(speaker => $"Icon/storyMission/storyCharacter_{speaker.Npc}_{speaker.Face}")],
        ["shop"] = [.. tables.ShopCategory.Select(row => ResourceHelper.ShopBannerName(row.Index)),
            .. tables.ProductList.Select(row => ResourceHelper.ShopSpriteName(row.Index)),
            .. tables.ProductList.Select(row => row.ProductTack).Where(tag => tag > 0).Select(ResourceHelper.TeckSpriteName),
            .. tables.ProductList.Where(row => ResourceHelper.IsCurrencyItemType(row.ItemType))
                .Select(row => ResourceHelper.CoinShopSpriteName(row.ItemIndex))],
        ["fishes"] = [.. tables.Fish.Select(row => row.Code)],
        ["waters"] = [.. tables.Stage.SelectMany(row => new[] { ResourceHelper.GetMapSmallName(row.Index), ResourceHelper.FlagName(row.Flag) })],
        ["honours"] = [.. Enum.GetValues<eItemRarity>().Where(rarity => rarity >= 0)
            .SelectMany(rarity => new[] { "bg", "frame", "grade" }.Select(part => $"Icon/itemRarity/{part}/{part}_{(int)rarity}")),
            .. tables.UserGradeModelMatch.SelectMany(row => new[]
                { ResourceHelper.WatchName(row.Index), $"Icon/myProfile/grade_contents_{row.Index}" }),
            .. tables.Mastercup.Select(row => $"Icon/trophy/icon_trophy_{row.MastercupType}")],
        ["signs"] = [.. Enum.GetValues<eFishEventType>().Where(kind => kind > 0).Select(kind => $"fishEvent_{(int)kind}"),
            .. tables.StatusEffectDef.Select(row => $"fishStatus_{row.StatusEffectType}"),
            .. tables.FishTank.Select(row => $"fishTankList_{row.Index}")],
    };

    // Who takes part in the missions' stories, and who explains a mission.
    static IEnumerable<StorySpeaker> Speakers(TableSet tables) =>
    [
        .. tables.MissionStageStory.Select(MissionStoryData.Read)
            .Concat(tables.MissionSuddenStory.Select(MissionStoryData.Read))
            .SelectMany(story => new[] { story.Line.Left, story.Line.Right }),
        .. tables.MissionStage.Select(row => new StorySpeaker(row.MissionInfoImgId)),
        .. tables.MissionSudden.Select(row => new StorySpeaker(row.MissionInfoImgId)),
    ];
}

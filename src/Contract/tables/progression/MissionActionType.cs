/*
 * Gives a fixed number to each kind of action that a mission can count. Table rows hold these
 * numbers as plain ints: tb_MissionGroup.ActionIndex picks the action, and the group's two Attr
 * values narrow it down. tb_UserGradeExpList names an action as well, there as text. Since rows
 * refer to the numbers, a new member has to take a free one, and renumbering an old one would
 * change what existing rows count.
 */
namespace Brinecast.Contract;

/// <summary>
/// What a mission counts. Each name has a subject, a verb, an object and its qualifiers. With "Certain" the group's Attr1Value is the index of the
/// stage, fish, partner or mission item; with "RarityEq" (exactly) and "RarityGte" (at least) Attr2Value is the rarity.
/// </summary>
public enum MissionActionType
{
    /// <summary>
    /// No member is 0, so an ActionIndex left at zero matches none of these names; the explicit
    /// "nothing" is 1.
    /// </summary>
    NoneNoneNoneNoneNone = 1, UserLevelNoneNoneNoneNone = 2, UserGradeNoneNoneNoneNone = 3, InventoryExtendNoneNoneNoneNone = 4,

    /// <summary>
    /// The stage pairs put "Any" on the odd number and "Certain" on the next even one, as in 21 and
    /// 22. Number 27 has no partner for a certain stage.
    /// </summary>
    StagePlayStageAnyNoneNone = 21, StagePlayStageCertainNoneNone = 22, StageRetryStageAnyNoneNone = 23, StageRetryStageCertainNoneNone = 24,
    StageStar3ClearStageAnyNoneNone = 25, StageStar3ClearStageCertainNoneNone = 26, StageRadarUseStageAnyNoneNone = 27,

    /// <summary>
    /// Fish actions start a new block every twenty numbers: caught at 41, sold at 61, put at 81,
    /// presented at 101. The offset in the block gives the object: +2 an exact rarity, +6 a boss,
    /// +8 a Pradator. So 81 + 6 = 87 is FishPutBossAnyNoneNone.
    /// </summary>
    FishCaughtFishAnyNoneNone = 41, FishCaughtFishCertainNoneNone = 42, FishCaughtFishAnyFishRarityEq = 43, FishCaughtFishAnyFishRarityGte = 44,
    FishCaughtBossAnyNoneNone = 47, FishCaughtPradatorAnyNoneNone = 49, FishSellFishAnyNoneNone = 61, FishSellFishCertainNoneNone = 62,
    FishSellFishAnyFishRarityEq = 63, FishSellBossAnyNoneNone = 67, FishSellPradatorAnyNoneNone = 69, FishPutFishAnyNoneNone = 81,
    FishPutFishAnyFishRarityEq = 83, FishPutBossAnyNoneNone = 87, FishPutPradatorAnyNoneNone = 89, FishPresentFishAnyNoneNone = 101,
    FishPresentFishAnyFishRarityEq = 103, FishPresentBossAnyNoneNone = 107, FishPresentPradatorAnyNoneNone = 109,

    /// <summary>
    /// Item blocks are twenty apart too, counted from 121: +1 rod, +2 reel, +3 lure, +4 line, +7
    /// capsule, +9 material. Selling a reel is thus 141 + 2 = 143.
    /// </summary>
    ItemBuyToolAnyRodNoneNone = 122, ItemBuyToolAnyReelNoneNone = 123, ItemBuyToolAnyLureNoneNone = 124, ItemBuyToolAnyLineNoneNone = 125,
    ItemBuyItemAnyCapsuleNoneNone = 128, ItemBuyMaterialAnyNoneNone = 130, ItemSellToolAnyRodNoneNone = 142, ItemSellToolAnyReelNoneNone = 143,
    ItemSellToolAnyLureNoneNone = 144, ItemSellToolAnyLineNoneNone = 145, ItemSellItemAnyCapsuleNoneNone = 148, ItemSellMaterialAnyNoneNone = 150,
    ItemUseItemAnyCapsuleNoneNone = 168, ItemReinforeceToolAnyNoneNone = 181, ItemReinforeceToolAnyRodNoneNone = 182, ItemReinforeceToolAnyReelNoneNone = 183,
    ItemRepairToolAnyNoneNone = 201, ItemRepairToolAnyRodNoneNone = 202, ItemRepairToolAnyReelNoneNone = 203, ItemRepairToolAnyLureNoneNone = 204,
    ItemRepairToolAnyLineNoneNone = 205, ItemGetToolAnyNoneNone = 221, ItemGetToolAnyRodNoneNone = 222, ItemGetToolAnyReelNoneNone = 223,
    ItemGetToolAnyLureNoneNone = 224, ItemGetToolAnyLineNoneNone = 225, ItemGetMaterialAnyNoneNone = 230, ItemGetMissionitemCertainNoneNone = 232,
    /// <summary>
    /// Exchange breaks that pattern: 242 is taken by the rarity, so rod to line move up by one, to
    /// 243 through 246. Don't compute these from the other blocks.
    /// </summary>
    ItemExchangeToolAnyNoneNone = 241, ItemExchangeToolAnyRarityEq = 242, ItemExchangeToolAnyRodNoneNone = 243, ItemExchangeToolAnyReelNoneNone = 244,
    ItemExchangeToolAnyLureNoneNone = 245, ItemExchangeToolAnyLineNoneNone = 246,

    /// <summary>
    /// The order hook, coin, coral, pearl repeats for use, get and buy, twenty apart: coral is 263,
    /// 283 and 303.
    /// </summary>
    CurrencyUseHookAnyNoneNone = 261, CurrencyUseCoinAnyNoneNone = 262, CurrencyUseCoralAnyNoneNone = 263, CurrencyUsePearlAnyNoneNone = 264,
    CurrencyGetHookAnyNoneNone = 281, CurrencyGetCoinAnyNoneNone = 282, CurrencyGetCoralAnyNoneNone = 283, CurrencyGetPearlAnyNoneNone = 284,
    CurrencyBuyHookAnyNoneNone = 301, CurrencyBuyCoinAnyNoneNone = 302, CurrencyBuyCoralAnyNoneNone = 303, CurrencyBuyPearlAnyNoneNone = 304,

    AquariumBuyAquariumAnyNoneNone = 321, AquariumExtendAquariumAnyNoneNone = 323, AquariumMaxFishSellAquariumAnyNoneNone = 325,
    FriendCountFriendAnyNoneNone = 341, FriendPointSendFriendAnyNoneNone = 342,

    /// <summary>
    /// Here, too, odd numbers mean any partner and the even number after it a certain one.
    /// </summary>
    PartnerUnlockPartnerAnyNoneNone = 361, PartnerUnlockPartnerCertainNoneNone = 362, PartnerLevelPartnerAnyNoneNone = 363,
    PartnerLevelPartnerCertainNoneNone = 364, PartnerPassiveSkillLevelPartnerAnyNoneNone = 365, PartnerPassiveSkillLevelPartnerCertainNoneNone = 366,
    PartnerActiveSkillLevelPartnerAnyNoneNone = 367, PartnerActiveSkillLevelPartnerCertainNoneNone = 368, PartnerCheeringPartnerAnyNoneNone = 369,
    PartnerCheeringPartnerCertainNoneNone = 370, PartnerPresentPartnerAnyNoneNone = 371, PartnerPresentPartnerCertainNoneNone = 372,
    PartnerBowlRewardPartnerAnyNoneNone = 373, PartnerBowlRewardPartnerCertainNoneNone = 374, PartnerFishingPlayPartnerAnyNoneNone = 377,
    PartnerFishingPlayPartnerCertainNoneNone = 378,

    ContestPlayContestAnyNoneNone = 401, CollectionStageCompleteStageAllNoneNone = 421, CollectionRarityCompleteRarityAllNoneNone = 424,
    ContentsTutorialTutorialAnyNoneNone = 426,
}

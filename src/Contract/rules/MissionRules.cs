/*
 * Works out what a mission counts, what it pays and what its name has to mention. Row finds the
 * mission in the table of its type and reduces the row to a MissionRow, so that callers needn't
 * care which of the four tables it came from. DeedOf splits a mission's action into the general
 * deed and the kind that narrows it. SubjectOf settles some actions itself and derives the others
 * from DeedOf, so a change to DeedOf can also change what a mission's name mentions. Nothing is
 * kept between calls.
 */
using static Brinecast.Contract.MissionActionType;

namespace Brinecast.Contract;

/// <summary>
/// What a mission's name mentions besides a number: "Catch 3 Anchovies" mentions a fish. Attr1Value of the mission's group is the index of the
/// stage, fish, mission item or partner, and Attr2Value is the rarity. For a grade, the mission's TargetCount is the grade itself.
/// </summary>
public enum MissionSubject { None, Grade, Stage, Fish, Rarity, MissionItem, ItemRarity, Partner }

/// <summary>Which deeds of one sort a mission counts, such as any catch, or only that of a certain fish.</summary>
public enum MissionKind { Any, Certain, RarityIs, RarityFrom, Boss, Predator, Rod, Reel, Lure, Line }

/// <summary>What the four tables of missions have in common.</summary>
public sealed record MissionRow(int GroupIndex, int TargetCount, int[] RewardIndex, int[] RewardCount)
{
    /// <summary>
    /// Pairs the two arrays by position and stops at the end of the shorter one: indexes 6101 and
    /// 6201 with the single count 500 give only (6101, 500).
    /// </summary>
    public IEnumerable<(int Index, int Count)> Rewards => RewardIndex.Zip(RewardCount);
}

/// <summary>
/// An action without an arm of its own in DeedOf comes back unchanged with the kind Any. That is
/// right for general actions, but a narrowed one needs its arm, or it won't match the general deed
/// that is reported. FishCaughtBossAnyNoneNone, for example, becomes FishCaughtFishAnyNoneNone with
/// Boss, so one report of a catch can serve it along with missions for any fish.
/// </summary>
public static class MissionRules
{
    /// <summary>
    /// Mission holds its type as a plain number, so the enum is cast for the comparison; a number
    /// that the enum doesn't know is simply false for each of its names.
    /// </summary>
    public static bool Is(this Mission mission, eMissionType type) => mission.type == (int)type;
    /// <summary>
    /// The enum of the argument picks the overload: an eMissionStatus is compared with state, an
    /// eMissionType with type.
    /// </summary>
    public static bool Is(this Mission mission, eMissionStatus status) => mission.state == (int)status;

    /// <summary>What the tables say of a mission. Null when they don't have the mission, or the group that tells what it counts.</summary>
    public static MissionRow? Row(TableSet tables, Mission mission)
    {
        // An index is looked up only in the table of the mission's own type. The look-up is part
        // of each arm's condition, so a known type with an unknown index falls through to the last
        // arm and gives null, just like an unknown type. The four tables have row types of their
        // own, which is why the same columns are copied in four arms.
        MissionRow? known = (eMissionType)mission.type switch
        {
            eMissionType.Stage when tables.GetMissionStage(mission.mission_idx) is { } row =>
                new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
            eMissionType.Daily when tables.GetMissionDaily(mission.mission_idx) is { } row =>
                new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
            eMissionType.Achieve when tables.GetMissionAchieve(mission.mission_idx) is { } row =>
                new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
            eMissionType.Sudden when tables.GetMissionSudden(mission.mission_idx) is { } row =>
                new(row.GroupIndex, row.TargetCount, row.RewardIndex, row.RewardCount),
            _ => null,
        };
        // A row whose group is absent counts as unknown too, so whoever gets a result can rely on
        // its GroupIndex being in the same tables.
        return known != null && tables.GetMissionGroup(known.GroupIndex) != null ? known : null;
    }

    /// <summary>
    /// The outer arms must come first, as DeedOf would lead these actions elsewhere.
    /// ItemGetMissionitemCertainNoneNone has the kind Certain and would end as Partner,
    /// ItemExchangeToolAnyRarityEq would end as Rarity, and the grade, three-star and partner level
    /// actions have the kind Any and would end as None. In the inner switch the stage and fish arms
    /// precede the general Certain arm, which takes whatever is left for a partner; a new Certain
    /// deed about something else needs an arm above it. Boss, Predator and the gear kinds give
    /// None.
    /// </summary>
    public static MissionSubject SubjectOf(MissionActionType action) => action switch
    {
        UserGradeNoneNoneNoneNone => MissionSubject.Grade,
        ItemGetMissionitemCertainNoneNone => MissionSubject.MissionItem,
        ItemExchangeToolAnyRarityEq => MissionSubject.ItemRarity,
        StageStar3ClearStageCertainNoneNone => MissionSubject.Stage,
        PartnerUnlockPartnerCertainNoneNone or PartnerLevelPartnerCertainNoneNone
            or PartnerPassiveSkillLevelPartnerCertainNoneNone or PartnerActiveSkillLevelPartnerCertainNoneNone => MissionSubject.Partner,
        _ => DeedOf(action) switch
        {
            (StagePlayStageAnyNoneNone or StageRetryStageAnyNoneNone, MissionKind.Certain) => MissionSubject.Stage,
            (FishCaughtFishAnyNoneNone or FishSellFishAnyNoneNone, MissionKind.Certain) => MissionSubject.Fish,
            (_, MissionKind.Certain) => MissionSubject.Partner,
            (_, MissionKind.RarityIs or MissionKind.RarityFrom) => MissionSubject.Rarity,
            _ => MissionSubject.None,
        },
    };

    /// <summary>
    /// The server tells of a deed once, by its general action ("any fish"). For the action of a mission this gives that general one, and which of its
    /// deeds count.
    /// </summary>
    public static (MissionActionType Deed, MissionKind Kind) DeedOf(MissionActionType action) => action switch
    {
        StagePlayStageCertainNoneNone => (StagePlayStageAnyNoneNone, MissionKind.Certain),
        StageRetryStageCertainNoneNone => (StageRetryStageAnyNoneNone, MissionKind.Certain),

        FishCaughtFishCertainNoneNone => (FishCaughtFishAnyNoneNone, MissionKind.Certain),
        FishCaughtFishAnyFishRarityEq => (FishCaughtFishAnyNoneNone, MissionKind.RarityIs),
        FishCaughtFishAnyFishRarityGte => (FishCaughtFishAnyNoneNone, MissionKind.RarityFrom),
        FishCaughtBossAnyNoneNone => (FishCaughtFishAnyNoneNone, MissionKind.Boss),
        FishCaughtPradatorAnyNoneNone => (FishCaughtFishAnyNoneNone, MissionKind.Predator),
        FishSellFishCertainNoneNone => (FishSellFishAnyNoneNone, MissionKind.Certain),
        FishSellFishAnyFishRarityEq => (FishSellFishAnyNoneNone, MissionKind.RarityIs),
        FishSellBossAnyNoneNone => (FishSellFishAnyNoneNone, MissionKind.Boss),
        FishSellPradatorAnyNoneNone => (FishSellFishAnyNoneNone, MissionKind.Predator),
        FishPutFishAnyFishRarityEq => (FishPutFishAnyNoneNone, MissionKind.RarityIs),
        FishPutBossAnyNoneNone => (FishPutFishAnyNoneNone, MissionKind.Boss),
        FishPutPradatorAnyNoneNone => (FishPutFishAnyNoneNone, MissionKind.Predator),
        FishPresentFishAnyFishRarityEq => (FishPresentFishAnyNoneNone, MissionKind.RarityIs),
        FishPresentBossAnyNoneNone => (FishPresentFishAnyNoneNone, MissionKind.Boss),
        FishPresentPradatorAnyNoneNone => (FishPresentFishAnyNoneNone, MissionKind.Predator),

        ItemReinforeceToolAnyRodNoneNone => (ItemReinforeceToolAnyNoneNone, MissionKind.Rod),
        ItemReinforeceToolAnyReelNoneNone => (ItemReinforeceToolAnyNoneNone, MissionKind.Reel),
        ItemRepairToolAnyRodNoneNone => (ItemRepairToolAnyNoneNone, MissionKind.Rod),
        ItemRepairToolAnyReelNoneNone => (ItemRepairToolAnyNoneNone, MissionKind.Reel),
        ItemRepairToolAnyLureNoneNone => (ItemRepairToolAnyNoneNone, MissionKind.Lure),
        ItemRepairToolAnyLineNoneNone => (ItemRepairToolAnyNoneNone, MissionKind.Line),
        ItemGetToolAnyRodNoneNone => (ItemGetToolAnyNoneNone, MissionKind.Rod),
        ItemGetToolAnyReelNoneNone => (ItemGetToolAnyNoneNone, MissionKind.Reel),
        ItemGetToolAnyLureNoneNone => (ItemGetToolAnyNoneNone, MissionKind.Lure),
        ItemGetToolAnyLineNoneNone => (ItemGetToolAnyNoneNone, MissionKind.Line),
        ItemGetMissionitemCertainNoneNone => (ItemGetMissionitemCertainNoneNone, MissionKind.Certain),
        ItemExchangeToolAnyRarityEq => (ItemExchangeToolAnyNoneNone, MissionKind.RarityIs),
        ItemExchangeToolAnyRodNoneNone => (ItemExchangeToolAnyNoneNone, MissionKind.Rod),
        ItemExchangeToolAnyReelNoneNone => (ItemExchangeToolAnyNoneNone, MissionKind.Reel),
        ItemExchangeToolAnyLureNoneNone => (ItemExchangeToolAnyNoneNone, MissionKind.Lure),
        ItemExchangeToolAnyLineNoneNone => (ItemExchangeToolAnyNoneNone, MissionKind.Line),

        PartnerCheeringPartnerCertainNoneNone => (PartnerCheeringPartnerAnyNoneNone, MissionKind.Certain),
        PartnerPresentPartnerCertainNoneNone => (PartnerPresentPartnerAnyNoneNone, MissionKind.Certain),
        PartnerBowlRewardPartnerCertainNoneNone => (PartnerBowlRewardPartnerAnyNoneNone, MissionKind.Certain),
        PartnerFishingPlayPartnerCertainNoneNone => (PartnerFishingPlayPartnerAnyNoneNone, MissionKind.Certain),
        _ => (action, MissionKind.Any),
    };
}

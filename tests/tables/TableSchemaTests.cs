/*
 * Compares the tables that TableSet knows, and the number of columns TableReader finds in each
 * record type, with a list kept by hand. Both sides become texts such as "Help 3" and are sorted,
 * so the order of the list does not matter, while a table added, removed or renamed fails just as
 * a changed count does. The count is part of the format because the reader refuses a row with too
 * few or too many cells.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

public class TableSchemaTests
{
    // Servers and designers write tables, too. So a column more or less changes the format for them, and has to be changed here on purpose.
    const string CellCounts = """
        BasicAttendance 7, CharacterInfo 38, Collection 7, ContentsConnect 6, ContentstutorialContents 5, Contentsunlock 4, DailySupplies 6, Definedvalue 5,
        EventDef 5, EventAttendance 8, ExternalUrl 4, FinalPinCombo 4, FinalPinInfo 8, Fish 73, FishAddLength 5, FishEventCondition 8, FishEventGroup 5,
        FishEventGroupCondition 5, FishEventList 15, FishRarityRate 8, FishRarityRateSub 8, FishScale 5, FishTank 15, Global 3, GradeShop 9, Help 3,
        InventorySlot 6, Item 55, Itemattribute 5, ItemDrop 12, ItemReinforce 44, ItemSetOption 15, ItemTrade 34, LengthAddReward 8, Mastercup 14,
        MastercupReward 10, MastercupTime 9, MissionGroup 5, MissionStage 16, MissionDaily 13, MissionAchieve 10, MissionSudden 12, MissionSuddenFirstRate 4,
        MissionSuddenSecond 6, MissionPlatformAchieve 4, MissionItem 3, MissionStageStory 20, MissionSuddenStory 18, Partner 14, PartnerCheer 56,
        PartnerItem 49, PartnerSkillActive 62, PartnerSkillActiveBuff 13, PartnerSkillAuto 63, PartnerSkillAutoBuff 15, PartnerSkillPassive 56,
        PartnerStatus 45, PartnerFishing 5, PartnerInfo 4, PartnerFishBowl 9, PartnerFishBowlAdd 4, Partnerlevelupnoti 6, Parts 3, Pool 9, PredationInfo 12,
        RankReward 7, Retry 4, Shop 25, ShopCategory 6, TapCategory 9, SeparationCategory 5, ProductList 24, StackBoostInfo 4, Stage 18, StagePenality 9,
        StatusEffectDef 35, SupplyBox 4, TensionDamage 7, Tier 6, TutorialIntro 9, TutorialChapter 15, TutorialReward 6, UserGradeExpList 5,
        UserGradeLevel 5, UserGradeModelMatch 2
        """;

    [Fact]
    public void Every_table_has_the_columns_of_its_file()
    {
        var expected = CellCounts.Split(',').Select(entry => entry.Trim()).Order();
        var actual = new TableSet().All.Select(table => $"{table.Name} {TableReader.ColumnFields(table.RecordType).Length}").Order();
        Assert.Equal(expected, actual);
    }
}

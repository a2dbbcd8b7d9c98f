/*
 * Builds the game tables for the server's tests from short descriptions of rows, so that no table
 * files are needed. Text looks up the description of one table and lets TableSource.Generate make
 * the text of a table file from it. Read hands these texts to TableReader and returns a TableSet,
 * while Write puts the same texts into a folder as real files. ServerTest reads the set once into
 * a static field, so tests that don't override Tables share it. Tests such as ShopServerTests
 * repeat prices, limits and counts from here as expected results, so a changed row has to be
 * changed there too.
 */
using Brinecast.Content;
using Brinecast.Contract;

namespace Brinecast.Tests;

// Small tables for tests of the server, with round numbers. Stage 501 is open from the start, 502 needs level 5.
static class ServerTables
{
    /// <summary>
    /// Rows refer to each other by number, so follow a number through the tables before changing
    /// it. Product 105 sells item 5801, SupplyBox opens that item with DropIndex 20|21, and these
    /// are the RewardGroupType of rows in ItemDrop. Ranges in one row advance together:
    /// Index=311..321 with GroupIndex=14..24 makes mission 312 count group 15, which has
    /// ActionIndex 301. A value in a row goes before the one from "all": the coins of group 20 come
    /// by the hundred, though "all" says 1. A table's name here must be the name of its file
    /// without the ending, or its rows are never looked up.
    /// </summary>
    static readonly (string Table, string Source)[] Sources =
    [
        ("CharacterInfo", "Index=1..50 Level=1..50 Exp=100 TotalExp=sum(Exp) MaxFishingHook=20"),
        ("Definedvalue", """
            Index=1 Field1=6201 Field2=30
            Index=2 Field1=6201 Field2=7
            Index=4 Field2=1
            Index=5 Field2=5
            Index=16 Field1=6201 Field2=10
            Index=18 Field1=600
            Index=20 Field1=6201 Field2=5 Field3=2
            """),
        ("Global", "Index=55 DefaultValue=30"),
        ("InventorySlot", "Index=1 DefaultSlotCount=30 MaxSlotCount=40 AddSlotCount=5|5 CostIndex=6101|6101 Cost=100|150"),
        ("Tier", "all StagePenaltyLevel=40\nIndex=1 UnlockLv=1\nIndex=2 UnlockLv=5 UnlockCostIndex=6201 UnlockCostCount=40"),
        ("Stage", "columns Index FishIndex TierMatch CostHook\n501 1|2|3 1 1 RewardIndex=6301 RewardCount=5\n502 1 2 1\n500 1 1 0\n503 1|2|5 1 2"),
        ("StagePenality", "Index=1 MinLevel=1 MaxLevel=50 CoinDec=20 XpDec=10 RankpointDec=70 FightingAffectionDec=40 FishPresentAffectionDec=50 FishbowlPointDec=60"),
        ("Fish", """
            all RankPoint=10 RetryType=1 PartnerFishingTime=30 SkipCost=10 MinLength=1000 MaxLength=2000 Exp=10 Coin=50 MaxGrowthCoin=200 MaxGrowthTime=60 Hp=500
                PresentAffection=30 PartnerFightingPoint=5 PartnerFishbowlPoint=5 LandingRewardRate=100 LandingRewardType=6301 LandingRewardCount=2
            Index=1
            Index=2 Boss=1 Rarity=3
            Index=3 Predator=1 Rarity=3
            Index=5 Boss=1 Rarity=3
            """),
        // A fish of any length brings a fifth more coins than the table of fish has, but no more experience.
        ("LengthAddReward", "Index=1..100 Percent=0..99 CoinIncrease=20"),
        // Fish 2 is at home in stage 503, too, but never bites there.
        ("FishRarityRate", "Index=1 StageIndex=503 FishIndex=2 Rate=0"),
        ("Retry", "Index=1 CostIndex=6101|6301 CostCount=20|1"),
        // The second radar only works after it was used in vain once.
        ("PredationInfo", """
            all StageIndex=501 MaxRate=100 CostIndex=6101 TicketIndex=5301 TicketCount=1
            Index=1 RadarType=0 StartRate=100 CostCount=30
            Index=2 RadarType=1 StartRate=0 FailAddrate=120
            """),
        ("Item", """
            Index=1001 ItemType=1 Durability=10
            Index=2001 ItemType=2 Durability=10
            Index=3001 ItemType=3 Durability=10
            Index=4001 ItemType=4 Durability=10
            Index=1002 ItemType=1 Durability=10 DurabilityRepair=3 SalesCost=100 ReinforceType=1 ItemSetType=1
            Index=2002 ItemType=2 Durability=10 ItemSetType=1
            Index=5001 ItemType=5 Durability=3 SalesCost=100 AddCoinIncrease=500
            Index=5101 ItemType=9 ItemStack=99 SalesCost=20
            Index=5301 ItemType=10 ItemStack=99
            Index=5310 ItemType=10 ItemStack=99
            Index=5311 ItemType=11 ItemStack=99
            Index=5801 ItemType=21
            """),
        // Improving always works with a coupon, and never without one. The second step is the last one.
        ("ItemReinforce", """
            all ReinforceType=1 CostCoin=100 CostPearl=2 CostCoral=5 CouponIndex=5301 CouponEffect=1
            Index=1 ReinforceLv=1 CostItemType=1 CostItemIndex=1002 CostItemCount=1
            Index=2 ReinforceLv=2 CostItemType=9 CostItemIndex=5101 CostItemCount=3
            """),
        ("ItemSetOption", "all SetType=1 OptionAbilityCount=1 OptionAbilityType1=13\nIndex=1..2 SetCount=1..2 OptionAbilityValue1=0,500"),
        ("ItemTrade", """
            all CostIndex=6101 Cost=10 MaxNeedItemCount=1 NeedItemCount1=2
            Index=1 ItemType=9 ItemIndex=5301 NeedItemType1=9 NeedItemIndex1=5101
            Index=2 ItemType=9 ItemIndex=5101 NeedItemType1=1 NeedItemIndex1=1002
            """),
        ("FishTank", "Index=1 FishtankSlot=2|4\nIndex=2 BuyItemIndex=6101 BuyCost=500 FishtankSlot=1|5 BuySlotItemIndex=0|6101|6101 BuySlotCost=0|100|150 FishtankBuffType=GrowthSpeedIncrease FishtankBuffValue=100"),
        ("Collection", "columns Index CollectionType FishIndex RewardId RewardCnt\n10 2 1|2|3|4 6201 10\n20 1 1|2 0 0\n30 3 1|2 6201 20"),
        ("Partner", "Index=70001 Name=Wren BasicClothId=7001 BasicHairId=7002 ActiveSkill=1\nIndex=70002 Name=Tamsin BasicClothId=7011 BasicHairId=7002 ActiveSkill=1"),
        ("PartnerItem", """
            all PartnerMatch=70001 ViewOnOff=1
            Index=7001 ItemType=Clothes
            Index=7002 ItemType=Hair
            Index=7003 ItemType=Clothes GetExp=30 Atk=5
            Index=7004 ItemType=AccHead SalesCostIndex=6101 SalesCost=40 ItemSalesPossible=1
            all PartnerMatch=70002
            Index=7011 ItemType=Clothes Atk=7
            Index=7012 ItemType=PartnerUnlock ItemStack=99 SalesCostIndex=6101 SalesCost=5 ItemSalesPossible=1
            all ItemStack=99
            Index=7301 ItemType=Gift GetExp=60
            """),
        ("PartnerStatus", """
            all PartnerLevel=1..10 Exp=100 TotalExp=sum(Exp) Atk=10
            PartnerIdx=70001 ItemIndex=0,0,5801,0,5801,0,0,0,0,0 ItemCount=0,0,2,0,3,0,0,0,0,0 PartnerFishingEffect1Type=1 PartnerFishingEffect1Per=10
                PartnerFishingEffect2Type=2 PartnerFishingEffect2Per=20
            PartnerIdx=70002 PartnerFishingEffect1Type=3 PartnerFishingEffect1Per=50
            """),
        ("PartnerFishBowl", """
            all CondFishPoint=4 DropTypeMatch=1 LvMin=1 LvMax=20
            Index=1 FishBowlId=1 MatchPartner=70001
            Index=2 FishBowlId=2 MatchPartner=70001
            Index=3 FishBowlId=3 MatchPartner=70002
            Index=4 FishBowlId=1 MatchPartner=70001 LvMin=21 LvMax=30 CondFishPoint=10
            """),
        ("ItemDrop", """
            Index=1 RewardGroupType=1 DropItemIndex=7301 DropItemMinCount=2 DropItemMaxCount=2 DropRate=1
            all DropItemMinCount=1 DropItemMaxCount=1 RateGroupType=1
            RewardGroupType=20 DropItemIndex=6101 DropItemMinCount=100 DropItemMaxCount=100
            RewardGroupType=20 DropItemIndex=5101
            RewardGroupType=21 DropItemIndex=7301 DropRate=50000
            RewardGroupType=21 DropItemIndex=6201 DropRate=50000
            RewardGroupType=30 DropItemIndex=5101 DropRate=40000 DropRateAdd=40000
            RewardGroupType=30 DropItemIndex=5301 DropRate=20000 DropRateAdd=60000
            RewardGroupType=30 DropItemIndex=6201 DropRate=50000 RateGroupType=2
            """),
        ("SupplyBox", "Index=1 ItemIndex=5801 RateType=1|2 DropIndex=20|21"),
        ("ShopCategory", "Index=1"),
        ("TapCategory", "all ShopIndex=1\nIndex=1\nIndex=3 EventMatch=fair"),
        ("EventDef", """
            Index=1 EventId=fair EventStartDate="2026-05-01 00:00:00" EventEndDate="2026-05-03 00:00:00"
            Index=2 EventId=spring EventStartDate="2026-05-01 00:00:00" EventEndDate="2026-06-01 00:00:00" EventAttendanceId=spring
            """),
        ("EventAttendance", "Index=1 EventAttendanceId=spring AttendanceCount=1 RewardIndex=6301 RewardCount=2"),
        ("ProductList", """
            all ShopIndex=1 TapIndex=1 ItemCount=1 CostIndex=6101
            Index=101 ItemIndex=6001 ItemCount=5 CostCount=50 BuyType=1 BuyLimitCount=2
            Index=102 ItemType=9 ItemIndex=5101 ItemCount=3 CostCount=100 SaleType=1 SaleCostCount=70
            Index=103 ItemIndex=6001 TierMatch=2
            Index=104 ItemIndex=6001 PartnerLimit=70002
            Index=105 ItemType=21 ItemIndex=5801 ItemCount=2
            Index=106 ItemType=1 ItemIndex=1002
            Index=107 ItemIndex=6201 BuyType=2 BuyLimitCount=1
            Index=112 ItemType=36 ItemIndex=7012 CostCount=10 BuyType=3 BuyLimitCount=1
            Index=113 ItemType=32 ItemIndex=7004 CostCount=50 BuyType=3 BuyLimitCount=1
            Index=201 ItemIndex=6201 ItemCount=100 CostIndex=6501 InappId=coral
            Index=202 ItemIndex=6301 ItemCount=5 CostIndex=6501 InappId=package
            Index=301 ItemIndex=6001 TapIndex=3
            Index=302 ItemIndex=6001 BuyEventMatch=fair
            """),
        ("DailySupplies", "Index=1 ProductId=202 DayCount=1..3 SuppliesItem=6001 SuppliesCount=10,20,30"),
        ("GradeShop", "all AddRate=1 ItemType=9 ItemIndex=5101 ItemCount=4 CostIndex=6101 CostCount=10\nIndex=1 GradeGroup=1\nIndex=2 GradeGroup=2"),
        ("PartnerFishing", "all FishId=1 MaxHookMultiple=3\nIndex=1 StageIndex=501\nIndex=2 StageIndex=503"),
        // Learning costs coins and materials from the player's bag and the partners' bag.
        ("PartnerSkillPassive", """
            Index=10 SkillId=2 PartnerIdx=70001 SkillLv=0..2 SkillCondLvl=2 SkillCostType=6101 SkillCostCount=0,10,20
                SkillMaterial1Type=0,9,9 SkillMaterial1Id=0,5101,5101 SkillMaterial1Count=0,2,3
                SkillMaterial2Type=0,38,38 SkillMaterial2Id=0,7301,7301 SkillMaterial2Count=0,1,99 AddExpIncrease=0,500,1000
            """),
        ("PartnerSkillActive", "all SkillId=1 SkillLv=0..2 SkillCostType=6101 SkillCostCount=0,10,20\nIndex=20 PartnerIdx=70001\nIndex=30 PartnerIdx=70002"),
        ("PartnerSkillActiveBuff", "Index=1 SkillId=3 TargerSkillId=1 PartnerIdx=70001 CondSkillLv=1"),
        ("PartnerSkillAuto", "Index=40 SkillId=4 PartnerIdx=70001 SkillLv=0..2 SkillPartnerLv=2 SkillCostType=6101 SkillCostCount=0,0,20"),
        ("PartnerSkillAutoBuff", "Index=1 SkillId=5 TargerSkillId=4 PartnerIdx=70001 CondSkillLv=1"),
        ("PartnerCheer", """
            all CheerLv=0..2 CheerCostType=6101 CheerCostCount=0,10,20
            Index=50 CheerId=6 PartnerIdx=70001 AddExpIncrease=0,1000,1000
            Index=60 CheerId=7 PartnerIdx=70001
            Index=70 CheerId=8 PartnerIdx=70002
            """),
        // What the missions below count. ActionIndex is the number of a MissionActionType.
        ("MissionGroup", """
            Index=1 ActionIndex=41
            Index=2 ActionIndex=44 Attr2Value=2
            Index=3 ActionIndex=1
            Index=4 ActionIndex=361
            Index=5 ActionIndex=262
            Index=6 ActionIndex=42 Attr1Value=1
            Index=7 ActionIndex=47
            Index=8 ActionIndex=282
            Index=9 ActionIndex=42 Attr1Value=5
            Index=10 ActionIndex=168
            Index=11 ActionIndex=426
            Index=12 ActionIndex=201
            Index=13 ActionIndex=63 Attr2Value=3
            Index=14 ActionIndex=364 Attr1Value=70002
            Index=15 ActionIndex=301
            Index=16 ActionIndex=150
            Index=17 ActionIndex=421
            Index=18 ActionIndex=424
            Index=19 ActionIndex=371
            Index=20 ActionIndex=325
            Index=21 ActionIndex=49
            Index=22 ActionIndex=22 Attr1Value=503
            Index=23 ActionIndex=365
            Index=24 ActionIndex=25
            Index=25 ActionIndex=232 Attr1Value=5901
            """),
        ("MissionStage", """
            all StageIndex=501 RewardIndex=6101|6301 RewardCount=100|3 MiddleStoryTargetCount=-1
            Index=101 GroupIndex=1 TargetCount=2
            Index=102 GroupIndex=2 TargetCount=1 StartCondIndex=101 StartCondCount=1
            Index=103 StageIndex=503 GroupIndex=9 TargetCount=1
            Index=104 StageIndex=503 GroupIndex=13 TargetCount=1
            Index=105 GroupIndex=25 TargetCount=99
            Index=106 StageIndex=503 GroupIndex=1 TargetCount=9 MiddleStoryTargetCount=1
            """),
        // In stage 503 a sudden mission always comes up.
        ("MissionSudden", "Index=401 StageIndex=503 GroupIndex=1 TargetCount=1 RewardIndex=5801 RewardCount=2"),
        ("MissionSuddenFirstRate", "Index=1 StageIndex=503 DefaultRate=100"),
        ("MissionDaily", "all RewardIndex=6001|6201 RewardCount=3|7\nIndex=201 GroupIndex=1 TargetCount=1\nIndex=202 GroupIndex=3 TargetCount=1 CompleteType=1"),
        ("MissionAchieve", """
            all RewardIndex=6201 RewardCount=5
            Index=301 GroupIndex=1 SequenceValue=1 TargetCount=2
            Index=302 GroupIndex=1 SequenceValue=2 TargetCount=3
            Index=303 GroupIndex=4 SequenceValue=1 TargetCount=2
            Index=304 GroupIndex=5 SequenceValue=1 TargetCount=999
            Index=305 GroupIndex=6 SequenceValue=1 TargetCount=999
            Index=306 GroupIndex=7 SequenceValue=1 TargetCount=999
            Index=307 GroupIndex=8 SequenceValue=1 TargetCount=999
            Index=308 GroupIndex=10 SequenceValue=1 TargetCount=999
            Index=309 GroupIndex=11 SequenceValue=1 TargetCount=999
            Index=310 GroupIndex=12 SequenceValue=1 TargetCount=999
            Index=311..321 GroupIndex=14..24 SequenceValue=1 TargetCount=999
            """),
        ("UserGradeLevel", "Index=1..3 UsergradeLevel=1..3 Exp=10 TotalExp=sum(Exp)"),
        ("UserGradeExpList", "all Count=1\nIndex=1 Action=FishCaughtFishAnyNoneNone Exp=4\nIndex=2 Action=FishCaughtBossAnyNoneNone Exp=5"),
        ("TutorialReward", "Index=1 RewardIndex=6101|7301 RewardCount=100|2\nIndex=2 RewardIndex=6101 RewardCount=50"),
        ("BasicAttendance", "Index=1..2 BasicAttendanceId=Basic_1 AttendanceCount=1..2 RewardIndex=6101 RewardCount=100,200"),
    ];

    /// <summary>
    /// If no entry has this name, FirstOrDefault gives a tuple whose Source is null, the pattern
    /// doesn't match, and the result is the single word "header". That stands for the first line of
    /// a table file, which holds no row, so a table without a description is simply one without
    /// rows, and not an error. The comparison is exact, upper and lower case included, so a
    /// misspelled name in Sources also ends here, silently. Of two entries with the same name the
    /// first would win and the second would be ignored. The text is generated anew at each call.
    /// </summary>
    public static string Text(string table) => Sources.FirstOrDefault(source => source.Table == table).Source is { } source
        ? TableSource.Generate(table, source) : "header";

    /// <summary>
    /// TableReader asks for a table by the path of its file, and the function given to it answers
    /// with text from memory instead of opening that file. Just the name within the path counts:
    /// for "ItemDrop.txt" it looks up "ItemDrop". Whatever table the reader asks for gets an
    /// answer, since Text falls back to a header. Each call parses everything again and returns a
    /// set of its own, which is why ServerTest keeps its result in a static field and doesn't read
    /// once for each test.
    /// </summary>
    public static TableSet Read() => TableReader.Read("", path => Text(Path.GetFileNameWithoutExtension(path)));

    /// <summary>
    /// Serves code that has to find the tables on disk. The names come from TableSet and not from
    /// Sources, which has two effects: a table without a description still gets its file, with
    /// nothing but the header, and an entry in Sources whose name no table bears is written
    /// nowhere. As the texts come from Text, as they do in Read, a server that loads this folder
    /// and a test that calls Read work with the same rows.
    /// </summary>
    public static void Write(string folder)
    {
        // File.WriteAllText doesn't create folders and would throw if this one were missing.
        // CreateDirectory makes it together with any missing parents, and does nothing if it is
        // there already, so calling Write twice for one folder is no error. It doesn't empty the
        // folder either: files with other names stay.
        Directory.CreateDirectory(folder);
        // The new TableSet is asked for the names of its tables and for nothing else; its rows
        // play no part. The ending .txt matches the paths that TableReader asks for, so the table
        // ItemDrop goes to ItemDrop.txt, and Read would strip the ending to get back to the same
        // name. WriteAllText replaces a file that exists, so after a change in Sources a second
        // call brings the folder up to date.
        foreach (var table in new TableSet().All) File.WriteAllText(Path.Combine(folder, table.Name + ".txt"), Text(table.Name));
    }
}

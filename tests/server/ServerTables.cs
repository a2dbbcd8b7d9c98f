using Brinecast.Content;
using Brinecast.Contract;

namespace Brinecast.Tests;

// A small sea for tests of the server, with round numbers. Stage 501 is open from the start, 502 needs level 5.
static class ServerTables
{
    static readonly (string Table, string Source)[] Sources =
    [
        ("CharacterInfo", "Index=1..50 Level=1..50 Exp=100 TotalExp=sum(Exp) MaxFishingHook=20"),
        ("Definedvalue", "Index=16 Field1=6201 Field2=10\nIndex=18 Field1=600"),
        ("InventorySlot", "Index=1 DefaultSlotCount=30 MaxSlotCount=40 AddSlotCount=5|5 CostIndex=6101 Cost=100"),
        ("Tier", "Index=1 UnlockLv=1 StagePenaltyLevel=50\nIndex=2 UnlockLv=5 StagePenaltyLevel=50"),
        ("Stage", "columns Index FishIndex TierMatch CostHook\n501 1|2|3 1 1 RewardIndex=6301 RewardCount=5\n502 1 2 1"),
        ("Fish", """
            all RetryType=1 MinLength=1000 MaxLength=2000 Exp=10 Coin=50 MaxGrowthCoin=200 MaxGrowthTime=60 Hp=500 PresentAffection=30 PartnerFightingPoint=5
            Index=1
            Index=2 Boss=1 Rarity=3
            Index=3 Predator=1 Rarity=3
            """),
        ("Retry", "Index=1 CostIndex=6101|6301 CostCount=20|1"),
        ("PredationInfo", "Index=1 StageIndex=501 RadarType=0 StartRate=100 MaxRate=100 CostIndex=6101 CostCount=30 TicketIndex=5301 TicketCount=1"),
        ("Item", """
            Index=1001 ItemType=1 Durability=10
            Index=2001 ItemType=2 Durability=10
            Index=3001 ItemType=3 Durability=10
            Index=4001 ItemType=4 Durability=10
            Index=1002 ItemType=1 Durability=10 DurabilityRepair=3
            Index=5301 ItemType=10 ItemStack=99
            Index=5311 ItemType=11 ItemStack=99
            """),
        ("FishTank", "Index=1 FishtankSlot=2|4"),
        ("Partner", "Index=70001 Name=Wren BasicClothId=7001 BasicHairId=7002 ActiveSkill=1"),
        ("PartnerItem", "Index=7001 ItemType=Clothes\nIndex=7002 ItemType=Hair\nIndex=7301 ItemType=Gift ItemStack=99"),
        ("PartnerStatus", "PartnerIdx=70001 PartnerLevel=1..10 Exp=100 TotalExp=sum(Exp)"),
        ("PartnerFishBowl", "Index=1 FishBowlId=1 MatchPartner=70001\nIndex=2 FishBowlId=2 MatchPartner=70001"),
    ];

    public static string Text(string table) => Sources.FirstOrDefault(source => source.Table == table).Source is { } source ? TableSource.Generate(table, source.Replace("\n            ", "\n")) : "header";

    public static TableSet Read() => TableReader.Read("", path => Text(Path.GetFileNameWithoutExtension(path)));

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var table in new TableSet().All) File.WriteAllText(Path.Combine(folder, table.Name + ".txt"), Text(table.Name));
    }
}

/*
 * Checks ContentCheck, which reads the tables, the texts and the source code and tells each
 * problem as a sentence with file and line. One test runs it on the game's own content and expects
 * no problem. The others build a small folder, put slips into it and look for the exact sentences.
 * Such a folder lacks many tables and texts, so Says asks only whether the expected sentences are
 * among those reported.
 */
using System.Runtime.CompilerServices;
using System.Text;
using Brinecast.Content;
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class ContentCheckTests : IDisposable
{
    [Fact]
    public void The_content_is_sound() => Faults.None(ContentCheck.Run(ContentFolder.Of(""), SourceFolder()));

    /// <summary>
    /// The compiler fills in the path of this source file where the method is called without an
    /// argument. The way to src thus starts from the source tree and not from the folder the tests
    /// run in, and it changes if this file moves.
    /// </summary>
    static string SourceFolder([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src");

    [Fact]
    public void A_designer_is_told_where_and_what_to_do()
    {
        // Written as raw text, since the row has to be one cell short of its three columns.
        Write("tables/Global.txt", "Index\tDefaultValue\tIsPercent\n1\t300");
        Says("tables/Global.txt, line 2: It has 2 cells, but the table has 3 columns.");

        // Replaces the broken table by a sound one; the files below then each bring a slip of
        // their own, and all are told in one run.
        Write("tables/Global.txt", "Index\tDefaultValue\tIsPercent\n1\t300\t0");
        Write("tables/FinalPinCombo.txt", "Index\tComboCount\tFinalPinDamageInc\tFinalPinResetTime\n1\t1\t0.1\t5\n2\t3\t0.2\t5");
        Write("tables/Help.txt", "Index\tName\tPages\n1\tCasting\t1");
        Write("tables/PartnerFishing.txt", "Index\tStageIndex\tFishId\tMaxHookMultiple\tRatioAdd\n1\t501\t0\t5\t0");
        // This fish has several faults that show only together with other tables: no stage names
        // it, its RetryType leads to the Retry row below, and its SkipCost is compared with a
        // ticket in the shop.
        WriteTable("Fish", "Index=1 GroupEventType=1 RetryType=1 Coin=25 SkipCost=18");
        // Another try costs 50 coins, while the fish brings only 25.
        WriteTable("Retry", "Index=1 CostIndex=6101 CostCount=50");
        // The ticket costs 5 coral, which is where the upper limit of 5 for SkipCost comes from;
        // the fish asks 18.
        WriteTable("ProductList", "Index=1 ItemIndex=5310 CostIndex=6201 CostCount=5");
        WriteTable("FishEventGroup", "Index=1 FishEventIndex=1");
        WriteTable("FishEventList", "Index=1 MaxAbilityCount=1 AbilityType1=99");
        Write("texts/en/progress/Help.txt", "tb_Help_name_1 = Casting {0}");
        Write("texts/de/Help.txt", "tb_Help_name_1 = Auswerfen {1}");
        // Keys are also gathered from the source code. The category of GetText picks the file,
        // here Shop.txt, and GetTextCommon leads to Common.txt.
        Write("src/Shop.cs", """CV_Localization.GetText("Shop_Full", eTextCategory.Shop) + CV_Localization.GetTextCommon("Common_Ok")""");
        Says("tables/Stage.txt: The table is missing. Add it, with a first line that names its columns.",
            "tables/FinalPinCombo.txt, line 3 (Index 2): ComboCount is 3 where 2 should follow. Add what is missing, or put the rows in order.",
            "tables/Fish.txt, line 2 (Index 1): It lives nowhere, so nobody can catch it. Add it to the FishIndex of a row in Stage.txt.",
            "tables/Fish.txt, line 2 (Index 1): Another try must cost coins, and no more than the fish brings. Give it another RetryType, or more Coin.",
            "tables/Fish.txt, line 2 (Index 1): SkipCost must be 1 to 5: for so much coral the shop sells a ticket that brings a partner home, too.",
            "tables/FishEventList.txt, line 2 (Index 1): Each AbilityType must be 0 to 29.",
            "tables/Help.txt, line 1: The columns must be Index Name HelpDetailCount, with a tab between two.",
            "tables/PartnerFishing.txt, line 2 (Index 1): StageIndex 501 is no row of Stage.txt. Add that row, or name one that is there.",
            "texts/en/progress/Help.txt: Help_Info_1_1 is missing. Add a line \"Help_Info_1_1 = ...\".",
            "texts/en/Shop.txt: Shop_Full is missing. Add a line \"Shop_Full = ...\".",
            "texts/en/Common.txt: Common_Ok is missing. Add a line \"Common_Ok = ...\".",
            "texts/de/Help.txt: tb_Help_name_1 must have the same {0}, {1} ... as the English \"Casting {0}\".");
        // The English text lies in the progress folder and must be found there. Says can't prove
        // that a sentence is absent, so this needs a check of its own.
        Assert.DoesNotContain(Check(), problem => problem.Contains("tb_Help_name_1 is missing"));
    }

    [Theory]
    [InlineData("tables/MastercupTime.txt", "Time1=23:30|00:30 MastercupId1=1 Time2=00:30|01:00 MastercupId2=2\nTime1=00:15|00:20 MastercupId1=1", ", line 2 (Index 1): Another cup begins before one of these is over. Change the times, as only one can run at once.")]
    [InlineData("tables/MastercupTime.txt", "Time1=09:00|09:00 MastercupId1=1 Time2=12:00|13:00 MastercupId2=2", ", line 2 (Index 1): Another cup begins before one of these is over. Change the times, as only one can run at once.")]
    [InlineData("tables/Mastercup.txt", "MastercupId=4\nMastercupId=5", ", line 2 (Index 1) and 1 more: It never takes place. Name its MastercupId in MastercupTime.txt.")]
    [InlineData("texts/de/Help.txt", "# Hilfe\n\nHelp_Title= Hilfe", ", line 3: It has no \" = \", so no player sees it. Write \"key = text\", with \\n where the text goes on in a new line.")]
    [InlineData("texts/de/Help.txt", "Help_Title = Hilfe\nHelp_Size = Größe", ", line 2: Some letters can't be read. Save the file as UTF-8.")]
    [InlineData("texts/de/Help.txt", "Help_Title = Hilfe\nHelp_Title = Rat", ", line 2: Help_Title is already in line 1. Keep one of them.")]
    [InlineData("texts/fr/Help.txt", "Help_Title = Aide !", ", line 1: A line could end between a word and its mark. Write a no-break space there (U+00A0).")]
    [InlineData("texts/es", null, ": The game has no such language. Its folders are de, en, fr, id, ja, ko, zh-Hans, zh-Hant.")]
    [InlineData("tables/TapCategory.txt", "ShopIndex=1\nEventMatch=fair|fiar", ", line 3 (Index 2): EventMatch fiar is no EventId of EventDef.txt, which has the dates. Correct it, or add that event there.")]
    [InlineData("tables/ProductList.txt", "BuyEventMatch=fiar", ", line 2 (Index 1): BuyEventMatch fiar is no EventId of EventDef.txt, which has the dates. Correct it, or add that event there.")]
    [InlineData("tables/Retry.txt", "CostIndex=6101|6101 CostCount=-50|100", ", line 2 (Index 1): CostCount must not be below 0.")]
    [InlineData("tables/EventDef.txt", "EventStartDate=2026-12-20 EventEndDate=2026-1-10", ", line 2 (Index 1): EventEndDate must be later than EventStartDate, or it doesn't take place.")]
    [InlineData("tables/MastercupReward.txt", "RewardIndex=6201|6301 RewardCount=30", ", line 2: RewardIndex and RewardCount must have equally many entries, separated by \"|\".")]
    [InlineData("tables/ProductList.txt", "ItemIndex=5101 ItemType=1", ", line 2 (Index 1): ItemType is 1, but 5101 has the type 9. Correct one of them.")]
    [InlineData("tables/ProductList.txt", "ItemIndex=5101 ItemCount=3 CostIndex=6101 CostCount=70 SaleType=1 SaleCostCount=50", ", line 2 (Index 1): The player can sell that for more coins than it costs.")]
    [InlineData("tables/ProductList.txt", "CostIndex=5101", ", line 2 (Index 1): CostIndex 5101 is no currency. Use 6001 hook, 6101 coin, 6201 coral, 6301 pearl, 6401 friendship, 6501 cash or 6601 experience.")]
    [InlineData("tables/BasicAttendance.txt", "RewardIndex=5102", ", line 2 (Index 1): RewardIndex 5102 is no row of Item.txt, PartnerItem.txt or MissionItem.txt. Add that row, or name one that is there.")]
    [InlineData("tables/PartnerItem.txt", "Index=7001 Rarity=4", ", line 2 (Index 7001): Rarity must be 0 to 3.")]
    [InlineData("tables/ItemTrade.txt", "TabType=6", ", line 2 (Index 1): TabType 6 means nothing. Use one of 0 Rod, 1 Reel, 2 Lure, 3 Line, 4 PartnerItem, 5 MaterialItem.")]
    [InlineData("tables/ContentsConnect.txt", "ItemIndex=5301", ", line 2 (Index 1): ItemIndex must be a material of Item.txt. The cards of other things show no way to more of them.")]
    [InlineData("tables/SupplyBox.txt", "ItemIndex=5101\nItemIndex=5101", ", line 3 (Index 2): ItemIndex 5101 is also that of line 2. Change or remove one of them.")]
    [InlineData("tables/FishEventList.txt", "MaxAbilityCount=1 AbilityValue1=30 AbilityValue2=20", ", line 2 (Index 1): MaxAbilityCount must count all abilities, as the others have no effect.")]
    [InlineData("tables/FishScale.txt", "Length=500\nLength=300", ", line 3 (Index 2): Length 300 must be more than the 500 of the row above.")]
    [InlineData("tables/UserGradeLevel.txt", "UsergradeLevel=1..2 Exp=10 TotalExp=0,20", ", line 3 (Index 2): TotalExp must be 10, which is TotalExp and Exp of the level before.")]
    [InlineData("tables/Partnerlevelupnoti.txt", "Minlevel=1,6 Maxlevel=4,9", ", line 3 (Index 2): The levels from 6 on should begin at 5, so that every level has exactly one row.")]
    public void A_slip_is_told_with_its_line(string file, string? text, string sentence)
    {
        // A sound event and a sound item, for the rows to refer to. They come first, so that a
        // case about the same table replaces them.
        WriteTable("EventDef", "EventId=fair");
        // The selling price of 20 decides the sale case: 3 pieces bring 60 coins, less than the
        // usual 70 but more than the 50 of the sale.
        WriteTable("Item", "Index=5101 ItemType=9 SalesCost=20");
        // Without a text the path is a folder to create. Texts that aren't tables are written as
        // Latin1, which makes the letters of "Größe" bytes that are not valid UTF-8, while plain
        // ASCII comes out the same in both.
        if (text == null) _folder.CreateSubdirectory(file);
        else if (file.StartsWith("tables/")) WriteTable(Path.GetFileNameWithoutExtension(file), text);
        else File.WriteAllText(PathOf(file), text, Encoding.Latin1);
        Says(file + sentence);
    }

    [Fact]
    public void A_new_partner_needs_all_that_she_says()
    {
        WriteTable("Partner", "Index=70009");
        // The item refers to the partner by PartnerMatch, and its own index, 7019, is the one in
        // the key of its effect text.
        WriteTable("PartnerItem", "Index=7019 ItemType=PartnerUnlock PartnerMatch=70009");
        // Each entry is a file and a key. The part after the space is the key, which the sentence
        // repeats in the line to add.
        Says([.. new[]
        {
            "Partner.txt: Partner_Join_Dialogue_70009",
            "PartnerFishing.txt: PartnerFishingResult_Dialogue_70009",
            "InGame.txt: InGame_PartnerNotice_Auto_3_70009",
            "tb_PartnerItem.txt: tb_PartnerItem_effect_7019",
        }.Select(missing => $"texts/en/{missing} is missing. Add a line \"{missing.Split(' ')[1]} = ...\".")]);
    }

    // ---- a content folder of its own ----

    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    /// <summary>
    /// xUnit makes a new instance for each test and each row of a theory, so no slip reaches
    /// another test. The folders must exist beforehand, as writing a file doesn't create them.
    /// </summary>
    public ContentCheckTests()
    {
        foreach (string name in new[] { "tables", "texts/en/progress", "texts/de", "texts/fr", "src" }) _folder.CreateSubdirectory(name);
    }

    /// <summary>
    /// Called by xUnit after each test; true removes the files and subfolders as well.
    /// </summary>
    public void Dispose() => _folder.Delete(true);

    string PathOf(string file) => Path.Combine(_folder.FullName, file);
    void Write(string file, string text) => File.WriteAllText(PathOf(file), text);
    /// <summary>
    /// Takes "Column=value" pairs, with a line break between rows, and leaves the tabs and the
    /// header to TableSource.
    /// </summary>
    void WriteTable(string name, string source) => Write($"tables/{name}.txt", TableSource.Generate(name, source));
    List<string> Check() => ContentCheck.Run(_folder.FullName, PathOf("src"));
    /// <summary>
    /// Works one way only: an expected sentence that isn't reported fails the test, with its text,
    /// while further reports are ignored. The check runs anew at each call, on what the folder
    /// holds then.
    /// </summary>
    void Says(params string[] expected) => Faults.None(expected.Except(Check()).Select(missing => $"It doesn't say: {missing}"));
}

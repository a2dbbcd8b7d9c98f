using System.Runtime.CompilerServices;
using Brinecast.Content;
using Brinecast.Contract;

namespace Brinecast.Tests;

public class ContentCheckTests
{
    [Fact]
    public void The_content_is_sound() => Faults.None(ContentCheck.Run(ContentFolder.Of(""), SourceFolder()));

    static string SourceFolder([CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src");

    [Fact]
    public void A_designer_is_told_where_and_what_to_do()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            foreach (string name in new[] { "tables", "texts/en", "texts/de", "src" }) folder.CreateSubdirectory(name);
            Write("tables/Global.txt", "Index\tDefaultValue\tIsPercent\n1\t300");
            Says("Global.txt, line 2: It has 2 cells, but the table has 3 columns.");

            Write("tables/Global.txt", "Index\tDefaultValue\tIsPercent\n1\t300\t0");
            Write("tables/FinalPinCombo.txt", "Index\tComboCount\tFinalPinDamageInc\tFinalPinResetTime\n1\t1\t0.1\t5\n2\t3\t0.2\t5");
            Write("tables/Help.txt", "Index\tName\tPages\n1\tCasting\t1");
            Write("tables/PartnerFishing.txt", "Index\tStageIndex\tFishId\tMaxHookMultiple\tRatioAdd\n1\t501\t0\t5\t0");
            Write("tables/Fish.txt", TableSource.Generate("Fish", "Index=1 GroupEventType=1"));
            Write("tables/FishEventGroup.txt", TableSource.Generate("FishEventGroup", "Index=1 FishEventIndex=1"));
            Write("tables/FishEventList.txt", TableSource.Generate("FishEventList", "Index=1 MaxAbilityCount=1 AbilityType1=99"));
            Write("texts/en/Help.txt", "tb_Help_name_1 = Casting {0}");
            Write("texts/de/Help.txt", "tb_Help_name_1 = Auswerfen {1}");
            Write("src/Shop.cs", """CV_Localization.GetText("Shop_Full", eTextCategory.Shop) + CV_Localization.GetTextCommon("Common_Ok")""");
            Says("Stage.txt: The table is missing. Add it, with a first line that names its columns.",
                "FinalPinCombo.txt, line 3 (Index 2): ComboCount is 3 where 2 should follow. Add what is missing, or put the rows in order.",
                "Fish.txt, line 2 (Index 1): It lives nowhere, so nobody can catch it. Add it to the FishIndex of a row in Stage.txt.",
                "FishEventList.txt, line 2 (Index 1): Each AbilityType must be 0 to 29.",
                "Help.txt, line 1: The columns must be Index Name HelpDetailCount, with a tab between two.",
                "PartnerFishing.txt, line 2 (Index 1): StageIndex 501 is no row of Stage.txt. Add that row, or name one that is there.",
                "texts/en, Help.txt: Help_Info_1_1 is missing. Add a line \"Help_Info_1_1 = ...\".",
                "texts/en, Shop.txt: Shop_Full is missing. Add a line \"Shop_Full = ...\".",
                "texts/en, Common.txt: Common_Ok is missing. Add a line \"Common_Ok = ...\".",
                "texts/de, Help.txt: tb_Help_name_1 must have the same {0}, {1} ... as the English \"Casting {0}\".");
            Assert.DoesNotContain(Check(), problem => problem.Contains("tb_Help_name_1 is missing"));
        }
        finally { folder.Delete(true); }

        void Write(string file, string text) => File.WriteAllText(Path.Combine(folder.FullName, file), text);
        List<string> Check() => ContentCheck.Run(folder.FullName, Path.Combine(folder.FullName, "src"));
        void Says(params string[] expected) => Faults.None(expected.Except(Check()).Select(missing => $"It doesn't say: {missing}"));
    }
}

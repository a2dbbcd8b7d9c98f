/*
 * Checks how the partner tables turn their columns into ability arrays and material slots, and
 * which row their queries choose. Each test builds small tables from "Column=value" text by Rows,
 * one string per row, so no content files are needed. Columns that a row leaves out count as 0 in
 * the arrays.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;
using static Brinecast.Tests.TableRows;

namespace Brinecast.Tests;

public class PartnerTableTests
{
    [Fact]
    public void Abilities_come_from_the_right_columns_and_only_shares_are_divided()
    {
        // One row serves all six tables, so they must agree. Rates are in thousandths: 1500
        // becomes 1.5, 250 becomes 0.25 and 40 becomes 0.04, while the line length of 1500 stays
        // as it is.
        const string row = "Atk=120 AddDmg=7 LineLength=1500 CritRate=1500 FishDragLength=250 FinalPinDmgIncrease=40";
        float[][] vectors = new[]
        {
            Rows<tb_PartnerItemEx>(row + " ItemType=Gift ItemPartsType=None").Objects[0].Ability,
            Rows<tb_PartnerCheerEx>(row).Objects[0].Ability,
            Rows<tb_PartnerSkillActiveEx>(row).Objects[0].Ability,
            Rows<tb_PartnerSkillAutoEx>(row).Objects[0].Ability,
            Rows<tb_PartnerSkillPassiveEx>(row).Objects[0].Ability,
            Rows<tb_PartnerStatusEx>(row).Objects[0].Ability,
        };
        // All other entries stay 0, so a value that lands in the wrong place fails too.
        float[] expected = new float[(int)eAbilityType.Max];
        expected[(int)eAbilityType.Atk] = 120;
        expected[(int)eAbilityType.AddDamage] = 7;
        expected[(int)eAbilityType.LineLength] = 1500;
        expected[(int)eAbilityType.CriRate] = 1.5f;
        expected[(int)eAbilityType.DragLength] = 0.25f;
        expected[(int)eAbilityType.FinalPinDamageInc] = 0.04f;
        Assert.All(vectors, vector => Assert.Equal(expected, vector));
    }

    [Fact]
    public void Buffs_keep_seconds_damage_and_the_status_they_add()
    {
        const string row = "DamageIncPer=20 StatuseffectDamageInc=15 StatuseffectDamageRatioInc=40 StatuseffectDamageTimeInc=1.5 "
            + "StatuseffectAddId=3 ActivebuffskillEffectInc=9";
        // Here shares are in hundredths, 20 becoming 0.2, while damage, seconds and the status id
        // are kept. Entry 0 stays empty.
        Assert.Equal([0, 0.2f, 15, 0.4f, 1.5f, 3], Rows<tb_PartnerSkillActiveBuffEx>(row).Objects[0].Ability);
        // The automatic buff has its two times at 1 and 2, which moves all that follows by two
        // places.
        Assert.Equal([0, 2.5f, 4, 0.2f, 15, 0.4f, 1.5f, 3], Rows<tb_PartnerSkillAutoBuffEx>(row + " MinTimeDe=2.5 MaxTimeDe=4").Objects[0].Ability);
    }

    [Fact]
    public void Materials_keep_their_slots()
    {
        var cheer = Rows<tb_PartnerCheerEx>(
            "CheerMaterial1Type=9 CheerMaterial1Id=5101 CheerMaterial1Count=4 CheerMaterial5Type=38 CheerMaterial5Id=7301").Objects[0];
        // The unused slots 2 to 4 stay as zeros, so slot 5 keeps index 4.
        Assert.Equal([9, 0, 0, 0, 38], cheer.MaterialTypes);
        Assert.Equal([5101, 0, 0, 0, 7301], cheer.MaterialIds);
        Assert.Equal([4, 0, 0, 0, 0], cheer.MaterialCounts);
    }

    [Fact]
    public void Queries_take_the_first_row_but_the_last_hook_multiple()
    {
        var fishing = Rows<tb_PartnerFishing>("StageIndex=3 MaxHookMultiple=2", "StageIndex=4 MaxHookMultiple=9", "StageIndex=3 MaxHookMultiple=5");
        // Stage 3 has two rows, and the later one gives 5. A stage without a row gives 1, not 0.
        Assert.Equal((5, 1), (fishing.GetHookMaxMultiple(3), fishing.GetHookMaxMultiple(77)));

        var status = Rows<tb_PartnerStatusEx>(
            "PartnerIdx=1 PartnerLevel=30",
            "PartnerIdx=1 PartnerLevel=2",
            "PartnerIdx=1 PartnerLevel=2",
            "PartnerIdx=2 PartnerLevel=40");
        Assert.Equal((30, 0), (status.GetMaxLevel(1), status.GetMaxLevel(3)));
        // Rows 2 and 3 both fit, and the index shows that the first of them is taken.
        Assert.Equal(2, status.GetItem(1, 2)!.Index);
        Assert.Null(status.GetItem(1, 31));

        var skills = Rows<tb_PartnerSkillActiveEx>("PartnerIdx=1 SkillId=8 SkillLv=1", "PartnerIdx=2 SkillId=8 SkillLv=1");
        // Both rows share skill and level, so only the partner tells them apart.
        Assert.Equal(2, skills.GetItem(2, 8, 1)!.Index);
        Assert.Null(skills.GetItem(2, 8, 2));
    }
}

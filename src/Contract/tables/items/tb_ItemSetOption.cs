/*
 * Holds the bonuses for wearing items of a set, each with up to five pairs of ability type and
 * value. PostProcess turns the pairs in use into two parallel arrays.
 */
namespace Brinecast.Contract;

public class tb_ItemSetOption : BaseTable<tb_ItemSetOptionEx>
{
    public string SetName;
    public int SetType, SetCount, OptionAbilityCount;
    public int OptionAbilityType1, OptionAbilityValue1, OptionAbilityType2, OptionAbilityValue2, OptionAbilityType3, OptionAbilityValue3,
        OptionAbilityType4, OptionAbilityValue4, OptionAbilityType5, OptionAbilityValue5;
}

public class tb_ItemSetOptionEx : tb_ItemSetOption
{
    public int[] OptionAbilityType_Normalized; // eAbilityType values
    public float[] OptionAbilityValue_Normalized;

    public override void PostProcess(string[] cells)
    {
        CheckCount(nameof(OptionAbilityCount), OptionAbilityCount, 5);
        // Types are in cells 5, 7, 9 and so on, each followed by its value. They are read first
        // because the type decides how its value is scaled.
        OptionAbilityType_Normalized = [.. Enumerable.Range(0, OptionAbilityCount).Select(i => ToInt(cells[5 + 2 * i]))];
        // Whole-number abilities keep their value; the others are divided by
        // ABILITY_DIVISION_VALUE.
        OptionAbilityValue_Normalized = [.. OptionAbilityType_Normalized.Select((type, i) =>
            ToFloat(cells[6 + 2 * i]) / (CheckIntegerValueForAbility(type) ? 1 : CV_Define.ABILITY_DIVISION_VALUE))];
    }
}

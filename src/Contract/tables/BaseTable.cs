using System.Globalization;

namespace Brinecast.Contract;

/// <summary>A row of a table. Its class declares the table's columns as public fields in the order of the file; Index is always the first.</summary>
public abstract class BaseTable
{
    public int Index;

    public int Line { get; internal set; } // of the file; the header is line 1

    /// <summary>Called once all columns are set, to check them and to compute what a derived record adds. An exception skips the row.</summary>
    public virtual void PostProcess(string[] cells) { }

    /// <summary>
    /// True for the abilities whose value counts as it stands in the table. All others stand there as thousandths or percent, and are divided. The
    /// three methods below tell the same of the other kinds of abilities.
    /// </summary>
    public static bool CheckIntegerValueForAbility(int kind) => (CV_Enum.eAbilityType)kind is
        CV_Enum.eAbilityType.Atk or CV_Enum.eAbilityType.Str or CV_Enum.eAbilityType.AddDamage or CV_Enum.eAbilityType.LineLength;

    public static bool CheckIntegerValueForFishAbility(int kind) => (CV_Enum.eFishAbilityType)kind is
        CV_Enum.eFishAbilityType.Dp or CV_Enum.eFishAbilityType.Str or CV_Enum.eFishAbilityType.Dex or CV_Enum.eFishAbilityType.Hp
        or CV_Enum.eFishAbilityType.HpRecovery or CV_Enum.eFishAbilityType.MoveSpeed;

    public static bool CheckIntegerValueForAutoBuffAbility(int kind) => (CV_Enum.eAutoBuffAbilityType)kind is
        CV_Enum.eAutoBuffAbilityType.min_time_de or CV_Enum.eAutoBuffAbilityType.max_time_de or CV_Enum.eAutoBuffAbilityType.statuseffect_damage_inc
        or CV_Enum.eAutoBuffAbilityType.statuseffect_damage_time_inc or CV_Enum.eAutoBuffAbilityType.statuseffect_add_id;

    public static bool CheckIntegerValueForActiveBuffAbility(int kind) => (CV_Enum.eActiveBuffAbilityType)kind is
        CV_Enum.eActiveBuffAbilityType.statuseffect_damage_inc or CV_Enum.eActiveBuffAbilityType.statuseffect_damage_time_inc
        or CV_Enum.eActiveBuffAbilityType.statuseffect_add_id;

    /// <summary>
    /// Reads the columns of abilities, which stand side by side from firstCell on in the order of the abilities' enum, whatever they are called.
    /// Entry 0 of the result is that of None, and stays 0.
    /// </summary>
    protected static float[] ReadAbility(string[] cells, int firstCell, int length, float divisor, Func<int, bool> keepsValue)
    {
        float[] ability = new float[length];
        for (int kind = 1; kind < length; kind++)
            ability[kind] = ToFloat(cells[firstCell + kind - 1]) / (keepsValue(kind) ? 1 : divisor);
        return ability;
    }

    protected static float[] ReadPlayerAbility(string[] cells, int firstCell) =>
        ReadAbility(cells, firstCell, (int)CV_Enum.eAbilityType.Max, CV_Define.ABILITY_DIVISION_VALUE, CheckIntegerValueForAbility);

    protected static float[] ReadFishAbility(string[] cells, int firstCell) =>
        ReadAbility(cells, firstCell, (int)CV_Enum.eFishAbilityType.Max, CV_Define.ABILITY_DIVISION_VALUE, CheckIntegerValueForFishAbility);

    protected static void CheckCount(string column, int count, int most)
    {
        if (count < 0 || count > most) throw new FormatException($"{column} is {count}, but must be 0 to {most}.");
    }

    protected static void CheckRewards(int[] index, int[] count)
    {
        if (index.Length != count.Length)
            throw new FormatException("RewardIndex and RewardCount must have equally many entries, separated by \"|\".");
    }

    protected static int ToInt(string cell) => int.Parse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture);
    protected static float ToFloat(string cell) => float.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture);
}

/// <summary>T is what the reader creates for a row: the class itself, or the derived record that adds computed fields.</summary>
public abstract class BaseTable<T> : BaseTable where T : BaseTable, new()
{
    /// <summary>The rows of the published set, which is the client's; the server asks its own TableSet.</summary>
    public static TableIndex<T> Manager => TableSet.Published.Table<T>();
    public static IReadOnlyList<T> Objects => Manager.Objects;
}

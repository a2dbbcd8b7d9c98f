/*
 * Lists the fish events with up to five pairs of ability type and value. PostProcess turns the
 * pairs in use into two arrays that share their indexes.
 */
namespace Brinecast.Contract;

public class tb_FishEventList : BaseTable<tb_FishEventListEx>
{
    public string Name;
    public int EventType; // an eFishEventType
    public int EventLevel, MaxAbilityCount;
    public int AbilityType1;
    public float AbilityValue1;
    public int AbilityType2;
    public float AbilityValue2;
    public int AbilityType3;
    public float AbilityValue3;
    public int AbilityType4;
    public float AbilityValue4;
    public int AbilityType5;
    public float AbilityValue5;
}

public class tb_FishEventListEx : tb_FishEventList
{
    public CV_Enum.eFishAbilityType[] AbilityType_Normalized;
    public float[] AbilityValue_Normalized;

    public override void PostProcess(string[] cells)
    {
        // Checked first because the count decides which cells are read: a sixth pair would lie
        // beyond AbilityValue5, cell 14.
        CheckCount(nameof(MaxAbilityCount), MaxAbilityCount, 5);
        // Types and values alternate from cell 5 on, so a count of 2 takes types from cells 5 and
        // 7 and values from 6 and 8; 0 gives empty arrays.
        AbilityType_Normalized = [.. Enumerable.Range(0, MaxAbilityCount).Select(i => (CV_Enum.eFishAbilityType)ToInt(cells[5 + 2 * i]))];
        AbilityValue_Normalized = [.. Enumerable.Range(0, MaxAbilityCount).Select(i => ToFloat(cells[6 + 2 * i]))];
    }
}

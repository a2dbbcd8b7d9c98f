/*
 * Ties a range of a value in the fight and a range of seconds to one fish event and its rate.
 */
namespace Brinecast.Contract;

public class tb_FishEventCondition : BaseTable<tb_FishEventConditionEx>
{
    public int CondType; // an eFishEventConditionType
    public float MinValue, MaxValue;
    public float MinTime, MaxTime; // seconds
    public int FishEventIndex;
    public float FishEventRate;
}

public class tb_FishEventConditionEx : tb_FishEventCondition
{
    public float FishEventRate_Normalized;

    /// <summary>
    /// A rate of 25 becomes 0.25; FishEventRate itself keeps the percent.
    /// </summary>
    public override void PostProcess(string[] cells) => FishEventRate_Normalized = FishEventRate / 100;
}

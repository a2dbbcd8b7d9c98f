/*
 * Gives the AddRate amounts for a range of the value that CondType names.
 */
namespace Brinecast.Contract;

public class tb_FishEventGroupCondition : BaseTable<tb_FishEventGroupCondition>
{
    public int CondType; // an eFishEventConditionType
    public float MinValue, MaxValue;
    public int[] AddRate;
}

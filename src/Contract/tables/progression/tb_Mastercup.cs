/*
 * Describes a cup: its levels, fish, stage, cost and time limit. tb_MastercupTime sets the hours
 * by MastercupId.
 */
namespace Brinecast.Contract;

public class tb_Mastercup : BaseTable<tb_Mastercup>
{
    public int MastercupId;
    public string Name;
    public int MastercupType, EndCheck, MinLevel, MaxLevel, FishIndex, Stage, CostIndex, CostCount;
    public int LimitTime; // seconds
    public string EventName;
    public int RewardId;
}

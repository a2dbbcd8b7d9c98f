/*
 * Finds the reward row whose Percent equals the given one exactly; 0 and 100 pass, -1 and 101
 * throw.
 */
namespace Brinecast.Contract;

public static class LengthAddRewardQueries
{
    public static tb_LengthAddReward? GetItemByPercent(this TableIndex<tb_LengthAddReward> table, int percent) =>
        percent is < 0 or > 100 ? throw new ArgumentException($"Invalid Percent Value {percent}")
        : table.Only($"Percent {percent}", row => row.Percent == percent);
}

/*
 * Holds what each percent adds to coins, experience, rank, affection and fishbowl points, with a
 * lookup by percent.
 */
namespace Brinecast.Contract;

public class tb_LengthAddReward : BaseTable<tb_LengthAddReward>
{
    public int Percent, CoinIncrease, ExpIncrease, RankIncrease, FightingAffectionIncrease, FishPresentAffectionIncrease, FishbowlPointIncrease;
}

public static class tb_LengthAddRewardManager
{
    /// <summary>
    /// The range is checked before the search. Within it only an equal Percent matches: with rows
    /// for 10 and 20, 15 finds neither.
    /// </summary>
    public static tb_LengthAddReward? GetItemByPercent(this TableIndex<tb_LengthAddReward> table, int percent) =>
        percent is < 0 or > 100 ? throw new ArgumentException($"Invalid Percent Value {percent}")
        : table.Only($"Percent {percent}", row => row.Percent == percent);
}

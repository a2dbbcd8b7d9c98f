namespace Brinecast.Contract;

/// <summary>How fish grow in the tanks, and what they are sold for. The bonus of a tank works for the fish in all tanks of the player.</summary>
public static class FishTankRules
{
    public static int SlotCount(tb_FishTank row, int extensions) => row.FishtankSlot[0] + extensions * CV_Define.OPEN_SLOT_COUNT_FOR_FISH_TANK;
    public static bool IsLargest(tb_FishTank row, int extensions) => SlotCount(row, extensions) >= row.FishtankSlot[^1];

    public static (int Currency, int Cost) ExtensionPrice(tb_FishTank row, int extensions) =>
        (row.BuySlotItemIndex[extensions + 1], row.BuySlotCost[extensions + 1]);

    /// <summary>How long a fish grows until it is worth most.</summary>
    public static TimeSpan GrowthTime(TableSet tables, int fishIndex, float growthTimeDec, IEnumerable<int> ownedTanks) =>
        TimeSpan.FromMinutes(tables.GetFish(fishIndex)!.MaxGrowthTime) * Math.Clamp(1 - growthTimeDec, 0, 1) / GrowthSpeed(tables, ownedTanks);

    /// <summary>How fast the fish grow with the bonus of all owned tanks: 1.15 is 15% faster than without any.</summary>
    public static double GrowthSpeed(TableSet tables, IEnumerable<int> ownedTanks) =>
        1 + Buff(tables, ownedTanks, FishTankBuffType.GrowthSpeedIncrease) / 100.0;

    /// <summary>
    /// How far a fish has grown, from 0 to 1. A fish that needs no time has 1 at once; one whose start lies in the future, since the clock was set
    /// back, has 0.
    /// </summary>
    public static float GrowthRate(DateTime start, DateTime grown, DateTime now)
    {
        float rate = (float)(now - start).TotalSeconds / (float)(grown - start).TotalSeconds;
        // A fish that needs no time, and was put in just now, gives 0 / 0. That is no number, and so not less than 1 either.
        return rate < 1 ? Math.Max(0, rate) : 1;
    }

    public static float GainIncrease(TableSet tables, IEnumerable<int> ownedTanks) =>
        Buff(tables, ownedTanks, FishTankBuffType.GainCurrencyIncrease) / 100f;

    /// <summary>What a fully grown fish is sold for. Some kinds bring a rarer currency, if the player owns a tank with that bonus.</summary>
    public static (int Currency, int Amount) GrownPrice(TableSet tables, IReadOnlyCollection<int> ownedTanks, int fishIndex, int maxGrowthCoin)
    {
        const int coin = (int)CV_Enum.eConsumeItem.Coin;
        int coins = maxGrowthCoin + (int)(maxGrowthCoin * MathF.Max(0, GainIncrease(tables, ownedTanks)));
        if (tables.GetFish(fishIndex) is not { MaxGrowthType: not 0 } fish || !TanksWith(tables, ownedTanks, FishTankBuffType.SpecialCurrency).Any())
            return (coin, coins);
        return (fish.MaxGrowthType, fish is { MaxGrowthNumber: >= 1, MaxGrowthCoin: > 0 }
            ? (int)(fish.MaxGrowthNumber * ((float)coins / fish.MaxGrowthCoin))
            : coins);
    }

    /// <summary>What a fish is sold for while it grows. `coin` is what it was worth when it was landed.</summary>
    public static int GrowingPrice(TableSet tables, IEnumerable<int> ownedTanks, int coin, int maxGrowthCoin, float rate)
    {
        int most = maxGrowthCoin + (int)(GainIncrease(tables, ownedTanks) * maxGrowthCoin);
        return (int)(coin + rate * (most - coin));
    }

    static int Buff(TableSet tables, IEnumerable<int> ownedTanks, FishTankBuffType type) =>
        TanksWith(tables, ownedTanks, type).Sum(tank => tank.FishtankBuffValue);

    static IEnumerable<tb_FishTank> TanksWith(TableSet tables, IEnumerable<int> ownedTanks, FishTankBuffType type) =>
        ownedTanks.Select(tables.GetFishTank).OfType<tb_FishTank>().Where(tank => tank.FishtankBuffType == type);
}

namespace Brinecast.Contract;

/// <summary>How fish grow in the tanks, and what they are sold for. What a tank does for its fish it does for those in all tanks of the player.</summary>
public static class FishTankRules
{
    public static int SlotCount(tb_FishTank row, int extensions) => row.FishtankSlot[0] + extensions * CV_Define.OPEN_SLOT_COUNT_FOR_FISH_TANK;
    public static bool IsLargest(tb_FishTank row, int extensions) => SlotCount(row, extensions) >= row.FishtankSlot[^1];

    public static (int Currency, int Cost) ExtensionPrice(tb_FishTank row, int extensions) => (row.BuySlotItemIndex[extensions + 1], row.BuySlotCost[extensions + 1]);

    /// <summary>How long a fish grows until it is worth most.</summary>
    public static TimeSpan GrowthTime(TableSet tables, int fishIndex, float growthTimeDec, IEnumerable<int> ownedTanks) =>
        TimeSpan.FromMinutes(tables.GetFish(fishIndex)!.MaxGrowthTime) * Math.Clamp(1 - growthTimeDec, 0, 1) / (1 + Buff(tables, ownedTanks, FishTankBuffType.GrowthSpeedIncrease) / 100.0);

    /// <summary>1 for a fish that needs no time, and 0 for one that was put in before the clock was set back.</summary>
    public static float GrowthRate(DateTime start, DateTime grown, DateTime now) =>
        (float)(now - start).TotalSeconds / (float)(grown - start).TotalSeconds is var rate and < 1 ? Math.Max(0, rate) : 1;

    public static float GainIncrease(TableSet tables, IEnumerable<int> ownedTanks) => Buff(tables, ownedTanks, FishTankBuffType.GainCurrencyIncrease) / 100f;

    /// <summary>Of a fully grown fish. Some kinds bring a rarer currency, for who has a tank for it.</summary>
    public static (int Currency, int Amount) GrownPrice(TableSet tables, IReadOnlyCollection<int> ownedTanks, int fishIndex, int maxGrowthCoin)
    {
        const int coin = (int)CV_Enum.eConsumeItem.Coin;
        int coins = maxGrowthCoin + (int)(maxGrowthCoin * MathF.Max(0, GainIncrease(tables, ownedTanks)));
        if (tables.GetFish(fishIndex) is not { MaxGrowthType: not 0 } fish || Buff(tables, ownedTanks, FishTankBuffType.SpecialCurrency) == 0) return (coin, coins);
        return (fish.MaxGrowthType, fish is { MaxGrowthNumber: >= 1, MaxGrowthCoin: > 0 } ? (int)(fish.MaxGrowthNumber * ((float)coins / fish.MaxGrowthCoin)) : coins);
    }

    /// <summary>Of a fish that still grows, from its price when it was landed.</summary>
    public static int GrowingPrice(TableSet tables, IEnumerable<int> ownedTanks, int coin, int maxGrowthCoin, float rate)
    {
        int most = maxGrowthCoin + (int)(GainIncrease(tables, ownedTanks) * maxGrowthCoin);
        return (int)(coin + rate * (most - coin));
    }

    static int Buff(TableSet tables, IEnumerable<int> ownedTanks, FishTankBuffType type) =>
        ownedTanks.Select(tables.GetFishTank).Where(tank => tank?.FishtankBuffType == type).Sum(tank => tank!.FishtankBuffValue);
}

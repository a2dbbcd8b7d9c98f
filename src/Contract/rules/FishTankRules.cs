namespace Brinecast.Contract;

public static class FishTankRules
{
    public static int SlotCount(tb_FishTank row, int extensions) => row.FishtankSlot[0] + extensions * CV_Define.OPEN_SLOT_COUNT_FOR_FISH_TANK;

    // How long a fish grows until it is worth most. Tanks that speed it up do so for all tanks of the player.
    public static TimeSpan GrowthTime(TableSet tables, int fishIndex, float growthTimeDec, IEnumerable<int> ownedTanks)
    {
        var speed = ownedTanks.Select(tables.GetFishTank).Where(tank => tank?.FishtankBuffType == FishTankBuffType.GrowthSpeedIncrease).Sum(tank => tank!.FishtankBuffValue);
        return TimeSpan.FromMinutes(tables.GetFish(fishIndex)!.MaxGrowthTime) * Math.Clamp(1 - growthTimeDec, 0, 1) / (1 + speed / 100.0);
    }
}

using Brinecast.Contract;

namespace Brinecast.Client;

// The player's fish tanks and the fishes that live in them.
public class FishTankViewModel
{
    readonly List<FishTankInfo> _fishTankList = [.. TableData.Instance.FishTank.Objects.Select((tank, i) => new FishTankInfo { index = tank.Index, isOpen = i == 0, isRepresent = i == 0 })];
    readonly List<HaveFishInfo> _haveFishList = [];

    public List<FishTankInfo> GetFishTankInfoList() => _fishTankList;
    public List<HaveFishInfo> GetHaveFishList() => _haveFishList;
    public FishTankInfo? GetFishTankInfo(int tankIndex) => _fishTankList.Find(tank => tank.index == tankIndex);

    public void UpdateFishTanks(List<Aquarium>? aquariums) => aquariums?.ForEach(UpdateFishTank);

    // Whatever tank the server names is owned.
    public void UpdateFishTank(Aquarium aquarium)
    {
        if (GetFishTankInfo(aquarium.aquarium_idx) is { } tank) (tank.isOpen, tank.isRepresent, tank.slotExtendCount) = (true, aquarium.selected, aquarium.extend);
    }

    public void ClearHaveFishList() => _haveFishList.Clear();

    public void UpdateHaveFishes(List<Fish>? fishes)
    {
        ClearHaveFishList();
        fishes?.ForEach(AddHaveFish);
    }

    public void AddHaveFish(Fish fish) => _haveFishList.Add(new()
    {
        id = fish.idx, fishIndex = fish.fish_idx, fishTankIndex = fish.aquarium_idx, size = fish.fish_length, defaultCoin = fish.coin, maxGrowthCoin = fish.max_growth_coin,
        isLock = fish.is_lock, isBoss = TableData.Instance.GetFish(fish.fish_idx)?.IsBoss() == true,
        catchedTime = CV_Util.GetDateTimeCheck(fish.created), startGrowthTime = CV_Util.GetDateTimeCheck(fish.start_time), maxGrowthTime = CV_Util.GetDateTimeCheck(fish.max_time),
    });

    public bool CheckExistEmptyFishTank() => _fishTankList.Exists(tank =>
        tank.isOpen && TableData.Instance.GetFishTank(tank.index) is { } row && _haveFishList.Count(fish => fish.fishTankIndex == tank.index) < FishTankRules.SlotCount(row, tank.slotExtendCount));

    public bool IsExistMaxGrowthFishForFishTank() => _haveFishList.Exists(fish => fish.maxGrowthTime <= CV_Util.GetNowDateTime());

    // ---- what a fully grown fish will bring ----

    bool IsBuffSpecialCurrency() => OwnedBuffs(FishTankBuffType.SpecialCurrency).Any();
    float GetBuffGainCurrencyIncrease() => OwnedBuffs(FishTankBuffType.GainCurrencyIncrease).Sum(tank => tank.FishtankBuffValue) / 100f;
    IEnumerable<tb_FishTank> OwnedBuffs(FishTankBuffType type) => _fishTankList.Where(tank => tank.isOpen).Select(tank => TableData.Instance.GetFishTank(tank.index)).OfType<tb_FishTank>().Where(row => row.FishtankBuffType == type);

    public int GetFishMaxGrowthCurrencyType(int fishIndex) =>
        IsBuffSpecialCurrency() && TableData.Instance.GetFish(fishIndex) is { MaxGrowthType: not 0 } row ? row.MaxGrowthType : (int)CV_Enum.eConsumeItem.Coin;

    public int GetFishMaxGrowthCurrencyPrice(int fishIndex, int maxGrowthCoin)
    {
        int coins = maxGrowthCoin + (int)(maxGrowthCoin * MathF.Max(0, GetBuffGainCurrencyIncrease()));
        return IsBuffSpecialCurrency() && TableData.Instance.GetFish(fishIndex) is { MaxGrowthType: not 0, MaxGrowthNumber: >= 1, MaxGrowthCoin: > 0 } row ? (int)(row.MaxGrowthNumber * ((float)coins / row.MaxGrowthCoin)) : coins;
    }
}

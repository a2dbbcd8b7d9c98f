using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The player's fish tanks and the fishes that live in them. The price of a fish is computed each time, because the fish grows.</summary>
public partial class FishTankViewModel
{
    readonly List<FishTankInfo> _fishTankList =
        [.. TableData.Instance.FishTank.Objects.Select((tank, i) => new FishTankInfo { index = tank.Index, isOpen = i == 0, isRepresent = i == 0 })];
    readonly List<HaveFishInfo> _haveFishList = [];

    static TableSet Tables => TableData.Instance;

    // ---- tanks ----

    public List<FishTankInfo> GetFishTankInfoList() => _fishTankList;
    public FishTankInfo? GetFishTankInfo(int tankIndex) => _fishTankList.Find(tank => tank.index == tankIndex);
    public FishTankInfo? GetRepresentFishTankInfo() => _fishTankList.Find(tank => tank.isRepresent);
    /// <summary>As the lists show the tanks: first those that the player has.</summary>
    public List<FishTankInfo> GetSortedFishTankList() => [.. _fishTankList.OrderByDescending(tank => tank.isOpen).ThenBy(tank => tank.index)];

    public int GetFishTankSlotCount(FishTankInfo tank) => FishTankRules.SlotCount(Tables.GetFishTank(tank.index)!, tank.slotExtendCount);
    public bool IsMaxFishTankSlotCount(FishTankInfo tank) => FishTankRules.IsLargest(Tables.GetFishTank(tank.index)!, tank.slotExtendCount);
    public bool CheckExistEmptySlotFishTank(FishTankInfo tank) => GetFishCountForFishTank(tank.index) < GetFishTankSlotCount(tank);

    /// <summary>The tank for the next fish: the favourite one, or else another that has room. Null when all are full.</summary>
    public FishTankInfo? GetEmptyFishTank() => _fishTankList
        .Where(tank => tank.isOpen)
        .OrderByDescending(tank => tank.isRepresent)
        .FirstOrDefault(CheckExistEmptySlotFishTank);
    public bool CheckExistEmptyFishTank() => GetEmptyFishTank() != null;

    public void UpdateFishTanks(List<Aquarium>? aquariums) => aquariums?.ForEach(UpdateFishTank);

    /// <summary>Takes over what the server knows of a tank. It only sends tanks that the player has.</summary>
    public void UpdateFishTank(Aquarium aquarium)
    {
        if (GetFishTankInfo(aquarium.aquarium_idx) is not { } tank) return;
        tank.isOpen = true;
        tank.isRepresent = aquarium.selected;
        tank.slotExtendCount = aquarium.extend;
    }

    public void SetRepresentFishTank(int tankIndex) => _fishTankList.ForEach(tank => tank.isRepresent = tank.index == tankIndex);

    // ---- fishes ----

    public List<HaveFishInfo> GetHaveFishList() => _haveFishList;
    public HaveFishInfo? GetHaveFishInfo(long id) => _haveFishList.Find(fish => fish.id == id);
    public List<HaveFishInfo> GetFishListForFishTank(int tankIndex) => _haveFishList.FindAll(fish => fish.fishTankIndex == tankIndex);
    public int GetFishCountForFishTank(int tankIndex) => _haveFishList.Count(fish => fish.fishTankIndex == tankIndex);
    public List<HaveFishInfo> GetMaxGrowthFishListForFishTank(int tankIndex) =>
        _haveFishList.FindAll(fish => fish.fishTankIndex == tankIndex && IsMaxGrowthFish(fish));
    public bool IsExistMaxGrowthFishForFishTank() => _haveFishList.Exists(IsMaxGrowthFish);
    public bool IsExistMaxGrowthFishForFishTank(int tankIndex) =>
        _haveFishList.Exists(fish => fish.fishTankIndex == tankIndex && IsMaxGrowthFish(fish));

    /// <summary>Replaces the list of fishes. Fishes that were known before keep their objects, because a screen may be showing them.</summary>
    public void UpdateHaveFishes(List<Fish>? fishes)
    {
        List<HaveFishInfo> all = [.. (fishes ?? []).Select(fish => Read(fish, GetHaveFishInfo(fish.idx) ?? new()))];
        _haveFishList.Clear();
        _haveFishList.AddRange(all);
    }

    public void AddHaveFish(Fish fish) => _haveFishList.Add(Read(fish, new()));

    static HaveFishInfo Read(Fish fish, HaveFishInfo into)
    {
        into.id = fish.idx;
        into.fishIndex = fish.fish_idx;
        into.fishTankIndex = fish.aquarium_idx;
        into.size = fish.fish_length;
        into.defaultCoin = fish.coin;
        into.maxGrowthCoin = fish.max_growth_coin;
        into.isLock = fish.is_lock;
        into.startGrowthTime = CV_Util.GetDateTimeCheck(fish.start_time);
        into.maxGrowthTime = CV_Util.GetDateTimeCheck(fish.max_time);
        return into;
    }

    // ---- growth and prices ----

    int[] OwnedTanks => [.. _fishTankList.Where(tank => tank.isOpen).Select(tank => tank.index)];

    public bool IsMaxGrowthFish(HaveFishInfo fish) => fish.maxGrowthTime <= CV_Util.GetNowDateTime();
    public float GetFishGrowthRate(HaveFishInfo fish) => FishTankRules.GrowthRate(fish.startGrowthTime, fish.maxGrowthTime, CV_Util.GetNowDateTime());

    public int GetFishMaxGrowthCurrencyType(int fishIndex) => FishTankRules.GrownPrice(Tables, OwnedTanks, fishIndex, 0).Currency;
    public int GetFishMaxGrowthCurrencyPrice(int fishIndex, int maxGrowthCoin) =>
        FishTankRules.GrownPrice(Tables, OwnedTanks, fishIndex, maxGrowthCoin).Amount;

    public FishSaleProceeds GetFishSaleProceeds(HaveFishInfo fish)
    {
        if (!IsMaxGrowthFish(fish))
            return new((int)CV_Enum.eConsumeItem.Coin,
                FishTankRules.GrowingPrice(Tables, OwnedTanks, fish.defaultCoin, fish.maxGrowthCoin, GetFishGrowthRate(fish)));
        var (currency, amount) = FishTankRules.GrownPrice(Tables, OwnedTanks, fish.fishIndex, fish.maxGrowthCoin);
        return new(currency, amount);
    }

    /// <summary>What several fishes bring together: one entry for each currency.</summary>
    public FishSaleProceeds[] GetFishSaleProceeds(IEnumerable<HaveFishInfo> fishes) =>
        [
            .. fishes.Select(GetFishSaleProceeds)
                .GroupBy(part => part.CurrencyIndex)
                .Select(parts => new FishSaleProceeds(parts.Key, parts.Sum(part => part.CurrencyAmount))),
        ];
}

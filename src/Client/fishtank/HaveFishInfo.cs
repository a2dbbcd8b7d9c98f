namespace Brinecast.Client;

/// <summary>A fish in one of the player's tanks.</summary>
public class HaveFishInfo
{
    public int id, fishIndex, fishTankIndex;
    public float size;                                   // in hundredths of a centimetre
    public int defaultCoin, maxGrowthCoin;               // the price when the fish was caught, and when it is fully grown
    public DateTime startGrowthTime, maxGrowthTime;
    public bool isLock;
}

/// <summary>How much of one currency the player gets for sold fishes.</summary>
public readonly record struct FishSaleProceeds(int CurrencyIndex, int CurrencyAmount);

public enum eFishTankSellType { SelectFish, AllMaxFish, AllFish }

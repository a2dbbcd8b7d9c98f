namespace Brinecast.Client;

// A fish that the player keeps.
public class HaveFishInfo
{
    public int id, fishIndex, fishTankIndex;
    public float size;                                   // in hundredths of a centimetre
    public int defaultCoin, maxGrowthCoin;               // its price when landed and when fully grown
    public DateTime startGrowthTime, maxGrowthTime;
    public bool isLock;
}

// What a sale brings in one currency.
public readonly record struct FishSaleProceeds(int CurrencyIndex, int CurrencyAmount);

public enum eFishTankSellType { SelectFish, AllMaxFish, AllFish }

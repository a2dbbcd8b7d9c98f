namespace Brinecast.Contract;

/// <summary>Tiers come with the level, and the next one can be bought before its time.</summary>
public static class TierRules
{
    /// <summary>
    /// The price of buying a tier early. It falls from the full price at the level of the tier before to nothing at the tier's own level.
    /// </summary>
    public static int Price(TableSet tables, int tier, int playerTier, int playerLevel)
    {
        if (tables.GetTier(tier) is not { } next) return 0;
        int from = tables.GetTier(Math.Max(playerTier, tier - 1))?.UnlockLv ?? 0;
        if (playerLevel < from || next.UnlockLv <= from) return next.UnlockCostCount;
        float missing = (float)(next.UnlockLv - playerLevel) / (next.UnlockLv - from);
        return Math.Max(0, (int)MathF.Floor(missing * next.UnlockCostCount));
    }

    public static bool IsForSale(tb_Tier tier) => tier.UnlockBan != 1;
}

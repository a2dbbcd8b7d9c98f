namespace Brinecast.Contract;

public static class FishingRules
{
    const int HookChargeRow = 18;                        // of the table Definedvalue

    /// <summary>The seconds until one more hook is there.</summary>
    public static int HookChargeSeconds(TableSet tables) => tables.GetDefinedvalue(HookChargeRow)?.Field1 ?? 0;

    /// <summary>The price of fighting a lost fish again, after so many retries. Past the end of the list the last price stays.</summary>
    public static (int Index, int Count) RetryPrice(tb_Retry row, int retries)
    {
        int i = Math.Min(retries, row.CostIndex.Length - 1);
        return (row.CostIndex[i], row.CostCount[i]);
    }

    /// <summary>By how many percent the rewards of a stage shrink for a player who has outgrown it. Null: by nothing.</summary>
    public static tb_StagePenality? StagePenalty(TableSet tables, tb_Stage stage, int playerLevel)
    {
        if (tables.GetTier(stage.TierMatch) is not { } tier) return null;
        int excess = playerLevel - tier.StagePenaltyLevel;
        return excess <= 0 ? null : tables.StagePenality.FirstOrDefault(row => row.MinLevel <= excess && excess <= row.MaxLevel);
    }

    /// <summary>The amount without so many percent of it.</summary>
    public static int Reduced(int amount, int? percent) => (int)((long)amount * Math.Clamp(100 - (percent ?? 0), 0, 100) / 100);

    /// <summary>One star for a fish of the stage, one for its boss and one for all of them. A stage that is only announced has none.</summary>
    public static int Stars(TableSet tables, tb_Stage stage, Func<int, bool> isCaught)
    {
        if (stage.UpdateType != 0) return 0;
        var caught = stage.FishIndex.Where(isCaught).ToList();
        return (caught.Count > 0 ? 1 : 0)
            + (caught.Any(fish => tables.GetFish(fish)?.Boss == 1) ? 1 : 0)
            + (caught.Count == stage.FishIndex.Length ? 1 : 0);
    }
}

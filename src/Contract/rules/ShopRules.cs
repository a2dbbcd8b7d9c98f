namespace Brinecast.Contract;

/// <summary>Prices, limits and chances of the shop, the same for what the client shows and what the server does.</summary>
public static class ShopRules
{
    // The values of BuyType: the time for which a product's BuyLimitCount holds.
    enum Limit { None, Day, Week, Once }

    const int RefreshPriceRow = 2, FirstShelfRow = 4, LastShelfRow = 7;      // of the table Definedvalue
    const int UsualFinds = 1;                                                // a RateGroupType; all others are lucky finds

    /// <summary>Whether the player pays with real money, through the platform's store.</summary>
    public static bool IsForCash(tb_ProductList product) => product.CostIndex == (int)CV_Enum.eConsumeItem.Cash;
    public static bool IsOnSale(tb_ProductList product) => product.SaleType != 0 && !IsForCash(product);
    public static int Price(tb_ProductList product) => IsOnSale(product) ? product.SaleCostCount : product.CostCount;
    public static bool IsSoldOut(tb_ProductList product, int bought) => product.BuyLimitCount > 0 && bought >= product.BuyLimitCount;

    /// <summary>Whether a purchase still counts for the limit. Weeks begin on Mondays.</summary>
    public static bool CountsForLimit(tb_ProductList product, DateTime bought, DateTime now) => (Limit)product.BuyType switch
    {
        Limit.Day => bought.Date == now.Date,
        Limit.Week => MondayOf(bought) == MondayOf(now),
        _ => true,
    };

    static DateTime MondayOf(DateTime day) => day.Date.AddDays(-((int)day.DayOfWeek + 6) % 7);

    /// <summary>What the bonus adds to the amount without it, in whole percent.</summary>
    public static int BonusPercent(tb_ProductList product) =>
        product.ItemBonus > 0 && product.ItemCount > product.ItemBonus
            ? (int)(product.ItemBonus * 100f / (product.ItemCount - product.ItemBonus))
            : 0;

    /// <summary>The chance of a find within its reward group, in percent. The lucky finds share what the usual ones leave.</summary>
    public static float DropPercent(TableSet tables, tb_ItemDrop drop)
    {
        if (drop.RateGroupType == UsualFinds) return drop.DropRate * CV_Define.DEFALUT_CALCULRATE_RATE_PER * 100;
        int usual = 0;
        foreach (var row in tables.ItemDrop)
            if (row.RewardGroupType == drop.RewardGroupType && row.RateGroupType == UsualFinds) usual = Math.Max(usual, row.DropRateAdd);
        return (CV_Define.DEFALUT_CALCULRATE_RATE - usual) * 0.001f * (drop.DropRate * CV_Define.DEFALUT_CALCULRATE_RATE_PER);
    }

    // ---- the grade shop ----

    /// <summary>The grade level that opens each shelf, the first shelf being 1.</summary>
    public static List<(int Shelf, int GradeLevel)> Shelves(TableSet tables) =>
        [.. tables.Definedvalue.Where(row => row.Index is >= FirstShelfRow and <= LastShelfRow).Select((row, i) => (i + 1, row.Field2))];

    public static (int Index, int Count) RefreshPrice(TableSet tables) =>
        tables.GetDefinedvalue(RefreshPriceRow) is { } price ? (price.Field1, price.Field2) : ((int)CV_Enum.eConsumeItem.Coral, 0);
}

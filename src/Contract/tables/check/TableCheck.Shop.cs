/*
 * Checks what the shops sell, what supply boxes hold and which prices are acceptable. Shop goes
 * from categories and tabs to products, daily packages, the grade shop and the draws of supply
 * boxes, and compares prices with what the goods sell for. Prices looks at the price columns of
 * all tables and limits two prices of each fish. IsSingle and Worth look an index up among the
 * items first and the partner items next. Helpers that name a column, such as IsEvent, take it
 * from the text of the caller's lambda, so its parameter must be called row.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brinecast.Contract;

partial class TableCheck
{
    static readonly int[] DailyPackages = [15168, 15169];

    void Shop()
    {
        IsOneOf(t.ShopCategory, row => (ShopType)row.Index);
        // A product's TapIndex 0 stands for no tab, so no tab may have that Index.
        Each(t.TapCategory, row => row.Index > 0, "Index must be above 0.");
        Refers(t.TapCategory, row => row.ShopIndex, t.ShopCategory);
        // Within one shop a tier may belong to one tab only, while tabs of different shops may
        // share it. Rows with TapTierMatch 0 or less may repeat.
        Unique(t.TapCategory.Where(row => row.TapTierMatch > 0), row => (row.ShopIndex, row.TapTierMatch));
        IsEvent(t.ShopCategory, row => row.EventMatch);
        IsEvent(t.TapCategory, row => row.EventMatch);
        IsEvent(t.ProductList, row => row.BuyEventMatch);

        Refers(t.ProductList, row => row.ShopIndex, t.ShopCategory);
        // An unknown tab gives null, which equals no ShopIndex, so this also catches a TapIndex
        // without a row.
        Each(t.ProductList, row => row.TapIndex == 0 || t.GetTapCategory(row.TapIndex)?.ShopIndex == row.ShopIndex,
            "TapIndex is neither 0 nor a row of TapCategory.txt with the same ShopIndex.");
        RefersToGoods(t.ProductList, row => row.ItemIndex);
        IsTypeOf(t.ProductList, row => [row.ItemType], row => [row.ItemIndex]);
        // At least one piece must be paid for: ItemCount 10 with ItemBonus 10 fails, 11 with 10
        // passes. Without a bonus this still keeps ItemCount above 0.
        Each(t.ProductList, row => row.ItemCount > row.ItemBonus && row.ItemBonus >= 0, "ItemCount includes ItemBonus, so it must be more.");
        Refers(t.ProductList, row => row.PartnerLimit, t.Partner, orNone: true);
        Refers(t.ProductList, row => row.TierMatch, t.Tier);
        IsCurrency(t.ProductList, row => row.CostIndex);
        Each(t.ProductList, row => row.CostTypeCount == 1, "CostTypeCount must be 1, else no price is shown.");
        Each(t.ProductList, row => row.SaleType == 0 || row.SaleCostCount < row.CostCount, "SaleCostCount must be less than CostCount.");
        Each(t.ProductList, row => row.CostIndex != (int)CV_Enum.eConsumeItem.Cash || row.InappId is not ("" or "0"),
            "What is sold for cash (6501) needs an InappId.");

        foreach (int package in DailyPackages)
        {
            Needs(t.ProductList, package, "a package of daily supplies");
            if (!t.DailySupplies.Any(row => row.ProductId == package))
                Report(t.DailySupplies, $"The package {package} has no rows. Add one for each day.");
        }
        Refers(t.DailySupplies, row => row.ProductId, t.ProductList);
        RefersToGoods(t.DailySupplies, row => row.SuppliesItem);
        // Each package starts again at day 1, and its rows must be in the order of the days.
        foreach (var package in t.DailySupplies.GroupBy(row => row.ProductId)) Counts(package, row => row.DayCount, 1);

        // DefinedValues demands a grade level for each of these four groups, in rows 4 to 7, so
        // both ranges must change together.
        Each(t.GradeShop, row => row.GradeGroup is >= 1 and <= 4, "GradeGroup must be 1 to 4.");
        Each(t.GradeShop, row => row.ItemType != (int)CV_Enum.eItemType.SupplyBox, "Supply boxes cannot be bought in the grade shop.");
        RefersToGoods(t.GradeShop, row => row.ItemIndex);
        IsTypeOf(t.GradeShop, row => [row.ItemType], row => [row.ItemIndex]);
        Each(t.GradeShop, row => row.ItemCount > 0, "ItemCount must be above 0.");
        IsCurrency(t.GradeShop, row => row.CostIndex);

        RefersToGoods(t.Shop, row => row.ItemIndex);

        // The reply to a purchase names only one thing. The player would see the others only after the next login.
        const string ComesSingly = "This isn't kept in stacks, so it can only be sold one at a time. ItemCount must be 1.";
        Each(t.ProductList, row => row.ItemCount == 1 || !IsSingle(row.ItemIndex), ComesSingly);
        Each(t.GradeShop, row => row.ItemCount == 1 || !IsSingle(row.ItemIndex), ComesSingly);

        // Buying and selling again must lose coins: 10 pieces that sell for 30 each are worth 300,
        // so they must cost at least 301. Worth is 0 for an unknown index, which RefersToGoods
        // reports.
        const string MakesMoney = "The player can sell that for more coins than it costs.";
        Each(t.ProductList,
            row => row.CostIndex != (int)CV_Enum.eConsumeItem.Coin || Worth(row.ItemIndex) * row.ItemCount < ShopRules.Price(row),
            MakesMoney);
        Each(t.GradeShop,
            row => row.CostIndex != (int)CV_Enum.eConsumeItem.Coin || Worth(row.ItemIndex) * row.ItemCount < row.CostCount,
            MakesMoney);
        // Materials count as cost at what they would sell for: 20 coins and two materials worth 40
        // each make 100, so the result may sell for 99 at most. A trade with a price above 0 in
        // another currency passes at once.
        Each(t.ItemTrade, row => (row.CostIndex != (int)CV_Enum.eConsumeItem.Coin && row.Cost > 0) || Worth(row.ItemIndex) < row.Cost
            + row.NeedItemIndex_Normalized.Zip(row.NeedItemCount_Normalized, (index, count) => Worth(index) * count).Sum(), MakesMoney);

        foreach (var box in ItemsOf(CV_Enum.eItemType.SupplyBox))
            if (!t.SupplyBox.Any(row => row.ItemIndex == box.Index))
                Report(t.SupplyBox, $"The supply box {box.Index} of Item.txt has no row. Add one that tells what is in it.");
        Unique(t.SupplyBox, row => row.ItemIndex);
        Refers(t.SupplyBox, row => row.ItemIndex, t.Item);
        // Zip below stops at the end of the shorter list, so entries left over in the longer one
        // would go unseen without this rule.
        SameLength(t.SupplyBox, row => [row.RateType, row.DropIndex]);
        foreach (var box in t.SupplyBox)
            foreach (var (rate, group) in box.RateType.Zip(box.DropIndex))
            {
                // The tests are chained, so each entry gets one report at most: no rows, then no
                // row with RateGroupType 1, then a wrong sum. The last two are for random draws
                // only. The margin of 0.01 allows for rounding in the float sum: 99.995 passes,
                // 99.98 doesn't.
                var drops = t.ItemDrop.Where(row => row.RewardGroupType == group).ToList();
                if (drops.Count == 0) Report(box, $"DropIndex {group} is the RewardGroupType of no row in ItemDrop.txt.");
                else if (rate == (int)CV_Enum.eSupplyBoxRateType.Random && !drops.Any(row => row.RateGroupType == 1))
                    Report(box, $"DropIndex {group} is drawn at random, but has no row in ItemDrop.txt with RateGroupType 1.");
                else if (rate == (int)CV_Enum.eSupplyBoxRateType.Random && MathF.Abs(drops.Sum(row => ShopRules.DropPercent(t, row)) - 100) > 0.01f)
                    Report(box, $"The chances of DropIndex {group} in ItemDrop.txt must add up to 100 %, as players can read them.");
            }
        RefersToGoods(t.ItemDrop, row => row.DropItemIndex);
        Unique(t.ItemDrop, row => (row.RewardGroupType, row.DropItemIndex));
        Each(t.ItemDrop, row => 0 < row.DropItemMinCount && row.DropItemMinCount <= row.DropItemMaxCount,
            "DropItemMinCount must be above 0 and at most DropItemMaxCount.");
        Each(t.ItemDrop, row => row.DropRate is >= 0 and <= 100000, "DropRate must be 0 to 100000, which is always.");
    }

    // The server ends a purchase with an error when its price is below 0.
    void Prices()
    {
        // Columns are found by their names, so a new one named like SkipCost or CostCount is
        // checked without a change here, while names like CostIndex are left out.
        foreach (var table in t.All)
            foreach (var column in TableReader.ColumnFields(table.RecordType).Where(IsPrice))
                Each((IEnumerable<BaseTable>)table, row => !IsNegative(column.GetValue(row)), $"{column.Name} must not be below 0.");

        // Only the first retry is tested, with retries: 0. For a fish with 50 coins it may cost 50
        // at most. A fish whose RetryType has no row passes here.
        Each(t.Fish, fish => t.GetRetry(fish.RetryType) is not { } row || FishingRules.RetryPrice(row, retries: 0) is var price
            && price.Index == (int)CV_Enum.eConsumeItem.Coin && price.Count <= fish.Coin,
            "Another try must cost coins, and no more than the fish brings. Give it another RetryType, or more Coin.");
        // The first such product counts. If none is sold for coral, SkipCost isn't limited here.
        // With a ticket at 5 coral it may be 1 to 5.
        var ticket = t.ProductList.FirstOrDefault(row => row.ItemIndex == CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX
            && row.CostIndex == (int)CV_Enum.eConsumeItem.Coral);
        if (ticket != null)
            Each(t.Fish, fish => fish.SkipCost > 0 && fish.SkipCost <= ShopRules.Price(ticket),
                $"SkipCost must be 1 to {ShopRules.Price(ticket)}: for so much coral the shop sells a ticket that brings a partner home, too.");

        static bool IsPrice(FieldInfo column) => column.Name.Contains("Cost") && !column.Name.EndsWith("Index") && !column.Name.EndsWith("Type");
        // Only int and int[] cells are tested, and one negative entry is enough to fail an array.
        static bool IsNegative(object? cell) => cell is < 0 || (cell is int[] prices && prices.Any(price => price < 0));
    }

    // The column has the events during which something is sold; each must be in the table of events.
    void IsEvent<T>(IEnumerable<T> rows, Func<T, string[]> column, [CallerArgumentExpression(nameof(column))] string name = "") where T : BaseTable
    {
        foreach (var row in rows)
            foreach (string id in column(row).Where(id => id != "" && !t.EventDef.Any(happening => happening.EventId == id)))
                Report(row, $"{Column(name)} {id} is no EventId of EventDef.txt, which has the dates. Correct it, or add that event there.");
    }

    // True for things that aren't kept in stacks, such as gear, capsules and clothes.
    bool IsSingle(int index) => t.GetItem(index) is { } item
        ? ItemRules.IsGear(item.ItemType) || ItemRules.IsCapsule(item.ItemType)
        : t.GetPartnerItem(index) is { } partnerItem && !PartnerRules.IsStackItem(partnerItem);

    // What the player gets for selling one, in coins.
    long Worth(int index) => t.GetItem(index)?.SalesCost ?? t.GetPartnerItem(index)?.SalesCost ?? 0;
}

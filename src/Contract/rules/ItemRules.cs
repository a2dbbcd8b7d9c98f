namespace Brinecast.Contract;

public static class ItemRules
{
    public static bool IsDefaultItem(int itemIndex) => itemIndex is
        CV_Define.DEFAULT_ROD_ITEM_INDEX or CV_Define.DEFAULT_REEL_ITEM_INDEX
        or CV_Define.DEFAULT_LURE_ITEM_INDEX or CV_Define.DEFAULT_LINE_ITEM_INDEX;

    /// <summary>The gear of this type that every player has from the start; 0 for types that aren't gear.</summary>
    public static int DefaultItem(int itemType) => (CV_Enum.eItemType)itemType switch
    {
        CV_Enum.eItemType.Rod => CV_Define.DEFAULT_ROD_ITEM_INDEX,
        CV_Enum.eItemType.Reel => CV_Define.DEFAULT_REEL_ITEM_INDEX,
        CV_Enum.eItemType.Lure => CV_Define.DEFAULT_LURE_ITEM_INDEX,
        CV_Enum.eItemType.Line => CV_Define.DEFAULT_LINE_ITEM_INDEX,
        _ => 0,
    };

    public static bool IsGear(int itemType) => itemType is >= (int)CV_Enum.eItemType.Rod and <= (int)CV_Enum.eItemType.Line;
    public static bool IsCapsule(int itemType) => itemType is >= (int)CV_Enum.eItemType.CoinCapsule and <= (int)CV_Enum.eItemType.DamageCapsule;

    public static bool IsReinforceable(int itemType) => (CV_Enum.eItemType)itemType is CV_Enum.eItemType.Rod or CV_Enum.eItemType.Reel;

    /// <summary>Default gear never wears out. Other gear stops at 0 until it is repaired, and a capsule is spent then.</summary>
    public static int DurabilityAfterBite(int itemType, int itemIndex, int durability) =>
        IsGear(itemType) && IsDefaultItem(itemIndex) ? durability : Math.Max(0, durability - 1);

    /// <summary>Whether goods of a kind are counted instead of kept one by one. The first row of the kind decides for all.</summary>
    public static bool IsStackItem(TableSet tables, int itemType)
    {
        foreach (var row in tables.Item)
            if (row.ItemType == itemType) return row.ItemStack > 0;
        return false;
    }

    /// <summary>How many of the bag's pockets so much of a thing fills. What doesn't go into the bag fills none.</summary>
    public static int Pockets(int itemType, int stack, int count) =>
        stack > 0 ? (count + stack - 1) / stack
        : IsGear(itemType) || IsCapsule(itemType) ? count
        : 0;

    /// <summary>False for the gear with which every player starts, and for the rods with which partners fish.</summary>
    public static bool IsForSale(int itemType, int itemIndex) => !IsDefaultItem(itemIndex) && itemType != (int)CV_Enum.eItemType.Partner_Rod;

    /// <summary>Gear is worth less by what its repair costs, a capsule by the casts it has served.</summary>
    public static int SalesPrice(TableSet tables, tb_Item row, int durability, int count) =>
        IsStackItem(tables, row.ItemType) ? row.SalesCost * count
        : IsCapsule(row.ItemType) ? row.SalesCost * Math.Clamp(durability, 0, row.Durability) / Math.Max(1, row.Durability)
        : Math.Max(0, row.SalesCost - RepairPrice(row, durability));

    /// <summary>The chance that a step of reinforcement works, in thousandths of a percent. Some coupons make it certain.</summary>
    public static int ReinforceRate(tb_ItemReinforce step, int coupon)
    {
        int i = Array.IndexOf(step.CouponIndex, coupon);
        return i >= 0 && step.CouponEffect.ElementAtOrDefault(i) == 1 ? 100000 : step.ReinforceRateTextkey;
    }

    /// <summary>The coins that must be left to a player who has paid for a reinforcement with coins.</summary>
    public const int WorkshopSpareCoins = 1;

    /// <summary>True for goods that are taken away by their number. Of all others the player picks the very one to give away.</summary>
    public static bool IsCounted(TableSet tables, int itemType) =>
        itemType is (int)CV_Enum.eItemType.ConsumeItem or (int)PartnerItemType.Gift || IsStackItem(tables, itemType);

    public static int RepairPrice(tb_Item row, int durability) => row.DurabilityRepair * Math.Max(0, row.Durability - durability);

    /// <summary>Each step of reinforcement multiplies what the steps before have reached.</summary>
    public static float Ability(TableSet tables, tb_ItemEx row, int reinforce, CV_Enum.eAbilityType kind)
    {
        float value = row.Ability[(int)kind];
        if (row.ReinforceType <= 0 || reinforce <= 0) return value;
        foreach (var step in tables.ItemReinforce.GetItemReinforceList(row.ReinforceType).Take(reinforce))
            value += value * step.ReinforceAbility[(int)kind];
        return value;
    }

    /// <summary>What sets of gear add. Whoever wears two or more pieces of a set has as many of the set's rows as there are pieces.</summary>
    public static IEnumerable<tb_ItemSetOptionEx> SetOptions(TableSet tables, IEnumerable<int> wornSets) =>
        wornSets.Where(set => set > 0)
            .GroupBy(set => set)
            .Where(pieces => pieces.Count() >= 2)
            .SelectMany(pieces => tables.GetTbItemSetOptionList(pieces.Key).Take(pieces.Count()));

    /// <summary>The price of the next extension of a bag that was extended so many times; past the end of the list the last price stays.</summary>
    public static (int Index, int Count) ExtensionPrice(tb_InventorySlot bag, int extensions)
    {
        int i = Math.Min(extensions, bag.CostIndex.Length - 1);
        return (bag.CostIndex[i], bag.Cost[i]);
    }
}

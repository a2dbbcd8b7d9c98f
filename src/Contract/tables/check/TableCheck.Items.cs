/*
 * Checks the items and what players do with them: wearing, reinforcing, trading and storing them,
 * and finding more. Each method takes one of these subjects and reads the tables directly, so none
 * needs the result of another. ItemsOf picks the items of given types for rules that hold only for
 * those, and PartsOf computes which model belongs to a piece of gear. Abilities applies one list
 * of useless abilities, Idle, to items, partners and sets alike.
 */
using static Brinecast.Contract.CV_Enum.eItemType;

namespace Brinecast.Contract;

partial class TableCheck
{
    void Items()
    {
        // The index of a currency's item is the number of the enum member, so a new member of
        // eConsumeItem needs a row in the item table too. Member 0 is skipped, as currency columns
        // use 0 for none.
        foreach (var currency in Enum.GetValues<CV_Enum.eConsumeItem>().Where(currency => currency != 0))
            Needs(t.Item, (int)currency, $"the currency {currency}");
        // These four items must exist and must have Durability 0, and they are left out of the
        // rule that gear needs Durability. All three checks share this list, so they can't
        // disagree about what basic gear is.
        int[] basicGear =
        [
            CV_Define.DEFAULT_ROD_ITEM_INDEX, CV_Define.DEFAULT_REEL_ITEM_INDEX, CV_Define.DEFAULT_LURE_ITEM_INDEX, CV_Define.DEFAULT_LINE_ITEM_INDEX,
        ];
        foreach (int index in basicGear) Needs(t.Item, index, "which every player has from the start");
        Needs(t.Item, CV_Define.PARTNER_ROD_ITEM_INDEX, "the rod for partner fishing");
        Needs(t.Item, CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX, "which brings a partner home at once");

        IsOneOf(t.Item, row => (CV_Enum.eItemType)row.ItemType);
        // This check and the next split the numbers between two tables, so that an index alone
        // tells which one it belongs to. FIRST_PARTNER_ITEM_INDEX itself is already a partner
        // item.
        Each(t.Item, row => row.Index < CV_Define.FIRST_PARTNER_ITEM_INDEX,
            $"Indexes from {CV_Define.FIRST_PARTNER_ITEM_INDEX} on are those of PartnerItem.txt.");
        Each(t.PartnerItem, row => row.Index >= CV_Define.FIRST_PARTNER_ITEM_INDEX,
            $"Indexes below {CV_Define.FIRST_PARTNER_ITEM_INDEX} are those of Item.txt.");
        Each(t.Item, row => row.Rarity is >= 0 and <= 3, "Rarity must be 0 to 3.");
        Each(t.PartnerItem, row => row.Rarity is >= 0 and <= 3, "Rarity must be 0 to 3.");
        // Types named neither here nor in the next check, such as SupplyBox, may have any
        // ItemStack.
        Each(ItemsOf(ConsumeItem, CoinCapsule, ExpCapsule, BigFishCapsule, DamageCapsule, Rod, Reel, Lure, Line), row => row.ItemStack == 0,
            "ItemStack must be 0: this type of item does not stack.");
        Each(ItemsOf(CV_Enum.eItemType.Material, Ticket, Partner_Rod), row => row.ItemStack > 0,
            "ItemStack must be above 0: this type of item stacks.");
        Each(ItemsOf(CoinCapsule, ExpCapsule, BigFishCapsule, DamageCapsule), row => row.Durability > 0,
            "Durability must be above 0: it is how often a capsule works.");
        // Basic gear cannot break, so it must not ask for repair either.
        Each(t.Item.Where(row => basicGear.Contains(row.Index)), row => row is { Durability: 0, DurabilityRepair: 0 },
            "Basic gear must have Durability 0 and DurabilityRepair 0.");
        // Together with the check above, this leaves a rod, reel, lure or line just two choices:
        // basic gear with 0, or other gear with more than 0.
        Each(ItemsOf(Rod, Reel, Lure, Line).Where(row => !basicGear.Contains(row.Index)), row => row.Durability > 0, "Durability must be above 0.");

        Each(ItemsOf(Line), row => row.LineColor.Length >= 3 && row.LineColor.All(IsColour),
            "LineColor must be three colours like #FFFFFF|#00B0F0|#FF00FF.");
        Each(ItemsOf(Line), row => row.LineLength > 60, "LineLength must be above 60: a cast goes that far.");
        // Without a row in Parts.txt the left side is null, which equals no PartsType. So a
        // missing model and one of the wrong Type are reported alike.
        Each(ItemsOf(Rod, Reel), row => PartsOf(row)?.Type == row.PartsType,
            $"Its model is missing: Parts.txt needs a row {CV_Define.PLAYER_BASE_PARTS_INDEX} + 10 x MeshType + PartsType whose Type is PartsType (2 rod, 3 reel).");
        Needs(t.Parts, CV_Define.PLAYER_BASE_PARTS_INDEX, "the player's body");

        // ReinforceType names a whole group of rows, one for each level, and not the Index of a
        // row. That is why this searches the column. 0 or less means that the item can't be
        // reinforced.
        Each(t.Item, row => row.ReinforceType <= 0 || t.ItemReinforce.Any(step => step.ReinforceType == row.ReinforceType),
            "ReinforceType is that of no row in ItemReinforce.txt.");
        Each(t.Item, row => row.ItemSetType <= 0 || t.ItemSetOption.Any(set => set.SetType == row.ItemSetType),
            "ItemSetType is the SetType of no row in ItemSetOption.txt.");
        Refers(t.Item, row => row.TierMatch, t.Tier);
    }

    void Reinforcement()
    {
        // Each ReinforceType has its own levels, which start at 1. Levels 1, 2, 3 pass; 0, 1, 2
        // and 1, 3 don't.
        foreach (var track in t.ItemReinforce.GroupBy(row => row.ReinforceType)) Counts(track, row => row.ReinforceLv, 1);
        SameLength(t.ItemReinforce, row => [row.CouponIndex, row.CouponEffect]);
        Refers(t.ItemReinforce, row => row.CouponIndex, t.Item, orNone: true);
        RefersToGoods(t.ItemReinforce, row => row.CostItemIndex, orNone: true);
        // The single type and index are wrapped in lists because IsTypeOf compares lists, as
        // Trades needs it to.
        IsTypeOf(t.ItemReinforce, row => [row.CostItemType], row => [row.CostItemIndex]);
        Each(t.ItemReinforce, row => row.CostCoral > 0, "CostCoral must be above 0, or players who choose to pay with coral pay nothing.");
    }

    void Sets()
    {
        // Whoever wears several pieces of a set gets as many of its rows, from the first on. So the rows must be in order.
        foreach (var set in t.ItemSetOption.GroupBy(row => row.SetType)) Counts(set, row => row.SetCount, 1);
        // One piece already brings the first row, so a value there would reward a player who has
        // no set yet.
        Each(t.ItemSetOption.Where(row => row.SetCount == 1), row => row.OptionAbilityValue_Normalized.All(value => value == 0),
            "A single piece is no set: its values must be 0.");

        // With OptionAbilityCount 3, a value in the fourth or fifth place is reported. A 0 within
        // the first three is fine.
        Each(t.ItemSetOption,
            row => new[]
            {
                row.OptionAbilityValue1, row.OptionAbilityValue2, row.OptionAbilityValue3, row.OptionAbilityValue4, row.OptionAbilityValue5,
            }.Skip(row.OptionAbilityCount).All(value => value == 0),
            "OptionAbilityCount is too low: the abilities beyond it have no effect.");
    }

    void Abilities()
    {
        DoesSomething(t.Item, row => row.Ability);
        DoesSomething(t.PartnerItem, row => row.Ability);
        DoesSomething(t.PartnerStatus, row => row.Ability);
        DoesSomething(t.PartnerSkillPassive, row => row.Ability);
        DoesSomething(t.PartnerCheer, row => row.Ability);
        // A set names its abilities by type and has no array with a place for each. So an idle
        // type is reported here even if its value is 0.
        Each(t.ItemSetOption, row => !row.OptionAbilityType_Normalized.Any(type => Idle.Contains((CV_Enum.eAbilityType)type)), IdleText);
        // A single fish with an EvasionRate other than 0 is enough to pass. An empty fish table is
        // reported too, as All is true for it.
        if (t.Fish.All(fish => fish.EvasionRate == 0))
            Report(t.Fish, "No fish ever dodges, so nobody needs the accuracy that partners give. Let a few have an EvasionRate.");
    }

    void Trades()
    {
        IsOneOf(t.ItemTrade, row => (eItemTradeTabType)row.TabType);
        RefersToGoods(t.ItemTrade, row => row.ItemIndex);
        RefersToGoods(t.ItemTrade, row => row.NeedItemIndex_Normalized);
        IsTypeOf(t.ItemTrade, row => [row.ItemType], row => [row.ItemIndex]);
        IsTypeOf(t.ItemTrade, row => row.NeedItemType_Normalized, row => row.NeedItemIndex_Normalized);
        IsCurrency(t.ItemTrade, row => row.CostIndex);
        // This reads the eight columns themselves to see what the count cuts off. With
        // MaxNeedItemCount 3, an index in NeedItemIndex4 or later is reported.
        Each(t.ItemTrade,
            row => new[]
            {
                row.NeedItemIndex1, row.NeedItemIndex2, row.NeedItemIndex3, row.NeedItemIndex4,
                row.NeedItemIndex5, row.NeedItemIndex6, row.NeedItemIndex7, row.NeedItemIndex8,
            }.Skip(row.MaxNeedItemCount).All(index => index == 0),
            "MaxNeedItemCount is too low: players needn't give the things beyond it.");
    }

    void Bag()
    {
        Needs(t.InventorySlot, 1, "the size of the bag");
        SameLength(t.InventorySlot, row => [row.AddSlotCount, row.CostIndex, row.Cost]);
        IsCurrency(t.InventorySlot, row => row.CostIndex);
        // The slots a player begins with and all that can be added must reach the maximum. 50 and
        // 10|20|20 make 100, which is enough for a MaxSlotCount of 100 but not of 110.
        Each(t.InventorySlot, row => row.DefaultSlotCount + row.AddSlotCount.Sum() >= row.MaxSlotCount,
            "DefaultSlotCount and all of AddSlotCount must add up to MaxSlotCount.");
    }

    void ShortCuts()
    {
        Unique(t.ContentsConnect, row => row.ItemIndex);
        // The pattern also fails on null, so an index without an item is reported like an item of
        // another type.
        Each(t.ContentsConnect, row => t.GetItem(row.ItemIndex) is { ItemType: (int)CV_Enum.eItemType.Material },
            "ItemIndex must be a material of Item.txt. The cards of other things show no way to more of them.");
        // ConnectContentsType decides which column counts. A stage link is tested by StageConnect
        // alone, a shop link by ShopConnect and TapConnect, and the columns that a row doesn't use
        // are left alone.
        Refers(t.ContentsConnect.Where(row => row.ConnectContentsType == (int)CV_Enum.eConnetContentsType.Stage), row => row.StageConnect, t.Stage);
        Refers(t.ContentsConnect.Where(row => row.ConnectContentsType == (int)CV_Enum.eConnetContentsType.Shop),
            row => row.ShopConnect, t.ShopCategory);
        Refers(t.ContentsConnect.Where(row => row.ConnectContentsType == (int)CV_Enum.eConnetContentsType.Shop),
            row => row.TapConnect, t.TapCategory);
    }

    // Abilities that have no effect in a fight, so that a player who got them would get nothing.
    static readonly CV_Enum.eAbilityType[] Idle =
        [CV_Enum.eAbilityType.FeverCriRate, CV_Enum.eAbilityType.FeverCriDamage, CV_Enum.eAbilityType.FeverGaugeDecResit];
    /// <summary>
    /// This must stay below Idle. Static fields are set in the order in which they are written, and
    /// string.Join would throw on an Idle that is still null.
    /// </summary>
    static readonly string IdleText = $"The abilities {string.Join(", ", Idle)} do nothing. Give another one.";

    /// <summary>
    /// This only forbids the idle abilities: a row with no ability at all passes. The number of the
    /// ability is its place in the array, so each array must be long enough to hold the highest of
    /// Idle.
    /// </summary>
    void DoesSomething<T>(IEnumerable<T> rows, Func<T, float[]> ability) where T : BaseTable =>
        Each(rows, row => Idle.All(kind => ability(row)[(int)kind] == 0), IdleText);

    IEnumerable<tb_ItemEx> ItemsOf(params CV_Enum.eItemType[] types) => t.Item.Where(item => types.Contains((CV_Enum.eItemType)item.ItemType));

    /// <summary>
    /// The last digit is the PartsType and the digits before it are the MeshType: MeshType 12 and
    /// PartsType 2 give the base index + 122. This stays unambiguous only while PartsType is below
    /// 10.
    /// </summary>
    tb_Parts? PartsOf(tb_Item gear) => t.GetParts(CV_Define.PLAYER_BASE_PARTS_INDEX + gear.MeshType * 10 + gear.PartsType);

    /// <summary>
    /// The text must be a # and exactly six hex digits, in upper or lower case. #00B0F0 passes;
    /// 00B0F0, #FFF and #FF00B0F0 don't.
    /// </summary>
    static bool IsColour(string text) => text is ['#', .. { Length: 6 } digits] && digits.All(char.IsAsciiHexDigit);
}

/*
 * Handles what players do with the items in their bag: wearing, repairing, selling, reinforcing
 * and trading them, and making the bag larger. Requests name an item by its own idx, which Owned
 * looks up in the account, while item_idx leads to its kind's row in the tables. Wear, Repair and
 * GiveAway hold the steps that several requests share. Prices and the sorting into gear, capsules
 * and counted things come from ItemRules.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

static class ItemEndpoints
{
    /// <summary>Each item goes to the slot of its kind, whichever of the request's fields names it.</summary>
    public static ChangeItemService.ResponseContext Equip(Visit visit, ChangeItemService.RequestContext request)
    {
        foreach (int id in (int[])[request.user_item_idx_1, request.user_item_idx_2, request.user_item_idx_3, request.user_item_idx_4])
        {
            // An id of 0 marks a field that names no item.
            if (id == 0) continue;
            var item = Owned(visit, id);
            if (!ItemRules.IsGear(item.item_type) && !ItemRules.IsCapsule(item.item_type))
                throw new Refusal(ResultCode.NotAllowed, "That is nothing to equip.");
            // Wear takes off the others of the same type, so if two ids name items of one type,
            // the later one stays on.
            Wear(visit, item.item_type, item);
        }
        return new();
    }

    public static ClearItemService.ResponseContext Unequip(Visit visit, ClearItemService.RequestContext request)
    {
        // Taking something off means putting on the default item of that type. If the player has
        // none, the search yields null and the slot is left empty.
        int plain = ItemRules.DefaultItem(request.item_type);
        Wear(visit, request.item_type, visit.AllOf(all => all.Items).FirstOrDefault(item => item.item_idx == plain));
        return new();
    }

    public static RepairService.ResponseContext Repair(Visit visit, RepairService.RequestContext request)
    {
        var item = Owned(visit, request.user_item_idx);
        Repair(visit, item);
        return new() { item = item, player = visit.Player };
    }

    /// <summary>
    /// Repairs the named items one by one, each paid for on its own. An item that turns out to be
    /// whole costs nothing but is still listed in the reply.
    /// </summary>
    public static RepairEquipAllService.ResponseContext RepairAll(Visit visit, RepairEquipAllService.RequestContext request)
    {
        const int AlreadyWhole = -1;
        var items = new List<Item>();
        foreach (int id in (int[])[request.user_item_idx_1, request.user_item_idx_2, request.user_item_idx_3, request.user_item_idx_4])
        {
            // Both values stand for a field without an item to repair, and neither may reach
            // Owned, which would refuse the whole request.
            if (id is 0 or AlreadyWhole) continue;
            var item = Owned(visit, id);
            Repair(visit, item);
            items.Add(item);
        }
        return new() { item = items, player = visit.Player };
    }

    public static ExtendBagService.ResponseContext ExtendBag(Visit visit, ExtendBagService.RequestContext _)
    {
        var player = visit.Player;
        var bag = visit.Tables.GetInventorySlot(1);
        // bag_count is the number of extensions so far and also the index into AddSlotCount, so it
        // has to stay below the array's length. With steps of 5 and 10 slots, the first extension
        // adds 5, the second adds 10 and a third is refused.
        if (bag == null || player.bag_size >= bag.MaxSlotCount || player.bag_count >= bag.AddSlotCount.Length)
            throw new Refusal(ResultCode.LimitReached, "The bag can't grow any more.");
        var (index, count) = ItemRules.ExtensionPrice(bag, player.bag_count);
        visit.Pay(index, count);
        // The slots are read at the old count, the same one that the price was asked for, and only
        // then does the count go up.
        player.bag_size += bag.AddSlotCount[player.bag_count];
        player.bag_count++;
        visit.Did(MissionActionType.InventoryExtendNoneNoneNoneNone);
        return new() { player = player };
    }

    public static SellItemService.ResponseContext Sell(Visit visit, SellItemService.RequestContext request)
    {
        var (item, row) = OwnedRow(visit, request.user_item_idx);
        if (item.is_equip || !ItemRules.IsForSale(item.item_type, item.item_idx))
            throw new Refusal(ResultCode.NotAllowed, "That isn't for sale.");
        // The count must lie between 1 and what is there, which keeps item.count from falling
        // below 0 and a negative count from being priced.
        if (request.item_count < 1 || request.item_count > item.count)
            throw new Refusal(ResultCode.NotEnough, $"There are {item.count} of these.");
        visit.Give((int)CV_Enum.eConsumeItem.Coin, ItemRules.SalesPrice(visit.Tables, row, item.durability, request.item_count), new());
        item.count -= request.item_count;
        // An entry that has come down to 0 is removed, so the bag keeps no empty ones.
        if (item.count == 0) visit.Account.Items.Remove(item);
        // The mission advances by the number of pieces sold, not by one for each sale.
        if (SaleOf(item.item_type) is { } sale) visit.Did(sale, request.item_count);
        return new() { player = visit.Player };
    }

    // What missions call a sale of this type of item, or null if none of them counts it.
    static MissionActionType? SaleOf(int itemType) => (CV_Enum.eItemType)itemType switch
    {
        CV_Enum.eItemType.Rod => MissionActionType.ItemSellToolAnyRodNoneNone,
        CV_Enum.eItemType.Reel => MissionActionType.ItemSellToolAnyReelNoneNone,
        CV_Enum.eItemType.Lure => MissionActionType.ItemSellToolAnyLureNoneNone,
        CV_Enum.eItemType.Line => MissionActionType.ItemSellToolAnyLineNoneNone,
        CV_Enum.eItemType.Material => MissionActionType.ItemSellMaterialAnyNoneNone,
        _ => ItemRules.IsCapsule(itemType) ? MissionActionType.ItemSellItemAnyCapsuleNoneNone : null,
    };

    /// <summary>The price is paid whether the item gets better or not.</summary>
    public static ReinforceService.ResponseContext Reinforce(Visit visit, ReinforceService.RequestContext request)
    {
        var (item, row) = OwnedRow(visit, request.user_item_idx);
        if (!ItemRules.IsReinforceable(item.item_type) || ItemRules.IsDefaultItem(item.item_idx))
            throw new Refusal(ResultCode.NotAllowed, "That can't be reinforced.");
        // The level reached so far is the index of the next step: an item at 0 takes the first
        // entry. With ten entries, an item at 10 finds none and is refused.
        if (visit.Tables.ItemReinforce.GetItemReinforceList(row.ReinforceType).ElementAtOrDefault(item.reinforce) is not { } step)
            throw new Refusal(ResultCode.LimitReached, "It can't get any better.");
        // Stays 0 unless a coupon pays, and is passed on to ReinforceRate either way.
        int coupon = 0;
        switch ((eItemReinforceCostType)request.cost_Type)
        {
            case eItemReinforceCostType.Item:
                // The player must have the price and WorkshopSpareCoins on top of it, but only the
                // price is taken.
                if (visit.Player.coin < step.CostCoin + ItemRules.WorkshopSpareCoins)
                    throw new Refusal(ResultCode.NotEnough, $"More than {step.CostCoin} coins are needed.");
                visit.Pay((int)CV_Enum.eConsumeItem.Coin, step.CostCoin);
                visit.Pay((int)CV_Enum.eConsumeItem.Pearl, step.CostPearl);
                // Steps without a needed item have an index of 0 or less, and the coins and pearls
                // are all they cost.
                if (step.CostItemIndex <= 0) break;
                // Counted things are paid by number. Others are single entries, so the player
                // picks which one goes, and it can't be the one being reinforced.
                if (ItemRules.IsCounted(visit.Tables, step.CostItemType)) visit.Pay(step.CostItemIndex, step.CostItemCount);
                else if (request.cost_Item_Idx == item.idx) throw new Refusal(ResultCode.NotAllowed, "An item can't be used up for itself.");
                else GiveAway(visit, request.cost_Item_Idx, step.CostItemIndex);
                break;
            case eItemReinforceCostType.Coral:
                visit.Pay((int)CV_Enum.eConsumeItem.Coral, step.CostCoral);
                break;
            // A coupon that this step doesn't list fails the condition, falls through to the
            // default case and is refused before anything is paid.
            case eItemReinforceCostType.Coupon when step.CouponIndex.Contains(request.coupon_Index):
                coupon = request.coupon_Index;
                visit.Pay(coupon, 1);
                break;
            default:
                throw new Refusal(ResultCode.NotAllowed, "That doesn't pay for this step.");
        }
        // Next(100000) yields 0 to 99999, so a rate of 25000 succeeds one time in four. A failure
        // leaves the item at its level.
        bool success = visit.Random.Next(100000) < ItemRules.ReinforceRate(step, coupon);
        if (success) item.reinforce++;
        visit.Did(MissionActionType.ItemReinforeceToolAnyNoneNone, which: item.item_type);
        return new() { player = visit.Player, success = success };
    }

    /// <summary>
    /// Trades needed things and a fee for the target item, as many times over as asked. Level, tier
    /// and count are checked first, then the fee and the things are taken, and the gains come last.
    /// </summary>
    public static ExchangeItemService.ResponseContext Exchange(Visit visit, ExchangeItemService.RequestContext request)
    {
        const int Success = 3;
        visit.NeedLevelFor(CV_Enum.eContentsUnlockCode.ItemTrade);
        var tables = visit.Tables;
        int times = request.item_trade_count;
        if (tables.ItemTrade.FirstOrDefault(row => row.Index == request.item_trade_idx) is not { } trade)
            throw new Refusal(ResultCode.NotAllowed, "There is no such trade.");
        if (tables.GetItem(trade.ItemIndex) is { } target && target.TierMatch > visit.Player.tier)
            throw new Refusal(ResultCode.NotAllowed, $"Tier {target.TierMatch} is needed.");
        // Keeps the positions whose needed count is above 0; the arrays may hold unused places.
        // The same position leads to the type, index and count of one need.
        var needs = Enumerable.Range(0, trade.MaxNeedItemCount).Where(i => trade.NeedItemCount_Normalized[i] > 0).ToList();
        // Several trades at once work only if all needs are counted things. A need that isn't
        // counted is met by the one entry that user_item_idx names, and that can be given away
        // only once.
        if (times < 1 || times > 1 && !needs.TrueForAll(i => ItemRules.IsCounted(tables, trade.NeedItemType_Normalized[i])))
            throw new Refusal(ResultCode.LimitReached, "That can be traded once at a time.");

        // Taken before anything is paid, because the payments and GiveAway can empty pockets.
        // NeedPockets gets this earlier number along with the goods.
        int filled = visit.FilledPockets;
        visit.Pay(trade.CostIndex, Times(trade.Cost));
        foreach (int i in needs)
            if (ItemRules.IsCounted(tables, trade.NeedItemType_Normalized[i]))
                visit.Pay(trade.NeedItemIndex_Normalized[i], Times(trade.NeedItemCount_Normalized[i]));
            else GiveAway(visit, request.user_item_idx, trade.NeedItemIndex_Normalized[i]);
        visit.NeedPockets(trade.ItemIndex, times, filled);
        var gains = new Gains();
        visit.Give(trade.ItemIndex, times, gains);
        if (ItemRules.IsGear(trade.ItemType))
            visit.Did(MissionActionType.ItemExchangeToolAnyNoneNone, which: trade.ItemType, rarity: tables.GetItem(trade.ItemIndex)?.Rarity ?? 0);
        return new()
        {
            player = visit.Player,
            exchange_item = gains.Items.FirstOrDefault(), exchange_partner_item = gains.PartnerItems.FirstOrDefault(), succes_type = Success,
        };

        // Multiplies as long and stops at the largest int. A count of 50000 taken 100000 times
        // would be 5000000000 and becomes 2147483647 instead of wrapping round to a wrong, perhaps
        // negative, price.
        int Times(int count) => (int)Math.Min((long)count * times, int.MaxValue);
    }

    // Takes away the very thing that the player has picked. Refuses when it isn't what is asked for.
    static void GiveAway(Visit visit, int id, int wantedIndex)
    {
        // Partner items are searched first, by id and kind together. If none matches, the id is
        // looked up in the bag, where the item must be of the wanted kind and not worn.
        if (visit.Account.PartnerItems.Find(thing => thing.idx == id && thing.item_idx == wantedIndex) is { } partnerItem)
        {
            visit.TakeOne(partnerItem);
            return;
        }
        var item = Owned(visit, id);
        if (item.item_idx != wantedIndex || item.is_equip)
            throw new Refusal(ResultCode.NotAllowed, "That isn't what is asked for, or it is worn.");
        visit.Account.Items.Remove(item);
    }

    // Wears the item in place of all others of its type; null only takes those off.
    static void Wear(Visit visit, int itemType, Item? item)
    {
        // The comparison sets and clears in one pass: only the given item becomes equipped. With
        // null, no item is equal and all of the type come off.
        foreach (var other in visit.AllOf(all => all.Items).Where(other => other.item_type == itemType)) other.is_equip = other == item;
    }

    /// <summary>
    /// Brings gear back to the full durability of its row, for coins according to what is missing.
    /// Default items and those without a row are refused.
    /// </summary>
    static void Repair(Visit visit, Item item)
    {
        if (!ItemRules.IsGear(item.item_type) || ItemRules.IsDefaultItem(item.item_idx) || visit.Tables.GetItem(item.item_idx) is not { } row)
            throw new Refusal(ResultCode.NotAllowed, "That can't be repaired.");
        if (item.durability >= row.Durability) return;   // a repair that costs nothing doesn't count for missions
        visit.Pay((int)CV_Enum.eConsumeItem.Coin, ItemRules.RepairPrice(row, item.durability));
        item.durability = row.Durability;
        visit.Did(MissionActionType.ItemRepairToolAnyNoneNone, which: item.item_type);
    }

    /// <summary>
    /// For the requests that need the item's table row as well. It refuses an item that the player
    /// has but the tables no longer know.
    /// </summary>
    static (Item, tb_ItemEx) OwnedRow(Visit visit, int id)
    {
        var item = Owned(visit, id);
        return (item, visit.Tables.GetItem(item.item_idx) ?? throw new Refusal(ResultCode.NotAllowed, "Nobody knows this item any more."));
    }

    /// <summary>
    /// Looks only in the player's own bag, so an id from elsewhere is refused like one that doesn't
    /// exist.
    /// </summary>
    static Item Owned(Visit visit, int id) =>
        visit.Account.Items.Find(item => item.idx == id) ?? throw new Refusal(ResultCode.NotOwned, "There is no such item in the bag.");
}

using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class ItemEndpoints
{
    // Which slot an item goes to is up to its kind, not to the field it is named in.
    public static ChangeItemService.ResponseContext Equip(Visit visit, ChangeItemService.RequestContext request)
    {
        foreach (var id in (int[])[request.user_item_idx_1, request.user_item_idx_2, request.user_item_idx_3, request.user_item_idx_4])
        {
            if (id == 0) continue;
            var item = Owned(visit, id);
            if (!ItemRules.IsGear(item.item_type) && !ItemRules.IsCapsule(item.item_type)) visit.Refuse(ResultCode.NotAllowed, "That is nothing to equip.");
            Wear(visit, item.item_type, item);
        }
        return new();
    }

    public static ClearItemService.ResponseContext Unequip(Visit visit, ClearItemService.RequestContext request)
    {
        var plain = ItemRules.DefaultItem(request.item_type);
        Wear(visit, request.item_type, visit.Account.Items.Find(item => item.item_idx == plain));
        return new();
    }

    public static RepairService.ResponseContext Repair(Visit visit, RepairService.RequestContext request)
    {
        var item = Owned(visit, request.user_item_idx);
        Repair(visit, item);
        return new() { item = item, player = visit.Player };
    }

    public static RepairEquipAllService.ResponseContext RepairAll(Visit visit, RepairEquipAllService.RequestContext request)
    {
        const int AlreadyWhole = -1;
        var items = new List<Item>();
        foreach (var id in (int[])[request.user_item_idx_1, request.user_item_idx_2, request.user_item_idx_3, request.user_item_idx_4])
        {
            if (id is 0 or AlreadyWhole) continue;
            var item = Owned(visit, id);
            Repair(visit, item);
            items.Add(item);
        }
        return new() { item = items, player = visit.Player };
    }

    public static SellItemService.ResponseContext Sell(Visit visit, SellItemService.RequestContext request)
    {
        var item = Spare(visit, request.user_item_idx);
        if (ItemRules.IsDefaultItem(item.item_idx) || item.item_type == (int)eItemType.Partner_Rod || visit.Tables.GetItem(item.item_idx) is not { } row)
            throw new Refusal(ResultCode.NotAllowed, "That can't be sold.");
        if (request.item_count < 1 || request.item_count > item.count) visit.Refuse(ResultCode.NotEnough, "There are not as many in the bag.");
        visit.Give((int)eConsumeItem.Coin, ItemRules.SellPrice(visit.Tables, row, item.durability, request.item_count), new());
        visit.Take(item, request.item_count);
        return new() { player = visit.Player };
    }

    // The price is gone even when the step fails.
    public static ReinforceService.ResponseContext Reinforce(Visit visit, ReinforceService.RequestContext request)
    {
        const int PayItem = 0, PayCoral = 1, PayCoupon = 2;
        const int MakesSure = 1;                         // what some coupons do
        const int Always = 100000;

        var item = Owned(visit, request.user_item_idx);
        if (!ItemRules.IsReinforceable(item.item_type) || ItemRules.IsDefaultItem(item.item_idx) || visit.Tables.GetItem(item.item_idx) is not { } row)
            throw new Refusal(ResultCode.NotAllowed, "That can't be reinforced.");
        if (visit.Tables.ItemReinforce.GetItemReinforceList(row.ReinforceType).ElementAtOrDefault(item.reinforce) is not { } step)
            throw new Refusal(ResultCode.LimitReached, "It is as good as it can get.");

        var rate = step.ReinforceRateTextkey;
        switch (request.cost_Type)
        {
            case PayItem:
                visit.Pay((int)eConsumeItem.Pearl, step.CostPearl);
                visit.Pay((int)eConsumeItem.Coin, step.CostCoin);
                if (step.CostItemIndex <= 0) break;
                if (ItemRules.IsStackItem(visit.Tables, step.CostItemType)) visit.Pay(step.CostItemIndex, step.CostItemCount);
                else if (Spare(visit, request.cost_Item_Idx) is var material && material != item && material.item_idx == step.CostItemIndex) visit.Take(material, 1);
                else visit.Refuse(ResultCode.NotAllowed, "That is not the material for it.");
                break;
            case PayCoral:
                visit.Pay((int)eConsumeItem.Coral, step.CostCoral);
                break;
            case PayCoupon when request.coupon_Index > 0 && Array.IndexOf(step.CouponIndex, request.coupon_Index) is >= 0 and var coupon:
                visit.Pay(request.coupon_Index, 1);
                if (step.CouponEffect[coupon] == MakesSure) rate = Always;
                break;
            default:
                visit.Refuse(ResultCode.NotAllowed, "That does not pay for it.");
                break;
        }
        var success = visit.Random.Next(Always) < rate;
        if (success) item.reinforce++;
        return new() { player = visit.Player, success = success };
    }

    public static ExchangeItemService.ResponseContext Exchange(Visit visit, ExchangeItemService.RequestContext request)
    {
        const int Success = 3;                           // an eItemTradeSuccessType

        var times = request.item_trade_count;
        if (visit.Tables.GetItemTrade(request.item_trade_idx) is not { } trade || times is < 1 or > 1000) throw new Refusal(ResultCode.NotAllowed, "There is no such trade.");
        if (visit.Tables.GetItem(trade.ItemIndex) is { } wanted && wanted.TierMatch > visit.Player.tier) visit.Refuse(ResultCode.NotAllowed, "The trade is still locked.");
        visit.Pay(trade.CostIndex, trade.Cost * times);
        for (var i = 0; i < trade.MaxNeedItemCount; i++)
        {
            var (type, index, count) = (trade.NeedItemType_Normalized[i], trade.NeedItemIndex_Normalized[i], trade.NeedItemCount_Normalized[i]);
            if (count <= 0) continue;
            if (ItemRules.IsTradedByCount(type)) visit.Pay(index, count * times);
            else if (times > 1) visit.Refuse(ResultCode.NotAllowed, "A trade for a picked piece is made one by one.");
            else if (visit.Account.PartnerItems.Find(item => item.idx == request.user_item_idx && item.item_idx == index) is { } gift) visit.Take(gift, 1);
            else if (Spare(visit, request.user_item_idx) is var piece && piece.item_idx == index) visit.Take(piece, 1);
            else visit.Refuse(ResultCode.NotAllowed, "That is not what the trade asks for.");
        }
        var gains = new Gains();
        visit.Give(trade.ItemIndex, times, gains);
        if (gains.Items.Count + gains.PartnerItems.Count != 1) visit.Refuse(ResultCode.NotAllowed, "Only goods that are counted are traded in numbers.");    // the reply has room for one
        return new() { player = visit.Player, exchange_item = gains.Items.FirstOrDefault(), exchange_partner_item = gains.PartnerItems.FirstOrDefault(), succes_type = Success };
    }

    public static ExtendBagService.ResponseContext ExtendBag(Visit visit, ExtendBagService.RequestContext _)
    {
        var (player, bag) = (visit.Player, visit.Tables.GetInventorySlot(1));
        if (bag == null || player.bag_size >= bag.MaxSlotCount || player.bag_count >= bag.AddSlotCount.Length) visit.Refuse(ResultCode.LimitReached, "The bag can't grow any more.");
        var (index, count) = ItemRules.ExtensionPrice(bag, player.bag_count);
        visit.Pay(index, count);
        player.bag_size += bag.AddSlotCount[player.bag_count++];
        return new() { player = player };
    }

    static void Wear(Visit visit, int itemType, Item? item)
    {
        foreach (var other in visit.Account.Items.Where(other => other.item_type == itemType)) other.is_equip = other == item;
    }

    static void Repair(Visit visit, Item item)
    {
        if (!ItemRules.IsGear(item.item_type) || ItemRules.IsDefaultItem(item.item_idx) || visit.Tables.GetItem(item.item_idx) is not { } row)
            throw new Refusal(ResultCode.NotAllowed, "That can't be repaired.");
        visit.Pay((int)eConsumeItem.Coin, ItemRules.RepairPrice(row, item.durability));
        item.durability = row.Durability;
    }

    // An item that can be given away.
    static Item Spare(Visit visit, int id) =>
        Owned(visit, id) is { is_equip: false } item ? item : throw new Refusal(ResultCode.NotAllowed, "It is being worn.");

    static Item Owned(Visit visit, int id) =>
        visit.Account.Items.Find(item => item.idx == id) ?? throw new Refusal(ResultCode.NotOwned, "There is no such item in the bag.");
}

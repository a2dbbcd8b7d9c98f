using Brinecast.Contract;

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

    public static ExtendBagService.ResponseContext ExtendBag(Visit visit, ExtendBagService.RequestContext _)
    {
        var (player, bag) = (visit.Player, visit.Tables.GetInventorySlot(1));
        if (bag == null || player.bag_size >= bag.MaxSlotCount || player.bag_count >= bag.AddSlotCount.Length) visit.Refuse(ResultCode.LimitReached, "The bag can't grow any more.");
        var (index, count) = ItemRules.ExtensionPrice(bag, player.bag_count);
        visit.Pay(index, count);
        player.bag_size += bag.AddSlotCount[player.bag_count++];
        visit.Did(MissionActionType.InventoryExtendNoneNoneNoneNone);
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
        visit.Pay((int)CV_Enum.eConsumeItem.Coin, ItemRules.RepairPrice(row, item.durability));
        item.durability = row.Durability;
        visit.Did(MissionActionType.ItemRepairToolAnyNoneNone, which: item.item_type);
    }

    static Item Owned(Visit visit, int id) =>
        visit.Account.Items.Find(item => item.idx == id) ?? throw new Refusal(ResultCode.NotOwned, "There is no such item in the bag.");
}

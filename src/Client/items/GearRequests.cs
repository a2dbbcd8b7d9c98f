using Brinecast.Contract;

namespace Brinecast.Client;

// Changes and mends what the player wears: first at the server, then in the bag. Without a server only in the bag.
static class GearRequests
{
    static InventoryViewModel Bag => GameIoc.InventoryViewModel;

    public static void Equip(ItemInfo item, Action done)
    {
        if (!CV_App.Instance.IsConnectServer())
        {
            Equipped();
            return;
        }
        var service = ChangeItemService.Spawn();
        service.Context.user_item_idx_1 = item.itemUId;
        service.Request().OnSuccess(_ => Equipped());

        void Equipped()
        {
            Bag.SetEquipItem(item.itemType, item.itemUId);
            Tell(done);
        }
    }

    public static void Unequip(ItemInfo item, Action done)
    {
        if (!CV_App.Instance.IsConnectServer())
        {
            Unequipped();
            return;
        }
        var service = ClearItemService.Spawn();
        service.Context.item_type = item.itemType;
        service.Request().OnSuccess(_ => Unequipped());

        void Unequipped()
        {
            Bag.SetUnEquipItem(item.itemType, item.itemUId);
            Tell(done);
        }
    }

    public static void Repair(ItemInfo item, Action? done = null)
    {
        if (!CV_App.Instance.IsConnectServer())
        {
            int price = TableData.Instance.GetItem(item.itemIndex) is { } row ? ItemRules.RepairPrice(row, item.durability) : 0;
            if (!CV_PopupManager.CanPay((int)CV_Enum.eConsumeItem.Coin, price)) return;
            GameIoc.PlayerViewModel.AddConsumeItem(CV_Enum.eConsumeItem.Coin, -price);
            Repaired();
            return;
        }
        var service = RepairService.Spawn();
        service.Context.user_item_idx = item.itemUId;
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            Repaired();
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Item, eFacebookEventParam.Item_Repair, 1);
        });

        void Repaired()
        {
            Bag.SetRepairItem(item);
            Tell(done);
            CV_PopupManager.Open(ePopupType.ButtonType0, CV_Localization.GetTextCommon("Common_Repair"));
        }
    }

    static void Tell(Action? done)
    {
        GameMessenger.Instance.Send(new Inventory_Ui.RefreshAllMessage());
        done?.Invoke();
    }
}

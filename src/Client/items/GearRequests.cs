using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Equips, takes off and mends items: first at the server, then in the bag. Without a server only the bag changes, and OfferRepairAll fails.
/// </summary>
public static class GearRequests
{
    static InventoryViewModel Bag => GameIoc.InventoryViewModel;

    public static void Equip(ItemInfo item, Action done) => Equip([item, null, null, null], done);

    /// <summary>Each of the four places holds an item to equip, or null.</summary>
    public static void Equip(ItemInfo?[] gear, Action done)
    {
        var service = ChangeItemService.Spawn();
        var ids = service.Context;
        ids.user_item_idx_1 = IdOf(0);
        ids.user_item_idx_2 = IdOf(1);
        ids.user_item_idx_3 = IdOf(2);
        ids.user_item_idx_4 = IdOf(3);
        Send(service, () =>
        {
            foreach (var item in gear)
                if (item != null) Bag.SetEquipItem(item.itemType, item.itemUId);
            Tell(done);
        });

        int IdOf(int slot) => gear[slot]?.itemUId ?? 0;
    }

    public static void Unequip(ItemInfo item, Action done)
    {
        var service = ClearItemService.Spawn();
        service.Context.item_type = item.itemType;
        Send(service, () =>
        {
            Bag.SetUnEquipItem(item.itemType, item.itemUId);
            Tell(done);
        });
    }

    // ---- mending ----

    // The button that mends all gear is green while there is something to mend. A touch on the grey one tells why it is grey.
    public static string MendFrame => RepairAllPrice > 0 ? "green" : "grey";
    static int RepairAllPrice => WornOut.Sum(RepairPrice);
    static IEnumerable<ItemInfo> WornOut => Bag.GetEquipItemList()
        .Where(item => CV_DataManager.Instance.itemData.IsRepairableItem(item.itemType, item.itemIndex) && item.durability < item.maxDurability);

    public static int RepairPrice(ItemInfo item) =>
        TableData.Instance.GetItem(item.itemIndex) is { } row ? ItemRules.RepairPrice(row, item.durability) : 0;

    /// <summary>The reply brings what is left in the purse; without a server the price is taken here.</summary>
    public static void Repair(ItemInfo item, Action? done = null)
    {
        if (CV_App.Instance.IsConnectServer())
        {
            var service = RepairService.Spawn();
            service.Context.user_item_idx = item.itemUId;
            service.Request().OnSuccess(reply =>
            {
                GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
                Mended();
            });
        }
        else if (CV_PopupManager.CanPay((int)eConsumeItem.Coin, RepairPrice(item)))
        {
            GameIoc.PlayerViewModel.AddConsumeItem(eConsumeItem.Coin, -RepairPrice(item));
            Mended();
        }

        void Mended()
        {
            Repaired([item], done);
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Item, eFacebookEventParam.Item_Repair, 1);
        }
    }

    /// <summary>Shows the price of mending all gear. The player can still decline.</summary>
    public static void OfferRepairAll(Action done)
    {
        if (RepairAllPrice < 1)
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetText("InGame_Popup_RepairAll_Impossible", eTextCategory.InGame));
        else FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemRepairAll, new()
        {
            ["equip_item_list"] = Bag.GetEquipItemList().ToList(),
            ["price"] = RepairAllPrice,
            ["did_ok"] = (Action)(() => Repaired([.. WornOut], done)),
        });
    }

    static void Repaired(ItemInfo[] items, Action? done)
    {
        foreach (var item in items) Bag.SetRepairItem(item);
        Tell(done);
        CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Repair"));
    }

    // ---- sending ----

    static void Send<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, Action then)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        if (CV_App.Instance.IsConnectServer()) service.Request().OnSuccess(_ => then());
        else then();
    }

    static void Tell(Action? done)
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Ok);
        GameMessenger.Instance.Send(new Inventory_Ui.RefreshAllMessage());
        done?.Invoke();
    }
}

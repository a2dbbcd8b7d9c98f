/*
 * Sells one item or a chosen number of it. Fill sets up the stepper, whose number reaches OnCount
 * for the price. OnBtnOk sends the sale and, on success, takes the goods out of the inventory and
 * has its screen refreshed.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Sells an item. Of counted goods the player chooses how many.</summary>
public sealed class Popup_ItemSell : ItemPopup
{
    readonly CountStepper _count;
    readonly Label _uses, _price;
    readonly Widget _info;

    protected override void Fill(ItemInfo item)
    {
        base.Fill(item);
        _uses.Active = !ItemRules.IsGear(item.itemType) && item.durability > 0;
        _uses.Text = $"x{item.durability}";
        _count.Active = item.stack > 0;
        _info.Active = !_count.Active;
        // Comes after base.Fill, since the first number leads to OnCount, which reads Item. It is
        // set even while the stepper is hidden, because OnBtnOk takes its Value.
        _count.Set(Math.Max(1, item.haveCount));
    }

    void OnCount(int count) => _price.Text = $"{PriceOf(Item, count)}";

    /// <summary>
    /// An index without a row in the item table is priced at 0.
    /// </summary>
    static int PriceOf(ItemInfo item, int count) =>
        TableData.Instance.GetItem(item.itemIndex) is { } row ? ItemRules.SalesPrice(TableData.Instance, row, item.durability, count) : 0;

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        if (!CV_App.Instance.IsConnectServer()) return;
        // Held for the reply, so that exactly what was sent is removed.
        var item = Item;
        int count = _count.Value;
        var service = SellItemService.Spawn();
        service.Context.item_type = item.itemType;
        service.Context.user_item_idx = item.itemUId;
        service.Context.item_count = count;
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            GameIoc.InventoryViewModel.RemoveHaveItem(item, count);
            FlowNavigationHelper.Pop(this);
            GameMessenger.Instance.Send(new Inventory_Ui.RefreshAllMessage());
            CV_PopupManager.TellDone(CV_Localization.GetTextCommon("Common_Success_Sell"));
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Item, eFacebookEventParam.Item_Sell, 0);
        });
    }
}

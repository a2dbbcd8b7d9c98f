/*
 * Shows the equipped rod, reel, lure and line with their wear and asks the server to mend them in
 * one request. Show hands the list and the price to Fill, which draws one slot per type and
 * enables the button if the price can be paid. OnBtnOk sends one number per type, and the popup
 * moves on when the request succeeds.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Mends all the gear that is equipped. It stays open until the server has agreed.</summary>
public sealed class Popup_ItemRepairAll : PopupViewController
{
    const int AlreadyWhole = -1;                         // sent in place of an item's number when there is nothing to mend

    readonly List<ItemSlot> _slots = [];                 // by item type, from the rod on
    readonly List<Label> _durabilities = [];
    readonly Label textPrice;
    readonly Button btnRepair;

    List<ItemInfo> equipItemList = [];

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Fill(parameters.GetValue<List<ItemInfo>>("equip_item_list")!, parameters.GetValue<int>("price"));
    }

    void Fill(List<ItemInfo> worn, int price)
    {
        equipItemList = worn;
        // Slot i stands for the type Rod + i, so the order of the slots has to follow the enum. A
        // whole piece is drawn pale and without numbers.
        for (int i = 0; i < _slots.Count; i++)
        {
            var item = Worn(eItemType.Rod + i);
            _slots[i].Show(item);
            _slots[i].Alpha = IsWhole(item) ? 0.45f : 1;
            _durabilities[i].Text = IsWhole(item) ? "" : $"{item.durability}/{item.maxDurability}";
        }
        // The price is the one the opener handed over; nothing here adds it up from the items.
        btnRepair.Interactable = textPrice.ShowPrice(null, (int)eConsumeItem.Coin, price);
    }

    /// <summary>
    /// First throws if a type is missing, so the list must hold a piece for each slot and for each
    /// type that OnBtnOk sends.
    /// </summary>
    ItemInfo Worn(eItemType type) => equipItemList.First(item => item.itemType == (int)type);
    static bool IsWhole(ItemInfo item) => item.durability == item.maxDurability;

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        var service = RepairEquipAllService.Spawn();
        var ids = service.Context;
        ids.user_item_idx_1 = IdOf(eItemType.Rod);
        ids.user_item_idx_2 = IdOf(eItemType.Reel);
        ids.user_item_idx_3 = IdOf(eItemType.Lure);
        ids.user_item_idx_4 = IdOf(eItemType.Line);
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            GoOn();
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Item, eFacebookEventParam.Item_Repair, "EquipAll");
        });

        // A reel at 120/120 gives -1, while a line at 40/120 gives its own number.
        int IdOf(eItemType type) => IsWhole(Worn(type)) ? AlreadyWhole : Worn(type).itemUId;
    }

    void OnBtnCancel()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.Pop(this);
    }

    public override void OnBackKey() => OnBtnCancel();

    public override void ShowSample()
    {
        GameIoc.PlayerViewModel.SetConsumeItem(eConsumeItem.Coin, 3000);
        // The third piece is whole and the others stand at 37, 38 and 40 of 120, so both looks of
        // a slot appear.
        Fill(
        [
            .. new[] { 1006, 2005, 3001, 4003 }
                .Select((index, i) => new ItemInfo { itemIndex = index, itemType = i + 1, durability = i == 2 ? 120 : 37 + i, maxDurability = 120 }),
        ], 740);
    }
}

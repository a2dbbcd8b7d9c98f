/*
 * Shows the next reinforcement step of an item and sends the attempt to the server. Fill looks up
 * the row of that step, and SetCostInfo turns the open tab into needs: coral, a choice of coupons,
 * or coins, pearls and goods. Refresh redraws the needs, the chance and the button after each
 * change. When the reply comes, the payment is booked, the item is raised on success, and the
 * result popup takes over with the same item.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Tries to make a rod or a reel one step better. The player pays in one of three ways, also when it fails.</summary>
public sealed class Popup_ItemReinforce : ItemPopup
{
    readonly CommonItemInfo_Ability itemReinforce_AbilityInfo;
    readonly Tabs _tabs;
    readonly ScrollList _needs;
    readonly Label _step, _chance;
    readonly Button btnReinforce;

    tb_ItemReinforceEx tbItemReinforce = null!;
    /// <summary>
    /// On the coupon tab these are alternatives of which one is paid; on the other tabs they are
    /// paid together.
    /// </summary>
    Need[] needs = [];

    eItemReinforceCostType CostType;                     // remembered for the next time

    // The index of the coupon that the player has chosen, or 0.
    int Coupon => CostType == eItemReinforceCostType.Coupon ? Array.Find(needs, need => need.IsChosen)?.Index ?? 0 : 0;

    protected override void Fill(ItemInfo item)
    {
        base.Fill(item);
        // The number of steps already made serves as the index from zero: an item at +2 reads
        // entry 2, the step to +3. It has to lie within the list, so Popup_ItemReinforceResult
        // asks IsMaxReinforce before it leads back here.
        tbItemReinforce = TableData.Instance.ItemReinforce.GetItemReinforceList(item.reinforceType)[item.reinforceCount];
        _step.Text = $"+{item.reinforceCount} <color=soft>></color> <color=green>+{item.reinforceCount + 1}</color>";
        itemReinforce_AbilityInfo.OpenNextStep(item);
        _tabs.Selected = (int)CostType;
        SetCostInfo();
    }

    // A touch on the tab that is open already clears what was picked there.
    void OnTab()
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        CostType = (eItemReinforceCostType)_tabs.Selected;
        SetCostInfo();
    }

    void SetCostInfo()
    {
        var step = tbItemReinforce;
        // New objects are made each time, which is what clears picks and the chosen coupon. Coupon
        // slots without an index are dropped, as are parts of the mixed price without an index or
        // a count. The coins carry a reserve in Spare: if the price were 500 and the reserve 200,
        // the player would need 700.
        needs = CostType switch
        {
            eItemReinforceCostType.Coral => [Currency(eConsumeItem.Coral, step.CostCoral)],
            eItemReinforceCostType.Coupon =>
                [.. step.CouponIndex.Where(index => index > 0).Select(index => new Need((int)eItemType.Ticket, index, 1))],
            _ =>
            [
                .. new[]
                {
                    Currency(eConsumeItem.Coin, step.CostCoin, ItemRules.WorkshopSpareCoins),
                    Currency(eConsumeItem.Pearl, step.CostPearl),
                    new(step.CostItemType, step.CostItemIndex, step.CostItemCount),
                }.Where(need => need.Index > 0 && need.Count > 0),
            ],
        };
        Refresh();

        static Need Currency(eConsumeItem kind, int count, int spare = 0) => new((int)eItemType.ConsumeItem, (int)kind, count) { Spare = spare };
    }

    void Refresh()
    {
        _needs.Show(needs);
        // The chosen coupon enters the rate, so choosing one has to lead through here again. A
        // rate of 12500 is passed on as 12.5.
        string chance = Numbers.Percent(ItemRules.ReinforceRate(tbItemReinforce, Coupon) / 1000f, "0.###");
        _chance.Text = $"{CV_Localization.GetText("Item_Reinforce_Probability", eTextCategory.Item)} {chance}";
        // One chosen coupon is enough, while the other ways need each part to be ready.
        btnReinforce.Interactable = CostType == eItemReinforceCostType.Coupon ? Coupon != 0 : Array.TrueForAll(needs, need => need.IsReady);
    }

    void OnNeed(object touched)
    {
        var need = (Need)touched;
        CV_Sound.Instance.PlayUiButtonSound();
        // A coupon that isn't ready can't be chosen and falls through to the branches below.
        // Marking one unmarks the others, so Coupon finds at most one.
        if (CostType == eItemReinforceCostType.Coupon && need.IsReady)
        {
            foreach (var other in needs) other.IsChosen = other == need;
            Refresh();
        }
        else if (need.IsPick) need.Choose(PopupHaveItemSelectListUiType.itemReinforce, Item, Refresh);
        else FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(need.Index);
    }

    void OnBtnReinforce()
    {
        // Item, needs and coupon are held from here on, so that the booking matches the request
        // even if the fields change before the reply.
        var item = Item;
        var paid = needs;
        int coupon = Coupon;
        var service = ReinforceService.Spawn();
        service.Context.user_item_idx = item.itemUId;
        service.Context.cost_Type = (int)CostType;
        service.Context.coupon_Index = coupon;
        service.Context.cost_Item_Idx = paid.Sum(need => need.PickedId);
        service.Request().OnSuccess(reply =>
        {
            GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
            // With a coupon only the chosen one is used up, not the alternatives beside it.
            foreach (var need in paid)
                if (coupon == 0 || need.IsChosen) need.UseUp();
            // Done before the result popup opens, which counts on it and takes one step off for
            // its first picture.
            if (reply.success) GameIoc.InventoryViewModel.SetReinforceItem(item);
            FlowNavigationHelper.Pop(this);
            FlowNavigationHelper.PushPopup(ePopupUi.Popup_ItemReinforceResult, new() { ["item_info"] = item, ["success"] = reply.success });
            FacebookWrapper.Instance.LogEvent(eFacebookEventType.Item, eFacebookEventParam.Item_Reinforce, reply.success);
        });
    }
}

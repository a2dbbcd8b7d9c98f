/*
 * Holds the grade shop's current offers, the refreshes left and the time at which the offers end.
 * RequestList and RequestRefresh both pass their reply to Update, which replaces all three
 * together. RequestBuy leaves the list in place and changes only the offer that was bought. State
 * changes only when a request succeeds, so a failed one leaves the offers as they were.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The offers of the grade shop, each for players who have reached a certain grade. There are new ones each day.</summary>
public class GradeShopViewModel
{
    public List<UserGradeItem> GradeItems { get; private set; } = [];
    public int RefreshRemainingCount { get; private set; } = CV_Define.GRADE_SHOP_REFRESH_MAX;
    /// <summary>
    /// Before the first Update this is the earliest DateTime, so GetRemainingTime gives zero.
    /// </summary>
    DateTime _end;

    /// <summary>The time until there are new offers.</summary>
    public TimeSpan GetRemainingTime()
    {
        var left = _end - CV_Util.GetNowDateTime();
        // Never negative: the countdown in GradeShopViewController compares the result with
        // exactly zero to see that the offers have ended.
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public WaitForResponse RequestList() =>
        ReadGradeItemService.Spawn().Request().OnSuccess(reply => Update(reply.user_grade_item_list, reply.reset_count, reply.time));

    public WaitForResponse RequestRefresh() => GradeShopRefreshService.Spawn().Request().OnSuccess(reply =>
    {
        // A refresh costs money, so unlike RequestList it also brings the player's new state.
        GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
        Update(reply.user_grade_item_list, reply.reset_count, reply.time);
    });

    internal void Update(List<UserGradeItem> offers, int refreshes, string end)
    {
        GradeItems = offers;
        // The server counts the refreshes used, not those left, so a reply of 2 gives the maximum
        // less 2.
        RefreshRemainingCount = CV_Define.GRADE_SHOP_REFRESH_MAX - refreshes;
        _end = CV_Util.GetDateTimeCheck(end);
    }

    /// <summary>
    /// Each family of goods has its own service and its own place for what was bought: currency is
    /// in the player's state, partner items go to PartnerViewModel and the rest to
    /// InventoryViewModel. All three send the same two keys from the offer and end in Receive.
    /// </summary>
    public WaitForResponse RequestBuy(UserGradeItem offer, tb_GradeShop goods)
    {
        if (ResourceHelper.IsCurrencyItemType(goods.ItemType))
        {
            var currency = BuyGradeCurrencyItemService.Spawn();
            currency.Context.gs_purchase_key = offer.gs_purchase_key;
            currency.Context.grade_shop_idx = offer.grade_shop_idx;
            return currency.Request().OnSuccess(reply => Receive(reply.player));
        }
        if (ResourceHelper.IsPartnerItemType(goods.ItemType))
        {
            var partnerItem = BuyGradePartnerItemService.Spawn();
            partnerItem.Context.gs_purchase_key = offer.gs_purchase_key;
            partnerItem.Context.grade_shop_idx = offer.grade_shop_idx;
            return partnerItem.Request().OnSuccess(reply =>
            {
                GameIoc.PartnerViewModel.AddItem(reply.partner_inven, true);
                GameIoc.PartnerViewModel.CheckNewItemInBag();
                Receive(reply.player);
            });
        }
        var item = BuyGradeItemService.Spawn();
        item.Context.gs_purchase_key = offer.gs_purchase_key;
        item.Context.grade_shop_idx = offer.grade_shop_idx;
        return item.Request().OnSuccess(reply =>
        {
            GameIoc.InventoryViewModel.AddItem(reply.item, 1);
            Receive(reply.player);
        });

        // Shared end of the three purchases. It changes the offer object itself, so a list that
        // holds it shows it as sold out at the next redraw.
        void Receive(Player player)
        {
            offer.is_soldout = true;
            GameIoc.PlayerViewModel.UpdatePlayer(player);
        }
    }
}

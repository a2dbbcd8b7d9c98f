using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class ShopEndpoints
{
    // ---- what is for sale ----

    public static ShopInfomaitionService.ResponseContext Info(Visit visit, ShopInfomaitionService.RequestContext _) => new()
    {
        events = [.. visit.RunningEvents.Select(row => new Event
        {
            event_id = row.EventId, event_start_date = WireTime.Write(row.Start!.Value), event_end_date = WireTime.Write(row.End!.Value),
        })],
        shop_idxes = [.. visit.Tables.ShopCategory.Where(row => IsTime(visit, row.EventMatch)).Select(row => row.Index)],
        shop_tab_idxes = [.. visit.Tables.TapCategory.Where(row => IsTime(visit, row.EventMatch)).Select(row => row.Index)],
        products = [.. visit.Tables.ProductList.Where(row => IsOffered(visit, row))
            .Select(row => new UserShopProductEx { index = row.Index, buy_count = BoughtCount(visit, row) })],
    };

    // What belongs to events is only for sale while one of them runs; the rest always.
    static bool IsTime(Visit visit, string[] events) =>
        !events.Any(name => name != "") || visit.RunningEvents.Any(row => events.Contains(row.EventId));

    // A ticket for a partner who is aboard isn't offered, nor one for a partner whom the tables lack: she may be aboard already, and only put aside.
    static bool IsOffered(Visit visit, tb_ProductList row) =>
        visit.IsKnown(row.ItemIndex)
        && IsTime(visit, row.BuyEventMatch)
        && IsTime(visit, visit.Tables.GetTapCategory(row.TapIndex)?.EventMatch ?? [])
        && visit.Tables.GetShopCategory(row.ShopIndex) is { } category && IsTime(visit, category.EventMatch)
        && !(FriendOf(visit, row) is { } friend && (visit.IsAboard(friend) || visit.Tables.GetPartner(friend) == null));

    // The partner whom the product brings aboard, or null if it isn't such a ticket.
    static int? FriendOf(Visit visit, tb_ProductList row) =>
        visit.Tables.GetPartnerItem(row.ItemIndex) is { ItemType: PartnerItemType.PartnerUnlock } ticket ? ticket.PartnerMatch : null;

    // How often the player has bought a product, as far as its limit counts that.
    static int BoughtCount(Visit visit, tb_ProductList row)
    {
        // A partner's ticket and clothes count while the player has them, wherever they came from: whoever sells them can buy them again.
        if (visit.Tables.GetPartnerItem(row.ItemIndex) is { } item
            && (item.ItemType == PartnerItemType.PartnerUnlock || PartnerRules.IsCostume(item.ItemType)))
            return visit.IsInWardrobe(item.Index) || visit.Count(item.Index) > 0 ? 1 : 0;
        var last = visit.Account.Shop.Purchases.Find(purchase => purchase.Product == row.Index);
        return last != null && ShopRules.CountsForLimit(row, last.Time, visit.Now) ? last.Count : 0;
    }

    // ---- buying ----

    public static ShopBuyService.ResponseContext Buy(Visit visit, ShopBuyService.RequestContext request)
    {
        if (visit.Tables.GetProductList(request.shop_product_idx) is not { } product || !IsOffered(visit, product))
            throw new Refusal(ResultCode.NotAllowed, "That is not for sale.");
        if (visit.Player.tier < product.TierMatch) throw new Refusal(ResultCode.NotAllowed, "The player's tier is too low.");
        if (product.PartnerLimit != 0 && !visit.IsAboard(product.PartnerLimit))
            throw new Refusal(ResultCode.NotAllowed, "The partner is not aboard.");
        if (ShopRules.IsSoldOut(product, BoughtCount(visit, product)) || DailySupplyEndpoints.IsRunning(visit, product.Index))
            throw new Refusal(ResultCode.LimitReached, "The player has bought all that there is.");

        if (ShopRules.IsForCash(product))
        {
            var payment = new Payment { Id = visit.NextId(), Product = product.Index };
            visit.Account.Shop.Payments.Add(payment);
            return new()
            {
                player = visit.Player, payment_flag = CV_Define.NEED_PAYMENT_FLAG, user_payment_idx = payment.Id,
                buy_count = BoughtCount(visit, product),
            };
        }
        visit.Pay(product.CostIndex, ShopRules.Price(product));
        visit.NeedPockets(product.ItemIndex, product.ItemCount);
        var gains = Deliver(visit, product);
        return new()
        {
            player = visit.Player, buy_count = BoughtCount(visit, product),
            item = gains.Items.FirstOrDefault(), partner_inven = gains.PartnerItems.FirstOrDefault(), supply_box = gains.Boxes.FirstOrDefault(),
        };
    }

    static Gains Deliver(Visit visit, tb_ProductList product)
    {
        var gains = new Gains();
        visit.Give(product.ItemIndex, product.ItemCount, gains, isEarned: false);
        if (product.BuyLimitCount > 0)
        {
            int count = BoughtCount(visit, product) + 1;
            visit.Account.Shop.Purchases.RemoveAll(purchase => purchase.Product == product.Index);
            visit.Account.Shop.Purchases.Add(new() { Product = product.Index, Count = count, Time = visit.Now });
        }
        DailySupplyEndpoints.Begin(visit, product.Index);
        Bought(visit, product.ItemType, product.ItemIndex, product.ItemCount);
        return gains;
    }

    /// <summary>Counts a purchase for the missions that ask for it.</summary>
    public static void Bought(Visit visit, int itemType, int itemIndex, int count)
    {
        MissionActionType? action = ((eItemType)itemType, (eConsumeItem)itemIndex) switch
        {
            (eItemType.Rod, _) => MissionActionType.ItemBuyToolAnyRodNoneNone,
            (eItemType.Reel, _) => MissionActionType.ItemBuyToolAnyReelNoneNone,
            (eItemType.Lure, _) => MissionActionType.ItemBuyToolAnyLureNoneNone,
            (eItemType.Line, _) => MissionActionType.ItemBuyToolAnyLineNoneNone,
            (eItemType.Material, _) => MissionActionType.ItemBuyMaterialAnyNoneNone,
            (_, eConsumeItem.Hook) => MissionActionType.CurrencyBuyHookAnyNoneNone,
            (_, eConsumeItem.Coin) => MissionActionType.CurrencyBuyCoinAnyNoneNone,
            (_, eConsumeItem.Coral) => MissionActionType.CurrencyBuyCoralAnyNoneNone,
            (_, eConsumeItem.Pearl) => MissionActionType.CurrencyBuyPearlAnyNoneNone,
            _ => ItemRules.IsCapsule(itemType) ? MissionActionType.ItemBuyItemAnyCapsuleNoneNone : null,
        };
        if (action is { } known) visit.Did(known, count);
    }

    // ---- real money ----

    /// <summary>
    /// Checks the receipt with which the platform's store says that the player has paid. Only receipts of the test store are accepted, without a
    /// further question; a real store would be asked here.
    /// </summary>
    public static PaymentValidateService.ResponseContext Validate(Visit visit, PaymentValidateService.RequestContext request)
    {
        var payment = PaymentOf(visit, request.user_payment_idx);
        var receipt = Wire.Read<StoreReceipt>(request.receipt ?? "");
        if (receipt is not { Store: StoreReceipt.TestStore, TransactionID: { Length: > 0 and <= 64 } purchase }
            || receipt.Payload != visit.Tables.GetProductList(payment.Product)?.InappId)
            throw new Refusal(ResultCode.NotAllowed, "That is no receipt for this product.");
        int? paid = visit.Store.PaymentOf(purchase, visit.Id);
        if (paid == payment.Id) return new();
        if (payment.IsPaid) throw new Refusal(ResultCode.LimitReached, "Another receipt has paid for that. This one is still good.");
        if (paid != null && visit.Account.Shop.Payments.Find(first => first.Id == paid) is { } first)
        {
            // The receipt has paid for an earlier order, of which the client has lost its record. This order takes over what came of that one, so
            // that nothing is delivered twice.
            visit.Account.Shop.Payments.Remove(payment);
            first.Id = payment.Id;
            payment = first;
        }
        if (!visit.Store.UseReceipt(purchase, visit.Id, payment.Id))
            throw new Refusal(ResultCode.NotAllowed, "The receipt has paid for somebody else.");
        payment.IsPaid = true;
        return new();
    }

    public static PaymentPaidService.ResponseContext Paid(Visit visit, PaymentPaidService.RequestContext request)
    {
        var payment = PaymentOf(visit, request.user_payment_idx);
        if (!payment.IsPaid || visit.Tables.GetProductList(payment.Product) is not { } product)
            throw new Refusal(ResultCode.NotAllowed, "That is not paid.");
        if (payment.Reply == null)
        {
            var gains = Deliver(visit, product);
            payment.Reply = new()
            {
                buy_count = BoughtCount(visit, product),
                partner_inven = gains.PartnerItems.FirstOrDefault(), supply_box = gains.Boxes.FirstOrDefault(),
                // The whole stack, not what was added to it: the client replaces the item that it has.
                item = gains.Items is [var gained, ..] ? visit.Account.Items.Find(item => item.idx == gained.idx) : null,
            };
        }
        var reply = payment.Reply;
        return new()
        {
            player = visit.Player, buy_count = reply.buy_count, item = reply.item, partner_inven = reply.partner_inven, supply_box = reply.supply_box,
        };
    }

    static Payment PaymentOf(Visit visit, int id) =>
        visit.Account.Shop.Payments.Find(payment => payment.Id == id) ?? throw new Refusal(ResultCode.NotOwned, "There is no such payment.");
}

/*
 * Runs a shop whose offers are drawn at random for each player and kept in the account's Shop
 * until the next midnight. Each request goes through Offers, which draws a new set when none
 * exists or the old one has ended. Refresh draws again for a price, up to a daily limit. The three
 * buying requests share Buy and differ only in which part of the gains they put into the reply.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>A few offers on each shelf, new every midnight and whenever the player pays for it.</summary>
static class GradeShopEndpoints
{
    /// <summary>
    /// The most that Draw puts on one shelf. A shelf with fewer goods gets fewer offers.
    /// </summary>
    const int OffersOnShelf = 3;

    public static ReadGradeItemService.ResponseContext Read(Visit visit, ReadGradeItemService.RequestContext _)
    {
        var offers = Offers(visit);
        return new() { user_grade_item_list = Known(visit, offers), reset_count = offers.Refreshes, time = WireTime.Write(offers.End) };
    }

    public static GradeShopRefreshService.ResponseContext Refresh(Visit visit, GradeShopRefreshService.RequestContext _)
    {
        visit.NeedLevelFor(CV_Enum.eContentsUnlockCode.GradeShop);
        // Offers comes before the limit is checked, so that after midnight the count is that of
        // the new day's set.
        var offers = Offers(visit);
        if (offers.Refreshes >= CV_Define.GRADE_SHOP_REFRESH_MAX) throw new Refusal(ResultCode.LimitReached, "There are no more new goods today.");
        var (currency, price) = ShopRules.RefreshPrice(visit.Tables);
        visit.Pay(currency, price);
        offers.Refreshes++;
        // The new offers get new keys, so a purchase that still names a key of the replaced set is
        // refused as no longer on offer.
        offers.Items = Draw(visit);
        return new()
        {
            user_grade_item_list = Known(visit, offers), reset_count = offers.Refreshes, player = visit.Player, time = WireTime.Write(offers.End),
        };
    }

    public static BuyGradeCurrencyItemService.ResponseContext BuyCurrency(Visit visit, BuyGradeCurrencyItemService.RequestContext request)
    {
        Buy(visit, request.gs_purchase_key, request.grade_shop_idx);
        return new() { player = visit.Player };
    }

    /// <summary>
    /// What is given depends on the offer's row, not on which request was sent. If the goods are of
    /// another kind than this reply tells of, item is null.
    /// </summary>
    public static BuyGradeItemService.ResponseContext BuyItem(Visit visit, BuyGradeItemService.RequestContext request) =>
        new() { item = Buy(visit, request.gs_purchase_key, request.grade_shop_idx).Items.FirstOrDefault(), player = visit.Player };

    public static BuyGradePartnerItemService.ResponseContext BuyPartnerItem(Visit visit, BuyGradePartnerItemService.RequestContext request) =>
        new() { partner_inven = Buy(visit, request.gs_purchase_key, request.grade_shop_idx).PartnerItems.FirstOrDefault(), player = visit.Player };

    /// <summary>
    /// Finds the offer, checks that it can be had, takes the price and gives the goods. The price
    /// and the goods are read from the table's row; the offer itself only adds the grade needed and
    /// whether it is sold.
    /// </summary>
    static Gains Buy(Visit visit, int key, int index)
    {
        visit.NeedLevelFor(CV_Enum.eContentsUnlockCode.GradeShop);
        // Key and row number must both match. The key belongs to one drawn offer, while the same
        // row can turn up again in a later draw.
        var offer = Offers(visit).Items.Find(offer => offer.gs_purchase_key == key && offer.grade_shop_idx == index)
            ?? throw new Refusal(ResultCode.NotAllowed, "That is not on offer any more.");
        if (offer.is_soldout) throw new Refusal(ResultCode.LimitReached, "That is sold already.");
        if (visit.Player.grade < offer.allow_min_grade || visit.Tables.GetGradeShop(index) is not { } row)
            throw new Refusal(ResultCode.NotAllowed, "The player's grade is too low.");
        visit.Pay(row.CostIndex, row.CostCount);
        visit.NeedPockets(row.ItemIndex, row.ItemCount);
        // A sold offer stays in the list with this mark, so a second purchase with the same key is
        // refused.
        offer.is_soldout = true;
        var gains = new Gains();
        visit.Give(row.ItemIndex, row.ItemCount, gains, isEarned: false);
        ShopEndpoints.Bought(visit, row.ItemType, row.ItemIndex, row.ItemCount);
        return gains;
    }

    // The player's offers of today. The first request of a new day draws new ones.
    static GradeOffers Offers(Visit visit)
    {
        var shop = visit.Account.Shop;
        // End is the midnight after the draw: offers drawn at 15:00 last until 00:00 of the next
        // day, and at that very moment new ones are drawn. The new object also carries its own
        // count of refreshes.
        if (shop.GradeOffers == null || visit.Now >= shop.GradeOffers.End)
            shop.GradeOffers = new() { End = visit.Now.Date.AddDays(1), Items = Draw(visit) };
        return shop.GradeOffers;
    }

    // Leaves out the offers that have gone from the tables since they were drawn.
    static List<UserGradeItem> Known(Visit visit, GradeOffers offers) =>
        offers.Items.FindAll(offer => visit.Tables.GetGradeShop(offer.grade_shop_idx) is { } row && visit.IsKnown(row.ItemIndex));

    /// <summary>
    /// Fills each shelf from the rows of its GradeGroup, with the AddRate handed to the random
    /// draw. The shelf's grade level is copied into each offer, where Buy checks it.
    /// </summary>
    static List<UserGradeItem> Draw(Visit visit)
    {
        var offers = new List<UserGradeItem>();
        foreach (var (shelf, gradeLevel) in ShopRules.Shelves(visit.Tables))
        {
            var goods = visit.Tables.GradeShop.Where(row => row.GradeGroup == shelf).ToList();
            // Ends early when the draw yields no row.
            for (int i = 0; i < OffersOnShelf && visit.Random.Draw(goods, row => row.AddRate) is { } row; i++)
            {
                // A row that was drawn leaves the shelf's goods, so one set never shows it twice.
                goods.Remove(row);
                offers.Add(new() { gs_purchase_key = visit.NextId(), grade_shop_idx = row.Index, allow_min_grade = gradeLevel });
            }
        }
        return offers;
    }
}

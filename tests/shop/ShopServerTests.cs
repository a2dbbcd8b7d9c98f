/*
 * Plays a customer of the running server: the tests buy, move the clock and compare the replies
 * with the rows of ServerTables. Buy returns refusals as well, so that a test can check their
 * code. Goods for coins arrive with the purchase itself, while real money takes three requests in
 * a fixed order: Buy opens an order, Validate hands in the receipt, and Paid collects. Limits,
 * events and daily packages depend on the clock, which starts at noon on Friday, 1 May 2026, and
 * moves when a test advances it.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

// The shop on the server. Prices and limits of the products are in ServerTables.
public class ShopServerTests : ServerTest
{
    // Products of the shop.
    const int Hooks = 101, OnSale = 102, SecondTier = 103, OtherPartner = 104, Box = 105, Rod = 106, OncePerWeek = 107, Coral = 201, Package = 202;
    // Items.
    const int BoxItem = 5801, Material = 5101;

    ShopBuyService.ResponseContext Buy(int product) => _angler.Ask(new ShopBuyService { Context = { shop_product_idx = product } });
    int BoughtCount(int product) => _angler.Succeed(new ShopInfomaitionService()).products.Single(row => row.index == product).buy_count;
    /// <summary>
    /// The server starts again on the same data file, now with the developer setting, before the
    /// cheat is asked for. The cheat sets the amounts and doesn't add to them: a new player has 50
    /// coral, yet the grade shop counts down from exactly 1000.
    /// </summary>
    void MakeRich()
    {
        Restart(developer: true);
        _angler.Succeed(new CheatService { Context = { coin = 10_000, coral = 1000 } });
    }

    [Fact]
    public void Goods_are_sold_at_their_price_within_their_limits()
    {
        MakeRich();
        for (int i = 1; i <= 2; i++) Assert.Equal((i, 10_000 - 50 * i), (Buy(Hooks).buy_count, Lobby().player.coin));
        Assert.Equal(ResultCode.LimitReached, Buy(Hooks).code);
        Assert.Equal((9900, 30), (Lobby().player.coin, Lobby().player.hook));
        // A mission that asks the player to buy hooks counts all that were in the packs.
        Assert.Equal(10, Counted(312));
        Assert.Equal(ResultCode.Success, Buy(OncePerWeek).code);
        _clock.Advance(TimeSpan.FromHours(13));          // past midnight, when the daily limits begin anew
        // The count is read before the purchase, since a tuple is evaluated from left to right.
        // The other way round it would be 1.
        Assert.Equal((0, ResultCode.Success), (BoughtCount(Hooks), Buy(Hooks).code));

        // Three packs of hooks at 50 leave 9850, as the weekly product has no price. The sale
        // price of 70 is taken, and not the usual 100.
        Assert.Equal(9850 - 70, Buy(OnSale).player.coin);
        Assert.Equal(3, Lobby().items.Single(item => item.item_idx == Material).count);
        Assert.Equal(1002, Buy(Rod).item.item_idx);
        // One code for three reasons: the product needs tier 2, or partner 70002, or doesn't
        // exist.
        Assert.Equal(
            (ResultCode.NotAllowed, ResultCode.NotAllowed, ResultCode.NotAllowed),
            (Buy(SecondTier).code, Buy(OtherPartner).code, Buy(999).code));

        // It was bought on a Friday. Today is Saturday, and a new week begins on Monday.
        var bought = new List<int>();
        // The clock moves on after each reading, so the counts are from one o'clock at night on
        // Saturday, Sunday and Monday.
        for (int i = 0; i < 3; i++, _clock.Advance(TimeSpan.FromDays(1))) bought.Add(BoughtCount(OncePerWeek));
        Assert.Equal([1, 1, 0], bought);
    }

    [Fact]
    public void What_belongs_to_an_event_is_sold_while_it_runs()
    {
        // Product 301 depends on the event through its tab, 302 through its own BuyEventMatch
        // while it lies in an ordinary tab.
        const int ofTab = 301, ofEvent = 302, tab = 3;
        (bool, int, int) Try() =>
            (_angler.Succeed(new ShopInfomaitionService()).shop_tab_idxes.Contains(tab), Buy(ofTab).code, Buy(ofEvent).code);
        Assert.Equal((true, ResultCode.Success, ResultCode.Success), Try());
        // The fair ends at midnight before 3 May, and it is now noon on that day.
        _clock.Advance(TimeSpan.FromDays(2));
        Assert.Equal((false, ResultCode.NotAllowed, ResultCode.NotAllowed), Try());
    }

    // ---- real money ----

    static string Receipt(string product, string purchase = "one") =>
        Wire.Write(new StoreReceipt { Store = StoreReceipt.TestStore, TransactionID = purchase, Payload = product });
    int Validate(int payment, string receipt) =>
        _angler.Ask(new PaymentValidateService { Context = { user_payment_idx = payment, receipt = receipt } }).code;
    PaymentPaidService.ResponseContext Paid(int payment) => _angler.Ask(new PaymentPaidService { Context = { user_payment_idx = payment } });

    [Fact]
    public void A_receipt_pays_once_for_its_own_product()
    {
        var (first, second) = (Buy(Coral), Buy(Coral));
        Assert.Equal((CV_Define.NEED_PAYMENT_FLAG, 50), (first.payment_flag, Lobby().player.coral));
        Assert.Equal(ResultCode.NotAllowed, Paid(first.user_payment_idx).code);
        // None of these refusals closes the order, for the loop below still pays it with the right
        // receipt.
        foreach (string wrong in (string[])["", "{}", "one", Receipt("package"), Receipt("coral", "")])
            Assert.Equal(ResultCode.NotAllowed, Validate(first.user_payment_idx, wrong));

        // A client that missed the reply may repeat both requests. The second round succeeds too,
        // but the coral stays at 50 + 100.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(ResultCode.Success, Validate(first.user_payment_idx, Receipt("coral")));
            Assert.Equal(150, Paid(first.user_payment_idx).player.coral);
        }
        // This receipt isn't used up by the refusal.
        Assert.Equal(ResultCode.LimitReached, Validate(first.user_payment_idx, Receipt("coral", "two")));
        Assert.Equal(
            (ResultCode.Success, 250),
            (Validate(second.user_payment_idx, Receipt("coral", "two")), Paid(second.user_payment_idx).player.coral));
        int third = Buy(Coral).user_payment_idx;         // the client has forgotten its first order, and sends that receipt for a new one
        // Success without any coral: purchase "one" has already paid for the first order, so the
        // amount is still 250.
        Assert.Equal((ResultCode.Success, 250), (Validate(third, Receipt("coral")), Paid(third).player.coral));
        _angler.Token = null;
        using var other = new Angler(_server.Address);
        other.Register();
        int stolen = other.Succeed(new ShopBuyService { Context = { shop_product_idx = Coral } }).user_payment_idx;
        // The receipt that its own player could send again is refused when it comes from another
        // account.
        Assert.Equal(
            ResultCode.NotAllowed,
            other.Ask(new PaymentValidateService { Context = { user_payment_idx = stolen, receipt = Receipt("coral") } }).code);
    }

    [Fact]
    public void A_daily_package_sends_something_for_each_of_its_days()
    {
        // The codes aren't checked here. A payment that failed would show in the gifts counted
        // below.
        void Pay(string purchase)
        {
            int payment = Buy(Package).user_payment_idx;
            Validate(payment, Receipt("package", purchase));
            Paid(payment);
        }
        Pay("one");
        List<int> Sent() => [.. Lobby().gifts.Where(gift => gift.title_code == MailTitle.DailyPackage).Select(gift => gift.item_count)];
        // The first of the three days is the day of purchase, and remain_day includes today: 3
        // now, 2 tomorrow.
        Assert.Equal((1, 3), (Sent().Count, Lobby().active_ds_prdcts.Single().remain_day));
        Assert.Equal(ResultCode.LimitReached, Buy(Package).code);
        _clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal((2, 2), (Sent().Count, _angler.Succeed(new ShopDailySupplyInfoService()).active_ds_prdcts.Single().remain_day));
        // The third day went by without a visit, but its gift of 30 is sent all the same.
        _clock.Advance(TimeSpan.FromDays(5));            // the player doesn't play for five days
        Assert.Equal([10, 20, 30], Sent());
        Assert.Empty(Lobby().active_ds_prdcts);
        Pay("two");
        _clock.Advance(TimeSpan.FromDays(5));
        Assert.Equal([10, 20, 30, 10, 20, 30], Sent());
    }

    // ---- boxes ----

    [Fact]
    public void A_box_gives_all_that_is_sure_and_one_of_what_is_drawn()
    {
        MakeRich();
        var box = Buy(Box).supply_box;
        Assert.Equal((BoxItem, 2), (box.item_idx, box.count));
        // Two boxes were bought, and the loop opens both; left is what remains after each.
        for (int left = 1; left >= 0; left--)
        {
            var before = Lobby();
            var reply = _angler.Succeed(new BuyboxRealeaseService { Context = { idx = box.idx } });
            // Group 20 gives both of its rows, coins and material. The last reward comes from
            // group 21, where two items have equal chances, so the test accepts either.
            Assert.Equal([(6101, true), (Material, true)], reply.reward_view_items.SkipLast(1).Select(find => (find.index, find.reward_type)));
            Assert.Contains(reply.reward_view_items[^1].index, (int[])[7301, 6201]);
            Assert.Equal(before.player.coin + 100, reply.player.coin);
            Assert.Equal(left, reply.supply_box.Sum(kind => kind.count));
        }
        Assert.Equal(ResultCode.NotOwned, _angler.Ask(new BuyboxRealeaseService { Context = { idx = box.idx } }).code);
    }

    [Fact]
    public void Lucky_finds_share_what_the_usual_ones_leave()
    {
        // In group 30 the usual rows have rates of 40000 and 20000 out of 100000, which is 40 and
        // 20 percent. The row with RateGroupType 2 gets its 50 percent of the remaining 40, and
        // that makes 20.
        var tables = ServerTables.Read();
        Assert.Equal(
            [40f, 20, 20],
            tables.ItemDrop.Where(row => row.RewardGroupType == 30).Select(row => MathF.Round(ShopRules.DropPercent(tables, row), 3)));
    }

    // ---- the grade shop ----

    [Fact]
    public void Each_offer_of_the_grade_shop_is_sold_once_to_those_who_have_the_grade()
    {
        MakeRich();
        var list = _angler.Succeed(new ReadGradeItemService());
        Assert.Equal(["2026-05-02 00:00:00", "1", "5"], [list.time, .. list.user_grade_item_list.Select(offer => $"{offer.allow_min_grade}")]);
        // Hides the Buy of the class within this test. An offer is named by its number and by the
        // key of the list that it came with.
        int Buy(UserGradeItem offer) =>
            _angler.Ask(new BuyGradeItemService
            {
                Context = { gs_purchase_key = offer.gs_purchase_key, grade_shop_idx = offer.grade_shop_idx }
            }).code;
        // The second offer is refused because it asks for grade 5, which a new player hasn't
        // reached.
        Assert.Equal(
            (ResultCode.Success, ResultCode.LimitReached, ResultCode.NotAllowed),
            (Buy(list.user_grade_item_list[0]), Buy(list.user_grade_item_list[0]), Buy(list.user_grade_item_list[1])));
        Assert.Equal((4, 9990), (Lobby().items.Single(item => item.item_idx == Material).count, Lobby().player.coin));

        for (int i = 1; i <= CV_Define.GRADE_SHOP_REFRESH_MAX; i++)
        {
            var fresh = _angler.Succeed(new GradeShopRefreshService());
            Assert.Equal((i, 1000 - 7 * i), (fresh.reset_count, fresh.player.coral));
        }
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(new GradeShopRefreshService()).code);
        // The refreshes have replaced the list, so the old key is no longer valid. That is why the
        // code isn't LimitReached, as it was for the same offer before.
        Assert.Equal(ResultCode.NotAllowed, Buy(list.user_grade_item_list[0]));
        _clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(0, _angler.Succeed(new ReadGradeItemService()).reset_count);
    }
}

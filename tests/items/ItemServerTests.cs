/*
 * Sends item requests straight to the server and checks its result codes, prices and what is left
 * in the bag, with no client view models between. Small helpers build the requests without sending
 * them; a test then passes them to Succeed when it needs the reply, or to Ask when the code itself
 * is in question. Lobby fetches the state from the server again, so checks made through Find see
 * what was really kept.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class ItemServerTests : ServerTest
{
    const int Rod = 1002, Capsule = 5001, Driftwood = 5101, SureCoupon = 5301;

    public ItemServerTests() => Restart(developer: true);

    /// <summary>
    /// Takes an index of the item table but returns the number of the player's own item, which is
    /// what Find, Wear, Work and Sale expect.
    /// </summary>
    int Get(int index, int count = 1) => _angler.Succeed(new CheatItemInsertService { Context = { item_idx = index, item_count = count } }).item.idx;
    Item? Find(int id) => Lobby().items.Find(item => item.idx == id);
    void Wear(int id) => _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = id } });

    static ReinforceService Work(int item, eItemReinforceCostType cost, int coupon = 0, int thing = 0) =>
        new() { Context = { user_item_idx = item, cost_Type = (int)cost, coupon_Index = coupon, cost_Item_Idx = thing } };

    static SellItemService Sale(int item, int count) => new() { Context = { user_item_idx = item, item_count = count } };
    static ExchangeItemService Trade(int index, int times, int thing = 0) =>
        new() { Context = { item_trade_idx = index, item_trade_count = times, user_item_idx = thing } };

    [Fact]
    public void Work_costs_its_price_whether_it_succeeds_or_not_and_ends_with_the_last_step()
    {
        int rod = Get(Rod), thing = Get(Rod);
        Get(SureCoupon, 3);
        var before = Lobby().player;
        // The failed try still takes 100 coins, 2 pearls and the other rod, and leaves the steps
        // at 0.
        var failed = _angler.Succeed(Work(rod, eItemReinforceCostType.Item, thing: thing));
        Assert.Equal(
            (false, before.coin - 100, before.pearl - 2, 0),
            (failed.success, failed.player.coin, failed.player.pearl, Find(rod)!.reinforce));
        Assert.Null(Find(thing));
        Assert.Equal(before.coral - 5, _angler.Succeed(Work(rod, eItemReinforceCostType.Coral)).player.coral);

        Assert.True(_angler.Succeed(Work(rod, eItemReinforceCostType.Coupon, SureCoupon)).success);
        int wood = Get(Driftwood, 5);
        Assert.False(_angler.Succeed(Work(rod, eItemReinforceCostType.Item)).success);
        Assert.Equal(2, Find(wood)!.count);                          // the second step takes three
        Assert.True(_angler.Succeed(Work(rod, eItemReinforceCostType.Coupon, SureCoupon)).success);
        // Both steps come from the two coupons, so the tries paid with coral and driftwood raised
        // nothing. One coupon of three is left, which shows that the refusal below is about the
        // steps and not about payment.
        Assert.Equal((2, 1), (Find(rod)!.reinforce, Lobby().items.Find(item => item.item_idx == SureCoupon)!.count));
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(Work(rod, eItemReinforceCostType.Coupon, SureCoupon)).code);
    }

    [Fact]
    public void A_full_bag_takes_what_is_given_but_nothing_that_is_bought()
    {
        const int rodForCoins = 106, hooks = 101;
        int Buy(int product) => _angler.Ask(new ShopBuyService { Context = { shop_product_idx = product } }).code;
        _angler.Succeed(new CheatService { Context = { coin = 10_000 } });
        // Gifts may overfill the bag, here by 15, which is why 16 sales further down free just one
        // pocket.
        Get(Rod, 40);
        var before = Lobby();
        Assert.Equal((ResultCode.BagIsFull, ResultCode.Success), (Buy(rodForCoins), Buy(hooks)));
        // The hooks cost 50 and add no entry to the bag; the refused rod costs nothing.
        Assert.Equal((before.items.Count, before.player.coin - 50), (Lobby().items.Count, Lobby().player.coin));
        // What is traded one for one makes it no fuller.
        Assert.Equal(Driftwood, _angler.Succeed(Trade(2, 1, before.items.Last(item => item.item_idx == Rod).idx)).exchange_item.item_idx);
        // These come from the front of the list, while the trade took the last rod, so none of
        // them is gone already.
        foreach (var rod in before.items.Where(item => item.item_idx == Rod).Take(16)) _angler.Succeed(Sale(rod.idx, 1));
        // One pocket is free now.
        Assert.Equal((ResultCode.Success, ResultCode.BagIsFull), (Buy(rodForCoins), Buy(rodForCoins)));
    }

    [Fact]
    public void Things_sell_for_what_they_are_still_worth_and_trade_for_others()
    {
        int coin = Lobby().player.coin, wood = Get(Driftwood, 9), rod = Get(Rod);
        Assert.Equal(coin += 100, _angler.Succeed(Sale(rod, 1)).player.coin);
        Assert.Equal(coin += 60, _angler.Succeed(Sale(wood, 3)).player.coin);
        Assert.Equal(3, Counted(313));
        Assert.Equal(coin += 100, _angler.Succeed(Sale(Get(Capsule), 1)).player.coin);

        // Three trades use up the 6 pieces left of 9, two for each, and cost 10 coins apiece.
        var gained = _angler.Succeed(Trade(1, times: 3));
        Assert.Equal((coin - 30, SureCoupon, 3), (gained.player.coin, gained.exchange_item.item_idx, gained.exchange_item.count));
        Assert.Null(Find(wood));
        int thing = Get(Rod);
        Assert.Equal(Driftwood, _angler.Succeed(Trade(2, 1, thing)).exchange_item.item_idx);
        Assert.Null(Find(thing));
    }

    /// <summary>
    /// A new rod sells for 100, and one worn down to 4 for 82. The price stops at 0 however low the
    /// durability is, and goods without durability simply cost 20 a piece times the count.
    /// </summary>
    [Theory]
    [InlineData(Capsule, 2, 1, 66)]
    [InlineData(Rod, 4, 1, 82)]
    [InlineData(Rod, -40, 1, 0)]                                     // the wear costs more than the rod is worth
    [InlineData(Driftwood, 0, 7, 140)]
    public void Wear_lowers_what_a_thing_sells_for(int index, int durability, int count, int price)
    {
        var tables = ServerTables.Read();
        Assert.Equal(price, ItemRules.SalesPrice(tables, tables.GetItem(index)!, durability, count));
    }

    [Fact]
    public void Nothing_is_taken_for_what_is_not_allowed()
    {
        int rod = Get(Rod);
        int worn = Get(Rod);
        int plain = Lobby().items.Find(item => item.item_idx == 1001)!.idx;
        int partnerRod = Get(5311);
        int wood = Get(Driftwood, 4);
        Wear(worn);
        string before = Wire.Write(Lobby().items);
        // The requests are all sent while this list is built, so one comparison of the bag covers
        // them together. Trade 1 takes two pieces each time: three trades need 6 and there are 4.
        // For int.MaxValue the doubled need would overflow an int to -2, yet the answer must still
        // be NotEnough. Trade 2 takes one named rod, so it can't be made twice at once.
        var asked = new (int Code, int Expected)[]
        {
            (_angler.Ask(Work(rod, eItemReinforceCostType.Item, thing: rod)).code, ResultCode.NotAllowed),
            (_angler.Ask(Work(rod, eItemReinforceCostType.Item, thing: worn)).code, ResultCode.NotAllowed),
            (_angler.Ask(Work(rod, eItemReinforceCostType.Item, thing: plain)).code, ResultCode.NotAllowed),
            (_angler.Ask(Work(rod, eItemReinforceCostType.Coupon, Driftwood)).code, ResultCode.NotAllowed),
            (_angler.Ask(Work(rod, (eItemReinforceCostType)7)).code, ResultCode.NotAllowed),
            (_angler.Ask(Work(plain, eItemReinforceCostType.Coral)).code, ResultCode.NotAllowed),
            (_angler.Ask(Sale(worn, 1)).code, ResultCode.NotAllowed),
            (_angler.Ask(Sale(plain, 1)).code, ResultCode.NotAllowed),
            (_angler.Ask(Sale(partnerRod, 1)).code, ResultCode.NotAllowed),
            (_angler.Ask(Sale(wood, 5)).code, ResultCode.NotEnough),
            (_angler.Ask(Sale(wood, -1)).code, ResultCode.NotEnough),
            (_angler.Ask(Trade(1, times: 3)).code, ResultCode.NotEnough),
            (_angler.Ask(Trade(1, times: int.MaxValue)).code, ResultCode.NotEnough),
            (_angler.Ask(Trade(1, times: -1)).code, ResultCode.LimitReached),
            (_angler.Ask(Trade(2, times: 2, rod)).code, ResultCode.LimitReached),
            (_angler.Ask(Trade(2, times: 1, worn)).code, ResultCode.NotAllowed),
            (_angler.Ask(Trade(99, times: 1)).code, ResultCode.NotAllowed),
        };
        Assert.All(asked, answer => Assert.Equal(answer.Expected, answer.Code));
        // Comparing the written-out text also finds a changed count, durability or worn mark, not
        // just a missing item.
        Assert.Equal(before, Wire.Write(Lobby().items));
    }
}

/*
 * Plays a player who gets, wears, sells, reinforces and trades things on a real server, and checks
 * the codes, coins and counts that come back. The constructor starts the server on a database in a
 * folder of its own and registers the player; Dispose closes both before it deletes the folder.
 * Succeed is used where a request has to work, Ask where its code is checked. Coins and Count ask
 * the lobby anew, so they show what the server holds and not what an earlier reply said.
 */
using Brinecast.Contract;
using Brinecast.Server;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class ItemEndpointTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("brinecast").FullName;
    readonly GameServer _server;
    readonly Angler _angler;

    public ItemEndpointTests()
    {
        _server = GameServer.Start(new() { DataFile = Path.Combine(_folder, "game.db"), Tables = ServerTables.Read(), Seed = 1, Developer = true });
        _angler = new(_server.Address);
        _angler.Register();
    }

    public void Dispose()
    {
        _angler.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, true);
    }

    int Coins => _angler.Succeed(new LobbyService()).player.coin;
    int Count(int index) => _angler.Succeed(new LobbyService()).items.Where(item => item.item_idx == index).Sum(item => item.count);
    Item Get(int index, int count = 1) => _angler.Succeed(new CheatItemInsertService { Context = { item_idx = index, item_count = count } }).item;
    SellItemService.ResponseContext Sell(int id, int count) => _angler.Ask(new SellItemService { Context = { user_item_idx = id, item_count = count } });

    [Fact]
    public void Things_are_sold_for_what_is_left_of_them_and_only_by_who_has_them()
    {
        // Coins is read last, after the three things were given, so the sales alone make the sums
        // below.
        var (rod, capsule, wood, before) = (Get(1002), Get(5001), Get(5101, 7), Coins);
        _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = rod.idx, user_item_idx_2 = capsule.idx } });
        Assert.Equal(ResultCode.NotAllowed, Sell(rod.idx, 1).code);                                 // it is being worn
        // The bite wears the gear, so 37 and 66 are prices of used pieces.
        _angler.Succeed(new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } });
        // Both have to come off first, as a worn piece is refused.
        foreach (var type in (int[])[rod.item_type, capsule.item_type]) _angler.Succeed(new ClearItemService { Context = { item_type = type } });
        Assert.Equal(before + 37, Sell(rod.idx, 1).player.coin);
        Assert.Equal(before + 37 + 66, Sell(capsule.idx, 1).player.coin);
        Assert.Equal(before + 37 + 66 + 100, Sell(wood.idx, 5).player.coin);
        // Of 7 pieces 5 are sold for 20 each, so asking for 3 of the last 2 fails. A negative
        // count is refused too, and the sold rod has no owner any more.
        Assert.Equal([ResultCode.NotEnough, ResultCode.NotEnough, ResultCode.NotOwned], [Sell(wood.idx, 3).code, Sell(wood.idx, -1).code, Sell(rod.idx, 1).code]);

        // Another rod is put on, so that the plain one isn't refused merely for being worn.
        _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = Get(1002).idx } });
        var plain = _angler.Succeed(new LobbyService()).items.First(item => item.item_idx == CV_Define.DEFAULT_ROD_ITEM_INDEX);
        Assert.Equal(ResultCode.NotAllowed, Sell(plain.idx, 1).code);
        Assert.Equal((before + 203, 2), (Coins, Count(5101)));
    }

    [Fact]
    public void A_step_of_reinforcement_costs_whether_it_succeeds_or_not()
    {
        const int Item = 0, Coral = 1, Coupon = 2;
        var (rod, other) = (Get(1002), Get(1002));
        Get(5302);
        ReinforceService.ResponseContext Reinforce(int cost, int coupon = 0, int material = 0) =>
            _angler.Ask(new ReinforceService { Context = { user_item_idx = rod.idx, cost_Type = cost, coupon_Index = coupon, cost_Item_Idx = material } });

        // The seed makes the draws repeatable. Another draw before this one could turn the failure
        // into a success.
        var failed = Reinforce(Coral);
        Assert.Equal((false, 48), (failed.success, failed.player.coral));
        Assert.Equal(ResultCode.NotAllowed, Reinforce(Coupon, coupon: 5101).code);
        Assert.True(Reinforce(Coupon, coupon: 5302).success);                                       // that coupon makes sure
        Assert.Equal(ResultCode.NotAllowed, Reinforce(Item, material: rod.idx).code);               // not with itself
        // Read after the first steps, so the 100 coins below are the price of the last step alone.
        var coins = Coins;
        Assert.True(Reinforce(Item, material: other.idx).success);
        Assert.Equal((coins - 100, 1, 0), (Coins, Count(1002), Count(5302)));
        // Two steps have succeeded, and that is the limit for this rod.
        Assert.Equal(ResultCode.LimitReached, Reinforce(Coral).code);
    }

    [Fact]
    public void A_trade_takes_all_it_asks_for_or_nothing()
    {
        var (rod, before) = (Get(1002), Coins);
        ExchangeItemService.ResponseContext Trade(int trade, int times, int piece = 0) =>
            _angler.Ask(new ExchangeItemService { Context = { item_trade_idx = trade, item_trade_count = times, user_item_idx = piece } });

        Assert.Equal(ResultCode.NotEnough, Trade(1, 1, rod.idx).code);
        // The wood was lacking, so neither the coins nor the rod may be gone.
        Assert.Equal((before, 1), (Coins, Count(1002)));
        Get(5101, 7);
        Assert.Equal(1003, Trade(1, 1, rod.idx).exchange_item.item_idx);
        Assert.Equal((7301, 2), Trade(2, 2) is { exchange_partner_item: var gift } ? (gift.item_idx, gift.count) : default);
        // Both trades together take 30 coins, the rod and the 7 pieces of wood.
        Assert.Equal((before - 30, 0, 0), (Coins, Count(1002), Count(5101)));
    }
}

using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class FishTankServerTests : ServerTest
{
    // Lands a fish and keeps it. It is worth 60 coins, and 240 after it has grown for an hour.
    Fish Keep()
    {
        Bite();
        Land();
        return _angler.Succeed(new CaughtFishPutService()).fish;
    }

    int Coins => Lobby().player.coin;
    int Sell(params int[] fishes) => _angler.Ask(new SellFishTanksService { Context = { user_fish_idxes = [.. fishes] } }).code;

    [Fact]
    public void A_full_tank_is_emptied_by_selling_and_pays_for_growth()
    {
        var (first, second) = (Keep(), Keep());
        Assert.Equal((60, 240), (first.coin, first.max_growth_coin));
        int coins = Coins;
        _clock.Advance(TimeSpan.FromMinutes(30));
        var half = _angler.Succeed(new SellFishTankService { Context = { user_fish_idx = first.idx } });
        Assert.Equal((coins + (first.coin + first.max_growth_coin) / 2, 1), (half.player.coin, half.aquarium.cur_count));
        _clock.Advance(TimeSpan.FromMinutes(30));
        // The first fish is sold already, which is no reason to refuse the other.
        Assert.Equal(ResultCode.Success, Sell(second.idx, first.idx));
        Assert.Equal(half.player.coin + second.max_growth_coin, Coins);
        Assert.Equal(1, Counted(317));                               // which only counts grown fish
        Assert.Equal(ResultCode.NotOwned, Sell(second.idx));
        Keep();
    }

    [Fact]
    public void A_fish_keeps_its_first_price_when_the_clock_is_set_back()
    {
        var (fish, coins) = (Keep(), Coins);
        _clock.Advance(TimeSpan.FromDays(-1));
        Assert.Equal(coins + fish.coin, _angler.Succeed(new SellFishTankService { Context = { user_fish_idx = fish.idx } }).player.coin);
    }

    [Fact]
    public void A_locked_fish_stays_until_it_is_unlocked()
    {
        var (locked, free) = (Keep(), Keep());
        var toggle = new LockFishTankService { Context = { user_fish_idx = locked.idx } };
        Assert.True(_angler.Succeed(toggle).fish.is_lock);
        Assert.Equal(ResultCode.NotAllowed, _angler.Ask(new SellFishTankService { Context = { user_fish_idx = locked.idx } }).code);
        Assert.Equal(ResultCode.Success, Sell(locked.idx, free.idx));
        Assert.Equal(locked.idx, Assert.Single(Lobby().fishes).idx);
        Assert.False(_angler.Succeed(toggle).fish.is_lock);
        Assert.Equal(ResultCode.Success, Sell(locked.idx));
    }

    [Fact]
    public void Tanks_are_bought_extended_and_moved_between()
    {
        var (fish, player) = (Keep(), Lobby().player);
        _clock.Advance(TimeSpan.FromMinutes(20));
        var buy = new BuyAquariumService { Context = { aquarium_idx = 2 } };
        var bought = _angler.Succeed(buy);
        Assert.Equal((player.coin - 500, 1, fish.idx), (bought.player.coin, bought.aquarium.slot_count, bought.fishes[0].idx));
        Assert.Equal(In(20), bought.fishes[0].max_time);             // half of the 40 minutes left, as fish grow twice as fast with this tank
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(buy).code);

        var move = new MoveFishService { Context = { user_fish_idx = fish.idx, cur_aquarium_idx = 1, new_aquarium_idx = 2 } };
        var moved = _angler.Succeed(move);
        // It goes on growing in the new tank.
        Assert.Equal((2, fish.start_time, In(20)), (moved.fish.aquarium_idx, moved.fish.created, moved.fish.max_time));
        Assert.Equal([0, 1], moved.aquariums.Select(tank => tank.cur_count));
        var other = Keep();
        Assert.Equal(
            ResultCode.TanksAreFull,
            _angler.Ask(new MoveFishService { Context = { user_fish_idx = other.idx, new_aquarium_idx = 2 } }).code);
        Assert.Equal(ResultCode.NotAllowed, Sell(fish.idx, other.idx));                             // fishes of two tanks can't be sold together

        var extend = new BuyAquariumSlotService { Context = { aquarium_idx = 2 } };
        Assert.Equal((player.coin - 600, 3), (_angler.Succeed(extend).player.coin, Lobby().aquariums[1].slot_count));
        Assert.Equal((player.coin - 750, 5), (_angler.Succeed(extend).player.coin, Lobby().aquariums[1].slot_count));
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(extend).code);
        Assert.Equal(ResultCode.NotOwned, _angler.Ask(new BuyAquariumSlotService { Context = { aquarium_idx = 3 } }).code);
        _angler.Succeed(new SwitchingAquariumService { Context = { aquarium_idx = 2 } });
        Assert.Equal([false, true], Lobby().aquariums.Select(tank => tank.selected));
    }

    // The tanks that the player owns change what a fish brings: the second one raises it, and with the third a grown fish is paid in another
    // currency.
    [Fact]
    public void What_a_fish_brings_follows_its_growth_and_the_tanks()
    {
        var tables = TableReader.Read("", path => Path.GetFileNameWithoutExtension(path) switch
        {
            "FishTank" => Content.TableSource.Generate("FishTank",
                "FishtankSlot=4\nIndex=1\nIndex=2 FishtankBuffType=GainCurrencyIncrease FishtankBuffValue=15\nIndex=3 FishtankBuffType=SpecialCurrency\nIndex=4 FishtankBuffType=GrowthSpeedIncrease FishtankBuffValue=50"),
            "Fish" => Content.TableSource.Generate("Fish", "Index=1 MaxGrowthTime=60 MaxGrowthCoin=300 MaxGrowthType=6201 MaxGrowthNumber=5"),
            _ => "header",
        });
        Assert.Equal(200, FishTankRules.GrowingPrice(tables, [1], 100, 300, 0.5f));
        Assert.Equal(222, FishTankRules.GrowingPrice(tables, [1, 2], 100, 300, 0.5f));
        Assert.Equal(((int)eConsumeItem.Coin, 345), FishTankRules.GrownPrice(tables, [1, 2], 1, 300));
        Assert.Equal((6201, 5), FishTankRules.GrownPrice(tables, [1, 2, 3], 1, 300));
        // The player's abilities shorten the hour by a quarter, and the fourth tank lets everything grow half as fast again.
        Assert.Equal([45, 30], new int[][] { [1], [1, 4] }.Select(tanks => FishTankRules.GrowthTime(tables, 1, 0.25f, tanks).TotalMinutes));
    }
}

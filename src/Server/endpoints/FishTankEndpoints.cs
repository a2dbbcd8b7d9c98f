/*
 * Answers the requests about fish tanks and the fish growing in them: tanks are bought, extended
 * or chosen, and fish are locked, moved or sold. Handlers find what a request names through
 * TankOf, FishOf or FreeFishOf, which refuse what the account doesn't hold, then change the
 * account's Aquariums and Fishes in place and reply with those same objects. Prices, slots and
 * growth speeds come from FishTankRules. A fish's start_time and max_time frame its growth, and
 * whether it counts as grown is worked out from them at the moment of sale.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class FishTankEndpoints
{
    /// <summary>
    /// A new tank also touches fish that are growing already. The speed is taken before and after
    /// the tank joins the list, and each fish's remaining time is scaled by old speed over new
    /// speed.
    /// </summary>
    public static BuyAquariumService.ResponseContext Buy(Visit visit, BuyAquariumService.RequestContext request)
    {
        var tanks = visit.Account.Aquariums;
        if (visit.Tables.GetFishTank(request.aquarium_idx) is not { } row) throw new Refusal(ResultCode.NotAllowed, "There is no such tank.");
        if (tanks.Exists(tank => tank.aquarium_idx == row.Index)) throw new Refusal(ResultCode.LimitReached, "The player has that tank already.");
        visit.Pay(row.BuyItemIndex, row.BuyCost);
        var bought = new Aquarium { aquarium_idx = row.Index, slot_count = FishTankRules.SlotCount(row, 0) };
        // GrowthSpeed reads the tanks at the moment it is called, so this call must stay above the
        // Add and the next one below it. If the speed goes from 1.0 to 1.25, shareLeft is 0.8, and
        // a fish with 100 minutes left has 80.
        double oldSpeed = GrowthSpeed();
        tanks.Add(bought);
        // If the new tank makes fish grow faster, that shortens the time that is left to those that are growing already, too.
        double shareLeft = oldSpeed / GrowthSpeed();
        foreach (var fish in visit.Account.Fishes)
        {
            var timeLeft = WireTime.Read(fish.max_time) - visit.Now;
            // Fish whose time is up keep their old max_time, so that a grown fish stays grown.
            if (timeLeft > TimeSpan.Zero) fish.max_time = WireTime.Write(visit.Now + timeLeft * shareLeft);
        }
        visit.Did(MissionActionType.AquariumBuyAquariumAnyNoneNone);
        return new() { player = visit.Player, nickname = visit.Player.nickname, aquarium = bought, fishes = visit.Account.Fishes };

        double GrowthSpeed() => FishTankRules.GrowthSpeed(visit.Tables, tanks.Select(tank => tank.aquarium_idx));
    }

    /// <summary>
    /// The field extend counts the extensions made so far. It picks the price of the next one, so
    /// the price must be read before the count goes up.
    /// </summary>
    public static BuyAquariumSlotService.ResponseContext Extend(Visit visit, BuyAquariumSlotService.RequestContext request)
    {
        var tank = TankOf(visit, request.aquarium_idx);
        var row = visit.Tables.GetFishTank(request.aquarium_idx)!;
        if (FishTankRules.IsLargest(row, tank.extend)) throw new Refusal(ResultCode.LimitReached, "The tank can't become larger.");
        var (currency, cost) = FishTankRules.ExtensionPrice(row, tank.extend);
        visit.Pay(currency, cost);
        // The count is raised first and its new value goes to SlotCount: the first extension asks
        // for the size at 1, where Buy asked for the size at 0.
        tank.slot_count = FishTankRules.SlotCount(row, ++tank.extend);
        visit.Did(MissionActionType.AquariumExtendAquariumAnyNoneNone);
        return new() { player = visit.Player, nickname = visit.Player.nickname, aquarium = tank };
    }

    /// <summary>Makes a tank the chosen one, into which new fish go first.</summary>
    public static SwitchingAquariumService.ResponseContext Represent(Visit visit, SwitchingAquariumService.RequestContext request)
    {
        var chosen = TankOf(visit, request.aquarium_idx);
        // The flag is written on each tank, not just on the chosen one, which clears the earlier
        // choice. FishingEndpoints.PutInTank sorts by it.
        foreach (var tank in visit.AllOf(all => all.Aquariums)) tank.selected = tank == chosen;
        return new() { aquarium = chosen };
    }

    /// <summary>
    /// One request serves for both locking and unlocking, as it flips the flag. Sending it twice
    /// brings the fish back to where it was.
    /// </summary>
    public static LockFishTankService.ResponseContext Lock(Visit visit, LockFishTankService.RequestContext request)
    {
        var fish = FishOf(visit, request.user_fish_idx);
        fish.is_lock = !fish.is_lock;
        return new() { fish = fish };
    }

    /// <summary>The fish goes on growing in the other tank. The client takes the reply's `created` for the time when the growth began.</summary>
    public static MoveFishService.ResponseContext Move(Visit visit, MoveFishService.RequestContext request)
    {
        var fish = FreeFishOf(visit, request.user_fish_idx);
        var tank = TankOf(visit, request.new_aquarium_idx);
        if (fish.aquarium_idx == tank.aquarium_idx) throw new Refusal(ResultCode.NotAllowed, "The fish lives there already.");
        if (!visit.HasRoom(tank)) throw new Refusal(ResultCode.TanksAreFull, "That tank is full.");
        // Only the tank changes. As max_time is left alone, a move neither restarts the growth nor
        // shortens it.
        fish.aquarium_idx = tank.aquarium_idx;
        fish.created = fish.start_time;
        return new() { fish = fish, aquariums = visit.Account.Aquariums };
    }

    public static SellFishTankService.ResponseContext Sell(Visit visit, SellFishTankService.RequestContext request)
    {
        var fish = FreeFishOf(visit, request.user_fish_idx);
        Sell(visit, fish);
        // The fish has left the account by now, but the object still knows its tank, which the
        // reply needs.
        return new() { player = visit.Player, aquarium = TankOf(visit, fish.aquarium_idx) };
    }

    /// <summary>Sells several fish of one tank. Those that are locked, or that the player doesn't have, are passed over.</summary>
    public static SellFishTanksService.ResponseContext SellMany(Visit visit, SellFishTanksService.RequestContext request)
    {
        var asked = request.user_fish_idxes ?? [];
        // A missing list counts as an empty one and ends in the refusal below. The ToList is
        // needed because each sale removes a fish from account.Fishes, which must not change while
        // it is being enumerated.
        var fishes = visit.Account.Fishes.Where(fish => asked.Contains(fish.idx) && !fish.is_lock).ToList();
        if (fishes.Count == 0) throw new Refusal(ResultCode.NotOwned, "None of these fish can be sold.");
        // This is checked before the first sale, so a request that mixes tanks sells nothing. The
        // reply has room for one tank only.
        if (fishes.Exists(fish => fish.aquarium_idx != fishes[0].aquarium_idx))
            throw new Refusal(ResultCode.NotAllowed, "These fish live in several tanks.");
        foreach (var fish in fishes) Sell(visit, fish);
        return new() { player = visit.Player, aquarium = TankOf(visit, fishes[0].aquarium_idx), fishes = visit.Account.Fishes };
    }

    /// <summary>
    /// Both sale requests end here, after their own checks for locks. A grown fish is paid in the
    /// currency that GrownPrice names, while one still growing brings coins according to how far it
    /// has come.
    /// </summary>
    static void Sell(Visit visit, Fish fish)
    {
        var account = visit.Account;
        var tables = visit.Tables;
        var owned = account.Aquariums.ConvertAll(tank => tank.aquarium_idx);
        var (start, grown) = (WireTime.Read(fish.start_time), WireTime.Read(fish.max_time));
        // The last moment counts as grown: a fish due at 12:00 is still growing at 11:59 and grown
        // at 12:00 sharp.
        bool isGrown = grown <= visit.Now;
        var (currency, amount) = isGrown
            ? FishTankRules.GrownPrice(tables, owned, fish.fish_idx, fish.max_growth_coin)
            : ((int)eConsumeItem.Coin,
                FishTankRules.GrowingPrice(tables, owned, fish.coin, fish.max_growth_coin, FishTankRules.GrowthRate(start, grown, visit.Now)));
        visit.Give(currency, amount, new());
        account.Fishes.Remove(fish);
        visit.Did(MissionActionType.FishSellFishAnyNoneNone, which: fish.fish_idx);
        // A grown fish counts for two kinds of missions, the sale of any fish and the sale of a
        // grown one.
        if (isGrown) visit.Did(MissionActionType.AquariumMaxFishSellAquariumAnyNoneNone);
    }

    static Aquarium TankOf(Visit visit, int index) =>
        visit.Account.Aquariums.Find(tank => tank.aquarium_idx == index)
            ?? throw new Refusal(ResultCode.NotOwned, "The player doesn't have that tank.");
    static Fish FishOf(Visit visit, int id) =>
        visit.Account.Fishes.Find(fish => fish.idx == id) ?? throw new Refusal(ResultCode.NotOwned, "The player doesn't keep that fish.");

    // A fish that isn't locked, and so may be moved or sold.
    static Fish FreeFishOf(Visit visit, int id)
    {
        var fish = FishOf(visit, id);
        if (fish.is_lock) throw new Refusal(ResultCode.NotAllowed, "That fish is locked.");
        return fish;
    }
}

/*
 * Runs the trips of partners who fish alone. Start draws the fish, settles all amounts and the
 * time of return, and stores them in a Trip on the account's list. EndAtOnce cuts the wait short
 * for a price, and ShowCatch lets the player look without changing anything. A returned trip is
 * then settled once, by Keep, Sell or Give, which all go through Finish to remove it and pay out
 * experience and the find.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

/// <summary>Partners who fish alone. A trip takes hooks when it starts, and a partner rod for as long as it is on the list.</summary>
static class PartnerTripEndpoints
{
    // How a partner's level can help their trips: values of PartnerFishingEffect1Type and PartnerFishingEffect2Type.
    const int MoreCoins = 1, MoreExp = 2, ShorterTrip = 3;

    public static PartnerReadBitingService.ResponseContext ReadAll(Visit visit, PartnerReadBitingService.RequestContext _) =>
        new() { biting_info = [.. visit.Account.Trips.Select(trip => trip.Info)] };

    public static PartnerFishingCastingService.ResponseContext Start(Visit visit, PartnerFishingCastingService.RequestContext request)
    {
        visit.NeedLevelFor(eContentsUnlockCode.PartnerFishing);
        var account = visit.Account;
        var tables = visit.Tables;
        int hooks = request.hook_multiple;
        var partner = PartnerEndpoints.OnBoard(visit, request.partner_idx);
        var stage = FishingEndpoints.OpenStage(visit, request.stage_idx);
        if (hooks == 0) throw new Refusal(ResultCode.NotEnough, "Nobody fishes without a hook.");
        // If a stage has several rows, the last one counts. Zero hooks were refused above with a
        // result of their own, so this leaves 1 to MaxHookMultiple.
        if (tables.PartnerFishing.LastOrDefault(row => row.StageIndex == stage.Index) is not { } place
            || hooks < 0 || hooks > place.MaxHookMultiple)
            throw new Refusal(ResultCode.NotAllowed, "Partners don't fish there with so many hooks.");
        // Trips that are back but not settled still count: with two rods and two trips on the
        // list, a third is refused even if one partner has returned.
        if (account.Trips.Count >= visit.Count(CV_Define.PARTNER_ROD_ITEM_INDEX))
            throw new Refusal(ResultCode.RodsAreOut, "All partner rods are out.");
        visit.Pay((int)eConsumeItem.Hook, stage.CostHook * hooks);

        // Fish ids without a row give null, which OfType leaves out before the draw.
        var row = Bites.Draw(visit, stage.Index, place.FishId.Select(tables.GetFish).OfType<tb_FishEx>())
            ?? throw new Refusal(ResultCode.NotAllowed, "No fish lives there.");
        var fish = Bites.Measure(visit, row, withCapsules: false);
        int seconds = row.PartnerFishingTime * 60;
        // Trip.Fish holds the values of one fish, while Info.coin and Info.exp are multiplied by
        // the hooks; SellOthers relies on that difference. Next(100) gives 0 to 99, so a
        // LandingRewardRate of 30 brings a find in 30 of 100 cases, and its count doesn't grow
        // with the hooks. For the end time, 1,800 seconds with a ShorterTrip share of 10 percent
        // become 1,620, unless LongestTrip is less.
        var trip = new Trip
        {
            Fish = fish,
            Find = visit.Random.Next(100) < row.LandingRewardRate
                ? new() { type = visit.KindOf(row.LandingRewardType), index = row.LandingRewardType, count = row.LandingRewardCount }
                : null,
            Info = new()
            {
                idx = visit.NextId(), stage_idx = stage.Index, partner_idx = partner.partner_idx,
                fish_index = fish.fish_idx, fish_rarity = fish.fish_rarity, fish_length = fish.fish_length,
                exp = fish.exp * hooks, plus_exp = Share(fish.exp * hooks, MoreExp),
                coin = fish.coin * hooks, plus_coin = Share(fish.coin * hooks, MoreCoins),
                partner_exp = row.PartnerFightingPoint * hooks, cost_data = row.SkipCost,
                end_time = WireTime.Write(visit.Now.AddSeconds(Math.Min(seconds - Share(seconds, ShorterTrip), visit.LongestTrip))),
            },
        };
        account.Trips.Add(trip);
        visit.Did(MissionActionType.PartnerFishingPlayPartnerAnyNoneNone, which: partner.partner_idx);
        return new() { biting_info = trip.Info, player = visit.Player };

        // The part of an amount that the partner's level adds, or takes off a trip's time.
        int Share(int amount, int effect)
        {
            var status = tables.PartnerStatus.GetItem(partner.partner_idx, partner.level);
            // Both effects add up if they are of the same type, so 5 and 10 percent make 15.
            // Without a row for the partner's level, the share is 0.
            int percent = (status?.PartnerFishingEffect1Type == effect ? status.PartnerFishingEffect1Per : 0)
                + (status?.PartnerFishingEffect2Type == effect ? status.PartnerFishingEffect2Per : 0);
            // The long keeps the product from overflowing, and the division drops the fraction: 15
            // percent of 199 is 29.
            return (int)((long)amount * percent / 100);
        }
    }

    public static PartnerFishingEndService.ResponseContext EndAtOnce(Visit visit, PartnerFishingEndService.RequestContext request)
    {
        const int Ticket = 1;
        var trip = Find(visit, request.idx);
        if (trip.IsOver(visit.Now)) throw new Refusal(ResultCode.NotAllowed, "Nobody pays for who is back.");
        // A cost_check other than Ticket pays in coral, at the price stored when the trip started.
        if (request.cost_check == Ticket) visit.Pay(CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX, 1);
        else visit.Pay((int)eConsumeItem.Coral, trip.Info.cost_data);
        // The trip stays on the list, and its catch is still to be settled by another request.
        trip.Info.timepassing = true;
        return new() { player = visit.Player };
    }

    public static PartnerFishingResultService.ResponseContext ShowCatch(Visit visit, PartnerFishingResultService.RequestContext request)
    {
        var trip = FindReturned(visit, request.idx);
        return new() { biting_info = trip.Info, reward_info = trip.Find is { } find && visit.IsKnown(find.index) ? [find] : [] };
    }

    // ---- what becomes of the fish ----

    public static PartnerFishingPutService.ResponseContext Keep(Visit visit, PartnerFishingPutService.RequestContext request)
    {
        var trip = FindReturned(visit, request.idx);
        // The fish goes into the tank before Finish removes the trip, so if that is refused the
        // trip is still there to be settled another way.
        var (fish, tank) = FishingEndpoints.PutInTank(visit, trip.Info.stage_idx, trip.Fish, trip.Fish.coin);
        var (partner, gains) = Finish(visit, trip, trip.Info.partner_idx);
        SellOthers(visit, trip, gains);
        return new()
        {
            fish = fish, aquarium = tank, partner_status = partner, player = visit.Player,
            drop_currencies = gains.Currencies, drop_items = gains.Items, drop_partner_invens = gains.PartnerItems, drop_gifts = [],
        };
    }

    public static PartnerSellCaughtFishService.ResponseContext Sell(Visit visit, PartnerSellCaughtFishService.RequestContext request)
    {
        var trip = FindReturned(visit, request.idx);
        // These are the coins for the fish of all hooks with the partner's bonus, so SellOthers
        // isn't called here. Their gains are dropped, and the coins show up in the player but not
        // among the drops.
        visit.Give((int)eConsumeItem.Coin, trip.Info.coin + trip.Info.plus_coin, new());
        visit.Did(MissionActionType.FishSellFishAnyNoneNone, which: trip.Fish.fish_idx);
        var (partner, gains) = Finish(visit, trip, trip.Info.partner_idx);
        return new()
        {
            partner_status = partner, player = visit.Player,
            drop_currencies = gains.Currencies, drop_items = gains.Items, drop_partner_invens = gains.PartnerItems, drop_gifts = [],
        };
    }

    /// <summary>The reply has room for one partner only, so whoever is given the fish also gets the experience of the trip.</summary>
    public static PartnerFishBowlAddService.ResponseContext Give(Visit visit, PartnerFishBowlAddService.RequestContext request)
    {
        var trip = FindReturned(visit, request.idx);
        // The bowl is looked up before Finish, since a refusal after it would come when the trip
        // is already off the list.
        var bowl = PartnerEndpoints.Bowl(visit, request.partner_idx, request.fishbowl_id);
        var (partner, gains) = Finish(visit, trip, request.partner_idx);
        SellOthers(visit, trip, gains);
        var row = visit.Tables.GetFish(trip.Fish.fish_idx);
        // This is for the present itself and comes on top of the trip's experience, which Finish
        // has given to the same partner.
        visit.AddPartnerExp(partner, row?.PresentAffection ?? 0);
        // One fish is given away, so its points count once, however many hooks were used.
        bowl.cur_point += row?.PartnerFishbowlPoint ?? 0;
        visit.Did(MissionActionType.FishPresentFishAnyNoneNone, which: trip.Fish.fish_idx);
        return new()
        {
            user_fishbowl = bowl, partner_status = partner, player = visit.Player,
            drop_currencies = gains.Currencies, drop_items = gains.Items, drop_partner_invens = gains.PartnerItems, drop_gifts = [],
        };
    }

    static (Partner, Gains) Finish(Visit visit, Trip trip, int partnerIndex)
    {
        // OnBoard can refuse, so it comes before the trip is removed and anything is given.
        var partner = PartnerEndpoints.OnBoard(visit, partnerIndex);
        var gains = new Gains();
        visit.Account.Trips.Remove(trip);
        visit.AddExp(trip.Info.exp + trip.Info.plus_exp);
        visit.AddPartnerExp(partner, trip.Info.partner_exp);
        if (trip.Find is { } find) visit.Give(find.index, find.count, gains);
        return (partner, gains);
    }

    // Each further hook has brought one more of the same fish. The player has kept one or given it away; the others are sold, with their share of the
    // coins that the partner adds.
    static void SellOthers(Visit visit, Trip trip, Gains gains)
    {
        var (all, bonus) = (trip.Info.coin, trip.Info.plus_coin);
        // With a fish worth 100 and three hooks, all is 300 and sold is 200. A bonus of 30 then
        // makes 330 * 200 / 300 = 220 coins. With one hook sold is 0, and so is the result.
        int sold = all - trip.Fish.coin;
        // Max keeps a fish worth nothing from causing a division by zero, and the long holds the
        // product before it is divided.
        visit.Give((int)eConsumeItem.Coin, (int)(((long)all + bonus) * sold / Math.Max(1, all)), gains);
    }

    /// <summary>
    /// A settled trip is off the list, so settling it a second time ends in this refusal.
    /// </summary>
    static Trip Find(Visit visit, int id) =>
        visit.Account.Trips.Find(trip => trip.Info.idx == id) ?? throw new Refusal(ResultCode.NoFishToSettle, "There is no such trip any more.");

    // Finds a trip that is over, and refuses while it isn't.
    static Trip FindReturned(Visit visit, int id)
    {
        var trip = Find(visit, id);
        if (!trip.IsOver(visit.Now)) throw new Refusal(ResultCode.NotAllowed, "The partner is still fishing.");
        return trip;
    }
}

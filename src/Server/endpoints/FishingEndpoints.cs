/*
 * Runs a cast from the bite to the choice of what becomes of the fish. Bite stores the fish in
 * account.Bite, and from there Land moves it to account.Landed, or Lose notes it as the stage's
 * Lost. Retry only takes the payment for a lost fish, which the next Bite then brings back, while
 * GiveUp forgets it. A landed fish leaves through Sell, Keep or Give, which all pass through
 * Settle and use the worth that Land wrote into its reply. Plays of a cup branch off to
 * CupFishing.
 */
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Server;

static class FishingEndpoints
{
    /// <summary>
    /// Refusals for worn gear or a closed stage come before the hook is paid. After that, the fish
    /// is either the lost one that Retry was paid for or a newly chosen one.
    /// </summary>
    public static BitingFishService.ResponseContext Bite(Visit visit, BitingFishService.RequestContext request)
    {
        var account = visit.Account;
        // Landed must be empty before the next fish bites, because Land repeats the stored reply
        // for as long as it is set.
        if (account.Landed != null) Sell(visit);         // the client ended before the player chose what becomes of the last fish
        if (account.Items.Exists(item =>
            item.is_equip && ItemRules.IsGear(item.item_type) && !ItemRules.IsDefaultItem(item.item_idx) && item.durability <= 0))
            throw new Refusal(ResultCode.NotAllowed, "The gear is worn out.");
        // Cup plays leave here, after the checks on the last fish and the gear that they share
        // with stages, but before the stage lookup and its hook cost.
        if (request.ig_type == (int)eInGameType.MasterCup) return CupFishing.Bite(visit, request.mts_idx);
        var stage = OpenStage(visit, request.stage_idx);
        var state = account.StageOf(stage.Index);
        // The hook is due on each cast at a stage, also on one that brings back a fish whose retry
        // was paid.
        visit.Pay((int)eConsumeItem.Hook, stage.CostHook);
        visit.Did(MissionActionType.StagePlayStageAnyNoneNone, which: stage.Index);

        // Starts as null because UseRadar, which sets it, is skipped for a retried fish and when
        // no radar is asked for.
        Item? ticket = null;
        // It takes both a payment and a lost fish. Clearing the flag makes one payment good for
        // one cast. Lost itself is kept, so the reply carries its retry_info, with the hit points
        // that were left.
        if (state is { IsRetryPaid: true, Lost: { } lost })
        {
            state.IsRetryPaid = false;
            account.Bite = lost;
        }
        else
        {
            // A cast without a paid retry gives up the fish that was lost here.
            state.ForgetLost();
            bool isPredatorComing = request.radar_use == 1
                && Bites.UseRadar(visit, state, stage.Index, request.radar_type, request.cost_type, out ticket);
            account.Bite = new() { Stage = stage.Index, Fish = Bites.ChooseFish(visit, stage, isPredatorComing) };
        }
        // Wear comes after the fish is chosen, so a capsule on its last use is still in the bag
        // until then. It comes before the reply, whose equip_items thus show the durability that
        // is left.
        WearGear(visit);
        return new()
        {
            biteFish = account.Bite.Fish, retry_info = state.Lost == null ? null : RetryInfo(state),
            predator_rate = Bites.PredatorRate(visit, stage.Index), player = visit.Player,
            coupon_item = ticket, equip_items = [.. account.Items.Where(item => item.is_equip)], server_time = WireTime.Write(visit.Now),
        };
    }

    /// <summary>Until the player has chosen what becomes of the fish, the same reply is given again, for a client that missed it.</summary>
    public static FishingSuccService.ResponseContext Land(Visit visit, FishingSuccService.RequestContext request)
    {
        var account = visit.Account;
        if (account.Landed is { } landed)
        {
            // Only the player is brought up to date. Returning here keeps the experience, score
            // and rewards below from being given twice for one fish.
            landed.Reply.player = visit.Player;
            return landed.Reply;
        }
        if (account.Bite is not { Fish.bite_fish: var fish } bite) throw new Refusal(ResultCode.PlayIsOver, "No fish is at the hook.");

        var row = visit.Tables.GetFish(fish.fish_idx)!;
        var stage = visit.Tables.GetStage(bite.Stage)!;
        // The penalty is looked up before AddExp, so the experience from this fish can't change
        // the penalty on its own rewards.
        var penalty = FishingRules.StagePenalty(visit.Tables, stage, visit.Player.level);
        // The old best is read before it is overwritten, since the reply compares the two. With 40
        // before and 45 now, 45 is stored and the fish is a best. With nothing before, best is 0
        // and the fish is both new and best. An equal length is not a best.
        int best = account.BestLengths.GetValueOrDefault(fish.fish_idx);
        account.BestLengths[fish.fish_idx] = Math.Max(best, fish.fish_length);
        visit.AddExp(fish.exp);
        visit.Did(MissionActionType.FishCaughtFishAnyNoneNone, which: fish.fish_idx);
        SeasonEndpoints.Score(visit, FishingRules.Reduced(row.RankPoint, penalty?.RankpointDec));
        // Must follow the update of BestLengths, from which WorldRecord reads the player's
        // longest.
        var record = WorldRecord(visit, fish);
        // Experience, score and records above count for cup fish too. What follows, such as
        // partner experience, landing rewards and Landed, is for fish of a stage only.
        if (bite.Cup != 0) return CupFishing.Land(visit, bite, request, best);
        int partnerExp = FishingRules.Reduced(row.PartnerFightingPoint, penalty?.FightingAffectionDec);
        int coin = FishingRules.Reduced(fish.coin, penalty?.CoinDec);
        visit.AddPartnerExp(visit.SelectedPartner, partnerExp);
        var gains = new Gains();
        // Next(100) yields 0 to 99, so a rate of 30 wins 30 times in 100, a rate of 0 never and
        // one of 100 each time.
        if (visit.Random.Next(100) < row.LandingRewardRate) visit.Give(row.LandingRewardType, row.LandingRewardCount, gains);

        // The worths in after_landing are fixed here, penalty included. Sell, Keep and Give later
        // read them from the stored reply instead of working them out again.
        var reply = new FishingSuccService.ResponseContext
        {
            predator_rate = Bites.PredatorRate(visit, bite.Stage), player = visit.Player,
            partner_status = visit.SelectedPartner, partner_exp = partnerExp,
            drop_currencies = gains.Currencies, drop_items = gains.Items, drop_partner_invens = gains.PartnerItems, drop_gifts = [],
            drop_supply_boxes = gains.Boxes,
            world_record = record, friend_record = visit.World.FriendRecordOf(visit.Tables, row),
            player_max_length = account.BestLengths[fish.fish_idx], player_biting_is_new = best == 0, player_biting_is_best = fish.fish_length > best,
            after_landing = new()
            {
                coin = coin, max_growth_coin = MaxGrowthCoin(visit, fish.fish_idx, coin),
                present_partner_exp = FishingRules.Reduced(row.PresentAffection, penalty?.FishPresentAffectionDec),
                partner_fishbowl_point = FishingRules.Reduced(row.PartnerFishbowlPoint, penalty?.FishbowlPointDec),
            },
        };
        // Landed holds the same reply object that is completed below, so a repeated request gets
        // the sudden mission as well.
        account.Landed = new() { Stage = bite.Stage, Fish = fish, Reply = reply };
        visit.FindMissionItems(bite.Stage);
        reply.sudden_mission = visit.OfferSuddenMission(bite.Stage, fish.fish_idx);
        reply.sudden_mission_active = reply.sudden_mission != null;
        // Landing ends the fight for good: the bite goes, and so does an earlier loss of this fish
        // that could still have been retried.
        ForgetBite(account, bite.Stage);
        return reply;
    }

    /// <summary>The fish stays in the account until the next cast, so that a client that missed the reply can ask again.</summary>
    public static FishingFailService.ResponseContext Lose(Visit visit, FishingFailService.RequestContext request)
    {
        if (visit.Account.Bite is not { } bite) throw new Refusal(ResultCode.PlayIsOver, "No fish is at the hook.");
        if (bite.Cup != 0) return new();                 // the fish of a cup can't be fought again: the next cast brings another one
        // The hit points come from the client and are held between 0 and the fish's full Hp. With
        // an Hp of 500, a report of 700 becomes 500 and one of -3 becomes 0.
        bite.RemainHp = Math.Clamp(request.remain_hp, 0, visit.Tables.GetFish(bite.Fish.bite_fish.fish_idx)!.Hp);
        bite.PredatorSeen = request.predator_seen == 1 ? 1 : 0;
        if (request.predator_seen == 1)
        {
            // The predator has taken the bait fish, so the next fight is with the predator alone.
            bite.Fish.is_predator = 0;
            bite.Fish.bait_fish_idx = bite.Fish.bite_fish.fish_idx;
        }
        var state = visit.Account.StageOf(bite.Stage);
        // Bite and Lost now refer to one object. Repeating the request overwrites the same values
        // and gives a matching reply.
        state.Lost = bite;
        return new() { retry_info = RetryInfo(state), predator_rate = Bites.PredatorRate(visit, bite.Stage) };
    }

    /// <summary>
    /// Takes the payment but doesn't hook the fish; the next Bite at this stage does that. While a
    /// paid retry is waiting, a repeated request skips the payment and just answers again.
    /// </summary>
    public static RetryFishingService.ResponseContext Retry(Visit visit, RetryFishingService.RequestContext request)
    {
        var state = visit.Account.StageOf(request.stage_idx);
        if (state.Lost is not { } lost) throw new Refusal(ResultCode.NotAllowed, "No fish was lost there.");
        if (!state.IsRetryPaid)
        {
            var fish = visit.Tables.GetFish(lost.Fish.bite_fish.fish_idx)!;
            if (visit.Tables.GetRetry(fish.RetryType) is not { } row) throw new Refusal(ResultCode.NotAllowed, "That fish does not come back.");
            // The price depends on the retries paid so far, 0 for the first and 1 for the second,
            // so it is read before the counter goes up.
            var (index, count) = FishingRules.RetryPrice(row, state.Retries);
            visit.Pay(index, count);
            state.IsRetryPaid = true;
            state.Retries++;
            visit.Did(MissionActionType.StageRetryStageAnyNoneNone, which: request.stage_idx);
        }
        return new() { retry_info = RetryInfo(state), player = visit.Player };
    }

    /// <summary>
    /// Works whether or not a fish was lost at the stage. It also drops one that is still at the
    /// hook there.
    /// </summary>
    public static RetryFishingEndService.ResponseContext GiveUp(Visit visit, RetryFishingEndService.RequestContext request)
    {
        ForgetBite(visit.Account, request.stage_idx);
        return new();
    }

    public static CaughtFishSellService.ResponseContext Sell(Visit visit, CaughtFishSellService.RequestContext _)
    {
        Sell(visit);
        return new() { player = visit.Player };
    }

    /// <summary>
    /// The fish goes into the tank with the coins fixed at landing, so a stage penalty also lowers
    /// what it is worth once grown.
    /// </summary>
    public static CaughtFishPutService.ResponseContext Keep(Visit visit, CaughtFishPutService.RequestContext _)
    {
        var landed = Settle(visit);
        var (fish, tank) = PutInTank(visit, landed.Stage, landed.Fish, landed.Reply.after_landing.coin);
        return new() { player = visit.Player, fish = fish, aquarium = tank };
    }

    /// <summary>Puts the fish into the chosen tank, or into another one that has room. The coins are its worth now, before it grows.</summary>
    internal static (Fish, Aquarium) PutInTank(Visit visit, int stage, BiteFishInfo caught, int coin)
    {
        var account = visit.Account;
        // True sorts before false, so the chosen tank comes first. The sort is stable, which
        // leaves the others in the account's order, and the first one with room is taken.
        var tank = account.Aquariums.OrderByDescending(tank => tank.selected).FirstOrDefault(visit.HasRoom)
            ?? throw new Refusal(ResultCode.TanksAreFull, "Every tank is full.");
        // The growth time takes in the player's ability and all the tanks owned, not just the tank
        // that the fish enters.
        var growth = FishTankRules.GrowthTime(
            visit.Tables, caught.fish_idx, visit.Ability(eAbilityType.GrowthTimeDec), account.Aquariums.Select(tank => tank.aquarium_idx));
        string now = WireTime.Write(visit.Now);
        // The worth when grown follows the worth now. If the table has a Coin of 100 and a
        // MaxGrowthCoin of 300, a fish worth 150 comes to 300 * 150 / 100 = 450.
        var fish = new Fish
        {
            idx = visit.NextId(), aquarium_idx = tank.aquarium_idx, fish_idx = caught.fish_idx, fish_rarity = caught.fish_rarity,
            fish_length = caught.fish_length, stage_idx = stage, coin = coin, max_growth_coin = MaxGrowthCoin(visit, caught.fish_idx, coin),
            start_time = now, max_time = WireTime.Write(visit.Now + growth), created = now,
        };
        account.Fishes.Add(fish);
        visit.Did(MissionActionType.FishPutFishAnyNoneNone, which: caught.fish_idx);
        return (fish, tank);
    }

    // The worth of a fish once it is fully grown. One that is worth more from the start, as long ones are, also comes to more later.
    static int MaxGrowthCoin(Visit visit, int fish, int coin) =>
        visit.Tables.GetFish(fish) is { } row ? (int)((long)row.MaxGrowthCoin * coin / Math.Max(1, row.Coin)) : 0;

    public static PresentPartnerFishService.ResponseContext Give(Visit visit, PresentPartnerFishService.RequestContext request)
    {
        var account = visit.Account;
        var landed = Settle(visit);
        var worth = landed.Reply.after_landing;
        var partner = account.Partners.Find(partner => partner.partner_idx == request.partner_idx)
            ?? throw new Refusal(ResultCode.NotOwned, "That partner is not on board.");
        visit.AddPartnerExp(partner, worth.present_partner_exp);
        // The bowl must match both the partner and the bowl's number. Without a match the partner
        // still gets the experience, and the reply's bowl is null.
        var bowl = account.Bowls.Find(bowl => bowl.partner_idx == request.partner_idx && bowl.fish_bowl_id == request.fishbowl_id);
        if (bowl != null) bowl.cur_point += worth.partner_fishbowl_point;
        visit.Did(MissionActionType.FishPresentFishAnyNoneNone, which: landed.Fish.fish_idx);
        return new() { player = visit.Player, partner_status = partner, user_fishbowl = bowl };
    }

    /// <summary>
    /// An aquarium_idx of 0 asks for the fish of all tanks.
    /// </summary>
    public static FishListService.ResponseContext KeptFish(Visit visit, FishListService.RequestContext request) => new()
    {
        fishes = [.. visit.Account.Fishes.Where(fish => request.aquarium_idx == 0 || fish.aquarium_idx == request.aquarium_idx)],
    };

    /// <summary>
    /// Sells the fish just landed, at the coins fixed by Land. It serves both the player's own
    /// request and Bite, which clears away a fish left undecided. Fish kept in tanks are sold by
    /// FishTankEndpoints instead.
    /// </summary>
    internal static void Sell(Visit visit)
    {
        var landed = Settle(visit);
        visit.Give((int)eConsumeItem.Coin, landed.Reply.after_landing.coin, new());
        visit.Did(MissionActionType.FishSellFishAnyNoneNone, which: landed.Fish.fish_idx);
    }

    // Takes the landed fish out of the account, so that it can be sold, kept or given away only once.
    static Landed Settle(Visit visit)
    {
        var landed = visit.Account.Landed ?? throw new Refusal(ResultCode.NoFishToSettle, "No landed fish waits.");
        visit.Account.Landed = null;
        return landed;
    }

    // Forgets the stage's fish, whether it is at the hook or was lost and could be fought again.
    static void ForgetBite(Account account, int stage)
    {
        // The stage is compared because the bite may belong to another stage, where it has to
        // stay. With no bite, the comparison is false and nothing happens.
        if (account.Bite?.Stage == stage) account.Bite = null;
        if (account.Stages.TryGetValue(stage, out var state)) state.ForgetLost();
    }

    /// <summary>
    /// Returns the stage's row if the player may fish there. Missing rows, rows with an UpdateType
    /// other than 0, the tutorial stage and stages above the player's tier are refused.
    /// </summary>
    internal static tb_Stage OpenStage(Visit visit, int index)
    {
        if (visit.Tables.GetStage(index) is not { UpdateType: 0 } stage) throw new Refusal(ResultCode.NotAllowed, "There is no such stage.");
        if (index == CV_Define.TUTORIAL_STAGE_INDEX)
            throw new Refusal(ResultCode.NotAllowed, "Lessons are free and bring nothing: their fish never leave the client.");
        if (visit.Player.tier < stage.TierMatch) throw new Refusal(ResultCode.NotAllowed, "The stage is still locked.");
        return stage;
    }

    /// <summary>Each bite wears the gear in use, and uses up capsules.</summary>
    internal static void WearGear(Visit visit)
    {
        var account = visit.Account;
        // The ToList makes a copy to walk through, since used-up capsules are removed from
        // account.Items inside the loop.
        foreach (var item in account.Items.Where(item => item.is_equip).ToList())
        {
            if (ItemRules.IsCapsule(item.item_type)) visit.Did(MissionActionType.ItemUseItemAnyCapsuleNoneNone);
            item.durability = ItemRules.DurabilityAfterBite(item.item_type, item.item_idx, item.durability);
            // Only capsules vanish when they are used up. Worn-out gear stays in the bag at 0,
            // where it can be repaired, and makes Bite refuse while it is equipped.
            if (item.durability <= 0 && ItemRules.IsCapsule(item.item_type)) account.Items.Remove(item);
        }
    }

    // ---- what replies tell ----

    internal static RetryInfo RetryInfo(StageState state) =>
        new() { count = state.Retries, predator_seen = state.Lost?.PredatorSeen ?? 0, remain_hp = state.Lost?.RemainHp ?? 0 };

    // The world record of this kind of fish, after the player's longest has been counted. That may be an earlier one than the fish that was landed
    // now: its record comes back when whoever beat it has left.
    static FishRecordFull WorldRecord(Visit visit, BiteFishInfo fish)
    {
        var record = visit.World.RecordOf(visit.Tables, visit.Tables.GetFish(fish.fish_idx)!);
        // Relies on Land having stored a length for this kind of fish already; without an entry
        // the lookup throws.
        int longest = visit.Account.BestLengths[fish.fish_idx];
        // On a tie the standing record is kept.
        if (record.fish_length >= longest) return record;
        // Uses the player's longest, not the length just landed. If the standing record is 80, the
        // player's longest is 90 and this fish measures 50, the new record is 90.
        var best = new WorldRecord { fish_idx = fish.fish_idx, fish_rarity = fish.fish_rarity, fish_length = longest };
        visit.Sign(best);
        return visit.World.Records[fish.fish_idx] = best;
    }
}

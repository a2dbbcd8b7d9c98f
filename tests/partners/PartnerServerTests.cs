/*
 * Plays one angler who sends partner requests to the server and checks the replies: trips, the
 * partner shop, costumes, gifts, skills, fishbowls and refusals. _angler.Succeed hands back the
 * content of a reply that has to be a success, while _angler.Ask hands back the reply with its
 * code, so that a refusal can be compared. State builds up within a test, as a later request works
 * on what the earlier ones left, so the order of the calls matters. The tests that insert items by
 * cheat call Restart with developer set before they do so.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

public sealed class PartnerServerTests : ServerTest
{
    const int Wren = 70001, Tamsin = 70002;

    /// <summary>
    /// Stage 501 takes one hook for each hook_multiple, so hooks: 3 lowers the player's hooks by
    /// three. The reply holds the player after the payment and the new trip in biting_info, whose
    /// idx the later requests need.
    /// </summary>
    PartnerFishingCastingService.ResponseContext StartTrip(int hooks) =>
        _angler.Succeed(new PartnerFishingCastingService { Context = { stage_idx = 501, partner_idx = Wren, hook_multiple = hooks } });
    ReadPartnerInfoAllService.ResponseContext Partners() => _angler.Succeed(new ReadPartnerInfoAllService());

    [Fact]
    public void A_trip_takes_hooks_and_a_rod_and_its_fish_is_settled_once()
    {
        // Read before the trip, as the reply to StartTrip already has the hooks deducted. The
        // coins, the experience and the corals further down are measured against it too.
        var before = Lobby().player;
        var trip = StartTrip(hooks: 3);
        Assert.Equal((before.hook - 3, In(minutes: 30), 30), (trip.player.hook, trip.biting_info.end_time, trip.biting_info.exp));
        Assert.Equal(trip.biting_info.coin / 10, trip.biting_info.plus_coin);
        // The first trip still holds the rod, so even a trip with a single hook is refused until
        // that fish is settled.
        Assert.Equal(
            ResultCode.RodsAreOut,
            _angler.Ask(new PartnerFishingCastingService { Context = { stage_idx = 501, partner_idx = Wren, hook_multiple = 1 } }).code);
        var result = new PartnerFishingResultService { Context = { idx = trip.biting_info.idx } };
        var sell = new PartnerSellCaughtFishService { Context = { idx = trip.biting_info.idx } };
        // Both requests name the right trip, but it is still out, so the catch can be neither
        // looked at nor sold yet.
        Assert.Equal([ResultCode.NotAllowed, ResultCode.NotAllowed], [_angler.Ask(result).code, _angler.Ask(sell).code]);

        Lobby();
        Assert.Equal(0, _angler.Badge(WireHeader.NTF_PF));
        // Exactly the 30 minutes up to end_time: a trip is over at that very moment, not only
        // after it.
        _clock.Advance(TimeSpan.FromMinutes(30));
        // Asking twice shows that looking at the result settles nothing: the same idx comes back,
        // and the sale below still finds the fish.
        Assert.Equal(_angler.Succeed(result).biting_info.idx, _angler.Succeed(result).biting_info.idx);
        Assert.Equal(1, _angler.Badge(WireHeader.NTF_PF));
        // The catch stays there, as the player may have left without a choice.
        Assert.Single(_angler.Succeed(new PartnerReadBitingService()).biting_info);
        var sold = _angler.Succeed(sell);
        // The player earns coin and plus_coin, and 36 experience: the 30 of the trip and 6 on top.
        // The partner learns 15 from it, and two pearls come along.
        Assert.Equal(
            (before.coin + trip.biting_info.coin + trip.biting_info.plus_coin, before.exp + 30 + 6, 15, 2),
            (sold.player.coin, sold.player.exp, sold.partner_status.exp, sold.drop_currencies.pearl));
        Assert.Equal(ResultCode.NoFishToSettle, _angler.Ask(sell).code);

        // The sale has set the rod free, so the next trip can start.
        var second = StartTrip(hooks: 2).biting_info;
        // Calling the partner home early costs 10 corals. The count from the beginning still
        // serves, because nothing before this has cost corals.
        Assert.Equal(before.coral - 10, _angler.Succeed(new PartnerFishingEndService { Context = { idx = second.idx } }).player.coral);
        var given = _angler.Succeed(new PartnerFishBowlAddService { Context = { idx = second.idx, partner_idx = Wren, fishbowl_id = 1 } });
        // One of the two fishes is given away, the other one is sold.
        Assert.Equal((5, (second.coin + second.plus_coin) / 2), (given.user_fishbowl.cur_point, given.drop_currencies.coin));

        var third = StartTrip(hooks: 3).biting_info;
        _angler.Succeed(new PartnerFishingEndService { Context = { idx = third.idx } });
        // The kept fish is valued without the bonus, while the sold ones include it. With a coin
        // of 180 and a plus_coin of 18, the kept one has 180 / 3 = 60, and the sale brings 198 * 2
        // / 3 = 132.
        var kept = _angler.Succeed(new PartnerFishingPutService { Context = { idx = third.idx } });
        // One of the three fishes is kept, the other two are sold.
        Assert.Equal(
            (In(minutes: 60), third.coin / 3, (third.coin + third.plus_coin) * 2 / 3),
            (kept.fish.max_time, kept.fish.coin, kept.drop_currencies.coin));
    }

    [Fact]
    public void A_capsule_helps_only_the_casts_that_use_it_up()
    {
        Restart(developer: true);
        int capsule = _angler.Succeed(new CheatItemInsertService { Context = { item_idx = 5001, item_count = 1 } }).item.idx;
        // The server wants the idx of the owned item here, not the item index 5001.
        _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = capsule } });
        int own = Bite().biteFish.bite_fish.coin;
        // The capsule was put in before both casts, yet only the player's own one gains by it: 90
        // is 60 and half as much again.
        Assert.Equal((90, 60), (own, StartTrip(hooks: 1).biting_info.coin));
    }

    [Fact]
    public void The_ticket_of_a_friend_is_for_sale_until_she_is_aboard()
    {
        const int Pillow = 7012, Product = 112;
        var buy = new ShopBuyService { Context = { shop_product_idx = Product } };
        // Null means that the shop doesn't list the product at all, unlike 0, where it is listed
        // and not bought yet.
        int? Bought() => _angler.Succeed(new ShopInfomaitionService()).products.Find(product => product.index == Product)?.buy_count;

        Restart(developer: true);
        var bought = _angler.Succeed(buy);
        var sale = new SellPartnerItemService { Context = { partner_item_idx = bought.partner_inven!.idx } };
        // Compared with the coins after the purchase, so that the price plays no part and only the
        // 5 coins of the sale are left.
        Assert.Equal(bought.player.coin + 5, _angler.Succeed(sale).player.coin);
        Assert.Equal(0, Bought());                                   // the ticket was sold again, so it can be bought once more
        // A pillow that comes by cheat raises buy_count to 1 without a purchase, so the limit
        // follows what the player owns and not what was paid for.
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = Pillow, item_count = 1 } });
        Assert.Equal((1, ResultCode.LimitReached), (Bought(), _angler.Ask(buy).code));

        _angler.Succeed(new AddPartnerService { Context = { partner_idx = Tamsin, item_idx = Pillow } });
        // With Tamsin aboard, the product leaves the list, and the refusal changes from
        // LimitReached to NotAllowed.
        Assert.Equal((null, ResultCode.NotAllowed), (Bought(), _angler.Ask(buy).code));
    }

    [Fact]
    public void Clothes_that_were_sold_can_be_bought_again()
    {
        var buy = new ShopBuyService { Context = { shop_product_idx = 113 } };
        int hat = _angler.Succeed(buy).partner_inven!.idx;
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(buy).code);
        _angler.Succeed(new SellPartnerItemService { Context = { partner_item_idx = hat } });
        // The idx of the first hat went with the sale, so the one of the new hat is needed for the
        // registration.
        hat = _angler.Succeed(buy).partner_inven!.idx;
        _angler.Succeed(new RegisterCostumeService { Context = { partner_idx = Wren, item_idx = hat } });
        // As a costume of Wren the hat still counts as owned, so only a sale makes room for
        // another one.
        Assert.Equal(ResultCode.LimitReached, _angler.Ask(buy).code);
    }

    [Fact]
    public void A_new_partner_with_the_hair_of_another_one_takes_it_from_nobody()
    {
        Restart(developer: true);
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = 7012, item_count = 1 } });
        _angler.Succeed(new AddPartnerService { Context = { partner_idx = Tamsin, item_idx = 7012 } });
        // Tamsin comes with 7011 alone, and both costumes of Wren stay in the list. The order of
        // the rows is compared as well.
        Assert.Equal([(Wren, 7001), (Wren, 7002), (Tamsin, 7011)],
            Partners().user_costume.Select(costume => (costume.partner_idx, costume.item_idx)));
    }

    [Fact]
    public void Some_levels_of_a_partner_bring_a_supply_box()
    {
        Restart(developer: true);
        // Nine presents are given below, so these six come on top of three that the player has
        // from the start.
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = 7301, item_count = 6 } });
        // Level 5, which the last presents lead past, brings three more.
        Assert.Equal([(1, 0), (3, 2), (6, 5)], [Give(1), Give(3), Give(5)]);
        // The counter adds up the presents and not the requests, as three calls make 9.
        Assert.Equal(1 + 3 + 5, Counted(316));

        (int Level, int Boxes) Give(int presents)
        {
            // The presents add up from call to call: 1, then 4, then 9 of them have been given
            // when the levels 1, 3 and 6 are read.
            var partner = _angler.Succeed(new PartnerLevelUpService
            {
                Context = { partner_idx = Wren, gift_items = [new() { item_idx = 7301, count = presents }] }
            }).partner_status;
            // A running total over the kinds of boxes: 2 at level 3, then 2 + 3 = 5 at level 6.
            return (partner.level, _angler.Succeed(new ReadBoxService()).supply_box.Sum(kind => kind.count));
        }
    }

    [Fact]
    public void Each_partner_gets_what_was_done_for_that_partner()
    {
        Restart(developer: true);
        int Insert(int item) => _angler.Succeed(new CheatItemInsertService { Context = { item_idx = item, item_count = 1 } }).partner_inven.idx;
        Insert(7012);
        _angler.Succeed(new AddPartnerService { Context = { partner_idx = Tamsin, item_idx = 7012 } });
        // From here on Tamsin is the partner in use, so the landed fish counts for her, while the
        // requests for the present and the costume name Wren.
        _angler.Succeed(new ChangePartnerService { Context = { partner_idx = Tamsin } });
        Bite();
        Land();
        _angler.Succeed(new PresentPartnerFishService { Context = { partner_idx = Wren, fishbowl_id = 1 } });
        _angler.Succeed(new RegisterCostumeService { Context = { partner_idx = Wren, item_idx = Insert(7003) } });
        // Tamsin has helped with the fish. Wren has got it, and a costume.
        Assert.Equal([(Wren, 30 + 30), (Tamsin, 5)], Partners().partner_status.Select(partner => (partner.partner_idx, partner.exp)));

        // The bowl has 5 points, and gives something for 4 of them.
        var bowl = new PartnerFishBowlRewardService { Context = { partner_idx = Wren, fishbowl_id = 1 } };
        Assert.Equal(1, _angler.Succeed(bowl).user_fishbowl.cur_point);
        // Tamsin is back in half of the time that others need. A cast in that water costs two hooks.
        int hooks = Lobby().player.hook;
        var trip = _angler.Succeed(new PartnerFishingCastingService { Context = { stage_idx = 503, partner_idx = Tamsin, hook_multiple = 3 } });
        Assert.Equal((In(minutes: 15), hooks - 6), (trip.biting_info.end_time, trip.player.hook));
        // A ticket brings her home at once, for no coral.
        int ticket = CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX;
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = ticket, item_count = 1 } });
        // With cost_check = 1 the ticket pays instead of the corals, so the corals must stay as
        // they were at the start of the trip, and the ticket must be gone from the lobby's items.
        var home = _angler.Succeed(new PartnerFishingEndService { Context = { idx = trip.biting_info.idx, cost_check = 1 } });
        Assert.Equal(trip.player.coral, home.player.coral);
        Assert.DoesNotContain(Lobby().items, item => item.item_idx == ticket);
    }

    [Fact]
    public void A_new_name_and_a_skill_cost_their_price()
    {
        const int Wood = 5101, Present = 7301;
        int Coral(string name) =>
            _angler.Succeed(new PartnerNameChangeService { Context = { partner_idx = Wren, change_name = name } }).player.coral;
        // The calls run from left to right, so the second name costs 50 - 20 = 30 corals.
        Assert.Equal([50, 20], [Coral("Birdie"), Coral("Robin")]);                                  // the first name is free

        Restart(developer: true);
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = Wood, item_count = 5 } });
        // Two of the three presents go into Wren's level. The skill takes the one that is left,
        // which is why none is found afterwards.
        _angler.Succeed(new PartnerLevelUpService { Context = { partner_idx = Wren, gift_items = [new() { item_idx = Present, count = 2 }] } });
        // Read after the gifts and before the skill, so that the difference is the price of the
        // skill alone: 10 coins, next to 5 - 3 = 2 pieces of wood.
        var before = Lobby().player;
        var learned = _angler.Succeed(new ReleasePassiveSkillService { Context = { skill_idx = 11 } });
        Assert.Equal((before.coin - 10, 3), (learned.player.coin, Lobby().items.Single(item => item.item_idx == Wood).count));
        Assert.DoesNotContain(learned.partner_inven, item => item.item_idx == Present);             // the last of three
        Assert.Equal(1, Counted(320));                               // which asks for the level of such a skill
        // The skill lets the player learn half as much again from a fish.
        Bite();
        // The fish would bring 10, and half as much again makes 15.
        Assert.Equal(before.exp + 15, Land().player.exp);
    }

    [Fact]
    public void Nothing_is_had_that_is_not_earned()
    {
        Restart(developer: true);
        // Wren owns 7001 from the start. The entries below expect that this second one can be
        // neither registered nor sold.
        int again = _angler.Succeed(new CheatItemInsertService { Context = { item_idx = 7001, item_count = 1 } }).partner_inven.idx;
        // Taken after the cheat, so that only refused requests lie between the two snapshots.
        string start = Wire.Write(Partners());
        // The requests are sent one after another while the array is built. Two entries of the
        // same gift have to be added up: 2 + 2 = 4 is more than the three owned, though either
        // entry alone could be paid.
        var asked = new (int Code, int Expected)[]
        {
            (_angler.Ask(new PartnerLevelUpService
            {
                Context = { partner_idx = Wren, gift_items = [new() { item_idx = 7301, count = -5 }] }
            }).code, ResultCode.NotAllowed),
            (_angler.Ask(new PartnerLevelUpService
            {
                Context = { partner_idx = Wren, gift_items = [new() { item_idx = 7301, count = 2 }, new() { item_idx = 7301, count = 2 }] }
            }).code, ResultCode.NotEnough),
            (_angler.Ask(new ChangePartnerService { Context = { partner_idx = Tamsin } }).code, ResultCode.NotOwned),
            (_angler.Ask(new AddPartnerService { Context = { partner_idx = Tamsin, item_idx = 7012 } }).code, ResultCode.NotEnough),
            (_angler.Ask(new AddPartnerService { Context = { partner_idx = Tamsin, item_idx = 7301 } }).code, ResultCode.NotAllowed),
            (_angler.Ask(new RegisterCostumeService { Context = { partner_idx = Wren, item_idx = again } }).code, ResultCode.LimitReached),
            (_angler.Ask(new ChangeCostumeService { Context = { partner_idx = Wren, item_idx = 7003 } }).code, ResultCode.NotOwned),
            (_angler.Ask(new SellPartnerItemService { Context = { partner_item_idx = again } }).code, ResultCode.NotAllowed),
            // The level before is missing.
            (_angler.Ask(new ReleaseActiveSkillService { Context = { skill_idx = 22 } }).code, ResultCode.NotAllowed),
            // Wren's level is too low.
            (_angler.Ask(new ReleaseAutoSkillService { Context = { skill_idx = 41 } }).code, ResultCode.NotAllowed),
            (_angler.Ask(new ReleaseActiveSkillBuffService { Context = { skill_id = 1, skill_buff_id = 3 } }).code, ResultCode.NotAllowed),
            (_angler.Ask(new CheerUseService { Context = { partner_idx = Wren, cheer_id = 6 } }).code, ResultCode.NotOwned),
            (_angler.Ask(new PartnerFishBowlRewardService { Context = { partner_idx = Wren, fishbowl_id = 1 } }).code, ResultCode.NotAllowed),
            (_angler.Ask(new PartnerNameChangeService { Context = { partner_idx = Wren, change_name = "a;b" } }).code, ResultCode.NameNotAllowed),
        };
        Assert.Equal(asked.Select(ask => ask.Expected), asked.Select(ask => ask.Code));
        // A code doesn't show whether a refused request changed something on its way, so the
        // partners' data is compared as text too.
        Assert.Equal(start, Wire.Write(Partners()));
    }
}

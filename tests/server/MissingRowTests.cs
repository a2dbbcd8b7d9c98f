/*
 * Starts the server again and again on one database while rows of a table come and go, and
 * compares what the player has before, during and after. RestartWithout builds the tables from
 * _text, puts them into _tables and restarts; the base class gets them through Tables. Time often
 * passes while a row is away, since daily work, expiry and payments are what could lose something.
 * The tests hold the server to three rules: what can't be shown is kept, nothing is paid twice,
 * and what couldn't be given is owed.
 */
using Brinecast.Contract;

namespace Brinecast.Tests;

// For a while the tables lack a row, as somebody has misspelt it or taken it out. What players own by that row must be there again when it comes
// back.
public sealed class MissingRowTests : ServerTest
{
    /// <summary>
    /// Where the tables come from. A test that needs the game's own ones changes it before it calls
    /// RestartWithout.
    /// </summary>
    Func<string, string> _text = ServerTables.Text;
    /// <summary>
    /// Set by an initializer, which runs before the constructor of the base class, so Tables has a
    /// value even there.
    /// </summary>
    TableSet _tables = ServerTables.Read();
    protected override TableSet Tables => _tables;

    // A table of the game itself.
    static string Published(string table) => File.ReadAllText(Path.Combine(ContentFolder.Tables, table + ".txt"));

    // Starts the server again without these rows of the table. When none are named, all rows are back.
    void RestartWithout(string table, params int[] rows)
    {
        // The first column is the row's index. An x before it, as in x1002, makes it no number, so
        // the row can't be read. Headings give 0, which therefore must not be asked for.
        string Misspelt(string line) => rows.Contains(int.TryParse(line.Split('\t')[0], out int index) ? index : 0) ? "x" + line : line;
        _tables = TableReader.Read("", path => Path.GetFileNameWithoutExtension(path) is var name && name != table ? _text(name)
            : string.Join('\n', _text(name).Split('\n').Select(Misspelt)));
        // Each row asked for must be reported as one problem. A number that the table doesn't have
        // would fail here instead of letting a test pass for nothing.
        Assert.Equal(rows.Length, _tables.Problems.Count(problem => !problem.IsWholeTable));
        Restart(developer: true);
    }

    // The player's things, partners and missions, but for what changes anyway: the wear of gear and the daily missions.
    List<string> Owned()
    {
        var (lobby, partners) = (Lobby(), _angler.Succeed(new ReadPartnerInfoAllService()));
        foreach (var item in lobby.items) item.durability = 0;
        IEnumerable<object>[] all =
        [
            lobby.items,
            lobby.fishes,
            lobby.gifts,
            lobby.aquariums,
            lobby.missions.Where(mission => !mission.Is(eMissionType.Daily)),
            partners.partner_status,
            partners.partner_inven,
            partners.user_costume,
            partners.user_skill,
            partners.user_cheer,
            partners.user_fishbowl,
            _angler.Succeed(new ReadBoxService()).supply_box,
            _angler.Succeed(new PartnerReadBitingService()).biting_info,
        ];
        // Each thing becomes its type's name and its whole content. A thing that has merely
        // changed therefore counts as missing too, and the sorting makes the order of types fixed.
        return [.. all.SelectMany(kind => kind).Select(thing => $"{thing.GetType().Name} {Wire.Write(thing)}").Order(StringComparer.Ordinal)];
    }

    [Theory]
    [InlineData("Fish", 1, "Aquarium Fish PartnerBitingInfo")]
    [InlineData("FishTank", 2, "Aquarium Fish")]
    [InlineData("Item", 1002, "Item")]
    [InlineData("Item", 5101, "Item")]
    [InlineData("Item", 5801, "SupplyBox")]
    [InlineData("Partner", 70002, "Costume Partner PartnerBitingInfo UserPartnerFishBowl UserPartnerSkill")]
    [InlineData("PartnerItem", 7301, "PartnerInven")]
    [InlineData("MissionStage", 101, "Mission")]
    [InlineData("MissionAchieve", 302, "Mission")]
    [InlineData("MissionGroup", 1, "Mission")]
    public void What_a_row_tells_of_is_away_with_it_and_comes_back_with_it(string table, int row, string lacking)
    {
        Restart(developer: true);
        _angler.Succeed(new CheatService { Context = { level = 30, coin = 9000 } });
        // From here to the rewards the player gets something that hangs on each of the rows named
        // above, as a row that nobody uses would prove nothing.
        foreach (int item in new[] { 1002, 5101, 5801, 5311, 7012 })
            _angler.Succeed(new CheatItemInsertService { Context = { item_idx = item, item_count = 2 } });
        _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = Lobby().items.First(item => item.item_idx == 1002).idx } });
        _angler.Succeed(new AddPartnerService { Context = { item_idx = 7012, partner_idx = 70002 } });
        _angler.Succeed(new ChangePartnerService { Context = { partner_idx = 70002 } });
        // Leaves a catch of the partner under way, which depends on both the fish and the partner.
        _angler.Succeed(new PartnerFishingCastingService { Context = { stage_idx = 501, partner_idx = 70002, hook_multiple = 1 } });
        _angler.Succeed(new BuyAquariumService { Context = { aquarium_idx = 2 } });
        _angler.Succeed(new SwitchingAquariumService { Context = { aquarium_idx = 2 } });
        _angler.Succeed(new MissionAcceptService { Context = { mission_idx = 101 } });
        for (int i = 0; i < 2; i++)
        {
            _angler.Succeed(new CheatBitingFishService { Context = { fish_index = 1, fish_size = 1500, stage_idx = 501 } });
            Land();
            // Puts the catch away, so that the lobby's fish hang on the row of the fish and on
            // that of the tank.
            _angler.Succeed(new CaughtFishPutService());
        }
        _angler.Succeed(new MissionRewardService { Context = { mission_idx = 101 } });
        _angler.Succeed(new MissionRewardService { Context = { mission_idx = 301 } });
        var before = Owned();

        RestartWithout(table, row);
        // A day passes without the row, so the daily work runs over things that it can't look up.
        _clock.Advance(TimeSpan.FromDays(1));
        var meanwhile = Owned();
        // Only the types named may differ. For tank 2 these are the aquarium and the fish in it,
        // and an item or mission that changed as well would show up here.
        Assert.Equal(lacking, string.Join(' ', before.Except(meanwhile).Select(thing => thing.Split(' ')[0]).Distinct()));
        // The game has to stay playable in the meantime, and what is done then must not overwrite
        // what is hidden.
        _angler.Succeed(new CheatService { Context = { hook = 9 } });
        Bite();

        RestartWithout(table);
        // Asks in one direction only: new things may have come, but each old one must be back with
        // the same content.
        Assert.Empty(before.Except(Owned()));
    }

    [Fact]
    public void What_was_chosen_is_chosen_again_in_whatever_order_the_rows_come_back()
    {
        Restart(developer: true);
        _angler.Succeed(new CheatService { Context = { coin = 9000 } });
        _angler.Succeed(new BuyAquariumService { Context = { aquarium_idx = 2 } });
        _angler.Succeed(new SwitchingAquariumService { Context = { aquarium_idx = 2 } });
        // Restarts without these tanks and tells which one is selected; an empty text means none.
        string Chosen(params int[] gone)
        {
            RestartWithout("FishTank", gone);
            return string.Join(' ', Lobby().aquariums.Where(tank => tank.selected).Select(tank => tank.aquarium_idx));
        }
        // The calls run in this order on one database. Tank 1 fills in while 2 is away, but 2 is
        // selected again as soon as its row is back, even after a time in which both were gone.
        Assert.Equal(["", "1", "", "2", "2", "1"], [Chosen(1, 2), Chosen(2), Chosen(1, 2), Chosen(1), Chosen(), Chosen(2)]);
        // This time the player herself chooses tank 1 while 2 is away, so it stays chosen when 2
        // returns.
        _angler.Succeed(new SwitchingAquariumService { Context = { aquarium_idx = 1 } });
        Assert.Equal("1", Chosen());
    }

    [Fact]
    public void Whoever_takes_off_a_rod_while_the_plain_one_is_away_still_has_one_and_gets_the_plain_one_later()
    {
        const int plain = 1001, better = 1002, rod = 1;
        Restart(developer: true);
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = better, item_count = 1 } });
        _angler.Succeed(new ChangeItemService { Context = { user_item_idx_1 = Lobby().items.Single(item => item.item_idx == better).idx } });
        // Single also checks that exactly one rod is worn.
        int Worn() => Lobby().items.Single(item => item.item_type == rod && item.is_equip).item_idx;
        RestartWithout("Item", plain);
        // Taking a rod off means putting on the plain one. That can't be had now, so the better
        // one stays on.
        _angler.Succeed(new ClearItemService { Context = { item_type = rod } });
        Assert.Equal(better, Worn());
        RestartWithout("Item");
        // The wish was remembered: the plain rod is put on when its row returns, without another
        // request.
        Assert.Equal(plain, Worn());
    }

    [Fact]
    public void Each_step_of_an_achievement_is_paid_once_though_its_row_was_away()
    {
        const int first = 32011;
        _text = Published;
        // The first step is there, away for a day and there again, so that the second can be
        // reached before the first is paid.
        foreach (int[] gone in new int[][] { [], [first], [] }) NextDayWithout(gone);
        List<Mission> NextDayWithout(params int[] gone)
        {
            RestartWithout("MissionAchieve", gone);
            _clock.Advance(TimeSpan.FromDays(1));
            return Lobby().missions;
        }
        // Fulfils the step, takes its reward and returns the step that follows, or null if none
        // does.
        int? Pay(int step)
        {
            _angler.Succeed(new CheatMissionClearService { Context = { mission_idx = step } });
            return _angler.Succeed(new MissionRewardService { Context = { mission_idx = step } }).next_mission?.mission_idx;
        }
        Assert.Equal(first + 2, Pay(first + 1));
        NextDayWithout(first + 2);
        // Step two is paid. With the first and third away it is the only one of the three left in
        // the table, and still must not be offered again.
        Assert.DoesNotContain(NextDayWithout(first, first + 2), mission => mission.mission_idx == first + 1);
        RestartWithout("MissionAchieve", first + 2);
        // After the first step the second would follow, but it is paid, and the third is away. So
        // nothing comes next.
        Assert.Null(Pay(first));
    }

    [Fact]
    public void What_the_tables_give_and_lack_comes_by_mail_and_waits_there_for_its_row()
    {
        const int box = 5801, material = 5101;
        Restart(developer: true);
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = box, item_count = 1 } });
        RestartWithout("Item", material);
        // The box can be opened though one of its contents has no row. That one is left out of the
        // reply and, for now, out of the mail.
        var open = _angler.Succeed(new BuyboxRealeaseService { Context = { idx = _angler.Succeed(new ReadBoxService()).supply_box.Single().idx } });
        Assert.DoesNotContain(open.reward_view_items, find => find.index == material);
        Assert.DoesNotContain(Lobby().gifts, gift => gift.item_idx == material);
        // Longer than a mail lasts, and then everything is collected. The hidden gift must neither
        // expire nor be used up by that.
        _clock.Advance(TimeSpan.FromDays(60));
        _angler.Succeed(new GiftReceiveAllItemsService());

        RestartWithout("Item");
        // With the row it shows up as a mail of the right type, and the one piece can be received.
        var gift = Lobby().gifts.Single(gift => gift.item_idx == material);
        Assert.Equal(
            ((int)CV_Enum.eItemType.Material, 1),
            (gift.item_type, _angler.Succeed(new GiftReceiveService { Context = { gift_idx = gift.idx } }).recv_items.Single().count));
    }

    [Fact]
    public void A_bowl_that_the_tables_lacked_when_its_partner_came_is_given_later()
    {
        // The newcomer registers while these rows are away, so her partner comes without a bowl.
        RestartWithout("PartnerFishBowl", 1, 2, 4);
        using var newcomer = new Angler(_server.Address);
        newcomer.Register();
        // A star marks the selected bowl. Bowl 1 is given and selected once its row is back, and
        // stays selected when 2 follows. Row 4 returns as well but gives her nothing.
        Assert.Equal(["", "1*", "1* 2"], [Bowls(1, 2, 4), Bowls(2), Bowls()]);

        string Bowls(params int[] gone)
        {
            RestartWithout("PartnerFishBowl", gone);
            // Each restart may change the address, and this player isn't the one of the base
            // class.
            newcomer.Address = _server.Address;
            return string.Join(' ', newcomer.Succeed(new ReadPartnerInfoAllService()).user_fishbowl
                .Select(bowl => $"{bowl.fish_bowl_id}{(bowl.selected ? "*" : "")}"));
        }
    }

    [Fact]
    public void A_friend_s_ticket_is_not_sold_while_the_tables_lack_her()
    {
        // Returns the code only. The refusal has to come at the order, before anything is paid.
        int Buy() => _angler.Ask(new ShopBuyService { Context = { shop_product_idx = 112 } }).code;
        RestartWithout("Partner", 70002);
        Assert.Equal(ResultCode.NotAllowed, Buy());
        RestartWithout("Partner");
        Assert.Equal(ResultCode.Success, Buy());
    }

    [Theory, InlineData(2, 3), InlineData(4, 5)]
    public void A_box_stays_closed_while_the_tables_lack_what_lies_in_it(params int[] drops)
    {
        Restart(developer: true);
        _angler.Succeed(new CheatItemInsertService { Context = { item_idx = 5801, item_count = 1 } });
        // Looks the box up each time. Single would fail if the refused opening had used it up.
        int Open() =>
            _angler.Ask(new BuyboxRealeaseService { Context = { idx = _angler.Succeed(new ReadBoxService()).supply_box.Single().idx } }).code;
        // Unlike a missing item, which is owed by mail, missing drop rows leave open what the box
        // would give. So it stays closed.
        RestartWithout("ItemDrop", drops);
        Assert.Equal(ResultCode.NotAllowed, Open());
        RestartWithout("ItemDrop");
        Assert.Equal(ResultCode.Success, Open());
    }

    [Fact]
    public void A_paid_package_owes_the_days_that_the_tables_lack()
    {
        const int package = 202;
        // The gifts' counts tell the days apart: 10 is the first day, 20 the second and 30 the
        // third.
        string Sent() => string.Join(' ', Lobby().gifts.Where(gift => gift.title_code == MailTitle.DailyPackage).Select(gift => gift.item_count));
        ShopBuyService.ResponseContext Buy() => _angler.Ask(new ShopBuyService { Context = { shop_product_idx = package } });
        int payment = Buy().user_payment_idx;
        _angler.Succeed(new PaymentValidateService
        {
            Context =
            {
                user_payment_idx = payment,
                receipt = Wire.Write(new StoreReceipt { Store = StoreReceipt.TestStore, TransactionID = "one", Payload = "package" }),
            }
        });
        _angler.Succeed(new PaymentPaidService { Context = { user_payment_idx = payment } });
        Assert.Equal("10", Sent());

        RestartWithout("DailySupplies", 1, 2, 3);
        _clock.Advance(TimeSpan.FromDays(1));
        // Without its rows the package isn't shown as active, but it still counts as running, so a
        // second one is refused.
        Assert.Equal(("10", 0, ResultCode.LimitReached), (Sent(), Lobby().active_ds_prdcts.Count, Buy().code));
        RestartWithout("DailySupplies", 2);
        _clock.Advance(TimeSpan.FromDays(1));
        // Day three is paid on time. Day two is passed over but not forgotten, and is the one day
        // that remains.
        Assert.Equal(("10 30", 1), (Sent(), Lobby().active_ds_prdcts.Single().remain_day));
        _clock.Advance(TimeSpan.FromDays(9));
        // Long after its end the package is no longer shown, though a day is still owed.
        Assert.Equal(("10 30", 0), (Sent(), Lobby().active_ds_prdcts.Count));
        RestartWithout("DailySupplies");
        // The owed day is sent as soon as its row is back. The check after it shows that it is
        // sent only once.
        Assert.Equal("10 30 20", Sent());
        _clock.Advance(TimeSpan.FromDays(9));
        Assert.Equal("10 30 20", Sent());
    }

    [Theory]
    [InlineData("Mastercup", 1, 2, 3)]
    [InlineData("MastercupReward", 11, 21, 31)]
    [InlineData("Fish", 50206, 50306, 50406)]
    public void A_cup_s_prize_waits_for_its_row(string table, params int[] rows)
    {
        _text = Published;
        // Names no rows: it is needed to change to the game's own tables, as the server was
        // started with others.
        RestartWithout(table);
        _angler.Succeed(new CheatService { Context = { level = 12, tier = 2, hook = 500 } });
        // Single expects exactly one cup to be under way at a time. The loop below goes on by half
        // hours until it is one of type 1.
        MasterCupSchedule Cup() => _angler.Succeed(new MastercupInfoService()).mastercup_schedules.Single(cup => cup.status == 1);
        while (Cup().master_cup.mastercup_type != 1) _clock.Advance(TimeSpan.FromMinutes(30));
        int cup = Cup().mts_idx;
        _angler.Succeed(new MastercupJoinService { Context = { mts_idx = cup } });
        _angler.Succeed(new BitingFishService { Context = { ig_type = 2, mts_idx = cup } });
        _clock.Advance(TimeSpan.FromSeconds(85));
        _angler.Succeed(new FishingSuccService { Context = { fish_deal = 1_000_000 } });

        // The rows go away before the cup ends, so it is decided while the prize can't be worked
        // out or given.
        RestartWithout(table, rows);
        _clock.Advance(TimeSpan.FromDays(3));
        Assert.DoesNotContain(Lobby().gifts, gift => gift.title_code == MailTitle.CupWon);
        RestartWithout(table);
        // The result was kept, and both parts of the prize come late but complete, each once.
        Assert.Equal([30, 6], Lobby().gifts.Where(gift => gift.title_code == MailTitle.CupWon).Select(gift => gift.item_count));
    }
}

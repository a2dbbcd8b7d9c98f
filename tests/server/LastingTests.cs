/*
 * Damages, deletes or outdates what the server keeps, starts it again on the same folder and asks
 * whether the player still has what she had. The tests stop the server before they touch its
 * files. Restart comes from the base class, RestartOf names the owner of the installation, and
 * RestartWith swaps one table. The clock is set by hand, so hours, days and years pass at once and
 * can be taken back.
 */
using System.Text;
using Brinecast.Contract;
using Brinecast.Server;

namespace Brinecast.Tests;

// An account has to survive a damaged or lost file, a lost reply, new tables and a clock that was wrong.
public sealed class LastingTests : ServerTest
{
    string DataFile => Path.Combine(_folder, "game.db");

    /// <summary>
    /// With 0.5 the file loses its second half; with 0 it is replaced by 5000 characters that are
    /// no database.
    /// </summary>
    [Theory, InlineData(0.5), InlineData(0)]
    public void A_damaged_file_is_told_and_its_last_good_copy_goes_on(double kept)
    {
        string name = Lobby().player.nickname;
        _server.Dispose();
        if (kept > 0)
            using (var file = File.OpenWrite(DataFile)) file.SetLength((long)(file.Length * kept));
        else File.WriteAllText(DataFile, "Hronk.".PadRight(5000));
        // The server doesn't start on a damaged file. Only after SetAside has put it away under
        // another name does the copy take its place.
        Assert.True(Assert.Throws<StorageException>(() => Restart()).IsDamaged);
        GameServer.SetAside(DataFile);
        Restart();
        Assert.Equal(name, Lobby().player.nickname);
        Assert.Single(Directory.GetFiles(_folder, "*.damaged-*"));
    }

    // After a crash the database's log stays beside its file. It belongs to that file only, and must not be applied to the copy that replaces it.
    [Theory, InlineData("missing"), InlineData("empty")]
    public void A_lost_file_never_costs_its_copy(string loss)
    {
        string name = Lobby().player.nickname;
        // Many writes, so that the log has something in it that could be applied to the wrong
        // file.
        for (int i = 0; i < 60; i++) Fish();
        // The server still has the log open here. Latin1 has one character for each byte, so the
        // bytes come through the string unchanged.
        byte[] log = Encoding.Latin1.GetBytes(ReadOpen(DataFile + "-wal"));
        // The second round shows that the copy isn't used up by the first.
        for (int times = 0; times < 2; times++)
        {
            _server.Dispose();
            // The log is put back after the server has stopped, as closing the database may have
            // removed it. This is how a crash would leave the folder.
            File.WriteAllBytes(DataFile + "-wal", log);
            if (loss == "missing") File.Delete(DataFile);
            else File.WriteAllText(DataFile, "");
            Restart();
            Assert.Equal(name, Lobby().player.nickname);
        }
    }

    [Fact]
    public void A_damaged_copy_does_not_come_back_for_ever()
    {
        Restart();
        _server.Dispose();
        // With the file gone only the copy is left, and that is made unreadable.
        File.Delete(DataFile);
        File.WriteAllText(DataFile + ".copy", "Hronk.".PadRight(5000));
        Assert.True(Assert.Throws<StorageException>(() => Restart()).IsDamaged);
        GameServer.SetAside(DataFile);
        Restart();
        // Neither file nor copy could be read, so the server starts empty and doesn't know the
        // account.
        Assert.Equal(ResultCode.UnknownAccount, _angler.Ask(new GameRunService { Context = { id = _angler.Id } }).code);
    }

    // The account must be gone from the file and its log, from the copy, and from a file that was set aside as damaged.
    [Theory, InlineData(false), InlineData(true)]
    public void A_deleted_account_is_nowhere_on_the_disk(bool hasFriend)
    {
        // The name is looked for in the raw bytes of the files, so it has to be one that nothing
        // else contains.
        const string Name = "Mathilda Q";
        using var friend = new Angler(_server.Address);
        if (hasFriend) friend.Register();
        _angler.Succeed(new NicknameChangeService { Context = { nickname = Name } });
        _server.Dispose();
        // Copied while the server is stopped, so the name is in the file itself and not only in a
        // log.
        File.Copy(DataFile, DataFile + ".damaged-20260501-120000");
        RestartOf(_angler.Id, _angler.Secret!);
        _angler.Address = friend.Address = _server.Address;
        // More writes between the new name and the withdrawal, so that traces of the name may lie
        // in more than one place.
        for (int i = 0; i < 30; i++) Fish();
        _angler.Succeed(new WithdrawAccountService());
        // Read while the server runs, so the log is searched too. The name must be gone at once
        // and not only after a restart.
        Assert.All(Directory.GetFiles(_folder), file => Assert.DoesNotContain(Name, ReadOpen(file)));

        _server.Dispose();
        // The next start has to fall back on the copy, which must not bring the deleted account
        // back.
        File.Delete(DataFile);
        RestartOf("000000000002", "a secret drawn for the second time");
        _angler.Address = friend.Address = _server.Address;
        Assert.Equal(ResultCode.UnknownAccount, _angler.Ask(new GameRunService { Context = { id = _angler.Id } }).code);
        if (hasFriend) friend.Succeed(new GameRunService { Context = { id = friend.Id } });        // the friend's account is still there
    }

    [Fact]
    public void A_file_that_can_not_be_written_is_told()
    {
        // A folder stands where the file should be, so it can't be opened. That isn't damage:
        // IsDamaged stays false, and nothing needs to be set aside.
        string locked = Directory.CreateDirectory(Path.Combine(_folder, "game.db2")).FullName;
        Assert.False(Assert.Throws<StorageException>(() => GameServer.Start(new() { DataFile = locked, Tables = new() })).IsDamaged);
    }

    [Fact]
    public void The_own_installation_gets_its_account_back_whatever_it_has_lost()
    {
        string name = Lobby().player.nickname;
        var (id, secret) = (_angler.Id, "a secret drawn for the second time");
        // Reads id and secret when it is called, so it logs in with whatever they were last set
        // to.
        string LogIn()
        {
            using var owner = new Angler(_server.Address) { Id = id, Secret = secret };
            return owner.Succeed(new GameRunService { Context = { id = id } }).nickname;
        }

        // The id is still known and only the secret is new. The server takes both from its own
        // start options.
        RestartOf(id, secret);
        Assert.Equal(name, LogIn());
        using var friend = new Angler(_server.Address);
        friend.Register();
        (id, secret) = ("000000000002", "a secret drawn for the third time");
        // Now the id is another one as well, and there is a second account to mix it up with. The
        // owner still gets the old account, and the friend keeps hers.
        RestartOf(id, secret);
        Assert.Equal(name, LogIn());
        friend.Address = _server.Address;
        friend.Succeed(new GameRunService { Context = { id = friend.Id } });
    }

    void Fish()
    {
        // Hooks come back with time. Without the hour a long row of catches would run out of them.
        _clock.Advance(TimeSpan.FromHours(1));
        Bite();
        Land();
    }

    /// <summary>
    /// Leaves the address of the player as it was. Whoever goes on with an older Angler has to set
    /// it afterwards.
    /// </summary>
    void RestartOf(string id, string secret)
    {
        _server.Dispose();
        _server = GameServer.Start(new() { DataFile = DataFile, Tables = ServerTables.Read(), Clock = _clock, Owner = (id, secret) });
    }

    [Fact]
    public void Who_has_withdrawn_hears_it_again_when_the_reply_was_lost()
    {
        // The same id is sent twice, as a client does that got no reply. The second answer has to
        // equal the first, though the account is gone by then.
        var request = ("/user/at/wd", "{}", "one-id");
        var first = _angler.Send(request.Item1, request.Item2, request.Item3);
        Assert.Contains("1000", first.Body);
        Assert.Equal(first, _angler.Send(request.Item1, request.Item2, request.Item3));
        // A request with an id of its own isn't a repetition, and the login has ended.
        Assert.Equal(ResultCode.LoginExpired, _angler.Ask(new LobbyService()).code);
    }

    [Fact]
    public void Newer_tables_take_no_level_away_and_give_the_ones_that_are_reached()
    {
        for (int i = 0; i < 10; i++)
        {
            Bite();
            Land();
        }
        Assert.Equal((2, 100), (Lobby().player.level, Lobby().player.exp));
        // With 500 for each level, 100 would be level 1 only. The level stays at 2, and the
        // experience is raised to the 500 at which level 2 now begins.
        RestartWith("CharacterInfo", "Index=1..50 Level=1..50 Exp=500 TotalExp=sum(Exp) MaxFishingHook=20");
        Assert.Equal((2, 500), (Lobby().player.level, Lobby().player.exp));
        // With 50 for each level, 500 fills ten levels, so the player is at level 11.
        RestartWith("CharacterInfo", "Index=1..50 Level=1..50 Exp=50 TotalExp=sum(Exp) MaxFishingHook=20");
        Assert.Equal((11, 500), (Lobby().player.level, Lobby().player.exp));
    }

    // One of the missions counts fish, the other asks how many partners there are.
    [Fact]
    public void Whoever_has_done_what_newer_tables_ask_of_a_mission_is_paid_for_it()
    {
        int[] States() => [.. Lobby().missions.Where(mission => mission.mission_idx is 301 or 303).Select(mission => mission.state)];
        Fish();
        Assert.Equal([(int)eMissionStatus.Progress, (int)eMissionStatus.Progress], States());
        // One fish and one partner are enough now. Both missions are done without the player doing
        // anything more.
        RestartWith("MissionAchieve", "all TargetCount=1 SequenceValue=1\nIndex=301 GroupIndex=1\nIndex=303 GroupIndex=4");
        Assert.Equal([(int)eMissionStatus.Reward, (int)eMissionStatus.Reward], States());
    }

    /// <summary>
    /// Replaces one table by what the source describes and leaves the others as they were. The
    /// database and the clock go on, so only the table can make a difference.
    /// </summary>
    void RestartWith(string changed, string source)
    {
        _server.Dispose();
        var tables = TableReader.Read("", path => Path.GetFileNameWithoutExtension(path) is var table && table == changed
            ? Content.TableSource.Generate(table, source)
            : ServerTables.Text(table));
        _server = GameServer.Start(new() { DataFile = DataFile, Tables = tables, Clock = _clock });
        _angler.Address = _server.Address;
    }

    [Fact]
    public void Nothing_is_lost_to_a_clock_that_was_years_ahead()
    {
        Restart(developer: true);
        _angler.Succeed(new CheatService { Context = { level = 30, grade = 2 } });
        int Points() => _angler.Succeed(new RankingSeasonInfoService()).player_rank.score;
        Fish();
        int points = Points();
        Assert.True(points > 0);
        // Whatever is done from here on is stored with a time more than eight years ahead.
        _clock.Advance(TimeSpan.FromDays(3000));
        Fish();
        int payment = _angler.Succeed(new ShopBuyService { Context = { shop_product_idx = 202 } }).user_payment_idx;
        string receipt = Wire.Write(new StoreReceipt { Store = StoreReceipt.TestStore, TransactionID = "one", Payload = "package" });
        _angler.Succeed(new PaymentValidateService { Context = { user_payment_idx = payment, receipt = receipt } });
        _angler.Succeed(new PaymentPaidService { Context = { user_payment_idx = payment } });
        _angler.Succeed(new PartnerFishingCastingService { Context = { stage_idx = 501, partner_idx = 70001, hook_multiple = 1 } });
        _angler.Succeed(new UserAdvertiseRewardService());
        _angler.Succeed(new ReadGradeItemService());

        // Back to the true time. Each thing begun above must now neither wait for those years to
        // pass nor have spoilt what was there before.
        _clock.Advance(TimeSpan.FromDays(-3000));
        Assert.Equal(points, Points());
        // A mail sent in the wrong years would otherwise stay for years. It may last 30 days from
        // now at most.
        Assert.DoesNotContain(Lobby().gifts, mail => WireTime.Read(mail.exp_time) > _clock.GetUtcNow().DateTime.AddDays(30));
        int Sent() => Lobby().gifts.Count(gift => gift.title_code == MailTitle.DailyPackage);
        Assert.Equal(1, Sent());
        // The package goes on with its second day, counted from the corrected time.
        _clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(2, Sent());
        // Already taken under the wrong clock, the reward can be had again a day later.
        _angler.Succeed(new UserAdvertiseRewardService());
        Assert.True(WireTime.Read(_angler.Succeed(new ReadGradeItemService()).time) <= _clock.GetUtcNow().DateTime.AddDays(1));
        // The partner's catch was begun in the future and is ready to be sold all the same.
        _angler.Succeed(new PartnerSellCaughtFishService
        {
            Context = { idx = _angler.Succeed(new PartnerReadBitingService()).biting_info.Single().idx }
        });
    }

    [Fact]
    public void A_world_record_comes_back_when_whoever_beat_it_has_left()
    {
        Restart(developer: true);
        using var guest = new Angler(_angler.Address);
        guest.Register();
        // Lands a fish of exactly this length and returns the record that holds afterwards,
        // whoever's it is.
        int Record(Angler angler, int length)
        {
            angler.Succeed(new CheatBitingFishService { Context = { fish_index = 1, fish_size = length, stage_idx = 501 } });
            return angler.Succeed(new FishingSuccService()).world_record.fish_length;
        }

        // The calls run from left to right: 3000 is set, 3500 beats it, and 1500 changes nothing.
        Assert.Equal([3000, 3500, 3500], [Record(_angler, 3000), Record(guest, 3500), Record(_angler, 1500)]);
        guest.Succeed(new WithdrawAccountService());
        // The small fish is only a way to ask. The record falls back to the player's own 3000.
        Assert.Equal(3000, Record(_angler, 1500));
    }

    [Fact]
    public void A_world_record_tells_of_its_holder_as_she_is_now()
    {
        // The language serves as a mark by which the record's holder is recognised below.
        _angler.Succeed(new GameRunService { Context = { id = _angler.Id, lang = "de" } });
        string lang;
        do                                                           // until the player's fish beats the record of a villager
        {
            Bite();
            lang = Land().world_record.lang;
            _clock.Advance(TimeSpan.FromHours(1));                   // another hook
        }
        while (lang != "de");
        _angler.Succeed(new NicknameChangeService { Context = { nickname = "Mathilda" } });
        _angler.Succeed(new GameRunService { Context = { id = _angler.Id, lang = "fr" } });
        Lobby();
        // Single fails if the record still has the language of the day it was set, or if more than
        // one record here has the new one.
        var record = _angler.Succeed(new StageSelectService()).stage_extras[0].fish_wrps.Single(fish => fish.world_record.lang == "fr").world_record;
        Assert.Equal(("Mathilda", "fr"), (record.nickname, record.lang));
    }
}

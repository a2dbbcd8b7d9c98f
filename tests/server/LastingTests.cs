using Brinecast.Contract;
using Brinecast.Server;

namespace Brinecast.Tests;

// What a disk, a lost file or a lost reply may do to an account.
public sealed class LastingTests : ServerTest
{
    string DataFile => Path.Combine(_folder, "game.db");

    [Theory, InlineData(0.5), InlineData(0)]
    public void A_damaged_file_is_told_and_its_last_good_copy_goes_on(double kept)
    {
        var name = Lobby().player.nickname;
        Restart();                                                   // each start copies
        _server.Dispose();
        if (kept > 0)
            using (var file = File.OpenWrite(DataFile)) file.SetLength((long)(file.Length * kept));
        else File.WriteAllText(DataFile, "Hronk.".PadRight(5000));
        Assert.True(Assert.Throws<StorageException>(() => Restart()).IsDamaged);
        GameServer.SetAside(DataFile);
        Restart();
        Assert.Equal(name, Lobby().player.nickname);
        Assert.Single(Directory.GetFiles(_folder, "*.damaged-*"));
    }

    [Fact]
    public void A_file_that_can_not_be_written_is_told()
    {
        var locked = Directory.CreateDirectory(Path.Combine(_folder, "game.db2")).FullName;
        Assert.False(Assert.Throws<StorageException>(() => GameServer.Start(new() { DataFile = locked, Tables = new() })).IsDamaged);
    }

    [Fact]
    public void The_own_installation_gets_its_account_back_whatever_it_has_lost()
    {
        var name = Lobby().player.nickname;
        var (id, secret) = (_angler.Id, "a secret drawn for the second time");
        string LogIn()
        {
            using var owner = new Angler(_server.Address) { Id = id, Secret = secret };
            return owner.Succeed(new GameRunService { Context = { id = id } }).nickname;
        }

        RestartOf(id, secret);
        Assert.Equal(name, LogIn());
        using var friend = new Angler(_server.Address);
        friend.Register();
        (id, secret) = ("000000000002", "a secret drawn for the third time");
        RestartOf(id, secret);
        Assert.Equal(name, LogIn());
        friend.Address = _server.Address;
        friend.Succeed(new GameRunService { Context = { id = friend.Id } });
    }

    void RestartOf(string id, string secret)
    {
        _server.Dispose();
        _server = GameServer.Start(new() { DataFile = DataFile, Tables = ServerTables.Read(), Clock = _clock, Owner = (id, secret) });
    }

    [Fact]
    public void Who_has_withdrawn_hears_it_again_when_the_reply_was_lost()
    {
        var request = ("/user/at/wd", "{}", "one-id");
        var first = _angler.Send(request.Item1, request.Item2, request.Item3);
        Assert.Contains("1000", first.Body);
        Assert.Equal(first, _angler.Send(request.Item1, request.Item2, request.Item3));
        Assert.Equal(ResultCode.LoginExpired, _angler.Ask(new LobbyService()).code);
    }

    [Fact]
    public void Nobody_loses_a_level_to_newer_tables()
    {
        for (int i = 0; i < 10; i++)
        {
            _angler.Succeed(new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } });
            _angler.Succeed(new FishingSuccService());
        }
        Assert.Equal((2, 100), (Lobby().player.level, Lobby().player.exp));
        _server.Dispose();
        var harder = TableReader.Read("", path => Path.GetFileNameWithoutExtension(path) is var table && table == "CharacterInfo"
            ? Content.TableSource.Generate(table, "Index=1..50 Level=1..50 Exp=500 TotalExp=sum(Exp) MaxFishingHook=20") : ServerTables.Text(table));
        _server = GameServer.Start(new() { DataFile = DataFile, Tables = harder, Clock = _clock });
        _angler.Address = _server.Address;
        Assert.Equal((2, 500), (Lobby().player.level, Lobby().player.exp));
    }

    [Fact]
    public void A_world_record_tells_of_its_holder_as_she_is_now()
    {
        _angler.Succeed(new GameRunService { Context = { id = _angler.Id, lang = "de" } });
        string lang;
        do                                                           // until she beats the villagers
        {
            _angler.Succeed(new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } });
            lang = _angler.Succeed(new FishingSuccService()).world_record.lang;
            _clock.Advance(TimeSpan.FromHours(1));                   // another hook
        }
        while (lang != "de");
        _angler.Succeed(new NicknameChangeService { Context = { nickname = "Mathilda" } });
        _angler.Succeed(new GameRunService { Context = { id = _angler.Id, lang = "fr" } });
        Lobby();
        var record = _angler.Succeed(new StageSelectService()).stage_extras[0].fish_wrps.Single(fish => fish.world_record.lang == "fr").world_record;
        Assert.Equal(("Mathilda", "fr"), (record.nickname, record.lang));
    }
}

using System.Text;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// For tests of the server alone: one player, who asks it without a client.
public abstract class ServerTest : IDisposable
{
    static readonly TableSet Small = ServerTables.Read();

    protected virtual TableSet Tables => Small;

    protected readonly string _folder = Directory.CreateTempSubdirectory("brinecast").FullName;
    protected readonly GameClock _clock = new(new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));
    protected GameServer _server;
    private protected readonly Angler _angler;

    protected ServerTest()
    {
        _server = Start();
        _angler = new(_server.Address);
        _angler.Register();
    }

    GameServer Start(bool developer = false, bool opensAllContents = false) =>
        GameServer.Start(new()
        {
            DataFile = Path.Combine(_folder, "game.db"), Tables = Tables, Clock = _clock, Seed = 1, Developer = developer,
            Build = new() { BundleCode = 0, OpensAllContents = opensAllContents }
        });

    protected void Restart(bool developer = false, bool opensAllContents = false)
    {
        _server.Dispose();
        _server = Start(developer, opensAllContents);
        _angler.Address = _server.Address;
    }

    /// <summary>
    /// Reads a file of the running server, one letter for each byte. On Windows that works only if the server may go on writing meanwhile.
    /// </summary>
    protected static string ReadOpen(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return new StreamReader(file, Encoding.Latin1, detectEncodingFromByteOrderMarks: false).ReadToEnd();
    }

    public void Dispose()
    {
        _angler.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, true);
    }

    protected string In(int minutes) => WireTime.Write(_clock.GetUtcNow().DateTime.AddMinutes(minutes));
    private protected LobbyService.ResponseContext Lobby() => _angler.Succeed(new LobbyService());

    /// <summary>Casts in the first water until a fish bites. With a radar, a predator may come.</summary>
    private protected BitingFishService.ResponseContext Bite(int radar = 0, int type = 0) =>
        _angler.Succeed(new BitingFishService { Context = { ig_type = 1, stage_idx = 501, radar_use = radar, radar_type = type } });

    private protected FishingSuccService.ResponseContext Land() => _angler.Succeed(new FishingSuccService());

    /// <summary>What a mission of the player has counted so far.</summary>
    private protected int Counted(int mission) => Lobby().missions.Find(one => one.mission_idx == mission)!.count;
}

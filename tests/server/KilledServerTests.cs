/*
 * Keeps its own account of coins, corals, hooks, fish and bag while it plays 200 random turns, and
 * compares it with the lobby at the end. Do sends each request, now and then sets off a delayed
 * Kill, and calls Start when the connection breaks. The database and the tables stay in the
 * folder, so each new process goes on from what the last one had stored. Kill can come from a
 * delayed task or from the test itself, so it takes a lock.
 */
using System.Diagnostics;
using Brinecast.Contract;

namespace Brinecast.Tests;

// The server's process is killed again and again while a player buys and fishes. The player sends each request that wasn't answered once more, as
// the client does.
public sealed class KilledServerTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("brinecast").FullName;
    readonly Random _random = new(7);
    /// <summary>
    /// The address is empty until Start has read it from the server's output.
    /// </summary>
    readonly Angler _angler = new("");
    Process? _server;
    int _kills, _asked;

    [Fact]
    public void Nothing_is_lost_or_doubled()
    {
        ServerTables.Write(Path.Combine(_folder, "tables"));
        Start();
        _angler.Register();
        Do(new CheatService { Context = { coin = 1_000_000, hook = 1000, coral = 1_000_000 } });
        var start = Do(new LobbyService());

        // Counting starts after the cheat. A change is booked here only once its request was
        // answered, so a lost or doubled one shows at the end.
        var (coins, corals, hooks, kept, extensions) = (start.player.coin, start.player.coral, start.player.hook, 0, 0);
        for (int i = 0; i < 200; i++)
        {
            switch (_random.Next(5))
            {
                // From the third time on this turn falls to the default and catches a fish. The
                // two extensions cost 100 and 150 coins.
                case 0 when extensions < 2:
                    Do(new ExtendBagService());
                    coins -= 100 + 50 * extensions;
                    extensions++;
                    break;
                case 1:
                    Do(new NicknameChangeService { Context = { nickname = $"Angler {i}" } });
                    // The first name is booked as well, which the final check makes up for with
                    // its 10 corals.
                    corals -= 10;
                    break;
                case 2:
                    Bite();
                    // The lost fish has used up its hook. Trying again costs 20 coins, and the
                    // bite after it takes a second hook.
                    Do(new FishingFailService { Context = { remain_hp = 5 } });
                    Do(new RetryFishingService { Context = { stage_idx = 501 } });
                    coins -= 20;
                    Bite();
                    Land();
                    break;
                case 3:
                    int payment = Do(new ShopBuyService { Context = { shop_product_idx = 201 } }).user_payment_idx;
                    string receipt = Wire.Write(new StoreReceipt
                    {
                        Store = StoreReceipt.TestStore, TransactionID = $"purchase {i}", Payload = "coral"
                    });
                    Do(new PaymentValidateService { Context = { user_payment_idx = payment, receipt = receipt } });
                    Do(new PaymentPaidService { Context = { user_payment_idx = payment } });
                    corals += 100;
                    break;
                default:
                    Bite();
                    Land();
                    break;
            }
        }

        void Bite()
        {
            Do(new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } });
            hooks--;
        }

        void Land()
        {
            int coin = Do(new FishingSuccService()).after_landing.coin;
            // Two fish are kept and add no coins; once there are two, putting isn't asked for any
            // more. The others are sold for the price that the landing named.
            if (kept < 2 && Do(new CaughtFishPutService()).fish != null) kept++;
            else
            {
                Do(new CaughtFishSellService());
                coins += coin;
            }
        }

        // A last kill, so that the lobby is answered from the disk and not from the memory of the
        // running server.
        Kill();
        var end = Do(new LobbyService());
        // Without enough kills the sums would hold and prove nothing.
        Assert.True(_kills > 3, $"only {_kills} kills");
        Assert.Equal((coins, corals + 10, hooks), (end.player.coin, end.player.coral, end.player.hook));      // the first new name is free
        Assert.Equal((kept, 30 + 5 * extensions), (end.fishes.Count, end.player.bag_size));
        Assert.Equal(
            start.items.Select(item => (item.idx, item.item_idx, item.count)),
            end.items.Select(item => (item.idx, item.item_idx, item.count)));
    }

    TResponse Do<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        // Drawn once, outside the loop: the repeated request carries the same id, by which the
        // server can tell that it has done it already.
        string id = Guid.NewGuid().ToString();
        // At every 150th request the server is killed, at about the time at which it answers.
        if (++_asked % 150 == 0) Task.Delay(TimeSpan.FromMilliseconds(_random.NextDouble() * 3)).ContinueWith(_ => Kill());
        while (true)
        {
            try { return _angler.Succeed(service, id); }
            catch (HttpRequestException) { Start(); }
        }
    }

    void Start()
    {
        Kill();
        string[] arguments =
        [
            Path.Combine(AppContext.BaseDirectory, "Brinecast.Server.dll"),
            "--data", Path.Combine(_folder, "game.db"),
            "--tables", Path.Combine(_folder, "tables"),
            "--developer",
        ];
        _server = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // Reads all that the server reports of its small tables, or it would wait for a reader.
        _server.BeginErrorReadLine();
        // Waits for the first line of output, which is the address. The port may be another after
        // each start.
        _angler.Address = _server.StandardOutput.ReadLine()!;
    }

    void Kill()
    {
        // The delayed kill and the test may come here together. Whoever is second finds null, so a
        // process is counted once.
        lock (_random)
        {
            if (_server == null) return;
            _server.Kill();
            // The process must be gone before another opens the database or the folder is deleted.
            _server.WaitForExit();
            _server.Dispose();
            _server = null;
            _kills++;
        }
    }

    public void Dispose()
    {
        Kill();
        _angler.Dispose();
        Directory.Delete(_folder, true);
    }
}

/*
 * Measures two kinds of request against a server of its own, whose database lies in a fresh
 * temporary folder. A Caller first fills its account through cheat requests, outside the measured
 * time. Then Median times the renames, and after them the lobby. A refused request makes Ask
 * throw, which ends the run without a result.
 */
using System.Diagnostics;
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>How fast the server answers a player who has collected a lot, over HTTP and with everything written to disk.</summary>
public static class Benchmark
{
    const int Rounds = 300;

    public static (double Purchase, double Lobby) MedianMilliseconds(TableSet tables)
    {
        string folder = Directory.CreateTempSubdirectory("brinecast").FullName;
        try
        {
            // Both are disposed on leaving the try block, the player first, so the server is gone
            // before the folder is deleted.
            using var server = GameServer.Start(new() { DataFile = Path.Combine(folder, "bench.db"), Tables = tables, Developer = true });
            using var player = new Caller(server);
            player.Ask(new CheatService { Context = { coral = int.MaxValue, material = 99 } });
            foreach (var item in tables.Item.Where(item => item.ItemType != 0).Take(100))
                player.Ask(new CheatItemInsertService { Context = { item_idx = item.Index, item_count = 5 } });
            foreach (var item in tables.PartnerItem.Take(200))
                player.Ask(new CheatItemInsertService { Context = { item_idx = item.Index, item_count = 3 } });

            // The lambda shares this counter across rounds, giving Angler 0 to Angler 299.
            int names = 0;                               // a new nickname is a purchase that can be made again and again
            return (Median(() => player.Ask(new NicknameChangeService { Context = { nickname = $"Angler {names++}" } })),
                Median(() => player.Ask(new LobbyService())));
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    static double Median(Action action)
    {
        double[] times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // With 300 rounds this is index 150, the upper of the two middle times; a few slow first
        // rounds hardly move it.
        return times.Order().ElementAt(Rounds / 2);
    }
}

using System.Diagnostics;
using Brinecast.Contract;

namespace Brinecast.Server;

// How fast the server answers a player who has collected a lot, over HTTP and with everything written to disk.
public static class Benchmark
{
    const int Rounds = 300;

    public static (double Purchase, double Lobby) MedianMilliseconds(TableSet tables)
    {
        var folder = Directory.CreateTempSubdirectory("brinecast").FullName;
        try
        {
            using var server = GameServer.Start(new() { DataFile = Path.Combine(folder, "bench.db"), Tables = tables, Developer = true });
            using var http = new HttpClient { BaseAddress = new(server.Address) };
            http.DefaultRequestHeaders.Add(WireHeader.InstallSecret, Secrets.New());
            var token = Ask(http, new NewAccountService { Context = { id = "BENCHMARK", nickname = NameRules.FirstNickname } });
            http.DefaultRequestHeaders.Add(WireHeader.FFT, token);
            Ask(http, new CheatService { Context = { coral = int.MaxValue, material = 99 } });
            foreach (var item in tables.Item.Where(item => item.ItemType != 0).Take(100)) Ask(http, new CheatItemInsertService { Context = { item_idx = item.Index, item_count = 5 } });
            foreach (var item in tables.PartnerItem.Take(200)) Ask(http, new CheatItemInsertService { Context = { item_idx = item.Index, item_count = 3 } });

            var names = 0;
            return (Median(() => Ask(http, new NicknameChangeService { Context = { nickname = $"Angler {names++}" } })), Median(() => Ask(http, new LobbyService())));
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    static double Median(Action action)
    {
        var times = new double[Rounds];
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Order().ElementAt(Rounds / 2);
    }

    static string? Ask<TRequest, TResponse>(HttpClient http, ProtocolService<TRequest, TResponse> service) where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, service.Url) { Content = new StringContent(Wire.Write(service.Context)) };
        request.Headers.Add(WireHeader.RequestId, Guid.NewGuid().ToString());
        using var reply = http.Send(request);
        using var text = new StreamReader(reply.Content.ReadAsStream());
        if (Wire.Read<TResponse>(text.ReadToEnd()) is not { code: ResultCode.Success }) throw new InvalidOperationException($"{service.Url} failed.");
        return reply.Headers.TryGetValues(WireHeader.FFT, out var token) ? token.First() : null;
    }
}

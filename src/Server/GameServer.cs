using System.Net;
using Brinecast.Contract;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Brinecast.Server;

public sealed record GameServerOptions
{
    public required string DataFile { get; init; }           // the SQLite file with all accounts
    public required TableSet Tables { get; init; }
    public int Port { get; init; }                           // 0: any free one
    public bool Developer { get; init; }                     // answers the paths under /cheat
    public int? Seed { get; init; }                          // makes the same fish bite each time
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    // Base64 texts, both or none. With them all bodies travel enciphered, and the client needs the same.
    public string? CryptoKey { get; init; }
    public string? CryptoIV { get; init; }
}

// The game server for this machine: it listens on the loopback address only.
public sealed class GameServer : IDisposable
{
    const int LongestRequest = 1 << 20;

    readonly GameServerOptions _options;
    readonly Store _store;
    readonly Game _game;
    readonly WebApplication _web;

    public string Address { get; }                           // "http://127.0.0.1:12345"

    public static GameServer Start(GameServerOptions options) => new(options);

    GameServer(GameServerOptions options)
    {
        _options = options;
        _store = new(options.DataFile);
        _game = new(_store, options);

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, options.Port);
            kestrel.Limits.MaxRequestBodySize = LongestRequest;
            kestrel.AddServerHeader = false;
        });
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        _web = builder.Build();
        _web.Run(Answer);
        try { Wait(() => _web.StartAsync()); }
        catch
        {
            _store.Dispose();
            throw;
        }
        Address = _web.Services.GetRequiredService<Microsoft.AspNetCore.Hosting.Server.IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();
        _game.Address = new(Address);
    }

    async Task Answer(HttpContext http)
    {
        using var reader = new StreamReader(http.Request.Body);
        var body = await reader.ReadToEndAsync();
        var isSecret = _options is { CryptoKey: not null, CryptoIV: not null };
        if (isSecret) body = AES.Decode(body, _options.CryptoIV!, _options.CryptoKey!);

        Reply? reply;
        try { reply = http.Request.Method == HttpMethods.Post ? _game.Answer(http.Request.Path, name => http.Request.Headers[name], body) : null; }
        catch (Exception e)
        {
            Console.Error.WriteLine($"{http.Request.Path} failed: {e}");
            http.Response.StatusCode = StatusCodes.Status500InternalServerError;
            return;
        }
        if (reply == null)
        {
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        foreach (var (name, value) in reply.Headers) http.Response.Headers[name] = value;
        http.Response.ContentType = "application/json";
        await http.Response.WriteAsync(isSecret ? AES.Encode(reply.Body, _options.CryptoIV!, _options.CryptoKey!) : reply.Body);
    }

    // Elsewhere than on the caller's thread, which may be the game's and get its own continuations only between two steps.
    static void Wait(Func<Task> work) => Task.Run(work).GetAwaiter().GetResult();

    public void Dispose()
    {
        Wait(() => _web.StopAsync());
        ((IDisposable)_web).Dispose();
        _store.Dispose();
    }

    // The usual one would keep Ctrl+C and the system's wish to end from the program around the server.
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}

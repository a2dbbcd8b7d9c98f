using System.Net;
using Brinecast.Contract;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Brinecast.Server;

public sealed record GameServerOptions
{
    public required string DataFile { get; init; }           // the SQLite file with all accounts
    public required TableSet Tables { get; init; }
    public (string Id, string Secret)? Owner { get; init; }  // the installation that this server is part of
    public string? TablesFolder { get; init; }               // if given, games can fetch its tables, and the texts and pictures beside it
    public int Port { get; init; }                           // 0: any free one
    public bool Developer { get; init; }                     // answers the paths under /cheat
    public bool SkipsTutorial { get; init; }                 // for tools and tests: new players have it behind them
    public int LongestTrip { get; init; } = int.MaxValue;    // the most seconds that a partner fishes alone, for trying it out
    public int? Seed { get; init; }                          // makes the same fish bite each time
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public CV_ProjectInformation Build { get; init; } = new() { BundleCode = 0 };      // games with a lower BundleCode are too old for this server
}

/// <summary>The game server for this machine: it listens on the loopback address only.</summary>
public sealed class GameServer : IDisposable
{
    public const string Host = "http://127.0.0.1";
    const int LongestRequest = 1 << 20;

    readonly GameServerOptions _options;
    readonly Store _store;
    readonly Game _game;
    readonly UpdateShelf? _updates;
    readonly WebApplication _web;

    public string Address { get; }                           // "http://127.0.0.1:12345"

    /// <summary>Throws a StorageException when the data file can't be used.</summary>
    public static GameServer Start(GameServerOptions options) => new(options);

    /// <summary>Keeps a damaged data file under another name. The next start then goes on with its last good copy, or from nothing.</summary>
    public static void SetAside(string dataFile) => StoreFile.SetAside(dataFile);

    GameServer(GameServerOptions options)
    {
        _options = options;
        _updates = options.TablesFolder is { } tables ? new(tables) : null;
        _store = new(options.DataFile);
        try
        {
            if (options.Owner is { } owner) _store.TakeBack(owner.Id, Secrets.Hash(owner.Secret));
            _game = new(_store, options, _updates?.Version ?? "");
            _web = Listen();
        }
        catch
        {
            _store.Dispose();
            throw;
        }
        Address = _web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();
    }

    WebApplication Listen()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, _options.Port);
            kestrel.Limits.MaxRequestBodySize = LongestRequest;
            kestrel.AddServerHeader = false;
        });
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var web = builder.Build();
        web.Run(Answer);
        Wait(() => web.StartAsync());
        return web;
    }

    async Task Answer(HttpContext http)
    {
        if (http.Request.Method == HttpMethods.Get && _updates?.Find(http.Request.Path) is { } file)
        {
            await http.Response.Body.WriteAsync(file);
            return;
        }
        using var reader = new StreamReader(http.Request.Body);
        string body = await reader.ReadToEndAsync();
        var build = _options.Build;
        if (build.IsEncrypt) body = AES.Decode(body, build.CryptoIV, build.CryptoKey);

        Reply? reply;
        try
        {
            reply = http.Request.Method == HttpMethods.Post
                ? _game.Answer(http.Connection.LocalPort, http.Request.Path, name => http.Request.Headers[name], body)
                : null;
        }
        catch (Exception e)
        {
            ServerLog.Write($"{http.Request.Path} failed: {e}");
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
        await http.Response.WriteAsync(build.IsEncrypt ? AES.Encode(reply.Body, build.CryptoIV, build.CryptoKey) : reply.Body);
    }

    // Runs the work on another thread, and waits for it. On the game's own thread, which may be the caller's, the work would never end: there, what
    // follows an await only runs between two frames.
    static void Wait(Func<Task> work) => Task.Run(work).GetAwaiter().GetResult();

    public void Dispose()
    {
        Wait(() => _web.StopAsync());
        ((IDisposable)_web).Dispose();
        _store.Dispose();
    }

    // The usual lifetime catches Ctrl+C and the system's signal to end, which the program around the server has to get.
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}

/*
 * Starts the game's server in the background once and gives its address to whoever asks. Calls
 * share one task, so the first successful start decides the installation and secret.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Desktop;

/// <summary>The server that runs inside the game, with the account of this profile.</summary>
sealed class LocalServer(World world, bool isDeveloper, bool skipsTutorial, int longestTrip, int? seed) : OwnServer, IDisposable
{
    /// <summary>
    /// The world must hold its Profile before this object is made.
    /// </summary>
    readonly string _file = world.Find<Profile>()!.PathOf("server.db");
    Task<GameServer>? _server;

    public override async Task<string> Start(string installation, string secret)
    {
        // A failed start is replaced, so calling again tries again; a running or finished one is
        // reused.
        if (_server is null or { IsFaulted: true })
            _server = Task.Run(() => GameServer.Start(new()
            {
                DataFile = _file,
                Tables = TableReader.ReadFolder(ContentFolder.Tables),
                Clock = world.Clock,
                Developer = isDeveloper,
                SkipsTutorial = skipsTutorial,
                LongestTrip = longestTrip,
                Seed = seed,
                Owner = (installation, secret),
                Build = CV_ProjectInformation.Load(),
            }));
        return (await _server).Address;
    }

    protected override void SetDamagedAside() => GameServer.SetAside(_file);

    public void Dispose()
    {
        // Waits for a start still under way, so that its server is disposed too.
        try { _server?.GetAwaiter().GetResult().Dispose(); }
        catch (Exception) when (_server!.IsFaulted) { }              // it didn't start, and the player was told
    }
}

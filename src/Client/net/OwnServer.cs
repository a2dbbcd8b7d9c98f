using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The server inside the game. The program that runs the game provides it, unless the player chose another server.</summary>
public abstract class OwnServer
{
    /// <summary>
    /// Starts the server and returns its address. Fails with a StorageException when the player's progress can't be kept; the next call then tries
    /// again.
    /// </summary>
    public abstract Task<string> Start(string installation, string secret);

    /// <summary>Puts damaged progress aside, so that the next start goes on from the last good copy, or from nothing when there is none.</summary>
    protected abstract void SetDamagedAside();

    /// <summary>
    /// Makes sure that the installation has its id, and starts the server inside the game, if there is one. Wait for it before the first request.
    /// </summary>
    public static async Task Prepare(bool isDamaged = false)
    {
        using var _ = World.Current.HoldTime();
        string secret = CV_SystemInformation.GetInstallSecret();
        if (World.Current.Find<OwnServer>() is not { } server) return;
        if (isDamaged) server.SetDamagedAside();
        Array.Fill(NetworkService.Instance._serverUrl, await server.Start(CV_SystemInformation.USER_ID, secret));
    }
}

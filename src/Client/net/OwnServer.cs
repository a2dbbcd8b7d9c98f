using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The server inside the game. The program around the game has it, unless the player named another one.</summary>
public abstract class OwnServer
{
    /// <summary>Gives its address. It fails with a StorageException when the player's progress can't be kept; the next call then tries again.</summary>
    public abstract Task<string> Start(string installation, string secret);

    /// <summary>Makes way for a new start on the last good copy, or on nothing.</summary>
    protected abstract void SetDamagedAside();

    /// <summary>All that has to be there before anything is asked of a server.</summary>
    public static async Task Prepare(bool isDamaged = false)
    {
        using var _ = World.Current.HoldTime();
        string secret = CV_SystemInformation.GetInstallSecret();
        if (World.Current.Find<OwnServer>() is not { } server) return;
        if (isDamaged) server.SetDamagedAside();
        Array.Fill(NetworkService.Instance._serverUrl, await server.Start(CV_SystemInformation.USER_ID, secret));
    }
}

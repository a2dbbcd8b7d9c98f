using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>A request of somebody who is not logged in.</summary>
sealed class Door(Store store, GameServerOptions options, string contentVersion, int port, DateTime now, Random random, string? secret)
{
    public Store Store => store;
    public TableSet Tables => options.Tables;
    public bool SkipsTutorial => options.SkipsTutorial;
    public string? Secret => secret;
    public string Host => GameServer.Host;
    public int Port => port;
    public string UpdateAddress => options.TablesFolder == null ? "" : $"{Host}:{Port}{UpdateShelf.Path}";

    /// <summary>Refuses a client that is too old to understand all that this server tells.</summary>
    public void NeedVersion(int code)
    {
        if (code < options.Build.BundleCode) throw new Refusal(ResultCode.UpdateNeeded, "This version of the game is too old.");
    }

    /// <summary>The visit of a player who has no account yet.</summary>
    public Visit FirstVisit() => new(0, new Account(), store, options.Tables, now, random);

    /// <summary>Null until somebody is let in. It goes out with the reply, and tells whose the client's further requests are.</summary>
    public string? Token { get; private set; }

    /// <summary>Logs the player in, by a new token. It begins with the version of the content that the game has just fetched.</summary>
    public void LetIn(long account)
    {
        Token = contentVersion + Secrets.New();
        store.SetToken(account, Secrets.Hash(Token));
    }
}

using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>A request of somebody who is not logged in.</summary>
sealed class Door(Store store, GameServerOptions options, int port, DateTime now, Random random, string? secret)
{
    public Store Store => store;
    public TableSet Tables => options.Tables;
    public bool SkipsTutorial => options.SkipsTutorial;
    public string? Secret => secret;
    public string Host => GameServer.Host;
    public int Port => port;
    public string UpdateAddress => options.TablesFolder == null ? "" : $"{Host}:{Port}{UpdateShelf.Path}";

    /// <summary>Whoever is older than the server might not know what it tells.</summary>
    public void NeedVersion(int code)
    {
        if (code < options.Build.BundleCode) throw new Refusal(ResultCode.UpdateNeeded, "This version of the game is too old.");
    }

    /// <summary>For a player who has no account yet.</summary>
    public Visit FirstVisit() => new(0, new Account(), store, options.Tables, now, random);

    /// <summary>Goes out with the reply, and from then on stands for the account.</summary>
    public string? Token { get; private set; }

    public void LetIn(long account) => store.SetToken(account, Secrets.Hash(Token = Secrets.New()));
}

using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.Data.Sqlite;

namespace Brinecast.Server;

/// <summary>
/// Everything that outlives the process, in one SQLite file. What a player owns is one JSON document, so a request reads one row, changes the object
/// and writes one row, and a new feature only adds fields to Account. Use it inside a transaction only.
/// </summary>
sealed class Store : IDisposable
{
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };
    static readonly TimeSpan RepliesAreKept = TimeSpan.FromDays(1), CopyIsFresh = TimeSpan.FromMinutes(10);

    const string Schema = """
        CREATE TABLE IF NOT EXISTS account (id INTEGER PRIMARY KEY, login TEXT NOT NULL UNIQUE, secret TEXT NOT NULL, token TEXT UNIQUE, nickname TEXT NOT NULL, state TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS account_nickname ON account (nickname);
        CREATE TABLE IF NOT EXISTS platform (name TEXT NOT NULL, id TEXT NOT NULL, account INTEGER NOT NULL, PRIMARY KEY (name, id));
        CREATE TABLE IF NOT EXISTS reply (account INTEGER NOT NULL, request TEXT NOT NULL, time INTEGER NOT NULL, headers TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (account, request));
        CREATE INDEX IF NOT EXISTS reply_time ON reply (time);
        CREATE TABLE IF NOT EXISTS receipt (purchase TEXT PRIMARY KEY, account INTEGER NOT NULL, payment INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS world (id INTEGER PRIMARY KEY CHECK (id = 1), state TEXT NOT NULL);
        """;

    readonly string _file;
    readonly SqliteConnection _connection;
    readonly Stopwatch _sinceCopy = new();               // time since the last copy of the file; it only runs once this process has made one

    public Store(string file)
    {
        _file = file;
        _connection = StoreFile.Open(file, Schema);
        StoreFile.CleanUp(_connection, file);
    }

    /// <summary>Changes are undone when the transaction is disposed without Commit, or by the next start when the process dies.</summary>
    public SqliteTransaction Begin() => _connection.BeginTransaction();

    public long? FindAccount(string login) => Read("SELECT id FROM account WHERE login = $1", login) as long?;
    public long? FindAccountByToken(string token) => Read("SELECT id FROM account WHERE token = $1", token) as long?;
    public long? FindAccountByNickname(string nickname) => Read("SELECT id FROM account WHERE nickname = $1 ORDER BY id", nickname) as long?;
    public string SecretOf(long account) => (string)Read("SELECT secret FROM account WHERE id = $1", account)!;

    /// <summary>
    /// The account gets a number that nobody has had, so that results and receipts of a deleted account never become another player's.
    /// </summary>
    public long AddAccount(string login, string secret, Account account, DateTime now) => (long)Read(
        "INSERT INTO account (id, login, secret, nickname, state) "
            + "VALUES (max($5, (SELECT ifnull(max(id), 0) + 1 FROM account)), $1, $2, $3, $4) RETURNING id",
        login, secret, account.player.nickname, Text(account), now.Ticks)!;

    /// <summary>The account that is linked with a player's id on one of the platforms on which the game runs.</summary>
    public long? FindAccountByPlatform(string name, string id) => Read("SELECT account FROM platform WHERE name = $1 AND id = $2", name, id) as long?;
    public void LinkPlatform(string name, string id, long account) =>
        Run("INSERT OR REPLACE INTO platform (name, id, account) VALUES ($1, $2, $3)", name, id, account);

    // The installation that runs this server is its owner. The owner's account is noted like that of a platform whose name is empty, which no real
    // one can be.
    const string Owner = "";
    // Stands in the place of the owner's account once that was deleted. The accounts that are left belong to others, so the owner gets none of them.
    const long Deleted = 0;

    /// <summary>Gives the owner's account back to an installation that has lost its id or secret, and has made up new ones.</summary>
    public void TakeBack(string login, string secret)
    {
        using var transaction = Begin();
        if ((FindAccount(login) ?? FindAccountByPlatform(Owner, "") ?? OnlyAccount()) is not { } account || account == Deleted) return;
        Run("UPDATE account SET login = $2, secret = $3 WHERE id = $1", account, login, secret);
        LinkPlatform(Owner, "", account);
        transaction.Commit();

        long? OnlyAccount() => Read("SELECT max(id) FROM account HAVING count(*) = 1") as long?;
    }

    public void DeleteAccount(long account)
    {
        Run("DELETE FROM platform WHERE account = $1 AND name <> $2", account, Owner);
        Run("UPDATE platform SET account = $2 WHERE account = $1", account, Deleted);
        Run("DELETE FROM account WHERE id = $1", account);
        Run("DELETE FROM reply WHERE account = $1", account);
        StoreFile.NoteDeparture(_connection);
    }

    /// <summary>Cleans up after deleted accounts, and copies the file from time to time. To be called after each transaction.</summary>
    public void LookAfterFile()
    {
        StoreFile.CleanUp(_connection, _file);
        if (_sinceCopy.IsRunning && _sinceCopy.Elapsed < CopyIsFresh || Read("SELECT 1 FROM account") == null) return;
        _sinceCopy.Restart();
        StoreFile.Copy(_connection, _file);
    }

    public void SetToken(long account, string token) => Run("UPDATE account SET token = $2 WHERE id = $1", account, token);

    public string ReadAccount(long account) => (string)Read("SELECT state FROM account WHERE id = $1", account)!;
    public void WriteAccount(long account, string state, string nickname) =>
        Run("UPDATE account SET state = $2, nickname = $3 WHERE id = $1", account, state, nickname);

    /// <summary>
    /// An account with nothing but its player, country and picture, or null. Rankings ask for everybody, and to read whole accounts would take them
    /// four times as long.
    /// </summary>
    public Account? PublicPartOf(long account) => Read(
        "SELECT json_object('player', state -> 'player', 'Country', ifnull(state ->> 'Country', ''), 'Picture', ifnull(state ->> 'Picture', '')) "
            + "FROM account WHERE id = $1",
        account) is string state ? Parse<Account>(state) : null;

    /// <summary>The payment of this account that a purchase at the platform's store has settled, or null.</summary>
    public int? PaymentOf(string purchase, long account) =>
        (int?)(Read("SELECT payment FROM receipt WHERE purchase = $1 AND account = $2", purchase, account) as long?);

    /// <summary>Notes which payment a purchase has settled. False when it has settled one of another account, even if that account is gone.</summary>
    public bool UseReceipt(string purchase, long account, int payment) => Read(
        "INSERT INTO receipt (purchase, account, payment) VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET payment = $3 WHERE account = $2 RETURNING 1",
        purchase, account, payment) != null;

    public string? ReadWorld() => (string?)Read("SELECT state FROM world");
    public void WriteWorld(string state) => Run("INSERT OR REPLACE INTO world (id, state) VALUES (1, $1)", state);

    public Reply? FindReply(long account, string request)
    {
        using var command = Command("SELECT headers, body FROM reply WHERE account = $1 AND request = $2", account, request);
        using var reader = command.ExecuteReader();
        return reader.Read() ? new(Parse<Dictionary<string, string>>(reader.GetString(0)), reader.GetString(1)) : null;
    }

    /// <summary>Keeps a reply for a day. A client that missed it sends the same request again, and gets the same reply.</summary>
    public void KeepReply(long account, string request, Reply reply, DateTime now)
    {
        // Replies of the future date from a time when the clock was ahead.
        Run("DELETE FROM reply WHERE time < $1 OR time > $2", (now - RepliesAreKept).Ticks, (now + RepliesAreKept).Ticks);
        Run("INSERT INTO reply (account, request, time, headers, body) VALUES ($1, $2, $3, $4, $5)",
            account, request, now.Ticks, Text(reply.Headers), reply.Body);
    }

    public static string Text(object state) => JsonSerializer.Serialize(state, state.GetType(), Json);
    public static T Parse<T>(string state) => JsonSerializer.Deserialize<T>(state, Json)!;

    object? Read(string sql, params object[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar();
    }

    void Run(string sql, params object[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params object[] values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (i + 1), values[i]);
        return command;
    }

    public void Dispose() => _connection.Dispose();
}

using Brinecast.Contract;
using Microsoft.Data.Sqlite;

namespace Brinecast.Server;

/// <summary>
/// The store's file on the disk, and its last good copy beside it, which stands in for a file that is gone.
/// The version in the file tells whether somebody's account was deleted since the disk was last cleaned.
/// </summary>
static class StoreFile
{
    const int Unwritable = 8, DiskFailure = 10, Damaged = 11, Full = 13, NoDatabase = 26;             // result codes of SQLite
    const long Clean = 1, SomebodyLeft = 2;              // the version in the file

    static string CopyOf(string file) => file + ".copy";

    public static SqliteConnection Open(string file, string schema)
    {
        SqliteConnection? connection = null;
        bool isCopy = false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            isCopy = new FileInfo(file) is not { Exists: true, Length: > 0 } && File.Exists(CopyOf(file));
            if (isCopy) Restore(file);
            connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            connection.Open();
            Run(connection, "PRAGMA journal_mode = WAL");
            Run(connection, "PRAGMA synchronous = FULL");            // what was answered stays, also after a power cut
            Run(connection, $"PRAGMA user_version = {Math.Max(Clean, Version(connection))}");            // fails at once if the file can't be written
            Run(connection, schema);
            Check(connection, file);
            return connection;
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            connection?.Dispose();
            var failure = e as StorageException ?? new(file, e.Message, e is SqliteException { SqliteErrorCode: Damaged or NoDatabase });
            // A damaged copy would be restored at each start. Nothing is lost with it, since the file holds the same by now.
            if (isCopy && failure.IsDamaged) File.Delete(CopyOf(file));
            throw failure;
        }
    }

    static void Check(SqliteConnection connection, string file)
    {
        if (Run(connection, "PRAGMA quick_check(1)") is not "ok" and var damage) throw new StorageException(file, $"{damage}", isDamaged: true);
        if (Run(connection, "SELECT 1 FROM account WHERE NOT json_valid(state) UNION SELECT 1 FROM world WHERE NOT json_valid(state)") != null)
            throw new StorageException(file, "An account can't be read.", isDamaged: true);
    }

    // Puts the copy in the place of the lost file, and keeps it. The log files of the lost one go first, or SQLite would write them into the new one.
    static void Restore(string file)
    {
        foreach (string rest in (string[])["-wal", "-shm"]) File.Delete(file + rest);
        File.Copy(CopyOf(file), file + ".new", overwrite: true);
        Flush(file + ".new");
        File.Move(file + ".new", file, overwrite: true);
    }

    static void Flush(string file)
    {
        using var written = new FileStream(file, FileMode.Open);
        written.Flush(flushToDisk: true);
    }

    // ---- who has left for good ----

    static long Version(SqliteConnection connection) => (long)Run(connection, "PRAGMA user_version")!;

    /// <summary>
    /// To be called in the transaction that deletes an account. If the process ends before CleanUp has run, the next start runs it.
    /// </summary>
    public static void NoteDeparture(SqliteConnection connection) => Run(connection, $"PRAGMA user_version = {SomebodyLeft}");

    /// <summary>
    /// Removes the last traces of a deleted account from the disk: deleted rows live on in free pages, in the log, in the copy and in damaged files
    /// that were set aside.
    /// </summary>
    public static void CleanUp(SqliteConnection connection, string file)
    {
        if (Version(connection) != SomebodyLeft) return;
        try
        {
            string folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
            foreach (string rest in (string[])[".copy*", ".new", ".damaged-*"])
                foreach (string old in Directory.GetFiles(folder, Path.GetFileName(file) + rest)) File.Delete(old);
            Run(connection, "PRAGMA secure_delete = ON");
            Run(connection, "VACUUM");
            Run(connection, "PRAGMA wal_checkpoint(TRUNCATE)");
            Copy(connection, file);
            Run(connection, $"PRAGMA user_version = {Clean}");
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            ServerLog.Write($"{file} still holds traces of a deleted account, until the next start: {e.Message}");
        }
    }

    /// <summary>Replaces the copy by a new one. If that fails, or the file is damaged, the old copy stays and the game goes on.</summary>
    public static void Copy(SqliteConnection connection, string file)
    {
        string half = CopyOf(file) + ".new";
        try
        {
            File.Delete(half);
            Check(connection, file);
            // Writes the log into the file. Without this, a file whose log got lost would seem whole and be used, although the copy holds more.
            Run(connection, "PRAGMA wal_checkpoint(TRUNCATE)");
            using (var command = connection.CreateCommand())
            {
                command.CommandText = "VACUUM INTO $1";
                command.Parameters.AddWithValue("$1", half);
                command.ExecuteNonQuery();
            }
            Flush(half);
            File.Move(half, CopyOf(file), overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            ServerLog.Write($"{file} could not be copied: {e.Message}");
            File.Delete(half);
        }
    }

    /// <summary>Whether the disk is full or gone, which players can do something about.</summary>
    public static bool IsUnwritable(SqliteException e) => e.SqliteErrorCode is Unwritable or DiskFailure or Full;

    public static void SetAside(string file)
    {
        string aside = $"{file}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
        foreach (string part in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + part)) File.Move(file + part, aside + part);
    }

    static object? Run(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}

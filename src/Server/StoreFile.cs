using Brinecast.Contract;
using Microsoft.Data.Sqlite;

namespace Brinecast.Server;

// The store's file on the disk, and its last good copy beside it, which each start makes anew and which stands in for a file that is gone.
static class StoreFile
{
    const int Unwritable = 8, DiskFailure = 10, Damaged = 11, Full = 13, NoDatabase = 26;             // result codes of SQLite

    static string CopyOf(string file) => file + ".copy";

    public static SqliteConnection Open(string file, string schema)
    {
        SqliteConnection? connection = null;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            if (!File.Exists(file) && File.Exists(CopyOf(file))) File.Move(CopyOf(file), file);
            connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            connection.Open();
            Run(connection, "PRAGMA journal_mode = WAL");
            Run(connection, "PRAGMA synchronous = FULL");            // what was answered stays, also after a power cut
            Run(connection, "PRAGMA user_version = 1");              // tells now whether anything can be written
            if (Run(connection, "PRAGMA quick_check(1)") is not "ok" and var damage) throw new StorageException(file, $"{damage}", isDamaged: true);
            Run(connection, schema);
            return connection;
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            connection?.Dispose();
            throw e as StorageException ?? new(file, e.Message, e is SqliteException { SqliteErrorCode: Damaged or NoDatabase });
        }
    }

    // The game goes on without one.
    public static void Copy(SqliteConnection connection, string file)
    {
        var half = CopyOf(file) + ".new";
        try
        {
            File.Delete(half);
            using (var command = connection.CreateCommand())
            {
                command.CommandText = "VACUUM INTO $1";
                command.Parameters.AddWithValue("$1", half);
                command.ExecuteNonQuery();
            }
            using (var written = new FileStream(half, FileMode.Open)) written.Flush(flushToDisk: true);
            File.Move(half, CopyOf(file), overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{file} could not be copied: {e.Message}");
            File.Delete(half);
        }
    }

    // A disk that is full or gone, which players can do something about.
    public static bool IsUnwritable(SqliteException e) => e.SqliteErrorCode is Unwritable or DiskFailure or Full;

    public static void SetAside(string file)
    {
        var aside = $"{file}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + part)) File.Move(file + part, aside + part);
    }

    static object? Run(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}

using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>A database on disk with a copy beside it that was sound when the server started last.</summary>
internal sealed class DatabaseFile(string path)
{
    // What SQLite says of damaged files.
    private const int Corrupt = 11;
    private const int NoDatabase = 26;

    private readonly string _copy = $"{path}.copy";

    /// <summary>Puts the copy in the place of a damaged or missing database. Without a sound copy all begins anew.</summary>
    public void Restore(Action<string> log)
    {
        if (IsSound(path))
            return;

        if (File.Exists(path))
        {
            log($"{path} is damaged. It is kept as {path}.damaged.");
            File.Move(path, $"{path}.damaged", overwrite: true);
        }

        // The log of another database would damage the copy.
        File.Delete($"{path}-wal");
        File.Delete($"{path}-shm");
        if (IsSound(_copy))
            File.Copy(_copy, path);
    }

    public SqliteConnection Connect() => Connect(path);

    /// <summary>The game goes on without a new copy, such as on a full disk.</summary>
    public void Copy(SqliteConnection connection, Action<string> log)
    {
        var next = $"{path}.next";
        try
        {
            File.Delete(next);
            using var command = connection.CreateCommand();
            command.CommandText = "VACUUM INTO $0";
            command.Parameters.AddWithValue("$0", next);
            command.ExecuteNonQuery();
            File.Move(next, _copy, overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException)
        {
            log($"{path} wasn't copied: {e.Message}");
        }
    }

    private static SqliteConnection Connect(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>Trouble of another kind, such as a full disk, may pass. It is thrown, as nothing is wrong with the file.</summary>
    private static bool IsSound(string path)
    {
        if (new FileInfo(path) is not { Exists: true, Length: > 0 }) // an empty one would pass for a new database
            return false;

        try
        {
            using var connection = Connect(path);
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA quick_check";
            return command.ExecuteScalar() is "ok";
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
            return false;
        }
    }
}

using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Qel.Server;

/// <summary>
/// A database on disk, with its last two copies beside it. A damaged one isn't touched: a sound one is made beside it and then
/// takes its place, so the game may be killed at any moment.
/// </summary>
internal sealed class DatabaseFile(string path, Action<string> log)
{
    /// <summary>How SQLite writes its files, and where in them that stands.</summary>
    private const int LatestFormat = 2;
    private const int PlaceOfFormat = 18;

    /// <summary>What SQLite says if it can't read or write a file. All else that it complains of is the file's fault.</summary>
    private static readonly int[] _troubleWithDisk =
        [SQLITE_PERM, SQLITE_BUSY, SQLITE_LOCKED, SQLITE_NOMEM, SQLITE_READONLY, SQLITE_IOERR, SQLITE_FULL, SQLITE_CANTOPEN];

    /// <summary>The file, and what SQLite keeps beside it. They belong together, and would damage another database.</summary>
    private static readonly string[] _parts = ["-journal", "-wal", "-shm", ""];

    private readonly string _copy = $"{path}.copy";
    private readonly string _olderCopy = $"{path}.older";

    /// <summary>Being written. What a killed game has left of it is worth nothing.</summary>
    private readonly string _next = $"{path}.next";

    /// <summary>Whole, and about to take the file's place.</summary>
    private readonly string _mended = $"{path}.mended";

    /// <summary>Takes what is damaged from the copies. What they don't have either begins anew.</summary>
    public SqliteConnection Open()
    {
        PutMendedInPlace();
        TakeBackUnfinished();
        if (FindBroken(path) is not { Length: 0 } || IsBehind(path))
            Mend();
        return Connect();
    }

    public SqliteConnection Connect() => Connect(path);

    /// <summary>Whether an error tells of a damaged file, not of a disk that is full or forbidden.</summary>
    public static bool IsDamage(SqliteException e) => !_troubleWithDisk.Contains(e.SqliteErrorCode);

    /// <summary>The game goes on without a new copy, such as on a full disk.</summary>
    public void Copy(SqliteConnection connection)
    {
        try
        {
            WriteNext(connection);
            if (File.Exists(_copy))
                File.Move(_copy, _olderCopy, overwrite: true);
            File.Move(_next, _copy, overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            log($"{path} wasn't copied: {e.Message}");
        }
    }

    private static SqliteConnection Connect(string path, SqliteOpenMode mode = SqliteOpenMode.ReadWriteCreate)
    {
        var source = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, Mode = mode };
        var connection = new SqliteConnection(source.ToString());
        connection.Open();
        Seals.Prepare(connection);
        return connection;
    }

    /// <summary>Reads everything and changes nothing.</summary>
    /// <returns>Null if the file is damaged as a whole, or not there.</returns>
    private static SealedRecord[]? FindBroken(string path)
    {
        // An empty one would pass for a new database, and one of a format that is still to come can only be read.
        if (new FileInfo(path) is not { Exists: true, Length: > 0 } || FormatOf(path) > LatestFormat)
            return null;

        try
        {
            using var connection = Connect(path, SqliteOpenMode.ReadOnly);
            return connection.List(row => row.GetString(0), "PRAGMA integrity_check") is ["ok"] && Seals.AreTablesSound(connection)
                ? Seals.FindBroken(connection)
                : null;
        }
        catch (SqliteException e) when (IsDamage(e))
        {
            return null;
        }
    }

    private static int FormatOf(string path)
    {
        using var file = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        file.Position = PlaceOfFormat;
        return file.ReadByte();
    }

    /// <summary>None before the first player.</summary>
    private static (string Id, long Player)[] ListAccounts(string path)
    {
        using var connection = Connect(path, SqliteOpenMode.ReadOnly);
        if (connection.Number("SELECT COUNT(*) FROM sqlite_master WHERE name = $0", StoredPlayers.Table) == 0)
            return [];

        return connection.List(
            row => (row.GetString(0), row.GetInt64(1)),
            "SELECT account.id, player.id FROM account JOIN player ON player.id = account.user");
    }

    /// <summary>A killed game may have left a half-written file, with a journal that only who may write can take back.</summary>
    private void TakeBackUnfinished()
    {
        if (!File.Exists($"{path}-journal"))
            return;

        try
        {
            using var connection = Connect();
            connection.Number("SELECT COUNT(*) FROM sqlite_master");
        }
        catch (SqliteException e) when (IsDamage(e))
        {
            // What is wrong besides is found next.
        }
    }

    /// <summary>
    /// A file that has lost its log is sound, and as it was before. Accounts are there for good, so one that only the
    /// copy has gives it away.
    /// </summary>
    private bool IsBehind(string path)
    {
        try
        {
            var known = ListAccounts(path).Select(account => account.Id);
            var missing = ListAccounts(_copy).ExceptBy(known, account => account.Id).ToArray();
            if (missing.Length == 0 || FindBroken(_copy) is not { } broken)
                return false;

            var damaged = broken.Select(record => record.Key).ToHashSet();
            return missing.Any(account => !damaged.Contains(account.Id) && !damaged.Contains(account.Player));
        }
        catch (SqliteException)
        {
            return false; // there is no copy, or none that can be read
        }
    }

    /// <summary>Puts the best of what there is in the file's place. Somebody may get more out of it than we do, so it is kept.</summary>
    private void Mend()
    {
        if (File.Exists(path))
            log($"{path} is damaged. It is kept as {path}.damaged.");
        string[] sources = [path, _copy, _olderCopy];
        if (!Array.Exists(sources, source => MendFrom(source) && !IsBehind(_next)) && !Array.Exists(sources, MendFrom))
            DataFolder.CreateFile(_next).Dispose();

        foreach (var part in _parts)
            File.Delete($"{path}.damaged{part}");
        File.Move(_next, _mended, overwrite: true);
        PutMendedInPlace();
    }

    /// <summary>Also ends what a killed game had begun.</summary>
    private void PutMendedInPlace()
    {
        if (!File.Exists(_mended))
            return;

        foreach (var part in _parts.Where(part => File.Exists(path + part)))
            File.Move(path + part, $"{path}.damaged{part}", overwrite: true);
        File.Move(_mended, path, overwrite: true);
    }

    /// <returns>Whether it could be read as a whole.</returns>
    private bool MendFrom(string source)
    {
        if (!File.Exists(source))
            return false;

        try
        {
            using (var connection = Connect(source, SqliteOpenMode.ReadOnly))
                WriteNext(connection);
            using var next = Connect(_next);
            next.Run("REINDEX"); // indices can be had again from the records
            if (FindBroken(_next) is not { } broken)
                return false;

            Repair(next, broken, isCopy: source != path);
            return true;
        }
        catch (SqliteException e) when (IsDamage(e))
        {
            return false;
        }
    }

    private void WriteNext(SqliteConnection connection)
    {
        DataFolder.CreateFile(_next).Dispose();
        connection.Run("VACUUM INTO $0", _next);
    }

    private void Repair(SqliteConnection connection, SealedRecord[] broken, bool isCopy)
    {
        if (connection.Number("SELECT COUNT(*) FROM sqlite_master WHERE name = $0", StoredPlayers.Table) == 0)
            return; // it is from before the first player

        string[] copies = [.. new[] { _copy, _olderCopy }.Where(copy => FindBroken(copy) is not null)];
        for (var i = 0; i < copies.Length; i++)
            connection.Run($"ATTACH $0 AS copy{i}", copies[i]);
        var sources = copies.Select((_, i) => (Name: $"copy{i}", Broken: Seals.FindBroken(connection, $"copy{i}"))).ToArray();

        using var repair = connection.BeginTransaction();
        connection.Run("CREATE TABLE IF NOT EXISTS restored (player INTEGER PRIMARY KEY)");
        if (isCopy)
            connection.Run("INSERT OR IGNORE INTO restored SELECT id FROM player");
        Seals.Clear(connection);
        foreach (var record in broken)
        {
            var source = Array.Find(sources, source => !source.Broken.Contains(record) && record.IsIn(connection, source.Name)).Name;
            log($"{record.Table} {record.Key} was damaged. {(source is null ? "No copy has it." : "It comes from a copy.")}");
            record.Restore(connection, source);
        }

        connection.Run("DELETE FROM account WHERE user NOT IN (SELECT id FROM player)"); // their devices make new ones
        connection.Run("DELETE FROM restored WHERE player NOT IN (SELECT id FROM player)");
        repair.Commit();
    }
}

using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>A database on disk, with its last two copies beside it.</summary>
internal sealed class DatabaseFile(string path, Action<string> log)
{
    /// <summary>How SQLite writes its files, and where in them that stands.</summary>
    private const int LatestFormat = 2;
    private const int PlaceOfFormat = 18;

    /// <summary>What SQLite says of damaged files. The first stands for all that is wrong with a question, and ours are sound.</summary>
    private static readonly int[] _damage = [1, 11, 26];

    /// <summary>What it also says of them when it is to write: that it can't, or that there is a key twice.</summary>
    private static readonly int[] _damageInWriting = [.. _damage, 8, 19];

    private readonly string _copy = $"{path}.copy";
    private readonly string _olderCopy = $"{path}.older";

    /// <summary>Takes what is damaged from the copies. What they don't have either begins anew.</summary>
    public SqliteConnection Open()
    {
        var broken = Examine();
        if (broken is { Length: 0 })
            return Connect(path);

        Keep();
        broken ??= RenewIndices();
        if (broken is { Length: 0 } || (broken is null && !Replace()))
            return Connect(path);

        var connection = Connect(path);
        if (connection.Number("SELECT COUNT(*) FROM sqlite_master WHERE name = $0", StoredPlayers.Table) == 0)
            return connection; // the copy is from before the first player

        connection.Run("CREATE TABLE IF NOT EXISTS restored (player INTEGER PRIMARY KEY)");
        if (broken is null)
            connection.Run("INSERT OR IGNORE INTO restored SELECT id FROM player");
        Repair(connection, Seals.FindBroken(connection));
        return connection;
    }

    /// <summary>The game goes on without a new copy, such as on a full disk.</summary>
    public void Copy(SqliteConnection connection)
    {
        var next = $"{path}.next";
        try
        {
            DataFolder.CreateFile(next).Dispose();
            connection.Run("VACUUM INTO $0", next);
            if (File.Exists(_copy))
                File.Move(_copy, _olderCopy, overwrite: true);
            File.Move(next, _copy, overwrite: true);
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

    /// <summary>
    /// Reads everything and changes nothing. Trouble of another kind than damage, such as a full disk, may pass:
    /// it is thrown, as nothing is wrong with the file.
    /// </summary>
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
        catch (SqliteException e) when (_damage.Contains(e.SqliteErrorCode))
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

    /// <summary>What is damaged in the file. All of it, so null, if it is sound but behind its copy.</summary>
    private SealedRecord[]? Examine() =>
        FindBroken(path) is { } broken && (broken.Length > 0 || !IsBehind()) ? broken : null;

    /// <summary>
    /// A file that has lost its log is sound, and as it was before. Accounts are there for good, so one that only the
    /// copy has gives it away.
    /// </summary>
    private bool IsBehind()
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

    /// <summary>Somebody may get more out of the damaged file than we do, with the log that belongs to it.</summary>
    private void Keep()
    {
        if (!File.Exists(path))
            return;

        log($"{path} is damaged. It is kept as {path}.damaged.");
        foreach (var part in new[] { "", "-wal" })
        {
            File.Delete($"{path}.damaged{part}");
            if (File.Exists(path + part))
                File.Copy(path + part, $"{path}.damaged{part}");
        }
    }

    /// <summary>They can be had again from the records.</summary>
    /// <returns>What is still damaged then, as <see cref="Examine"/> tells it.</returns>
    private SealedRecord[]? RenewIndices()
    {
        if (!File.Exists(path))
            return null;

        try
        {
            using var connection = Connect(path);
            connection.Run("REINDEX");
        }
        catch (SqliteException e) when (_damageInWriting.Contains(e.SqliteErrorCode))
        {
            return null;
        }

        return Examine();
    }

    /// <summary>Puts a copy in the file's place, if one can be opened.</summary>
    private bool Replace()
    {
        foreach (var part in new[] { "", "-wal", "-shm" }) // the log of another database would damage the copy
            File.Delete(path + part);
        if (Array.Find([_copy, _olderCopy], copy => FindBroken(copy) is not null) is not { } sound)
            return false;

        // A copy that breaks off half-way must not pass for the file at the next start.
        var copied = path + ".copied";
        File.Copy(sound, copied, overwrite: true);
        File.Move(copied, path);
        return true;
    }

    private void Repair(SqliteConnection connection, SealedRecord[] broken)
    {
        string[] copies = [.. new[] { _copy, _olderCopy }.Where(copy => FindBroken(copy) is not null)];
        for (var i = 0; i < copies.Length; i++)
            connection.Run($"ATTACH $0 AS copy{i}", copies[i]);
        var sources = copies.Select((_, i) => (Name: $"copy{i}", Broken: Seals.FindBroken(connection, $"copy{i}"))).ToArray();

        using (var repair = connection.BeginTransaction())
        {
            Seals.Clear(connection);
            foreach (var record in broken)
            {
                var source = Array.Find(sources, source => !source.Broken.Contains(record) && record.IsIn(connection, source.Name)).Name;
                log($"{record.Table} {record.Key} was damaged. {(source is null ? "No copy has it." : "It comes from a copy.")}");
                record.Restore(connection, source);
            }

            connection.Run("DELETE FROM account WHERE user NOT IN (SELECT id FROM player)"); // their devices make new ones
            repair.Commit();
        }

        foreach (var (name, _) in sources)
            connection.Run($"DETACH {name}");
    }
}

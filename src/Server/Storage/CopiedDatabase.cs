using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>
/// A database on disk, with its last two copies beside it. If it is damaged, a sound one is made beside it too, and takes its place
/// only when it is whole: the game may be killed at any moment.
/// </summary>
internal sealed class CopiedDatabase(string path, Action<string> log)
{
    /// <summary>The file, and what SQLite keeps beside it. They belong together, and would damage another database.</summary>
    private static readonly string[] _parts = ["-journal", "-wal", "-shm", ""];

    private readonly DatabaseFile _file = new(path);
    private readonly DatabaseFile _copy = new($"{path}.copy");
    private readonly DatabaseFile _olderCopy = new($"{path}.older");

    /// <summary>Being written. What a killed game has left of it is worth nothing.</summary>
    private readonly DatabaseFile _next = new($"{path}.next");

    /// <summary>Whole, and about to take the file's place.</summary>
    private readonly DatabaseFile _mended = new($"{path}.mended");

    /// <summary>Takes what is damaged from the copies. What they don't have either begins anew.</summary>
    public SqliteConnection Open()
    {
        DiscardNext();
        PutMendedInPlace();
        TakeBackUnfinished();
        try
        {
            if (_file.FindBroken() is not { Length: 0 } || IsBehind(_file))
                Mend();
        }
        finally
        {
            DiscardNext();
        }

        return Connect();
    }

    /// <summary>Another connection to what is open.</summary>
    public SqliteConnection Connect() => _file.Connect();

    /// <summary>The game goes on without a new copy, such as on a full disk.</summary>
    public void Copy(SqliteConnection connection)
    {
        try
        {
            WriteNext(connection);
            if (_next.FindBroken() is not { Length: 0 })
            {
                log($"{path} wasn't copied: it is damaged."); // the copies are what it can be mended from
                return;
            }

            if (_copy.Exists)
                File.Move(_copy.Path, _olderCopy.Path, overwrite: true);
            File.Move(_next.Path, _copy.Path, overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            log($"{path} wasn't copied: {e.Message}");
        }
        finally
        {
            DiscardNext();
        }
    }

    /// <summary>A killed game may leave a half-written file, and a journal that only who may write can take back.</summary>
    private void TakeBackUnfinished()
    {
        if (!File.Exists($"{path}-journal"))
            return;

        try
        {
            using var connection = Connect();
            connection.HasTable(StoredPlayers.Table); // any question will do
        }
        catch (SqliteException e) when (DatabaseFile.IsDamage(e))
        {
            // What is wrong besides is found next.
        }
    }

    /// <summary>
    /// A file that has lost its log is sound, and as it was before. Accounts are there for good, so one that only a
    /// copy has gives it away.
    /// </summary>
    private bool IsBehind(DatabaseFile file) => IsBehind(file, _copy) || IsBehind(file, _olderCopy);

    private static bool IsBehind(DatabaseFile file, DatabaseFile copy)
    {
        try
        {
            var known = file.ListAccounts().Select(account => account.Id);
            var missing = copy.ListAccounts().ExceptBy(known, account => account.Id).ToArray();
            if (missing.Length == 0 || copy.FindBroken() is not { } broken)
                return false;

            var damaged = broken.Select(record => record.Key).ToHashSet();
            return missing.Any(account => !damaged.Contains(account.Id) && !damaged.Contains(account.Player));
        }
        catch (SqliteException)
        {
            return false; // there is no copy, or none that can be read
        }
    }

    /// <summary>Puts the best of what there is in the file's place. Somebody may get more out of that than we do, so it is kept.</summary>
    private void Mend()
    {
        if (_file.Exists)
            log($"{path} is damaged. It is kept as {path}.damaged.");
        DatabaseFile[] sources = [_file, _copy, _olderCopy];
        // Rather one that is behind a copy than none.
        if (!Array.Exists(sources, source => MendFrom(source) && !IsBehind(_next)) && !Array.Exists(sources, MendFrom))
            DataFolder.CreateFile(_next.Path).Dispose(); // all begins anew

        KeepFormerDamaged();
        File.Move(_next.Path, _mended.Path, overwrite: true);
        PutMendedInPlace();
    }

    /// <summary>A disk that fails once may fail again, and there may be more in what it damaged first. The file itself goes last.</summary>
    private void KeepFormerDamaged()
    {
        var (former, older) = ($"{path}.damaged", $"{path}.damaged.older");
        if (!Array.Exists(_parts, part => File.Exists(path + part)))
            return;

        if (!File.Exists(former))
        {
            Delete(former); // a log that had lost its file would pass for the next one's
            return;
        }

        if (File.Exists(older))
            Delete(older);
        foreach (var part in _parts.Where(part => File.Exists(former + part)))
            File.Move(former + part, older + part, overwrite: true);
    }

    /// <summary>Also ends what a killed game had begun.</summary>
    private void PutMendedInPlace()
    {
        if (!_mended.Exists)
            return;

        foreach (var part in _parts.Where(part => File.Exists(path + part)))
            File.Move(path + part, $"{path}.damaged{part}", overwrite: true);
        File.Move(_mended.Path, path, overwrite: true);
    }

    /// <returns>Whether the source could be read as a whole.</returns>
    private bool MendFrom(DatabaseFile source)
    {
        if (!source.Exists)
            return false;

        try
        {
            using (var connection = source.Connect(SqliteOpenMode.ReadOnly))
            {
                connection.HasTable(StoredPlayers.Table); // only a question tells a log that can't be read from a full disk
                WriteNext(connection);
            }

            using var next = _next.Connect();
            next.Run("REINDEX"); // indices can be had again from the records
            if (_next.FindBroken() is not { } broken)
                return false;
            if (next.HasTable(StoredPlayers.Table)) // else it is from before the first player
                Repair(next, broken, isCopy: source != _file);
            return true;
        }
        catch (SqliteException e) when (DatabaseFile.IsDamage(e))
        {
            return false;
        }
    }

    private void WriteNext(SqliteConnection connection)
    {
        DataFolder.CreateFile(_next.Path).Dispose();
        connection.Run("VACUUM INTO $0", _next.Path);
    }

    /// <summary>On a full disk, what is left of it has the room that the game itself needs.</summary>
    private void DiscardNext()
    {
        try
        {
            Delete(_next.Path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log($"{_next.Path} can't be deleted: {e.Message}");
        }
    }

    private static void Delete(string file) => Array.ForEach(_parts, part => File.Delete(file + part));

    private void Repair(SqliteConnection connection, SealedRecord[] broken, bool isCopy)
    {
        DatabaseFile[] copies = [.. new[] { _copy, _olderCopy }.Where(copy => copy.FindBroken() is not null)];
        for (var i = 0; i < copies.Length; i++)
            connection.Run($"ATTACH $0 AS copy{i}", copies[i].Path);
        var sources = copies.Select((_, i) => (Name: $"copy{i}", Broken: Seals.FindBroken(connection, $"copy{i}"))).ToArray();

        using var repair = connection.BeginTransaction();
        connection.Run("CREATE TABLE IF NOT EXISTS restored (player INTEGER PRIMARY KEY)");
        if (isCopy)
            connection.Run("INSERT OR IGNORE INTO restored SELECT id FROM player");
        Seals.Clear(connection);
        foreach (var record in broken.OrderBy(record => record.Table == StoredPlayers.Table)) // they look at their purchases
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

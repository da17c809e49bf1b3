using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>The database. Each command is one transaction.</summary>
internal sealed class Store : IDisposable
{
    /// <summary>SQLite's code for a disk without room.</summary>
    public const int Full = 13;

    private readonly CopiedDatabase _file;
    private readonly SqliteConnection _connection;
    private readonly Checkpoints _checkpoints;
    private readonly List<Action> _afterCommit = [];

    private Store(CopiedDatabase file)
    {
        (_file, _connection) = (file, file.Open());
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = NORMAL");
        Run("PRAGMA busy_timeout = 1000"); // else a command that meets a checkpoint sleeps for 150 ms
        _checkpoints = new(file);
    }

    /// <summary>Opens the database, with what is damaged taken from its copies.</summary>
    /// <param name="folder">Where it is.</param>
    /// <param name="log">Hears of damage.</param>
    /// <param name="build">Makes whoever keeps something in the database. All their tables come in one transaction.</param>
    /// <exception cref="IOException">The disk is full, or lets nobody write.</exception>
    public static T Open<T>(string folder, Action<string> log, Func<Store, T> build)
    {
        var path = Path.Combine(folder, "server.db");
        Store? store = null;
        try
        {
            store = new Store(new(path, log));
            T owner = default!; // the transaction runs at once
            store.Transact(() =>
            {
                owner = build(store);
                Seals.SetTables(store._connection);
                return true;
            });
            return owner;
        }
        catch (Exception e)
        {
            store?.Close();
            if (e is SqliteException trouble && !DatabaseFile.IsDamage(trouble))
                throw new IOException($"{path} can't be opened. Is the disk full, or may nobody write there? ({e.Message})", e);
            throw;
        }
    }

    /// <summary>From now on the next start notices if one of the table's records was damaged.</summary>
    public void Seal(string table) => Seals.Set(_connection, table);

    /// <summary>Keeps what <paramref name="work"/> writes only if it says that it succeeded.</summary>
    public void Transact(Func<bool> work)
    {
        _afterCommit.Clear();
        using (var transaction = _connection.BeginTransaction())
        {
            if (!work())
                return;

            transaction.Commit();
        }

        _afterCommit.ForEach(step => step());
    }

    /// <summary>For what may be remembered only if the disk has taken the running transaction.</summary>
    public void AfterCommit(Action step) => _afterCommit.Add(step);

    /// <summary>
    /// For what must not be lost even with the log: the running transaction stands in the file before it is answered, and then or soon
    /// after in a copy.
    /// </summary>
    public void WriteThrough() => AfterCommit(_checkpoints.WriteThrough);

    /// <summary>The values stand for $0, $1 and so on.</summary>
    public void Run(string sql, params ReadOnlySpan<object?> values) => _connection.Run(sql, values);

    public long Number(string sql, params ReadOnlySpan<object?> values) => _connection.Number(sql, values);

    /// <summary>The first row, if there is one.</summary>
    public T? Find<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values) where T : class =>
        _connection.List(read, sql, values).FirstOrDefault();

    public T[] List<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values) =>
        _connection.List(read, sql, values);

    /// <summary>Also copies what has come since the last copy.</summary>
    public void Dispose()
    {
        _checkpoints.Dispose(); // it may be making a copy
        _file.Copy(_connection);
        Close();
    }

    private void Close()
    {
        _checkpoints.Dispose();
        _connection.Dispose();
    }
}

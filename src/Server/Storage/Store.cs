using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>The database. Each command is one transaction.</summary>
internal sealed class Store : IDisposable
{
    /// <summary>SQLite's code for a disk without room.</summary>
    public const int Full = 13;

    private readonly SqliteConnection _connection;
    private readonly List<Action> _afterCommit = [];

    private Store(SqliteConnection connection) => _connection = connection;

    /// <summary>Opens the database, or the copy from the last start if it is damaged, and makes the next copy.</summary>
    public static Store Open(string folder, Action<string> log)
    {
        var file = new DatabaseFile(Path.Combine(folder, "server.db"));
        file.Restore(log);
        var store = new Store(file.Connect());
        store.Run("PRAGMA journal_mode = WAL");
        store.Run("PRAGMA synchronous = NORMAL");
        file.Copy(store._connection, log);
        return store;
    }

    /// <summary>Keeps what <paramref name="work"/> writes only if it says that it succeeded.</summary>
    public void Transact(Func<bool> work)
    {
        _afterCommit.Clear();
        using var transaction = _connection.BeginTransaction();
        if (!work())
            return;

        transaction.Commit();
        _afterCommit.ForEach(step => step());
    }

    /// <summary>For what may be remembered only if the disk has taken the running transaction.</summary>
    public void AfterCommit(Action step) => _afterCommit.Add(step);

    /// <summary>The values stand for $0, $1 and so on.</summary>
    public void Run(string sql, params ReadOnlySpan<object?> values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    public long Number(string sql, params ReadOnlySpan<object?> values)
    {
        using var command = Command(sql, values);
        return (long)command.ExecuteScalar()!;
    }

    /// <summary>The first row, if there is one.</summary>
    public T? Find<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values) where T : class
    {
        using var command = Command(sql, values);
        using var reader = command.ExecuteReader();
        return reader.Read() ? read(reader) : null;
    }

    public T[] List<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values)
    {
        using var command = Command(sql, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return [.. rows];
    }

    public void Dispose() => _connection.Dispose();

    private SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i}", values[i] ?? DBNull.Value);
        return command;
    }
}

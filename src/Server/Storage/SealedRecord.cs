using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>A record that isn't what was written.</summary>
/// <param name="Table">Where it is.</param>
/// <param name="KeyColumn">What its key is made of.</param>
/// <param name="Key">A number or text.</param>
internal sealed record SealedRecord(string Table, string KeyColumn, object Key)
{
    public bool IsIn(SqliteConnection connection, string database) =>
        connection.HasTable(Table, database)
        && connection.Number($"SELECT COUNT(*) FROM {database}.{Table} WHERE {KeyColumn} = $0", Key) > 0;

    /// <param name="connection">To the database that is repaired.</param>
    /// <param name="source">One that has the record, or null. Then it goes, unless it is a player who can still be read.</param>
    public void Restore(SqliteConnection connection, string? source)
    {
        if (source is not null)
        {
            connection.Run($"REPLACE INTO main.{Table} SELECT * FROM {source}.{Table} WHERE {KeyColumn} = $0", Key);
            if (Table == StoredPlayers.Table)
                Orders.Reopen(connection, Key, source);
        }
        else if (Table != StoredPlayers.Table
            || connection.Number("SELECT COUNT(*) FROM main.player WHERE id = $0 AND readable(user, state)", Key) == 0)
        {
            connection.Run($"DELETE FROM main.{Table} WHERE {KeyColumn} = $0", Key);
        }

        if (Table == StoredPlayers.Table && Key is long)
            connection.Run("INSERT OR IGNORE INTO restored VALUES ($0)", Key);
    }
}

using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>
/// Digests of all records, which the database renews by itself with each change.
/// They tell of a single flipped bit, which the database's own checks can't see.
/// </summary>
internal static class Seals
{
    /// <summary>SQLite's own list of tables, indices and triggers.</summary>
    private const string Tables = "sqlite_schema";

    // SQLite has one number for all that is wrong with a question.
    private const int NoSuchColumn = 1;

    /// <summary>Every connection that reads or writes sealed tables needs this.</summary>
    public static void Prepare(SqliteConnection connection)
    {
        connection.CreateFunction("digest", (object?[] values) => Digest(values), isDeterministic: true);
        connection.CreateFunction("readable", (byte[] user, byte[] state) => StoredPlayers.CanRead(user, state), isDeterministic: true);
        connection.Run("PRAGMA recursive_triggers = ON"); // else a replaced record would leave its digest
    }

    /// <summary>Seals a table from now on, and its records as they are if it had none or other columns.</summary>
    public static void Set(SqliteConnection connection, string table)
    {
        connection.Run("CREATE TABLE IF NOT EXISTS sealed (name TEXT PRIMARY KEY, key TEXT NOT NULL, columns TEXT NOT NULL)");
        connection.Run("CREATE TABLE IF NOT EXISTS seal (name TEXT NOT NULL, key NOT NULL, digest BLOB NOT NULL, PRIMARY KEY (name, key)) WITHOUT ROWID");
        var columns = connection.List(
            row => (Name: row.GetString(0), IsKey: row.GetInt32(1) > 0),
            $"SELECT name, pk FROM pragma_table_info('{table}')");
        var (key, all) = (Key(""), All(""));
        var known = connection.Number(
            "SELECT COUNT(*) FROM sealed WHERE name = $0 AND key = $1 AND columns = $2", table, key, all);
        if (known > 0)
            return;

        connection.Run($"""
            DROP TRIGGER IF EXISTS {table}_added;
            DROP TRIGGER IF EXISTS {table}_changed;
            DROP TRIGGER IF EXISTS {table}_deleted;
            CREATE TRIGGER {table}_added AFTER INSERT ON {table} BEGIN {Renew()}; END;
            CREATE TRIGGER {table}_changed AFTER UPDATE ON {table} BEGIN {Renew()}; END;
            CREATE TRIGGER {table}_deleted AFTER DELETE ON {table} BEGIN DELETE FROM seal WHERE name = '{table}' AND key = {Key("OLD.")}; END;
            DELETE FROM seal WHERE name = '{table}';
            INSERT INTO seal SELECT '{table}', {key}, digest({all}) FROM {table};
            REPLACE INTO sealed VALUES ('{table}', '{key.Replace("'", "''")}', '{all}')
            """);

        string Key(string row) => string.Join(" || ' ' || ", columns.Where(column => column.IsKey).Select(column => row + column.Name));

        // No REPLACE, as whatever changes the table would decide what that does.
        string Renew() =>
            $"INSERT INTO seal VALUES ('{table}', {Key("NEW.")}, digest({All("NEW.")})) ON CONFLICT (name, key) DO UPDATE SET digest = excluded.digest";

        string All(string row) => string.Join(", ", columns.Select(column => row + column.Name));
    }

    /// <summary>
    /// Forgets them all, as they may be what is damaged.
    /// Whoever seals a table the next time seals its records as they are then.
    /// </summary>
    public static void Clear(SqliteConnection connection)
    {
        foreach (var table in connection.List(row => row.GetString(0), $"SELECT name FROM {Tables} WHERE name IN ('seal', 'sealed')"))
            connection.Run($"DELETE FROM main.{table}");
    }

    /// <summary>Notes how the tables themselves are made. Most of the time this writes nothing, so a full disk is no obstacle.</summary>
    public static void SetTables(SqliteConnection connection)
    {
        connection.Run($"DELETE FROM seal WHERE name = $0 AND key NOT IN (SELECT name FROM {Tables})", Tables);
        connection.Run($"""
            INSERT INTO seal SELECT $0, name, digest(tbl_name, sql) FROM {Tables} WHERE TRUE
            ON CONFLICT (name, key) DO UPDATE SET digest = excluded.digest WHERE digest != excluded.digest
            """, Tables);
    }

    /// <summary>Damage to the name of a column would stop whatever asks for it.</summary>
    public static bool AreTablesSound(SqliteConnection connection) =>
        !connection.HasTable("seal")
        || connection.Number($"""
            SELECT COUNT(*) FROM seal LEFT JOIN {Tables} AS found ON found.name = key
            WHERE seal.name = $0 AND digest IS NOT digest(tbl_name, sql)
            """, Tables) == 0;

    /// <summary>Records that aren't what was written, or are gone.</summary>
    /// <param name="connection">May have several databases.</param>
    /// <param name="database">The one that is looked through.</param>
    public static SealedRecord[] FindBroken(SqliteConnection connection, string database = "main")
    {
        if (!connection.HasTable(StoredPlayers.Table, database))
            return [];
        if (!connection.HasTable("sealed", database)) // as former versions have left it
        {
            return connection.List(
                row => new SealedRecord(StoredPlayers.Table, "id", row.GetValue(0)),
                $"SELECT id FROM {database}.player WHERE NOT readable(user, state)");
        }

        var tables = connection.List(
            row => (Name: row.GetString(0), Key: row.GetString(1), Columns: row.GetString(2)),
            $"SELECT * FROM {database}.sealed WHERE name IN (SELECT name FROM {database}.{Tables})");
        return [.. tables.SelectMany(Find)];

        IEnumerable<SealedRecord> Find((string Name, string Key, string Columns) table)
        {
            try
            {
                // Each record and its seal make a pair.
                // The plus has all seals read. In order, a damaged name could pass for its neighbours'.
                return connection.List(row => new SealedRecord(table.Name, table.Key, row.GetValue(0)), $"""
                    SELECT key FROM (
                        SELECT {table.Key} AS key, digest({table.Columns}) AS digest FROM {database}.{table.Name}
                        UNION ALL SELECT key, digest FROM {database}.seal WHERE +name = '{table.Name}')
                    GROUP BY key HAVING COUNT(*) != 2 OR MIN(digest) != MAX(digest)
                    """);
            }
            catch (SqliteException e) when (e.SqliteErrorCode == NoSuchColumn)
            {
                return []; // the note about the table is damaged, not the table: it is sealed anew
            }
        }
    }

    private static byte[] Digest(object?[] values)
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var value in values)
        {
            var bytes = value as byte[] ?? Encoding.UTF8.GetBytes(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
            digest.AppendData(BitConverter.GetBytes(bytes.Length));
            digest.AppendData(bytes);
        }

        return digest.GetHashAndReset()[..16];
    }
}

/*
 * Extension methods that let the storage code run SQL on a connection in one call. Each builds its
 * command through Command, which binds the values, and disposes of it before returning.
 */
using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>Runs SQL. The values stand for $0, $1 and so on.</summary>
internal static class Statements
{
    extension(SqliteConnection connection)
    {
        public void Run(string sql, params ReadOnlySpan<object?> values)
        {
            using var command = connection.Command(sql, values);
            command.ExecuteNonQuery();
        }

        public long Number(string sql, params ReadOnlySpan<object?> values)
        {
            using var command = connection.Command(sql, values);
            // The first column of the first row must be an integer: NULL or no row throws, hence
            // COALESCE around a MAX that may find nothing.
            return (long)command.ExecuteScalar()!;
        }

        /// <param name="name">What is looked for.</param>
        /// <param name="database">One of those that the connection has.</param>
        public bool HasTable(string name, string database = "main") =>
            connection.Number($"SELECT COUNT(*) FROM {database}.sqlite_schema WHERE name = $0", name) > 0;

        public T[] List<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values)
        {
            using var command = connection.Command(sql, values);
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read())
                rows.Add(read(reader));
            // All rows are read before the reader closes, so callers can change tables while they
            // go through the result.
            return [.. rows];
        }

        private SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
        {
            var command = connection.CreateCommand();
            command.CommandText = sql;
            // The second value becomes $1, and null becomes SQL's NULL. Names of tables can't be
            // bound, so callers put them into the text.
            for (var i = 0; i < values.Length; i++)
                command.Parameters.AddWithValue($"${i}", values[i] ?? DBNull.Value);
            return command;
        }
    }
}

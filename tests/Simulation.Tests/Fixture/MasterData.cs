/*
 * Keeps the rows in one list for each table name and hands them to MasterPlugin in the order of
 * its names, empty tables included.
 */
namespace Qel.Simulation.Tests;

/// <summary>Master rows of a test, packed as the simulation gets them.</summary>
internal sealed class MasterData
{
    private readonly Dictionary<string, List<IMasterRecord>> _tables =
        MasterPlugin.Names.ToDictionary(name => name, _ => new List<IMasterRecord>());

    public MasterData Add(params IEnumerable<IMasterRecord> rows)
    {
        foreach (var row in rows)
        {
            var table = _tables[row.GetType().Name];
            // A later row replaces an earlier one of the same id, which keeps Single in Row from
            // meeting two.
            table.RemoveAll(other => other.Id == row.Id);
            table.Add(row);
        }
        return this;
    }

    public T Row<T>(long id) where T : IMasterRecord => (T)_tables[typeof(T).Name].Single(row => row.Id == id);

    /// <summary>Changes a row that is there already.</summary>
    public MasterData With<T>(long id, Action<T> change) where T : IMasterRecord
    {
        // The stored row itself is changed, so this has to come before Pack.
        change(Row<T>(id));
        return this;
    }

    public byte[] Pack() => MasterPlugin.Create([.. MasterPlugin.Names.Select(name => _tables[name].ToArray())], 2713);
}

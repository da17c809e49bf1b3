using System.Collections.Frozen;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>Where a battle gets its master tables from.</summary>
public interface IBattleTables
{
    /// <summary>All rows of a table in their order; none for a table that has none.</summary>
    IMasterRecord[] Get(Type recordType);
}

/// <summary>The master tables that a battle reads. The program fills <see cref="Tables"/> before the first one.</summary>
public static class BattleMaster
{
    private const int LogicMasterVersion = 2713;

    private static readonly Type[] _logicTypes = FindLogicTypes();

    public static IBattleTables? Tables { get; set; }

    public static IReadOnlyList<T> All<T>() where T : class, IMasterRecord => Table<T>.Current.Rows;

    /// <summary>The row of an id, or null.</summary>
    public static T? Get<T>(long id) where T : class, IMasterRecord => Table<T>.Current.ById.GetValueOrDefault(id);

    /// <summary>The tables as the simulation reads them.</summary>
    public static byte[] CreateLogicMaster() =>
        MasterPlugin.Create([.. _logicTypes.Select(RowsOf)], LogicMasterVersion);

    private static IMasterRecord[] RowsOf(Type recordType) =>
        Tables?.Get(recordType) ?? throw new InvalidOperationException("No master tables have been installed.");

    private static Type[] FindLogicTypes()
    {
        var types = typeof(IMasterRecord).Assembly.GetTypes().ToLookup(type => type.Name);
        return [.. MasterPlugin.Names.Select(name => types[name].Single())];
    }

    private sealed record Table<T>(IBattleTables? Source, T[] Rows, FrozenDictionary<long, T> ById) where T : class, IMasterRecord
    {
        private static Table<T>? _current;

        public static Table<T> Current => _current is { } table && table.Source == Tables ? table : _current = Read();

        private static Table<T> Read()
        {
            var rows = RowsOf(typeof(T)).Cast<T>().ToArray();
            return new(Tables, rows, rows.ToFrozenDictionary(row => row.Id));
        }
    }
}

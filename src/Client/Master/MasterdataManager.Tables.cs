namespace Qel.Client.Master;

public sealed partial class MasterdataManager
{
    /// <summary>The rows of all tables by the names of their records; null for one that isn't loaded.</summary>
    public static IReadOnlyDictionary<string, IMasterRecord[]?> GetTables()
    {
        var all = new Collector();
        all.InitializeLoader();
        return all.Tables;
    }

    /// <summary>Fills all tables at once from somewhere else than the server, such as a test. Null leaves them unloaded.</summary>
    public static void Fill(Func<Type, IMasterRecord[]?> rowsOf) => new Filler(rowsOf).InitializeLoader();

    private abstract class Visitor : IMasterdataAccessor
    {
        public MasterTableBase<T> Get<T>() where T : class, IMasterRecord, new() => MasterdataManager.Get<T>();

        /// <summary>Comes once for each table.</summary>
        public abstract void AddLoader<T>() where T : class, IMasterRecord, new();
    }

    private sealed class Collector : Visitor
    {
        public Dictionary<string, IMasterRecord[]?> Tables { get; } = [];

        public override void AddLoader<T>() => Tables[typeof(T).Name] = MasterdataManager.Get<T>().Records;
    }

    private sealed class Filler(Func<Type, IMasterRecord[]?> rowsOf) : Visitor
    {
        public override void AddLoader<T>() =>
            MasterdataManager.Get<T>().Initialize(rowsOf(typeof(T)) is { } rows ? [.. rows.Cast<T>()] : null, "");
    }
}

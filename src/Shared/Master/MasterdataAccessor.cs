namespace Qel.Shared.Master;

/// <summary>All master tables of a program.</summary>
public interface IMasterdataAccessor
{
    MasterTableBase<T> Get<T>() where T : class, IMasterRecord, new();

    void AddLoader<T>() where T : class, IMasterRecord, new();
}

/// <summary>Holds the tables that lookups use when they aren't told any.</summary>
public static class MasterdataAccessor
{
    private static IMasterdataAccessor? _instance;

    public static IMasterdataAccessor Instance
    {
        get => _instance ?? throw new InvalidOperationException("No master tables have been installed.");
        set => _instance = value;
    }
}

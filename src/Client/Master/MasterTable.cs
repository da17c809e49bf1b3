namespace Qel.Client.Master;

/// <summary>
/// The rows of one master table. Where several rows share an id, none can be asked for by it; they are found by their
/// place or by an indexed column.
/// </summary>
public sealed class MasterTable<T> : MasterTableBase<T> where T : class, IMasterRecord
{
    private bool _multiIndex;

    public T this[int idx] => (Records ?? [])[idx];

    public new void Initialize(T[]? records, string? version)
    {
        base.Initialize(records, version);
        _multiIndex = !IsAscending(records ?? []);
    }

    /// <summary>The row of an id, or null.</summary>
    public new T? Get(long id) => id < 0 || _multiIndex ? null : base.Get(id);

    public bool TryGet(long id, out T? data) => (data = Get(id)) is not null;

    /// <summary>The place of the row with an id, or -1.</summary>
    public int IdToIndex(long id) => _multiIndex ? -1 : Array.FindIndex(Records ?? [], record => record.Id == id);

    private static bool IsAscending(T[] records)
    {
        var previous = -1L;
        foreach (var record in records)
        {
            if (record.Id <= previous)
                return false;
            previous = record.Id;
        }

        return true;
    }
}

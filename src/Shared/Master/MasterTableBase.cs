namespace Qel.Shared.Master;

/// <summary>The rows of one master table in the order of their ids, with indexes that are built when they are first used.</summary>
public class MasterTableBase<T> : IComparer<T> where T : class, IMasterRecord
{
    // A slot for each column of the kind. The record's generated lookups fill those that are searched.
    public IndexKeyFinder<int, T>?[]? IntKeyCaches;
    public IndexKeyFinder<long, T>?[]? LongKeyCaches;
    public IndexKeyFinder<string, T>?[]? StringKeyCaches;

    /// <summary>Null until the table is loaded.</summary>
    public T[]? Records { get; protected set; }

    public string? Version { get; protected set; }

    /// <summary>Takes over the rows as they are: ascending ids are the sender's part.</summary>
    public void Initialize(T[]? records, string? version)
    {
        Records = records;
        Version = version;
        LongKeyCaches = null;
        StringKeyCaches = null;
        IntKeyCaches = null;
    }

    public T? Get(long id)
    {
        var first = 0;
        var last = (Records?.Length ?? 0) - 1;
        while (first <= last)
        {
            var middle = first + (last - first) / 2;
            var record = Records![middle];
            if (record.Id == id)
                return record;
            if (record.Id < id)
                first = middle + 1;
            else
                last = middle - 1;
        }
        return null;
    }

    int IComparer<T>.Compare(T? x, T? y) => (x?.Id ?? 0).CompareTo(y?.Id ?? 0);
}

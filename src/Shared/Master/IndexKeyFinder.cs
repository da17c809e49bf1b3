using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

/// <summary>The rows of a table by the value of one column. Rows without a value there can't be found by it.</summary>
public sealed class IndexKeyFinder<TK, TV> where TK : notnull
{
    private readonly Dictionary<TK, List<TV>> _cache = [];

    public IndexKeyFinder(Func<TV, TK?> keyMapper, IEnumerable<TV> sources)
    {
        foreach (var record in sources)
        {
            if (keyMapper(record) is { } key)
                (CollectionsMarshal.GetValueRefOrAddDefault(_cache, key, out _) ??= []).Add(record);
        }
    }

    /// <summary>The index's own list, in the order of the table; an empty one if no row has the value.</summary>
    public List<TV> Find(TK? key, bool allowNotFound = false) =>
        key is not null && _cache.TryGetValue(key, out var found) ? found : [];
}

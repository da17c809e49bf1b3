namespace Qel.Simulation;

/// <summary>Rows by id. The work memory holds ids of 16 bits, so larger ones are not taken.</summary>
internal sealed class IdMap<T> where T : class
{
    private const int PageSize = 256;

    private static readonly T?[] _noRows = new T?[PageSize];

    private readonly T?[][] _pages = new T?[PageSize][];

    public IdMap() => Array.Fill(_pages, _noRows);

    public T? this[int id] => (uint)id <= ushort.MaxValue ? _pages[id / PageSize][id % PageSize] : null;

    public void Add(long id, T row)
    {
        if (id is < 1 or > ushort.MaxValue)
            return;

        ref var page = ref _pages[id / PageSize];
        if (page == _noRows)
            page = new T?[PageSize];
        page[id % PageSize] = row;
    }
}

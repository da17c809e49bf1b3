
/// <summary>The same as <see cref="UIObjectPool{T}"/>.</summary>
public sealed class CustomObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null)
    : UIObjectPool<T>(actionOnGet, actionOnRelease)
    where T : class, new();

/// <summary>The same as <see cref="UIListPool{T}"/>, with lists of its own.</summary>
public static class CustomListPool<T>
{
    private static readonly CustomObjectPool<List<T>> _listPool = new(actionOnRelease: static list => list.Clear());

    public static List<T> Get() => _listPool.Get();

    public static void Release(List<T> list) => _listPool.Release(list);
}

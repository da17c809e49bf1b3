namespace Qel.Client.Gfx;

/// <summary>Lends objects for a moment, so that work of every frame makes no garbage. The last one back goes out first.</summary>
public class UIObjectPool<T>(Action<T>? onGet = null, Action<T>? onRelease = null) where T : class, new()
{
    private readonly Stack<T> _stack = [];

    public int CountAll { get; private set; }

    public int CountInactive => _stack.Count;

    public int CountActive => CountAll - CountInactive;

    public T Get()
    {
        if (!_stack.TryPop(out var element))
        {
            element = new T();
            CountAll++;
        }

        onGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        if (_stack.TryPeek(out var top) && ReferenceEquals(top, element))
        {
            Log.Error("すでにリリースされているものを解放しようとしています");
            return;
        }

        onRelease?.Invoke(element);
        _stack.Push(element);
    }
}

/// <summary>Lends empty lists.</summary>
public static class UIListPool<T>
{
    private static readonly UIObjectPool<List<T>> _listPool = new(onRelease: static list => list.Clear());

    public static List<T> Get() => _listPool.Get();

    public static void Release(List<T> list) => _listPool.Release(list);
}

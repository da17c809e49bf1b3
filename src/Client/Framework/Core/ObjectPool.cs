namespace Qel.Client;

/// <summary>Keeps copies of one template for the next use, up to a maximum.</summary>
public sealed class ObjectPool<T> where T : Component
{
    private readonly Stack<T> _idle = [];
    private readonly List<T> _created = [];
    private Template<T>? _template;
    private SceneObject? _root;
    private Action<T>? _init;
    private Action<T>? _sleep;
    private int _maximum;

    /// <summary>
    /// Sets the pool up anew; copies made before are forgotten, not destroyed. Idle copies wait below the root;
    /// <paramref name="init"/> runs on a copy each time it is rented, <paramref name="sleep"/> when it comes back.
    /// </summary>
    public void Initialize(Template<T>? template, SceneObject root, int maximum, Action<T>? init, Action<T>? sleep)
    {
        if (maximum < 1 || template is null)
            return;

        _template = template;
        _root = root;
        _maximum = maximum;
        _init = init;
        _sleep = sleep;
        _idle.Clear();
        _created.Clear();
    }

    /// <summary>A copy, or null when all are out. One that went with the object it hung on makes room for another.</summary>
    public T? Rent(bool isActive, SceneObject? parent = null)
    {
        if (_idle.TryPop(out var copy))
        {
            if (parent.IsAlive())
                copy.SceneObject.SetParent(parent);
        }
        else if (_created.Count < _maximum || _created.RemoveAll(lost => !lost.IsAlive()) > 0)
        {
            copy = _template!.Create(parent.IsAlive() ? parent : _root); // Init sets it together with the maximum
            copy.Name = $"{_created.Count}";
            _created.Add(copy);
        }
        else
        {
            return null;
        }

        copy.SceneObject.SetActive(isActive);
        _init?.Invoke(copy);
        return copy;
    }

    public void Return(T? copy)
    {
        if (!copy.IsAlive())
            return;

        _sleep?.Invoke(copy);
        copy.SceneObject.SetParent(_root);
        copy.SceneObject.SetActive(false);
        _idle.Push(copy);
    }

    /// <summary>Destroys all copies. While some are out this needs force; the answer tells whether it was done.</summary>
    public bool Clear(bool forceClear)
    {
        if (!forceClear && _created.Count != _idle.Count)
            return false;

        foreach (var copy in _created.Where(copy => copy.IsAlive()))
            copy.SceneObject.Destroy();
        _created.Clear();
        _idle.Clear();
        return true;
    }
}

namespace Qel.Client;

/// <summary>A component that exists once: the first one registers itself.</summary>
public abstract class SingletonBehaviour<T> : QelBehaviour where T : SingletonBehaviour<T>
{
    private static T? _sInstance;

    /// <summary>The registered one, for callers who know that it exists.</summary>
    public static T Instance => InstanceOrNull is T instance
        ? instance
        : throw new InvalidOperationException($"There is no {typeof(T).Name} in the scenes.");

    /// <summary>The registered one; while there is none, each read looks for one in the scenes.</summary>
    public static T? InstanceOrNull
    {
        get
        {
            if (!_sInstance.IsAlive())
                Register(Components.Find<T>());
            return _sInstance;
        }
    }

    /// <summary>One is registered. Never searches.</summary>
    public static bool Exists => _sInstance.IsAlive();

    protected sealed override void OnCreated()
    {
        if (!Exists)
            Register((T)this);
    }

    /// <summary>Whichever of the type is destroyed ends the registration.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The registered one may be this, which counts as destroyed already.
        if (ReferenceEquals(_sInstance, null))
            return;

        OnSingletonDestroy();
        _sInstance = null;
    }

    /// <summary>The place to set up the service. One that lives for the whole run marks its object here.</summary>
    protected virtual void OnSingletonAwake() { }

    protected virtual void OnSingletonDestroy() { }

    private static void Register(T? instance)
    {
        _sInstance = instance;
        if (instance.IsAlive())
            instance.OnSingletonAwake();
    }
}

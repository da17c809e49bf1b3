namespace Dasko.Util;

/// <summary>Data that exists once for the whole run, made on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance { get; } = new();
}

/// <summary>A component of which the youngest counts. Reading never searches for one.</summary>
public abstract class SingletonBehaviour<T> : Qel.Engine.Component where T : SingletonBehaviour<T>
{
    public static T? Instance { get; private set; }

    public bool DontDestroyOnLoad { get; init; }

    protected override void OnCreated()
    {
        Instance = (T)this;
        SceneObject.SurvivesSceneLoads |= DontDestroyOnLoad;
    }

    protected override void OnDestroyed() => Instance = null;
}

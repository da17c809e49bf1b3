namespace Qel.Engine;

/// <summary>A scene on its way in. Progress stands at 0.9 until the scene may activate.</summary>
public sealed class SceneLoad : IWait
{
    internal SceneLoad(Scene scene, bool isAdditive)
    {
        Scene = scene;
        IsAdditive = isAdditive;
    }

    /// <summary>Runs when all objects of the scene have started.</summary>
    public event Action<SceneLoad>? Completed;

    public Scene Scene { get; }

    public bool IsAdditive { get; }

    public bool MayActivate { get; set; } = true;

    public float Progress => IsOver ? 1 : 0.9f;

    public bool IsOver => Scene.IsLoaded;

    internal void Finish()
    {
        Scene.IsLoaded = true;
        Completed?.Invoke(this);
    }
}

namespace Qel.Engine;

/// <summary>An asset that is built rather than read: each call of the function gives a fresh object.</summary>
public sealed class SceneTemplate(Func<SceneObject> build)
{
    /// <summary>A copy below a parent, keeping its local values or its place in the world; else a root of the active scene.</summary>
    public SceneObject Create(SceneObject? parent = null, bool worldPositionStays = false)
    {
        var copy = Build();
        if (parent.IsAlive())
            copy.SetParent(parent, worldPositionStays);
        else
            Scenes.Place(copy);
        return copy;
    }

    /// <summary>A copy that isn't in the scene yet.</summary>
    public SceneObject Build() => build();
}

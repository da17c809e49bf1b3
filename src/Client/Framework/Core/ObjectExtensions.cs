namespace Qel.Client;

public static class ObjectExtensions
{
    /// <summary>Puts the object and everything below it on a layer.</summary>
    public static void SetLayerRecursively(this SceneObject go, int layer) => go.SetLayerBelow(layer);

    /// <summary>The object itself or the first one below it with that name.</summary>
    public static SceneObject? FindObjectInChildren(this SceneObject go, string name) => go.FindBelow(name);
}

namespace Qel.Client;

/// <summary>
/// Gives out parts of a screen or a model by name, for code that can't hold a reference to them. A binder may list
/// others; "a/b" reaches into these.
/// </summary>
public sealed class ObjectBinder : Component
{
    private readonly List<ObjectReference> _objectReferences = [];

    /// <summary>A name and the scene object, component or asset that it stands for.</summary>
    public readonly record struct ObjectReference(string Name, object? Reference);

    public IReadOnlyList<ObjectReference> ObjectReferences
    {
        get => _objectReferences;
        init => _objectReferences = [.. value];
    }

    public void AddReference(string name, object? reference) => _objectReferences.Add(new(name, reference));

    /// <summary>The first reference of that name as what is asked for: itself, or a part of the scene object it is.</summary>
    public T? FindObject<T>(string name) where T : class
    {
        if (name.IndexOf('/') is >= 0 and var slash && FindBinder(name[..slash]) is var inner && inner.IsAlive())
            return inner.FindObject<T>(name[(slash + 1)..]);

        var reference = _objectReferences.Find(entry => entry.Name == name).Reference;
        return reference as T ?? PartOf<T>(reference);
    }

    /// <summary>What is asked for on each of the scene objects listed.</summary>
    public List<T> FindObjects<T>() where T : class =>
        [.. _objectReferences.Select(entry => entry.Reference).OfType<SceneObject>().Select(PartOf<T>).OfType<T>()];

    /// <summary>The same with the binders that these scene objects carry.</summary>
    public List<T> FindObjectsRecursively<T>() where T : class
    {
        var found = new List<T>();
        Collect(found, []);
        return found;
    }

    public ObjectBinder? FindBinder(string name) => FindObject<ObjectBinder>(name);

    public SceneObject? FindSceneObject(string name) => FindObject<SceneObject>(name);

    public void ActivateSceneObject(string name, bool value = true)
    {
        if (FindSceneObject(name) is var found && found.IsAlive())
            found.SetActive(value);
    }

    private static T? PartOf<T>(object? reference) where T : class => reference switch
    {
        SceneObject found when typeof(T) == typeof(SceneObject) => found as T,
        SceneObject found when typeof(T) == typeof(Transform) => found.Transform as T,
        SceneObject found => found.Get<T>(),
        _ => null,
    };

    /// <summary>Binders that list each other in a circle are visited once.</summary>
    private void Collect<T>(List<T> found, HashSet<ObjectBinder> visited) where T : class
    {
        if (!visited.Add(this))
            return;

        found.AddRange(FindObjects<T>());
        foreach (var binder in FindObjects<ObjectBinder>())
            binder.Collect(found, visited);
    }
}

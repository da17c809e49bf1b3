namespace Qel.Engine;

/// <summary>A set of objects that come and go together.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> _roots = [];

    public string Name => name;

    /// <summary>Its objects have had their created, enabled and start callbacks.</summary>
    public bool IsLoaded { get; internal set; }

    public IReadOnlyList<SceneObject> Roots => _roots;

    internal void Add(SceneObject root) => _roots.Add(root);

    internal void Remove(SceneObject root) => _roots.Remove(root);

    /// <summary>All objects stand and are active before the first callback runs.</summary>
    internal void Fill(IEnumerable<SceneObject> roots)
    {
        var changed = new List<Component>();
        foreach (var root in roots)
            root.Enter(this, changed);
        foreach (var component in changed)
            component.Refresh();
    }
}

namespace Qel.Engine;

/// <summary>A named place in the scene tree. What it shows and does comes from its components.</summary>
public sealed partial class SceneObject : IDestroyable
{
    /// <summary>Content is made on other threads, from objects that stand in no scene.</summary>
    [ThreadStatic]
    private static Stack<List<Component>>? _spareLists;

    private readonly List<SceneObject> _children = [];
    private readonly List<Component> _components = [];
    private Scene? _scene;

    public SceneObject(string name = "")
    {
        Name = name;
        Transform = new Transform(this);
    }

    internal SceneObject(string name, Component first) : this(name) => Attach(first);

    public string Name { get; set; }

    /// <summary>Names from the root down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Index of the layer, which cameras and picking select by.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; private set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The scene that the tree's root stands in.</summary>
    public Scene? Scene => Parent is null ? _scene : Parent.Scene;

    /// <summary>Kept when scenes are replaced. Counts for root objects.</summary>
    public bool SurvivesSceneLoads { get; set; }

    /// <summary>Switched on by itself.</summary>
    public bool IsSelfActive { get; private set; } = true;

    /// <summary>Switched on with all objects above it, in a scene.</summary>
    public bool IsActive { get; private set; }

    public bool IsDestroyed { get; private set; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The same without an interface, for loops that run every frame.</summary>
    internal List<Component> ComponentList => _components;

    internal List<SceneObject> ChildList => _children;

    /// <summary>The children in order; a layout gives them here.</summary>
    public IReadOnlyList<SceneObject> Children
    {
        get => _children;
        init
        {
            foreach (var child in value)
                child.SetParent(this);
        }
    }

    /// <summary>Components to stand on this object.</summary>
    public IEnumerable<Component> With
    {
        init
        {
            foreach (var component in value)
                Add(component);
        }
    }

    /// <summary>Where it stands without its motions; null until something moves it.</summary>
    internal Rest? Rest { get; set; }

    /// <summary>Place among the parent's children.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || SiblingIndex == value)
                return;

            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.TellChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = (Parent?._children.Count ?? 1) - 1;

    public void SetActive(bool isActive)
    {
        if (IsSelfActive == isActive)
            return;

        IsSelfActive = isActive;
        RefreshActive();
    }

    /// <summary>Hangs the object below another one; its local values stay, or its place in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (parent == Parent)
            return;
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"'{Path}' can't go below itself.");

        var (position, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.Scale);
        LeaveParent();
        if (parent is not null)
        {
            _scene?.Remove(this);
            _scene = null;
            Parent = parent;
            parent._children.Add(this);
            parent.TellChildrenChanged();
        }

        Transform.Moved();
        if (keepWorld)
            Keep(position, rotation, scale);
        (Transform as Rect)?.Fit();
        RefreshActive();
        TellAll(Callbacks.ParentChanged, component => component.OnParentChanged());
    }

    /// <summary>
    /// Puts a component on this object; it leaves the one it stood on. What a layout has hung on the object of its own
    /// comes along.
    /// </summary>
    public T Add<T>(T component) where T : Component
    {
        var before = component.MoveTo(this);
        Attach(component);
        component.Refresh();
        if (before is { Parent: null, _scene: null })
            TakeOver(before);
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Whether its layer is one of a set, which has a bit for each.</summary>
    public bool IsOnAny(int layers) => (layers >> Layer & 1) != 0;

    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayerBelow(layer);
    }

    /// <summary>Destroys the object with all below it at the end of the frame; until then it works.</summary>
    public void Destroy() => Destruction.Add(this);

    public void DestroyAfter(float seconds) => Destruction.Add(this, seconds);

    /// <summary>Destroys the object with all below it at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;

        End();
        LeaveParent();
        _scene?.Remove(this);
        _scene = null;
    }

    /// <summary>Makes the object a root of a scene.</summary>
    internal void Enter(Scene scene) => scene.Fill([this]);

    /// <summary>The same, leaving it to the caller to tell the components whose state has changed.</summary>
    internal void Enter(Scene scene, List<Component> changed)
    {
        SetParent(null);
        _scene?.Remove(this);
        _scene = scene;
        scene.Add(this);
        RefreshActive(changed);
    }

    internal bool IsWithin(SceneObject other) => this == other || (Parent?.IsWithin(other) ?? false);

    internal void Remove(Component component) => _components.Remove(component);

    internal void Tell(Callbacks callback, Action<Component> tell)
    {
        for (var i = _components.Count - 1; i >= 0; i--)
        {
            if (i < _components.Count && _components[i] is { IsRunning: true } component && component.Has(callback))
                Guard.Run(component, tell);
        }
    }

    private void TellChildrenChanged()
    {
        (Transform as Rect)?.ChildrenChanged();
        Tell(Callbacks.ChildrenChanged, component => component.OnChildrenChanged());
    }

    private void TellAll(Callbacks callback, Action<Component> tell)
    {
        Tell(callback, tell);
        for (var i = _children.Count - 1; i >= 0; i--)
        {
            if (i < _children.Count)
                _children[i].TellAll(callback, tell);
        }
    }

    private void TakeOver(SceneObject other)
    {
        foreach (var component in other._components.ToArray())
            Add(component);
        foreach (var child in other._children.ToArray())
            child.SetParent(this);
    }

    private void Attach(Component component)
    {
        _components.Add(component);
        if (component is Element && Transform is not Rect)
            BecomeRect();
    }

    private void BecomeRect()
    {
        var rect = new Rect(this);
        rect.CopyFrom(Transform);
        Transform = rect;
        rect.Fit();
        rect.FitChildren();
    }

    private void LeaveParent()
    {
        if (Parent is not { } parent)
            return;

        Parent = null;
        parent._children.Remove(this);
        parent.TellChildrenChanged();
    }

    private void Keep(System.Numerics.Vector3 position, System.Numerics.Quaternion rotation, System.Numerics.Vector3 scale)
    {
        Transform.Position = position;
        Transform.Rotation = rotation;
        var around = Parent?.Transform.Scale ?? System.Numerics.Vector3.One;
        Transform.LocalScale = new(Part(scale.X, around.X), Part(scale.Y, around.Y), Part(scale.Z, around.Z));

        static float Part(float whole, float by) => by == 0 ? 0 : whole / by;
    }

    /// <summary>Works out who is active below, then tells those whose state has changed.</summary>
    private void RefreshActive()
    {
        // Callbacks may switch other objects, which need a list of their own.
        var lists = _spareLists ??= [];
        var changed = lists.TryPop(out var spare) ? spare : [];
        RefreshActive(changed);
        if (!IsActive)
            changed.ForEach(Routines.StopAll);
        foreach (var component in changed)
            component.Refresh();
        changed.Clear();
        lists.Push(changed);
    }

    private void RefreshActive(List<Component> changed)
    {
        var isActive = IsSelfActive && !IsDestroyed && (Parent?.IsActive ?? _scene is not null);
        if (IsActive == isActive)
            return;

        IsActive = isActive;
        changed.AddRange(_components);
        foreach (var child in _children)
            child.RefreshActive(changed);
    }

    private void End()
    {
        IsSelfActive = false;
        RefreshActive();
        while (_children.Count > 0)
        {
            var child = _children[^1];
            child.End();
            child.Parent = null;
            _children.Remove(child);
        }

        foreach (var component in _components.ToArray())
            component.End();
        IsDestroyed = true;
    }
}

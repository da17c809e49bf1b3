namespace Qel.Engine;

/// <summary>Finds components and other objects around this one.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of a type on this object, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    /// <summary>The first one on this object or below it, parents first.</summary>
    public T? GetBelow<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !IsSelfActive)
            return null;
        if (Get<T>() is { } own)
            return own;

        foreach (var child in _children)
        {
            if (child.GetBelow<T>(withInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var place = this; place is not null; place = place.Parent)
        {
            if (place.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All of a type on this object and below it, parents first.</summary>
    public List<T> GetAllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, withInactive);
        return found;
    }

    /// <summary>The first object of that name, this one included, parents first.</summary>
    public SceneObject? FindBelow(string name)
    {
        if (Name == name)
            return this;

        foreach (var child in _children)
        {
            if (child.FindBelow(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The object at a path of names below this one, such as "Body/Arm/Hand".</summary>
    public SceneObject? FindPath(ReadOnlySpan<char> path)
    {
        var place = this;
        foreach (var part in path.Split('/'))
        {
            place = place.Child(path[part]);
            if (place is null)
                return null;
        }

        return place;
    }

    /// <summary>This object and everything below it, parents first.</summary>
    public IEnumerable<SceneObject> Tree() => _children.SelectMany(child => child.Tree()).Prepend(this);

    private SceneObject? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in _children)
        {
            if (name.SequenceEqual(child.Name))
                return child;
        }

        return null;
    }

    private void Collect<T>(List<T> found, bool withInactive) where T : class
    {
        if (!withInactive && !IsSelfActive)
            return;

        foreach (var component in _components)
        {
            if (component is T match)
                found.Add(match);
        }

        foreach (var child in _children)
            child.Collect(found, withInactive);
    }
}

namespace Qel.Engine;

/// <summary>
/// Something to make copies of, such as a list's row or an effect. The function builds a fresh copy at each call.
/// </summary>
public sealed class Template<T>(Func<T> make) where T : Component
{
    private Func<T> Make => make;

    /// <summary>
    /// One live copy, for a layout to put in its place: screens measure it, hide it, or read its fields and parent.
    /// </summary>
    public T Sample => field ??= make();

    public static implicit operator SceneTemplate(Template<T> template) => new(() => template.Make().SceneObject);

    /// <summary>Makes a copy below a parent, or as a root of the active scene. Its callbacks run inside this call.</summary>
    public T Create(SceneObject? parent = null)
    {
        var copy = make();
        if (parent is not null)
            copy.SceneObject.SetParent(parent);
        else
            Scenes.Place(copy.SceneObject);
        return copy;
    }
}

namespace Qel.Engine;

/// <summary>A component with a rectangle on a canvas.</summary>
public abstract class Element : Component
{
    public Rect Rect => (Rect)SceneObject.Transform;

    public float Width
    {
        get => Rect.Size.X;
        set => Rect.Size = Rect.Size with { X = value };
    }

    public float Height
    {
        get => Rect.Size.Y;
        set => Rect.Size = Rect.Size with { Y = value };
    }

    /// <summary>The elements inside, in drawing order.</summary>
    public IReadOnlyList<Element> Children
    {
        init
        {
            foreach (var child in value)
                child.SceneObject.SetParent(SceneObject);
        }
    }

    /// <summary>Further components on the same object.</summary>
    public IReadOnlyList<Component> With
    {
        init
        {
            foreach (var component in value)
                SceneObject.Add(component);
        }
    }
}

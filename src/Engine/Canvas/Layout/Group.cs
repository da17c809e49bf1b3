using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>Puts its children in their places. While it is switched off they stay where they are.</summary>
public abstract class Group : Element
{
    private readonly List<Rect> _items = [];

    /// <summary>Space between its edges and the children.</summary>
    public Border Padding
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>The children that it arranges: the active ones that don't stand outside the layout.</summary>
    protected List<Rect> Items
    {
        get
        {
            _items.Clear();
            foreach (var child in CollectionsMarshal.AsSpan(SceneObject.ChildList))
            {
                if (child is { IsSelfActive: true, Transform: Rect rect } && Arranges(rect))
                    _items.Add(rect);
            }

            return _items;
        }
    }

    internal override bool Arranges(Rect child) => !IsOutside(child);

    internal override void OnResized() => MarkLayout();

    protected float PaddingAt(int axis) => axis == 0 ? Padding.Width : Padding.Height;

    /// <summary>Padding on the left or above.</summary>
    protected float PaddingBefore(int axis) => axis == 0 ? Padding.Left : Padding.Top;

    private static bool IsOutside(Rect rect)
    {
        foreach (var component in CollectionsMarshal.AsSpan(rect.SceneObject.ComponentList))
        {
            if (component is Element { IsOutsideLayout: true })
                return true;
        }

        return false;
    }
}

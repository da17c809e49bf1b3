using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// A component with a rectangle on a canvas. Along each axis it takes the size that was set; without one, what the
/// layout around it gives, or else the size of its content.
/// </summary>
public abstract class Element : Component
{
    private Image? _back;

    public Rect Rect => (Rect)SceneObject.Transform;

    public float Width { get => Rect.Size.X; set => SetSize(0, value); }

    public float Height { get => Rect.Size.Y; set => SetSize(1, value); }

    /// <summary>Place of the pivot as seen from the anchor, y up.</summary>
    public float X
    {
        get => Rect.AnchoredPosition.X;
        set => Rect.AnchoredPosition = Rect.AnchoredPosition with { X = value };
    }

    public float Y
    {
        get => Rect.AnchoredPosition.Y;
        set => Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = value };
    }

    /// <summary>Ties one point of this rectangle to the same point of the parent's.</summary>
    public Anchor Anchor
    {
        set => Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = value.Point();
    }

    /// <summary>Covers the parent's rectangle and leaves this much space along its edges.</summary>
    public Border Stretch
    {
        set
        {
            (Rect.AnchorMin, Rect.AnchorMax) = (Vector2.Zero, Vector2.One);
            Rect.OffsetMin = new Vector2(value.Left, value.Bottom);
            Rect.OffsetMax = new Vector2(-value.Right, -value.Top);
        }
    }

    /// <summary>
    /// Switched on by itself. Otherwise neither it nor anything below it shows, takes pointers or has a place in
    /// layouts.
    /// </summary>
    public bool IsShown { get => SceneObject.IsSelfActive; set => SceneObject.SetActive(value); }

    /// <summary>Share of the space that is left over in a row or column.</summary>
    public float Grow
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Layouts don't shrink it below this.</summary>
    public Vector2 MinSize
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>The layout around it leaves it where it is.</summary>
    public bool IsOutsideLayout
    {
        get;
        set
        {
            field = value;
            MarkLayout();
        }
    }

    /// <summary>Fades this object and everything below it.</summary>
    public float Alpha { get => Rect.Alpha; set => Rect.Alpha = value; }

    /// <summary>Controls on this object and below it can be used.</summary>
    public bool Interactable { get => Rect.Interactable; set => Rect.Interactable = value; }

    /// <summary>The picture behind everything else on this object.</summary>
    public Sprite? Back
    {
        get => _back?.Sprite;
        set
        {
            if (value is null && _back is null)
                return;

            _back ??= SceneObject.Add(new Image { Kind = ImageKind.Sliced, IsTarget = true });
            _back.Sprite = value;
        }
    }

    /// <summary>The elements inside, in drawing order.</summary>
    public IReadOnlyList<Element> Children
    {
        init
        {
            foreach (var child in value)
                Add(child);
        }
    }

    /// <summary>What this element is made of: it covers the element and gives it its size.</summary>
    protected Element? Layout
    {
        get;
        init
        {
            field = value;
            if (value is null)
                return;

            Add(value);
            value.Rect.Cover();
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

    /// <summary>The size that the content asks for.</summary>
    public float PreferredWidth => Measure(0).Preferred;

    public float PreferredHeight => Measure(1).Preferred;

    /// <summary>Hangs an element below this one, in front of those that are there.</summary>
    public T Add<T>(T child) where T : Element
    {
        child.SceneObject.SetParent(SceneObject);
        return child;
    }

    /// <summary>Asks the layout around this element to run before the next picture.</summary>
    public void MarkLayout() => Layouts.Mark(Rect);

    /// <summary>The size of the content along an axis. Heights are asked for when the widths are settled.</summary>
    protected internal virtual Demand Measure(int axis) =>
        Layout is null ? Demand.None : Layouts.DemandOf(Layout.Rect, axis);

    /// <summary>Whether it decides over the rectangle of a child.</summary>
    internal virtual bool Arranges(Rect child) => Layout?.Rect == child;

    /// <summary>Puts the children in their places along an axis.</summary>
    internal virtual void Arrange(int axis) { }

    internal override void OnRunningChanged() => Rect.ChildrenChanged();

    private void SetSize(int axis, float size)
    {
        Rect.SetSize(axis, size);
        MarkLayout();
    }
}

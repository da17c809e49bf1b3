using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>
/// The transform of things on a canvas: a rectangle tied to its parent's rectangle. The anchors are parts of the
/// parent's size; where they lie apart, the rectangle stretches with the parent. Its own origin is the pivot.
/// </summary>
public sealed class Rect : Transform
{
    private static readonly Vector2 _middle = new(0.5f);

    private Vector2 _anchorMin = _middle;
    private Vector2 _anchorMax = _middle;
    private Vector2 _pivot = _middle;
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100);
    private Vector2 _size = new(100);

    internal Rect(SceneObject sceneObject) : base(sceneObject)
    {
    }

    /// <summary>Lower left anchor, as parts of the parent's size. The offsets stay when an anchor changes.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }

    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }

    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;

            Set(ref _pivot, value);
            // The children's anchors hang on the rectangle, which has moved around the origin.
            FitChildren();
            TellResized();
        }
    }

    /// <summary>Place of the pivot as seen from the anchors.</summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Set(ref _anchoredPosition, value); }

    public Vector3 AnchoredPosition3D
    {
        get => new(_anchoredPosition, LocalPosition.Z);
        set
        {
            Place(LocalPosition with { Z = value.Z });
            AnchoredPosition = new Vector2(value.X, value.Y);
        }
    }

    /// <summary>Size beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            Set(ref _sizeDelta, value);
            Wish = _size;
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The size as it is; setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => _size;
        set => SizeDelta += value - _size;
    }

    /// <summary>The rectangle in own coordinates: the pivot is the origin.</summary>
    public Area Area => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    public override Vector3 LocalPosition
    {
        get => base.LocalPosition;
        set
        {
            var moved = value - base.LocalPosition;
            Place(value);
            _anchoredPosition += new Vector2(moved.X, moved.Y);
        }
    }

    /// <summary>Fades this object and everything below it.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Canvas.MarkOrder(SceneObject);
        }
    } = 1;

    /// <summary>Controls on this object and below it can be used, as far as this object is concerned.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Waits for its layout to run.</summary>
    internal bool IsLayoutMarked { get; set; }

    /// <summary>The last round of layouts that has settled it.</summary>
    internal int SettledIn { get; set; }

    /// <summary>The size that was last set by hand; not a number where the layout or the content decides.</summary>
    internal Vector2 Wish { get; private set; } = new(float.NaN);

    /// <summary>Ties the rectangle to an edge of its parent, so far from there. Along the edge it stays as it was.</summary>
    public void Inset(Direction edge, float inset, float size)
    {
        var (axis, isFar) = (edge.Axis(), edge is Direction.Right or Direction.Up);
        AnchorMin = AnchorMin.WithElement(axis, isFar ? 1 : 0);
        AnchorMax = AnchorMax.WithElement(axis, isFar ? 1 : 0);
        SizeDelta = SizeDelta.WithElement(axis, size);
        AnchoredPosition = AnchoredPosition.WithElement(axis, isFar ? -inset - size * (1 - Pivot[axis]) : inset + size * Pivot[axis]);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (min, max) = (Area.Min, Area.Max);
        corners[0] = ToWorld(new Vector3(min, 0));
        corners[1] = ToWorld(new Vector3(min.X, max.Y, 0));
        corners[2] = ToWorld(new Vector3(max, 0));
        corners[3] = ToWorld(new Vector3(max.X, min.Y, 0));
    }

    /// <summary>Sets the size along one axis by hand: 0 is the width, 1 the height.</summary>
    internal void SetSize(int axis, float size)
    {
        Resize(axis, size);
        Wish = Wish.WithElement(axis, size);
    }

    /// <summary>Sets the size along one axis without making it a wish.</summary>
    internal void Resize(int axis, float size) =>
        Set(ref _sizeDelta, _sizeDelta.WithElement(axis, _sizeDelta[axis] + size - _size[axis]));

    /// <summary>Covers the parent, except along an axis whose size was set by hand.</summary>
    internal void Cover()
    {
        Cover(0);
        Cover(1);
    }

    internal void Cover(int axis)
    {
        if (!float.IsNaN(Wish[axis]))
            return;

        _anchorMin = _anchorMin.WithElement(axis, 0);
        _anchorMax = _anchorMax.WithElement(axis, 1);
        _sizeDelta = _sizeDelta.WithElement(axis, 0);
        Fit();
    }

    /// <summary>Puts the rectangle where its parent's layout wants it, counted from the upper left corner.</summary>
    internal void Arrange(int axis, float start, float size)
    {
        var edge = axis == 0 ? 0 : 1;
        _anchorMin = _anchorMin.WithElement(axis, edge);
        _anchorMax = _anchorMax.WithElement(axis, edge);
        _sizeDelta = _sizeDelta.WithElement(axis, size);
        _anchoredPosition = _anchoredPosition.WithElement(axis, axis == 0
            ? start + size * _pivot.X
            : -start - size * (1 - _pivot.Y));
        Fit();
        SceneObject.Rest?.GoOn();
    }

    /// <summary>Works out size and place from the parent's rectangle, here and where it matters below.</summary>
    internal void Fit()
    {
        var around = Parent is Rect parent ? parent.Area : default;
        var size = around.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        var anchor = around.Min + around.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        var place = new Vector3(anchor + _anchoredPosition, LocalPosition.Z);
        if (place != LocalPosition)
            Place(place);

        if (size == _size)
            return;

        _size = size;
        FitChildren();
        TellResized();
    }

    internal void FitChildren()
    {
        foreach (var child in CollectionsMarshal.AsSpan(SceneObject.ChildList))
            (child.Transform as Rect)?.Fit();
    }

    internal void ChildrenChanged()
    {
        Canvas.MarkOrder(SceneObject);
        Layouts.Mark(this);
    }

    private void TellResized()
    {
        foreach (var component in CollectionsMarshal.AsSpan(SceneObject.ComponentList))
            component.OnResized();
        SceneObject.Tell(Callbacks.RectChanged, component => component.OnRectChanged());
    }

    private void Set(ref Vector2 value, Vector2 next)
    {
        if (value == next)
            return;

        value = next;
        Fit();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        _anchoredPosition = min + _sizeDelta * _pivot;
        Fit();
        Wish = _size;
    }
}

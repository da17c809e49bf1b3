using System.Numerics;

namespace Qel.Engine;

/// <summary>Shows which part of something is in view, and moves it.</summary>
public class ScrollBar : Control, IPotentialDragHandler, IDragHandler
{
    private float _grip;

    public event Action<float>? Changed;

    /// <summary>From 0 at the start of its way to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;

            field = value;
            ShowValue();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Length of the handle as a part of the track. Where it is all of it, there is no way to go, and nothing to see.</summary>
    public float Size
    {
        get;
        set
        {
            field = Math.Clamp(value, Math.Min(SmallestSize, 1), 1);
            (Alpha, Interactable) = (field < 1 ? 1 : 0, field < 1);
            ShowValue();
        }
    } = 0.2f;

    /// <summary>The handle never gets shorter, so that it can be caught.</summary>
    public float SmallestSize { get; set; } = 0.1f;

    public Direction Direction { get; set; } = Direction.Up;

    public Element? Handle
    {
        get;
        init
        {
            field = value;
            value?.SceneObject.SetParent(SceneObject);
            value?.Rect.Cover();
        }
    }

    /// <summary>Takes hold of the handle, or brings it to the pointer.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (PartAt(pointer) is not { } part)
            return;

        _grip = part - Value * (1 - Size);
        if (_grip >= 0 && _grip <= Size)
            return;

        _grip = Size / 2;
        Follow(part);
    }

    public virtual void OnPotentialDrag(PointerEvent pointer) => pointer.UsesThreshold = false;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (PartAt(pointer) is { } part)
            Follow(part);
    }

    /// <summary>Goes on by half of what is in view, and from the end to the next control.</summary>
    public override void OnMove(Vector2 way)
    {
        var (axis, before) = (Direction.Axis(), Value);
        if (IsInteractable)
            Value += (Direction.Turn(1) * 2 - 1) * way[axis] * Size / 2 / (1 - Size);
        if (Value == before)
            base.OnMove(way);
    }

    protected internal override void OnCreated() => ShowValue();

    private float? PartAt(PointerEvent pointer)
    {
        if (!IsInteractable || Rect.FromScreen(pointer.Position, pointer.Camera) is not { } place)
            return null;

        var axis = Direction.Axis();
        return Direction.Turn((place[axis] - Rect.Area.Min[axis]) / Rect.Size[axis]);
    }

    private void Follow(float part)
    {
        if (Size < 1)
            Value = (part - _grip) / (1 - Size);
    }

    private void ShowValue()
    {
        var start = Value * (1 - Size);
        var (a, b) = (Direction.Turn(start), Direction.Turn(start + Size));
        Handle?.Rect.Span(Direction.Axis(), Math.Min(a, b), Math.Max(a, b));
    }
}

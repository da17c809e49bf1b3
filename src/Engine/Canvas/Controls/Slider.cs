using System.Numerics;

namespace Qel.Engine;

/// <summary>Sets a number by a handle that is dragged along a track.</summary>
public class Slider : Control, IPotentialDragHandler, IDragHandler
{
    private float _value;

    public event Action<float>? Changed;

    /// <summary>What the layout wants to happen on a change.</summary>
    public Action<float>? OnChange { get; init; }

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool IsWhole { get; set; }

    public Direction Direction { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(IsWhole ? MathF.Round(value) : value, Min, Max);
            if (_value == value)
                return;

            _value = value;
            ShowValue();
            OnChange?.Invoke(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>The value as a part of the way from the least to the most.</summary>
    public float Part
    {
        get => Max > Min ? (_value - Min) / (Max - Min) : 0;
        set => Value = Min + (Max - Min) * value;
    }

    /// <summary>Covers the track up to the value.</summary>
    public Element? Fill
    {
        get;
        init
        {
            field = value;
            value?.SceneObject.SetParent(SceneObject);
            value?.Rect.Cover();
        }
    }

    /// <summary>Stands at the value, with its own size.</summary>
    public Element? Handle
    {
        get;
        init
        {
            field = value;
            value?.SceneObject.SetParent(SceneObject);
        }
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    /// <summary>A slider follows at once.</summary>
    public virtual void OnPotentialDrag(PointerEvent pointer) => pointer.UsesThreshold = false;

    public virtual void OnDrag(PointerEvent pointer) => Follow(pointer);

    public override void OnMove(Vector2 way)
    {
        var axis = Direction.Axis();
        if (way[axis] == 0 || !IsInteractable)
        {
            base.OnMove(way);
            return;
        }

        var step = IsWhole ? 1 : (Max - Min) / 10;
        Value += (Direction.Turn(1) * 2 - 1) * way[axis] * step;
    }

    protected internal override void OnCreated() => ShowValue();

    private void Follow(PointerEvent pointer)
    {
        if (!IsInteractable || Rect.FromScreen(pointer.Position, pointer.Camera) is not { } place)
            return;

        var axis = Direction.Axis();
        var part = (place[axis] - Rect.Area.Min[axis]) / Rect.Size[axis];
        Part = Direction.Turn(Math.Clamp(part, 0, 1));
    }

    private void ShowValue()
    {
        var (axis, at) = (Direction.Axis(), Direction.Turn(Part));
        var start = Direction.Turn(0);
        Fill?.Rect.Span(axis, Math.Min(start, at), Math.Max(start, at));
        Handle?.Rect.Span(axis, at, at);
    }
}

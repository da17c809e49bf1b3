using System.Numerics;

namespace Qel.Engine;

public enum ScrollMovement
{
    /// <summary>The content may be pulled past its ends and springs back.</summary>
    Elastic,

    /// <summary>The content stops at its ends.</summary>
    Clamped,

    /// <summary>The content goes anywhere.</summary>
    Free,
}

/// <summary>Shows a part of something larger, which the player drags, throws or turns by the wheel.</summary>
public class ScrollView : Element,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    private const float WheelEase = 0.35f;

    /// <summary>With less of the content out of view there is nothing to scroll.</summary>
    private const float Least = 0.01f;

    private Vector2 _lastPosition;
    private Vector2 _dragStart, _contentStart;
    private Vector2 _wheelWay;
    private Vector2 _told = new(float.NaN);
    private bool _isTellingBars;

    /// <summary>The space between the things in it can be dragged too.</summary>
    public ScrollView() => SceneObject.Add(new HitArea());

    /// <summary>Gets both normalised positions when the view has moved.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>The frame that cuts the content; made together with it unless it was given before.</summary>
    public Element Viewport { get; set; } = null!; // set with the content, without which there is nothing to scroll

    /// <summary>Lies at the view's start unless it was placed by hand.</summary>
    public Element Content
    {
        get;
        set
        {
            field = value;
            Viewport ??= new Crop { Name = "Viewport", Stretch = 0 };
            Add(Viewport);
            Viewport.Add(value);
            PlaceAtStart(value.Rect);
        }
    } = null!; // see above

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    public ScrollMovement Movement { get; set; }

    /// <summary>Seconds that the spring at the ends takes.</summary>
    public float Elasticity { get; set; } = 0.1f;

    public bool HasInertia { get; set; } = true;

    /// <summary>The part of the speed that is left after a second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Units for a notch of the wheel.</summary>
    public float WheelStep { get; set; } = 90;

    public bool IsDragging { get; private set; }

    public ScrollBar? HorizontalBar { get; set => Connect(ref field, value, 0); }

    public ScrollBar? VerticalBar { get; set => Connect(ref field, value, 1); }

    /// <summary>0 shows the left end, 1 the right one.</summary>
    public float HorizontalPosition { get => PositionAlong(0); set => SetPosition(0, value); }

    /// <summary>0 shows the lower end, 1 the upper one.</summary>
    public float VerticalPosition { get => PositionAlong(1); set => SetPosition(1, value); }

    public virtual void OnPotentialDrag(PointerEvent pointer) => (Velocity, _wheelWay) = (Vector2.Zero, Vector2.Zero);

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (Viewport.Rect.FromScreen(pointer.Position, pointer.Camera) is not { } place)
            return;

        IsDragging = true;
        (_dragStart, _contentStart) = (place, Content.Rect.AnchoredPosition);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging || Viewport.Rect.FromScreen(pointer.Position, pointer.Camera) is not { } place)
            return;

        var target = _contentStart + (place - _dragStart) * Axes;
        var excess = ExcessAt(target - Content.Rect.AnchoredPosition);
        if (Movement == ScrollMovement.Clamped)
            target -= excess;
        else if (Movement == ScrollMovement.Elastic)
            target -= excess - Stretched(excess);
        Content.Rect.AnchoredPosition = target;
    }

    public virtual void OnEndDrag(PointerEvent pointer) => IsDragging = false;

    public virtual void OnScroll(PointerEvent pointer)
    {
        _wheelWay += (IsVertical ? -Vector2.UnitY : Vector2.UnitX) * Axes * pointer.Scroll * WheelStep;
        Velocity = Vector2.Zero;
    }

    protected internal override void OnLateUpdate()
    {
        if (IsDragging)
            LearnSpeed();
        else
            Glide();

        _lastPosition = Content.Rect.AnchoredPosition;
        var position = new Vector2(HorizontalPosition, VerticalPosition);
        TellBars();
        if (position == _told)
            return;

        _told = position;
        Scrolled?.Invoke(position);
    }

    protected internal override void OnDisabled() => (IsDragging, Velocity, _wheelWay) = (false, Vector2.Zero, Vector2.Zero);

    private Vector2 Axes => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);

    private void PlaceAtStart(Rect content)
    {
        if (content.AnchoredPosition != Vector2.Zero)
            return;

        var edge = new Vector2(0, 1);
        content.AnchorMin = edge;
        content.AnchorMax = edge;
        content.Pivot = edge;
        // Along the axis that doesn't scroll the content is as wide as the view.
        if (!IsHorizontal)
            content.Cover(0);
        if (!IsVertical)
            content.Cover(1);
    }

    private void LearnSpeed()
    {
        if (!HasInertia || Time.UnscaledDelta <= 0)
            return;

        var speed = (Content.Rect.AnchoredPosition - _lastPosition) / Time.UnscaledDelta;
        Velocity = Vector2.Lerp(Velocity, speed, Math.Min(1, Time.UnscaledDelta * 10));
    }

    private void Glide()
    {
        var seconds = Time.UnscaledDelta;
        var (position, velocity) = (Content.Rect.AnchoredPosition, Velocity);
        if (_wheelWay != Vector2.Zero)
        {
            var step = _wheelWay.Length() < 1 ? _wheelWay : _wheelWay * WheelEase;
            _wheelWay -= step;
            position += step - (Movement == ScrollMovement.Free ? Vector2.Zero : ExcessAt(step));
        }

        var excess = Movement == ScrollMovement.Free ? Vector2.Zero : ExcessAt(position - Content.Rect.AnchoredPosition);
        for (var axis = 0; axis < 2; axis++)
        {
            if (excess[axis] != 0 && Movement == ScrollMovement.Elastic)
                (position[axis], velocity[axis]) = SpringBack(position[axis], velocity[axis], excess[axis], seconds);
            else if (excess[axis] != 0)
                (position[axis], velocity[axis]) = (position[axis] - excess[axis], 0);
            else
                (position[axis], velocity[axis]) = Roll(position[axis], velocity[axis], seconds);
        }

        (Velocity, Content.Rect.AnchoredPosition) = (velocity, position);
    }

    private (float Position, float Velocity) Roll(float position, float velocity, float seconds)
    {
        if (!HasInertia)
            return (position, 0);

        velocity *= MathF.Pow(Deceleration, seconds);
        return Math.Abs(velocity) < 1 ? (position, 0) : (position + velocity * seconds, velocity);
    }

    /// <summary>A spring that comes to rest as fast as it can without swinging.</summary>
    private (float Position, float Velocity) SpringBack(float position, float velocity, float excess, float seconds)
    {
        var rate = 1 / Math.Max(Elasticity, 0.01f);
        var (fade, push) = (MathF.Exp(-rate * seconds), velocity + rate * excess);
        var left = (excess + push * seconds) * fade;
        velocity = (velocity - rate * push * seconds) * fade;
        // It is over when nothing more can be seen.
        return Math.Abs(left) < 0.1f && Math.Abs(velocity) < 10 ? (position - excess, 0) : (position - excess + left, velocity);
    }

    /// <summary>How far the content would lie past its ends after a move.</summary>
    private Vector2 ExcessAt(Vector2 move)
    {
        var (view, content) = (Viewport.Rect.Area, ContentArea());
        var excess = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (Axes[axis] == 0)
                continue;

            var (low, high) = (content.Min[axis] + move[axis], content.Max[axis] + move[axis]);
            if (low > view.Min[axis] + 0.001f)
                excess[axis] = low - view.Min[axis];
            else if (high < view.Max[axis] - 0.001f)
                excess[axis] = high - view.Max[axis];
        }

        return excess;
    }

    /// <summary>The content in the view's units; a small one counts as large as the view, around its pivot.</summary>
    private Area ContentArea()
    {
        var (rect, view) = (Content.Rect, Viewport.Rect.Size);
        var scale = new Vector2(rect.LocalScale.X, rect.LocalScale.Y);
        var min = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Area.Min * scale;
        var missing = Vector2.Max(Vector2.Zero, view - rect.Size * scale);
        return Area.Between(min - missing * rect.Pivot, min + rect.Size * scale + missing * (Vector2.One - rect.Pivot));
    }

    /// <summary>The further it is pulled, the harder it goes.</summary>
    private Vector2 Stretched(Vector2 excess)
    {
        var view = Viewport.Rect.Size;
        return new Vector2(Along(excess.X, view.X), Along(excess.Y, view.Y));

        static float Along(float excess, float size) =>
            size <= 0 ? 0 : (1 - 1 / (Math.Abs(excess) * 0.55f / size + 1)) * size * Math.Sign(excess);
    }

    private float PositionAlong(int axis)
    {
        var (view, content) = (Viewport.Rect.Area, ContentArea());
        var hidden = content.Size[axis] - view.Size[axis];
        return hidden > Least ? (view.Min[axis] - content.Min[axis]) / hidden : axis;
    }

    private void SetPosition(int axis, float part)
    {
        Layouts.Rebuild(Content);
        var (view, content) = (Viewport.Rect.Area, ContentArea());
        var target = view.Min[axis] - part * (content.Size[axis] - view.Size[axis]);
        var position = Content.Rect.AnchoredPosition;
        position[axis] += target - content.Min[axis];
        Content.Rect.AnchoredPosition = position;
        Velocity = Velocity.WithElement(axis, 0);
        _wheelWay = Vector2.Zero;
    }

    private void Connect(ref ScrollBar? bar, ScrollBar? next, int axis)
    {
        bar = next;
        if (next is null)
            return;

        if (next.SceneObject.Parent is null)
            Add(next);
        next.Direction = axis == 0 ? Direction.Right : Direction.Up;
        next.Size = 1; // nothing to see before there is something to scroll
        next.Changed += part =>
        {
            if (!_isTellingBars)
                SetPosition(axis, part);
        };
    }

    private void TellBars()
    {
        _isTellingBars = true;
        Tell(HorizontalBar, 0);
        Tell(VerticalBar, 1);
        _isTellingBars = false;

        void Tell(ScrollBar? bar, int axis)
        {
            if (bar is null)
                return;

            var (view, content) = (Viewport.Rect.Size[axis], ContentArea().Size[axis]);
            bar.Size = content - view > Least ? view / content : 1;
            bar.Value = PositionAlong(axis);
        }
    }
}

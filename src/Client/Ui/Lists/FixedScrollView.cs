namespace Qel.Client.Gfx;

/// <summary>A scroll view whose place is a single number, and which can come to rest on whole items.</summary>
public class FixedScrollView : ScrollView
{
    public FixedScrollView() => ListFrame.Prepare(this);

    /// <summary>Comes to rest on multiples of <see cref="ItemSize"/>.</summary>
    public bool Fixed { get; init; }

    /// <summary>Strength of the pull to the nearest one, per second.</summary>
    public float FixedSpring { get; init; } = 10;

    /// <summary>Above this speed it isn't pulled.</summary>
    public float IgnoreDragSpeed { get; init; } = 200;

    public virtual float ItemSize { get; init; }

    public bool Dragging => IsDragging;

    /// <summary>0 at the start; the further the list is scrolled, the more negative.</summary>
    public float AnchoredPosition
    {
        get => IsVertical ? -Content.Rect.AnchoredPosition.Y : Content.Rect.AnchoredPosition.X;
        set => Content.Rect.AnchoredPosition = IsVertical ? new(0, -value) : new(value, 0);
    }

    /// <summary>Brings an item to the start of the view. The last ones stand at its end.</summary>
    public virtual void Focus(int index)
    {
        var axis = IsVertical ? 1 : 0;
        var hidden = MathF.Max(0, Content.Rect.Size[axis] - Viewport.Rect.Size[axis]);
        AnchoredPosition = -(Movement == ScrollMovement.Free ? ItemSize * index : MathF.Min(ItemSize * index, hidden));
    }

    /// <summary>Runs every frame when the view has moved.</summary>
    protected virtual void Step() => Centering();

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Step();
    }

    private void Centering()
    {
        var speed = IsVertical ? -Velocity.Y : Velocity.X;
        if (!Fixed || Dragging || MathF.Abs(speed) > IgnoreDragSpeed)
            return;

        var (position, size) = (AnchoredPosition, ItemSize);
        var past = position % size;
        var target = MathF.Abs(past) > size / 2 ? (position > 0 ? size : -size) : 0;
        if (target != past)
            AnchoredPosition += (target - past) * Time.Delta * FixedSpring;
    }
}

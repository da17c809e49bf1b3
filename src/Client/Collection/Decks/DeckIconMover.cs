namespace Qel.Client.App;

/// <summary>
/// A card that can be pulled up out of its list.
/// Let go, it returns to its place; pulled along the list, it scrolls that.
/// </summary>
public sealed class DeckIconMover(Element iconRoot, ScrollView list) : Component,
    IPotentialDragHandler, IBeginDragHandler, IDragHandler, IPointerUpHandler, IEndDragHandler
{
    /// <summary>Ways up that rise less than this go along the list. The furthest place lies far to one side.</summary>
    private const float Steepness = 0.3f;

    /// <summary>Pixels that tell where it goes.</summary>
    private const float Shortest = 15;

    private Vector3 _place;
    private int _order;
    private Vector2 _pointer;
    private bool _isDecided;

    /// <summary>Whether it may be pulled out now.</summary>
    public Func<bool> CanMove { get; init; } = static () => true;

    /// <summary>It has left its place.</summary>
    public Action? Lifted { get; init; }

    /// <summary>Gets what lies below the pointer.</summary>
    public Action<SceneObject?>? Dropped { get; init; }

    public bool IsMoving { get; private set; }

    /// <summary>A finger that rests first may still pull the card, which else nothing on the screen allows.</summary>
    public void OnPotentialDrag(PointerEvent pointer)
    {
        (pointer.UsesThreshold, _isDecided) = (false, false);
        list.OnPotentialDrag(pointer);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer)
    {
        _pointer = pointer.Position;
        if (!_isDecided)
            Decide(pointer);
        else if (!IsMoving)
            list.OnDrag(pointer);
    }

    /// <summary>A hand that trembles still taps.</summary>
    public void OnPointerUp(PointerEvent pointer) => pointer.IsDragging &= _isDecided;

    public void OnEndDrag(PointerEvent pointer)
    {
        list.OnEndDrag(pointer);
        if (!IsMoving)
            return;

        EndMove();
        Dropped?.Invoke(pointer.Hit);
    }

    public void EndMove()
    {
        IsMoving = false;
        iconRoot.Transform.LocalPosition = _place;
        iconRoot.SceneObject.SiblingIndex = _order;
    }

    protected override void OnUpdate()
    {
        if (IsMoving)
        {
            iconRoot.Transform.Position = Vector3.Lerp(
                iconRoot.Transform.Position, new(MenuTouchManager.ScreenToWorldPoint(_pointer), 0), 0.5f);
        }
    }

    /// <summary>A list that is hidden has no drags any more.</summary>
    protected override void OnDisabled()
    {
        if (IsMoving)
            EndMove();
    }

    private void Decide(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        if (way.Length() < Shortest)
            return;

        if (way.Y > Steepness * MathF.Abs(way.X) && CanMove())
            BeginMove();
        else if (way.Length() >= Pointers.DragThreshold)
            list.OnBeginDrag(pointer);
        else
            return;

        _isDecided = true;
    }

    private void BeginMove()
    {
        IsMoving = true;
        (_place, _order) = (iconRoot.Transform.LocalPosition, iconRoot.SceneObject.SiblingIndex);
        iconRoot.SceneObject.SetAsLastSibling();
        Lifted?.Invoke();
    }
}

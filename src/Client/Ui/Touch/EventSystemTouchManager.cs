/// <summary>Keeps a finger that rests on something from dragging it afterwards.</summary>
public sealed class EventSystemTouchManager : Component
{
    private const float RestSeconds = 0.1f;
    private const int NoDrag = 9999;

    private bool _isMoved;

    /// <summary>Pixels that a finger moves before it drags.</summary>
    public int PixelDragThreshold { get; init; } = 15;

    /// <summary>Seconds that the finger has been lying still.</summary>
    public float HoldTime { get; set; }

    public static bool IsTouch() => Input.Touches.Count > 0;

    /// <summary>Of the first finger; ask only while there is one.</summary>
    public static TouchPhase GetTouchPhase() => Input.Touches[0].Phase;

    protected override void OnUpdate()
    {
        if (!IsTouch() || GetTouchPhase() == TouchPhase.Ended)
        {
            Pointers.DragThreshold = PixelDragThreshold;
            HoldTime = 0;
            _isMoved = false;
        }
        else if (GetTouchPhase() == TouchPhase.Moved)
        {
            (HoldTime, _isMoved) = (0, true);
        }
        else if (GetTouchPhase() == TouchPhase.Stationary)
        {
            if (HoldTime > RestSeconds && !_isMoved)
                Pointers.DragThreshold = NoDrag;
            HoldTime += Time.Delta;
        }
    }
}

/// <summary>What a touch on one element turns out to be.</summary>
public enum TouchMode
{
    PointerDown,
    PointerUp,
    EndHorizontalDrag,
    EndVerticalDrag,
    VerticalDrag,
    HorizontalDrag,
    Drag,
}

/// <summary>Tells a tap from a drag along or across. The direction is decided once in each touch.</summary>
public sealed class TouchEventTriggerManager : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    private readonly List<Action<PointerEvent, TouchMode>> _callBack = [];
    private Vector2 _anchorTouchPos;
    private TouchMode _nowMode;

    /// <summary>Every step of a drag is also told as <see cref="TouchMode.Drag"/>.</summary>
    public bool CanSimpleDrag { get; init; }

    /// <summary>Pixels from the touch's begin on which a drag has no direction yet.</summary>
    public float BorderLength { get; init; } = 30;

    /// <summary>So many degrees off the level a drag still counts as horizontal.</summary>
    public float ArrowHorizontalAngle { get; init; } = 20;

    public void AddButtonCallback(Action<PointerEvent> cb, TouchMode eid) => _callBack.Add((pointer, mode) =>
    {
        if (mode == eid)
            cb(pointer);
    });

    public void StartTouchMode(PointerEvent pointer)
    {
        Invoke(pointer, TouchMode.PointerDown);
        (_anchorTouchPos, _nowMode) = (pointer.Position, TouchMode.PointerDown);
    }

    public void UpdateTouchMode(PointerEvent pointer)
    {
        if (CanSimpleDrag)
            Invoke(pointer, TouchMode.Drag);

        var way = pointer.Position - _anchorTouchPos;
        if (_nowMode == TouchMode.PointerDown && way.Length() > BorderLength)
        {
            var level = MathF.Abs(MathF.Cos(ArrowHorizontalAngle * MathF.PI / 180) * way.Length());
            _nowMode = MathF.Abs(way.X) > level ? TouchMode.HorizontalDrag : TouchMode.VerticalDrag;
            pointer.GiveUpClick(); // a drag must not click the button under the finger
        }

        if (_nowMode != TouchMode.PointerDown)
            Invoke(pointer, _nowMode);
    }

    public void EndTouchMode(PointerEvent pointer)
    {
        _nowMode = _nowMode switch
        {
            TouchMode.HorizontalDrag => TouchMode.EndHorizontalDrag,
            TouchMode.VerticalDrag => TouchMode.EndVerticalDrag,
            _ => TouchMode.PointerUp,
        };
        Invoke(pointer, _nowMode);
    }

    public void Invoke(PointerEvent pointer, TouchMode mode)
    {
        foreach (var callback in _callBack.ToArray())
            callback(pointer, mode);
    }

    void IPointerDownHandler.OnPointerDown(PointerEvent pointer) => StartTouchMode(pointer);

    void IDragHandler.OnDrag(PointerEvent pointer) => UpdateTouchMode(pointer);

    void IPointerUpHandler.OnPointerUp(PointerEvent pointer) => EndTouchMode(pointer);
}

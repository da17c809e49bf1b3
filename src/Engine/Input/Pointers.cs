using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>Tells the objects on canvases what pointers do to them.</summary>
public static class Pointers
{
    private const float UsualThreshold = 15;

    /// <summary>The mouse or first finger, and the finger of keys that stand for places.</summary>
    private static readonly PointerEvent[] _pointers = [new(0), new((int)PointerButton.Middle)];

    /// <summary>The objects that the mouse has entered, the innermost first.</summary>
    private static readonly List<SceneObject> _entered = [];
    private static readonly List<SceneObject> _left = [];

    /// <summary>A pointer that has moved so many logical pixels since it went down begins to drag.</summary>
    public static float DragThreshold { get; set; } = UsualThreshold;

    /// <summary>
    /// Passes an event to the nearest object that handles it, from this one upwards. Answers that object, or null.
    /// </summary>
    public static SceneObject? Send<T>(SceneObject? from, PointerEvent pointer, Action<T, PointerEvent> tell)
        where T : class
    {
        var target = FindHandler<T>(from);
        if (target is not null)
            Tell<T>(target, handler => tell(handler, pointer));
        return target;
    }

    /// <summary>The nearest object that handles an event, from this one upwards.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class
    {
        for (var place = from; place.IsAlive(); place = place.Parent)
        {
            foreach (var component in CollectionsMarshal.AsSpan(place.ComponentList))
            {
                if (component is T && component.IsRunning)
                    return place;
            }
        }

        return null;
    }

    /// <summary>Calls all running handlers on an object. They may destroy it or change its components.</summary>
    internal static void Tell<T>(SceneObject target, Action<T> tell) where T : class
    {
        foreach (var component in target.ComponentList.ToArray())
        {
            if (component is T handler && component.IsRunning)
                Guard.Run(component, () => tell(handler));
        }
    }

    internal static void Handle(in InputEvent happened)
    {
        if (happened.Kind == InputKind.PointerMove)
        {
            foreach (var pointer in _pointers)
                Move(pointer, happened.Position);
            return;
        }

        var own = PointerOf((int)happened.Button);
        Move(own, happened.Position);
        // The second finger is for gestures alone.
        if (happened.Button == PointerButton.Right)
            return;

        switch (happened.Kind)
        {
            case InputKind.PointerDown:
                Press(own);
                break;
            case InputKind.PointerUp:
                Release(own);
                break;
            case InputKind.Wheel:
                Look(own);
                own.Scroll = happened.Amount;
                Send<IScrollHandler>(own.Hit, own, static (handler, pointer) => handler.OnScroll(pointer));
                break;
        }
    }

    /// <summary>Things come and go below a resting mouse.</summary>
    internal static void Step()
    {
        var mouse = _pointers[0];
        if (mouse.LookedIn != Time.FrameCount)
            Look(mouse);

        var hit = mouse.Hit.IsAlive() ? mouse.Hit : null;
        if (hit != (_entered.Count > 0 ? _entered[0] : null))
            Enter(hit, mouse);
    }

    /// <summary>What a finger hits on the canvases, without asking them twice in a frame.</summary>
    internal static SceneObject? HitOf(int finger)
    {
        var pointer = PointerOf(finger);
        Look(pointer);
        return pointer.Hit;
    }

    internal static void Clear()
    {
        _entered.Clear();
        DragThreshold = UsualThreshold;
        foreach (var pointer in _pointers)
            pointer.Reset();
    }

    private static PointerEvent PointerOf(int finger) => _pointers[finger == (int)PointerButton.Middle ? 1 : 0];

    private static void Look(PointerEvent pointer)
    {
        if (pointer.LookedIn == Time.FrameCount && pointer.LookedAt == pointer.Position)
            return;

        (pointer.LookedIn, pointer.LookedAt) = (Time.FrameCount, pointer.Position);
        HitTest.Find(pointer);
    }

    private static void Press(PointerEvent pointer)
    {
        Look(pointer);
        pointer.PressPosition = pointer.Position;
        (pointer.IsDragging, pointer.UsesThreshold) = (false, true);
        var hit = pointer.Hit;
        Selection.SelectAt(hit);
        pointer.Clicked = FindHandler<IPointerClickHandler>(hit);
        pointer.Pressed = Send<IPointerDownHandler>(hit, pointer, static (handler, pointer) => handler.OnPointerDown(pointer))
            ?? pointer.Clicked;
        pointer.Dragged = FindHandler<IDragHandler>(hit);
        Send<IPotentialDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnPotentialDrag(pointer));
    }

    private static void Move(PointerEvent pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        if (pointer.Delta == Vector2.Zero || !pointer.Dragged.IsAlive())
            return;

        var threshold = pointer.UsesThreshold ? DragThreshold : 0;
        if (!pointer.IsDragging && Vector2.Distance(position, pointer.PressPosition) >= threshold)
            BeginDrag(pointer);
        if (pointer.IsDragging)
            Send<IDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnDrag(pointer));
    }

    /// <summary>Something else than what was pressed is dragged: the press ends without a click.</summary>
    private static void BeginDrag(PointerEvent pointer)
    {
        pointer.IsDragging = true;
        Send<IBeginDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnBeginDrag(pointer));
        if (pointer.Pressed == pointer.Dragged)
            return;

        EndPress(pointer);
        pointer.Clicked = null;
    }

    private static void Release(PointerEvent pointer)
    {
        Look(pointer);
        EndPress(pointer);
        if (pointer.Clicked.IsAlive() && FindHandler<IPointerClickHandler>(pointer.Hit) == pointer.Clicked)
            Tell<IPointerClickHandler>(pointer.Clicked, handler => handler.OnPointerClick(pointer));
        if (pointer.IsDragging)
            Send<IEndDragHandler>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnEndDrag(pointer));
        pointer.Clicked = null;
        pointer.Dragged = null;
        pointer.IsDragging = false;
    }

    private static void EndPress(PointerEvent pointer)
    {
        if (pointer.Pressed.IsAlive())
            Tell<IPointerUpHandler>(pointer.Pressed, handler => handler.OnPointerUp(pointer));
        pointer.Pressed = null;
    }

    /// <summary>Everything from the object that was hit upwards is entered.</summary>
    private static void Enter(SceneObject? hit, PointerEvent pointer)
    {
        _left.Clear();
        _left.AddRange(_entered);
        _entered.Clear();
        for (var place = hit; place is not null; place = place.Parent)
            _entered.Add(place);

        foreach (var place in _left)
        {
            if (place.IsAlive() && !_entered.Contains(place))
                Tell<IPointerExitHandler>(place, handler => handler.OnPointerExit(pointer));
        }

        foreach (var place in _entered.ToArray())
        {
            if (place.IsAlive() && !_left.Contains(place))
                Tell<IPointerEnterHandler>(place, handler => handler.OnPointerEnter(pointer));
        }
    }
}

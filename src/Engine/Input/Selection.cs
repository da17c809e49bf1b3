using System.Numerics;

namespace Qel.Engine;

/// <summary>The object that gets keys and texts. A press selects what it hits, or nothing.</summary>
public static class Selection
{
    /// <summary>Windows may lie over each other: from each of them there is a way back.</summary>
    private const int Remembered = 8;

    private static readonly List<SceneObject> _former = [];

    public static SceneObject? Current { get; private set; }

    /// <summary>The player goes from control to control by keys, so the selected one has to be seen.</summary>
    public static bool IsByKeys { get; private set; }

    /// <summary>The control that the player has come to by keys, as long as nothing lies over it.</summary>
    public static Control? Marked =>
        IsByKeys && Current is { IsActive: true } current && HitTest.IsFree(current) ? current.Get<Control>() : null;

    /// <summary>Selects an object in place of the former one; null selects nothing.</summary>
    public static void Select(SceneObject? subject)
    {
        if (subject == Current)
            return;

        var former = Current;
        Current = subject;
        Remember(former);
        if (former.IsAlive())
            Pointers.Tell<IDeselectHandler>(former, static handler => handler.OnDeselect());
        if (subject.IsAlive() && Current == subject)
            Pointers.Tell<ISelectHandler>(subject, static handler => handler.OnSelect());
    }

    internal static void SelectAt(SceneObject? hit)
    {
        IsByKeys = false;
        var place = hit;
        while (place is not null && place.Get<ISelectHandler>() is null && place.Get<IDeselectHandler>() is null)
            place = place.Parent;
        Select(place);
    }

    internal static void Handle(in InputEvent pressed)
    {
        if (Current is not { IsActive: true } current)
        {
            Begin(pressed);
            return;
        }

        if (pressed is { Kind: InputKind.KeyDown, Key: Key.Tab })
        {
            IsByKeys = true;
            current.Get<Control>()?.SelectFollowing(isBackwards: pressed.HasShift);
            return;
        }

        foreach (var component in current.Components)
        {
            if (component is IKeyHandler handler && component.IsRunning && handler.OnKey(pressed))
                return;
        }

        if (pressed.Kind != InputKind.KeyDown)
            return;

        // Keys reach no further than pointers: a window may lie over what is selected.
        if (!HitTest.IsFree(current))
        {
            Begin(pressed);
        }
        else if (pressed is { Key: Key.Enter, IsRepeat: false })
        {
            Pointers.Tell<ISubmitHandler>(current, static handler => handler.OnSubmit());
        }
        else if (WayOf(pressed.Key) is { } way)
        {
            IsByKeys = true;
            Pointers.Tell<IMoveHandler>(current, handler => handler.OnMove(way));
        }
    }

    internal static void Clear()
    {
        (Current, IsByKeys) = (null, false);
        _former.Clear();
    }

    /// <summary>An object that was switched off is no longer selected, and one that is gone stays in no memory.</summary>
    internal static void Step()
    {
        _former.RemoveAll(static former => !former.IsAlive());
        if (Current is { IsActive: false })
            Select(null);
    }

    private static void Remember(SceneObject? former)
    {
        if (former is null)
            return;

        _former.Remove(former);
        _former.Add(former);
        if (_former.Count > Remembered)
            _former.RemoveAt(0);
    }

    /// <summary>
    /// Where nothing is selected, the keys that go on find a place to begin: where the player was before a window
    /// opened, or the first one.
    /// </summary>
    private static void Begin(in InputEvent pressed)
    {
        if (pressed.Kind != InputKind.KeyDown || (pressed.Key != Key.Tab && WayOf(pressed.Key) is null))
            return;

        IsByKeys = true;
        var back = _former.FindLast(static former =>
            former.IsActive && former.Get<Control>() is { IsInteractable: true } && HitTest.IsFree(former));
        if (back is not null)
            Select(back);
        else
            Control.SelectFirst();
    }

    private static Vector2? WayOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Down => -Vector2.UnitY,
        Key.Up => Vector2.UnitY,
        _ => null,
    };
}

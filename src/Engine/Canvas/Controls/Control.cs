using System.Numerics;

namespace Qel.Engine;

public enum ControlState
{
    Normal,

    /// <summary>The pointer is over it, or the player has come to it by keys.</summary>
    Hovered,
    Pressed,
    Disabled,
}

/// <summary>Something that the player can use. How its states look is up to who listens, or to the tints.</summary>
public abstract class Control : Element,
    IPointerEnterHandler, IPointerExitHandler, IPointerDownHandler, IPointerUpHandler, ISelectHandler, IDeselectHandler, IMoveHandler
{
    /// <summary>Controls whose middles are so near in height stand side by side.</summary>
    private const float Line = 24;

    private bool _isHovered;
    private bool _isPressed;
    private ControlState _shown;

    public event Action<ControlState>? StateChanged;

    /// <summary>Colours for the first graphic on the object; none by themselves.</summary>
    public ControlTints? Tints
    {
        get;
        set
        {
            field = value;
            ShowTint();
        }
    }

    /// <summary>It can be used: neither this object nor one above is switched off for the player.</summary>
    public bool IsInteractable
    {
        get
        {
            for (Transform? place = Rect; place is not null; place = place.Parent)
            {
                if (place is Rect { Interactable: false })
                    return false;
            }

            return true;
        }
    }

    public bool IsSelected => Selection.Current == SceneObject;

    public ControlState State =>
        !IsInteractable ? ControlState.Disabled
        : _isPressed ? ControlState.Pressed
        : _isHovered || (IsSelected && Selection.IsByKeys) ? ControlState.Hovered
        : ControlState.Normal;

    private Vector3 Place => Rect.ToWorld(new Vector3(Rect.Area.Center, 0));

    public virtual void OnPointerEnter(PointerEvent pointer) => Change(ref _isHovered, true);

    public virtual void OnPointerExit(PointerEvent pointer) => Change(ref _isHovered, false);

    public virtual void OnPointerDown(PointerEvent pointer) => Change(ref _isPressed, true);

    public virtual void OnPointerUp(PointerEvent pointer) => Change(ref _isPressed, false);

    public virtual void OnSelect()
    {
    }

    public virtual void OnDeselect()
    {
    }

    /// <summary>Selects the next control that way.</summary>
    public virtual void OnMove(Vector2 way)
    {
        if (FindNext(way) is { } next)
            Selection.Select(next.SceneObject);
    }

    /// <summary>Selects the control with which a reader begins.</summary>
    internal static void SelectFirst() => Selection.Select(InReadingOrder(null).FirstOrDefault()?.SceneObject);

    /// <summary>Selects the control that a reader comes to next, or came from; after the last one the first.</summary>
    internal void SelectFollowing(bool isBackwards)
    {
        var controls = InReadingOrder(this).ToList();
        var next = controls.IndexOf(this) + (isBackwards ? controls.Count - 1 : 1);
        Selection.Select(controls[next % controls.Count].SceneObject);
    }

    protected internal override void OnLateUpdate() => ShowState();

    internal override void OnRunningChanged()
    {
        base.OnRunningChanged();
        (_isHovered, _isPressed) = (false, false);
        if (IsRunning)
            ShowTint();
    }

    /// <summary>The nearest one that can be pressed, where places off the way count as further.</summary>
    private Control? FindNext(Vector2 way)
    {
        var from = Place;
        var (best, bestRank) = ((Control?)null, float.MaxValue);
        foreach (var component in Components.All<Control>())
        {
            var other = (Control)component;
            var to = other.Place - from;
            var along = Vector2.Dot(new Vector2(to.X, to.Y), way);
            var rank = along + 3 * Math.Abs(Vector2.Dot(new Vector2(to.X, to.Y), new Vector2(way.Y, -way.X)));
            if (along > 1 && rank < bestRank && other.IsInteractable && HitTest.IsFree(other.SceneObject))
                (best, bestRank) = (other, rank);
        }

        return best;
    }

    /// <summary>All that can be pressed, and the given one.</summary>
    private static IEnumerable<Control> InReadingOrder(Control? current) => Components.All<Control>().Cast<Control>()
        .Where(control => control == current || (control.IsInteractable && HitTest.IsFree(control.SceneObject)))
        .OrderByDescending(control => MathF.Round(control.Place.Y / Line)).ThenBy(control => control.Place.X);

    private void Change(ref bool flag, bool isOn)
    {
        flag = isOn;
        ShowState();
    }

    private void ShowState()
    {
        if (_shown == State)
            return;

        _shown = State;
        ShowTint();
        StateChanged?.Invoke(_shown);
    }

    private void ShowTint()
    {
        if (Tints is { } tints && SceneObject.Get<Graphic>() is { } graphic)
            graphic.Tint = tints.Of(State);
    }
}

/// <summary>Colours that a control's picture is multiplied with.</summary>
public sealed record ControlTints(Color Hovered, Color Pressed, Color Disabled)
{
    public static ControlTints Usual { get; } = new(new(0.95f, 0.95f, 0.95f), new(0.8f, 0.8f, 0.8f), new(0.6f, 0.6f, 0.6f, 0.7f));

    public Color Of(ControlState state) => state switch
    {
        ControlState.Hovered => Hovered,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => Color.White,
    };
}

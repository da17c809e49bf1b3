namespace Qel.Client.Gfx;

/// <summary>A button that also tells when a press begins, and when it lasts long.</summary>
public class QelButton : Button
{
    private RoutineHandle? _pressRoutine;
    private bool _press;

    public QelButton()
    {
    }

    public QelButton(Action onClick) : base(onClick)
    {
    }

    /// <summary>Seconds until a press is a long one, for all buttons.</summary>
    public static float LongPressTime { get; set; } = 1;

    public Action? onPointerDown { get; set; }

    /// <summary>Raised once in each press that lasts. The click still follows when the finger is lifted.</summary>
    public Action? onLongPress { get; set; }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInteractable)
            return;

        base.OnPointerDown(pointer);
        StopRoutine(_pressRoutine);
        _pressRoutine = StartRoutine(Press());
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        _press = false;
        base.OnPointerUp(pointer);
    }

    private IEnumerator Press()
    {
        _press = true;
        onPointerDown?.Invoke();
        yield return Wait.Seconds(LongPressTime);
        if (_press && IsInteractable)
            onLongPress?.Invoke();
        _press = false;
    }
}

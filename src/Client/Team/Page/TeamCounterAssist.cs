/*
 * Lets the player pick a number with buttons that add or take fixed steps. A short press goes
 * through the button's click handler, a long one through OnUpdate, and _timer, shared by the
 * buttons, decides which of the two counts. Both end in Add, which keeps the result within the
 * bounds.
 */
using System.Globalization;

/// <summary>Chooses a number between two bounds. A button that is held counts on, faster and faster.</summary>
public sealed partial class TeamCounterAssist : QelElement
{
    /// <summary>A longer press isn't a click any more.</summary>
    private const float ClickThresholdTime = 0.5f;

    private readonly Label _count = new() { Font = Fonts.Head, Width = 96, Height = 44, Fit = (15, 28), Alignment = Anchor.MiddleCenter };
    /// <summary>
    /// From left to right: steps of 1 and 10 give -10, -1, +1, +10.
    /// </summary>
    private readonly (OvButton Button, int Step)[] _buttons;
    private int _pointMin;
    private int _pointMax = 999;
    private float _timer;

    /// <param name="steps">What the buttons on either side add or take, the smallest first.</param>
    public TeamCounterAssist(params IReadOnlyList<int> steps)
    {
        _buttons = [.. steps.Reverse().Select(step => Make(-step)), .. steps.Select(Make)];
        Layout = new Row
        {
            Gap = 8, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                .. _buttons.Take(steps.Count).Select(each => each.Button),
                _count,
                .. _buttons.Skip(steps.Count).Select(each => each.Button),
            ],
        };
    }

    /// <summary>The number was set, to whatever it is.</summary>
    public event Action? Changed;

    /// <summary>
    /// The setter doesn't look at the bounds, and it raises Changed even if the value stays the
    /// same.
    /// </summary>
    public int CurrentPoint
    {
        get;
        set
        {
            field = value;
            _count.Text = value.ToString(CultureInfo.InvariantCulture);
            Changed?.Invoke();
        }
    }

    /// <summary>
    /// The bounds are assigned before the number, so listeners of Changed can already rely on them.
    /// The start is taken as it is, even outside them.
    /// </summary>
    public void Initialize(int start, int min, int max) => (_pointMin, _pointMax, CurrentPoint) = (min, max, start);

    public void Max() => CurrentPoint = _pointMax;

    public void Min() => CurrentPoint = _pointMin;

    protected override void OnUpdate()
    {
        // With no button pressed, Find gives an empty pair whose Button is null, and the time
        // starts over.
        if (Array.Find(_buttons, each => each.Button.State == ControlState.Pressed) is not { Button: not null } held)
        {
            _timer = 0;
            return;
        }

        _timer += Time.Delta;
        // The factor is cut to a whole number, so it is 0 until a full second has passed. After 2
        // seconds it is 8, and a step of 10 adds 80 with each update.
        if (_timer > ClickThresholdTime)
            Add(held.Step * (int)MathF.Pow(_timer, 3));
    }

    private (OvButton Button, int Step) Make(int step)
    {
        var button = new OvButton(step.ToString("+0;-0", CultureInfo.InvariantCulture), ButtonLook.Sky, () =>
        {
            if (_timer <= ClickThresholdTime)
                Add(step);
        })
        { Width = 84, Height = 52 };
        return (button, step);
    }

    /// <summary>
    /// Added as long, so a big change can't overflow before it is clamped: 995 + 10 with a maximum
    /// of 999 gives 999.
    /// </summary>
    private void Add(int change) => CurrentPoint = (int)Math.Clamp((long)CurrentPoint + change, _pointMin, _pointMax);
}

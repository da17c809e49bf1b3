/*
 * Shows a number between a minus and a plus button. Init sets the bounds and the first number, and
 * OnStart ties the buttons to steps of AddValue. Init and both buttons go through Choose, which
 * changes Current and the label together.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Chooses a number between two bounds.</summary>
public sealed class CommonCountSelector : QelElement
{
    private readonly OvButton _addButton = new(Art.IconPlus, ButtonLook.RoundSky);
    private readonly OvButton _subButton = new(Art.IconMinus, ButtonLook.RoundSky);
    private readonly Label _selectCount = new() { Font = Fonts.Head with { Size = 36 }, Alignment = Anchor.MiddleCenter, Width = 120 };

    public CommonCountSelector() =>
        Layout = new Row { Gap = 8, Align = Align.Center, Pack = Align.Center, Children = [_subButton, _selectCount, _addButton] };

    public long Current { get; set; }

    public long Min { get; set; }

    public long Max { get; set; }

    public long AddValue { get; set; } = 1;

    public void Init(long current, long min, long max)
    {
        (Min, Max) = (min, max);
        Choose(current);
    }

    protected override void OnStart()
    {
        // Bounds and step are read at each press, so later changes count. From 8 with a step of 5
        // and a Max of 10, the sum 13 is cut to 10.
        _addButton.Clicked += () => Choose(Math.Min(Current + AddValue, Max));
        _subButton.Clicked += () => Choose(Math.Max(Current - AddValue, Min));
    }

    private void Choose(long count)
    {
        Current = count;
        _selectCount.Text = count.ToString(CultureInfo.InvariantCulture);
    }
}

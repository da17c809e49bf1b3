/*
 * Shows an integer that glides to its target, quickly at first and then slower. SetCount stores
 * the target and starts Count only if none is running; a running one reads the new target in its
 * next frame. An inactive label takes the value at once.
 */
using System.Globalization;

/// <summary>A number that runs to its new value.</summary>
public sealed class CommonCountLabel : QelElement
{
    /// <summary>
    /// Steps are cut to whole numbers, so a small gap would stop shrinking: at 1/60 s a gap of 5
    /// gives 0.83, thus 0. The rest is therefore jumped.
    /// </summary>
    private const int AtOnce = 9;

    private readonly Label _label;
    private bool _nowCounting;
    private int _showValue;
    private int _trueValue;

    public CommonCountLabel() : this(Fonts.Label)
    {
    }

    public CommonCountLabel(Font font)
    {
        _label = new Label("0") { Font = font };
        Layout = _label;
    }

    /// <summary>Something that is no number.</summary>
    public string Text { set => _label.Text = value; }

    public Anchor Alignment { set => _label.Alignment = value; }

    public void SetCount(int value, bool isImmediately)
    {
        _trueValue = value;
        if (isImmediately || !SceneObject.IsActive)
            Show(value);
        else if (!_nowCounting)
            StartRoutine(Count());
    }

    /// <summary>Nobody sees it count on.</summary>
    protected override void OnDisabled()
    {
        // Clearing the flag afterwards lets the next SetCount start a new count.
        if (_nowCounting)
            Show(_trueValue);
        _nowCounting = false;
    }

    private IEnumerator Count()
    {
        _nowCounting = true;
        while (true)
        {
            // Each frame covers ten times its duration of the gap, at most all of it: at 1/60 s, 0
            // goes to 16 on the way to 100. The float keeps the subtraction from overflowing.
            var step = Math.Clamp(Time.Delta * 10, 0, 1) * ((float)_trueValue - _showValue);
            _showValue += (int)step;
            if (Math.Abs((long)_showValue - _trueValue) <= AtOnce)
                break;

            Show(_showValue);
            yield return null;
        }

        Show(_trueValue);
        _nowCounting = false;
    }

    private void Show(int value)
    {
        _showValue = value;
        _label.Text = value.ToString(CultureInfo.InvariantCulture);
    }
}

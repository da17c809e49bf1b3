/*
 * A row with a title on the left and a signed number on the right. Num keeps the value and writes
 * it; Init and SetBar put marks in its place.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What some points were for, and how many there were.</summary>
public sealed class ResultPoint : Row
{
    private readonly Label _titleText;
    private readonly Label _numText;
    private long _num;

    public ResultPoint(string title = "")
    {
        (Height, Gap, Align) = (38, 10, Align.Center);
        _titleText = new Label(title) { Font = Fonts.Strong, Fit = (14, 23), Height = 34, Grow = 1, Wraps = false, Alignment = Anchor.MiddleLeft };
        _numText = new Label { Font = Fonts.Head, Width = 84, Height = 36, Wraps = false, Alignment = Anchor.MiddleRight };
        Children = [_titleText, _numText];
    }

    /// <summary>Gains have their sign.</summary>
    public long Num
    {
        get => _num;
        set
        {
            _num = value;
            // The three parts are for gains, losses and zero: 12 gives "+12", -3 gives "-3" and 0
            // gives "0".
            _numText.Text = value.ToString("+0;-0;0", CultureInfo.InvariantCulture);
        }
    }

    public string Title { get => _titleText.Text; set => _titleText.Text = value; }

    /// <summary>How the number is written.</summary>
    public Font Font { init => _numText.Font = value; }

    public float NumWidth { init => _numText.Width = value; }

    /// <summary>
    /// Sets the value to 0 but shows dashes until Num or SetBar writes over them. SetBar changes
    /// the text alone.
    /// </summary>
    public void Init() => (_num, _numText.Text) = (0, "---");

    /// <summary>There were none.</summary>
    public void SetBar() => _numText.Text = "-";
}

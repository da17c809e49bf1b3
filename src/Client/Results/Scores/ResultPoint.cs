/*
 * Shows one line of points as a title beside a signed number, or as a large number alone, with the
 * number's value and its text kept apart so that marks can stand in for it.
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
        (Height, Gap, Align, Pack) = (40, 8, Align.Center, Align.Center);
        _titleText = new Label(title) { Font = Fonts.Head, Fit = (15, 26), Height = 38, Grow = 1, Alignment = Anchor.MiddleLeft };
        _titleText.IsShown = title.Length > 0;
        _numText = new Label { Font = Fonts.Head, Fit = (18, 32), Width = 116, Height = 38, Alignment = Anchor.MiddleRight };
        Children = [_titleText, _numText];
    }

    /// <summary>Gains have their sign.</summary>
    public long Num
    {
        get => _num;
        set
        {
            _num = value;
            // The three parts of the format are for gains, losses and zero: 12 gives "+12", -3
            // gives "-3" and 0 gives "0".
            _numText.Text = value.ToString("+0;-0;0", CultureInfo.InvariantCulture);
        }
    }

    public string Title { get => _titleText.Text; set => _titleText.Text = value; }

    /// <summary>A number that stands for itself.</summary>
    public Font LargeFont
    {
        // The text may shrink to half the font's size: 58 fits from 29 to 58 in a box 210 wide and
        // 75.4 high.
        init => (_numText.Font, _numText.Fit, _numText.Width, _numText.Height, _numText.Alignment) =
            (value, (value.Size / 2, value.Size), 210, value.Size * 1.3f, Anchor.MiddleCenter);
    }

    /// <summary>
    /// Goes past the setter of Num, which would write "0" in place of the dashes.
    /// </summary>
    public void Init() => (_num, _numText.Text) = (0, "---");

    /// <summary>There were none.</summary>
    public void SetBar() => _numText.Text = "-";
}

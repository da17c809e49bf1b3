/*
 * Shows a battle's end date above a row of extras. The base class writes the date and owns the row
 * More; derived classes fill that row in their constructors and extend Set with their own values.
 * Whether the row is shown is switched apart from its content.
 */
using System.Globalization;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>When a battle was, and below it what its list tells beside that.</summary>
internal abstract class DateViewer : Element
{
    private readonly Label _date = new() { Font = Fonts.Caption };

    /// <summary>
    /// More exists already, since property initializers run before this body; derived constructors
    /// add their parts to it afterwards.
    /// </summary>
    protected DateViewer() => Layout = new Column { Align = Align.Center, Children = [_date, More] };

    protected Row More { get; } = new() { Gap = 4, Height = 28, Align = Align.Center };

    public virtual void Set(ReplayInfo replay) =>
        _date.Text = AppTimeUtil.GetFriendlyDate(replay.EndDateTIme.ToLocalTime());
}

/// <summary>Tells how often the battle has been seen.</summary>
internal sealed class HblDateViewer : DateViewer
{
    private readonly Label _views = new() { Font = Fonts.Strong };

    public HblDateViewer()
    {
        More.Add(new Image(Art.IconPlay) { Width = 22, Height = 22 });
        More.Add(_views);
    }

    /// <summary>
    /// Hides only the lower row; the date stays, and Set goes on writing the number while it is
    /// hidden.
    /// </summary>
    public void SetViews(bool isShown) => More.IsShown = isShown;

    public override void Set(ReplayInfo replay)
    {
        // Without the base call the row would keep the date of the battle shown before.
        base.Set(replay);
        _views.Text = replay.PlayCount.ToString(CultureInfo.InvariantCulture);
    }
}

/// <summary>Tells the points that the player got.</summary>
internal sealed class OptionDateViewer : DateViewer
{
    private readonly Label _point = new() { Font = Fonts.Strong };
    private readonly Image _upIcon = new(Art.IconUp) { Width = 22, Height = 22 };
    private readonly Image _downIcon = new(Art.IconDown) { Width = 22, Height = 22 };

    public OptionDateViewer()
    {
        // At most one of the arrows is shown at a time, and both come before the number.
        foreach (var part in new Element[] { _upIcon, _downIcon, _point })
            More.Add(part);
    }

    public void SetPoints(bool flag) => More.IsShown = flag;

    public override void Set(ReplayInfo replay)
    {
        base.Set(replay);
        // A gain needs its plus sign written, while a loss brings its own minus: 12 gives ＋12pt
        // with the up arrow, -5 gives -5pt with the down arrow, and 0 gives 0pt with neither.
        _point.Text = replay.GetPoint > 0 ? $"＋{replay.GetPoint}pt" : $"{replay.GetPoint}pt";
        (_upIcon.IsShown, _downIcon.IsShown) = (replay.GetPoint > 0, replay.GetPoint < 0);
    }
}

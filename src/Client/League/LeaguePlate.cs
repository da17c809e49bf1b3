/*
 * Shows a league's emblem and name, with the points and a gauge towards the next league. Show sets
 * the league and draws the points at once; Count then runs them to a new number over several
 * frames. Both draw through ShowPoints, which remembers the number so that the next count starts
 * from it.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>The player's league, and how far the next one is.</summary>
internal sealed class LeaguePlate : QelElement
{
    private readonly LeagueEmblem _emblem = new(84) { Anchor = Anchor.MiddleLeft, X = 4 };
    private readonly Label _name = new() { Anchor = Anchor.UpperLeft, X = 100, Y = -8, Width = 210, Height = 32, Font = Fonts.Label, Fit = (14, 25), Wraps = false, Alignment = Anchor.MiddleLeft };
    private readonly Label _points = new() { Stretch = 0, Font = Fonts.Tiny, Wraps = false, Alignment = Anchor.MiddleCenter };
    private readonly QelUIGauge _gauge = new(Art.GaugeRed) { Anchor = Anchor.LowerLeft, X = 98, Y = 12, Width = 212, Height = 26 };
    private MstLeagueRecord? _league;
    private float _shown;

    public LeaguePlate()
    {
        (Width, Height) = (330, 84);
        _gauge.Add(_points);
        Children = [new Image(Art.Cloth) { Stretch = new Border(40, 2, 0, 2), IsTarget = false }, _emblem, _name, _gauge];
    }

    public void Show(long league, long points)
    {
        _league = DataManager.GetMstLeagueRecord(league);
        _emblem.Show(_league);
        _name.Text = LeagueDialogRankDown.CalcLeagueParam(league).Name + Message.Get(MstMessageEnum.League);
        ShowPoints(points);
    }

    /// <summary>The points run to their new number.</summary>
    public IEnumerator Count(long points, float seconds)
    {
        var start = _shown;
        for (var elapsed = 0f; elapsed < seconds; elapsed += Time.Delta)
        {
            ShowPoints(float.Lerp(start, points, Ease.Out(elapsed / seconds)));
            yield return null;
        }

        // The loop ends before the full time is drawn, so this sets the exact number; with zero
        // seconds it is the only step.
        ShowPoints(points);
    }

    private void ShowPoints(float points)
    {
        _shown = points;
        var (from, next) = (_league?.PtFrom ?? 0, DataManager.GetNextLeagueReachPoint(_league?.LeagueId ?? 0));
        _points.Text = string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(points):N0} / {next:N0}");
        // If the league starts at 1000 and the next at 1500, 1200 points give 200 / 500 = 0.4. The
        // divisor is at least 1, so equal bounds don't divide by zero.
        _gauge.Value = (points - from) / MathF.Max(1, next - from);
    }
}

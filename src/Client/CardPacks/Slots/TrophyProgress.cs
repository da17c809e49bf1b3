/*
 * Shows one trophy as a row of name, stars, gauge and a button back to the list. The constructor
 * builds the row once, and Init fills it from the trophy's record and the team's points.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>How far a team is on its way to a trophy.</summary>
internal sealed class TrophyProgress : QelElement
{
    private readonly Label _trophyName = new() { Font = Fonts.Head, Height = 44, Grow = 1, Fit = (16, 28) };
    private readonly Label _trophyPoint = new() { Stretch = 0, Font = Fonts.Tag, Alignment = Anchor.MiddleCenter };
    private readonly QelUIGauge _trophyGauge = new(Art.GaugeLeaf) { Width = 300, Height = 36 };
    private readonly Image[] _stars = [.. Enumerable.Range(0, 3).Select(_ => new Image(Art.IconStar) { Width = 40, Height = 40 })];
    private readonly OvButton _trophyListButton = new(Words.Of("トロフィーいちらん"), ButtonLook.Sky) { Width = 240 };

    public TrophyProgress()
    {
        // The label is stretched over the gauge, so the points are read on top of the bar.
        _trophyGauge.Add(_trophyPoint);
        Layout = new Row
        {
            Gap = 16, Height = 68, Align = Align.Center,
            Children = [_trophyName, .. _stars, _trophyGauge, _trophyListButton],
        };
    }

    /// <param name="record">The trophy.</param>
    /// <param name="totalPoint">What the team has.</param>
    /// <param name="close">Goes back to the list.</param>
    public void Init(MstTrophyRecord record, int totalPoint, Action close)
    {
        _trophyName.Text = $"{record.DisplayName} {Message.Get(MstMessageEnum.Message_00221)}";
        // Reaching the points exactly already counts as cleared; 30 of 120 reads "30/120".
        _trophyPoint.Text = totalPoint < record.Point
            ? string.Create(CultureInfo.InvariantCulture, $"{totalPoint}/{record.Point}")
            : Words.Of("クリア！");
        // The cast keeps the fraction, so 30 of 120 gives 0.25. A trophy that asks for 0 points is
        // divided by 1 instead.
        _trophyGauge.Value = (float)totalPoint / Math.Max(1, record.Point);
        for (var star = 0; star < _stars.Length; star++)
            _stars[star].IsShown = star < record.Rarity;
        _trophyListButton.Clicked += close;
    }
}

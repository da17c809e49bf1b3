/*
 * Shows one past season with its name and period, and hands its id to the callback when tapped.
 * The list reuses these rows, so Show replaces the season while the button stays the same.
 */
namespace Qel.Client.App;

/// <summary>A past season. A tap leads to its best players.</summary>
public sealed class RankingOldSeasonItem : QelElement
{
    private readonly Label _month = new() { Font = Fonts.Head, Grow = 1, Height = 40, Fit = (16, 28) };
    private readonly Label _period = new() { Font = Fonts.Strong };
    private long _id;

    /// <param name="callback">Gets the season that was chosen.</param>
    public RankingOldSeasonItem(Action<long> callback)
    {
        Layout = new Row
        {
            Back = Art.Slip, Height = 92, Padding = new Border(26, 12), Gap = 16, Align = Align.Center,
            Children =
            [
                new Image(Art.IconCrown) { Width = 52, Height = 52 }, _month, _period,
                new Image(Art.IconNext) { Width = 40, Height = 40 },
            ],
        };
        // The id is read at the time of the tap, not when the button is made, so the callback gets
        // the season shown last.
        Add(new OvButton(() => callback(_id)) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] });
    }

    public void Show(MstLeagueSeasonBaseRecord record)
    {
        // Has to change together with the texts, or a tap would open another season than the one
        // that is read.
        _id = record.Id;
        _month.Text = record.Name ?? "";
        _period.Text = AppTimeUtil.GetFriendlyPeriod(record.Start, record.End);
    }
}

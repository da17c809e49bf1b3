using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>
/// A time in which teams gather points,
/// with the days after it on which their members can still fetch what that has brought.
/// </summary>
internal sealed class TrophySeason(Season season, MstTrophySeasonRecord row)
{
    /// <summary>Its rows come again, but never with this.</summary>
    public long Number => row.StartTime.Ticks;

    public DateTimeOffset Start => new(row.StartTime, TimeSpan.Zero);

    /// <summary>Points count.</summary>
    public bool IsOn => season.IsIn(row.StartTime, row.EndTime);

    /// <summary>The easiest first.</summary>
    public MstTrophyRecord[] Trophies =>
        [.. season.Rows<MstTrophyRecord>().Where(trophy => trophy.TrophySeasonId == row.Id).OrderBy(trophy => trophy.Point)];

    public static TrophySeason? At(Season season)
    {
        var row = season.Rows<MstTrophySeasonRecord>()
            .FirstOrDefault(row => season.IsIn(row.StartTime, row.EndTime.AddDays(row.RewardDays)));
        return row is null ? null : new(season, row);
    }
}

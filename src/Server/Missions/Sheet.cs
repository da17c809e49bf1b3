using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>The sheet of missions that opens day by day, from a login of the player's own. It comes again after some weeks.</summary>
internal sealed class Sheet(Season season, PlayerState state)
{
    private static readonly TimeSpan _cycle = TimeSpan.FromDays(28);

    private readonly MstTearoffMissionBaseRecord? _row = season.Rows<MstTearoffMissionBaseRecord>().FirstOrDefault();

    private readonly DateTime _start = new(state.SheetStart, DateTimeKind.Utc);

    public bool IsOpen => _row is not null && season.Day >= _start && season.Day < _start.AddDays(_row.ValidDays);

    public long Id => _row!.Id; // there is one as long as it is open

    /// <summary>Tells this time from others.</summary>
    public long Period => state.SheetStart;

    public int DaysOpen => Math.Min((season.Day - _start).Days + 1, Missions.Select(entry => (int)entry.Days).DefaultIfEmpty().Max());

    public DateTimeOffset End => new(_start.AddDays(_row!.ValidDays) + Season.DayStart, TimeSpan.Zero);

    public IEnumerable<MstTearoffMissionRecord> Missions => season.Rows<MstTearoffMissionRecord>().Where(entry => entry.Id == _row?.Id);

    /// <summary>What the sheet pays when so many of its missions are done.</summary>
    public IEnumerable<long> RewardsFor(int done) =>
        season.Rows<MstTearoffMissionRewardRecord>().Where(step => step.Id == _row?.Id && step.CompleteCnt == done).OrderByDescending(step => step.Priority).Select(step => step.RewardId);

    /// <summary>Begins with this day, unless the last time was not long ago.</summary>
    public void Begin()
    {
        if (season.Day >= _start + _cycle)
            state.SheetStart = season.Day.Ticks;
    }
}

using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>The sheet of missions that opens day by day. It begins with a login of the player's own, and again some weeks later.</summary>
internal sealed class Sheet(Season season, PlayerState state)
{
    private const int SheetsRemembered = 4;

    private static readonly TimeSpan _cycle = TimeSpan.FromDays(28);

    private readonly MstTearoffMissionBaseRecord? _row = season.Rows<MstTearoffMissionBaseRecord>().FirstOrDefault();

    public bool IsOpen => _row is not null && season.Day >= Start && season.Day < Start.AddDays(_row.ValidDays);

    public long Id => _row!.Id; // there is one as long as it is open

    public int DaysOpen => Math.Min((season.Day - Start).Days + 1, (int)_row!.DisplayableDays);

    public DateTimeOffset End => Season.StartOf(Start.AddDays(_row!.ValidDays));

    public IEnumerable<MstTearoffMissionRecord> Missions => season.Rows<MstTearoffMissionRecord>().Where(entry => entry.Id == _row?.Id);

    private DateTime Start => new(state.SheetStart, DateTimeKind.Utc);

    /// <summary>Whether the mission's day is open.</summary>
    public bool Has(long mission) => IsOpen && Missions.Any(entry => entry.MissionId == mission && entry.Days <= DaysOpen);

    /// <summary>What the sheet pays with the mission that makes it so many.</summary>
    public IEnumerable<long> RewardsFor(int done) => season.Rows<MstTearoffMissionRewardRecord>()
        .Where(step => step.Id == _row?.Id && step.CompleteCnt == done)
        .OrderByDescending(step => step.Priority)
        .Select(step => step.RewardId);

    /// <summary>Begins today if it is time. If the clock was set back, the sheet of that time goes on.</summary>
    public void Begin()
    {
        if (IsTimeOf(state.SheetStart))
            return;

        var former = state.FormerSheets?.Find(IsTimeOf) ?? 0;
        state.FormerSheets = [.. (state.FormerSheets ?? []).TakeLast(SheetsRemembered - 1), state.SheetStart];
        state.SheetStart = former == 0 ? season.Day.Ticks : former;
    }

    private bool IsTimeOf(long start) => season.Day.Ticks >= start && season.Day.Ticks < start + _cycle.Ticks;
}

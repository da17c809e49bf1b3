namespace Qel.Client.App;

/// <summary>The five windows of a season in which one can fight, one a day.</summary>
public class RivalBattleTerm
{
    private Dictionary<int, DailySchedule>? _dailySchedules;

    public enum BattleTerm
    {
        NotInitialized,
        BeforeBattle,
        Open,
        AfterBattle,
    }

    /// <param name="arenaStart">The first window begins then or later.</param>
    /// <param name="arenaEnd">There are always five windows, whatever it says.</param>
    /// <param name="timeStart">The hour at which they open, in UTC.</param>
    /// <param name="timeEnd">That at which they close, which may be on the next day.</param>
    public void Init(DateTimeOffset arenaStart, DateTimeOffset arenaEnd, int timeStart, int timeEnd)
    {
        var start = NotBefore(arenaStart, arenaStart.Date, timeStart);
        var end = NotBefore(start, start.Date, timeEnd);
        _dailySchedules = Enumerable.Range(0, RivalManager.SeasonDayCount)
            .ToDictionary(day => day + 1, day => new DailySchedule(start.AddDays(day), end.AddDays(day)));

        static DateTimeOffset NotBefore(DateTimeOffset least, DateTime date, int hour) =>
            new DateTimeOffset(date, TimeSpan.Zero).AddHours(hour) is var time && time < least ? time.AddDays(1) : time;
    }

    public virtual BattleTerm GetTerm(int serverDay, DateTimeOffset now)
    {
        if (_dailySchedules?.TryGetValue(serverDay, out var day) != true)
            return BattleTerm.NotInitialized;
        return now < day.Start ? BattleTerm.BeforeBattle : now < day.End ? BattleTerm.Open : BattleTerm.AfterBattle;
    }

    /// <summary>The year 1 when there is none any more.</summary>
    public virtual DateTimeOffset GetNextOpen(DateTimeOffset now) => NextOf(static day => day.Start, now);

    /// <inheritdoc cref="GetNextOpen"/>
    public virtual DateTimeOffset GetNextClose(DateTimeOffset now) => NextOf(static day => day.End, now);

    private DateTimeOffset NextOf(Func<DailySchedule, DateTimeOffset> moment, DateTimeOffset now) =>
        (_dailySchedules?.Values.AsEnumerable() ?? []).Select(moment).Order().FirstOrDefault(time => time > now);

    /// <summary>The window of a day. Its end is the first moment outside.</summary>
    public readonly record struct DailySchedule(DateTimeOffset Start, DateTimeOffset End);
}

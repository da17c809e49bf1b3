namespace Qel.Client.App;

/// <summary>The game's calendar: when a new day begins and when shops and machines change. Times of day are UTC.</summary>
public static partial class AppTimeUtil
{
    private static readonly TimeSpan _reloginHms = new(2, 0, 0);
    private static readonly TimeSpan[] _teamMissionUpdateHms = [new(2, 0, 0)];

    /// <summary>When the shop's offers of the day change.</summary>
    public static TimeSpan[] DailyShopUpdateHms { get; } = [new(2, 0, 0)];

    /// <summary>When the teams' machines can be used again.</summary>
    public static TimeSpan[] CraftMachineUpdateHms { get; } = [.. CraftMachineRules.Resets];

    /// <summary>The beginning of the game's day on the date that the moment shows.</summary>
    public static DateTimeOffset GetReloginTime(DateTimeOffset time) => OnDateOf(time, _reloginHms);

    /// <summary>When the next day begins; the very moment of it is its own.</summary>
    public static DateTimeOffset GetNextReloginTime(DateTimeOffset time) =>
        GetReloginTime(time) is var relogin && relogin < time ? relogin.AddDays(1) : relogin;

    /// <summary>A new day has begun since the login. Beginners aren't interrupted.</summary>
    public static bool CheckRelogin() =>
        TutorialManager.IsFinished() && GetNextReloginTime(DataManager.Instance.LastLoginTime) < TimeUtil.ServerTime;

    /// <summary>Since when the shop has had what it offers at that time.</summary>
    public static DateTimeOffset GetCurrentDailyProductShowTime(DateTimeOffset time)
    {
        var now = TimeOfDay(time);
        return now <= DailyShopUpdateHms[0]
            ? OnDateOf(time.AddDays(-1), DailyShopUpdateHms[0])
            : OnDateOf(time, DailyShopUpdateHms.Last(update => update <= now));
    }

    /// <summary>The next of some times of day, which are in order. One that is just now counts, but for the day's last.</summary>
    public static DateTimeOffset GetNextUpdateTime(DateTimeOffset time, TimeSpan[] updateTimeSpans)
    {
        var now = TimeOfDay(time);
        return updateTimeSpans[^1] <= now
            ? OnDateOf(time.AddDays(1), updateTimeSpans[0])
            : OnDateOf(time, updateTimeSpans.First(update => update >= now));
    }

    public static DateTimeOffset GetNextDailyShopUpdateTime(DateTimeOffset time) => GetNextUpdateTime(time, DailyShopUpdateHms);

    public static DateTimeOffset GetNextCraftMachineResetTime(DateTimeOffset time) => GetNextUpdateTime(time, CraftMachineUpdateHms);

    public static DateTimeOffset GetNextTeamMissionResetTime(DateTimeOffset time) => GetNextUpdateTime(time, _teamMissionUpdateHms);

    /// <summary>Whether it is now between two moments in seconds since 1970, both included. A negative one leaves that side open.</summary>
    public static bool IsTimeIn(long begin, long end)
    {
        var now = TimeUtil.ServerTime;
        return (begin < 0 || DateTimeOffset.FromUnixTimeSeconds(begin) <= now)
            && (end < 0 || now <= DateTimeOffset.FromUnixTimeSeconds(end));
    }

    /// <summary>Whether it is now between two moments, neither included.</summary>
    public static bool IsTimeIn(DateTimeOffset begin, DateTimeOffset end) =>
        TimeUtil.ServerTime is var now && begin < now && now < end;

    /// <summary>A moment of master data.</summary>
    public static DateTimeOffset InUtc(this DateTime time) => new(time, TimeSpan.Zero);

    private static TimeSpan TimeOfDay(DateTimeOffset time) => new(time.Hour, time.Minute, time.Second);

    private static DateTimeOffset OnDateOf(DateTimeOffset time, TimeSpan hms) => new(time.Date + hms, TimeSpan.Zero);
}

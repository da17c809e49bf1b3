namespace Qel.Client;

/// <summary>The game server's clock. Every answer of the server sets it; the device's own can't be trusted.</summary>
public static class TimeUtil
{
    /// <summary>How far the server's clock is ahead of the device's.</summary>
    public static TimeSpan ServerTimeDiff { get; private set; }

    /// <summary>The device's clock.</summary>
    public static TimeProvider Device { get; set; } = TimeProvider.System;

    /// <summary>What it shows, without regard to its zone.</summary>
    public static DateTimeOffset LocalTime => Device.GetUtcNow();

    public static DateTimeOffset ServerTime => LocalTime + ServerTimeDiff;

    public static void SetServerTime(DateTimeOffset serverTime) => ServerTimeDiff = serverTime - LocalTime;

    /// <summary>What the device's clock will show at that moment of the server.</summary>
    public static DateTime GetLocalServerTime(DateTimeOffset serverTime) => (serverTime - ServerTimeDiff).LocalDateTime;

    public static DateTime FromUnixTime(long unixTime) => DateTimeOffset.FromUnixTimeSeconds(unixTime).LocalDateTime;

    /// <summary>Whole seconds since 1970; a time that isn't marked as UTC is the device's.</summary>
    public static long ToUnixTime(DateTime time) => new DateTimeOffset(time).ToUnixTimeSeconds();
}

namespace Qel.Server.Tests;

/// <summary>A clock that stands still until a test moves it on.</summary>
internal sealed class Clock : TimeProvider
{
    public TimeSpan Passed { get; set; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 12, 24, 0, 0, 0, TimeSpan.Zero) + Passed;

    public override long GetTimestamp() => Passed.Ticks;
}

namespace Qel.Server.Tests;

/// <summary>Stands still until a test sets it.</summary>
internal sealed class Clock : TimeProvider
{
    public DateTime Now { get; set; } = TestDay.Start;

    /// <summary>Goes on by so much whenever somebody looks at it.</summary>
    public TimeSpan Pace { get; init; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => Now += Pace;

    public override long GetTimestamp() => Now.Ticks;
}

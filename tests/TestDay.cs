using System.Diagnostics;

namespace Qel.Tests;

/// <summary>The day on which all tests play, whatever the machine's clock says. It goes on at the machine's pace.</summary>
internal sealed class TestDay : TimeProvider
{
    public static readonly DateTime Start = new(2026, 12, 24, 9, 0, 0, DateTimeKind.Utc);

    private static readonly long _start = Stopwatch.GetTimestamp();

    /// <summary>For tests about another day.</summary>
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => Start + Stopwatch.GetElapsedTime(_start) + Ahead;
}

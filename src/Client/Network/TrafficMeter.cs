/*
 * Adds up bytes and, once a second or more has passed, divides them by the time that really
 * passed, so late updates don't distort the rate.
 */
using System.Diagnostics;

namespace Qel.Client.Network;

/// <summary>Measures what comes in, anew each second.</summary>
internal sealed class TrafficMeter
{
    private static readonly TimeSpan _window = TimeSpan.FromSeconds(1);

    private long _start = Stopwatch.GetTimestamp();
    private long _bytes;

    public long BitsPerSeconds { get; private set; }

    public void Add(long bytes) => _bytes += bytes;

    public void Update()
    {
        var elapsed = Stopwatch.GetElapsedTime(_start);
        if (elapsed < _window)
            return;

        // 250,000 bytes in 2 seconds give 1,000,000.
        BitsPerSeconds = (long)(_bytes * 8 / elapsed.TotalSeconds);
        (_start, _bytes) = (Stopwatch.GetTimestamp(), 0);
    }
}

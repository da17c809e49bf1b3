using System.Diagnostics;
using System.Globalization;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// Times of many frames in milliseconds: the whole frame, and our own work before the picture goes to the window. Drawing
/// in software begins within the latter; GALLIUM_NOOP=1 leaves our work alone.
/// </summary>
internal sealed class Measurement
{
    private readonly List<double> _whole = [];
    private readonly List<double> _own = [];
    private readonly long _memory;
    private readonly double _start;

    /// <summary>Runs so many frames as fast as they go.</summary>
    public Measurement(int frames)
    {
        // The first tenth warms up. The first frame is never among those that are measured, as the start ends with it.
        for (var i = 0; i < frames && !Platform.IsEnding; i++)
        {
            if (i == Math.Max(1, frames / 10))
            {
                _memory = Memory();
                _whole.Clear();
                _own.Clear();
            }

            RunFrame();
            if (i == 0)
                _start = (DateTime.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalMilliseconds;
        }

        _memory = Memory() - _memory;
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"""
        frame {At(_whole, 0.5):0.00} ms, 95% {At(_whole, 0.95):0.00} ms
        longest {At(_whole, 1):0.00} ms, {_whole.IndexOf(At(_whole, 1))} frames after the warm-up
        own {At(_own, 0.5):0.00} ms, 95% {At(_own, 0.95):0.00} ms
        start {_start:0} ms
        growth {_memory / 1048576.0:0.0} MB
        """);

    private void RunFrame()
    {
        var start = Stopwatch.GetTimestamp();
        Platform.ReadEvents();
        GameLoop.Step();
        _own.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        Platform.Present();
        _whole.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static double At(List<double> times, double part)
    {
        var sorted = times.Order().ToArray();
        return sorted.Length == 0 ? 0 : sorted[(int)(part * (sorted.Length - 1))];
    }

    private static long Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return Environment.WorkingSet;
    }
}

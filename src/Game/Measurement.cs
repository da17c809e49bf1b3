using System.Diagnostics;
using System.Globalization;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Times of many frames in milliseconds: the whole frame, and the part before the picture goes to the window.</summary>
internal sealed record Measurement(double Median, double Slow, double OwnMedian, double OwnSlow)
{
    /// <summary>Frames that only warm up.</summary>
    private const int FirstFrames = 30;

    public static Measurement Of(int frames)
    {
        var (whole, own) = (new List<double>(frames), new List<double>(frames));
        for (var i = 0; i < frames && !Platform.IsEnding; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Platform.ReadEvents();
            GameLoop.Step();
            own.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Platform.Present();
            whole.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return new Measurement(At(whole, 0.5), At(whole, 0.95), At(own, 0.5), At(own, 0.95));
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"frame: median {Median:0.0} ms, 95% {Slow:0.0} ms; own: median {OwnMedian:0.00} ms, 95% {OwnSlow:0.00} ms");

    private static double At(List<double> times, double part)
    {
        var sorted = times.Skip(times.Count > FirstFrames ? FirstFrames : 0).Order().ToArray();
        return sorted.Length == 0 ? 0 : sorted[(int)(part * (sorted.Length - 1))];
    }
}

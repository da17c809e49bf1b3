using System.Diagnostics;

namespace Qel.Engine;

/// <summary>Runs the game in its window: exactly so many steps a second as its logic counts on.</summary>
public static class Runner
{
    /// <summary>Each frame counts the same, however long it takes, and none waits.</summary>
    public static bool CountsFrames { get; set; }

    /// <summary>How long the last frame took, without the wait for the next one.</summary>
    public static TimeSpan LastStep { get; private set; }

    /// <summary>Until the player or the game ends it, or something has happened.</summary>
    public static void Run(Func<bool>? until = null)
    {
        var clock = Stopwatch.StartNew();
        var last = 0.0;
        while (!Platform.IsEnding && until?.Invoke() != true)
        {
            if (CountsFrames)
            {
                Step();
                last = clock.Elapsed.TotalSeconds;
                continue;
            }

            var due = last + GameLoop.FrameSeconds;
            // The clock is read only once: on a busy machine a second look could find that no time is left to sleep.
            if (due - clock.Elapsed.TotalSeconds is > 0 and var rest)
                Thread.Sleep(TimeSpan.FromSeconds(rest));

            // A frame that comes a little late is made up for by the next one; one that comes much later counts in full.
            var late = clock.Elapsed.TotalSeconds - due;
            var seconds = late < GameLoop.FrameSeconds ? GameLoop.FrameSeconds : GameLoop.FrameSeconds + late;
            last += seconds;
            Step(seconds);
        }
    }

    /// <summary>One frame with its events and its picture in the window.</summary>
    public static void Step(double seconds = GameLoop.FrameSeconds)
    {
        var start = Stopwatch.GetTimestamp();
        Platform.ReadEvents();
        GameLoop.Step(seconds);
        Platform.Present();
        LastStep = Stopwatch.GetElapsedTime(start);
    }
}

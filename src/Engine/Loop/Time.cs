namespace Qel.Engine;

/// <summary>The clocks of the frame, in seconds.</summary>
public static class Time
{
    /// <summary>A longer frame counts as this long, so that a load doesn't skip whole motions.</summary>
    public const float LongestDelta = 0.1f;

    /// <summary>Frames a second at which the game's logic runs.</summary>
    public const int FrameRate = 30;

    public static float Scale { get; set; } = 1;

    /// <summary>Since the last frame, scaled.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Sum of all scaled deltas.</summary>
    public static double Now { get; private set; }

    /// <summary>Since the start, with long frames in full.</summary>
    public static double RealNow { get; private set; }

    public static int FrameCount { get; private set; }

    internal static void Advance(double seconds)
    {
        RealNow += seconds;
        UnscaledDelta = (float)Math.Min(seconds, LongestDelta);
        Delta = UnscaledDelta * Scale;
        Now += Delta;
        FrameCount++;
    }

    internal static void Reset()
    {
        (Scale, Delta, UnscaledDelta) = (1, 0, 0);
        (Now, RealNow, FrameCount) = (0, 0, 0);
    }
}

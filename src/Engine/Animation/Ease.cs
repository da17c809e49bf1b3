namespace Qel.Engine;

/// <summary>How a motion spends its time: each takes the part of the time gone and gives the part of the way.</summary>
public static class Ease
{
    public static float Linear(float part) => part;

    /// <summary>Starts slowly.</summary>
    public static float In(float part) => part * part;

    /// <summary>Ends slowly. The usual one.</summary>
    public static float Out(float part) => part * (2 - part);

    public static float InOut(float part) => part < 0.5f ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part);

    /// <summary>Springs a tenth past the end and settles.</summary>
    public static float Spring(float part)
    {
        const float reach = 1.70158f;
        var left = part - 1;
        return 1 + left * left * ((reach + 1) * left + reach);
    }

    /// <summary>Falls and jumps up three times, each lower.</summary>
    public static float Bounce(float part) => part switch
    {
        < 4 / 11f => Arc(part, 0, 0),
        < 8 / 11f => Arc(part, 6 / 11f, 0.75f),
        < 10 / 11f => Arc(part, 9 / 11f, 0.9375f),
        _ => Arc(part, 10.5f / 11f, 0.984375f),
    };

    /// <summary>Up and down again: for hops and flashes, which end where they began.</summary>
    public static float Hop(float part) => 4 * part * (1 - part);

    /// <summary>Where a stretch of a longer motion stands, from 0 before it to 1 after it.</summary>
    public static float Within(float part, float from, float to) =>
        to > from ? Math.Clamp((part - from) / (to - from), 0, 1) : part < to ? 0 : 1;

    private static float Arc(float part, float lowest, float height) =>
        7.5625f * (part - lowest) * (part - lowest) + height;
}

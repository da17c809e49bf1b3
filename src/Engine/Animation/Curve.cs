namespace Qel.Engine;

/// <summary>A point of a curve with its slopes on both sides.</summary>
public readonly record struct Keyframe(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>A value over time, smooth between its points and still before and after them.</summary>
public sealed class Curve(params Keyframe[] keys)
{
    /// <summary>The straight line from 0 to 1.</summary>
    public static Curve Line { get; } = Through((0, 0), (1, 1));

    public IReadOnlyList<Keyframe> Keys => keys;

    public float Length => keys is [.., var last] ? last.Time : 0;

    /// <summary>Straight lines between points.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new Keyframe[points.Length];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new(points[i].Time, points[i].Value, Slope(points, i), Slope(points, i + 1));
        return new Curve(keys);
    }

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;

        for (var i = 1; i < keys.Length; i++)
        {
            if (time < keys[i].Time)
                return Between(keys[i - 1], keys[i], time);
        }

        return keys[^1].Value;
    }

    /// <summary>Slope of the line that ends in a point.</summary>
    private static float Slope(ReadOnlySpan<(float Time, float Value)> points, int end) =>
        end > 0 && end < points.Length && points[end].Time > points[end - 1].Time
            ? (points[end].Value - points[end - 1].Value) / (points[end].Time - points[end - 1].Time)
            : 0;

    private static float Between(in Keyframe a, in Keyframe b, float time)
    {
        // An endless slope means a step.
        if (!float.IsFinite(a.SlopeOut) || !float.IsFinite(b.SlopeIn))
            return a.Value;

        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var (square, cube) = (t * t, t * t * t);
        return (2 * cube - 3 * square + 1) * a.Value + (cube - 2 * square + t) * span * a.SlopeOut
            + (3 * square - 2 * cube) * b.Value + (cube - square) * span * b.SlopeIn;
    }
}

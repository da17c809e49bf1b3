/*
 * Keeps one interpolating function per type and hands it out by the type asked for. Tween<T>
 * fetches its function once per T into a static field and calls it for parts other than exactly 0
 * and 1.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>How values of each kind go from one to another. The part may lie beyond 0 and 1.</summary>
internal static class Mixing
{
    /// <summary>
    /// Of casts an entry to Func&lt;T, T, float, T&gt;, so each lambda must take and return exactly
    /// its key's type. Whole numbers widen to double before subtracting, or the difference could
    /// overflow, and halves round to even: int 0 to 5 at 0.5 gives 2.
    /// </summary>
    private static readonly Dictionary<Type, Delegate> _byType = new()
    {
        [typeof(float)] = (float a, float b, float part) => a + (b - a) * part,
        [typeof(double)] = (double a, double b, float part) => a + (b - a) * part,
        [typeof(int)] = (int a, int b, float part) => (int)Math.Round(a + ((double)b - a) * part),
        [typeof(long)] = (long a, long b, float part) => a + (long)Math.Round(((double)b - a) * part),
        [typeof(Vector2)] = (Vector2 a, Vector2 b, float part) => a + (b - a) * part,
        [typeof(Vector3)] = (Vector3 a, Vector3 b, float part) => a + (b - a) * part,
        [typeof(Vector4)] = (Vector4 a, Vector4 b, float part) => a + (b - a) * part,
        [typeof(Quaternion)] = (Quaternion a, Quaternion b, float part) => Quaternion.Slerp(a, b, part),
        [typeof(Color)] = (Color a, Color b, float part) => a.Mix(b, part),
    };

    public static Func<T, T, float, T> Of<T>() =>
        _byType.TryGetValue(typeof(T), out var mix)
            ? (Func<T, T, float, T>)mix
            : throw new NotSupportedException($"Nothing says how to go from one {typeof(T).Name} to another.");
}

namespace Qel.Client;

public static class MathUtil
{
    /// <summary>The value within both bounds. If these are crossed, the lower one is tested first.</summary>
    public static T Clamp<T>(T val, T min, T max) where T : IComparable<T> =>
        val.CompareTo(min) < 0 ? min : val.CompareTo(max) > 0 ? max : val;

    /// <summary>Eases from one value to the other; the last two are the slopes at both ends.</summary>
    public static float Hermite(float p0, float p1, float rate, float t1 = 0, float t2 = 0)
    {
        var h = Share(rate, t1, t2);
        return p0 * (1 - h) + p1 * h;
    }

    /// <inheritdoc cref="Hermite(float, float, float, float, float)"/>
    public static Vector3 Hermite(Vector3 p0, Vector3 p1, float rate, float t1 = 0, float t2 = 0)
    {
        var h = Share(rate, t1, t2);
        return p0 * (1 - h) + p1 * h;
    }

    /// <summary>The turn that looks along a matrix's third axis, with its second one up.</summary>
    public static Quaternion QuaternionFromMatrix(Matrix4x4 m) => Angles.Look(new(m.M31, m.M32, m.M33), new(m.M21, m.M22, m.M23));

    private static float Share(float rate, float t1, float t2)
    {
        var r = Clamp(rate, 0, 1);
        var (r2, r3) = (r * r, r * r * r);
        return 3 * r2 - 2 * r3 + t1 * (r3 - 2 * r2 + r) + t2 * (r3 - r2);
    }
}

/*
 * Converts between degrees and quaternions and builds turns from directions, with z as forward.
 * ToEuler gives an equal turn, not always the same angles: (120, 0, 0) returns as (60, 180, 180).
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Turns as angles in degrees: first around z, then x, then y.</summary>
public static class Angles
{
    private const float ToRadians = MathF.PI / 180;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    /// <summary>Angles from 0 up to 360.</summary>
    public static Vector3 ToEuler(this Quaternion q)
    {
        var sine = 2 * (q.W * q.X - q.Y * q.Z);
        // Near 90 degrees up or down, y and z turn around the same axis, so y takes the whole
        // turn. This also keeps a sine rounded above 1 from Asin, which would give NaN.
        if (MathF.Abs(sine) > 0.9999f)
            return Positive(MathF.CopySign(90, sine), 2 * MathF.Atan2(q.Y, q.W) / ToRadians, 0);

        return Positive(
            MathF.Asin(sine) / ToRadians,
            MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) / ToRadians,
            MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) / ToRadians);
    }

    /// <summary>The turn that points the forward axis along a way and keeps up above.</summary>
    public static Quaternion Look(Vector3 way)
    {
        var flat = MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        var yaw = flat > 1e-6f ? MathF.Atan2(way.X, way.Z) : 0;
        // Negative, because a positive turn around x lowers the forward axis.
        return Quaternion.CreateFromYawPitchRoll(yaw, -MathF.Atan2(way.Y, flat), 0);
    }

    /// <summary>The same with another direction above.</summary>
    public static Quaternion Look(Vector3 way, Vector3 up)
    {
        var forward = Vector3.Normalize(way);
        var right = Vector3.Cross(up, forward);
        // Parallel directions leave no sideways axis.
        if (right.LengthSquared() < 1e-8f)
            return Look(way);

        right = Vector3.Normalize(right);
        // Perpendicular to both, even if the given up was tilted.
        var above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, above.X, above.Y, above.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    private static Vector3 Positive(float x, float y, float z) => new(Positive(x), Positive(y), Positive(z));

    private static float Positive(float degrees)
    {
        // The remainder keeps its sign: -450 gives -90, then 270.
        var turn = degrees % 360;
        return turn < 0 ? turn + 360 : turn;
    }
}

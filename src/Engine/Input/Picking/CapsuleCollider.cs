using System.Numerics;

namespace Qel.Engine;

/// <summary>An upright cylinder with round ends, for figures.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set; }

    /// <summary>The middle of what is seen; by default that of the shape.</summary>
    public Vector3? Aim { get; set; }

    public float Radius { get; set; } = 0.5f;

    /// <summary>With both round ends.</summary>
    public float Height { get; set; } = 2;

    public override float? Hit(Ray ray)
    {
        var scale = Transform.Scale;
        var radius = Radius * Math.Max(Math.Abs(scale.X), Math.Abs(scale.Z));
        var half = Transform.Up * Math.Max(0, Height * Math.Abs(scale.Y) / 2 - radius);
        var middle = Transform.ToWorld(Center);
        return HitSide(ray, middle - half, half * 2, radius)
            ?? Nearer(HitBall(ray, middle - half, radius), HitBall(ray, middle + half, radius));
    }

    protected override float MissBy(Ray ray) => Vector3.Cross(Transform.ToWorld(Aim ?? Center) - ray.Start, ray.Way).Length();

    private static float? HitSide(Ray ray, Vector3 low, Vector3 axis, float radius)
    {
        // In the plane across the axis the cylinder is a circle.
        var (length, from) = (Vector3.Dot(axis, axis), ray.Start - low);
        if (length < 1e-9f)
            return null;

        var (wayUp, fromUp) = (Vector3.Dot(ray.Way, axis) / length, Vector3.Dot(from, axis) / length);
        var distance = Solve(ray.Way - axis * wayUp, from - axis * fromUp, radius);
        return distance is { } at && fromUp + wayUp * at is >= 0 and <= 1 ? distance : null;
    }

    private static float? HitBall(Ray ray, Vector3 middle, float radius) => Solve(ray.Way, ray.Start - middle, radius);

    /// <summary>Where a moving point comes within the radius of the origin.</summary>
    private static float? Solve(Vector3 way, Vector3 from, float radius)
    {
        var (a, b, c) = (way.LengthSquared(), Vector3.Dot(way, from), from.LengthSquared() - radius * radius);
        var root = b * b - a * c;
        if (a < 1e-9f || root < 0)
            return null;

        var distance = (-b - MathF.Sqrt(root)) / a;
        return distance >= 0 ? distance : null;
    }

    private static float? Nearer(float? a, float? b) => a is null || b < a ? b : a;
}

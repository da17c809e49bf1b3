/*
 * Tests a ray against the ground rectangle in the object's own space, where it lies at y = 0.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>A level rectangle, for the ground.</summary>
public sealed class FlatCollider : Collider
{
    /// <summary>Along x and z.</summary>
    public Vector2 Size { get; set; } = new(200);

    public override float? Hit(Ray ray)
    {
        if (!Matrix4x4.Invert(Transform.World, out var toLocal))
            return null;

        // The way keeps its scaled length, so the distance found here also holds along the world
        // ray.
        var (start, way) = (Vector3.Transform(ray.Start, toLocal), Vector3.TransformNormal(ray.Way, toLocal));
        // A level ray divides by zero; the infinity or NaN then fails the checks below, giving
        // null.
        var distance = -start.Y / way.Y;
        var place = start + way * distance;
        var isInside = distance >= 0 && Math.Abs(place.X) <= Size.X / 2 && Math.Abs(place.Z) <= Size.Y / 2;
        return isInside ? distance : null;
    }
}

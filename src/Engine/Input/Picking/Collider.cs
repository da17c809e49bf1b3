using System.Numerics;

namespace Qel.Engine;

/// <summary>The shape by which rays find an object. It is found on the object's layer while it is enabled.</summary>
public abstract class Collider : Component
{
    /// <summary>Distance along a ray to the first hit, or null.</summary>
    public abstract float? Hit(Ray ray);

    /// <summary>
    /// What a finger means on some layers. Shapes for fingers are larger than what is seen, so that several may be hit: the one
    /// whose middle is nearest to the finger counts.
    /// </summary>
    public static Collider? Pick(Ray ray, int layerMask, float reach)
    {
        var (picked, least) = ((Collider?)null, (Miss: float.PositiveInfinity, Distance: float.PositiveInfinity));
        foreach (var component in Components.All<Collider>())
        {
            var collider = (Collider)component;
            if (!collider.SceneObject.IsOnAny(layerMask) || collider.Hit(ray) is not { } distance || distance > reach)
                continue;

            var hit = (collider.MissBy(ray), distance);
            if (hit.CompareTo(least) < 0)
                (picked, least) = (collider, hit);
        }

        return picked;
    }

    /// <summary>The nearest hit on some layers, at most so far away.</summary>
    public static RayHit? Cast(Ray ray, int layerMask, float reach = float.MaxValue)
    {
        RayHit? nearest = null;
        foreach (var component in Components.All<Collider>())
        {
            var collider = (Collider)component;
            if (!collider.SceneObject.IsOnAny(layerMask) || collider.Hit(ray) is not { } distance || distance > reach)
                continue;

            reach = distance;
            nearest = new RayHit(collider, ray.At(distance), distance);
        }

        return nearest;
    }

    /// <summary>
    /// How far a ray passes what is aimed at here. Grounds have nothing like that, and so give way to all that stands
    /// on them.
    /// </summary>
    protected virtual float MissBy(Ray ray) => float.PositiveInfinity;
}

public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);

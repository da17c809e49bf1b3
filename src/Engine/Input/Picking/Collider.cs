using System.Numerics;

namespace Qel.Engine;

/// <summary>The shape by which rays find an object. It is found on the object's layer while it is enabled.</summary>
public abstract class Collider : Component
{
    /// <summary>Distance along a ray to the first hit, or null.</summary>
    public abstract float? Hit(Ray ray);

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
}

public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);

using System.Numerics;

namespace Qel.Engine;

/// <summary>Takes places on the screen to rectangles and back. An overlay has no camera: its world is the screen.</summary>
public static class ScreenPlaces
{
    /// <summary>The place in the rectangle's own units, or null where the camera looks past its plane.</summary>
    public static Vector2? FromScreen(this Rect rect, Vector2 point, Camera? camera)
    {
        if (!Matrix4x4.Invert(rect.World, out var toLocal))
            return null;

        var ray = camera is null ? new Ray(new Vector3(point, 0), Vector3.UnitZ) : camera.ScreenToRay(point);
        var (start, way) = (Vector3.Transform(ray.Start, toLocal), Vector3.TransformNormal(ray.Way, toLocal));
        if (way.Z == 0)
            return null;

        var place = start - way * (start.Z / way.Z);
        return new Vector2(place.X, place.Y);
    }

    public static Vector2 ToScreen(this Rect rect, Vector2 place, Camera? camera)
    {
        var world = rect.ToWorld(new Vector3(place, 0));
        var screen = camera?.WorldToScreen(world) ?? world;
        return new Vector2(screen.X, screen.Y);
    }

    /// <summary>Where it is seen, whichever way its canvas is drawn.</summary>
    public static Area OnScreen(this Rect rect)
    {
        var root = rect.SceneObject.GetAbove<Canvas>()?.Root;
        var camera = root is { IsOverlay: false } ? root.Camera : null;
        var (low, high) = (rect.ToScreen(rect.Area.Min, camera), rect.ToScreen(rect.Area.Max, camera));
        return Area.Between(Vector2.Min(low, high), Vector2.Max(low, high));
    }
}

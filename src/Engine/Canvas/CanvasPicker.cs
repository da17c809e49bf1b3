using System.Numerics;

namespace Qel.Engine;

/// <summary>Decides whether pointers reach the graphics on and below its object.</summary>
public interface IPointerFilter
{
    /// <summary>Asked with a place on the screen and the camera that shows the canvas; null for an overlay.</summary>
    bool Accepts(Vector2 point, Camera? camera);
}

/// <summary>Finds what a pointer hits on the canvas of its object. Canvases without one are asked in the same way.</summary>
public class CanvasPicker : Component
{
    /// <summary>Adds the objects below the pointer, the frontmost first.</summary>
    public virtual void Pick(PointerEvent pointer, List<SceneObject> hits)
    {
        if (SceneObject.Get<Canvas>() is { } canvas)
            Pick(canvas, pointer, hits);
    }

    internal static void Pick(Canvas canvas, PointerEvent pointer, List<SceneObject> hits)
    {
        var camera = canvas.Root.IsOverlay ? null : canvas.Root.Camera;
        if (camera is null && !canvas.Root.IsOverlay)
            return;

        var entries = canvas.Painter.Entries;
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var graphic = entries[i].Graphic;
            if (graphic is { IsTarget: true, IsRunning: true } && IsHit(graphic, pointer.Position, camera))
                hits.Add(graphic.SceneObject);
        }
    }

    private static bool IsHit(Graphic graphic, Vector2 point, Camera? camera)
    {
        var rect = graphic.Rect;
        return (camera is not null || IsNear(rect, point))
            && rect.FromScreen(point, camera) is { } place
            && graphic.Contains(place)
            && IsReachable(graphic, point, camera);
    }

    /// <summary>Most graphics are far away, which is quicker to see.</summary>
    private static bool IsNear(Rect rect, Vector2 point)
    {
        var world = rect.World;
        var middle = Vector3.Transform(new Vector3(rect.Area.Center, 0), world);
        var scale = Math.Max(Math.Abs(world.M11) + Math.Abs(world.M12), Math.Abs(world.M21) + Math.Abs(world.M22));
        var reach = rect.Size.Length() / 2 * scale;
        return Vector2.DistanceSquared(new Vector2(middle.X, middle.Y), point) <= reach * reach;
    }

    /// <summary>Masks and other filters above may keep the pointer away, up to the next canvas with its own order.</summary>
    private static bool IsReachable(Graphic graphic, Vector2 point, Camera? camera)
    {
        for (var place = graphic.SceneObject; place is not null; place = place.Parent)
        {
            foreach (var component in place.ComponentList)
            {
                if (component is IPointerFilter filter && component.IsRunning && !filter.Accepts(point, camera))
                    return false;
            }

            if (place.Get<Canvas>() is { HasOwnOrder: true })
                break;
        }

        return true;
    }
}

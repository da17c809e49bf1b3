namespace Qel.Client;

/// <summary>Cuts everything below it at its rectangle, along edges as soft as wanted. Pointers outside don't reach it either.</summary>
public sealed class VexoUISoftMask : Crop
{
    /// <summary>Where a rectangle of a canvas lies on the screen.</summary>
    public static Area GetScreenRect(Rect rect, Canvas canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return Area.Between(ToScreen(corners[0]), ToScreen(corners[2]));

        Vector2 ToScreen(Vector3 place)
        {
            var point = canvas.Camera.IfAlive()?.WorldToScreen(place) ?? place;
            return new(point.X, point.Y);
        }
    }
}

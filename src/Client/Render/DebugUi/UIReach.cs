namespace Qel.Client.Gfx;

/// <summary>Keeps a window on the screen and large enough, so that its title and its corner can always be grasped.</summary>
internal sealed class UIReach : Component
{
    private static readonly Vector2 _least = new(160, 90);

    protected override void OnLateUpdate()
    {
        if (Transform is not Rect { Parent: Rect around } window)
            return;

        var size = Vector2.Min(Vector2.Max(window.Size, _least), Vector2.Max(around.Size, _least));
        if (size != window.Size)
            window.Size = size;
        var (low, place) = (around.Area.Min + size * window.Pivot, window.LocalPosition);
        var inside = Vector2.Clamp(new(place.X, place.Y), low, Vector2.Max(low, around.Area.Max - size * (Vector2.One - window.Pivot)));
        if (inside != new Vector2(place.X, place.Y))
            window.LocalPosition = new(inside, place.Z);
    }
}

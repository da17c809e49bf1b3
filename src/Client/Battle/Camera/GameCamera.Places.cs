namespace Qel.Client.App;

/// <summary>Places of the field on the screen, and the other way round.</summary>
public sealed partial class GameCamera
{
    /// <summary>The point of the ground under a point of the screen; a shake doesn't move it.</summary>
    public bool GetGroundPosFromScreenPoint(Vector2 screenPos, out Vector3 hitPos) => Find(screenPos, Ground.LayerName, out hitPos);

    /// <summary>The same, or the origin where there is none.</summary>
    public Vector3 GetGroundPosFromScreenPoint(Vector2 point)
    {
        GetGroundPosFromScreenPoint(point, out var hit);
        return hit;
    }

    /// <summary>The point of the area that may be drawn in.</summary>
    public bool GetDrawLocalPosFromScreenPoint(Vector2 screenPos, out Vector3 hitPos) => Find(screenPos, "DrawArea", out hitPos);

    /// <summary>The end of a line, cut off where the line leaves the picture.</summary>
    public Vector2 GetPointinScreenRect(Vector2 spoint, Vector2 epoint)
    {
        var picture = Screen.SafeArea;
        var (low, high) = (new Vector2(picture.X, 0), new Vector2(picture.X + picture.Width, Screen.Size.Y));
        if (Vector2.Clamp(epoint, low, high) == epoint)
            return epoint;

        var way = epoint - spoint;
        var part = MathF.Min(Reach(spoint.X, way.X, low.X, high.X), Reach(spoint.Y, way.Y, low.Y, high.Y));
        return part is >= 0 and <= 1 ? spoint + way * part : Vector2.Zero;

        static float Reach(float from, float way, float low, float high) =>
            way == 0 ? float.MaxValue : ((way > 0 ? high : low) - from) / way;
    }

    /// <summary>In logical pixels; z is the distance.</summary>
    public Vector3 GetWorldToScreenPoint(Vector3 position) => Camera.WorldToScreen(position);

    /// <summary>From 0 to 1 across the picture.</summary>
    public Vector3 GetWorldToViewportPoint(Vector3 position) => Camera.WorldToViewport(position);

    /// <summary>The same as another pose would show it.</summary>
    public Vector3 GetWorldToViewportPoint(Vector3 pos, Vector3 campos, Vector3 camviewpos)
    {
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        LookFrom(campos, camviewpos);
        var point = Camera.WorldToViewport(pos);
        (Transform.Position, Transform.Rotation) = (position, rotation);
        return point;
    }

    public Vector3 GetInverseTransformPoint(Vector3 position) => Transform.ToLocal(position);

    private bool Find(Vector2 screenPos, string layer, out Vector3 hitPos)
    {
        var shaken = Transform.Position;
        Transform.Position = _actionPos;
        var hit = CastOnGround(Camera.ScreenToRay(screenPos), layer);
        Transform.Position = shaken;
        hitPos = hit ?? Vector3.Zero;
        return hit is not null;
    }
}

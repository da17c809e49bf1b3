namespace Qel.Client.App;

/// <summary>From touches to places on the field that the unit reaches.</summary>
public abstract partial class DrawLineBase
{
    private const float FarAway = 1000;

    /// <summary>The part of the field where lines may run.</summary>
    protected static readonly Area DrawRect = new(-11, -6.5f, 22, 13);

    private float _radius;
    private Vector2 _areaSize;

    protected float Radius => _radius;

    /// <summary>The area around the unit that limits the draw.</summary>
    protected Area ReachRect => new(UnitPos.X - _areaSize.X / 2, UnitPos.Z - _areaSize.Y / 2, _areaSize.X, _areaSize.Y);

    private bool HasArea => _areaSize.X > 0;

    /// <summary>Where a way from within a rectangle leaves it, or one from outside enters. Touching it isn't enough.</summary>
    public static bool GetIntersectionRect(Area rect, Vector2 p1, Vector2 p2, out Vector2 point)
    {
        point = default;
        if (!rect.Contains(p1) && rect.Contains(p2))
            return false;

        Vector2 leftTop = new(rect.X, rect.Max.Y), rightBottom = new(rect.Max.X, rect.Y);
        return GetIntersectionLineSegments2D(p1, p2, rect.Min, leftTop, out point)
            || GetIntersectionLineSegments2D(p1, p2, rect.Min, rightBottom, out point)
            || GetIntersectionLineSegments2D(p1, p2, rect.Max, leftTop, out point)
            || GetIntersectionLineSegments2D(p1, p2, rect.Max, rightBottom, out point);
    }

    public static bool GetIntersectionLineSegments2D(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4, out Vector2 point)
    {
        point = default;
        var (from, to) = (Vector2Cross(p4 - p3, p1 - p3), Vector2Cross(p4 - p3, p2 - p3));
        if (from * to >= 0 || Vector2Cross(p2 - p1, p3 - p1) * Vector2Cross(p2 - p1, p4 - p1) >= 0)
            return false;

        point = p1 + MathF.Abs(from) / (MathF.Abs(from) + MathF.Abs(to)) * (p2 - p1);
        return true;
    }

    public static float Vector2Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>The ground under a touch, as far as the unit reaches. A touch beside the ground gives the middle of the field.</summary>
    protected Vector3 GetDrawLinePoint(Vector2 touchpos)
    {
        if (PickGround(touchpos) is not { } point)
            return Vector3.Zero;
        if (HasArea)
            point = Clip(ReachRect, point);
        else if (Vector3.Distance(UnitPos, point) > _radius)
            point = UnitPos + Vector3.Normalize(point - UnitPos) * _radius;
        return Clip(DrawRect, point);
    }

    /// <summary>As far as the unit reaches in the direction of a touch.</summary>
    protected Vector3 GetDrawMaxPoint(Vector2 touchpos)
    {
        if (PickGround(touchpos) is not { } point)
            return Vector3.Zero;
        if (IsCancel(touchpos) || point == UnitPos)
            return UnitPos;

        var direction = Vector3.Normalize(point - UnitPos);
        return Clip(DrawRect, HasArea ? Clip(ReachRect, UnitPos + direction * FarAway) : UnitPos + direction * _radius);
    }

    /// <summary>The ground under a touch, moved so that the first touch lies on the unit.</summary>
    protected Vector3? PickGround(Vector2 touchpos) =>
        GameCamera.Exists && GameCamera.Instance.GetGroundPosFromScreenPoint(touchpos, out var ground) ? ground + LineOffset : null;

    /// <summary>Ends the way from the unit at the edge of a rectangle.</summary>
    protected Vector3 Clip(Area rect, Vector3 point) =>
        GetIntersectionRect(rect, new(UnitPos.X, UnitPos.Z), new(point.X, point.Z), out var edge)
            ? new(edge.X, point.Y, edge.Y)
            : point;
}

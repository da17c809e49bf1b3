namespace Qel.Client.App;

/// <summary>Finds the place for a card: the open cells nearest to the touch.</summary>
public sealed partial class Ground
{
    private const float Reach = 300;

    /// <summary>A footprint is a little smaller than its cells, so that it may touch its neighbours.</summary>
    private const float HalfFootprint = 0.45f;

    /// <summary>
    /// Whether a card can be placed by a touch, and where. A building takes several cells; while it is dragged, the
    /// finger may go beyond the far edges.
    /// </summary>
    public bool CheckDeploy(
        Vector2 screenPoint, int gridScale, bool isFly, bool isBuiding, bool isPlayer, bool isDrag, out Vector3 hitPosition,
        Vector3? lastHitPosition, GroundInputFilter? groundInputFilter = null)
    {
        hitPosition = Vector3.Zero;
        var size = new Vector2(
            groundInputFilter is { LimitMapSizeX: > 0 } ? groundInputFilter.LimitMapSizeX : MapSizeX,
            groundInputFilter is { LimitMapSizeY: > 0 } ? groundInputFilter.LimitMapSizeY : MapSizeY);
        var ray = GameCamera.Instance.Camera.ScreenToRay(screenPoint);
        if (Collider.Cast(ray, Layers.Mask(LayerName), Reach)?.Point is not { } touched || !IsInside(touched, size, isDrag))
            return false;

        var point = new Vector2(touched.X, touched.Z);
        var nearest = float.MaxValue;
        foreach (var candidate in Candidates(point, gridScale, size, lastHitPosition))
        {
            var distance = Vector2.Distance(candidate, point);
            if (distance >= nearest || !IsOpen(candidate, gridScale, isFly, isBuiding, isPlayer))
                continue;

            (nearest, hitPosition) = (distance, new(candidate.X, 0, candidate.Y));
        }

        return nearest < float.MaxValue;
    }

    private bool IsInside(Vector3 point, Vector2 size, bool isDrag)
    {
        var end = (size.Y - 2) / 2;
        if (isDrag)
            return _teamType == TeamType.TType_Home ? point.Z >= -end : point.Z <= end;
        return MathF.Abs(point.X) <= size.X / 2 && MathF.Abs(point.Z) <= end;
    }

    /// <summary>Odd footprints on an odd map lie on cells, even ones between them.</summary>
    private static Vector2 GetOffset(int gridScale) => new(
        (MapSizeX - gridScale) % 2 == 0 ? 0 : 0.5f,
        (MapSizeY - gridScale) % 2 == 0 ? 0 : 0.5f);

    /// <summary>All rows of the touched column and of those beside it. A touch on a closed row so finds the next open one.</summary>
    private static IEnumerable<Vector2> Candidates(Vector2 point, int gridScale, Vector2 size, Vector3? last)
    {
        var (offset, room) = (GetOffset(gridScale), (size - new Vector2(gridScale)) / 2);
        for (var step = 0; step <= gridScale * 2; step++)
        {
            var column = (step + 1) / 2 * (step % 2 == 0 ? 1 : -1);
            var x = Math.Clamp(offset.X + MathF.Truncate(point.X + column), -room.X, room.X);
            for (var row = 0; row <= MapSizeY; row++)
                yield return new(x, Math.Clamp(offset.Y + MathF.Truncate(row - size.Y / 2), -room.Y, room.Y));
        }

        if (last is { } place)
            yield return new(place.X, place.Z);
    }

    private bool IsOpen(Vector2 place, int gridScale, bool isFly, bool isBuiding, bool isPlayer)
    {
        var half = gridScale * HalfFootprint;
        return IsFree(-half, half) && IsFree(half, half) && IsFree(-half, -half) && IsFree(half, -half);

        bool IsFree(float x, float y) => !_map.Check((place + new Vector2(x, y)) * GridSizeX, isFly, isBuiding, isPlayer);
    }
}

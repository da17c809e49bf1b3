namespace Qel.Client.App;

/// <summary>A bow through the air. The further it goes, the higher it is.</summary>
public class DrawLineParabola : DrawLinePoint
{
    private const float ShortestSeen = 0.2f;

    protected override float ShortestLength => 0;

    private MstBulletRecord? Bullet => MasterdataManager.Get<MstBulletRecord>(Draw?.BulletId ?? 0);

    private bool HasArea => Draw is { AreaCircleType: not 0 };

    public float GetHeightOffset(Vector3 stpos, Vector3 endpos) =>
        Bow.RiseOf(Bullet?.Height ?? 0, Vector3.Distance(stpos, endpos), Radius);

    public static Vector3 LerpPosition(Vector3 stpos, Vector3 endpos, float ofs, float rate) =>
        Vector3.Lerp(stpos, endpos, rate) with { Y = Bow.HeightAt(rate, stpos.Y, endpos.Y, ofs) };

    public override void InitDestroyAction(float spd)
    {
        base.InitDestroyAction(spd);
        if (HasArea)
            DestroyEndPoint();
    }

    public override bool UpdateDestroyAction() => HasArea ? Effect.Fade() : base.UpdateDestroyAction();

    protected override Vector3 PointAt(Vector3 start, Vector3 end, float rate) =>
        LerpPosition(start, end, GetHeightOffset(start, end), rate);

    protected override List<Vector3> GetShownLine() =>
        GetLocalLinePos(half: false) is [var start, var end] && Vector3.Distance(start, end) > ShortestSeen
            ? PointsBetween(start, end)
            : [];

    /// <summary>The end follows the slope of the last piece.</summary>
    protected override void UpdateLineEnd()
    {
        var (before, last) = (GetPositionFromBack(1), GetPositionFromBack(0));
        var canattack = !IsCancel() && LinePosList.Count > 1 && before != last;
        UpdateLineEnds(canattack, before, last, areaStart: UnitPos);
    }

    /// <summary>A point of the line that is seen, counted from its end.</summary>
    private Vector3 GetPositionFromBack(int idx) =>
        Effect.Lines is [{ Enabled: true } line, ..] && idx < line.PointCount ? line.Points[line.PointCount - 1 - idx] : Vector3.Zero;
}

/// <summary>A bow straight ahead or back.</summary>
public sealed class DrawLineSirenetta : DrawLineParabola
{
    protected override Vector3 TargetOf(Vector2 touch) => PickGround(touch) is { } point
        ? Clip(Lane(), point with { X = UnitPos.X })
        : Vector3.Zero;

    /// <summary>The effect keeps within the reach and the field, half its depth from their ends.</summary>
    private Area Lane()
    {
        var half = (Draw?.EffectHeight ?? 0) / 2;
        var (min, max) = (Vector2.Max(ReachRect.Min, DrawRect.Min), Vector2.Min(ReachRect.Max, DrawRect.Max));
        return Area.Between(min with { Y = min.Y + half }, max with { Y = max.Y - half });
    }
}

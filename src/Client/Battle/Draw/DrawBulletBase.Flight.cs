/*
 * Moves and turns the view of a bullet between the simulation's records. InitFlight fixes orbit,
 * start, end and height once; after that SetNextPlace turns each record into a new pair of
 * previous and target values, and UpdatePosition and UpdateRotation blend between that pair with
 * t. The ground position comes from the records, while the height of a flying orbit is worked out
 * from how much of the way is covered.
 */
using static Qel.Shared.Master.MstBulletTypeEnum;

namespace Qel.Client.App;

/// <summary>How the draw flies: over the ground as the simulation has it, at a height that follows from its bullet.</summary>
public partial class DrawBulletBase
{
    private const float NearGround = 0.1f;

    private Vector3 _prePos;
    private Vector3 _tgtPos;
    private Vector3 _preDirection;
    private Vector3 _tgtDirection;
    private Vector3 _startPos;
    private Vector3 _endPos;
    private float _heightOffset;

    public enum OrbitType
    {
        Straight,
        Parabola,

        /// <summary>From a hand or the sky down to its target.</summary>
        UptoDown,
        Ground,

        /// <summary>Part of the ground.</summary>
        Bg,
        Stop,
    }

    public Vector3 StartPos => _startPos;

    public Vector3 EndPos => _endPos;

    protected Vector3 TgtPos => _tgtPos;

    /// <summary>It looks along its way.</summary>
    protected bool IsRotation { get; set; } = true;

    protected OrbitType Orbit { get; private set; }

    public static OrbitType GetOrbitType(MstBulletTypeEnum bulletType) => bulletType switch
    {
        DRAW_THROW or DRAW_BIND => OrbitType.UptoDown,
        DRAW_THROW_CURVE => OrbitType.Parabola,
        DRAW_ATTACK_AREA or DRAW_AREA_EFFECT => OrbitType.Bg,
        DRAW_BULLET_UNDER or FREEDRAW_AREA_UNDER => OrbitType.Ground,
        DRAW_HARFCIRCLE_BULLET => OrbitType.Stop,
        _ => OrbitType.Straight,
    };

    protected override void UpdatePosition(float t)
    {
        // Without a way over the ground there is no share to work out: the division below would be
        // by zero, so the view stays where it is.
        var way = OnGround(_endPos - _startPos);
        if (way == Vector3.Zero)
            return;

        // Stays at its start whatever the records say, and only faces the end.
        if (Orbit == OrbitType.Stop)
        {
            (Transform.Position, _tgtDirection) = (_startPos, Vector3.Normalize(way));
            return;
        }

        var place = Vector3.Lerp(_prePos, _tgtPos, t);
        // Share of the ground way covered, which sets the height: 5 along a way of 20 gives 0.25.
        // The cap keeps a bullet that overshoots its end at the end's height.
        var part = MathF.Min(OnGround(place - _startPos).Length() / way.Length(), 1);
        if (Orbit is not (OrbitType.Ground or OrbitType.Bg))
            place.Y = Bow.HeightAt(part, _startPos.Y, _endPos.Y, _heightOffset);
        // Brings the target to the present height, so that the direction below slopes from the
        // step's starting height to this one. It doesn't add up over frames, because the height of
        // these orbits is worked out anew each time.
        if (Orbit is OrbitType.Straight or OrbitType.Parabola)
            _tgtPos.Y = place.Y;
        // Normalizing a zero vector would give NaN, so a bullet that doesn't move keeps its
        // direction.
        if (Orbit != OrbitType.Bg && _tgtPos != _prePos)
            _tgtDirection = Vector3.Normalize(_tgtPos - _prePos);
        Transform.Position = place;
    }

    protected void UseOrbitOf(MstBulletRecord bullet) => Orbit = GetOrbitType(bullet.BulletType);

    private void InitFlight(Vector3 shootPos, Vector3 targetPos, in DrawBulletWork work)
    {
        var bullet = Bullet;
        UseOrbitOf(bullet);
        (_startPos, _endPos) = (shootPos, targetPos);
        if (Orbit == OrbitType.Parabola)
            _heightOffset = Bow.RiseOf(bullet.Height, Vector3.Distance(shootPos, targetPos), Draw.ReachRange1);
        else if (Orbit == OrbitType.Ground)
            _startPos.Y = _endPos.Y = NearGround;
        else if (Orbit == OrbitType.UptoDown)
            _startPos.Y += bullet.PositionY;

        // In section 0 the view begins at the shooting position; in a later one it begins where
        // the record has it.
        _prePos = Transform.Position = work.currentSectionIdx == 0 ? shootPos : work.currentPos.OnField();
        _tgtPos = work.currentPos.OnField();
        _tgtDirection = LookAlongWay();
        Transform.LocalScale = new(bullet.Scale > 0 ? bullet.Scale : 1);
    }

    private void SetNextPlace(in DrawBulletWork work, bool jumps)
    {
        // A jump must come before the previous values are taken below. They then already hold the
        // new place and direction, and nothing is blended from the old ones.
        if (jumps)
        {
            Transform.Position = work.currentPos.OnField();
            _tgtDirection = LookAlongWay();
        }

        (_prePos, _preDirection) = (Transform.Position, _tgtDirection);
        _tgtPos = work.currentPos.OnField();
        // The end can move with each record, but the height that it got in InitFlight is handed
        // on.
        _endPos = work.tgtPos.OnField(_endPos.Y);
    }

    /// <summary>
    /// Turns the view at once, without blending. If start and end are the same, rotation and
    /// direction stay as they were.
    /// </summary>
    private Vector3 LookAlongWay()
    {
        var way = _endPos - _startPos;
        if (way == Vector3.Zero)
            return _tgtDirection;

        Transform.Rotation = Angles.Look(way);
        return Vector3.Normalize(way);
    }

    protected override void UpdateRotation(float t)
    {
        // Opposite directions cancel out halfway: (1,0,0) and (-1,0,0) give zero at t = 0.5. The
        // last rotation is then kept, as zero has no direction to look in.
        var direction = Vector3.Lerp(_preDirection, _tgtDirection, t);
        if (IsRotation && direction.LengthSquared() > 1e-6f)
            Transform.Rotation = Angles.Look(direction);
    }
}

/*
 * Moves and turns a shot between the records of the simulation. InitFlight fixes start, end, rise
 * and way of turning; SetNextPlace then opens each step, and UpdatePosition and UpdateRotation
 * fill it for a part t from 0 to 1. The simulation gives only the place over the ground, while the
 * height comes from how much of the way from StartPos to EndPos is covered. NowPos keeps the place
 * without the tip of twin shots, and the next step starts from it.
 */
namespace Qel.Client.App;

/// <summary>The flight: over the ground as the simulation has it, and in a bow above it.</summary>
public partial class BulletBase
{
    /// <summary>Twin shots tip their bows to both sides.</summary>
    private const float TwinDegrees = 45;

    private const float SharpestTurn = 10;

    /// <summary>The part of its full height that a shot has over the shortest way.</summary>
    private const float FlattestShot = 0.1f;

    private Vector3 _prePos;
    private Vector3 _tgtPos;
    private Vector3 _preDirection;
    private Vector3 _tgtDirection;
    private Vector3 _workDirection;
    private float _heightOffset;
    private RotMode _rotMode;

    /// <summary>
    /// WorkDirection is applied again at each rotation update, TeamDirection only once in Face, and
    /// None leaves the rotation as it is.
    /// </summary>
    private enum RotMode
    {
        None,

        /// <summary>Along its flight.</summary>
        Move,

        /// <summary>As the record says.</summary>
        WorkDirection,
        TeamDirection,
    }

    public Vector3 StartPos { get; protected set; }

    public Vector3 EndPos { get; private set; }

    public Vector3 PrePos => _prePos;

    public Vector3 TgtPos => _tgtPos;

    public Vector3 NowPos { get; private set; }

    /// <summary>Degrees by which its bow is tipped.</summary>
    public float VecRot { get; private set; }

    public Vector3 GetTargetVector() => EndPos - StartPos;

    public void SetRotationWorkDirection() => Face(RotMode.WorkDirection, _workDirection);

    public void SetRotationTeamDirection() => Face(RotMode.TeamDirection, GameManager.GetTeamDirection(Playertype));

    public void SetRotationMyTeamDirection() => Face(RotMode.TeamDirection, GameManager.GetTeamDirection(GameManager.Instance.MyTeam));

    protected override void UpdatePosition(float t)
    {
        var place = Vector3.Lerp(_prePos, _tgtPos, t);
        var length = OnGround(EndPos - StartPos).Length();
        // Without a way over the ground there is no part to divide out, so the shot stays where it
        // is.
        if (length <= 0)
            return;

        // Capped at 1, because beyond the end the sine in Bow would turn negative and sink the
        // shot below its line.
        var part = MathF.Min(OnGround(place - StartPos).Length() / length, 1);
        // With heights 1 and 0 at the ends and a rise of 2, half the way gives 0.5 + 2 = 2.5.
        place.Y = Bow.HeightAt(part, StartPos.Y, EndPos.Y, _heightOffset);
        (_tgtPos.Y, NowPos) = (place.Y, place);
        if (VecRot != 0)
        {
            // Turns the bow about the line from start to end, so both ends stay in place.
            var tip = Quaternion.CreateFromAxisAngle(Vector3.Normalize(GetTargetVector()), float.DegreesToRadians(VecRot));
            place = StartPos + Vector3.Transform(place - StartPos, tip);
        }

        // Taken from the drawn movement, tip included; a frame without movement keeps the last
        // direction.
        var way = place - Transform.Position;
        if (way.LengthSquared() > 0)
            _tgtDirection = Vector3.Normalize(way);
        Transform.Position = place;
    }

    protected override void UpdateRotation(float t)
    {
        if (_rotMode == RotMode.WorkDirection)
            Look(_workDirection);
        if (_rotMode != RotMode.Move)
            return;

        // A sharper turn within one frame is a jump of the simulation, not flight.
        var way = Vector3.Lerp(_preDirection, _tgtDirection, t);
        // _preDirection has length 1 or 0, so only the blended way needs dividing by its length;
        // the floor avoids a division by zero. Turns up to 10 degrees pass, a cosine of about
        // 0.985 or more.
        var cosine = Vector3.Dot(_preDirection, way) / MathF.Max(way.Length(), 1e-6f);
        if (_preDirection == Vector3.Zero || cosine >= MathF.Cos(float.DegreesToRadians(SharpestTurn)))
            Look(way);
    }

    private void InitFlight(Vector3 shootPos, Vector3 targetPos, in BulletWork work)
    {
        (StartPos, EndPos, NowPos) = (shootPos, targetPos, shootPos);
        Transform.Position = shootPos;
        Transform.LocalScale = new(Master.Scale);
        Transform.Rotation = Master.BulletType == MstBulletTypeEnum.DRAW_LOOP_DAMAGE_AREA
            ? Quaternion.Identity
            : Angles.Look(GetTargetVector());
        _rotMode = Master is { BulletType: MstBulletTypeEnum.ATTACK, Height: > 0 } ? RotMode.Move : RotMode.None;
        // At half the range the factor is 0.1 + 0.9 * 0.5 = 0.55, so a height of 4 rises 2.2.
        _heightOffset = Bow.RiseOf(Master.Height, GetTargetVector().Length(), work.range, FlattestShot);
        _workDirection = work.dir.OnField();
        // TipBows looks up the twin by ShootNo, so that has to be set before.
        if (_attackParamType == MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK)
            TipBows();
    }

    private void TipBows()
    {
        VecRot = TwinDegrees;
        if (GameManager.Instance.GetBulletBaseFromUnitNo(ShootNo) is not [var twin, ..])
            return;

        // The sign tells on which side of the twin this shot flies. Parallel shots give 0 and
        // count as not left, so the two still get opposite tips.
        var isLeft = Vector3.Cross(twin.GetTargetVector(), GetTargetVector()).Y > 0;
        VecRot = isLeft ? -TwinDegrees : TwinDegrees;
        twin.VecRot = -VecRot;
    }

    private void SetNextPlace(in BulletWork work)
    {
        (_prePos, _preDirection) = (NowPos, _tgtDirection);
        _tgtPos = work.curPos.OnField();
        _workDirection = work.dir.OnField();
        if (BulletId is MstBulletEnum.ATTACK_BULLET_SIREN or MstBulletEnum.ATTACK_BULLET_SIRENETTA
            && GetTargetVector() is var way
            && way != Vector3.Zero)
        {
            // Puts the target one master size further along the way; a zero way is excluded above,
            // as it can't be normalized.
            _tgtPos += Vector3.Normalize(way) * Master.Size;
        }
    }

    private void Face(RotMode mode, Vector3 way)
    {
        _rotMode = mode;
        Look(way);
    }

    private void Look(Vector3 way)
    {
        if (way != Vector3.Zero)
            Transform.Rotation = Angles.Look(way);
    }
}

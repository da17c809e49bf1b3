namespace Qel.Client.App;

/// <summary>How the unit moves and turns between two cycles, and how fast its clips run.</summary>
public partial class UnitBase
{
    private const float CycleSeconds = 0.1f;

    /// <summary>Who is pushed aside by so little doesn't turn. The slowest walk further in a cycle.</summary>
    private const float Jolt = 0.01f;

    private Vector3 _prePos;
    private Vector3 _tgtPos;
    private Vector3 _jumpStartPos;
    private Vector3 _jumpEndPos;
    private RotMode _rotMode;
    private float _angleRotMax;
    private UnitAnimation.AnimationType? _spdCalcAnim;
    private bool _wasCalcFromDistance;
    private float _speedRate = 1;
    private bool _pause;

    protected enum RotMode
    {
        MoveTarget,
        OppositeWay,
        AttackTarget,

        /// <summary><see cref="TgtDirection"/>.</summary>
        TgtDirection,
    }

    /// <summary>Places the unit in each frame of a step; it is given the part of the step gone.</summary>
    protected Action<float> PositionAction { get; set; } = _ => { };

    /// <summary>Turns the unit in each frame of a step.</summary>
    protected Action<float> RotationAction { get; set; } = _ => { };

    protected bool RotateEnable { get; set; } = true;

    /// <summary>Where it looks.</summary>
    protected Vector3 NowDirection { get; set; }

    protected Vector3 TgtDirection { get; set; }

    /// <summary>Where its attack goes, on the ground.</summary>
    protected Vector3 AttackTgtPos { get; private set; }

    /// <summary>Turns that way from now on, by so many degrees a frame at most.</summary>
    protected void TurnTo(RotMode mode, float degreesPerFrame) => (_rotMode, _angleRotMax) = (mode, degreesPerFrame);

    /// <summary>A leap from here. A clip may be timed so that it ends on arrival.</summary>
    protected void Jump(Vector3 end, UnitAnimation.AnimationType? clip = null) =>
        (_jumpStartPos, _jumpEndPos, _spdCalcAnim) = (Transform.Position, end, clip);

    /// <summary>From now on it goes on foot again.</summary>
    protected void EndJump() => (PositionAction, _spdCalcAnim) = (PosActNormal, null);

    /// <summary>Its way in this step.</summary>
    protected Vector3 GetMoveVector() => _tgtPos - _prePos;

    protected void PosActNormal(float t) => Transform.Position = Vector3.Lerp(_prePos, _tgtPos, t) with { Y = UnitYPos };

    /// <summary>In a bow, the higher the longer the way is.</summary>
    protected void PosActJump(float t) => Fly(t, (part, length, height) =>
    {
        var reach = MasterdataManager.Get<MstDrawRecord>((int)DrawId)?.ReachRange1 ?? 0;
        return Bow.HeightAt(part, _jumpStartPos.Y, _jumpEndPos.Y, Bow.RiseOf(height, length, reach));
    });

    /// <summary>Up, along at one height, and down.</summary>
    protected void PosActParallelJump(float t) => Fly(t, (part, _, height) => part switch
    {
        < 0.1f => float.Lerp(_jumpStartPos.Y, height, part / 0.1f),
        > 0.9f => float.Lerp(height, _jumpEndPos.Y, (part - 0.9f) / 0.1f),
        _ => height,
    });

    protected void RotActNormal(float t)
    {
        if (RotateEnable)
            Look(_rotMode, _angleRotMax);
    }

    protected void LookAttackTarget(float angleMax) => Look(RotMode.AttackTarget, angleMax);

    protected bool IsTurning(RotMode mode) => RotateEnable && _rotMode == mode;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var wasPaused = _pause;
        _pause = IsPause();
        if (!_pause)
            _speedRate = CalcUnitSpeed();
        if (_anim.IsAlive() && (_pause != wasPaused || (!_pause && SpeedChange)))
            _anim.SetSpeed(_pause ? 0 : _speedRate);
    }

    private void InitMotion()
    {
        PositionAction = PosActNormal;
        RotationAction = RotActNormal;
        TurnTo(RotMode.MoveTarget, 10);
        RotateEnable = true;
        _pause = false;
        _spdCalcAnim = null;
        _wasCalcFromDistance = false;
        NowDirection = GameManager.GetTeamDirection(Playertype);
        Transform.Rotation = Angles.Look(NowDirection);
    }

    private void SetNextPlace(in UnitBaseWork work)
    {
        _prePos = Transform.Position with { Y = 0 };
        _tgtPos = work.currentPos.OnField();
        AttackTgtPos = work.tgtPos.OnField();
        _speedRate = CalcUnitSpeed();
        if (SpeedChange && _anim.IsAlive())
            _anim.SetSpeed(_speedRate);
    }

    private void Look(RotMode mode, float angleMax)
    {
        var place = Transform.Position with { Y = 0 };
        LookTgtDirection(angleMax, mode switch
        {
            RotMode.MoveTarget => _tgtPos - _prePos,
            RotMode.OppositeWay => _prePos - _tgtPos,
            RotMode.AttackTarget => AttackTgtPos - place,
            _ => TgtDirection,
        });
    }

    private void LookTgtDirection(float angleMax, Vector3 direction)
    {
        if (direction.Length() <= Jolt)
            return;

        var (from, to) = (Angles.Look(NowDirection), Angles.Look(direction));
        var angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(from, to)), 0, 1))) * 2;
        var turn = angle <= angleMax ? to : Quaternion.Slerp(from, to, angleMax / angle);
        NowDirection = Vector3.Transform(Vector3.UnitZ, turn);
        Transform.Rotation = turn;
    }

    private void Fly(float t, Func<float, float, float, float> heightAt)
    {
        var place = Vector3.Lerp(_prePos, _tgtPos, t);
        var length = ((_jumpEndPos - _jumpStartPos) with { Y = 0 }).Length();
        var gone = ((place - _jumpStartPos) with { Y = 0 }).Length();
        var bullet = MasterdataManager.Get<MstDrawRecord>((int)DrawId)?.BulletId ?? 0;
        var height = MasterdataManager.Get<MstBulletRecord>(bullet)?.Height ?? 0;
        Transform.Position = place with { Y = length > 0 ? heightAt(MathF.Min(gone / length, 1), length, height) : 0 };
    }

    /// <summary>Attacks and walks are sped up and slowed down each by their own effects.</summary>
    private float CalcUnitSpeed()
    {
        var isTimed = _spdCalcAnim is not null;
        var hasChanged = isTimed || _wasCalcFromDistance;
        _wasCalcFromDistance = isTimed;
        var scale = _spdCalcAnim is { } clip ? DistanceRate(clip) : 1;
        return TargetState switch
        {
            UnitState.UnitState_DrawAttack => CalcSpeed(false, false, scale, hasChanged),
            UnitState.UnitState_Attack => CalcSpeed(IsBuffAttackInterval(), IsDebuffAttackInterval(), scale, hasChanged),
            _ => CalcSpeed(IsBuffSpeed(), IsDebuffSpeed(), scale, hasChanged),
        };
    }

    /// <summary>So that the rest of the clip ends when the leap does.</summary>
    private float DistanceRate(UnitAnimation.AnimationType clip)
    {
        var perCycle = (_tgtPos - _prePos).Length();
        var secondsLeft = perCycle > 0 ? Vector3.Distance(_prePos, _jumpEndPos) / perCycle * CycleSeconds : 0;
        return secondsLeft > 0 && _anim.IsAlive()
            ? (_anim.GetAnimationLength(clip) - _anim.GetAnimationTime(clip)) / secondsLeft
            : 1;
    }
}

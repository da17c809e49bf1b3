using System.Numerics;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>A gun on a stand: only its barrel turns to the target.</summary>
public sealed class UnitCanon : UnitBase
{
    private const string Barrel = "C_Pelvis/C_Wide";

    /// <summary>How the barrel lies in the model.</summary>
    private static readonly Quaternion _lie = Angles.FromEuler(new(0, 0, -90)) * Angles.FromEuler(new(90, 0, 0));

    private Quaternion _startRot;
    private Quaternion _tgtRot;
    private float _turnSeconds;
    private float _lerptime = 1;

    /// <summary>The barrel, to which charge effects cling.</summary>
    public Transform? TrCannon { get; private set; }

    public override void DestroyComponent()
    {
        base.DestroyComponent();
        if (TrCannon is not null)
            TrCannon.Rotation = Straight;
    }

    protected override void InitEtc(in UnitBaseWork work)
    {
        _lerptime = 1;
        var barrel = SceneObject.FindPath(Barrel);
        if (!barrel.IsAlive())
            return;

        TrCannon = barrel.Transform;
        TrCannon.Rotation = Straight;
        RotationAction = RotActCannon;
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work)
    {
        if (TrCannon is null || TgtNo <= 0 || _lerptime < 1)
            return;

        (_lerptime, _turnSeconds) = (0, BattleLogicManager.Instance.UpdateSpeed);
        (_startRot, _tgtRot) = (TrCannon.Rotation, GetRotationAttackTarget() * _lie);
    }

    private Quaternion Straight => Angles.Look(GameManager.GetTeamDirection(Playertype)) * _lie;

    private Quaternion GetRotationAttackTarget()
    {
        var way = WayToTarget();
        if (way.Length() < 1e-3f)
            return Angles.Look(GameManager.GetTeamDirection(Playertype));

        NowDirection = way;
        return Angles.Look(way);
    }

    private Vector3 WayToTarget()
    {
        var onMyHeight = AttackTgtPos with { Y = Transform.Position.Y };
        if (UnitId != MstUnitEnum.LAMPGENIE)
            return onMyHeight - Transform.Position;

        var target = GameManager.Instance.GetUnitBase(TgtNo);
        return (target.IsAlive() ? target.GetAttackPos() : onMyHeight) - TrCannon!.Position; // only asked for with a barrel
    }

    private void RotActCannon(float t)
    {
        if (!RotateEnable || TrCannon is null || TgtNo <= 0 || _lerptime >= 1)
            return;

        _lerptime += _turnSeconds > 0 ? Time.UnscaledDelta / _turnSeconds : 1;
        TrCannon.Rotation = Quaternion.Lerp(_startRot, _tgtRot, MathF.Min(_lerptime, 1));
    }
}

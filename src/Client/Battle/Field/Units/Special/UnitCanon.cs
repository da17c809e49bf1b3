/*
 * Aims the barrel of a gun apart from the rest of its model. InitEtc finds the barrel and sets up
 * the turn, SetNextStatusEtc begins a turn when a record comes in, and RotActCannon advances it
 * while there is a target. On a model without the barrel part no turn is set up, and the other
 * steps pass it by.
 */
namespace Qel.Client.App;

/// <summary>A gun on a stand: only its barrel turns to the target.</summary>
public sealed class UnitCanon : UnitBase
{
    private const string Barrel = "C_Pelvis/C_Wide";

    /// <summary>How the barrel lies in the model.</summary>
    private static readonly Quaternion _lie = Angles.FromEuler(new(0, 0, -90)) * Angles.FromEuler(new(90, 0, 0));

    private PartTurn? _turn;

    /// <summary>The barrel, to which charge effects cling.</summary>
    public Transform? TrCannon { get; private set; }

    public override void DestroyComponent()
    {
        base.DestroyComponent();
        // Leave the barrel straight for the next use of the model.
        if (TrCannon is not null)
            TrCannon.Rotation = Straight;
    }

    protected override void InitEtc(in UnitBaseWork work)
    {
        var barrel = SceneObject.FindPath(Barrel);
        if (!barrel.IsAlive())
            return;

        TrCannon = barrel.Transform;
        TrCannon.Rotation = Straight;
        _turn = new(TrCannon);
        RotationAction = RotActCannon;
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work)
    {
        // A turn under way is finished first; the next one then aims at where the target is by
        // that time.
        if (_turn is { IsOver: true } && TgtNo > 0)
            _turn.Begin(GetRotationAttackTarget() * _lie, BattleLogicManager.Instance.UpdateSpeed);
    }

    private Quaternion Straight => Angles.Look(GameManager.GetTeamDirection(Playertype)) * _lie;

    private Quaternion GetRotationAttackTarget()
    {
        var way = WayToTarget();
        // So short a way has no direction to look in, so the team's own is used and NowDirection
        // stays.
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
        // This way runs from the barrel to the attack point and may tilt; the one above is level.
        return (target.IsAlive() ? target.GetAttackPos() : onMyHeight) - TrCannon!.Position; // callers check it
    }

    private void RotActCannon(float t)
    {
        if (RotateEnable && TgtNo > 0)
            _turn?.Update();
    }
}

/*
 * Moves, shows and scales a lamp model over a unit in its draw states, and plays charge effects on
 * it for the steps of the beam. EnterState switches the lamp when drawing begins or ends. While
 * drawing lasts, UpdateState lets it bob, turns it to the target and follows the beam's step.
 * Float also writes the lamp's position to the unit's LampPos.
 */
namespace Qel.Client.App;

/// <summary>A lamp that floats over its genie while he draws. His beam comes out of it.</summary>
public sealed class UnitObjectLamp : UnitObjectModel
{
    private const float GrowSeconds = 1;
    private const float Bobbing = 0.07f;

    private RoutineHandle? _scaleRoutine;
    private BattleEffect? _effect;
    private float _positionY;
    private float _timer;
    /// <summary>
    /// The step whose charge effect was made last; -1 means none, so that step 0 counts as a
    /// change.
    /// </summary>
    private int _stepNo = -1;

    /// <summary>What gathers before each step of the beam.</summary>
    public static IReadOnlyList<string> BeamCharge { get; } =
        ["be_cmn_Attack_MagicBeamCharge_a", "be_cmn_Attack_MagicBeamCharge_b", "be_cmn_Attack_MagicBeamCharge_c"];

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in BeamCharge)
            BattleEffect.AddPath(list, name);
    }

    public override void StartState(BattleObjectBase owner)
    {
        _timer = 0;
        // The height is fixed here once: the bullet's PositionY, or 0 without a record, plus the
        // owner's unscaled attack height.
        _positionY = (MasterdataManager.Get<MstBulletRecord>((int)MstBulletEnum.DRAW_BULLET_DJINN)?.PositionY ?? 0)
            + owner.GetAttackYPosNoScale();
        Float(owner);
    }

    public override void EnterState(BattleObjectBase owner)
    {
        var isDrawing = IsDrawing(owner);
        // Going from DrawCharge to DrawAttack changes nothing here, so the lamp does not grow a
        // second time.
        if (isDrawing == IsShown)
            return;

        IsShown = isDrawing;
        StopRoutine(_scaleRoutine);
        _scaleRoutine = StartRoutine(isDrawing ? Scale(0, 1) : Scale(1, 0));
        if (isDrawing)
            return;

        if (_effect.IsAlive())
            _effect.Destroy();
        (_effect, _stepNo) = (null, -1);
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        if (owner is not UnitDrawBase unit || !IsDrawing(owner))
            return;

        Float(owner);
        Transform.LookAt(unit.DrawTgtPos);
        var beam = GameManager.Instance.GetDrawBulletBaseFromUnitNo(unit.UnitNo);
        // A StepNo outside the list takes its nearest end: 5 becomes 2, the last of three.
        if (beam.IsAlive() && beam.PhaseNo == 1)
            Charge(Math.Clamp(beam.StepNo, 0, BeamCharge.Count - 1));
    }

    public override void DestroyState(BattleObjectBase owner)
    {
        if (_effect.IsAlive())
            _effect.SceneObject.Destroy();
    }

    private static bool IsDrawing(BattleObjectBase owner) =>
        owner is UnitBase { CurrentState: UnitState.UnitState_DrawCharge or UnitState.UnitState_DrawAttack };

    private void Float(BattleObjectBase owner)
    {
        // At 0.05 per call, a full swing of the sine takes 40 calls and runs from 0.07 below
        // _positionY to 0.07 above it.
        _timer += 0.05f;
        Transform.Position = owner.Transform.Position with { Y = _positionY + Bobbing * MathF.Sin(_timer * MathF.PI) };
        if (owner is UnitBase unit)
            unit.LampPos = Transform.Position;
    }

    private void Charge(int step)
    {
        if (step == _stepNo)
            return;

        _stepNo = step;
        if (_effect.IsAlive())
            _effect.Destroy(0);
        _effect = BattleEffect.CreateEffect(BeamCharge[step], SceneObject, Vector3.Zero);
    }

    private IEnumerator Scale(float from, float to)
    {
        for (var time = 0f; time < GrowSeconds; time += Time.Delta)
        {
            Transform.LocalScale = new(float.Lerp(from, to, time / GrowSeconds));
            yield return null;
        }

        // The loop ends before the ratio reaches 1, so the exact end size is set here.
        Transform.LocalScale = new(to);
    }
}

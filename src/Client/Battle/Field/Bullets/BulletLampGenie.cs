/*
 * Draws a beam from the start position to the moving bullet and a charge effect at the shooter's
 * cannon. Both follow the step number: UpdatePlayLocalState lets the beam add layers up to StepNo
 * and reconnects it, while EndUpdateCore swaps the charge when a record has brought a new step.
 */
namespace Qel.Client.App;

/// <summary>A beam in place of a missile: it grows by steps, and so does what gathers at the muzzle.</summary>
public sealed class BulletLampGenie : BulletBase
{
    private MagicBeam? _beam;
    private BattleEffect? _effect;

    protected override void InitEtc(in BulletWork work) => _beam = SceneObject.Add<MagicBeam>();

    protected override void UpdatePlayLocalState()
    {
        var isOpen = IsUpdating;
        base.UpdatePlayLocalState();
        if (!isOpen || !_beam.IsAlive() || !IsPlay())
            return;

        _beam.CreateLine(StepNo);
        _beam.ConnectLine(StartPos);
    }

    protected override void EndUpdateCore()
    {
        // Must come before the base call, which copies TgtStepNo into StepNo; afterwards the two
        // would be equal and the charge would stay as it was.
        if (StepNo != TgtStepNo)
            Charge(Math.Clamp(TgtStepNo, 0, UnitObjectLamp.BeamCharge.Count - 1));
        base.EndUpdateCore();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        if (_beam.IsAlive())
            _beam.DestroyLine();
        if (_effect.IsAlive())
            _effect.Destroy();
        return base.DeadLocalStateRoutine();
    }

    private void Charge(int step)
    {
        if (_effect.IsAlive())
            _effect.Destroy(0);
        _effect = GameManager.Instance.GetUnitBase(ShootNo) is UnitCanon { TrCannon: { } muzzle }
            ? BattleEffect.CreateEffect(UnitObjectLamp.BeamCharge[step], muzzle.SceneObject, Vector3.Zero)
            : null;
    }
}

/*
 * Adds a beam to the bullet in phase 1 and, on each play update of that phase, joins it to the
 * lamp position of the shooter. The beam is dropped when the bullet's death begins.
 */
namespace Qel.Client.App;

/// <summary>Binds what it hits with a beam from the lamp of its unit.</summary>
public sealed class DrawBulletDjinn : DrawBulletBase
{
    private MagicBeam? _beam;

    protected override bool SwitchesBullet => false;

    /// <summary>
    /// Looked up anew on each use, and null when the number belongs to no unit that draws.
    /// </summary>
    private UnitDrawBase? Shooter => GameManager.Instance.GetUnitBase(ShooterNo) as UnitDrawBase;

    protected override void ChangePhase(int next)
    {
        if (next != 1)
            return;

        _beam = SceneObject.Add<MagicBeam>();
        DrawCameraEnd = true;
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        if (PhaseNo != 1 || !_beam.IsAlive())
            return;

        _beam.CreateLine(StepNo);
        // With the shooter gone the line is still created for the step, but neither aimed nor
        // connected.
        if (Shooter is var shooter && shooter.IsAlive())
        {
            shooter.SetDrawTgtPos(Transform.Position);
            _beam.ConnectLine(shooter.LampPos);
        }
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        _beam.IfAlive()?.DestroyLine();
        return base.DeadLocalStateRoutine();
    }
}

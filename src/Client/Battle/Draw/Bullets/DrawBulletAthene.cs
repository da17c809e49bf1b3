/*
 * Two bullets that turn off SwitchesBullet and answer the change of phase themselves. The first
 * puts the effect of the second bullet on itself in phase 1 and takes it away in phase 0 or on
 * death; the other asks for its death on reaching phase 1.
 */
namespace Qel.Client.App;

/// <summary>A throw that stays standing where it lands.</summary>
public sealed class DrawBulletAthene : DrawBulletBase
{
    private BattleEffect? _eff;

    protected override bool SwitchesBullet => false;

    protected override void ChangePhase(int next)
    {
        if (next == 0)
        {
            End();
            ClearEvent();
        }

        if (next != 1 || Bullet2 is not { Effect: { Length: > 0 } effect } bullet)
            return;

        // Must precede UseBullet2, which clears the handlers that this call is meant to reach.
        DeadEvent();
        _eff = BattleEffect.CreateEffect(effect, SceneObject, Vector3.Zero, bullet.Size);
        UseBullet2();
        IsRotation = false;
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        // Not an iterator, so this runs as soon as the method is called, before the base routine
        // takes its first step.
        End();
        return base.DeadLocalStateRoutine();
    }

    private void End()
    {
        _eff.IfAlive()?.Destroy();
        _eff = null;
    }
}

/// <summary>Ends where it lands.</summary>
public sealed class DrawBulletHeartQueen : DrawBulletBase
{
    protected override bool SwitchesBullet => false;

    /// <summary>
    /// The |= keeps a request that was made earlier; other phases do not withdraw it.
    /// </summary>
    protected override void ChangePhase(int next) => ReqDead |= next == 1;
}

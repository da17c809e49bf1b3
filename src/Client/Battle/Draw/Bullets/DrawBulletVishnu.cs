/*
 * Carries a drawing view, _drawBase, on the bullet's own object, so that another piece can be
 * drawn from it. The hooks for status, update, phase and end pass their call on to that view or
 * its controller as well as doing the bullet's own work. The last step has no such view, and these
 * calls then do nothing.
 */
namespace Qel.Client.App;

/// <summary>Stops on its way and lets the player draw the next piece from there.</summary>
public sealed class DrawBulletVishnu : DrawBulletBase
{
    private UnitDrawDrawBullet? _drawBase;

    protected override bool SwitchesBullet => false;

    protected override void InitEtc(in DrawBulletWork work, DrawReserve? reserve)
    {
        StepNo = work.stepNo;
        // Of three steps, 0 and 1 get a view to draw from; step 2 does not, since 2 + 1 is not
        // below 3.
        if (work.stepNo + 1 < work.stepNoMax)
            _drawBase = UnitCreateManager.AddNextDraw(SceneObject, work);
    }

    protected override void SetNextStatusEtc(float deltaTime, in DrawBulletWork work) =>
        _drawBase.IfAlive()?.DrawCtrl.IfAlive()?.SetNextStatus(work);

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        _drawBase.IfAlive()?.UpdatePlayLocalState(NowTimeRate);
    }

    protected override void EndUpdateCore()
    {
        _drawBase.IfAlive()?.DrawCtrl.IfAlive()?.EndUpdateCore();
        base.EndUpdateCore();
    }

    protected override void ChangePhase(int next)
    {
        _drawBase.IfAlive()?.ChangePhase(next);
        if (next != 1)
            return;

        DrawCameraEnd = true;
        // The copy is needed because the loop creates effects on the same object, whose names also
        // contain the text searched for; going through the live children could meet them.
        foreach (var part in SceneObject.Children.Where(part => part.Name.Contains("be_Vishnu", StringComparison.Ordinal)).ToArray())
        {
            StopParticles(part);
            part.DestroyAfter(2);
            BattleEffect.CreateEffect("be_Vishnu_DrawBullet_a_Idle", SceneObject, Vector3.Zero);
        }
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        // The view shares the bullet's object, so it is taken down here, when the method is called
        // and before the base routine starts.
        if (_drawBase.IsAlive())
        {
            _drawBase.DestroyObject();
            _drawBase.DestroyComponent();
            _drawBase.DestroyNow();
        }

        return base.DeadLocalStateRoutine();
    }
}

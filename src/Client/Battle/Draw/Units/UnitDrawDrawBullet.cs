namespace Qel.Client.App;

/// <summary>Stands in for a unit on a bullet from which the player may draw on. The bullet drives it.</summary>
public sealed class UnitDrawDrawBullet : UnitDrawBase
{
    private Phase _phase;

    private enum Phase
    {
        Move,
        Rigid,
        Charge,
        CanDraw,
    }

    public void Bind(in DrawBulletWork work)
    {
        BindTo(MstUnitEnum.VISHNU, (int)work.registerID, (PlayerType)work.playerType, (MstDrawEnum)work.drawID);
        _phase = (Phase)work.phaseNo;
    }

    public override bool IsStateToDraw() => _phase == Phase.CanDraw;

    public override bool IsStateDrawAttack() => _phase == Phase.Move;

    public override bool IsStateDrawCharge() => false;

    public override bool IsStateAbnormal() => false;

    /// <summary>Once a frame, with the part of the bullet's step that has passed.</summary>
    public void UpdatePlayLocalState(float rate)
    {
        UpdateUnitObject();
        DrawCtrl.IfAlive()?.UpdatePlayLocalState(rate);
    }

    /// <summary>The bullet has come to another stage.</summary>
    public void ChangePhase(int next)
    {
        _phase = (Phase)next;
        if (!UnitDisp && _phase != Phase.Move)
            StartState();
    }

    protected override void RegistStateMachine() { }
}

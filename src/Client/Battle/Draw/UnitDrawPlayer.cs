namespace Qel.Client.App;

/// <summary>Lets the local player draw with his unit: makes it touchable while it can draw, and sends what he draws.</summary>
public sealed class UnitDrawPlayer : UnitDrawCtrl
{
    private const float AuraHeight = 0.1f;

    /// <summary>Figures lean back, so their middle is seen higher than it is.</summary>
    private const float SeenMiddle = 0.65f;

    private UnitDrawInput? _drawInput;
    private UnitDrawStatus? _drawStatus;
    private CapsuleCollider? _coli;

    /// <summary>Registration of this unit's last accepted draw.</summary>
    public int MyDrawRegistID { get; private set; }

    /// <summary>Where the player's line ends on the field.</summary>
    private Vector3 EndOfLine => Unit.Transform.Position + _drawInput!.GetLocalPosDrawLine().LastOrDefault(); // only asked while he draws

    private bool CanBeTouched => !IsEmptyDrawCount() && CanDrawingGaugeRate();

    public override bool IsDrawWait() => _drawStatus.IfAlive()?.IsStateWait() ?? false;

    public override bool IsDrawing() => _drawStatus.IfAlive()?.IsStateDrawing() ?? false;

    public override bool IsDrew() => _drawStatus.IfAlive()?.IsStateReqDraw() ?? false;

    /// <summary>A finished line may end there. Lessons want certain places.</summary>
    public bool CheckDrawInput() => !BattleTutorialManager.Exists || BattleTutorialManager.Instance.CheckDrawInput(EndOfLine);

    public bool IsinDrawInputCircle() => !BattleTutorialManager.Exists || BattleTutorialManager.Instance.IsinDrawInputCircle(EndOfLine);

    public override void StartState() => _drawStatus.IfAlive()?.StateChangeWait();

    public override void DeadEvent() => DestroyObject();

    public override void DestroyObject()
    {
        _drawInput.IfAlive()?.DestroyLine();
        _drawStatus.IfAlive()?.DestroyDraw();
    }

    public override void DestroyComponent()
    {
        _drawStatus.IfAlive()?.DestroyNow();
        _drawInput.IfAlive()?.DestroyNow();
        _coli.IfAlive()?.DestroyNow();
        (_drawStatus, _drawInput, _coli) = (null, null, null);
    }

    public override void ResetBattleObject()
    {
        _drawInput.IfAlive()?.ResetBattleObject();
        _drawStatus.IfAlive()?.ResetBattleObject();
    }

    public override void ExitBattle()
    {
        _drawInput.IfAlive()?.ExitBattle();
        _drawStatus.IfAlive()?.ExitBattle();
    }

    public override void UpdatePlayLocalState(float rate)
    {
        base.UpdatePlayLocalState(rate);
        _drawInput.IfAlive()?.UpdatePlayLocalState();
        _drawStatus.IfAlive()?.UpdatePlayLocalState();
    }

    public override void EndUpdateCore()
    {
        base.EndUpdateCore();
        if (_coli.IsAlive())
            _coli.Enabled = CanBeTouched;
    }

    public override void ExitDrawAttack()
    {
        if (_coli.IsAlive() && IsEmptyDrawCount())
            _coli.Enabled = false;
    }

    /// <summary>A unit glows after a run that has made it stronger.</summary>
    public override void ExitDrawMove()
    {
        var draw = MasterdataManager.Get<MstDrawRecord>((int)Unit.DrawId);
        if (draw is { ParamType: MstDrawTypeEnum.STRAIGHT_MOVE } && DrawBulletBase.GetBuffData((int)draw.Id) is { } buff)
        {
            BattleEffect.CreateEffect(
                "be_cmn_Buff_Aura_a", Unit.SceneObject, new Vector3(0, Unit.UnitYPos + AuraHeight, 0), 1, buff.Param4);
        }
    }

    public override void DrawRequestFailed() => _drawStatus.IfAlive()?.DrawRequestFailed();

    /// <summary>Sends the line. What the mediator refuses uses no number up.</summary>
    public void RegistDrawDirectExecRequest()
    {
        var info = new RegistDrawInfo
        {
            RegistId = DrawRegistID + 1, UnitNo = Unit.UnitNo, UnitPos = Unit.Transform.Position,
            LinePoint = _drawInput!.GetLocalPosDrawLine(), // only the input sends a line
        };
        var counter = BattleLogicManager.Instance.TotalCounter;
        if (ServerMediator.Current.RegistDrawDirectExecRequest(counter, Unit.Playertype, info, DrawBulletDraw))
            MyDrawRegistID = DrawRegistID = info.RegistId;
    }

    protected override void ParamInit()
    {
        base.ParamInit();
        _drawInput = SceneObject.Add(new UnitDrawInput(this, Param));
        _drawStatus = SceneObject.Add(new UnitDrawStatus(this, _drawInput, Param));
        if (MasterdataManager.Get<MstUnitRecord>((int)Unit.UnitId) is not { } unit)
            return;

        _coli = SceneObject.Add(new CapsuleCollider
        {
            Radius = unit.DrawcoliRadius,
            Height = unit.UnitHeight + unit.FlightHeight + unit.DrawcoliRadius,
            Center = new(0, (unit.UnitHeight + unit.FlightHeight) / 2 - unit.FlightHeight, 0),
            Aim = new(0, unit.UiHeight * SeenMiddle - unit.FlightHeight, 0),
        });
    }
}

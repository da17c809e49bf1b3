/*
 * Adds drawing to a unit: the direction and points of its draw, the states for charging, moving
 * and attacking, and the voice and break notice that go with them. Its lifecycle overrides run the
 * base first and then pass the event on to DrawCtrl, which may be absent. Draw data is set from
 * outside through the SetDraw methods, and the state entries turn the unit along DrawDir. Three
 * flags carry memory between frames and states; returning to Stay clears those for the points and
 * for the start of a draw.
 */
namespace Qel.Client.App;

/// <summary>The view of a unit that can draw.</summary>
public class UnitDrawBase : UnitBase
{
    private static readonly Vector3 _breakInfoOffset = new(0.5f, -0.3f, 0);

    private UnitVoice? _voice;
    /// <summary>
    /// Whether the draw was broken at the last check, so that only the change to broken is
    /// reported.
    /// </summary>
    private bool _drawBreakFlag;
    /// <summary>
    /// Set once the points of the draw are known, cleared in EnterStay.
    /// </summary>
    private bool _enableDrawPos;
    /// <summary>
    /// Set when DrawAttacking has been raised for the present draw.
    /// </summary>
    private bool _initDrawFlag;

    /// <summary>Raised once for each draw, when the unit begins to carry it out.</summary>
    public event Action<BattleObjectBase>? DrawAttacking;

    public UnitDrawCtrl? DrawCtrl { get; private set; }

    /// <summary>Direction of the draw under way, on the ground.</summary>
    public Vector3 DrawDir { get; private set; }

    /// <summary>First point of its line, seen from the unit.</summary>
    public Vector3 DrawStartPos { get; private set; }

    /// <summary>Last point of its line, seen from the unit.</summary>
    public Vector3 DrawEndPos { get; private set; }

    /// <summary>Where on the field it is aimed.</summary>
    public Vector3 DrawTgtPos { get; private set; }

    /// <summary>A draw flies without its unit, or takes the unit along.</summary>
    private bool IsMovingDraw => MasterdataManager.Get<MstBulletRecord>(MasterdataManager.Get<MstDrawRecord>((int)DrawId)?.BulletId ?? 0)
        is { BulletType: MstBulletTypeEnum.DRAW_MOVE or MstBulletTypeEnum.DRAW_RUSH };

    public void SetDrawCtrl(UnitDrawCtrl ctrl) => DrawCtrl = ctrl;

    public void SetDrawDir(Vector3 direction) => DrawDir = direction;

    public void SetDrawPos(Vector3 start, Vector3 end)
    {
        (DrawStartPos, DrawEndPos) = (start, end);
        // Fixed at the time of the call: with the unit at (3, 0, 2) and an end of (1, 0, 4) the
        // target is (4, 0, 6), and it stays there when the unit moves on.
        DrawTgtPos = end + Transform.Position;
        _enableDrawPos = true;
    }

    public void SetDrawTgtPos(Vector3 position) => DrawTgtPos = position;

    /// <summary>
    /// Once SetDrawPos has been called the answer is no until the unit has been back in Stay.
    /// </summary>
    public override bool NeedDrawDir() => !_enableDrawPos && TargetState
        is UnitState.UnitState_DrawCharge or UnitState.UnitState_DrawAttack or UnitState.UnitState_DrawMove;

    /// <summary>Nothing keeps the unit from beginning a draw.</summary>
    public virtual bool IsStateToDraw() =>
        CurrentState is UnitState.UnitState_Stay or UnitState.UnitState_Walk or UnitState.UnitState_Attack;

    public virtual bool IsStateDrawCharge() => CurrentState == UnitState.UnitState_DrawCharge;

    public virtual bool IsStateDrawAttack() => CurrentState is UnitState.UnitState_DrawAttack or UnitState.UnitState_DrawMove;

    public virtual bool IsStateAbnormal() => CurrentState == UnitState.UnitState_Abnormal;

    public override void ClearEvent()
    {
        base.ClearEvent();
        DrawAttacking = null;
    }

    public override void DestroyObject()
    {
        base.DestroyObject();
        DrawCtrl.IfAlive()?.DestroyObject();
    }

    public override void DestroyComponent()
    {
        base.DestroyComponent();
        if (!DrawCtrl.IsAlive())
            return;

        DrawCtrl.DestroyComponent();
        DrawCtrl.DestroyNow();
        // Cleared so that later events skip the destroyed controller.
        DrawCtrl = null;
    }

    public override void ResetBattleObject()
    {
        base.ResetBattleObject();
        DrawCtrl.IfAlive()?.ResetBattleObject();
    }

    public override void ExitBattle()
    {
        base.ExitBattle();
        DrawCtrl.IfAlive()?.ExitBattle();
    }

    protected override void InitEtc(in UnitBaseWork work)
    {
        base.InitEtc(work);
        // A unit whose master data names a summon sound gets no voice, and PlaySound then ends
        // after its base call.
        _voice = string.IsNullOrEmpty(Master.SummonSe) ? new(UnitId, Teamtype != GameManager.Instance.MyTeam) : null;
        (_drawBreakFlag, _initDrawFlag) = (false, false);
        DrawCtrl.IfAlive()?.Init(work);
    }

    protected override void SetNextStatusEtc(in UnitBaseWork work)
    {
        base.SetNextStatusEtc(work);
        DrawCtrl.IfAlive()?.SetNextStatus(work);
    }

    protected override void StartState()
    {
        base.StartState();
        DrawCtrl.IfAlive()?.StartState();
    }

    protected override void DeadEvent()
    {
        base.DeadEvent();
        DrawCtrl.IfAlive()?.DeadEvent();
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        DrawCtrl.IfAlive()?.UpdatePlayLocalState(NowTimeRate);
    }

    protected override void EndUpdateCore()
    {
        base.EndUpdateCore();
        CheckDrawBreak();
        DrawCtrl.IfAlive()?.EndUpdateCore();
    }

    protected override void RegistStateMachine()
    {
        base.RegistStateMachine();
        RegistState(UnitState.UnitState_DrawCharge, EnterDrawCharge);
        RegistState(UnitState.UnitState_DrawMove, EnterDrawMove, exit: ExitDrawMove);
        RegistState(UnitState.UnitState_DrawAttack, EnterDrawAttack, exit: ExitDrawAttack);
    }

    protected override void EnterStay()
    {
        base.EnterStay();
        (_enableDrawPos, _initDrawFlag) = (false, false);
    }

    protected virtual void EnterDrawMove()
    {
        // Half a turn per frame reaches any direction in one frame; the quarter turn used while
        // charging may need two.
        TurnToDraw(180);
        InitDrawAttack();
    }

    protected virtual void ExitDrawMove()
    {
        EndJump();
        DrawCtrl.IfAlive()?.ExitDrawMove();
    }

    protected virtual void EnterDrawAttack()
    {
        TurnToDraw(180);
        InitDrawAttack();
    }

    protected virtual void ExitDrawAttack()
    {
        RotateEnable = true;
        DrawCtrl.IfAlive()?.ExitDrawAttack();
    }

    protected void InitDrawAttack()
    {
        // A draw may pass through both DrawMove and DrawAttack, and both entries call this. The
        // first one raises the event, the second finds the flag set.
        if (_initDrawFlag)
            return;

        _initDrawFlag = true;
        DrawAttacking?.Invoke(this);
    }

    protected override void PlaySound()
    {
        base.PlaySound();
        if (_voice is null || !GameCamera.Exists)
            return;

        var pan = GameCamera.Instance.GetPan(Transform.Position);
        // A moving draw speaks on DrawMove, any other on DrawAttack, so a draw that goes through
        // both states isn't voiced for each.
        if (TargetState == UnitState.UnitState_StartWait)
            _voice.Summon(pan);
        else if (TargetState == (IsMovingDraw ? UnitState.UnitState_DrawMove : UnitState.UnitState_DrawAttack))
            _voice.Draw(pan);
    }

    private void EnterDrawCharge() => TurnToDraw(90);

    private void TurnToDraw(float degreesPerFrame)
    {
        TgtDirection = DrawDir;
        TurnTo(RotMode.TgtDirection, degreesPerFrame);
    }

    /// <summary>Somebody has broken the draw: that is told once.</summary>
    private void CheckDrawBreak()
    {
        var isBroken = IsDrawBreak();
        if (isBroken && !_drawBreakFlag && BattleUiManager.Exists)
        {
            BattleEffectManager.Instance.CreateDrawBreakEffect(this);
            // Mirrors the offset sideways for whoever isn't on the home team: 0.5 becomes -0.5,
            // while the height of -0.3 stays.
            var side = GameManager.Instance.MyTeam == TeamType.TType_Home ? Vector3.One : new(-1, 1, 1);
            BattleUiManager.Instance.CreateDrawBreakInfo(GetScreenPosition3() + _breakInfoOffset * side);
        }

        // Written on each check, even if no notice could be shown. A break lasting three frames is
        // told in the first, and a new one only after a frame without a break.
        _drawBreakFlag = isBroken;
    }
}

using System.Collections;
using System.Numerics;
using Qel.Engine;

namespace Qel.Client.App;

/// <summary>The view of an executed draw on its way. It is shown from its second record on.</summary>
public class DrawBulletBase : ObjectBase
{
    private Vector3 _prePos;
    private Vector3 _tgtPos;

    public event Action<SceneObject>? StartBattleObject;

    public event Action<SceneObject>? DestroyBattleObject;

    /// <summary>The unit that drew. Known together with the player and the registration.</summary>
    public int ShooterNo { get; private set; }

    /// <summary>The draw's registration, the same in the unit and in the drawn line.</summary>
    public int RegistId { get; private set; }

    public int DrawId { get; private set; }

    public int BulletId { get; private set; }

    public int PhaseNo { get; private set; }

    /// <summary>How far a growing draw has come.</summary>
    public int StepNo { get; private set; }

    /// <summary>The present cycle had a record for it.</summary>
    public bool UpdateFlag { get; set; }

    public int UpdateCount { get; private set; }

    public Vector3 StartPos { get; private set; }

    public Vector3 EndPos { get; private set; }

    /// <summary>The reserve holds the drawn line, if it still exists.</summary>
    public void Init(Vector3 shootPos, Vector3 targetPos, in DrawBulletWork work, DrawReserve? reserve)
    {
        Playertype = (BtlLogicEnum.PlayerType)work.playerType;
        (ShooterNo, RegistId) = (work.shooterNo, (int)work.registerID);
        (DrawId, BulletId) = (work.drawID, work.param1.bulletID);
        (StartPos, EndPos) = (shootPos, targetPos);
        Transform.Position = work.currentSectionIdx == 0 ? shootPos : work.currentPos.OnField();
        SceneObject.SetActive(false);
        InitEtc(work, reserve);
    }

    /// <summary>Nothing is left to see for the camera that follows the draw.</summary>
    public bool DrawCameraEnd { get; protected set; }

    /// <summary>Ties the effects of the present bullet to its events.</summary>
    public virtual void SetEvent() { }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public void SetNextStatus(float deltaTime, in DrawBulletWork work)
    {
        UpdateFlag = true;
        _prePos = Transform.Position;
        _tgtPos = work.currentPos.OnField(_prePos.Y);
        InitTime(deltaTime);
        (PhaseNo, StepNo) = (work.phaseNo, work.stepNo);
        if (++UpdateCount == 2)
        {
            SceneObject.SetActive(true);
            ChangeLocalState(LocalState.Play);
        }

        SetNextStatusEtc(work);
    }

    /// <summary>Lets the bullet die at the end of its step.</summary>
    public void RequestDead()
    {
        InitTime(0);
        UpdateFlag = true;
        ReqDead = true;
    }

    /// <summary>The simulation has jumped: the next record places the view.</summary>
    public virtual void ResetBattleObject() { }

    public override void ClearEvent()
    {
        StartBattleObject = null;
        DestroyBattleObject = null;
    }

    protected virtual void InitEtc(in DrawBulletWork work, DrawReserve? reserve) { }

    protected virtual void SetNextStatusEtc(in DrawBulletWork work) { }

    protected override void EnterPlayLocalState() => StartBattleObject?.Invoke(SceneObject);

    protected override void UpdatePlayLocalState()
    {
        if (!IsUpdating)
            return;

        var isComplete = UpdateTime();
        Transform.Position = Vector3.Lerp(_prePos, _tgtPos, NowTimeRate);
        if (isComplete)
            EndUpdate();
    }

    protected override void EndUpdateCore() => CheckLocalStateReq();

    protected override IEnumerator DeadLocalStateRoutine()
    {
        DestroyBattleObject?.Invoke(SceneObject);
        return base.DeadLocalStateRoutine();
    }
}

using System.Numerics;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>The view of a shot. It is shown from its second record on.</summary>
public class BulletBase : ObjectBase
{
    private Vector3 _prePos;
    private Vector3 _tgtPos;

    public event Action<SceneObject>? StartBattleObject;

    public event Action<SceneObject>? DestroyBattleObject;

    /// <summary>Known together with the player.</summary>
    public int BulletNo { get; private set; }

    public MstBulletEnum BulletId { get; private set; }

    /// <summary>Number of the unit, tower or cannon that fired it.</summary>
    public int ShootNo { get; private set; }

    public int TgtNo { get; private set; }

    /// <summary>The present cycle had a record for it.</summary>
    public bool UpdateFlag { get; set; }

    public int UpdateCount { get; private set; }

    public Vector3 StartPos { get; private set; }

    public Vector3 EndPos { get; private set; }

    public void Init(Vector3 shootPos, Vector3 targetPos, in BulletWork work)
    {
        (Playertype, BulletNo, BulletId) = (work.playerType, work.bulletNo, (MstBulletEnum)work.bulletID);
        (ShootNo, TgtNo) = ((int)work.shootNo, work.tgtNo);
        (StartPos, EndPos) = (shootPos, targetPos);
        Transform.Position = shootPos;
        SceneObject.SetActive(false);
        InitEtc(work);
    }

    /// <summary>Ties the effects of its master record to its events.</summary>
    public virtual void SetEvent() { }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public void SetNextStatus(float deltaTime, in BulletWork work)
    {
        UpdateFlag = true;
        _prePos = Transform.Position;
        _tgtPos = work.curPos.OnField(_prePos.Y);
        InitTime(deltaTime);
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

    public override void ClearEvent()
    {
        StartBattleObject = null;
        DestroyBattleObject = null;
    }

    protected virtual void InitEtc(in BulletWork work) { }

    protected virtual void SetNextStatusEtc(in BulletWork work) { }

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

    protected override System.Collections.IEnumerator DeadLocalStateRoutine()
    {
        DestroyBattleObject?.Invoke(SceneObject);
        return base.DeadLocalStateRoutine();
    }
}

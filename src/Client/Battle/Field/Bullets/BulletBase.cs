namespace Qel.Client.App;

/// <summary>The view of a shot. It is shown from its second record on, and its trail may fade after its end.</summary>
public partial class BulletBase : FlyingBase
{
    private const float FadeSeconds = 2;
    private const float EggSeconds = 5;

    private IReadOnlyList<Emitter> _emitters = [];
    private SceneObject? _body;
    private int _tgtStepNo;
    private int _hitTgtNum;
    private MstAttackParamTypeEnum _attackParamType;

    /// <summary>Known together with the player.</summary>
    public int BulletNo { get; private set; }

    public MstBulletEnum BulletId { get; private set; }

    /// <summary>Number of the unit, tower or cannon that fired it.</summary>
    public int ShootNo { get; private set; }

    public int TgtNo { get; private set; }

    /// <summary>Seconds until it reaches its target.</summary>
    public float ReachTime { get; private set; }

    /// <summary>Seconds for which it does something.</summary>
    public float WorkTime { get; private set; }

    /// <summary>How far a growing shot has come.</summary>
    public int StepNo { get; protected set; }

    /// <summary>The step of the latest record.</summary>
    protected int TgtStepNo => _tgtStepNo;

    protected MstBulletRecord Master { get; private set; } = new();

    /// <summary>A unit's model stands there and ticks.</summary>
    public static bool IsBomb(MstBulletEnum id) =>
        id is MstBulletEnum.ABILITY_BULLET_CLOWNKING
            or MstBulletEnum.ABILITY_BULLET_CLOWNKING_R
            or MstBulletEnum.ABILITY_BULLET_CLOWNKING_T;

    public static bool IsEgg(MstBulletEnum id) =>
        id is MstBulletEnum.ABILITY_BULLET_GRYPHONMOM or MstBulletEnum.ABILITY_BULLET_GRYPHONMOM_R;

    public void Init(Vector3 shootPos, Vector3 targetPos, in BulletWork work)
    {
        (Playertype, BulletNo, BulletId) = (work.playerType, work.bulletNo, (MstBulletEnum)work.bulletID);
        (ShootNo, TgtNo, _attackParamType) = ((int)work.shootNo, work.tgtNo, (MstAttackParamTypeEnum)work.atkType);
        StepNo = _tgtStepNo = (int)work.stepNo;
        (ReachTime, WorkTime) = (work.reachTime, work.workTime);
        Master = MasterdataManager.Get<MstBulletRecord>((int)BulletId)
            ?? throw new InvalidOperationException($"There is no bullet {BulletId}.");
        _emitters = SceneObject.GetAllBelow<Emitter>(withInactive: true);
        _body = SceneObject.FindPath("Bullet");
        InitFlight(shootPos, targetPos, work);
        BattleEffect.SetSide(SceneObject, Playertype);
        SceneObject.SetActive(false);
        InitEtc(work);
        if (IsBomb(BulletId))
            SceneObject.Add<BulletKingCrown>().Init();
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public virtual void SetNextStatus(float deltaTime, in BulletWork work)
    {
        _tgtStepNo = (int)work.stepNo;
        SetNextPlace(work);
        InitTime(deltaTime);
        ReportHit(work);
        if (++UpdateCount == 2)
        {
            SceneObject.SetActive(true);
            ShowBody(true);
            ChangeLocalState(LocalState.Play);
        }

        SetNextStatusEtc(work);
    }

    /// <summary>Lets the bullet die at the end of its step.</summary>
    public void RequestDead()
    {
        InitTime(0);
        ReqDead = true;
    }

    /// <summary>Lets its particles come, or only fade.</summary>
    public void EmissionEnable(bool isOn)
    {
        foreach (var emitter in _emitters)
            emitter.IsEmitting = isOn;
    }

    public override void DestroyComponent()
    {
        if (SceneObject.Get<BulletKingCrown>() is var bomb && bomb.IsAlive())
            bomb.DestroyNow();
    }

    protected virtual void InitEtc(in BulletWork work) { }

    protected virtual void SetNextStatusEtc(in BulletWork work) { }

    protected override void EnterPlayLocalState() => StartBattleObject?.Invoke(SceneObject);

    protected override void OnUpdate()
    {
        var speed = BattleLogicManager.Instance.TimeScaleInternalStop;
        foreach (var emitter in _emitters)
            emitter.SimulationSpeed = speed;
    }

    protected override void EndUpdateCore()
    {
        StepNo = _tgtStepNo;
        CheckLocalStateReq();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        if (IsEgg(BulletId))
            yield return new TimedWait(EggSeconds);
        DestroyBattleObjectEvent();
        ShowBody(false);
        if (!IsBomb(BulletId))
            yield return new TimedWait(FadeSeconds);
        ChangeLocalState(LocalState.End);
    }

    /// <summary>Without its body a bullet is only what its trail has left.</summary>
    protected void ShowBody(bool isShown)
    {
        if (_body.IsAlive())
            _body.SetActive(isShown);
        EmissionEnable(isShown);
    }

    /// <summary>A piercing shot tells of one hit a cycle.</summary>
    private void ReportHit(in BulletWork work)
    {
        if (_attackParamType != MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK || _hitTgtNum >= work.hitTgtNum)
            return;

        var hit = work.Hits()[_hitTgtNum];
        if (hit <= 0)
            return;

        HitEventUnitNo?.Invoke(SceneObject, hit);
        _hitTgtNum++;
    }
}

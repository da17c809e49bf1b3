namespace Qel.Client.App;

/// <summary>
/// The view of an executed draw on its way. It is shown from its second record on. What a record says beside the place
/// counts from the end of its step.
/// </summary>
public partial class DrawBulletBase : FlyingBase
{
    private const float FadeSeconds = 2;
    private const float ShortFadeSeconds = 0.2f;

    private int _tgtPhaseNo;
    private int _tgtStepNo;
    private int _tgtSection;
    private float _tgtLifeTime;
    private uint _tgtCmnFlag;
    private uint _cmnFlag;
    private int _continuousHitNum;
    private bool _resetFlag;

    /// <summary>Bits of the record's common flags.</summary>
    public enum CmnFlag
    {
        Terminate,
        Correcterd,
        Hited,
        FirstHitShield,

        /// <summary>Hits aren't counted on the HUD.</summary>
        DontHitDisplay,
        ShooterDeadFinish,

        /// <summary>The second bullet takes over.</summary>
        Bullet2Enable,
    }

    /// <summary>The unit that drew. Known together with the player and the registration.</summary>
    public int ShooterNo { get; private set; }

    /// <summary>The draw's registration, the same in the unit and in the drawn line.</summary>
    public int RegistId { get; private set; }

    public int DrawId { get; private set; }

    /// <summary>The bullet that is shown now.</summary>
    public int BulletId { get; protected set; }

    public int Bullet2Id { get; private set; }

    public int PhaseNo { get; protected set; }

    /// <summary>How far a growing draw has come.</summary>
    public int StepNo { get; protected set; }

    public float MaxLifeTime { get; private set; }

    public float NowLifeTime { get; private set; }

    /// <summary>Nothing is left to see for the camera that follows the draw.</summary>
    public bool DrawCameraEnd { get; protected set; }

    /// <summary>Piece of the drawn line that it is on.</summary>
    protected int Section { get; private set; }

    protected IReadOnlyList<int> HitTargets => _hitTgtNo;

    protected MstBulletRecord Bullet => MasterdataManager.Get<MstBulletRecord>(BulletId) ?? new();

    protected MstBulletRecord? Bullet2 => MasterdataManager.Get<MstBulletRecord>(Bullet2Id);

    protected MstDrawRecord Draw => MasterdataManager.Get<MstDrawRecord>(DrawId) ?? new();

    /// <summary>What the draw strengthens, if it does.</summary>
    public static MstAbilityRecord? GetBuffData(int drawId) =>
        MasterdataManager.Get<MstDrawRecord>(drawId) is { ParamType: MstDrawTypeEnum.STRAIGHT_MOVE or MstDrawTypeEnum.CIRCLE_CREATE } draw
        && MasterdataManager.Get<MstAbilityRecord>((int)draw.Param1) is { Type: MstAbilityTypeEnum.AB_TYPE_BUFF } buff
            ? buff
            : null;

    /// <summary>The reserve holds the drawn line, if it still exists.</summary>
    public void Init(Vector3 shootPos, Vector3 targetPos, in DrawBulletWork work, DrawReserve? reserve)
    {
        Playertype = (BtlLogicEnum.PlayerType)work.playerType;
        ShooterNo = work.shooterNo;
        RegistId = (int)work.registerID;
        DrawId = work.drawID;
        (BulletId, Bullet2Id) = (work.param1.bulletID, work.param2.bulletID);
        Section = _tgtSection = work.currentSectionIdx;
        MaxLifeTime = work.workTimer;
        NowLifeTime = work.timer;
        _tgtLifeTime = work.timer;
        _cmnFlag = _tgtCmnFlag = work.cmnFlag;
        InitFlight(shootPos, targetPos, work);
        BattleEffect.SetSide(SceneObject, Playertype);
        SceneObject.SetActive(false);
        InitEtc(work, reserve);
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public virtual void SetNextStatus(float deltaTime, in DrawBulletWork work)
    {
        if (_resetFlag)
            Section = work.currentSectionIdx;
        // A draw that runs again jumps back to its start instead of flying there.
        SetNextPlace(work, jumps: _resetFlag || work.currentPos.OnField() == work.startPos.OnField());
        _tgtPhaseNo = work.phaseNo;
        _tgtStepNo = work.stepNo;
        _tgtSection = work.currentSectionIdx;
        MaxLifeTime = work.workTimer;
        _tgtLifeTime = work.timer;
        _tgtCmnFlag = work.cmnFlag;
        InitTime(deltaTime);
        TakeHits(work);
        if (++UpdateCount == 2)
        {
            SceneObject.SetActive(true);
            ChangeLocalState(LocalState.Play);
        }

        if (_resetFlag)
        {
            _resetFlag = false;
            ResetEtc();
        }

        SetNextStatusEtc(deltaTime, work);
    }

    /// <summary>Lets the bullet die at the end of its step.</summary>
    public void RequestDead()
    {
        if (!IsUpdating)
            InitTime(0);
        UpdateFlag = true;
        ReqDead = true;
    }

    /// <summary>The simulation has jumped: the next record places the view.</summary>
    public void ResetBattleObject() => _resetFlag = true;

    public override void ExitBattle() => CountOut();

    protected bool IsCmnFlag(CmnFlag flag) => (_cmnFlag >> (int)flag & 1) != 0;

    protected virtual void InitEtc(in DrawBulletWork work, DrawReserve? reserve) { }

    protected virtual void ResetEtc() { }

    protected virtual void SetNextStatusEtc(float deltaTime, in DrawBulletWork work) { }

    /// <summary>The draw comes to another stage: 0 until its first bullet has arrived.</summary>
    protected virtual void ChangePhase(int next) { }

    /// <summary>Whether the second bullet takes over when the record says so.</summary>
    protected virtual bool SwitchesBullet => true;

    protected override void EndUpdateCore()
    {
        NowLifeTime = _tgtLifeTime;
        Section = _tgtSection;
        _cmnFlag = _tgtCmnFlag;
        if (PhaseNo != _tgtPhaseNo)
        {
            ChangePhase(_tgtPhaseNo);
            PhaseNo = _tgtPhaseNo;
        }

        StepNo = _tgtStepNo;
        if (SwitchesBullet && IsCmnFlag(CmnFlag.Bullet2Enable))
            ChangeBulletId();
        CheckLocalStateReq();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        DrawCameraEnd = true;
        DeadEvent();
        CountOut();
        HideBody();
        StopParticles(SceneObject);
        yield return new TimedWait((MstBulletEnum)BulletId
            is MstBulletEnum.DRAW_BULLET_ALICE or MstBulletEnum.DRAW_BULLET_ALICESHADOW or MstBulletEnum.DRAW_BULLET_ALICE_T
            ? ShortFadeSeconds
            : FadeSeconds);
        yield return base.DeadLocalStateRoutine();
    }

    /// <summary>What flies; its trail stays.</summary>
    protected void HideBody() => SceneObject.FindObjectInChildren("Bullet").IfAlive()?.SetActive(false);

    /// <summary>What has been given off goes on.</summary>
    protected static void StopParticles(SceneObject effect)
    {
        foreach (var emitter in effect.GetAllBelow<Emitter>(withInactive: true))
            emitter.IsEmitting = false;
    }
}

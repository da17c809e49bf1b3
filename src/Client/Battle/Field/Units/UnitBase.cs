/*
 * Turns the records of the battle simulation into what a unit or building shows on the field. Init
 * resets the view from a first record and hides the model, and StartState brings it into sight.
 * SetNextStatus stores each new record as targets, UpdatePlayLocalState moves towards them as time
 * passes, and EndUpdateCore applies what changes at the end of a step. DeadLocalStateRoutine plays
 * the death and lets effects go, while DestroyObject asks them to end. UnitId has to be set before
 * Init, which looks up sizes and colour with it.
 */
using static Qel.Client.App.BattleEffect;

namespace Qel.Client.App;

/// <summary>The view of a unit or building.</summary>
public partial class UnitBase : BattleObjectBase
{
    private readonly AbilityMarks _marks;
    private readonly SimpleShadow _shadow = new();
    private IReadOnlyList<Component> _skins = [];
    /// <summary>
    /// Shield of the latest record. ShieldHp takes it over in EndUpdateCore, so the shown value
    /// changes at the end of a step and not when the record arrives.
    /// </summary>
    private int _tgtShieldHp;

    public UnitBase() => _marks = new(this);

    public int UnitNo { get; private set; }

    public MstUnitEnum UnitId { get; set; }

    public MstCardEnum CardId { get; private set; }

    public MstDrawEnum DrawId { get; private set; }

    /// <summary>It only shows where a unit would stand.</summary>
    public bool Preview { get; set; }

    public int Level { get; private set; } = 1;

    public int UnitSize { get; private set; }

    /// <summary>The model has been shown.</summary>
    public bool UnitDisp { get; private set; }

    public int ShieldHp { get; private set; }

    public int ShieldHpMax { get; private set; }

    /// <summary>Where a floating lamp hangs, from which beams start.</summary>
    public Vector3 LampPos { get; set; }

    /// <summary>Number of the unit or tower that it has in sight.</summary>
    protected int TgtNo { get; private set; }

    /// <summary>
    /// Looked up on each read, and throws when UnitId has no record, so nothing that reads it may
    /// run before UnitId is set.
    /// </summary>
    internal MstUnitRecord Master =>
        MasterdataManager.Get<MstUnitRecord>((int)UnitId) ?? throw new InvalidOperationException($"There is no unit {UnitId}.");

    public override Vector3 GetUnitCenter() => Transform.Position + new Vector3(0, UnitHeight / 2, 0);

    public override int GetColorId() => GameManager.Instance.GetColor(Playertype, (int)UnitId);

    public override bool IsAttackArea(MstAttackAreaEnum area) => area switch
    {
        MstAttackAreaEnum.GROUND => Master.ActiveArea == MstActiveAreaEnum.GROUND,
        MstAttackAreaEnum.AIR => Master.ActiveArea == MstActiveAreaEnum.AIR,
        _ => area == MstAttackAreaEnum.GROUND_AIR,
    };

    public override bool IsAttackTarget(MstAttackTargetEnum target) => target switch
    {
        MstAttackTargetEnum.BUILDING => IsBuilding(),
        MstAttackTargetEnum.UNIT => !IsBuilding(),
        _ => target == MstAttackTargetEnum.UNIT_BUILDING,
    };

    public override bool IsDrawUnit() => DrawId != 0;

    public float GetSummonEffectScale() => Master.SummonEffectScale;

    public float GetDestroyEffectScale() => Master.DestroyEffectScale;

    public float GetEffectScale() => GetDestroyEffectScale();

    public float GetSummonEffectYpos() => GetEffectYpos(Master.SummonEffectYposId);

    public float GetDestroyEffectYpos() => GetEffectYpos(Master.DestroyEffectYposId);

    /// <summary>
    /// With UnitYPos 2 and UnitHeight 3, YPos01 gives 2.1, Center 3.5 and Top 5, while Ground stays
    /// at 0.1 even for a flying unit. An unknown type gives 0.
    /// </summary>
    public float GetEffectYpos(MstUnitEffectYposTypeEnum type) => type switch
    {
        MstUnitEffectYposTypeEnum.Ground => 0.1f,
        MstUnitEffectYposTypeEnum.YPos01 => UnitYPos + 0.1f,
        MstUnitEffectYposTypeEnum.Center => UnitYPos + UnitHeight / 2,
        MstUnitEffectYposTypeEnum.Top => UnitYPos + UnitHeight,
        _ => 0,
    };

    /// <summary>Binds a new or pooled view to a unit.</summary>
    public void Init(in UnitBaseWork work)
    {
        _stateMachine.Set(UnitState.UnitState_None);
        (UnitNo, CardId, Playertype) = (work.unitNo, (MstCardEnum)work.cardID, work.playerType);
        Teamtype = GameManager.GetTeamType(Playertype);
        Transform.Position = work.currentPos.OnField(Transform.Position.Y);
        InitMotion();
        ChangeMaterial(GetColorId());
        // A record with level 0 counts as level 1.
        Level = Math.Max(work.unitLv, (byte)1);
        // Shown and target values start equal, here and for the shield, so a pooled view keeps
        // nothing of its former unit's HP.
        TgtHp = Hp = (int)work.hp;
        MaxHp = work.param.mHpMax;
        _tgtShieldHp = ShieldHp = ShieldHpMax = (int)work.shield.hp;
        InitFlags(work);
        // Has to come before the shadow is created, which takes UnitRadius from it.
        SetSize();
        SetStartScale();
        InitColor();
        ShowModel(false);
        _shadow.Create(UnitRadius);
        if (_anim.IsAlive())
        {
            _anim.SetPlayerType(Playertype);
            // Turns the scaling off for a building; another unit keeps what the animation was set
            // to.
            _anim.IsScaleSummon &= !IsBuilding();
        }

        InitEtc(work);
    }

    /// <summary>Lets the view stand for something that is no unit of the simulation.</summary>
    protected void BindTo(MstUnitEnum unit, int number, PlayerType player, MstDrawEnum draw)
    {
        // These values come from the caller instead of a record. Sizes, HP and motion stay as they
        // were, since Init is not run here.
        UnitId = unit;
        UnitNo = number;
        Playertype = player;
        DrawId = draw;
        Teamtype = GameManager.GetTeamType(player);
    }

    /// <summary>Takes the record of a cycle, for a step of that many seconds.</summary>
    public void SetNextStatus(float deltaTime, in UnitBaseWork work)
    {
        UpdateCount++;
        InitTime(deltaTime);
        (TargetState, TgtNo) = (work.state, work.tgtNo);
        TgtHp = (int)work.hp;
        MaxHp = work.param.mHpMax;
        _tgtShieldHp = (int)work.shield.hp;
        TakeFlags(work);
        SetNextPlace(work);
        // A view that is still waiting starts to play with the first record that has a real state;
        // UnitState_None leaves it waiting.
        if (IsInit() && TargetState != UnitState.UnitState_None)
            ChangeLocalState(LocalState.Play);
        SetNextStatusEtc(work);
    }

    /// <summary>Where its target can be hit; null when there is none any more.</summary>
    public Vector3? GetTargetAttackPos()
    {
        // The same number is tried as a unit first, and as a tower only if no living unit answers
        // to it.
        BattleObjectBase? target = GameManager.Instance.GetUnitBase(TgtNo);
        if (!target.IsAlive())
            target = GameManager.Instance.GetTowerBase(TgtNo);
        return target.IsAlive() ? target.GetAttackPos() : null;
    }

    public bool IsTargetTower() => GameManager.Instance.GetTowerBase(TgtNo).IsAlive();

    /// <summary>The unit is drawing and wants the line that it draws.</summary>
    public virtual bool NeedDrawDir() => false;

    protected virtual void InitEtc(in UnitBaseWork work) { }

    protected virtual void SetNextStatusEtc(in UnitBaseWork work) { }

    public override void ExitBattle()
    {
        base.ExitBattle();
        if (_anim.IsAlive())
            _anim.ExitBattle();
    }

    public override void DestroyObject()
    {
        base.DestroyObject();
        DestroySimpleShadow();
        if (_anim.IsAlive())
            _anim.ClearChildEffects();
        ClearEffect();
    }

    protected override void AwakeObject()
    {
        base.AwakeObject();
        // May be absent, which is why the code here asks IsAlive before it uses the animation.
        _anim = SceneObject.Get<UnitAnimation>();
        _skins = Skins.Of(SceneObject);
        RegistStateMachine();
    }

    protected override void UpdatePlayLocalState()
    {
        if (!IsUpdating)
            return;

        // Time advances first because the motion below reads NowTimeRate. The result is acted on
        // only after that motion, so the view gets its last place before the step ends.
        var isComplete = UpdateTime();
        _stateMachine.Update();
        PositionAction(NowTimeRate);
        RotationAction(NowTimeRate);
        SetAddColor();
        UpdateUnitObject();
        if (isComplete)
            EndUpdate();
        // Comes last, so that the shadow takes the place that the unit has after this frame's
        // motion.
        _shadow.Follow(Transform.Position);
    }

    protected override void EndUpdateCore()
    {
        ShowFlags();
        ShieldHp = _tgtShieldHp;
        StateChange();
        CheckOmenUnit();
        CheckRushBuff();
        CheckBarrier();
        CheckStealth();
        CheckDamage();
        CheckColorStatus();
        CheckLocalStateReq();
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        DestroySimpleShadow();
        // Without ProperDead the view goes straight on to End; otherwise it stays white for 0.1
        // seconds before its effects are detached.
        if (ProperDead)
        {
            DeadEvent();
            TurnWhite();
            yield return new TimedWait(0.1f);
        }

        DetachEffects();
        ChangeLocalState(LocalState.End);
    }

    protected override void DeadEvent()
    {
        base.DeadEvent();
        _marks.ShowDeath();
    }

    protected void DestroySimpleShadow() => _shadow.Destroy();

    /// <summary>Removes the effects that hang on the unit.</summary>
    protected void ClearEffect()
    {
        foreach (var effect in OwnEffects())
        {
            if (effect.Get<AnimationCallbackEffect>() is not { } control)
                continue;

            // Taken off the unit before it is asked to end, with its place in the world kept, so
            // that it doesn't go away together with the unit.
            effect.SetParent(null, keepWorld: true);
            control.DestroyRequest();
        }
    }

    /// <summary>Lets the effects that hang on the unit end where they are.</summary>
    protected void DetachEffects()
    {
        // Unlike in ClearEffect, nothing is asked to end here. The effects only lose their parent,
        // so they can outlast the unit.
        if (_anim.IsAlive())
            _anim.DetachChildEffects();
        foreach (var effect in OwnEffects())
            effect.SetParent(null, keepWorld: true);
    }

    /// <summary>The model comes into sight.</summary>
    protected virtual void StartState()
    {
        ShowModel(true);
        StartEvent();
    }

    /// <summary>
    /// Copied into an array because callers take children off the unit while they loop, which would
    /// change Children under them. The match is case-sensitive and may lie anywhere in the name:
    /// be_cmn_Shield_a passes.
    /// </summary>
    private SceneObject[] OwnEffects() =>
        [.. SceneObject.Children.Where(child => child.Name.Contains("be_", StringComparison.Ordinal))];

    private void CheckRushBuff()
    {
        // The flag has to be set and also to have changed, so the effect starts when the buff
        // comes and not again with every step.
        if (!IsRushBuff() || !IsDiffUnitFlag(UnitFlagType.UnitFlag_MinionRushBuff))
            return;

        CreateEffectAutoDestroy(EffectKind.UnitBuff, SceneObject, Vector3.Zero, Playertype, 2 * UnitRadius);
        if (BattleUiManager.Exists)
            BattleUiManager.Instance.CreateUiIconMinionCap(this);
    }

    private void CheckBarrier()
    {
        // Follows the same rule as the rush buff. The effect is as wide as the unit: a radius of
        // 0.5 gives 1.
        if (IsBarrier() && IsDiffUnitFlag(UnitFlagType.UnitFlag_Barrier))
            CreateEffectAutoDestroy("be_cmn_Shield_a", SceneObject, Vector3.Zero, Playertype, 2 * UnitRadius);
    }

    private void ShowModel(bool isShown)
    {
        UnitDisp = isShown;
        Skins.Show(_skins, isShown);
        _shadow.Show(isShown);
    }

    private void SetSize()
    {
        // Read once, since each read of Master is a lookup.
        var master = Master;
        DrawId = (MstDrawEnum)master.DrawId;
        UnitSize = (int)master.UnitSizeId;
        UnitYPos = master.FlightHeight;
        UnitRadius = master.UnitRadius;
        UnitHeight = master.UnitHeight;
        UnitAttackYpos = master.AttackHeight;
        UiHeight = master.UiHeight;
        UnitColi = master.CollisionRange;
    }
}

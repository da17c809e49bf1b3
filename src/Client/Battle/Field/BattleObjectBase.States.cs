namespace Qel.Client.App;

/// <summary>What befalls the object, and how it takes a hit: it flashes and is squeezed for a moment.</summary>
public abstract partial class BattleObjectBase
{
    private const float FlashSeconds = 0.2f;

    private StatusTint _status = new();
    private SpeedType _spdType;

    protected enum SpeedType
    {
        None,
        Normal,
        Buff,
        Debuf,
    }

    /// <summary>How it was hit. Bit n is the <see cref="AttackFlag" /> of number n.</summary>
    public uint DamagedRangeFlag { get; set; }

    /// <summary>The last look at the speed has found another one.</summary>
    protected bool SpeedChange { get; set; }

    public virtual bool IsBuffAttackInterval() => false;

    public virtual bool IsBuffSpeed() => false;

    public virtual bool IsRushBuff() => false;

    public virtual bool IsDebuffAttackInterval() => false;

    public virtual bool IsDebuffSpeed() => false;

    public virtual bool IsStealth() => false;

    public virtual bool IsSkillStealth() => false;

    public virtual bool IsStun() => false;

    public virtual bool IsFreeze() => false;

    public virtual bool IsRecovery() => false;

    /// <summary>It was hit in the last step.</summary>
    public virtual bool IsDamage() => false;

    public virtual bool IsSealedDraw() => false;

    public virtual bool IsKnockBack() => false;

    public bool IsNearDamage() => IsDamagedBy(AttackFlag.AtkFlag_Near);

    public bool IsLongDamage() => IsDamagedBy(AttackFlag.AtkFlag_Long);

    public bool IsGroundDamage() => IsDamagedBy(AttackFlag.AtkFlag_Ground);

    internal bool IsBoosted => IsBuffSpeed() || IsBuffAttackInterval();

    internal bool IsSlowed => IsDebuffSpeed() || IsDebuffAttackInterval();

    /// <summary>The next look at the object's state puts the colours back.</summary>
    public IEnumerator ChangeDamageColorRoutine()
    {
        var side = GameManager.Instance.GetColor(Teamtype);
        SetMaterialColor(GameColorManager.Instance.GetDamageColor(side) with { A = _transparent });
        _statusColor = GameColorManager.Instance.GetDamageAddColor(side);
        _status.Forget();
        yield return new TimedWait(FlashSeconds);
    }

    /// <summary>How fast the clips of towers and cannons run.</summary>
    protected float CalcSpeed() => CalcSpeed(IsBoosted, IsSlowed);

    protected float CalcSpeed(bool isFast, bool isSlow, float scale = 1, bool hasChanged = false)
    {
        var type = isFast ? SpeedType.Buff : isSlow ? SpeedType.Debuf : SpeedType.Normal;
        SpeedChange = type != _spdType || BattleLogicManager.Instance.SpeedChange || hasChanged;
        _spdType = type;
        var speed = BattleLogicManager.Instance.TimeScale2 * scale;
        return type switch { SpeedType.Buff => speed * 2, SpeedType.Debuf => speed / 1.5f, _ => speed };
    }

    /// <summary>At the end of each step: the tint of what matters most.</summary>
    protected void CheckColorStatus()
    {
        if (!_status.Update(this, isFlashing: _damageRoutine is { IsOver: false }, out var tint))
            return;

        if (tint is null)
            SetMaterialDefaultColor();
        SetMaterialColor((tint?.Color ?? GetMaterialColor()) with { A = _transparent });
        _statusColor = tint?.Glow ?? Color.Black;
    }

    /// <summary>Whenever the state changes: a sound for each spell that has begun.</summary>
    protected void CheckStatusSE() => _status.Announce(this, PlaySe);

    /// <summary>Plays a sound where the object stands.</summary>
    protected void PlaySe(Audio.SeConstants sound)
    {
        if (GameCamera.Exists)
            UnitAudio.PlaySe(sound, GameCamera.Instance.GetPan(Transform.Position));
    }

    protected bool IsDamagedBy(AttackFlag flag) => (DamagedRangeFlag >> (int)flag & 1) != 0;

    protected virtual bool CheckDamageFlag() => TgtHp < Hp;

    protected virtual void DamageEvent()
    {
        StopRoutine(_scaleRoutine);
        _scaleRoutine = StartRoutine(DamageScale());
    }

    /// <summary>At the end of each step. The weakest devices only count.</summary>
    protected void CheckDamage()
    {
        var isDamaged = CheckDamageFlag();
        Hp = TgtHp;
        if (!isDamaged || !GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return;

        DamageEvent();
        StopRoutine(_damageRoutine);
        _damageRoutine = StartRoutine(ChangeDamageColorRoutine());
    }

    /// <summary>Takes over the hit points and shows nothing of it.</summary>
    protected void UpdateHp() => Hp = TgtHp;

    private IEnumerator DamageScale()
    {
        Transform.LocalScale = new Vector3(StartScale * 0.95f);
        yield return new TimedWait(0.05f);
        Transform.LocalScale = new Vector3(StartScale * 1.03f);
        yield return new TimedWait(0.03f);
        Transform.LocalScale = new Vector3(StartScale);
    }
}

namespace Qel.Client.App;

/// <summary>How the object takes a hit: it flashes and is squeezed for a moment.</summary>
public abstract partial class BattleObjectBase
{
    private const float FlashSeconds = 0.2f;

    /// <summary>How it was hit. Bit n is the <see cref="AttackFlag" /> of number n.</summary>
    public uint DamagedRangeFlag { get; set; }

    public bool IsNearDamage() => IsDamagedBy(AttackFlag.AtkFlag_Near);

    public bool IsLongDamage() => IsDamagedBy(AttackFlag.AtkFlag_Long);

    public bool IsGroundDamage() => IsDamagedBy(AttackFlag.AtkFlag_Ground);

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

    /// <summary>The next look at the object's state puts the colours back.</summary>
    public IEnumerator ChangeDamageColorRoutine()
    {
        var side = GameManager.Instance.GetColor(Teamtype);
        SetMaterialColor(GameColorManager.Instance.GetDamageColor(side) with { A = _transparent });
        _statusColor = GameColorManager.Instance.GetDamageAddColor(side);
        _statContiCount = 0;
        yield return new TimedWait(FlashSeconds);
    }

    private IEnumerator DamageScale()
    {
        Transform.LocalScale = new Vector3(StartScale * 0.95f);
        yield return new TimedWait(0.05f);
        Transform.LocalScale = new Vector3(StartScale * 1.03f);
        yield return new TimedWait(0.03f);
        Transform.LocalScale = new Vector3(StartScale);
    }
}

namespace Qel.Client.App;

/// <summary>What befalls the object, as its tints and motions show it.</summary>
public abstract partial class BattleObjectBase
{
    /// <summary>Steps for which healing still shows after its end.</summary>
    private const int RecoveryLinger = 3;

    private SpeedType _spdType;
    private ColorStatus _colorStatus;
    private int _statContiCount;
    private bool _freezeSE;
    private bool _boostSE;
    private bool _slowSE;

    protected enum SpeedType
    {
        None,
        Normal,
        Buff,
        Debuf,
    }

    private enum ColorStatus
    {
        None,
        Slow,
        Recovery,
        Boost,
        Stun,
        Freeze,
        Damage,
    }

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

    private bool IsBoosted => IsBuffSpeed() || IsBuffAttackInterval();

    private bool IsSlowed => IsDebuffSpeed() || IsDebuffAttackInterval();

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
        var status = StatusNow();
        if (status == _colorStatus && _statContiCount < 1)
            return;

        _colorStatus = status;
        if (status == ColorStatus.Damage)
            return;

        if (status != ColorStatus.None)
        {
            (var color, _statusColor) = TintOf(status);
            SetMaterialColor(color with { A = _transparent });
            _statContiCount = status == ColorStatus.Recovery ? RecoveryLinger : 0;
        }
        else if (--_statContiCount < 1)
        {
            _statContiCount = 0;
            SetMaterialDefaultColor();
            SetMaterialColor(GetMaterialColor() with { A = _transparent });
            _statusColor = Color.Black;
        }
    }

    /// <summary>Whenever the state changes: a sound for each spell that has begun.</summary>
    protected void CheckStatusSE()
    {
        Announce(IsFreeze(), ref _freezeSE, Audio.SeConstants.se_btl_ability_freeze);
        Announce(IsBoosted, ref _boostSE, Audio.SeConstants.se_btl_ability_boost);
        Announce(IsSlowed, ref _slowSE, Audio.SeConstants.se_btl_ability_slow);

        void Announce(bool isOn, ref bool wasPlayed, Audio.SeConstants sound)
        {
            if (isOn && !wasPlayed)
                PlaySe(sound);
            wasPlayed = isOn;
        }
    }

    /// <summary>Plays a sound where the object stands.</summary>
    protected void PlaySe(Audio.SeConstants sound)
    {
        if (GameCamera.Exists)
            UnitAudio.PlaySe(sound, GameCamera.Instance.GetPan(Transform.Position));
    }

    private ColorStatus StatusNow() =>
        _damageRoutine is { IsOver: false } ? ColorStatus.Damage
        : IsFreeze() ? ColorStatus.Freeze
        : IsStun() ? ColorStatus.Stun
        : IsBoosted || IsRushBuff() ? ColorStatus.Boost
        : IsRecovery() ? ColorStatus.Recovery
        : IsSlowed ? ColorStatus.Slow
        : ColorStatus.None;

    private (Color Color, Color Added) TintOf(ColorStatus status)
    {
        var (colors, side) = (GameColorManager.Instance, GameManager.Instance.GetColor(Teamtype));
        return status switch
        {
            ColorStatus.Freeze => (colors.GetFreezeColor(side), colors.GetFreezeAddColor(side)),
            ColorStatus.Stun => (colors.GetStunColor(side), colors.GetStunAddColor(side)),
            ColorStatus.Boost => (colors.GetBoostColor(side), colors.GetBoostAddColor(side)),
            ColorStatus.Recovery => (colors.GetRecoveryColor(side), colors.GetRecoveryAddColor(side)),
            _ => (colors.GetSlowColor(side), colors.GetSlowAddColor(side)),
        };
    }
}

namespace Qel.Client.App;

/// <summary>Tells what befalls an object: by the tint of what matters most, and by a sound for each spell that begins.</summary>
internal sealed class StatusTint
{
    /// <summary>Steps for which healing still shows after its end.</summary>
    private const int RecoveryLinger = 3;

    private Status _shown;
    private int _stepsLeft;
    private bool _isFrozen;
    private bool _isBoosted;
    private bool _isSlowed;

    private enum Status
    {
        None,
        Slow,
        Recovery,
        Boost,
        Stun,
        Freeze,
        Damage,
    }

    /// <summary>The colour has been changed by something else: the next look puts it back.</summary>
    public void Forget() => _stepsLeft = 0;

    /// <summary>
    /// At the end of each step. True when the object needs another tint, or none; while it flashes from a hit, it doesn't.
    /// </summary>
    public bool Update(BattleObjectBase owner, bool isFlashing, out (Color Color, Color Glow)? tint)
    {
        tint = null;
        var status = isFlashing ? Status.Damage : StatusOf(owner);
        if (status == _shown && _stepsLeft < 1)
            return false;

        _shown = status;
        if (status == Status.Damage)
            return false;

        if (status == Status.None)
        {
            _stepsLeft = Math.Max(_stepsLeft - 1, 0);
            return _stepsLeft == 0;
        }

        tint = TintOf(status, GameManager.Instance.GetColor(owner.Teamtype));
        _stepsLeft = status == Status.Recovery ? RecoveryLinger : 0;
        return true;
    }

    public void Announce(BattleObjectBase owner, Action<Audio.SeConstants> play)
    {
        Announce(owner.IsFreeze(), ref _isFrozen, Audio.SeConstants.se_btl_ability_freeze);
        Announce(owner.IsBoosted, ref _isBoosted, Audio.SeConstants.se_btl_ability_boost);
        Announce(owner.IsSlowed, ref _isSlowed, Audio.SeConstants.se_btl_ability_slow);

        void Announce(bool isOn, ref bool wasPlayed, Audio.SeConstants sound)
        {
            if (isOn && !wasPlayed)
                play(sound);
            wasPlayed = isOn;
        }
    }

    private static Status StatusOf(BattleObjectBase owner) =>
        owner.IsFreeze() ? Status.Freeze
        : owner.IsStun() ? Status.Stun
        : owner.IsBoosted || owner.IsRushBuff() ? Status.Boost
        : owner.IsRecovery() ? Status.Recovery
        : owner.IsSlowed ? Status.Slow
        : Status.None;

    private static (Color Color, Color Glow) TintOf(Status status, int side)
    {
        var colors = GameColorManager.Instance;
        return status switch
        {
            Status.Freeze => (colors.GetFreezeColor(side), colors.GetFreezeAddColor(side)),
            Status.Stun => (colors.GetStunColor(side), colors.GetStunAddColor(side)),
            Status.Boost => (colors.GetBoostColor(side), colors.GetBoostAddColor(side)),
            Status.Recovery => (colors.GetRecoveryColor(side), colors.GetRecoveryAddColor(side)),
            _ => (colors.GetSlowColor(side), colors.GetSlowAddColor(side)),
        };
    }
}

/*
 * Answers what state the tower is in and turns it into looks. The queries read bits of the latest
 * record's flags, so their answers change only when a new record is taken. Colours are passed on
 * to the model's parts. The checks for the buff and for MP remember what was last shown, and
 * OnDestroyed clears away the omen and the aura.
 */
namespace Qel.Client.App;

/// <summary>What befalls the tower, and how it shows.</summary>
public partial class TowerBase
{
    /// <summary>
    /// The lasting aura of the buff; null while there is none.
    /// </summary>
    private BattleEffect? _effect;
    private bool _createBuffFlag;
    private int _mpAddCount;

    public override bool IsBuffAttackInterval() => IsTowerFlag(TowerFlagType.TowerFlag_BuffAtkInterval);

    /// <summary>
    /// A tower doesn't walk, so its speed buff, like the debuff below, means the pace of its
    /// minions.
    /// </summary>
    public override bool IsBuffSpeed() => IsBuffUnitCreateInterval();

    public override bool IsDebuffAttackInterval() => IsTowerFlag(TowerFlagType.TowerFlag_DebuffAtkInterval);

    public override bool IsDebuffSpeed() => IsTowerFlag(TowerFlagType.TowerFlag_DebuffUnitCreateInterval);

    public override bool IsStun() => IsTowerFlag(TowerFlagType.TowerFlag_Stun);

    public override bool IsFreeze() => IsTowerFlag(TowerFlagType.TowerFlag_Freeze);

    /// <summary>A broken draw doesn't hurt towers.</summary>
    public override bool IsDamage() => IsNearDamage() || IsLongDamage() || IsGroundDamage();

    /// <summary>Its minions come faster.</summary>
    public bool IsBuffUnitCreateInterval() => IsTowerFlag(TowerFlagType.TowerFlag_BuffUnitCreateInterval);

    public bool IsOnAttack() => IsTowerFlag(TowerFlagType.TowerFlag_OnAttack);

    public bool IsAttacked() => IsTowerFlag(TowerFlagType.TowerFlag_Attacked);

    public override void ChangeMaterial(int colorid, bool transparent = false)
    {
        _parts.ChangeMaterial(colorid, transparent);
        // Objects attached to the tower aren't among its parts and have to be told of the change
        // separately.
        ChangeMaterialUnitObject(colorid, transparent);
    }

    protected override bool CheckDamageFlag() => IsDamage();

    protected override void SetMaterialDefaultColor() => _parts.SetDefaultColor();

    protected override void SetMaterialColor(Color color) => _parts.SetColor(color);

    protected override void SetMaterialAddColor(Color color) => _parts.SetAddColor(color);

    protected override Color GetMaterialColor() => _parts.Color;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The omen holds the timer made through BattleUiManager, so it is the one to remove it.
        _omen.Destroy();
        RemoveBuffEffect();
    }

    /// <summary>Its minions come faster for a time.</summary>
    private void CheckUnitCreateIntervalBuff()
    {
        // Goes on only when the buff starts or ends, so it can be called for each record without
        // piling up effects.
        if (IsBuffUnitCreateInterval() == _createBuffFlag)
            return;

        // The two values differ here, so flipping the flag makes it equal to the new state.
        _createBuffFlag = !_createBuffFlag;
        RemoveBuffEffect();
        if (!_createBuffFlag)
            return;

        PlaySe(Audio.SeConstants.se_btl_sptower_powerup);
        BattleEffect.CreateEffectAutoDestroy(
            BattleEffect.EffectKind.UnitBuff, SceneObject, Vector3.Zero, Playertype, 2 * UnitRadius);
        // With no record or an empty effect name there is no aura, but the sound and the burst
        // have still been played.
        if (MasterdataManager.Get<MstAreaCircleTypeRecord>((int)MstAreaCircleTypeEnum.RAGE_CIRCLE)?.Effect is { Length: > 0 } aura)
            _effect = BattleEffect.CreateEffect(aura, SceneObject, Vector3.Zero, 2 * UnitRadius);
    }

    private void RemoveBuffEffect()
    {
        if (_effect.IsAlive())
            _effect.Destroy();
        // Cleared so that a second call, such as the one on destruction after the buff has ended,
        // finds nothing to destroy.
        _effect = null;
    }

    private void CheckMp(in MinionBaseWork work)
    {
        // The count only tells that something was given: a step from 2 to 4 shows the tower's
        // mpAddValue once, not twice.
        if (work.mpAddCount == _mpAddCount)
            return;

        _mpAddCount = work.mpAddCount;
        if (UnitMpManager.Exists)
            UnitMpManager.Instance.CreateUnitMpUpdatePos(GetScreenPosition3(), Teamtype, (int)work.towerParam.mpAddValue);
    }
}

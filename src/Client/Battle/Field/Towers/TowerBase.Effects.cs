/*
 * Shows a faster minion rhythm and MP gains on the tower. Both checks compare the latest state
 * with the one last shown and act only on a difference. The lasting aura is held in _effect, and
 * is removed when the buff ends or the tower is destroyed.
 */
namespace Qel.Client.App;

/// <summary>What is shown on the tower for a while: a quicker rhythm, and MP that it gives.</summary>
public partial class TowerBase
{
    private BattleEffect? _effect;
    private bool _createBuffFlag;
    private int _mpAddCount;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_minionTimer.IsAlive())
            _minionTimer.SceneObject.Destroy();
        RemoveBuffEffect();
    }

    /// <summary>Its minions come faster for a time.</summary>
    private void CheckUnitCreateIntervalBuff()
    {
        if (IsBuffUnitCreateInterval() == _createBuffFlag)
            return;

        _createBuffFlag = !_createBuffFlag;
        RemoveBuffEffect();
        if (!_createBuffFlag)
            return;

        // This burst removes itself; only the aura below must be kept for removal.
        BattleEffect.CreateEffectAutoDestroy(
            BattleEffect.EffectKind.UnitBuff, SceneObject, Vector3.Zero, Playertype, 2 * UnitRadius);
        if (BattleMaster.Get<MstAreaCircleTypeRecord>((int)MstAreaCircleTypeEnum.RAGE_CIRCLE)?.Effect is { Length: > 0 } aura)
            _effect = BattleEffect.CreateEffect(aura, SceneObject, Vector3.Zero, 2 * UnitRadius);
    }

    private void RemoveBuffEffect()
    {
        if (_effect.IsAlive())
            _effect.Destroy();
        _effect = null;
    }

    private void CheckMp(in MinionBaseWork work)
    {
        if (work.mpAddCount == _mpAddCount)
            return;

        // Remembered even when no MP manager exists, so a missed gain isn't shown later.
        _mpAddCount = work.mpAddCount;
        if (UnitMpManager.Exists)
            UnitMpManager.Instance.CreateUnitMpUpdatePos(GetScreenPosition3(), Teamtype, (int)work.towerParam.mpAddValue);
    }
}

/*
 * Picks one of two auras by the share of HP left and swaps them as that share changes.
 * UpdatePlayLocalState asks ShowAura for a level, which is also the index into _effectList, and
 * level 0 means no aura. Death and destruction both end at level 0.
 */
namespace Qel.Client.App;

/// <summary>The less that holds the box together, the more of its content seeps out.</summary>
public sealed class UnitPandoraBox : UnitBase
{
    private static readonly string[] _effectList = ["", "be_PandoraBox_Idle_Aura_a", "be_PandoraBox_Idle_Aura_b"];

    private int _effectType;
    private SceneObject? _effect;

    public static void SetPreLoadList(ICollection<string> list)
    {
        foreach (var name in _effectList.Skip(1))
            BattleEffect.AddPath(list, name);
    }

    public override void DestroyObject()
    {
        base.DestroyObject();
        ShowAura(0);
    }

    protected override void UpdatePlayLocalState()
    {
        base.UpdatePlayLocalState();
        // With 400 MaxHp, 201 HP gives 0, 200 gives 1 and 100 gives 2. The cast keeps the division
        // from being cut to a whole number.
        if (IsPlay())
            ShowAura(((float)Hp / MaxHp) switch { <= 0.25f => 2, <= 0.5f => 1, _ => 0 });
    }

    protected override void DamageEvent()
    {
        if (IsDamage())
            SetAnimation(UnitAnimation.AnimationType.Damage);
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        DestroySimpleShadow();
        if (ProperDead)
        {
            if (GameCamera.Exists)
                GameCamera.Instance.ReqCameraShake(MstCameraShakeEnum.DRAW_S);
            DeadEvent();
            yield return new TimedWait(0.2f);

            TurnWhite();
            yield return new TimedWait(0.1f);
        }

        DetachEffects();
        ShowAura(0);
        ChangeLocalState(LocalState.End);
    }

    private void ShowAura(int type)
    {
        // Called in each play update, so an unchanged level must leave the running aura alone.
        if (type == _effectType)
            return;

        _effectType = type;
        if (_effect.IsAlive())
            _effect.Destroy();
        _effect = type > 0 && BattleEffectManager.Exists
            ? BattleEffectManager.Instance.CreateEffectNoDestroy(_effectList[type], SceneObject, Vector3.Zero, Playertype)
            : null;
    }
}

/*
 * Turns the rush state into a leap that plays the attack clip, and adds an ice effect when the ice
 * variant dies by its own attack. Jump and AnimationChange must name the same clip, since the
 * clip's speed is worked out from the one given to Jump.
 */
namespace Qel.Client.App;

/// <summary>A spirit that leaps at its target and is spent by it. The one of ice freezes the ground there.</summary>
public sealed class UnitShiki : UnitBase
{
    private const string Ice = "be_SikiIce_AttackArea_a";

    public static void SetPreLoadList(ICollection<string> list, MstUnitEnum id)
    {
        if (id == MstUnitEnum.SIKIICE)
            BattleEffect.AddPath(list, Ice);
    }

    protected override void EnterRush()
    {
        Jump(AttackTgtPos, UnitAnimation.AnimationType.Attack);
        foreach (var gauge in UobList.OfType<UnitHpGauge>())
            gauge.SceneObject.SetActive(false);
    }

    protected override void AnimationChange(UnitState nowstate, UnitState nextstate)
    {
        if (nextstate == UnitState.UnitState_Rush)
            SetAnimation(UnitAnimation.AnimationType.Attack);
        else
            base.AnimationChange(nowstate, nextstate);
    }

    protected override IEnumerator DeadLocalStateRoutine()
    {
        // This method is no iterator itself: the effect is made at the call, before the base
        // routine takes its first step.
        if (ProperDead && IsSuicide() && UnitId == MstUnitEnum.SIKIICE && BattleEffectManager.Exists)
        {
            // A missing attack record gives reach 0. The effect's size is twice the reach, so 2.5
            // becomes 5.
            var reach = MasterdataManager.Get<MstAttackRecord>(Master.AttackId)?.Param2 ?? 0;
            BattleEffectManager.Instance.CreateEffect(
                Ice, Transform.Position with { Y = 0.01f }, Quaternion.Identity, 2 * reach, Playertype, 2);
        }

        return base.DeadLocalStateRoutine();
    }
}

/*
 * Runs two dust effects, one for walking and one for dashing. The walk effect follows the entry
 * and exit of the walk state, while EndUpdateCore polls the dash flag and puts the dash effect in
 * its place. Begin does nothing while its effect lives and End leaves the field null, so both can
 * be called again in later updates without piling up effects.
 */
namespace Qel.Client.App;

/// <summary>Throws up dust as it drives, and more when it dashes.</summary>
public sealed class UnitMouseCar : UnitBase
{
    private const string Walk = "be_MouseCar_Walk_a";
    private const string Dash = "be_MouseCar_Dash_a";

    private BattleEffect? _effect;
    private BattleEffect? _effectDash;

    public static void SetPreLoadList(ICollection<string> list)
    {
        BattleEffect.AddPath(list, Walk);
        BattleEffect.AddPath(list, Dash);
    }

    public override void DestroyObject()
    {
        base.DestroyObject();
        End(ref _effect);
        End(ref _effectDash);
    }

    protected override void EnterWalk() => Begin(ref _effect, Walk);

    protected override void ExitWalk() => End(ref _effect);

    protected override void ExitRush() => End(ref _effectDash);

    protected override void EndUpdateCore()
    {
        base.EndUpdateCore();
        if (!IsStanding)
            return;

        if (!IsDash())
        {
            End(ref _effectDash);
            return;
        }

        if (NowAnimType != UnitAnimation.AnimationType.Rush)
            SetAnimation(UnitAnimation.AnimationType.Rush);
        End(ref _effect);
        // In other states, such as an attack, the rush clip still plays but no new dust starts.
        if (CurrentState is UnitState.UnitState_Walk or UnitState.UnitState_Rush)
            Begin(ref _effectDash, Dash);
    }

    private void Begin(ref BattleEffect? effect, string name)
    {
        if (!effect.IsAlive())
            effect = BattleEffect.CreateEffect(name, SceneObject, Vector3.Zero);
    }

    private static void End(ref BattleEffect? effect)
    {
        if (effect.IsAlive())
            effect.Destroy();
        effect = null;
    }
}

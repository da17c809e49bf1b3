using AnimationType = Qel.Client.App.UnitAnimation.AnimationType;

namespace Qel.Client.App;

/// <summary>Lets a model show what it can while it is looked at: it walks for a while, strikes, and begins anew.</summary>
public sealed class UnitInfoAnimationController : Component
{
    private const float StrikeTime = 4;
    private const float TimeMax = 6;

    private UnitAnimation? _animation;
    private float _time;

    protected override void OnStart()
    {
        _animation = SceneObject.Get<UnitAnimation>();
        _animation.IfAlive()?.ExitBattle(); // without sounds, as the motions repeat all the time
    }

    protected override void OnUpdate()
    {
        var before = _time;
        _time = (_time + Time.Delta) % TimeMax;
        if (_time < before)
            _animation.IfAlive()?.SetAnimationCrossFade(AnimationType.Walk);
        else if (before < StrikeTime && _time >= StrikeTime)
            _animation.IfAlive()?.SetAnimationCrossFade(AnimationType.Attack);
    }
}

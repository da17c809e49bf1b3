namespace Qel.Client.Gfx;

/// <summary>Lets clips play other clips and effects on their model: their events call its operations by name.</summary>
public sealed class PlayableEvent : Component
{
    private readonly Dictionary<SceneTemplate, SceneObject> _loopEffects = [];
    private string _animationName = "";

    public bool IsAnimationPlaying => Playable.IfAlive()?.IsPlaying ?? false;

    private PlayableWrapper? Playable => SceneObject.Get<PlayableWrapper>();

    [CalledByName]
    public void PlayAnimation(string animationName)
    {
        _animationName = animationName;
        Playable.IfAlive()?.Play(animationName);
    }

    [CalledByName]
    public void SetAnimationSpeed(float speed)
    {
        var state = Playable.IfAlive()?.GetState(_animationName);
        if (!state.IsNullOrInvalid())
            state.Speed = speed;
    }

    /// <summary>An effect that never ends by itself plays once at a time, until all of them are cleared.</summary>
    [CalledByName]
    public void PlayEffect(SceneTemplate effect)
    {
        if (_loopEffects.ContainsKey(effect))
            return;

        var copy = effect.Create();
        var emitters = copy.GetAllBelow<Emitter>();
        if (emitters.Exists(emitter => emitter.Loops))
            _loopEffects.Add(effect, copy);
        else
            copy.DestroyAfter(emitters.Select(emitter => emitter.Duration).DefaultIfEmpty().Max());
    }

    [CalledByName]
    public void ClearLoopEffect()
    {
        foreach (var effect in _loopEffects.Values)
            effect.Destroy();
        _loopEffects.Clear();
    }

    protected override void OnDestroyed() => ClearLoopEffect();
}

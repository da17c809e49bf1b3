namespace Qel.Client.App;

/// <summary>
/// Answers the events in a model's clips: it plays their effects and sounds and tidies up after them. Clips call its
/// operations by name.
/// </summary>
public sealed partial class AnimationCallback : QelBehaviour
{
    /// <summary>A clip that is only blended in may call up its effects in this time.</summary>
    private const float BlendStart = 0.1f;

    private readonly Dictionary<string, (SceneObject Effect, float DelaySec)> _loopEffects = [];
    private readonly List<SceneObject> _aliveEffects = [];
    private readonly List<AnimationCallbackEffect> _childEffects = [];
    private SceneObject? _currentEffect;
    private AttachType _currentAttachType;
    private PlayerType _playerType;

    /// <summary>Tens digit of an effect event's number.</summary>
    public enum AttachType
    {
        Root,
        PositionOnly,

        /// <summary>The node that the event's text names.</summary>
        Node,
        PositionAndRotation,
    }

    /// <summary>Last digit of an effect event's number.</summary>
    public enum LifeType
    {
        FromEffect,

        /// <summary>The rest of the clip.</summary>
        FromAnim,

        /// <summary>Seconds in the event.</summary>
        FromTime,

        /// <summary>Until the model does something else.</summary>
        Loop,
    }

    /// <summary>Told of each effect.</summary>
    public event Action<SceneObject>? PlayEffectPost;

    public bool SeEnable { get; set; } = true;

    public void SetPlayerType(PlayerType pt) => _playerType = pt;

    [CalledByName]
    public void PlayEffect(Call call)
    {
        if (call is not { Object: string path, State: { } state } || !GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return;

        var isBlended = state is { Weight: < 1, Wrap: WrapMode.Loop } && state.Time > BlendStart;
        if (isBlended || state.Time > state.Length || _loopEffects.ContainsKey(path))
            return;

        var effect = ObjectPoolManager.Exists ? ObjectPoolManager.Instance.RentEffect(path) : AssetManager.Instance.Instantiate(path);
        if (!effect.IsAlive())
            return;

        _currentEffect = effect;
        var inBattle = InBattle(effect);
        Attach(effect, (AttachType)(call.Int / 10), call.Text);
        BeginLife(effect, inBattle, (LifeType)(call.Int % 10), path, call);
        BattleEffect.SetSide(effect, _playerType);
        PlayEffectPost?.Invoke(effect);
    }

    /// <summary>With 1 only the owner hears it.</summary>
    [CalledByName]
    public void PlaySe(Call call)
    {
        if (!SeEnable || Audio.Se.SystemVolume <= 0)
            return;
        if (call.Int == 1 && GameManager.Exists && GameManager.Instance.MyPlayerType != _playerType)
            return;

        if (GameCamera.Exists && UnitAudio.Exists)
            UnitAudio.PlaySe(call.Text, GameCamera.Instance.GetPan(Transform.Position));
        else
            Audio.Se.Play(call.Text);
    }

    [CalledByName]
    public void PlayAnimation(string animationName) =>
        SceneObject.Get<ClipPlayer>()!.Play(animationName); // only clips call this

    /// <summary>Ends the effects that play outside battles.</summary>
    [CalledByName]
    public void ClearOnceEffect()
    {
        foreach (var effect in _aliveEffects)
            effect.Destroy();
        _aliveEffects.Clear();
    }

    /// <summary>The model does something else.</summary>
    [CalledByName]
    public void ClearEffect()
    {
        ClearOnceEffect();
        foreach (var (effect, delay) in _loopEffects.Values)
            Linger(effect, delay);
        _loopEffects.Clear();
        _currentEffect = null;
    }

    /// <summary>The model dies: what plays once goes on where it is.</summary>
    [CalledByName]
    public void DetachChildEffects() => LetGo(onlyLoops: true);

    [CalledByName]
    public void ClearChildEffects() => LetGo(onlyLoops: false);

    protected override void OnDestroyed()
    {
        ClearEffect();
        base.OnDestroyed();
    }

    private static AnimationCallbackEffect? InBattle(SceneObject effect)
    {
        if (!BattleLogicManager.Exists)
            return null;
        if (effect.Get<AnimationCallbackEffect>() is { } known)
            return known;

        var added = effect.Add<AnimationCallbackEffect>();
        added.BackupLocalScale();
        return added;
    }

    private static float LifeOf(SceneObject effect) =>
        effect.GetAllBelow<Emitter>().Select(emitter => emitter.Lifetime.Most).DefaultIfEmpty().Max();

    private void BeginLife(SceneObject effect, AnimationCallbackEffect? inBattle, LifeType life, string path, Call call)
    {
        if (life == LifeType.Loop)
        {
            _loopEffects[path] = (effect, call.Float);
            if (inBattle.IsAlive())
                inBattle.DisableDestroyCheck();
            return;
        }

        var seconds = life switch
        {
            LifeType.FromAnim => call.State!.Length - call.Time, // asked by the caller
            LifeType.FromTime => call.Float,
            _ => LifeOf(effect),
        };
        if (inBattle.IsAlive())
            inBattle.DestroyReservation(seconds, ObjectPoolManager.Exists);
        else
            StartRoutine(LiveOnce(effect, seconds));
    }

    private IEnumerator LiveOnce(SceneObject effect, float seconds)
    {
        _aliveEffects.Add(effect);
        yield return new TimedWait(seconds);
        _aliveEffects.Remove(effect);
        effect.Destroy();
    }

    private static void Linger(SceneObject effect, float seconds)
    {
        if (!effect.IsAlive())
            return;

        if (effect.Get<AnimationCallbackEffect>() is var inBattle && inBattle.IsAlive())
        {
            inBattle.DetachParent();
            inBattle.DestroyReservation(seconds, ObjectPoolManager.Exists);
        }
        else
        {
            effect.DestroyAfter(seconds);
        }
    }

    private void LetGo(bool onlyLoops)
    {
        foreach (var effect in _childEffects.Where(effect => effect.IsAlive() && effect.SceneObject.IsSelfActive))
        {
            effect.DetachParent();
            var loop = _loopEffects.FirstOrDefault(loop => loop.Value.Effect == effect.SceneObject).Key;
            if (loop is not null)
                _loopEffects.Remove(loop);
            if (loop is not null || !onlyLoops)
                effect.DestroyRequest();
        }

        _childEffects.Clear();
    }
}

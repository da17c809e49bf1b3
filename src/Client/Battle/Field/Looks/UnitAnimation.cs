namespace Qel.Client.App;

/// <summary>Plays the clips of a battle model by what it does.</summary>
public sealed class UnitAnimation(ClipPlayer player, AnimationCallback callback) : QelBehaviour
{
    private const string SecondAttack = "Attack2";
    private const string UsualArrival = "SummonUnit";
    private const float Fade = 0.3f;

    private static readonly string[] _clipNames =
    [
        "Summon", "Idle_lp", "Walk_lp", "Attack", "DrawWait_lp", "DrawWait_lp", "DrawAttack", "DrawMove_lp", "Dash_lp",
        "Sally", "Sign", "Damage", "Dead", "Count", "Stun_lp", "KnockBack", "Suspend", "Down",
    ];

    /// <summary>What the model lacks is replaced by standing; who has no death stands there until he is gone.</summary>
    private readonly string[] _nameTbl =
        [.. _clipNames.Select(name => player.Has(name) || name == "Dead" ? name : _clipNames[(int)AnimationType.Idle])];

    private uint _attackCount;

    public enum AnimationType
    {
        Summon,
        Idle,
        Walk,

        /// <summary>Models may have two attacks that take turns.</summary>
        Attack,
        Drawing,
        DrawCharge,
        DrawAttack,
        DrawMove,
        Rush,
        Sally,
        Sign,
        Damage,
        Dead,
        Count,
        Stun,
        KnockBack,
        Suspend,
        Down,
    }

    /// <summary>Moves all of a baked figure.</summary>
    public ClipPlayer? Root { get; init; }

    /// <summary>The model has no clip for its arrival, so all of it moves.</summary>
    public bool IsScaleSummon { get; set; } = !player.Has(_clipNames[(int)AnimationType.Summon]);

    /// <summary>How it arrives then.</summary>
    public string ScaleSummonName { get; set; } = UsualArrival;

    /// <summary>The last use may have ended while it arrived.</summary>
    public void Init()
    {
        ScaleSummonName = UsualArrival;
        if (!Root.IsAlive())
            return;

        Root.Stop();
        (Root.Transform.LocalPosition, Root.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    public bool IsAnimationPlaying() => player.IsPlaying;

    /// <summary>The owner, by whom some sounds go.</summary>
    public void SetPlayerType(PlayerType pt) => callback.SetPlayerType(pt);

    /// <summary>Is told of each effect that a clip calls up.</summary>
    public void SetPlayEffectPosAction(Action<SceneObject> action) => callback.PlayEffectPost += action;

    public void ClearEffect() => callback.ClearEffect();

    public void DetachChildEffects() => callback.DetachChildEffects();

    public void ClearChildEffects() => callback.ClearChildEffects();

    /// <summary>The battle is over: clips make no more sounds.</summary>
    public void ExitBattle() => callback.SeEnable = false;

    /// <summary>Standing and walking blend in; everything else begins at once.</summary>
    public void SetAnimation(AnimationType type, bool reset = false)
    {
        var name = GetAnimationName(type);
        if (!player.Has(name))
            return;

        if (!reset && type is AnimationType.Idle or AnimationType.Walk)
        {
            player.CrossFade(name, Soften(Fade));
        }
        else
        {
            player.Stop();
            player.Play(name);
            if (type == AnimationType.Summon && IsScaleSummon && Root.IsAlive())
                Root.Play(ScaleSummonName);
        }

        QueueIdle(type, 0);
        callback.ClearEffect();
    }

    /// <summary>A softer change, for models outside battles.</summary>
    public void SetAnimationCrossFade(AnimationType type)
    {
        player.CrossFade(GetAnimationName(type), Soften(0.2f));
        QueueIdle(type, Soften(0.1f));
        callback.ClearEffect();
    }

    public void SetAnimationQueued(AnimationType type) => player.PlayQueued(GetAnimationName(type));

    public void SetSpeed(float speed)
    {
        player.SetSpeed(speed);
        Root.IfAlive()?.SetSpeed(speed);
    }

    public void SetAnimationSpeed(AnimationType type, float speed)
    {
        if (StateOf(type) is { } state)
            state.Speed = speed;
    }

    public void SetAnimationTime(AnimationType type, float normalizedTime)
    {
        if (StateOf(type) is { } state)
            state.NormalizedTime = normalizedTime;
    }

    public float GetAnimationLength(AnimationType type) => StateOf(type)?.Length ?? 0;

    public float GetAnimationTime(AnimationType type) => StateOf(type)?.Time ?? 0;

    /// <summary>A baked figure has one pose at a time, so nothing blends.</summary>
    private float Soften(float seconds) => SceneObject.Get<BakedAnimation>().IsAlive() ? 0 : seconds;

    private ClipState? StateOf(AnimationType type) => player[_nameTbl[(int)type]];

    private string GetAnimationName(AnimationType type) =>
        type == AnimationType.Attack && _attackCount++ % 2 == 1 && player.Has(SecondAttack) ? SecondAttack : _nameTbl[(int)type];

    private void QueueIdle(AnimationType type, float fade)
    {
        if (type is AnimationType.Summon or AnimationType.Attack)
            player.PlayQueued(_nameTbl[(int)AnimationType.Idle], fade);
    }
}

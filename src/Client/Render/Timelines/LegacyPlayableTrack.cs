namespace Qel.Client;

/// <summary>A clip of the track's clip player, held at the timeline's time.</summary>
public sealed class LegacyPlayableClip : LegacyPlayableBehaviour;

/// <summary>How it plays.</summary>
public abstract class LegacyPlayableBehaviour : TrackClip
{
    /// <summary>Name of the clip in the player.</summary>
    public required string Clip { get; init; }

    public bool Loop { get; init; }

    public float Speed { get; init; } = 1;

    public bool CrossFade { get; init; } = true;

    /// <summary>It plays for this clip and hasn't been frozen yet.</summary>
    internal bool Enabled { get; set; }
}

/// <summary>
/// Plays clips on a clip player. Where the time leaves a clip its pose freezes; at the timeline's end every clip gets its
/// speed and wrap mode back.
/// </summary>
public sealed class LegacyPlayableTrack : LegacyPlayableMixerBehaviour;

/// <summary>Follows the time with the clips of the track.</summary>
public abstract class LegacyPlayableMixerBehaviour : Track
{
    private const float FadeSeconds = 0.3f;

    /// <summary>So long a clip runs by itself, so that its events are called.</summary>
    private const float OwnSeconds = 0.1f;

    private Dictionary<ClipState, (float Speed, WrapMode Wrap)> _defaults = [];

    protected override void Evaluate(TimelinePlayer player, double time)
    {
        if (Target is not ClipPlayer animation || !animation.IsAlive())
            return;

        foreach (var clip in Clips.OfType<LegacyPlayableBehaviour>())
        {
            if (animation[clip.Clip] is not { } state)
                continue;

            _defaults.TryAdd(state, (state.Speed, state.Wrap));
            if (clip.Holds(time))
                Play(animation, state, clip, time);
            else if (clip.Enabled)
                Freeze(animation, state, clip, time);
        }

        if (time < player.Duration)
            return;

        foreach (var (state, (speed, wrap)) in _defaults)
            (state.Speed, state.Wrap) = (speed, wrap);
    }

    protected override void OnStopped(TimelinePlayer player)
    {
        if (Target is ClipPlayer animation && animation.IsAlive())
            animation.Stop();
    }

    protected override Track Copy()
    {
        var copy = (LegacyPlayableMixerBehaviour)base.Copy();
        copy._defaults = [];
        return copy;
    }

    private static float LocalTime(LegacyPlayableBehaviour clip, double time) => (float)(time - clip.Start) * SpeedOf(clip);

    private static float SpeedOf(LegacyPlayableBehaviour clip) => clip.Speed == 0 ? 1 : clip.Speed;

    private static void Play(ClipPlayer animation, ClipState state, LegacyPlayableBehaviour clip, double time)
    {
        if (!clip.Enabled)
            animation.CrossFade(clip.Clip, clip.CrossFade ? FadeSeconds : 0);
        clip.Enabled = true;
        var local = LocalTime(clip, time);
        state.Speed = local > OwnSeconds ? 0.01f : SpeedOf(clip);
        if (local > OwnSeconds)
            state.Time = local;
        state.Wrap = clip.Loop ? WrapMode.Loop : WrapMode.Hold;
        animation.Sample();
    }

    private static void Freeze(ClipPlayer animation, ClipState state, LegacyPlayableBehaviour clip, double time)
    {
        (state.Speed, state.Time, clip.Enabled) = (0, LocalTime(clip, time), false);
        animation.Sample();
    }
}

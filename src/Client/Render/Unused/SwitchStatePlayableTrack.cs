namespace Qel.Client;

/// <summary>One of several states of an animator; which one is decided outside the timeline.</summary>
public sealed class SwitchStatePlayableClip : SwitchStatePlayableBehaviour;

/// <summary>The states to choose from.</summary>
public abstract class SwitchStatePlayableBehaviour : TrackClip
{
    /// <summary>Under which name the choice is recorded; without one, under that of the animator's object.</summary>
    public string TargetName { get; init; } = "";

    /// <summary>The state that plays without a record.</summary>
    public string DefaultState { get; init; } = "";

    public IReadOnlyList<(string Key, Clip Value)> States { get; init; } = [];
}

/// <summary>Holds an animator's state at the timeline's time.</summary>
public sealed class SwitchStatePlayableTrack : SwitchStatePlayableMixerBehaviour;

/// <summary>Follows the time with the chosen state.</summary>
public abstract class SwitchStatePlayableMixerBehaviour : Track
{
    protected override void Evaluate(TimelinePlayer player, double time)
    {
        if (Target is not Animator animator || !animator.IsAlive())
            return;

        foreach (var clip in Clips.OfType<SwitchStatePlayableBehaviour>().Where(clip => clip.Holds(time)))
        {
            var target = clip.TargetName.Length > 0 ? clip.TargetName : animator.Name;
            var chosen = TimelineSwitchStateManager.Exists && TimelineSwitchStateManager.Instance.TryGet(target, out var state)
                ? state
                : clip.DefaultState;
            if (clip.States.FirstOrDefault(pair => pair.Key == chosen).Value is not { Length: > 0 } motion)
                continue;

            animator.Play(chosen, (float)((time - clip.Start) / motion.Length));
            animator.Update(0);
        }
    }
}

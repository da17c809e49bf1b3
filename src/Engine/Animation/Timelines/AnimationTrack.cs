namespace Qel.Engine;

/// <summary>A motion on a track.</summary>
public sealed class AnimationClip : TrackClip
{
    public AnimationClip(double start, Clip motion)
    {
        (Start, Motion, Name) = (start, motion, motion.Name);
        Duration = motion.Length;
    }

    public Clip Motion { get; set; }
}

/// <summary>
/// Plays motions on its target, an object or any component on it, such as an animator, which it overrules meanwhile.
/// Where clips overlap one blends into the next; after a clip its last pose stays.
/// </summary>
public sealed class AnimationTrack : Track
{
    private Rig? _rig;

    protected internal override bool IsAlwaysAsked => false;

    protected internal override void Evaluate(TimelinePlayer player, double time)
    {
        var target = Target as SceneObject ?? (Target as Component)?.SceneObject;
        if (target is not { IsDestroyed: false } || ClipAt(time) is not { } clip)
            return;

        if (_rig?.Root.SceneObject != target)
            _rig = new Rig(target);
        var share = 1f;
        if (ClipBefore(clip) is { } last && last.End > time)
        {
            Mix(_rig, last, time, share: 1);
            share = (float)((time - clip.Start) / (last.End - clip.Start));
        }

        Mix(_rig, clip, time, share);
        _rig.Apply();
    }

    protected internal override Track Copy()
    {
        var copy = (AnimationTrack)base.Copy();
        copy._rig = null;
        return copy;
    }

    private static void Mix(Rig rig, AnimationClip clip, double time, float share)
    {
        var local = (float)clip.LocalTime(Math.Min(time, clip.End));
        rig.Mix(clip.Motion, clip.Motion.ProgressAt(local, clip.Motion.Wrap), share);
    }

    /// <summary>The one that began last.</summary>
    private AnimationClip? ClipAt(double time)
    {
        AnimationClip? found = null;
        foreach (var clip in Clips)
        {
            if (clip is AnimationClip next && next.Start <= time && next.Start >= (found?.Start ?? 0))
                found = next;
        }

        return found;
    }

    private AnimationClip? ClipBefore(AnimationClip clip)
    {
        AnimationClip? found = null;
        foreach (var other in Clips)
        {
            if (other is AnimationClip before && before.Start < clip.Start && before.Start >= (found?.Start ?? 0))
                found = before;
        }

        return found;
    }
}

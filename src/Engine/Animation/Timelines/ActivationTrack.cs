namespace Qel.Engine;

/// <summary>Switches its target on within the clips and off outside them.</summary>
public sealed class ActivationTrack : Track
{
    protected internal override bool IsAlwaysAsked => false;

    protected internal override void Evaluate(TimelinePlayer player, double time)
    {
        var target = Target as SceneObject ?? (Target as Component)?.SceneObject;
        if (target is not { IsDestroyed: false })
            return;

        var isOn = false;
        foreach (var clip in Clips)
            isOn |= player.IsWithin(clip, time);
        target.SetActive(isOn);
    }
}

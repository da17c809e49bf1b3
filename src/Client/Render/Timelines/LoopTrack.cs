namespace Qel.Client;

/// <summary>Where a repeated part begins or ends.</summary>
public sealed class LoopClip : LoopBehaviour
{
    public enum Type
    {
        LoopStart,
        LoopEnd,
    }

    public Type Kind { get; init; }

    public override bool IsStart => Kind == Type.LoopStart;
}

/// <summary>What the track asks of such a place.</summary>
public abstract class LoopBehaviour : TrackClip
{
    public abstract bool IsStart { get; }
}

/// <summary>
/// Sends the timeline back from the end of a repeated part to its beginning, until the track is muted or the time is set
/// beyond it.
/// </summary>
public sealed class LoopTrack : LoopMixerBehaviour;

/// <summary>Follows the time and sends it back.</summary>
public abstract class LoopMixerBehaviour : Track
{
    protected override void Evaluate(TimelinePlayer player, double time)
    {
        var target = 0.0;
        foreach (var clip in Clips.OfType<LoopBehaviour>())
        {
            if (clip.IsStart)
                target = time >= clip.Start ? clip.Start : target;
            else if (clip.Holds(time))
                player.Time = target;
        }
    }
}

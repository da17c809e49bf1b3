namespace Qel.Client;

/// <summary>Where a repeated part begins or ends.</summary>
public sealed class LoopClip : TrackClip
{
    public enum Type
    {
        LoopStart,
        LoopEnd,
    }

    public Type Kind { get; init; }
}

/// <summary>
/// Sends the timeline back from the end of a repeated part to its beginning, until the track is muted or the time is set
/// beyond it.
/// </summary>
public sealed class LoopTrack : Track
{
    protected override void Evaluate(TimelinePlayer player, double time)
    {
        var target = 0.0;
        foreach (var clip in Clips.OfType<LoopClip>())
        {
            if (clip.Kind == LoopClip.Type.LoopStart)
                target = time >= clip.Start ? clip.Start : target;
            else if (clip.Holds(time))
                player.Time = target;
        }
    }
}

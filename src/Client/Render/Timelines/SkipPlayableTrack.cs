namespace Qel.Client;

/// <summary>A stretch of a cut-scene that the player may skip.</summary>
public sealed class SkipPlayableClip : SkipPlayableBehaviour
{
    /// <summary>
    /// Is told again and again while the time is within the clip; it may ask for the skip, or release a hold.
    /// </summary>
    public Action<SkipPlayableBehaviour>? Receiver { get; set; }
}

/// <summary>How such a stretch goes. Each player of the timeline has its own copy.</summary>
public abstract class SkipPlayableBehaviour : TrackClip
{
    /// <summary>A number for the receiver, such as which part this is.</summary>
    public int IntParameter { get; init; }

    /// <summary>The timeline waits at the clip's end until somebody clears this.</summary>
    public bool WaitSkip { get; set; }

    /// <summary>Jump to the end; also set when the clip is over.</summary>
    public bool Skip { get; set; }

    /// <summary>The one jump of this clip is done.</summary>
    public bool Skipped { get; set; }
}

/// <summary>Lets the player's tap jump over parts of a timeline.</summary>
public sealed class SkipPlayableTrack : SkipPlayableMixerBehaviour;

/// <summary>Follows the time and jumps.</summary>
public abstract class SkipPlayableMixerBehaviour : Track
{
    protected override double Limit =>
        Clips.OfType<SkipPlayableClip>().Where(clip => clip.WaitSkip)
            .Select(clip => clip.End).DefaultIfEmpty(double.PositiveInfinity).Min();

    protected override void Evaluate(TimelinePlayer player, double time)
    {
        foreach (var clip in Clips.OfType<SkipPlayableClip>())
        {
            if (!clip.Holds(time))
                continue;

            clip.Receiver?.Invoke(clip);
            if (clip.Skipped || !(clip.Skip || time >= clip.End))
                continue;

            player.Time = clip.End;
            clip.Skip = clip.Skipped = true;
        }
    }
}

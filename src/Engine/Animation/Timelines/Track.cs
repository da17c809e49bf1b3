namespace Qel.Engine;

/// <summary>One line of a timeline: clips that do something to its target. Own kinds only need <see cref="Evaluate"/>.</summary>
public abstract class Track
{
    private IReadOnlyList<TrackClip> _clips = [];
    private IReadOnlyList<Track> _tracks = [];

    public string Name { get; set; } = "";

    /// <summary>Left out, with all tracks inside it.</summary>
    public bool IsMuted { get; set; }

    /// <summary>What it drives. Screens may set it for each player.</summary>
    public object? Target { get; set; }

    public IReadOnlyList<TrackClip> Clips { get => _clips; init => _clips = value; }

    /// <summary>The tracks inside a group.</summary>
    public IReadOnlyList<Track> Tracks { get => _tracks; init => _tracks = value; }

    /// <summary>When the last clip ends.</summary>
    public double Duration
    {
        get
        {
            var end = LastEnd(_tracks);
            for (var i = 0; i < _clips.Count; i++)
                end = Math.Max(end, _clips[i].End);
            return end;
        }
    }

    /// <summary>Is also asked in frames in which the time stands still.</summary>
    protected internal virtual bool IsAlwaysAsked => true;

    /// <summary>The player goes no further than this by itself, however long the frame was.</summary>
    protected internal virtual double Limit => double.PositiveInfinity;

    /// <summary>
    /// Puts the target where it belongs at a time; the player may have jumped. From here it may be sent elsewhere, which
    /// counts from the next evaluation on.
    /// </summary>
    protected internal abstract void Evaluate(TimelinePlayer player, double time);

    /// <summary>The player has stopped.</summary>
    protected internal virtual void OnStopped(TimelinePlayer player) { }

    internal static double LastEnd(IReadOnlyList<Track> tracks)
    {
        var end = 0.0;
        for (var i = 0; i < tracks.Count; i++)
            end = Math.Max(end, tracks[i].Duration);
        return end;
    }

    internal static double FirstLimit(IReadOnlyList<Track> tracks)
    {
        var limit = double.PositiveInfinity;
        for (var i = 0; i < tracks.Count; i++)
        {
            if (!tracks[i].IsMuted)
                limit = Math.Min(limit, Math.Min(tracks[i].Limit, FirstLimit(tracks[i]._tracks)));
        }

        return limit;
    }

    /// <summary>Each player gets tracks of its own; those with changing data of their own copy that too.</summary>
    protected internal virtual Track Copy()
    {
        var copy = (Track)MemberwiseClone();
        copy._clips = [.. _clips.Select(clip => clip.Copy())];
        copy._tracks = [.. _tracks.Select(track => track.Copy())];
        return copy;
    }
}

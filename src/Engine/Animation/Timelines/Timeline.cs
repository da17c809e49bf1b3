namespace Qel.Engine;

/// <summary>What happens when on a screen: tracks beside each other, some of them in groups.</summary>
public sealed class Timeline
{
    public string Name { get; init; } = "";

    /// <summary>The tracks at the top, groups among them.</summary>
    public IReadOnlyList<Track> Tracks { get; init; } = [];

    /// <summary>Tracks that do something, whatever group they are in.</summary>
    public IEnumerable<Track> Outputs => Tracks.SelectMany(Inside).Where(track => track is not TrackGroup);

    /// <summary>It lasts at least so long, even if the last clip ends earlier.</summary>
    public double LeastDuration { get; init; }

    public double Duration => Math.Max(LeastDuration, Track.LastEnd(Tracks));

    /// <summary>The first track of a name, in any group.</summary>
    public Track? Find(string name) => Outputs.FirstOrDefault(track => track.Name == name);

    /// <summary>Mutes, targets and exchanged clips of a copy don't reach others.</summary>
    public Timeline Copy() => new()
    {
        Name = Name,
        LeastDuration = LeastDuration,
        Tracks = [.. Tracks.Select(track => track.Copy())],
    };

    private static IEnumerable<Track> Inside(Track track) => track.Tracks.SelectMany(Inside).Prepend(track);
}

namespace Qel.Engine;

/// <summary>A stretch of a track. What it means is up to the track.</summary>
public class TrackClip
{
    public string Name { get; set; } = "";

    public double Start { get; set; }

    public double Duration { get; set; }

    /// <summary>How fast its content runs.</summary>
    public double TimeScale { get; set; } = 1;

    public double End => Start + Duration;

    /// <summary>Both ends included.</summary>
    public bool Holds(double time) => time >= Start && time <= End;

    /// <summary>Time within its content.</summary>
    public double LocalTime(double time) => (time - Start) * TimeScale;

    /// <summary>Each player gets clips of its own; those with changing data of their own copy that too.</summary>
    protected internal virtual TrackClip Copy() => (TrackClip)MemberwiseClone();
}

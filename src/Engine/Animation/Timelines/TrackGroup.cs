namespace Qel.Engine;

/// <summary>Tracks that belong together, such as the variants of a scene.</summary>
public sealed class TrackGroup : Track
{
    protected internal override void Evaluate(TimelinePlayer player, double time) { }
}

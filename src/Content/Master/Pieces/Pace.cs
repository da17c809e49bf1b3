namespace Qel.Content.Master.Pieces;

/// <summary>How fast a unit walks; the values are ids of the speed table.</summary>
public enum Pace
{
    None,
    Crawling,
    VerySlow,
    Slow,
    Normal,
    Fast,
    VeryFast,
}

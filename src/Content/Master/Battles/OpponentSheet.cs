using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>A computer player: its deck with a special tower, its favourites first, and how many cycles it thinks between two looks at its hand.</summary>
public sealed record OpponentSheet(Text Name, int Tower, int Thinking, params MstCardEnum[] Cards)
{
    /// <summary>The picture by which players know it.</summary>
    public int Face { get; init; } = 1;

    /// <summary>Levels of its cards above the league's own. One decides as much as a better deck.</summary>
    public int HeadStart { get; init; }

    public required Manner Manner { get; init; }
}

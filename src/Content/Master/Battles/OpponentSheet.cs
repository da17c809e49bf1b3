using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>
/// A family of computer players, one in each league that it is in, with a deck of its own: a special tower and its favourites
/// first. They think for so many cycles between two looks at their hand.
/// </summary>
public sealed record OpponentSheet(Text[] Names, int Tower, int Thinking, params MstCardEnum[] Cards)
{
    /// <summary>The picture by which players know them.</summary>
    public int Face { get; init; } = 1;

    /// <summary>Levels of its cards above the league's own. One decides as much as a better deck.</summary>
    public int HeadStart { get; init; }

    public required Manner Manner { get; init; }
}

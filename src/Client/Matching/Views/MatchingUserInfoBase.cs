/*
 * Sets out who stands where on the matching screen: the base holds the player and a helper's
 * plate, and each sealed class adds its own kind of enemy on the right.
 */
namespace Qel.Client.App;

/// <summary>Who fights, as the matching screen shows it. Somebody may help the player.</summary>
public abstract class MatchingUserInfoBase : QelElement
{
    public MatchingUser Player { get; } = new(Art.ClothBlue, isOpponent: false) { Anchor = Anchor.MiddleLeft, X = 40, Y = 48 };

    /// <summary>
    /// Stays hidden until somebody sets IsShown; filling it with Init does not show it.
    /// </summary>
    public MenuSupportUserInfo Support { get; } = new() { Anchor = Anchor.MiddleLeft, X = 480, Y = -190, IsShown = false };
}

public sealed class MatchingUserInfoLeague : MatchingUserInfoBase
{
    /// <summary>
    /// Property initializers of both classes run before this body, so none of the three is null
    /// here.
    /// </summary>
    public MatchingUserInfoLeague() => Children = [Player, Enemy, Support];

    public MatchingUser Enemy { get; } = new(Art.ClothRed, isOpponent: true) { Anchor = Anchor.MiddleRight, X = -40, Y = 48 };
}

public sealed class MatchingUserInfoRaid : MatchingUserInfoBase
{
    public MatchingUserInfoRaid() => Children = [Player, Enemy, Support];

    public MatchingRaid Enemy { get; } = new() { Anchor = Anchor.MiddleRight, X = -40, Y = 48 };
}

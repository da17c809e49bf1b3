/*
 * Numbers the battle kinds, outcomes and room sides, the first two in one signed byte.
 */
namespace Qel.Shared.Constants.BattleDef;

public enum BattleType : sbyte
{
    NONE,
    Masters,
    Room,
    Rival,
    Kyoryoku,
    Toubatsu,
    Sparring,
    TriArena,
}

public enum WinState : sbyte
{
    /// <summary>
    /// Being 0, this is what a default WinState reads as, not Init.
    /// </summary>
    Win,
    Lose,
    Draw,
    Init,
    Invalid = 99,
}

/// <summary>Side of a room battle entry.</summary>
public enum CreatorJoinnerEnum
{
    None,
    Creator,
    Joinner,
}

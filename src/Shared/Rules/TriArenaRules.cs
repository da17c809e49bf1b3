namespace Qel.Shared.Rules;

/// <summary>How much there is to win in a tri-arena.</summary>
public static class TriArenaRules
{
    /// <summary>The longest that it is open.</summary>
    public const int Days = 5;

    /// <summary>In a row they complete a day.</summary>
    public const int Wins = 3;
}

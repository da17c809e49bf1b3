namespace Qel.Shared.Rules;

/// <summary>How much rivals fight.</summary>
public static class RivalRules
{
    public const int BattleDays = 5;
    public const int BattlesOfDay = 3;

    /// <summary>Computers take the places of people who are missing.</summary>
    public const int GroupSize = 8;
}

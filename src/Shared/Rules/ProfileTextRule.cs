namespace Qel.Shared.Rules;

/// <summary>How much players can write about themselves.</summary>
public static class ProfileTextRule
{
    public const int LongestName = 8;
    public const int LongestMessage = 20;
}

namespace Qel.Shared.Rules;

/// <summary>What players may choose as the password that takes their account to another device.</summary>
public static class TransferPasswordRule
{
    public const int Shortest = 6;
    public const int Longest = 12;

    public static bool HasPlainSigns(string password) => password.All(char.IsAsciiLetterOrDigit);
}

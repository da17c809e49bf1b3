using System.Globalization;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>Which texts players may show to others.</summary>
internal static class Names
{
    public static bool IsName(string? text) => IsText(text, ProfileTextRule.LongestName);

    /// <summary>Not blank, not too long, and without control characters, broken letters and signs of the game's own.</summary>
    public static bool IsText(string? text, int longest) =>
        !string.IsNullOrWhiteSpace(text) && text.Length <= longest && !text.Any(IsForbidden);

    private static bool IsForbidden(char letter) => char.GetUnicodeCategory(letter)
        is UnicodeCategory.Control or UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse;
}

namespace Qel.Client.App;

/// <summary>
/// Japanese has no blanks between its words. Where our texts have one, it says where a line may end, and takes no room. A picture
/// book for children does part its words, with the wide blank.
/// </summary>
internal static class JapaneseBlanks
{
    public static string Close(string text)
    {
        if (!text.Contains(' ', StringComparison.Ordinal))
            return text;

        var signs = text.ToCharArray();
        for (var i = 1; i < signs.Length - 1; i++)
        {
            if (signs[i] == ' ' && IsNeedless(signs[i - 1], signs[i + 1]))
                signs[i] = TextLayout.BlankWithoutWidth;
        }

        return new string(signs);
    }

    /// <summary>Names from afar and numbers stay apart, such as レベル 1.</summary>
    private static bool IsNeedless(char before, char after) =>
        IsOfWord(before) && IsOfWord(after) && (IsHiraganaOrKanji(before) || IsHiraganaOrKanji(after));

    /// <summary>In the place of braces comes a number or a name.</summary>
    private static bool IsOfWord(char sign) => char.IsLetterOrDigit(sign) || sign is '{' or '}';

    private static bool IsHiraganaOrKanji(char sign) => sign is (>= '\u3041' and <= '\u309F') or (>= '\u4E00' and <= '\u9FFF');
}

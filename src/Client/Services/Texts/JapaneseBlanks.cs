namespace Qel.Client.App;

/// <summary>
/// Japanese has no blanks between its words, as it changes from one kind of signs to another. Where our texts have one, it says
/// where a line may end, and takes no room.
/// </summary>
internal static class JapaneseBlanks
{
    private enum Kind
    {
        None,
        Hiragana,
        Katakana,
        Kanji,
        Other,
    }

    public static string Close(string text)
    {
        if (!text.Contains(' ', StringComparison.Ordinal))
            return text;

        var signs = text.ToCharArray();
        for (var i = 1; i < signs.Length - 1; i++)
        {
            if (signs[i] == ' ' && IsNeedless(KindOf(signs[i - 1]), KindOf(signs[i + 1])))
                signs[i] = TextLayout.BlankWithoutWidth;
        }

        return new string(signs);
    }

    /// <summary>Names and numbers side by side stay apart, such as レベル 1.</summary>
    private static bool IsNeedless(Kind before, Kind after) => (before, after) switch
    {
        (Kind.None, _) or (_, Kind.None) => false,
        (Kind.Hiragana, _) or (_, Kind.Hiragana) => true,
        _ => (before, after) is (Kind.Kanji, Kind.Katakana) or (Kind.Katakana, Kind.Kanji),
    };

    private static Kind KindOf(char sign) => sign switch
    {
        >= '\u3041' and <= '\u309F' => Kind.Hiragana,
        >= '\u30A1' and <= '\u30FC' and not '・' => Kind.Katakana,
        (>= '\u4E00' and <= '\u9FFF') or '々' => Kind.Kanji,
        '{' or '}' => Kind.Other, // a number or name comes there
        _ => char.IsAsciiLetterOrDigit(sign) ? Kind.Other : Kind.None,
    };
}

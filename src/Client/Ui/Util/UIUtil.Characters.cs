using System.Globalization;

namespace Qel.Client.App;

/// <summary>Texts as a reader counts them: a sign with its accents is one, whatever it takes in memory.</summary>
public static partial class UIUtil
{
    /// <summary>The first signs of a text.</summary>
    public static string CutText(string? text, int maxTextNum)
    {
        if (text is null || maxTextNum <= 0)
            return "";

        var starts = StringInfo.ParseCombiningCharacters(text);
        return starts.Length > maxTextNum ? text[..starts[maxTextNum]] : text;
    }

    /// <summary>Some sign takes more than one character.</summary>
    public static bool IsExistMultiChar(string? text) =>
        !string.IsNullOrEmpty(text) && StringInfo.ParseCombiningCharacters(text).Length != text.Length;

    /// <summary>Chooses between the forms of the sign before it.</summary>
    public static bool IsSVS(char character) => character is >= '\uFE00' and <= '\uFE0F';

    /// <summary>The same in Mongolian.</summary>
    public static bool IsFVS(char character) => character is >= '\u180B' and <= '\u180D';

    /// <summary>A space that passes for a letter.</summary>
    public static bool IsSpaceCharacter(char character) => character == '\u3164';
}

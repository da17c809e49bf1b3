namespace Qel.Engine;

/// <summary>What an input field takes.</summary>
public enum InputContent
{
    Any,

    /// <summary>Shows dots.</summary>
    Password,

    /// <summary>Digits, and a minus in front.</summary>
    WholeNumber,
    Number,

    /// <summary>Latin letters and digits.</summary>
    Alphanumeric,
}

internal static class InputContents
{
    /// <summary>The typed character, or 0 where the field doesn't take it.</summary>
    public static char Check(this InputContent content, string text, int place, char typed)
    {
        var isTaken = content switch
        {
            InputContent.WholeNumber => char.IsAsciiDigit(typed) || (typed == '-' && place == 0),
            InputContent.Number => char.IsAsciiDigit(typed) || (typed == '-' && place == 0)
                || (typed == '.' && !text.Contains('.', StringComparison.Ordinal)),
            InputContent.Alphanumeric => char.IsAsciiLetterOrDigit(typed),
            _ => true,
        };
        return isTaken ? typed : '\0';
    }
}

using System.Globalization;

namespace Qel.Engine;

/// <summary>How a part of a text differs from the rest.</summary>
/// <param name="Size">Font size, or 0 for the label's own.</param>
/// <param name="Color">As vertices hold it; see <see cref="HasColor"/>.</param>
/// <param name="HasColor">It isn't the label's own colour.</param>
/// <param name="IsItalic">Leans to the right.</param>
internal readonly record struct TextMark(float Size, uint Color, bool HasColor, bool IsItalic);

/// <summary>
/// Reads the tags that texts may hold: size=N, color=name or #RRGGBB or #RRGGBBAA, and i. Anything else in angle
/// brackets is text.
/// </summary>
internal sealed class RichText
{
    private static readonly Dictionary<string, uint> _names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = 0x000000, ["blue"] = 0x0000FF, ["green"] = 0x008000, ["orange"] = 0xFFA500, ["purple"] = 0x800080,
        ["red"] = 0xFF5A64, ["white"] = 0xFFFFFF, ["yellow"] = 0xFFFF00, ["grey"] = 0x808080, ["gray"] = 0x808080,
        ["cyan"] = 0x00FFFF, ["magenta"] = 0xFF00FF, ["lime"] = 0x00FF00, ["brown"] = 0xA52A2A,
    };

    private readonly Stack<(char Tag, TextMark Before)> _open = [];

    public TextMark Mark { get; private set; }

    public void Start()
    {
        _open.Clear();
        Mark = default;
    }

    /// <summary>Reads a tag at the beginning of the text. Answers its length, or 0 where there is none.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        if (end < 2)
            return 0;

        var tag = text[1..end];
        return (tag[0] == '/' ? Close(tag[1..]) : Open(tag)) ? end + 1 : 0;
    }

    private bool Open(ReadOnlySpan<char> tag)
    {
        var before = Mark;
        if (tag is "i")
            Mark = before with { IsItalic = true };
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var size) && size > 0)
            Mark = before with { Size = size };
        else if (tag.StartsWith("color=") && ReadColor(tag[6..].Trim('"')) is { } color)
            Mark = before with { Color = color, HasColor = true };
        else
            return false;

        _open.Push((tag[0], before));
        return true;
    }

    /// <summary>Closes the innermost tag if it is this one.</summary>
    private bool Close(ReadOnlySpan<char> tag)
    {
        if (tag is not ("i" or "size" or "color") || !_open.TryPeek(out var open) || open.Tag != tag[0])
            return false;

        Mark = _open.Pop().Before;
        return true;
    }

    private static uint? ReadColor(ReadOnlySpan<char> text)
    {
        if (text is ['#', ..])
            return Color.Parse(text)?.ToBytes();
        return _names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var named) ? Color.Rgb(named).ToBytes() : null;
    }
}

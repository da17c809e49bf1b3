using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>A sign of a laid-out text.</summary>
public struct Sign
{
    public Glyph Glyph { get; init; }

    /// <summary>Place of its first character in the text, tags included.</summary>
    public int Index { get; init; }

    /// <summary>Font size in parts of the text's size.</summary>
    public float Scale { get; init; }

    internal TextMark Mark { get; init; }

    internal int Code { get; init; }

    /// <summary>Start of the sign on the base line, from the text's upper left corner, y up.</summary>
    public Vector2 Place { get; set; }

    /// <summary>Room that a space has besides its own, in parts of the text's size.</summary>
    internal float Gap { get; init; }

    internal readonly float Advance => Glyph.Advance * Scale + Gap;
}

/// <summary>A line of a laid-out text: its signs and its size.</summary>
public readonly record struct TextLine(int First, int End, float Width, float Height, float BaseLine);

/// <summary>
/// Finds the glyphs of a text and puts them into lines. The first step depends on the text alone, so that another width
/// or size costs little.
/// </summary>
public sealed class TextLayout
{
    /// <summary>Takes no room, but a line may end there.</summary>
    public const char BlankWithoutWidth = '\u200B';

    private static readonly RichText _tags = new();

    private readonly List<Sign> _signs = [];
    private readonly List<TextLine> _lines = [];
    private float _lineHeight = 1;

    public ReadOnlySpan<Sign> Signs => CollectionsMarshal.AsSpan(_signs);

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>Width and height of all lines together.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Whether a line ends within a word, as it has no room for the whole.</summary>
    internal bool PartsWord => _lines.Skip(1).Any(line =>
        line.First < _signs.Count
            && _signs[line.First - 1].Code is not '\n' and var last
            && !LineBreaks.Between(last, _signs[line.First].Code));

    /// <summary>Whether a line ends without a blank or a comma. Japanese has them between phrases.</summary>
    internal bool PartsPhrase => _lines.Skip(1).Any(line =>
        line.First < _signs.Count && _signs[line.First - 1].Code is not ('\n' or '、') and var last && !LineBreaks.IsBlank(last));

    /// <summary>The font size that the text was arranged in.</summary>
    public float FontSize { get; private set; }

    /// <summary>Takes another text.</summary>
    public void Read(string text, Font font, bool hasTags)
    {
        _signs.Clear();
        _lineHeight = font.Face.LineHeight;
        // Words grow by their outlines, so the spaces between them have to grow as much.
        var gap = 2 * font.Outline / font.Size;
        _tags.Start();
        hasTags &= text.Contains('<', StringComparison.Ordinal);
        for (var i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && _tags.Read(text.AsSpan(i)) is > 0 and var length)
            {
                i += length - 1;
                continue;
            }

            var (index, code) = (i, (int)text[i]);
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
                code = char.ConvertToUtf32(text[i], text[++i]);
            if (code == '\r')
                continue;

            _signs.Add(new Sign
            {
                Glyph = code is < ' ' or BlankWithoutWidth ? Glyph.Nothing : font.Face.Find(code),
                Code = code,
                Index = index,
                Mark = _tags.Mark,
                Scale = _tags.Mark.Size > 0 ? _tags.Mark.Size / font.Size : 1,
                Gap = code == ' ' ? gap : 0,
            });
        }
    }

    /// <summary>Puts the signs into lines of that width at most.</summary>
    public void Arrange(float width, float fontSize, float lineSpacing = 1)
    {
        FontSize = fontSize;
        _lines.Clear();
        var (start, top, widest) = (0, 0f, 0f);
        // Rounding must not break a line whose width was measured.
        var room = width / fontSize + 0.001f;
        while (start < _signs.Count || _lines.Count == 0 || EndsWithBreak(start))
        {
            var end = EndOfLine(start, room);
            var line = Place(start, end, top, lineSpacing);
            _lines.Add(line);
            top += line.Height;
            widest = Math.Max(widest, line.Width);
            start = end;
        }

        Size = new Vector2(widest, top);
    }

    /// <summary>A text that ends with a line feed has an empty line after it.</summary>
    private bool EndsWithBreak(int start) =>
        start == _signs.Count && _lines.Count > 0 && start > 0 && _signs[start - 1].Code == '\n' && _lines[^1].First < start;

    /// <summary>
    /// The first sign of the next line. A blank is the best place to part, then the end of a word, unless half of the line
    /// would stay empty.
    /// </summary>
    private int EndOfLine(int start, float room)
    {
        var signs = Signs;
        var (width, lastBreak, lastWord, lastBlank) = (0f, start, start, start);
        for (var i = start; i < signs.Length; i++)
        {
            ref readonly var sign = ref signs[i];
            if (sign.Code == '\n')
                return i + 1;
            if (i > start && LineBreaks.Between(signs[i - 1].Code, sign.Code))
            {
                lastBreak = i;
                if (width > room / 2 && LineBreaks.IsBlank(signs[i - 1].Code))
                    lastBlank = i;
                else if (width > room / 2 && LineBreaks.PartsWords(signs[i - 1].Code, sign.Code))
                    lastWord = i;
            }

            width += sign.Advance;
            // Spaces may stick out.
            if (width > room && sign.Code != ' ' && i > start)
                return lastBlank > start ? lastBlank : lastWord > start ? lastWord : lastBreak > start ? GiveCompany(start, lastBreak) : i;
        }

        return signs.Length;
    }

    /// <summary>The last line looks lost with a sign or two, so the one before gives it some of its own.</summary>
    private int GiveCompany(int start, int end)
    {
        const int Lost = 2;
        const int Enough = 3;
        var signs = Signs;
        var last = end;
        while (last < signs.Length && signs[last].Code != '\n')
            last++;
        if (last - end > Lost)
            return end;

        for (var i = last - Enough; i > (start + last) / 2; i--)
        {
            if (LineBreaks.Between(signs[i - 1].Code, signs[i].Code))
                return i;
        }

        return end;
    }

    private TextLine Place(int start, int end, float top, float lineSpacing)
    {
        var signs = CollectionsMarshal.AsSpan(_signs)[start..end];
        var largest = signs.Length == 0 || signs[0].Mark.Size == 0 ? 1f : 0;
        foreach (ref readonly var sign in signs)
            largest = Math.Max(largest, sign.Scale);

        var height = largest * _lineHeight * lineSpacing * FontSize;
        var baseLine = -top - height / 2 - Font.Middle * largest * FontSize;
        var (x, width) = (0f, 0f);
        foreach (ref var sign in signs)
        {
            sign.Place = new Vector2(x, baseLine);
            x += sign.Advance * FontSize;
            if (sign.Code is not (' ' or '\n'))
                width = x;
        }

        return new TextLine(start, end, width, height, baseLine);
    }
}

namespace Qel.Client;

/// <summary>All ways to set texts. On paper they are dark; on clay, cloth and scenes they are white with an ink line.</summary>
public static class Fonts
{
    // On paper
    public static Font Caption { get; } = new(Typefaces.Body, 20) { Color = Inks.SoftInk };

    /// <summary>Running text.</summary>
    public static Font Body { get; } = new(Typefaces.Body, 23) { Color = Inks.Ink };

    /// <summary>Short messages.</summary>
    public static Font Lead { get; } = new(Typefaces.Body, 27) { Color = Inks.Ink };

    /// <summary>Names and values among running text.</summary>
    public static Font Strong { get; } = new(Typefaces.Heading, 23) { Color = Inks.Ink };

    public static Font Head { get; } = new(Typefaces.Heading, 28) { Color = Inks.Ink };

    // On clay, cloth and scenes

    /// <summary>Numbers on cards, nothing else.</summary>
    public static Font Tiny { get; } = Lined(17, 2.4f);

    public static Font Tag { get; } = Lined(21, 2.7f);

    public static Font Label { get; } = Lined(26, 3.2f);

    public static Font Title { get; } = Lined(31, 3.6f);

    public static Font Display { get; } = Lined(48, 5);

    /// <summary>In a colour that says something, with the line that carries it best.</summary>
    public static Font In(this Font font, Color color)
    {
        var line = color.ContrastTo(Color.White) > color.ContrastTo(Inks.DeepInk) ? Color.White : Inks.DeepInk;
        return font with { Color = color, Outline = Math.Max(font.Outline, 2), OutlineColor = line, ShadowColor = line };
    }

    private static Font Lined(float size, float line) => new(Typefaces.Heading, size)
    {
        Outline = line,
        OutlineColor = Inks.Ink,
        // The line is a little thicker below, like the edge of everything solid.
        Shadow = new Vector2(0, -line / 2),
        ShadowColor = Inks.Ink,
    };
}

namespace Qel.Client.App;

/// <summary>A great word whose letters dance a little out of line. They fall in one after another.</summary>
internal sealed class GreatWord : Element
{
    private const float Between = 0.05f;

    /// <summary>As narrow as a gap between words, as a part of the letters' size.</summary>
    private const float Space = 0.27f;

    /// <summary>The ink lines lie below all letters, so that no letter's line cuts its neighbour.</summary>
    private readonly Label[] _lines;
    private readonly Label[] _letters;

    public GreatWord(string word, Color ink, float size = 96)
    {
        (Width, Height) = (1240, size * 1.4f);
        var line = Fonts.Display with { Size = size, Color = Inks.Ink, Outline = size * 0.105f, Shadow = new(0, size * -0.073f) };
        _lines = Letters(word, line);
        _letters = Letters(word, line with { Color = ink, Outline = 0, Shadow = default });
        Children = [Line(_lines), Line(_letters)];
    }

    /// <summary>Each letter drops and springs.</summary>
    public Clip Entrance => Motions.Together([.. _lines.Select(Fall), .. _letters.Select(Fall)]);

    private static Label[] Letters(string word, Font font) =>
    [
        .. word.Where(letter => letter != TextLayout.BlankWithoutWidth).Select((letter, index) => new Label($"{letter}")
        {
            Font = font, MinSize = new(Space * font.Size, 0), Alignment = Anchor.MiddleCenter,
            Transform = { LocalEulerAngles = new(0, 0, index % 2 == 0 ? 5 : -4) },
        }),
    ];

    private static Row Line(IReadOnlyList<Label> letters) =>
        new() { Stretch = 0, Pack = Align.Center, Align = Align.Center, Children = letters };

    private static Clip Fall(Label letter, int index) => Motions.Drop(300, 0.45f).Delay(index * Between).On(letter);
}

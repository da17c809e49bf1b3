namespace Qel.Client.App;

/// <summary>A great word whose letters dance a little out of line. They fall in one after another.</summary>
internal sealed class ResultWord : Element
{
    private const float Between = 0.05f;

    /// <summary>As narrow as a gap between words.</summary>
    private const float Space = 34;

    private static readonly Font _line = Fonts.Display with { Size = 124, Color = Inks.Ink, Outline = 13, Shadow = new(0, -9) };

    /// <summary>The ink lines lie below all letters, so that no letter's line cuts its neighbour.</summary>
    private readonly Label[] _lines;
    private readonly Label[] _letters;

    public ResultWord(string word, Color ink)
    {
        (Width, Height) = (1200, 170);
        _lines = Letters(word, _line);
        _letters = Letters(word, _line with { Color = ink, Outline = 0, Shadow = default });
        Children = [Line(_lines), Line(_letters)];
    }

    /// <summary>Each letter drops and springs.</summary>
    public Clip Entrance => Motions.Together([.. _lines.Select(Fall), .. _letters.Select(Fall)]);

    private static Label[] Letters(string word, Font font) =>
    [
        .. word.Select((letter, index) => new Label($"{letter}")
        {
            Font = font, MinSize = new(Space, 0), Alignment = Anchor.MiddleCenter, Transform = { LocalEulerAngles = new(0, 0, index % 2 == 0 ? 5 : -4) },
        }),
    ];

    private static Row Line(IReadOnlyList<Label> letters) => new() { Stretch = 0, Pack = Align.Center, Align = Align.Center, Children = letters };

    private static Clip Fall(Label letter, int index) => Motions.Drop(300, 0.45f).Delay(index * Between).On(letter);
}

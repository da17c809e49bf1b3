namespace Qel.Client.App;

/// <summary>A great word whose letters dance a little out of line. They fall in one after another.</summary>
internal sealed class ResultWord : Row
{
    private const float Between = 0.05f;

    private static readonly Font _font = Fonts.Display with { Size = 124, Outline = 13, Shadow = new(0, -9) };

    private readonly Label[] _letters;

    public ResultWord(string word, Color ink)
    {
        (Width, Height, Gap, Pack, Align) = (1200, 170, -10, Align.Center, Align.Center);
        _letters = [.. word.Select((letter, index) => new Label($"{letter}")
        {
            Font = _font, Color = ink, Wraps = false, Alignment = Anchor.MiddleCenter,
            Transform = { LocalEulerAngles = new(0, 0, index % 2 == 0 ? 5 : -4) },
        })];
        Children = _letters;
    }

    /// <summary>Each letter drops and springs.</summary>
    public Clip Entrance => Motions.Together([.. _letters.Select((letter, index) => Motions.Drop(300, 0.45f).Delay(index * Between).On(letter))]);
}

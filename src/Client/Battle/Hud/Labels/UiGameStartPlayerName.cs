/*
 * Slides two name plates in from both sides, with a stamped VS between them. The constructor
 * builds the one clip that moves all three; Init fills in the names and lets the object end with
 * the clip.
 */
namespace Qel.Client.App;

/// <summary>Who fights whom, while the battle opens.</summary>
public sealed class UiGameStartPlayerName : QelElement
{
    private readonly PlainLabel _player1 = NameText();
    private readonly PlainLabel _player2 = NameText();
    private readonly ClipPlayer _animation;

    public UiGameStartPlayerName()
    {
        Y = -210;
        var (left, right) = (Plate(Art.NamePlateBlue, _player1, -250), Plate(Art.NamePlateRed, _player2, 250));
        var versus = new Label("VS") { Font = Fonts.Display with { Size = 64 }, Alignment = Anchor.MiddleCenter, Width = 160, Height = 80 };
        Children = [left, right, versus];
        _animation = SceneObject.Add(new ClipPlayer
        {
            Clips = [Motions.Together(Pass(left, -700), Pass(right, 700), BannerMotions.Stamp(2.4f).On(versus))],
        });
    }

    /// <summary>Answers how many seconds the names stay.</summary>
    public float Init(string name1, string name2)
    {
        (_player1.Text, _player2.Text) = (name1, name2);
        // Read from the clip, so that the end follows when the motions change. Init serves once,
        // since the object is destroyed afterwards.
        var seconds = _animation.States[0].Length;
        SceneObject.DestroyAfter(seconds);
        return seconds;
    }

    /// <summary>
    /// Lasts 0.3 + 1.8 + 0.3 = 2.4 seconds, the number given to Stamp as well, so change them
    /// together.
    /// </summary>
    private static Clip Pass(Element plate, float from) =>
        Motions.SlideIn(from, seconds: 0.3f)
            .Then(Motions.Still with { Length = 1.8f })
            .Then(Motions.SlideOut(from, seconds: 0.3f))
            .On(plate);

    private static PlainLabel NameText() => new()
    {
        Font = Fonts.Title, Fit = (16, 31), Alignment = Anchor.MiddleCenter, Stretch = new Border(24, 2, 24, 8),
    };

    private static Image Plate(Sprite sprite, PlainLabel name, float x) => new(sprite)
    {
        Kind = ImageKind.Sliced, X = x, Width = 360, Height = 58, Children = [name],
    };
}

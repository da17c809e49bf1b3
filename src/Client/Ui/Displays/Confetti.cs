/*
 * Builds the confetti from three emitters that share one gradient: two mirrored cannons in the
 * lower corners, which fire once, and a rain from above that sets in while their bits are still
 * flying.
 */
namespace Qel.Client.App;

/// <summary>Paper bits burst from both lower corners, and then rain.</summary>
internal sealed class Confetti : Element
{
    private static readonly Gradient _colors = Gradient.Of(Inks.Gold, Inks.Berry, Inks.Leaf, Inks.Milk, Inks.Blue);

    public Confetti()
    {
        Stretch = 0;
        Children = [Cannon(Anchor.LowerLeft, lean: -28), Cannon(Anchor.LowerRight, lean: 28), Rain()];
    }

    private static Panel Cannon(Anchor corner, float lean) => new()
    {
        Anchor = corner, Width = 10, Height = 10, Transform = { LocalEulerAngles = new(0, 0, lean) },
        With =
        [
            new Emitter
            {
                // Each cannon throws 60 bits at once and 40 more a quarter of a second later. Drag
                // and gravity slow them, and they live at least 2.2 seconds, well past the start
                // of the rain at 0.8.
                Bursts = [new(0, 60), new(0.25f, 40)], Loops = false, Source = Sources.Fan(20),
                Speed = (500, 1250), Drag = 1.1f, Gravity = 260, Size = (9, 19), Lifetime = (2.2f, 4),
                Turn = (0, 360), Spin = (-400, 400), Colors = _colors, Growth = Emitter.Steady,
            },
            new ParticleGraphic(),
        ],
    };

    private static Panel Rain() => new()
    {
        Anchor = Anchor.UpperCenter, Y = 40, Width = 10, Height = 10,
        With =
        [
            new Emitter
            {
                // The bits start above the upper edge, and the negative speed sends them down. At
                // 16 a second and 5 to 7 seconds of life, about 80 to 112 are in the air at a
                // time.
                Rate = 16, StartDelay = 0.8f, Source = Sources.Box(1680, 20), Speed = (-190, -110), Size = (9, 17), Lifetime = (5, 7),
                Turn = (0, 360), Spin = (-260, 260), Colors = _colors, Growth = Emitter.Steady,
            },
            new ParticleGraphic(),
        ],
    };
}

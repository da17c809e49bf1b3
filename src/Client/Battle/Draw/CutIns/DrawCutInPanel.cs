/*
 * A banner for a single use: the constructor lays out stripe, edge, picture and name and requests
 * the picture, Play starts the clip, and OnUpdate destroys the object once nothing plays. Play
 * therefore has to follow before the first update. Skip moves a running clip forward when the
 * battle jumps.
 */
namespace Qel.Client.App;

/// <summary>The player's own unit flashes across the screen when its draw begins.</summary>
public sealed class DrawCutInPanel : Element
{
    private const string Clip = "Battle_DrawCutIn_In01";
    /// <summary>
    /// Time between the last slide and the fade, so the clip takes 0.26 + 0.55 + 0.2 = 1.01
    /// seconds.
    /// </summary>
    private const float Stay = 0.55f;

    /// <summary>Over the hand: the middle belongs to the draw.</summary>
    private const float Low = -150;

    private readonly ClipPlayer _animation;

    public DrawCutInPanel(string unit, string imageName)
    {
        Stretch = 0;
        var stripe = new Image(Color.Rgb(0x5B3FA8)) { Width = BannerMotions.BandWidth, Height = 116, Y = Low };
        // 14 higher than the stripe, so 7 show above and below it; it comes first among the
        // children to lie behind the stripe.
        var edge = new Image(Color.Rgb(0xFFD64A)) { Width = BannerMotions.BandWidth, Height = 130, Y = Low };
        var picture = new Image { Width = 300, Height = 300, X = -330, Y = Low + 62, PreserveAspect = true, Enabled = false };
        var name = new Label(unit)
        {
            Font = new(Typefaces.Heading, 60) { Outline = 10, OutlineColor = Color.Rgb(0x3A2154) },
            Alignment = Anchor.MiddleLeft, X = 130, Y = Low, Width = 560, Height = 90,
        };
        Children = [edge, stripe, picture, name];
        SpriteManager.GetCardWhole(imageName, MstCardTypeEnum.UNIT, picture.Reveal);
        // Edge and stripe slide in from opposite sides. The name is given to the finished
        // sequence, and Play and Skip find the clip by it.
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(
                    Motions.SlideIn(x: BannerMotions.BandWidth, seconds: 0.16f).On(edge),
                    Motions.SlideIn(x: -BannerMotions.BandWidth, seconds: 0.16f).On(stripe),
                    Motions.SlideIn(x: -700, seconds: 0.24f).On(picture),
                    Motions.SlideIn(x: 900, seconds: 0.26f).On(name))
                    .Then(Motions.FadeOut(0.2f).Delay(Stay)) with { Name = Clip },
            ],
        });
    }

    public void Play() => _animation.Play(Clip);

    /// <summary>The battle has jumped by so many seconds.</summary>
    public void Skip(float seconds)
    {
        // A clip that is missing or has ended is left alone; one at 0.3 that skips 0.4 goes on at
        // 0.7.
        if (_animation[Clip] is { IsPlaying: true } state)
            state.Time += seconds;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Whoever keeps a reference has to check that the panel is alive, as it goes without
        // notice.
        if (!_animation.IsPlaying)
            SceneObject.Destroy();
    }
}

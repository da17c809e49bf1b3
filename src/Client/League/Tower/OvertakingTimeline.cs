/*
 * Builds the sign and a timeline that shows it for about two seconds. The element starts hidden,
 * and Make gives a player that is bound to this very element and its parts and waits to be played.
 * The rays turn by their own ClipPlayer, apart from that timeline, which only fades them in.
 */
namespace Qel.Client.App;

/// <summary>The player has overtaken somebody: a sign comes down in rays of light.</summary>
internal sealed class OvertakingTimeline : QelElement
{
    private const double End = 2;

    private readonly Image _rays = new(Art.ShopRays) { Width = 250, Height = 250, With = [new ClipPlayer { Clips = [Motions.Spin(8)] }] };
    private readonly Panel _sign;

    public OvertakingTimeline()
    {
        (Width, Height, IsShown) = (250, 110, false);
        _sign = new Panel
        {
            Stretch = 0,
            Children =
            [
                new Row
                {
                    Anchor = Anchor.UpperCenter, Gap = 8, Align = Align.Center,
                    Children = [MakeSign(Art.IconStar, 40), MakeSign(Art.IconCrown, 58), MakeSign(Art.IconStar, 40)],
                },
                new Words("おいぬいた！")
                {
                    Anchor = Anchor.LowerCenter, Width = 250, Height = 60,
                    Font = Fonts.Display, Fit = (20, 44), Alignment = Anchor.MiddleCenter,
                },
            ],
        };
        Children = [_rays, _sign];
    }

    private static Image MakeSign(Sprite icon, float size) => new(icon) { Width = size, Height = size };

    /// <summary>
    /// The sign drops in during the first 0.45 seconds and begins to vanish at 2 - 0.2 = 1.8. That
    /// takes 0.15, so it is gone at 1.95, just when the Show track ends too. Both follow End if it
    /// changes.
    /// </summary>
    public TimelinePlayer Make() => new()
    {
        Name = "Overtaking", PlaysWhenActivated = false,
        Timeline = new()
        {
            LeastDuration = End,
            Tracks =
            [
                Tracks.Show("Sign", this, 0, End - 0.05),
                Tracks.Move("Rays", _rays, 0, Motions.FadeIn(0.3f)),
                new AnimationTrack
                {
                    Name = "Words", Target = _sign,
                    Clips = [new AnimationClip(0, Motions.Drop(90, 0.45f)), new AnimationClip(End - 0.2, Motions.Vanish(0.15f))],
                },
            ],
        },
    };
}

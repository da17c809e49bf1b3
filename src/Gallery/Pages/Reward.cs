/*
 * Shows a gift that drops, shakes and gives way to a star, a burst of paper and three coins that
 * fly to a counter. The constructor makes the pictures, the emitter and the slider, then passes
 * the moving ones to Opening, which returns the timeline for a looping TimelinePlayer. From then
 * on OnUpdate ties the two together: the player moves the slider, unless the slider is held and
 * moves the player.
 */
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>A gift opens: a timeline with motions and particles. The slider shows its time, and dragging it moves there.</summary>
internal sealed class Reward : Element
{
    private readonly TimelinePlayer _player;
    private readonly Slider _time;

    public Reward()
    {
        (Width, Height) = (536, 300);
        var gift = new Image(Art.IconGift) { Width = 130, Height = 130, Y = 10 };
        var star = new Image(Art.IconStar) { Width = 150, Height = 150, Y = 20 };
        // (i - 1) * 90 spreads the three about the middle: X is -90, 0 and 90.
        var coins = Enumerable.Range(0, 3)
            .Select(i => new Image(Art.IconCoin) { Width = 60, Height = 60, X = (i - 1) * 90, Y = 10 }).ToArray();
        var counter = new Image(Art.IconCoin) { Width = 70, Height = 70, X = -14, Y = -14, Anchor = Anchor.UpperRight };
        // One burst of 36 at time 0, without a loop. Duration is the same 2 seconds as the control
        // clip in Opening that plays it, so change both together.
        var burst = new Emitter
        {
            Pictures = [Assets.GetSprite("3D/Effect/Pictures", "Paper")],
            Colors = Gradient.Of(Color.Rgb(0xFF5A64), Color.Rgb(0xFFC42E), Color.Rgb(0x84D84A), Color.Rgb(0x5CC3FF)),
            Bursts = [new(0, 36)], Loops = false, Duration = 2, Source = Sources.Circle(30), Speed = (180, 460), Drag = 2.5f, Gravity = 300,
            Lifetime = (0.8f, 1.4f), Size = (16, 34), Turn = (0, 360), Spin = (-400, 400),
        };

        Children =
        [
            new Image(Art.Cloth) { Stretch = new Border(0, 56, 0, 0), Children = [star, gift, .. coins, counter] },
            new Image(Art.Groove)
            {
                Width = 500, Height = 28, Anchor = Anchor.LowerCenter, Y = 6,
                Children =
                [
                    _time = new Slider
                    {
                        Stretch = new Border(14, 4),
                        With = [new HitArea()],
                        Fill = new Image(Art.GaugeGold),
                        Handle = new Image(Art.Pebble) { Width = 40, Height = 44, IsTarget = true },
                    },
                ],
            },
        ];
        // The emitter joins by its scene object and not through Children, which holds the pictures
        // and the slider.
        burst.SceneObject.SetParent(SceneObject);
        burst.Transform.LocalPosition = new(0, 40, 0);
        _player = SceneObject.Add(new TimelinePlayer { EndMode = EndMode.Loop, Timeline = Opening(gift, star, coins, counter, burst) });
    }

    protected override void OnUpdate()
    {
        // Speed 0 keeps the player from running on under the finger; on release it goes on from
        // the chosen time. With a Duration of 4.2, a Part of 0.5 sets 2.1 seconds, while the star
        // is shown. The division below needs a Duration above zero, which the clips and
        // LeastDuration provide.
        var isHeld = _time.State == ControlState.Pressed;
        _player.Speed = isHeld ? 0 : 1;
        if (isHeld)
            _player.Time = _time.Part * _player.Duration;
        else
            _time.Part = (float)(_player.Time / _player.Duration);
    }

    /// <summary>
    /// The clips are tuned to meet. The gift's last motion ends at 1.0 + 0.3 = 1.3, just when the
    /// gift goes and star and burst begin; the star vanishes from 2.5 to 2.8, the end of its
    /// activation. Coin i appears at 2.6 + 0.1i and goes 0.9 later, at 3.5, 3.6 and 3.7, which are
    /// the starts of the counter's three hops. Move one time and its partners must move too.
    /// </summary>
    private static Timeline Opening(Image gift, Image star, Image[] coins, Image counter, Emitter burst) => new()
    {
        LeastDuration = 4.2,
        Tracks =
        [
            new ActivationTrack { Target = gift, Clips = [new() { Duration = 1.3 }] },
            new AnimationTrack
            {
                Target = gift,
                Clips =
                [
                    new AnimationClip(0, Motions.Drop(220, 0.45f)),
                    new AnimationClip(0.7, Motions.Shake(8, 0.3f)),
                    new AnimationClip(1.0, Motions.Scale(1, 1.25f, 0.3f)),
                ],
            },
            new ActivationTrack { Target = star, Clips = [new() { Start = 1.3, Duration = 1.5 }] },
            new AnimationTrack
            {
                Target = star,
                Clips =
                [
                    new AnimationClip(1.3, Motions.Together(Motions.Grow(0.35f), Motions.Swing(10, 1.2f))),
                    new AnimationClip(2.5, Motions.Vanish(0.3f)),
                ],
            },
            new ControlTrack { Clips = [new ControlClip { Start = 1.3, Duration = 2, Source = burst.SceneObject }] },
            .. coins.Select((coin, i) => new ActivationTrack { Target = coin, Clips = [new() { Start = 2.6 + i * 0.1, Duration = 0.9 }] }),
            .. coins.Select((coin, i) => new AnimationTrack
            {
                Target = coin,
                Clips =
                [
                    new AnimationClip(2.6 + i * 0.1, Motions.Grow(0.3f)),
                    new AnimationClip(2.95 + i * 0.1, Motions.FlyTo(counter)),
                ],
            }),
            new AnimationTrack
            {
                Target = counter,
                Clips =
                [
                    new AnimationClip(3.5, Motions.Hop()), new AnimationClip(3.6, Motions.Hop()),
                    new AnimationClip(3.7, Motions.Hop()),
                ],
            },
        ],
    };
}

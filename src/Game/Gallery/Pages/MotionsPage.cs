/*
 * Puts a grid of moving icons beside two larger examples, Animated and Reward, on a single canvas.
 * Each entry of the table pairs a picture with a clip, and MakeGrid turns it into a frame with a
 * moving image. The clips are made once and serve every later build of the page.
 */
using System.Numerics;
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Everything that moves on a screen: the shared motions, animators at work, and a timeline with its time.</summary>
internal static class MotionsPage
{
    /// <summary>
    /// Seconds of rest that Again puts after a motion: one of 0.4 seconds comes back every 1.3
    /// seconds.
    /// </summary>
    private const float Pause = 0.9f;

    /// <summary>
    /// The first twelve are motions that end, so Again makes them loop. The last six are played as
    /// they come.
    /// </summary>
    private static readonly (Sprite Picture, Clip Motion)[] _motions =
    [
        (Art.IconHeart, Again(Motions.Pop())),
        (Art.IconStar, Again(Motions.Grow())),
        (Art.IconGift, Again(Motions.Drop())),
        (Art.IconCoin, Again(Motions.Hop())),
        (Art.IconRoom, Again(Motions.SlideIn(x: -40))),
        (Art.IconDeck, Again(Motions.SlideIn(y: 40))),
        (Art.IconCrystal, Again(Motions.Shrink())),
        (Art.IconDew, Again(Motions.Vanish())),
        (Art.IconLock, Again(Motions.Shake())),
        (Art.IconLive, Again(Motions.FadeIn(0.4f))),
        (Art.IconReplay, Again(Motions.FadeOut(0.4f))),
        (Art.IconMushroom, Again(Motions.Press().Then(Motions.Release()))),
        (Art.IconCrown, Motions.Float()),
        (Art.IconTicket, Motions.Swing()),
        (Art.IconGear, Motions.Spin(4)),
        (Art.IconDrop, Motions.Pulse()),
        (Art.IconMission, Motions.Invite(seconds: 2)),
        (Art.IconChat, Motions.Together(Motions.Float(3, 1.6f), Motions.Swing(8, 1.6f))),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var canvas = new Canvas
        {
            Name = "Motions",
            With = [new CanvasScaler()],
            Children =
            [
                new Image(Color.Rgb(0x2F9C8E)) { Stretch = 0 },
                new Image(Art.Window)
                {
                    X = 28, Anchor = Anchor.MiddleLeft, Width = 660, Height = 640,
                    Children = [MakeGrid()],
                },
                new Animated { X = -28, Y = 150, Anchor = Anchor.MiddleRight },
                new Reward { X = -28, Y = -172, Anchor = Anchor.MiddleRight },
            ],
        };
        yield return canvas.SceneObject;
    }

    /// <summary>Plays it over and over with a rest between.</summary>
    private static Clip Again(Clip motion) =>
        motion.Then(Motions.Still with { Length = Pause }) with { Wrap = WrapMode.Loop };

    /// <summary>
    /// The 18 entries fill three rows of six. They take 6 × 92 + 5 × 10 = 602 of the 604 units that
    /// the window leaves in width, and 544 of 584 in height, so a fourth row needs smaller cells.
    /// </summary>
    private static Grid MakeGrid() => new()
    {
        Stretch = 28, Columns = 6, CellSize = new Vector2(92, 172), Spacing = new Vector2(10, 14), Align = Anchor.MiddleCenter,
        Children = [.. _motions.Select(entry => new Image(Art.Hollow) { Children = [MakeMoving(entry.Picture, entry.Motion)] })],
    };

    /// <summary>
    /// The clip moves only the picture, while the hollow frame around it stays. The player starts
    /// by itself, as nothing here calls Play.
    /// </summary>
    private static Image MakeMoving(Sprite picture, Clip motion) => new(picture)
    {
        Width = 64, Height = 64, With = [new ClipPlayer { Clips = [motion] }],
    };
}

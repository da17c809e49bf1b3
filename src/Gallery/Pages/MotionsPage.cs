/*
 * Lays out a canvas with a grid of small pictures, each repeating one motion above its name, and
 * an Animated and a Reward to the right. The entries of _motions become cells through MakeGrid and
 * MakeCell. Those up to "Press, Release" are made to loop by Again; the ones from Float on are
 * handed over as they come.
 */
using System.Numerics;
using Qel.Client;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Everything that moves on a screen: the shared motions, animators at work, and a timeline with its time.</summary>
internal static class MotionsPage
{
    /// <summary>
    /// Length of the still clip that Again appends. It lies inside the loop, so without it the next
    /// run would follow at once.
    /// </summary>
    private const float Pause = 0.9f;

    private static readonly Font _name = Fonts.Caption with { Size = 17, Color = Inks.Ink };

    private static readonly (string Name, Sprite Picture, Clip Motion)[] _motions =
    [
        ("Pop", Art.IconHeart, Again(Motions.Pop())),
        ("Grow", Art.IconStar, Again(Motions.Grow())),
        ("Drop", Art.IconGift, Again(Motions.Drop())),
        ("Hop", Art.IconCoin, Again(Motions.Hop())),
        ("SlideIn", Art.IconRoom, Again(Motions.SlideIn(x: -40))),
        ("SlideIn", Art.IconDeck, Again(Motions.SlideIn(y: 40))),
        ("Shrink", Art.IconCrystal, Again(Motions.Shrink())),
        ("Vanish", Art.IconGift, Again(Motions.Vanish())),
        ("Shake", Art.IconLock, Again(Motions.Shake())),
        ("FadeIn", Art.IconLive, Again(Motions.FadeIn(0.4f))),
        ("FadeOut", Art.IconReplay, Again(Motions.FadeOut(0.4f))),
        ("Press, Release", Art.IconMushroom, Again(Motions.Press().Then(Motions.Release()))),
        ("Float", Art.IconCrown, Motions.Float()),
        ("Swing", Art.IconTicket, Motions.Swing()),
        ("Spin", Art.IconGear, Motions.Spin(4)),
        ("Pulse", Art.IconDrop, Motions.Pulse()),
        ("Invite", Art.IconMission, Motions.Invite(seconds: 2)),
        ("Together", Art.IconChat, Motions.Together(Motions.Float(3, 1.6f), Motions.Swing(8, 1.6f))),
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
    /// The window's 660 by 640 less 28 on each side leaves 604 by 584. Six columns take 6 * 92 + 5
    /// * 8 = 592, and the 18 motions make three rows of 3 * 172 + 2 * 16 = 548. A 19th would begin
    /// a fourth row, 736 in all, which no longer fits.
    /// </summary>
    private static Grid MakeGrid() => new()
    {
        Stretch = 28, Columns = 6, CellSize = new Vector2(92, 172), Spacing = new Vector2(8, 16), Align = Anchor.MiddleCenter,
        Children = [.. _motions.Select(entry => MakeCell(entry.Name, entry.Picture, entry.Motion))],
    };

    /// <summary>
    /// The player sits on the picture alone, so the frame and the name keep still. The label is as
    /// wide as a cell and wraps, which keeps a long name out of the next cell.
    /// </summary>
    private static Image MakeCell(string name, Sprite picture, Clip motion) => new(Art.Hollow)
    {
        Children =
        [
            new Image(picture) { Width = 64, Height = 64, Y = 16, With = [new ClipPlayer { Clips = [motion] }] },
            new Label(name)
            {
                Font = _name, Width = 92, Y = 14, Anchor = Anchor.LowerCenter,
                Alignment = Anchor.MiddleCenter, Wraps = true,
            },
        ],
    };
}

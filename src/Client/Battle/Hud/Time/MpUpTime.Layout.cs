/*
 * Lays out the two plates that announce faster MP: a blue one saying that MP now builds up faster
 * and what comes right now, and a gold one for the seconds left. Both sit in the same element and
 * each has its own clip, which drops it in and keeps the other hidden. The clips are found by
 * name, and the element stays hidden until it is needed.
 */
namespace Qel.Client.App;

public sealed partial class MpUpTime
{
    private readonly Label _topNumText = Number(42);
    private readonly Label _centerTextNumText = Number(42);
    private readonly Label _bottomTextNumText = Number(34);
    private readonly ClipPlayer _animation;

    public MpUpTime()
    {
        (Anchor, Y) = (Anchor.UpperCenter, Position.Y);
        // The texts read "MP builds up faster!" and "right now", each followed by its number.
        var mp = Plate(
            Art.NamePlateBlue, Picture(Art.IconDrop, 46),
            Pair(Meaning("MPが はやく たまる！"), _centerTextNumText), Pair(Meaning("いますぐ"), _bottomTextNumText));
        // Here the number stands first, because the text after it means "seconds left!".
        var time = Plate(Art.NamePlateGold, Picture(Art.IconClock, 44), Pair(_topNumText, Meaning("秒 のこり！")));
        Children = [mp, time];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Alone(mp, time, BannerMotions.Drop(2.2f)) with { Name = "Battle_MPUPTime_MP" },
                Alone(time, mp, BannerMotions.Drop(1.9f)) with { Name = "Battle_MPUPTime_Time" },
            ],
        });
        IsShown = false;
    }

    /// <summary>The numbers, and beside them what they mean: low enough to leave the tower behind it its gauge.</summary>
    private static Row Plate(Sprite cloth, params IReadOnlyList<Element> parts) => new()
    {
        Back = cloth, Padding = new Border(24, 4, 24, 6), Height = 58, Gap = 16, Pack = Align.Center, Align = Align.Center,
        Children = parts,
    };

    private static Row Pair(Label first, Label second) => new() { Gap = 8, Align = Align.Center, Children = [first, second] };

    private static Words Meaning(string text) => new(text) { Font = Fonts.Label };

    /// <summary>
    /// The outline grows with the size, a tenth of it: 42 gets 4.2 and 34 gets 3.4, so both look
    /// equally bold.
    /// </summary>
    private static Label Number(float size) => new()
    {
        Font = Fonts.Display with { Size = size, Outline = size / 10 }, Alignment = Anchor.MiddleCenter,
    };

    private static Image Picture(Sprite sprite, float size) => new(sprite) { Width = size, Height = size };

    /// <summary>
    /// Hiding the other plate is part of the clip itself, so changing clips also changes plates and
    /// no separate switch is needed.
    /// </summary>
    private static Clip Alone(Element shown, Element hidden, Clip clip) =>
        Motions.Together(clip.On(shown), Motions.Hidden.On(hidden));
}

using Qel.Engine;

namespace Qel.Client.App;

public sealed partial class MpUpTime
{
    private readonly Label _topNumText = Number(64);
    private readonly Label _centerTextNumText = Number(84);
    private readonly Label _bottomTextNumText = Number(64);
    private readonly ClipPlayer _animation;

    public MpUpTime()
    {
        Y = 60;
        var mp = Band(Art.BannerBlue, [Picture(Art.IconDrop, 96), _centerTextNumText, Picture(Art.IconPlus, 44), Picture(Art.IconDrop, 64), _bottomTextNumText]);
        var time = Band(Art.BannerGold, [Picture(Art.IconClock, 84), _topNumText]);
        Children = [mp, time];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Alone(mp, time, BannerMotions.Pass(2.2f)) with { Name = "Battle_MPUPTime_MP" },
                Alone(time, mp, BannerMotions.Pass(1.9f)) with { Name = "Battle_MPUPTime_Time" },
            ],
        });
        SceneObject.SetActive(false);
    }

    private static Row Band(Sprite cloth, IReadOnlyList<Element> parts) => new()
    {
        Back = cloth, Width = 1400, Height = 120, Gap = 14, Pack = Align.Center, Align = Align.Center, Children = parts,
    };

    private static Label Number(float size) => new()
    {
        Font = Fonts.Display with { Size = size, Outline = size / 10 }, Alignment = Anchor.MiddleCenter, Wraps = false, IsTarget = false,
    };

    private static Image Picture(Sprite sprite, float size) => new(sprite) { Width = size, Height = size, IsTarget = false };

    private static Clip Alone(Element shown, Element hidden, Clip clip) =>
        Motions.Together(clip.On(shown), Motions.Hidden.On(hidden));
}

/*
 * Makes two kinds of news pictures by name: framed banners, painted here, and small signs that are
 * borrowed from the shop and the interface. MakeBanner and MakeIcon each look into their own table
 * and return null for a name that is not in it. Paint puts the league's icon on the scene first,
 * so that the friends stand in front of it.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>Pictures of what the server has to tell: large ones to look at, and small signs.</summary>
internal static class NewsPictures
{
    private const float Wide = 640;
    private const float Tall = 320;

    /// <summary>Who celebrates, from the left, and under which sky.</summary>
    private static readonly Dictionary<string, (SKColor Sky, string[] Friends)> _banners = new()
    {
        ["News_Season"] = (Tint.Sky, ["StrawberryQueen", "MushroomKnight", "FrogPrince"]),
    };

    /// <summary>
    /// Inside this class the bare name Icons means the list below, so the interface's icons need
    /// their longer name.
    /// </summary>
    private static readonly Dictionary<string, Picture> _icons = new()
    {
        ["News_Gold"] = ShopPieces.ShopGold02, ["News_Event"] = Interface.Icons.IconGift, ["News_Mission"] = Interface.Icons.IconMission,
    };

    public static IReadOnlyList<string> Banners { get; } = [.. _banners.Keys];

    public static IReadOnlyList<string> Icons { get; } = [.. _icons.Keys];

    public static SpriteSheet? MakeBanner(string name) => _banners.TryGetValue(name, out var banner)
        ? Sheet.Pack(
            name,
            [(name, new Picture(Wide, Tall, canvas => Paint(canvas, banner.Sky, banner.Friends)) { IsFramed = true, Density = 1.5f })],
            hasMipmaps: true)
        : null;

    public static SpriteSheet? MakeIcon(string name) => _icons.TryGetValue(name, out var icon) ? Sheet.Pack(name, [(name, icon)]) : null;

    private static void Paint(SKCanvas canvas, SKColor sky, string[] friends)
    {
        Scene.Paint(canvas, SKRect.Create(Wide, Tall), sky.Light(0.15f));
        Interface.Icons.IconLeague.Put(canvas, Wide / 2, 104, 210);
        // Three friends stand 213.3 apart but are 224 wide, so neighbours overlap by about 11.
        // Whole division picks the middle one, 3 / 2 = 1, who stands 18 lower than the others.
        var step = Wide / friends.Length;
        for (var i = 0; i < friends.Length; i++)
        {
            if (Photos.OfFigure(friends[i]) is { } friend)
            {
                canvas.DrawImage(
                    friend,
                    SKRect.Create(step * (i + 0.5f) - 112, i == friends.Length / 2 ? 88 : 70, 224, 224),
                    Photos.Smooth);
            }
        }
    }
}

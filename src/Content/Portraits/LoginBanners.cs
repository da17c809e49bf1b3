/*
 * Paints the wide framed banners listed in _banners, one sprite sheet to a name. Make looks the
 * name up and gives Sheet.Pack a picture whose callback runs Paint; an unknown name gives null.
 * Paint lays scene, pennants, friends and gifts over one another in that order, cut to a round
 * frame that is inked last.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>Friends who bring the gifts of an event.</summary>
internal static class LoginBanners
{
    private const float Wide = 1000;
    private const float Tall = 200;

    private static readonly Dictionary<string, (SKColor Sky, string[] Friends)> _banners = new()
    {
        ["Login_Festival"] = (Tint.Rose, ["BannerLamb", "MoonRabbit", "FrogPrince", "StrawberryQueen", "BambooPanda"]),
    };

    private static readonly Picture[] _gifts =
    [
        Icons.IconGift, Icons.IconGoldKey, Icons.IconCrystal, Icons.IconCraftR, Icons.IconTicket, Icons.IconCoin,
    ];

    /// <summary>
    /// Static fields are set from top to bottom, so this has to stay below _banners.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. _banners.Keys];

    public static SpriteSheet? Make(string name) => _banners.TryGetValue(name, out var banner)
        ? Sheet.Pack(
            name,
            [(name, new Picture(Wide, Tall, canvas => Paint(canvas, banner.Sky, banner.Friends)) { IsFramed = true, Density = 1.5f })],
            hasMipmaps: true)
        : null;

    private static void Paint(SKCanvas canvas, SKColor sky, string[] friends)
    {
        using var frame = Brush.Round(3, 3, Wide - 6, Tall - 6, 18);
        canvas.Save();
        canvas.ClipPath(frame, antialias: true);
        Scene.Paint(canvas, SKRect.Create(Wide, Tall), sky.Light(0.2f));
        PaintPennants(canvas);
        // Five friends get 200 each: the first is drawn from -10 to 190, with its gift at 174.
        // Gifts go by the same index, so a banner can have no more friends than _gifts has
        // entries.
        var step = Wide / friends.Length;
        for (var i = 0; i < friends.Length; i++)
        {
            if (Photos.OfFigure(friends[i]) is { } friend)
                canvas.DrawImage(friend, SKRect.Create(step * (i + 0.5f) - 110, i % 2 == 0 ? 16 : 2, 200, 200), Photos.Smooth);
            _gifts[i].Put(canvas, step * (i + 0.5f) + 74, 158, 54);
        }

        canvas.Restore();
        Brush.Stroke(canvas, frame, Tint.Ink, Strokes.Ink);
    }

    /// <summary>A line of little flags, as at every feast.</summary>
    private static void PaintPennants(SKCanvas canvas)
    {
        SKColor[] colors = [Tint.Gold, Tint.Sky, Tint.Leaf, Tint.Berry, Tint.White, Tint.Grape];
        for (var x = 0; x < Wide; x += 250)
            canvas.Draw($"M{x},4 Q{x + 125},44 {x + 250},4", Tint.Ink, 3);
        for (var i = 0; i < 28; i++)
        {
            // The flags follow the string above, whose bows are 250 wide with the control point 40
            // below the ends: y = 4 + 80 * part * (1 - part). For i = 3, x is 120, part 0.48 and y
            // about 24.
            var (x, part) = (i * 36 + 12f, (i * 36 + 12f) % 250 / 250);
            canvas.Part($"M{x - 11},{4 + 80 * part * (1 - part)} l22,0 l-11,24 Z", colors[i % colors.Length], 2.6f);
        }
    }
}

/*
 * Paints the shop's pictures in three kinds: banners with a friend and goods, square posters with
 * a chest, and backdrops for a window. Make serves the first two by name and Backdrop the third;
 * both return null for a name they do not know, and both go through Pack, which sets frame and
 * density. Scatter strews paper over all three from a seed taken from the entry itself, so that a
 * picture comes out the same each time.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>Pictures of what the shop offers: who and what is in it, in its own light.</summary>
internal static class ShopBanners
{
    private const float Wide = 376;
    private const float Tall = 137;

    /// <summary>The side of a poster, on which there is only the chest.</summary>
    private const float Poster = 250;

    private static readonly Dictionary<string, Banner> _banners = new()
    {
        // Passes
        ["Shop_Product04_0001"] = new(Tint.Sky, "BannerLamb", Icons.IconGift, Icons.IconGoldKey),
        ["Shop_Product04_0002"] = new(Tint.Grape, "MoonRabbit", Icons.IconCrown, Icons.IconGoldKey),
        ["Shop_Product04_0003"] = new(Tint.Gold, "SunbeamFox", ShopPieces.ShopGold02, Icons.IconCoin),
        ["Shop_Product04_0004"] = new(Tint.Teal, "CrescentDeer", Icons.IconCraftHr, Icons.IconCraftSr),

        // Crystals with gifts
        ["Shop_Product07_0001"] = new(Tint.Leaf, "MushroomKnight", Chest("01"), Icons.IconCrystal),
        ["Shop_Product07_0002"] = new(Tint.Sky, "FrogPrince", Chest("02"), Icons.IconCrystal),
        ["Shop_Product07_0003"] = new(Tint.Berry, "StrawberryQueen", Chest("03"), Icons.IconMushroom),
        ["Shop_Product07_0004"] = new(Tint.Orange, "BambooPanda", Icons.IconStone, Icons.IconCoin),

        // Chests in steps
        ["Shop_Product06_0001"] = new(Tint.Rose, "JesterKing", Chest("03"), Icons.IconStar),
        ["Shop_Product06_0002"] = new(Tint.Moss, "CaptainOwl", Chest("02"), Icons.IconStar),

        // Sets, whose things the shop puts in front itself, and what a new league brings
        ["Shop_Product02_0001"] = new(Tint.Gold, "LuckyElephant"),
        ["Shop_Product02_0002"] = new(Tint.Sky, "SlipperSquirrel"),
        ["Shop_Product02_0003"] = new(Tint.Grape, "PenguinPrincess", Chest("03"), Icons.IconCrown),
    };

    /// <summary>
    /// The chest's name needs at least two characters, because PaintPoster takes its seed from the
    /// second.
    /// </summary>
    private static readonly Dictionary<string, (SKColor Sky, string Chest)> _posters = new()
    {
        ["Shop_Product05_0001"] = (Tint.Rose, "07"),
        ["Shop_Product05_0002"] = (Tint.Teal, "07"),
        ["Shop_Product05_0003"] = (Tint.Blue, "04"),
    };

    private static readonly Dictionary<string, SKColor> _backdrops = new()
    {
        ["Shop_InfoBG_0001"] = Tint.Leaf, ["Shop_InfoBG_0002"] = Tint.Grape, ["Shop_InfoBG_0003"] = Tint.Rose,
    };

    /// <summary>
    /// Backdrops are not in here, since Make does not know them: their names belong to Backdrop.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. _banners.Keys, .. _posters.Keys];

    public static IReadOnlyList<string> Backdrops { get; } = [.. _backdrops.Keys];

    public static SpriteSheet? Make(string name) =>
        _banners.TryGetValue(name, out var banner) ? Pack(name, Wide, Tall, banner.Paint)
        : _posters.TryGetValue(name, out var poster) ? Pack(name, Poster, Poster, canvas => PaintPoster(canvas, poster.Sky, poster.Chest))
        : null;

    /// <summary>Stands behind a window that shows an offer closely.</summary>
    public static SpriteSheet? Backdrop(string name) => _backdrops.TryGetValue(name, out var sky)
        ? Pack(name, 640, 360, canvas =>
        {
            Scene.Paint(canvas, SKRect.Create(640, 360), sky.Light(0.2f));
            // The last character of the name is the seed, '1' counting as 49, so the three
            // backdrops get different scraps. Their middles stay in the upper 300 of 360.
            Scatter(canvas, new Random(name[^1]), 640, 300);
        })
        : null;

    private static SpriteSheet Pack(string name, float width, float height, Action<SKCanvas> paint) =>
        Sheet.Pack(name, [(name, new Picture(width, height, paint) { IsFramed = true, Density = 1.5f })], hasMipmaps: true);

    /// <summary>
    /// The photograph is asked for when the picture is painted. Without one the picture stays
    /// empty, and the banner or poster still gets made. 128 is only the chest's own measure; Put is
    /// given the size to show.
    /// </summary>
    private static Picture Chest(string kind) => new(128, 128, canvas =>
    {
        if (Photos.OfChest(kind) is { } photo)
            canvas.DrawImage(photo, SKRect.Create(128, 128), Photos.Smooth);
    });

    /// <summary>
    /// Painted from back to front: dark ground, rays, scraps, shadow, chest.
    /// </summary>
    private static void PaintPoster(SKCanvas canvas, SKColor sky, string chest)
    {
        canvas.DrawColor(sky.Mix(Tint.Night, 0.35f));
        using (var rays = Brush.Star(Poster / 2, 116, 260, 40, 12))
            Brush.Fill(canvas, rays, sky.Light(0.4f).Alpha(0.7f));
        // The red of the sky is part of the seed, so that posters with the same chest, such as the
        // two with "07", need not have the same scraps.
        Scatter(canvas, new Random(chest[1] + sky.Red), Poster, Poster);
        using (var ground = Brush.Oval(Poster / 2, 214, 100, 18))
            Brush.Fill(canvas, ground, Tint.Shadow);
        Chest(chest).Put(canvas, Poster / 2, 130, 214);
    }

    /// <summary>Scraps of paper, as at a feast.</summary>
    private static void Scatter(SKCanvas canvas, Random random, float width, float height)
    {
        // The 24 scraps go through the six colours in turn, four of each.
        SKColor[] colors = [Tint.Gold, Tint.Sky, Tint.Leaf, Tint.Berry, Tint.White, Tint.Grape];
        for (var i = 0; i < 24; i++)
        {
            canvas.Save();
            // The random numbers are used in a fixed order, across, down, turn; another order
            // would change every picture with scraps. Half a turn is enough, as a scrap looks the
            // same upside down.
            canvas.Translate(width * random.NextSingle(), height * random.NextSingle());
            canvas.RotateDegrees(180 * random.NextSingle());
            using var scrap = Brush.Round(-5, -3, 10, 6, 1.5f);
            Brush.Fill(canvas, scrap, colors[i % colors.Length].Alpha(0.85f));
            canvas.Restore();
        }
    }

    /// <summary>A friend on the left holds up what one gets.</summary>
    private sealed record Banner(SKColor Sky, string Friend, Picture? Thing = null, Picture? Gift = null)
    {
        /// <summary>
        /// Uses the measures of the banner, so it fits only a picture of Wide by Tall. Without a
        /// photograph the friend is left out, and without Thing or Gift its place stays free, as in
        /// the two sets that name neither.
        /// </summary>
        public void Paint(SKCanvas canvas)
        {
            Scene.Paint(canvas, SKRect.Create(Wide, Tall), Sky.Light(0.15f));
            // Scraps keep to the upper 70 of 137. Their seed comes from the length of the friend's
            // name and the green of the sky, so changing either strews them anew.
            Scatter(canvas, new Random(Friend.Length + Sky.Green), Wide, 70);
            // The photograph reaches from -8 to 148, so its lowest 11 are cut off by the edge of
            // the banner.
            if (Photos.OfFigure(Friend) is { } photo)
                canvas.DrawImage(photo, SKRect.Create(0, -8, 156, 156), Photos.Smooth);
            Thing?.Put(canvas, 214, 84, 104);
            Gift?.Put(canvas, 296, 100, 52);
        }
    }
}

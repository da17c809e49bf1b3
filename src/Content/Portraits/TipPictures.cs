/*
 * Paints the loading tips, each a small scene of figure photos on a rounded page, and packs each
 * into a sheet of its own. Make finds the scene's painter in _all by name, and Frame draws the
 * page and clips to it before the painter runs. Painters work from back to front, so the order of
 * their calls decides who covers whom.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>Pictures to look at while the game loads. They say something without words.</summary>
internal static class TipPictures
{
    /// <summary>
    /// A shield keeps a foe from the tower, and archers stand behind it. Beginners see only tips with this picture.
    /// </summary>
    public const string Guard = "Tips_cmn_00001";

    /// <summary>A line from a friend to a foe makes a special move.</summary>
    public const string Draw = "Tips_cmn_00002";

    /// <summary>The tutorial is over: all friends cheer.</summary>
    public const string Cheer = "Tips_tut_00016";

    /// <summary>
    /// The scenes place things by plain numbers within this width and height, so a new size here
    /// moves the page's edge but not the figures.
    /// </summary>
    private const float Wide = 300;
    private const float Tall = 290;

    /// <summary>
    /// A new tip needs its painter entered here; Names, and through it the recipe for the loading
    /// tips, follows by itself.
    /// </summary>
    private static readonly Dictionary<string, Action<SKCanvas>> _all =
        new() { [Guard] = PaintGuard, [Draw] = PaintLine, [Cheer] = PaintCheer };

    public static IReadOnlyList<string> Names => [.. _all.Keys];

    /// <summary>
    /// Gives null for a name that has no painter.
    /// </summary>
    public static SpriteSheet? Make(string name) => _all.TryGetValue(name, out var paint)
        ? Sheet.Pack(name, [(name, new Picture(Wide, Tall, canvas => Frame(canvas, paint)) { Density = 1.5f })], hasMipmaps: true)
        : null;

    private static void Frame(SKCanvas canvas, Action<SKCanvas> paint)
    {
        using var page = Brush.Round(1.5f, 1.5f, Wide - 3, Tall - 3, Radius.Cell);
        // Drawn before the clip is set, which would otherwise cut the line. The scene then covers
        // whatever part of it lies inside the page.
        Brush.Outline(canvas, page, Tint.Ink, Line.Thin);
        canvas.Save();
        // Scenes may paint past the page and are cut here: the finger in PaintLine runs down to
        // 300, though the page ends at 288.5.
        canvas.ClipPath(page, antialias: true);
        paint(canvas);
        canvas.Restore();
    }

    private static void PaintGuard(SKCanvas canvas)
    {
        Scene.Paint(canvas, SKRect.Create(Wide, Tall), Tint.Leaf.Light(0.35f));
        Put(canvas, "ToyTower", 72, 104, 176);
        Put(canvas, "WolfCub" + Photos.OtherSide, 250, 172, 112);
        Put(canvas, "AcornArcher", 68, 218, 112);
        Put(canvas, "PotlidArmadillo", 158, 196, 146);
    }

    private static void PaintLine(SKCanvas canvas)
    {
        Scene.Paint(canvas, SKRect.Create(Wide, Tall), Tint.Sky.Light(0.2f));
        Put(canvas, "HoneyLancer", 218, 88, 118);
        using (var line = Brush.Svg("M116,178 C160,236 262,214 232,128"))
        {
            // From wide to narrow, because each stroke lies on the one before: gold 10 wide stays
            // in the middle, with 3.5 of white and then 3.5 of ink showing on each side.
            foreach (var (color, width) in new[] { (Tint.Ink, 24f), (Tint.White, 17), (Tint.Gold, 10) })
                Brush.Stroke(canvas, line, color, width);
        }

        using (var star = Brush.Star(233, 126, 25, 12))
            Brush.Solid(canvas, star, Tint.Gold, Line.Bold, 5);
        // Comes after the line, so that the cat hides where it starts, at (116, 178).
        Put(canvas, "StargazerCat", 92, 172, 196);
        // The finger that draws.
        canvas.Part("M222,236 C214,204 232,196 240,214 L250,240 Q290,236 288,270 L284,300 L214,300 L206,268 Q204,252 220,262 Z", Tint.Cream, Line.Normal);
    }

    private static void PaintCheer(SKCanvas canvas)
    {
        Scene.Paint(canvas, SKRect.Create(Wide, Tall), Tint.Rose.Light(0.25f));
        Put(canvas, "MoonRabbit", 76, 142, 150);
        Put(canvas, "FrogPrince", 226, 146, 146);
        Put(canvas, "MushroomKnight", 150, 188, 186);
        Icons.IconCrown.Put(canvas, 150, 50, 74);
        // A fixed seed scatters the scraps alike each time. One more call to random in the loop
        // would move all that follow.
        var random = new Random(3);
        SKColor[] colors = [Tint.Gold, Tint.Sky, Tint.Leaf, Tint.Berry, Tint.White, Tint.Grape];
        for (var i = 0; i < 34; i++)
        {
            canvas.Save();
            canvas.Translate(Wide * random.NextSingle(), 150 * random.NextSingle());
            canvas.RotateDegrees(180 * random.NextSingle());
            using var scrap = Brush.Round(-5, -3, 10, 6, 1.5f);
            Brush.Fill(canvas, scrap, colors[i % colors.Length]);
            canvas.Restore();
        }
    }

    private static void Put(SKCanvas canvas, string figure, float x, float y, float size)
    {
        // The point is the photo's middle: 72, 104 and size 176 give a square from (-16, 16) to
        // (160, 192). Without a photo the figure is left out and the rest of the scene is still
        // painted.
        if (Photos.OfFigure(figure) is { } photo)
            canvas.DrawImage(photo, SKRect.Create(x - size / 2, y - size / 2, size, size), Photos.Smooth);
    }
}

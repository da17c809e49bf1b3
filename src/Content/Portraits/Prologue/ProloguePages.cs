/*
 * Paints the six pages of the prologue, and packs a page either in colour or traced in pencil, as
 * the end of its name asks. Make finds the page's painter in _all by the part of the name before
 * the underscore, and Frame cuts what it paints to an uneven paper edge. The painters set places,
 * sizes and order, while Scenery draws the things themselves. Later things cover earlier ones, so
 * the order of calls in a painter is part of the picture.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;
using static Qel.Content.Portraits.Scenery;

namespace Qel.Content.Portraits;

/// <summary>
/// How the forest's toy theatre lost its colours: six pictures, each in pencil and in colour. They are made before nearly
/// everything else, so they show those who are photographed for the first screens anyway.
/// </summary>
internal static class ProloguePages
{
    private const float Wide = 960;
    private const float Tall = 540;

    /// <summary>
    /// The keys must not contain an underscore, since Make cuts the name at the first one.
    /// </summary>
    private static readonly Dictionary<string, Action<SKCanvas>> _all = new()
    {
        ["01"] = PaintTheatre, ["02"] = PaintPlay, ["03"] = PaintMorning, ["04"] = PaintEmptyPots, ["05"] = PaintCrayon, ["06"] = PaintLine,
    };

    /// <summary>
    /// Two names to a page, "01_Pencil" and "01_Color" for the first, twelve in all. It reads _all,
    /// so it has to be set after it.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. _all.Keys.SelectMany(page => new[] { page + "_Pencil", page + "_Color" })];

    /// <summary>
    /// "01_Pencil" is cut to "01" for the table. Any ending but "_Pencil" gives the coloured page,
    /// and a page that is not in the table gives null.
    /// </summary>
    public static SpriteSheet? Make(string name)
    {
        if (!_all.TryGetValue(name.Split('_')[0], out var paint))
            return null;

        var colored = new Picture(Wide, Tall, canvas => Frame(canvas, paint)) { Density = 1.5f };
        return Sheet.Pack(
            name,
            [(name, name.EndsWith("_Pencil", StringComparison.Ordinal) ? Pencil.Trace(colored) : colored)],
            hasMipmaps: true);
    }

    /// <summary>Nobody draws up to the edges of the paper, and not along a ruler.</summary>
    private static void Frame(SKCanvas canvas, Action<SKCanvas> paint)
    {
        // The edge is built around the middle of the page: reach makes the rectangle with round
        // corners, and sway the unsteadiness. At 0 degrees reach is 1, so the side is met; at 45
        // degrees it is about 1.28, which puts the corner at about 0.91 of half the width and
        // height.
        using var edge = Brush.Make(path =>
        {
            const int Corners = 240;
            for (var i = 0; i < Corners; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
                // Nearly a rectangle, with round corners and an unsteady hand.
                var reach = 1 / MathF.Pow(MathF.Pow(MathF.Abs(cos), 7) + MathF.Pow(MathF.Abs(sin), 7), 1 / 7f);
                // Sway stays between 0.971 and 0.999, so the edge never leaves the page. The waves
                // run 7 and 19 times round, whole numbers, so that the end meets the beginning
                // without a jump.
                var sway = 0.985f + 0.009f * MathF.Sin(i * MathF.Tau * 7 / Corners) + 0.005f * MathF.Sin(i * MathF.Tau * 19 / Corners);
                var place = new SKPoint(Wide / 2 * (1 + cos * reach * sway), Tall / 2 * (1 + sin * reach * sway));
                if (i == 0)
                    path.MoveTo(place);
                else
                    path.LineTo(place);
            }

            path.Close();
        });
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        paint(canvas);
        canvas.Restore();
    }

    /// <summary>
    /// A figure without a photograph is left out, as Stand draws nothing for null.
    /// </summary>
    private static void Friend(SKCanvas canvas, string name, float x, float y, float size) =>
        Stand(canvas, Photos.OfFigure(name), x, y, size);

    private static void PaintTheatre(SKCanvas canvas)
    {
        Forest(canvas, Wide, Tall, Tint.Sky.Light(0.15f));
        Theatre(canvas, 480, 470, 0.98f, isOpen: false);
        Friend(canvas, "MoonRabbit", 170, 500, 170);
        Friend(canvas, "MushroomKnight", 790, 506, -180);
    }

    private static void PaintPlay(SKCanvas canvas)
    {
        Forest(canvas, Wide, Tall, Tint.Cloth.Light(0.35f));
        // The callback paints in the theatre's own measure, from the middle of its foot: x = -92
        // lands at 480 - 92 * 1.28, about 362 on the page. The towers come first, so that the two
        // fighters stand in front of them.
        Theatre(canvas, 480, 556, 1.28f, isOpen: true, () =>
        {
            Stand(canvas, Photos.OfTower("ToyTower", Figures.Portrait.Blue), -92, -62, 130);
            Stand(canvas, Photos.OfTower("ToyTower", Figures.Portrait.Red), 92, -62, -130);
            Friend(canvas, "FrogPrince", -34, -54, 96);
            Friend(canvas, "HoneyLancer", 38, -54, -92);
        });
        // These two are painted after the theatre and in the measure of the page, so they stand
        // before it as onlookers.
        Friend(canvas, "StargazerCat", 96, 530, 190);
        Friend(canvas, "MushroomKnight", 866, 534, -190);
    }

    private static void PaintMorning(SKCanvas canvas)
    {
        Forest(canvas, Wide, Tall, Tint.Orange.Light(0.4f));
        canvas.Ball(540, 92, 42, Tint.Gold);
        Theatre(canvas, 700, 420, 0.62f, isOpen: true);
        Friend(canvas, "FrogPrince", 190, 500, 280);
        Friend(canvas, "MoonRabbit", 410, 516, -250);
        foreach (var (x, y, size) in new[] { (296f, 170f, 92f), (420, 230, 60) })
            Pen.Write(canvas, "?", x, y, size, Tint.White);
    }

    private static void PaintEmptyPots(SKCanvas canvas)
    {
        Forest(canvas, Wide, Tall, Tint.Teal.Light(0.4f));
        foreach (var (x, y, turn, color) in new[]
        {
            (150f, 470f, -78f, Tint.Berry), (260, 400, 8, Tint.Sky), (690, 412, -6, Tint.Leaf),
            (830, 486, 84, Tint.Gold), (770, 396, 4, Tint.Grape),
        })
        {
            // The pot turns about its foot, so -78 and 84 lay it on its side, while the small
            // angles only tilt it.
            EmptyPot(canvas, x, y, turn, color);
        }

        Stand(canvas, StoryPictures.Photo(StoryPictures.Worried), 470, 520, 440);
    }

    private static void PaintCrayon(SKCanvas canvas)
    {
        Forest(canvas, Wide, Tall, Tint.Rose.Light(0.3f));
        // Rays and crayon share the point 620, 210; the rays come first, to shine from behind it.
        using (var rays = Brush.Star(620, 210, 300, 120, 16))
            Brush.Fill(canvas, rays, Tint.White.Alpha(0.6f));
        Crayon(canvas, 620, 210, -32, 1.7f, Tint.Gold);
        Stand(canvas, StoryPictures.Photo(StoryPictures.Pointing), 280, 524, 420);
    }

    /// <summary>All wait for the one who draws; a first line leads into the picture.</summary>
    private static void PaintLine(SKCanvas canvas)
    {
        Forest(canvas, Wide, Tall, Tint.Sky.Light(0.1f));
        Theatre(canvas, 480, 440, 0.86f, isOpen: true);
        foreach (var (name, x, y, size) in new[]
        {
            ("HoneyLancer", 120f, 440f, 170f), ("MoonRabbit", 838, 446, -170),
            ("FrogPrince", 232, 512, 200), ("MushroomKnight", 734, 516, -200),
        })
        {
            Friend(canvas, name, x, y, size);
        }

        // The line begins at y = 548, below the page's 540, so it seems to come in from outside.
        using (var line = Brush.Svg("M300,548 C380,440 640,520 620,380 C606,290 420,280 410,370 C404,430 490,440 500,384"))
        {
            // One path is drawn three times, from wide to narrow, so that each stroke leaves a rim
            // of the one before: 3.5 of ink and 4 of white on either side of 11 of gold. The other
            // way round the ink would hide the rest.
            foreach (var (color, width) in new[] { (Tint.Ink, 26f), (Tint.White, 19), (Tint.Gold, 11) })
                Brush.Stroke(canvas, line, color, width);
        }

        // The star sits over the end of the line at 500, 384 and hides it.
        using var star = Brush.Star(502, 378, 30, 14);
        Brush.Solid(canvas, star, Tint.Gold, Line.Bold);
    }
}

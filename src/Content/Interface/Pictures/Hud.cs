/*
 * Builds the pictures of the battle display, such as card frames, the bar of drops, health bars,
 * name plates, banners and light effects. Each property returns a new Picture made from a size and
 * a callback that paints within that size, so reading a property twice builds two. Families that
 * differ only in colour, height or ornament go through the private methods at the end, and the
 * properties just supply those values. Nothing is stored between calls, but several pictures are
 * sized to fit each other, so their numbers have to change together.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>What frames a battle and follows its units.</summary>
internal static class Hud
{
    /// <summary>
    /// The card pictures share this size and the corner radius Radius.Cell + 1, so that shade,
    /// glow, back and frame cover one another exactly. The peak outlines are written as plain
    /// coordinates around the middle at x = 56 and don't follow a change of this width.
    /// </summary>
    private const float CardWidth = 112;
    private const float CardHeight = 132;

    /// <summary>A card's frame is laid over its picture. It gains a peak with the rarity.</summary>
    public static Picture CardFrameN => CardFrame(Tint.Bronze, 1, "M40,4 L72,4 L72,8 Z");

    public static Picture CardFrameR => CardFrame(Tint.Silver, 2, "M40,4 Q56,-9 72,4 Z");

    public static Picture CardFrameSR => CardFrame(Tint.Gold, 3, "M34,4 L56,-11 L78,4 Z");

    public static Picture CardFrameHR =>
        CardFrame(Tint.Grape.Light(0.15f), 4, "M30,6 L32,-9 L44,-1 L56,-13 L68,-1 L80,-9 L82,6 Z");

    /// <summary>Tower cards have battlements.</summary>
    public static Picture CardFrameTower => CardFrame(
        Tint.Wood, 0, "M4,14 L4,-7 L22,-7 L22,2 L36,2 L36,-7 L76,-7 L76,2 L90,2 L90,-7 L108,-7 L108,14 Z");

    /// <summary>Lies over a card that can't be played yet.</summary>
    public static Picture CardShade => new(CardWidth, CardHeight, canvas =>
    {
        using var path = Brush.Round(0, 0, CardWidth, CardHeight, Radius.Cell + 1);
        Brush.Fill(canvas, path, Tint.Night.Alpha(0.25f));
    });

    /// <summary>Shines around the card that is in hand.</summary>
    public static Picture CardGlow => new(CardWidth, CardHeight, canvas =>
    {
        using var path = Brush.Round(0, 0, CardWidth, CardHeight, Radius.Cell + 1);
        // Both strokes are centred on the card's edge, so the dark one reaches 10 pixels outwards
        // and the gold one 7. That leaves a dark rim of 3 pixels, which needs the wider stroke to
        // come first.
        Brush.Stroke(canvas, path, Tint.Ink, 20);
        Brush.Stroke(canvas, path, Tint.Gold.Light(0.3f), 14);
    });

    /// <summary>The back of a card.</summary>
    public static Picture CardBack => new(CardWidth, CardHeight, canvas =>
    {
        using var path = Brush.Round(0, 0, CardWidth, CardHeight, Radius.Cell + 1);
        Brush.Solid(canvas, path, Tint.Grape, Line.Normal, 5, 0.6f);
        // The margin is 9 at the top and sides but 14 at the bottom, because the body is painted
        // with a depth of 5 there.
        using var inner = Brush.Round(9, 9, CardWidth - 18, CardHeight - 23, 9);
        Brush.Fill(canvas, inner, Tint.Cloth);
        Icons.IconMushroom.Put(canvas, CardWidth / 2, CardHeight / 2 - 4, 64);
    });

    /// <summary>The groove of the drops: ten cells of 56 pixels.</summary>
    public static Picture DropGroove => new(572, 42, canvas =>
    {
        using var path = Brush.Round(0, 0, 572, 42, 17);
        Brush.Outline(canvas, path, Tint.Ink, Line.Normal);
        Brush.Fill(canvas, path, Tint.Night);
        Brush.Edge(canvas, path, 2, 4, Tint.Night.Shade());
        using var posts = Brush.Make(builder =>
        {
            // Ten cells of 56 make 560, which leaves 6 pixels at either end of 572. Each post is 2
            // wide and centred on a cell border: the first covers 61 to 63 around 62 = 6 + 56, the
            // ninth 509 to 511. Starting at 1 and stopping before 10 leaves the two ends without
            // posts.
            for (var i = 1; i < 10; i++)
                builder.AddRect(SKRect.Create(5 + i * 56, 4, 2, 34));
        });
        Brush.Fill(canvas, posts, Tint.Cloth);
    });

    /// <summary>One full cell of it, and that of other players.</summary>
    public static Picture DropCell => Drops(Tint.Sky, Tint.Blue);

    public static Picture DropCellRed => Drops(Tint.Rgb(0xFF8A80), Tint.Red);

    /// <summary>Cells that are about to be spent.</summary>
    public static Picture DropCellGold => Drops(Tint.Gold.Light(0.2f), Tint.Orange);

    /// <summary>Behind the clock.</summary>
    public static Picture ClockPlate => new(196, 66, canvas =>
    {
        using var plate = Brush.Svg("M12,0 L184,0 Q194,0 190,12 L174,54 Q170,64 158,64 L38,64 Q26,64 22,54 L6,12 Q2,0 12,0 Z");
        Brush.Solid(canvas, plate, Tint.Gold, Line.Normal, 5, 0.7f);
        using var inner = Brush.Round(30, 8, 136, 44, 15);
        Brush.Outline(canvas, inner, Tint.Ink, Line.Thin);
        Brush.Fill(canvas, inner, Tint.Night);
        Brush.Edge(canvas, inner, 2, 4, Tint.Night.Shade());
    });

    /// <summary>A player's name in a battle.</summary>
    public static Picture NamePlateBlue => Plate(Tint.Blue);

    public static Picture NamePlateRed => Plate(Tint.Red);

    /// <summary>The same for news.</summary>
    public static Picture NamePlateGold => Plate(Tint.Gold);

    /// <summary>Health over a unit; towers have a larger one.</summary>
    public static Picture HealthGroove => Bar(12, Tint.Ink, Tint.Night);

    public static Picture HealthBlue => Bar(8, null, Tint.Sky);

    public static Picture HealthRed => Bar(8, null, Tint.Rgb(0xFF6B6B));

    /// <summary>Strength of a shield in place of health.</summary>
    public static Picture HealthShield => Bar(8, null, Tint.Silver.Light(0.3f));

    /// <summary>Nothing can harm it.</summary>
    public static Picture HealthBarrier => Bar(8, null, Tint.Gold);

    /// <summary>What a hit has just taken.</summary>
    public static Picture HealthLost => Bar(8, null, Tint.Orange.Light(0.2f));

    public static Picture TowerGroove => Bar(20, Tint.Ink, Tint.Night);

    public static Picture TowerBlue => Bar(15, null, Tint.Sky);

    public static Picture TowerRed => Bar(15, null, Tint.Rgb(0xFF6B6B));

    /// <summary>Time runs around it. Takes any colour by tint.</summary>
    public static Picture TimerRing => new(44, 44, canvas =>
    {
        // A stroke of 8 on radius 17 covers 13 to 21, so its outer edge meets that of the timer's
        // face, whose radius is 21.
        using var ring = Brush.Circle(22, 22, 17);
        Brush.Stroke(canvas, ring, Tint.White, 8);
    });

    public static Picture TimerFace => new(44, 44, canvas =>
    {
        using var face = Brush.Circle(22, 22, 21);
        Brush.Outline(canvas, face, Tint.Ink, 2.5f);
        Brush.Fill(canvas, face, Tint.Night);
    });

    /// <summary>Something is about to happen to this one.</summary>
    public static Picture Caution => new(52, 48, canvas =>
    {
        canvas.Save();
        canvas.Translate(26, 26);
        canvas.Part("M0,-24 Q3,-24 5,-20 L24,14 Q26,20 19,20 L-19,20 Q-26,20 -24,14 L-5,-20 Q-3,-24 0,-24 Z", Tint.Gold);
        // The second piece is only half a pixel long; with a width of 6 it becomes the dot below
        // the bar. It has to follow the triangle, which would otherwise cover it.
        canvas.Draw("M0,-10 L0,4 M0,12 L0,12.5", Tint.Ink, 6);
        canvas.Restore();
    });

    /// <summary>A cloth band across the screen for great news.</summary>
    public static Picture BannerGold => Banner(Tint.Gold);

    public static Picture BannerRed => Banner(Tint.Red);

    /// <summary>A dark strip behind short hints.</summary>
    public static Picture HintStrip => new(64, 48, canvas =>
    {
        using var strip = Brush.Round(0, 0, 64, 48, 24);
        Brush.Fill(canvas, strip, Tint.Night.Alpha(0.85f));
    })
    { Border = new Border(24, 23, 24, 23) };

    /// <summary>A beam of light that falls from above, as long as high.</summary>
    public static Picture SpotLight => new(256, 512, canvas =>
    {
        using var beam = Brush.Svg("M108,0 L148,0 L256,470 Q256,512 128,512 Q0,512 0,470 Z");
        Brush.Fill(canvas, beam, SKColors.White.Alpha(0.35f));
        // The core lies inside the beam, so the two layers add up to about 0.58 opacity in the
        // middle (1 - 0.65 × 0.65) against 0.35 at the sides.
        using var core = Brush.Svg("M118,0 L138,0 L206,476 Q200,500 128,500 Q56,500 50,476 Z");
        Brush.Fill(canvas, core, SKColors.White.Alpha(0.35f));
    })
    { Density = 1 };

    /// <summary>Rays from behind a winner, which fade before they end. Takes any colour by tint.</summary>
    public static Picture Rays => new(400, 400, canvas =>
    {
        // Moves the origin to the middle, since the gradient, the ray and the rotations below all
        // refer to (0, 0).
        canvas.Translate(200, 200);
        // Full white up to about 109 pixels (0.55 × 198), then fading to nothing at 198. The ray's
        // outer corners lie slightly farther out, where clamping keeps them clear, so no hard end
        // shows.
        using var fading = SKShader.CreateRadialGradient(
            SKPoint.Empty, 198, [Tint.White, Tint.White, Tint.White.Alpha(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Shader = fading, IsAntialias = true };
        using var ray = Brush.Svg("M0,0 L-26,-198 L26,-198 Z");
        for (var i = 0; i < 12; i++)
        {
            // The turns add up: twelve times 30 degrees make a full circle. A ray is about 15
            // degrees wide, so gaps are as wide as rays.
            canvas.RotateDegrees(30);
            canvas.DrawPath(ray, light);
        }
    })
    { Density = 1 };

    /// <summary>
    /// Paints a card's rim with an open window, then a row of stars on its lower edge. The peak is
    /// an SVG outline that may rise above y = 0, as far as -13 for the highest rarity; zero stars
    /// simply skip the loop.
    /// </summary>
    private static Picture CardFrame(SKColor color, int stars, string peak) => new(CardWidth, CardHeight, canvas =>
    {
        using var body = Brush.Round(0, 0, CardWidth, CardHeight, Radius.Cell + 1);
        using var top = Brush.Svg(peak);
        // Joining the shapes first gives one outline without a seam where the peak meets the body.
        // For this the peak has to dip below the body's top edge; the plainest one lies wholly
        // inside and changes nothing.
        using var whole = body.Op(top, SKPathOp.Union)!;
        using var window = Brush.Round(8, 8, CardWidth - 16, CardHeight - 21, 9);
        canvas.Save();
        // Keeps the window free of paint, so that the card's picture shows through.
        canvas.ClipPath(window, SKClipOperation.Difference, true);
        Brush.Solid(canvas, whole, color, Line.Normal, 5, 0.6f);
        // The clip has to end here: the window's line lies half inside it, and the stars, centred
        // at y = 122, reach above its lower edge at 119.
        canvas.Restore();
        Brush.Stroke(canvas, window, Tint.Ink, Line.Normal);
        for (var i = 0; i < stars; i++)
        {
            // Centres the row for any count. Two stars sit at 47.3 and 64.7, three at 38.6, 56 and
            // 73.4; dividing by 2f keeps the half step that even counts need.
            using var star = Brush.Star(CardWidth / 2 + (i - (stars - 1) / 2f) * 17.4f, CardHeight - 10, 12, 6);
            Brush.Solid(canvas, star, Tint.Gold, 2.4f);
        }
    });

    /// <summary>
    /// At 52 by 32 a cell fits between two posts of the groove, which stand 54 apart. The side
    /// borders of 12 hold the rounded corners and the ends of the highlight, so the 28 pixels
    /// between them are the same all along.
    /// </summary>
    private static Picture Drops(SKColor color, SKColor shade) => new(52, 32, canvas =>
    {
        using var path = Brush.Round(0, 0, 52, 32, 9);
        Brush.Fill(canvas, path, color);
        Brush.Edge(canvas, path, 0, -9, shade);
        using var light = Brush.Round(7, 5, 36, 6, 3);
        Brush.Fill(canvas, light, SKColors.White.Alpha(0.65f));
    })
    { Border = new Border(12, 0, 12, 0) };

    private static Picture Plate(SKColor color) => new(80, 48, canvas =>
    {
        using var plate = Brush.Round(0, 0, 80, 48, 22);
        Brush.Solid(canvas, plate, color, Line.Normal, 5, 0.7f);
    })
    { Border = new Border(30, 0, 30, 0) };

    /// <summary>
    /// With a line it paints a groove, without one a glossy filling. Fillings are lower than their
    /// grooves, 8 in 12 and 15 in 20, so a dark rim stays visible. The borders take half the height
    /// on each side, more than the corner radius of 0.4, and always leave 6 even pixels in the
    /// middle: at height 20 the width is 26, with borders of 10.
    /// </summary>
    private static Picture Bar(float height, SKColor? line, SKColor color) => new(height + 6, height, canvas =>
    {
        using var path = Brush.Round(0, 0, height + 6, height, height * 0.4f);
        if (line is { } ink)
            Brush.Outline(canvas, path, ink, 1.5f);
        Brush.Fill(canvas, path, color);
        if (line is not null)
            return;

        // The highlight starts and ends 2 pixels from the sides; its radius is half its height,
        // which makes the ends fully round.
        using var light = Brush.Round(2, 1, height + 2, height * 0.36f, height * 0.18f);
        Brush.Fill(canvas, light, SKColors.White.Alpha(0.5f));
    })
    { Border = new Border(height / 2, 0, height / 2, 0) };

    private static Picture Banner(SKColor color) => new(120, 120, canvas =>
    {
        using var band = Brush.Svg("M-30,10 L150,10 L150,110 L-30,110 Z");
        // The band runs 30 pixels past both sides, and this cuts it there, so its end lines never
        // show and banner pieces have open sides. Above and below, 20 extra pixels leave room for
        // the outline.
        canvas.ClipRect(new SKRect(0, -20, 120, 140));
        Brush.Solid(canvas, band, color, Line.Bold, 0, 0.7f);
        using var seam = Brush.Svg("M-30,22 L150,22 M-30,97 L150,97");
        Brush.Stroke(canvas, seam, color.Light(0.55f), 3);
    })
    { Border = new Border(4, 0, 4, 0) };
}

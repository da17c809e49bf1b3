/*
 * Draws the small pictures that effects are built from as vector shapes. Each picture property
 * gives a drawing action to Icon, whose shapes lie around the origin, or makes a Picture of its
 * own size, as Ray does. Nothing is kept here, so each read makes a new Picture. Solid, Layer and
 * Light are shared last steps: Solid adds an ink line, the other two only fill. Solid and Light
 * also dispose the path they are given, so callers pass a fresh one and never use it again.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Effects;

/// <summary>
/// What effects are made of. Pale things take the colour that the effect gives them. Solid ones have an ink line and
/// shrink away; the last ones are light, which fades.
/// </summary>
internal static class EffectPictures
{
    public static Picture Puff => Icon(canvas => canvas.Ball(0, 0, 25, Tint.White));

    public static Picture Cloud => Icon(canvas =>
    {
        using var cloud = Brush.Make(path =>
        {
            foreach (var (x, y, radius) in new[] { (-13f, 6f, 13f), (2, -6, 17), (16, 7, 12), (0, 10, 13) })
                path.AddCircle(x, y, radius);
        });
        // The four circles overlap. Simplify merges them into one outline, so the ink runs round
        // the whole cloud and not along the arcs inside it.
        using var outline = cloud.Simplify()!;
        Brush.Solid(canvas, outline, Tint.White, Ink);
    });

    public static Picture Star => Icon(canvas => Solid(canvas, Brush.Star(0, 1, 26, 12.5f), Tint.Gold.Light(0.3f)));

    /// <summary>Where something strikes.</summary>
    public static Picture Hit => Icon(canvas =>
    {
        // Largest first, as each star covers the middle of the one before. Drawn the other way
        // round, only the orange would be seen.
        Layer(canvas, 31, 15, Tint.Orange);
        Layer(canvas, 26, 12, Tint.Gold.Light(0.35f));
        Layer(canvas, 17, 8, Tint.White);
    });

    public static Picture Leaf => Icon(canvas =>
    {
        canvas.Part("M-24,18 C-24,-12 -4,-26 24,-24 C26,4 10,24 -24,18 Z", Tint.White);
        canvas.Draw("M-18,14 Q0,2 14,-14", Tint.SoftInk, 3);
    });

    public static Picture Blossom => Icon(canvas =>
    {
        for (var i = 0; i < 5; i++)
        {
            // Sine for x and minus cosine for y start at the top and go round by 72 degrees: i = 0
            // gives (0, -14), i = 1 about (13.3, -4.3). Neighbours lie 16.5 apart with a radius of
            // 11, so the petals overlap.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            canvas.Ball(14 * sin, -14 * cos, 11, Tint.White);
        }

        canvas.Ball(0, 0, 8, Tint.Gold);
    });

    public static Picture Paper => Icon(canvas => canvas.Box(-20, -12, 40, 24, 4, Tint.White));

    public static Picture Drop => Icon(canvas =>
        canvas.Part("M0,-28 C4,-12 20,-2 20,10 A20,20 0 0 1 -20,10 C-20,-2 -4,-12 0,-28 Z", Tint.White));

    public static Picture Flame => Icon(canvas =>
    {
        canvas.Part("M2,-30 C4,-14 24,-6 22,12 C20,28 -20,30 -22,10 C-22,0 -14,-4 -12,-14 C-4,-12 2,-18 2,-30 Z", Tint.Orange);
        canvas.Flat("M1,-8 C4,0 13,4 12,13 C10,23 -10,23 -11,13 C-11,6 -2,4 1,-8 Z", Tint.Gold.Light(0.4f));
    });

    public static Picture Bubble => Icon(canvas =>
    {
        using var ring = Brush.Circle(0, 0, 24);
        Brush.Fill(canvas, ring, Tint.White.Alpha(0.25f));
        Brush.Stroke(canvas, ring, Tint.White, 5);
        Brush.Spark(canvas, -13, -13, 9, 1);
    });

    public static Picture Note => Icon(canvas =>
    {
        // The same line twice, wide in ink and then narrow in white: (13 - 6) / 2 leaves 3.5 of
        // ink on each side. The heads come last and cover the lower ends of the stems.
        canvas.Draw("M-9,18 L-9,-22 L17,-28 L17,10", Tint.Ink, 13);
        canvas.Draw("M-9,18 L-9,-22 L17,-28 L17,10", Tint.White, 6);
        canvas.Ball(-15, 18, 8, Tint.White);
        canvas.Ball(11, 11, 8, Tint.White);
    });

    public static Picture Heart => Icon(canvas =>
        canvas.Part("M0,25 C-32,2 -27,-23 -12,-23 C-5,-23 0,-17 0,-13 C0,-17 5,-23 12,-23 C27,-23 32,2 0,25 Z", Tint.White));

    public static Picture Snow => Icon(canvas =>
    {
        const string Flake = "M0,-25 L0,25 M-22,-13 L22,13 M-22,13 L22,-13 M-7,-21 L0,-14 L7,-21 M-7,21 L0,14 L7,21";
        // The whole flake in ink before any of it in white. Inked one by one, an arm would lay its
        // dark edge over the white of those it crosses.
        canvas.Draw(Flake, Tint.Ink, 10);
        canvas.Draw(Flake, Tint.White, 5);
    });

    public static Picture Bolt => Icon(canvas => canvas.Part("M8,-30 L-17,4 L-3,4 L-9,30 L18,-7 L3,-7 Z", Tint.White));

    /// <summary>A broken piece of something hard.</summary>
    public static Picture Shard => Icon(canvas => canvas.Part("M-20,14 L-6,-24 L22,-8 L10,20 Z", Tint.White));

    public static Picture Feather => Icon(canvas =>
    {
        canvas.Part("M-4,28 C-26,6 -18,-20 6,-29 C20,-14 20,12 -4,28 Z", Tint.White);
        canvas.Draw("M-4,28 L5,-16", Tint.SoftInk, 3);
    });

    public static Picture Cross => Icon(canvas =>
    {
        canvas.Draw("M-15,-15 L15,15 M15,-15 L-15,15", Tint.Ink, 18);
        canvas.Draw("M-15,-15 L15,15 M15,-15 L-15,15", Tint.White, 10);
    });

    /// <summary>A picture that is repeated along a line.</summary>
    public static SpriteSheet MakeDash()
    {
        var dash = new Picture(64, 32, canvas =>
        {
            canvas.Draw("M18,16 L46,16", Tint.Ink, 30);
            canvas.Draw("M18,16 L46,16", Tint.White, 19);
        });
        var sheet = Sheet.Pack("Dash", [("Dash", dash with { Density = 1, IsFramed = true })], hasMipmaps: true);
        // Repeat works on the whole texture, which is why the sheet holds only this picture; a
        // second one would be repeated along the line too.
        sheet.Texture.Wrap = TextureWrap.Repeat;
        return sheet;
    }

    /// <summary>Light.</summary>
    public static Picture Glint => Icon(canvas => Light(canvas, Brush.Star(0, 0, 31, 6, 4)));

    /// <summary>A soft beam that stands on the ground and is lost above.</summary>
    public static Picture Ray => new(24, 96, canvas =>
    {
        using var beam = Brush.Svg("M11,0 L13,0 L21,88 Q12,96 3,88 Z");
        // Clear at the top, strongest at 0.78 * 96, about 75 down, and weaker again towards the
        // foot, which the curve rounds off at 92. Each stop belongs to the colour in the same
        // place of the list above it.
        using var light = SKShader.CreateLinearGradient(
            new(0, 0), new(0, 96),
            [Tint.White.Alpha(0), Tint.White.Alpha(0.7f), Tint.White.Alpha(0.1f)],
            [0, 0.78f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsAntialias = true };
        canvas.DrawPath(beam, paint);
    });

    public static Picture Dot => Icon(canvas => Light(canvas, Brush.Circle(0, 0, 26)));

    public static Picture Ring => Icon(canvas =>
    {
        using var ring = Brush.Circle(0, 0, 27);
        Brush.Stroke(canvas, ring, Tint.White, 6);
    });

    private static void Solid(SKCanvas canvas, SKPath shape, SKColor color)
    {
        using (shape)
            Brush.Solid(canvas, shape, color, Ink);
    }

    private static void Layer(SKCanvas canvas, float outer, float inner, SKColor color)
    {
        using var star = Brush.Star(0, 0, outer, inner, 8);
        Brush.Fill(canvas, star, color);
    }

    private static void Light(SKCanvas canvas, SKPath shape)
    {
        using (shape)
            Brush.Fill(canvas, shape, Tint.White);
    }
}

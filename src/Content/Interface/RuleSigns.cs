/*
 * Paints the signs for special rules and packs them into one sheet, under the keys of _signs. On
 * makes the common ground, a cloth patch with a dashed seam, and then lets the given painter draw
 * the rule's own mark over it. Make puts each finished icon on a canvas of its own before packing.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>Special rules of rivals and tri-arena, by the signs that battles show for them.</summary>
internal static class RuleSigns
{
    private const float Size = 128;

    private static readonly Dictionary<string, Picture> _signs = new()
    {
        ["Rule_Mp2"] = On(Tint.Sky.Light(0.6f), canvas => Rate(canvas, "×2")),
        ["Rule_Mp3"] = On(Tint.Gold.Light(0.5f), canvas => Rate(canvas, "×3")),
        ["Rule_Choice"] = On(Tint.Leaf.Light(0.6f), canvas =>
        {
            // The middle card comes last and 2 units higher, so it lies over the two that are
            // turned aside.
            foreach (var (turn, color) in new[] { (-24, Tint.Sky), (24, Tint.Rose), (0, Tint.Gold) })
                canvas.Turned(turn, () => canvas.Box(-9, turn == 0 ? -21 : -19, 18, 27, 4, color, 2.8f));
            canvas.Star(0, -8, 6, Tint.White, 0);
            // The hand is painted after the cards, with its fingertip on the middle one.
            canvas.Part("M-3,21 L-6,9 L-2,8 L0,-1 Q4,-3 5,1 L5,8 L13,11 L11,22 Z", Tint.Cream, 2.8f);
        }),
        ["Rule_SuddenDeath"] = On(Tint.Rose.Light(0.5f), canvas => Icons.IconPower.Put(canvas, 0, 0, 42)),
        ["Rule_Fix7"] = On(Tint.Grape.Light(0.6f), canvas =>
        {
            canvas.Star(0, 0, 24, Tint.Gold, 2.8f);
            Pen.Write(canvas, "7", 0, 2, 25, Tint.White);
        }),
    };

    /// <summary>
    /// Each sign is put at (64, 64), the middle of a picture of 128 units, so the sprites share one
    /// size.
    /// </summary>
    public static SpriteSheet Make() => Sheet.Pack("RivalRule",
        [.. _signs.Select(sign => (sign.Key, new Picture(Size, Size, canvas => sign.Value.Put(canvas, Size / 2, Size / 2, Size))))],
        hasMipmaps: true);

    /// <summary>A round patch with a seam.</summary>
    private static Picture On(SKColor cloth, Action<SKCanvas> paint) => Icon(canvas =>
    {
        canvas.Ball(0, 0, 29.5f, cloth, 3);
        // The seam runs 4.5 units inside the rim, in dashes of 5 with gaps of 4. The paint uses
        // the dash effect, so it is nested within it and disposed first.
        using (var seam = Brush.Circle(0, 0, 25))
        using (var dashes = SKPathEffect.CreateDash([5, 4], 0))
        using (var thread = new SKPaint
        {
            Color = Tint.White, Style = SKPaintStyle.Stroke, StrokeWidth = 1.8f,
            PathEffect = dashes, IsAntialias = true,
        })
        {
            canvas.DrawPath(seam, thread);
        }

        paint(canvas);
    });

    /// <summary>
    /// The drop sits up and to the left to make room for the number, which is written over its
    /// lower right.
    /// </summary>
    private static void Rate(SKCanvas canvas, string rate)
    {
        Icons.IconDrop.Put(canvas, -5, -5, 38);
        Pen.Write(canvas, rate, 10, 14, 21, Tint.White);
    }
}

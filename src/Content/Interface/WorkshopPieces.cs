/*
 * Paints small widgets, each on a square of 24 units, from two strokes of work: a framed box and a
 * line along an SVG path. Each property builds a new Picture, whose paint action runs only when
 * the picture is drawn.
 */
using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Plain white pieces for the windows of those who work on the game. They take any colour by tint.</summary>
internal static class WorkshopPieces
{
    private const float Size = 24;
    private const float Edge = 6;

    public static Picture CheckButton => Piece(canvas => Frame(canvas, 3));

    public static Picture CheckMark => new(Size, Size, canvas => Stroke(canvas, "M5,13 L10,18 L19,7"));

    public static Picture Button => Piece(canvas => Frame(canvas, 5));

    /// <summary>
    /// Has a frame but no border: the cross runs from 7 to 17, within the middle that a border of 6
    /// would stretch.
    /// </summary>
    public static Picture CloseButton => new(Size, Size, canvas =>
    {
        Frame(canvas, 3);
        Stroke(canvas, "M7,7 L17,17 M17,7 L7,17");
    });

    public static Picture ScaleButton => new(Size, Size, canvas => Stroke(canvas, "M20,6 L6,20 M20,13 L13,20"));

    private static Picture Piece(Action<SKCanvas> paint) => new(Size, Size, paint) { Border = Edge };

    private static void Frame(SKCanvas canvas, float radius)
    {
        // The box runs from 1 to 23, which leaves room for the outline on each side.
        using var path = Brush.Round(1, 1, Size - 2, Size - 2, radius);
        Brush.Fill(canvas, path, SKColors.White);
        Brush.Stroke(canvas, path, SKColors.Gray, 1);
    }

    private static void Stroke(SKCanvas canvas, string way)
    {
        using var path = Brush.Svg(way);
        Brush.Stroke(canvas, path, SKColors.Black, 3);
    }
}

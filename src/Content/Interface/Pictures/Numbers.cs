using Qel.Content.Kit;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Signs for numbers that are drawn, not written: four rows of four cells.</summary>
internal static class Numbers
{
    private const float Cell = 52;

    /// <summary>The last cell is the zero that fills numbers up.</summary>
    private const string Signs = "0123456789+-., 0";

    public static Picture DigitsWhite => Paint(Tint.White);

    public static Picture DigitsGold => Paint(Tint.Gold);

    private static Picture Paint(SKColor color) => new(Cell * 4, Cell * 4, canvas =>
    {
        for (var i = 0; i < Signs.Length; i++)
        {
            var isFiller = i == Signs.Length - 1;
            var (x, y) = ((i % 4 + 0.5f) * Cell, (i / 4 + 0.5f) * Cell);
            Pen.Write(canvas, Signs[i].ToString(), x, y, 37, isFiller ? Tint.Stone : color);
        }
    });
}

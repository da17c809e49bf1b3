/*
 * Holds the body sizes that units share, from Tiny to House, as read-only presets; the arguments
 * run radius, height, weight, model scale, and the first four are plain numbers that the compiler
 * won't notice being swapped.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Size and weight of a unit on the field, in cells.</summary>
public sealed record Body(float Radius, float Height, float Weight, float ModelScale, MstUnitSizeEnum Size)
{
    public static readonly Body Tiny = new(0.3f, 0.8f, 1, 0.7f, MstUnitSizeEnum.SMALL);
    public static readonly Body Small = new(0.35f, 1.0f, 1, 0.8f, MstUnitSizeEnum.SMALL);
    public static readonly Body Medium = new(0.4f, 1.3f, 2, 1, MstUnitSizeEnum.NORMAL);
    public static readonly Body Large = new(0.5f, 1.5f, 3, 1.15f, MstUnitSizeEnum.NORMAL);
    public static readonly Body Huge = new(0.7f, 2.0f, 6, 1.4f, MstUnitSizeEnum.BIG);
    /// <summary>
    /// Wider and heavier than Huge, yet lower and drawn at a smaller scale.
    /// </summary>
    public static readonly Body House = new(0.9f, 1.8f, 10, 1.3f, MstUnitSizeEnum.BIG);
}

/*
 * Tints a graphic's vertices with a colour mixed from four corner colours.
 */
namespace Qel.Client.Gfx;

/// <summary>Colours a graphic from its corners.</summary>
public sealed class GradientColor : CornerModifier<Color>
{
    public Color ColorTopLeft { get; set => Change(ref field, value); } = Color.White;

    public Color ColorTopRight { get; set => Change(ref field, value); } = Color.White;

    public Color ColorBottomLeft { get; set => Change(ref field, value); } = Color.White;

    public Color ColorBottomRight { get; set => Change(ref field, value); } = Color.White;

    /// <summary>
    /// The bottom pair and the top pair are mixed by fromLeft, then both results by fromBelow,
    /// which thus weighs the top.
    /// </summary>
    protected override Color Mix(float fromLeft, float fromBelow) =>
        ColorBottomLeft.Mix(ColorBottomRight, fromLeft).Mix(ColorTopLeft.Mix(ColorTopRight, fromLeft), fromBelow);

    /// <summary>
    /// The vertex's present colour goes into Shade, so it still counts in the result.
    /// </summary>
    protected override void Apply(ref CanvasVertex vertex, Color value) => vertex.Color = value.Shade(vertex.Color);
}

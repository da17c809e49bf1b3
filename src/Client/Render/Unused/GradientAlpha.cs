/*
 * Multiplies the alpha of a graphic's vertices by a factor blended from four corner values, each
 * clamped to 0 to 1.
 */
namespace Qel.Client.Gfx;

/// <summary>Fades a graphic toward some of its corners.</summary>
public sealed class GradientAlpha : CornerModifier<float>
{
    public float AlphaTopLeft { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public float AlphaTopRight { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public float AlphaBottomLeft { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public float AlphaBottomRight { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>
    /// Blends along the bottom and top edges, then between them: with only the top left at 0, the
    /// middle gets 0.75.
    /// </summary>
    protected override float Mix(float fromLeft, float fromBelow) => float.Lerp(
        float.Lerp(AlphaBottomLeft, AlphaBottomRight, fromLeft), float.Lerp(AlphaTopLeft, AlphaTopRight, fromLeft), fromBelow);

    /// <summary>
    /// Alpha is the highest byte, the other 24 bits stay. Fractions are cut off: 255 at 0.5 becomes
    /// 127.
    /// </summary>
    protected override void Apply(ref CanvasVertex vertex, float value) =>
        vertex.Color = (vertex.Color & 0xFFFFFF) | ((uint)((vertex.Color >> 24) * value) << 24);
}

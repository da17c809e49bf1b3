/*
 * Spreads four corner values over a graphic as alpha, colour or offset. CornerModifier.Modify
 * finds where each vertex lies in its part and passes Mix the shares from the left and from below,
 * each between 0 and 1; Apply then puts the mixed value on the vertex. The setters go through
 * Change, which marks the mesh only when a value differs.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Client.Gfx;

/// <summary>Fades a graphic toward some of its corners.</summary>
public sealed class GradientAlpha : CornerModifier<float>
{
    /// <summary>
    /// Clamped before it is compared, so setting 1.5 where 1 stands marks nothing.
    /// </summary>
    public float AlphaTopLeft { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public float AlphaTopRight { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public float AlphaBottomLeft { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public float AlphaBottomRight { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    protected override float Mix(float fromLeft, float fromBelow) => float.Lerp(
        float.Lerp(AlphaBottomLeft, AlphaBottomRight, fromLeft), float.Lerp(AlphaTopLeft, AlphaTopRight, fromLeft), fromBelow);

    /// <summary>
    /// The top byte is the alpha and the other bits stay. An alpha of 200 at a value of 0.5 becomes
    /// 100; fractions are dropped, so 255 gives 127.
    /// </summary>
    protected override void Apply(ref CanvasVertex vertex, float value) =>
        vertex.Color = (vertex.Color & 0xFFFFFF) | ((uint)((vertex.Color >> 24) * value) << 24);
}

/// <summary>Colours a graphic from its corners.</summary>
public sealed class GradientColor : CornerModifier<Color>
{
    public Color ColorTopLeft { get; set => Change(ref field, value); } = Color.White;

    public Color ColorTopRight { get; set => Change(ref field, value); } = Color.White;

    public Color ColorBottomLeft { get; set => Change(ref field, value); } = Color.White;

    public Color ColorBottomRight { get; set => Change(ref field, value); } = Color.White;

    protected override Color Mix(float fromLeft, float fromBelow) =>
        ColorBottomLeft.Mix(ColorBottomRight, fromLeft).Mix(ColorTopLeft.Mix(ColorTopRight, fromLeft), fromBelow);

    protected override void Apply(ref CanvasVertex vertex, Color value) => vertex.Color = value.Shade(vertex.Color);
}

/// <summary>Pulls a graphic at its corners.</summary>
public sealed class UIVertexMove : CornerModifier<Vector3>
{
    public Vector3 VertexTopLeftPos { get; set => Change(ref field, value); }

    public Vector3 VertexTopRightPos { get; set => Change(ref field, value); }

    public Vector3 VertexBottomLeftPos { get; set => Change(ref field, value); }

    public Vector3 VertexBottomRightPos { get; set => Change(ref field, value); }

    protected override Vector3 Mix(float fromLeft, float fromBelow) => Vector3.Lerp(
        Vector3.Lerp(VertexBottomLeftPos, VertexBottomRightPos, fromLeft),
        Vector3.Lerp(VertexTopLeftPos, VertexTopRightPos, fromLeft), fromBelow);

    /// <summary>
    /// ModifyPart has measured the whole part before the first vertex moves, so the shares come
    /// from the unmoved shape.
    /// </summary>
    protected override void Apply(ref CanvasVertex vertex, Vector3 value) => vertex.Position += value;
}

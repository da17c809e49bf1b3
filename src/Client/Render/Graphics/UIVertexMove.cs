/*
 * Moves each vertex by an offset blended from four corner offsets, through the Mix and Apply that
 * CornerModifier calls.
 */
namespace Qel.Client.Gfx;

/// <summary>Pulls a graphic at its corners.</summary>
public sealed class UIVertexMove : CornerModifier<Vector3>
{
    public Vector3 VertexTopLeftPos { get; set => Change(ref field, value); }

    public Vector3 VertexTopRightPos { get; set => Change(ref field, value); }

    public Vector3 VertexBottomLeftPos { get; set => Change(ref field, value); }

    public Vector3 VertexBottomRightPos { get; set => Change(ref field, value); }

    /// <summary>
    /// With only the top left at (0, 8, 0), the middle gets (0, 2, 0): 4 halfway along the top
    /// edge, then half of that.
    /// </summary>
    protected override Vector3 Mix(float fromLeft, float fromBelow) => Vector3.Lerp(
        Vector3.Lerp(VertexBottomLeftPos, VertexBottomRightPos, fromLeft),
        Vector3.Lerp(VertexTopLeftPos, VertexTopRightPos, fromLeft), fromBelow);

    protected override void Apply(ref CanvasVertex vertex, Vector3 value) => vertex.Position += value;
}

/*
 * Rebuilds a mesh quad by quad so that the picture in each one is shifted and repeated. Modify
 * copies the vertices aside, empties the mesh and lets Pattern.Fill write each quad anew; the
 * second UV set keeps its range, with no offset and one repeat.
 */
using System.Runtime.InteropServices;

namespace Qel.Client;

/// <summary>Moves and repeats the picture inside each rectangle of its graphic.</summary>
public sealed class VexoUIOffsetScaleUV : MeshModifier
{
    private const int CornersOfQuad = 4;

    /// <summary>
    /// Shared by all instances, so it holds vertices only for the length of one Modify call.
    /// </summary>
    private static readonly List<CanvasVertex> _corners = [];

    /// <summary>Where the picture begins, in pictures, and how often it shows.</summary>
    [Animated]
    public Vector4 UVOffsetScale
    {
        get;
        set
        {
            if (SetPropertyUtility.Set(ref field, value))
                Graphic.IfAlive()?.MarkMesh();
        }
    } = new(0, 0, 1, 1);

    public override void Modify(GraphicMesh mesh)
    {
        // The copy must come before mesh.Clear, since the loop reads the old corners while filling
        // the same mesh.
        _corners.Clear();
        _corners.AddRange(mesh.Vertices);
        mesh.Clear();
        var (start, times) = (new Vector2(UVOffsetScale.X, UVOffsetScale.Y), new Vector2(UVOffsetScale.Z, UVOffsetScale.W));
        var corners = CollectionsMarshal.AsSpan(_corners);
        // A remainder of fewer than four vertices is dropped: ten vertices give two quads.
        for (var first = 0; first + CornersOfQuad <= corners.Length; first += CornersOfQuad)
        {
            // Corners 0 and 2 are taken as opposite ones, and the colour of corner 0 goes to the
            // whole quad.
            var (low, high) = (corners[first], corners[first + 2]);
            var place = Area.Between(new(low.Position.X, low.Position.Y), new(high.Position.X, high.Position.Y));
            Pattern.Fill(
                mesh, place, new Pattern(Area.Between(low.Uv0, high.Uv0), start, times),
                new Pattern(Area.Between(low.Uv1, high.Uv1), Vector2.Zero, Vector2.One), low.Color);
        }
    }
}

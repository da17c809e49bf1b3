namespace Qel.Client.Gfx;

/// <summary>An image of which a part shows, or that repeats.</summary>
public sealed class UVImage : Image
{
    /// <summary>Offset and size of the part.</summary>
    public Area UVScale
    {
        get;
        set
        {
            if (SetPropertyUtility.Set(ref field, value))
                MarkMesh();
        }
    } = new(0, 0, 1, 1);

    protected override void FillMesh(GraphicMesh mesh)
    {
        base.FillMesh(mesh);
        foreach (ref var vertex in mesh.Vertices)
            vertex.Uv0 = vertex.Uv0 * UVScale.Size + UVScale.Min;
    }
}

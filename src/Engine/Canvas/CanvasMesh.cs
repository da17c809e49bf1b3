namespace Qel.Engine;

/// <summary>
/// All triangles of a canvas, in its own units from its centre. It is kept between frames; the device takes a copy
/// when the version has risen.
/// </summary>
public sealed class CanvasMesh
{
    public CanvasVertex[] Vertices { get; internal set; } = [];

    public int VertexCount { get; internal set; }

    public uint[] Indices { get; internal set; } = [];

    public int IndexCount { get; internal set; }

    public int Version { get; internal set; }

    internal DeviceCopy? OnDevice { get; set; }

    /// <summary>Makes room for more vertices, which the caller fills in.</summary>
    internal Span<CanvasVertex> Append(int count)
    {
        if (Vertices.Length < VertexCount + count)
        {
            var larger = new CanvasVertex[Math.Max(VertexCount + count, Vertices.Length * 2)];
            Vertices.AsSpan(0, VertexCount).CopyTo(larger);
            Vertices = larger;
        }

        VertexCount += count;
        return Vertices.AsSpan(VertexCount - count, count);
    }
}

/// <summary>A run of a canvas mesh's triangles that is drawn in one go.</summary>
public readonly record struct CanvasRange(
    Material Material, Texture Texture, Stencil Stencil, int FirstIndex, int IndexCount);

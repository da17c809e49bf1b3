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
}

/// <summary>A run of a canvas mesh's triangles that is drawn in one go.</summary>
public readonly record struct CanvasRange(
    Material Material, Texture Texture, Stencil Stencil, int FirstIndex, int IndexCount);

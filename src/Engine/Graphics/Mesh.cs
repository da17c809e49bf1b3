using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>One corner of a solid mesh, as the device reads it: 24 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public sbyte NormalX, NormalY, NormalZ;

    /// <summary>The node that carries this corner; 0 where the mesh has none.</summary>
    public byte Joint;

    /// <summary>Colour. On figures the last byte holds marks of the surface instead of alpha.</summary>
    public byte R, G, B, A;

    public Half U, V;
}

/// <summary>Triangles with their corners. Clockwise ones face the viewer.</summary>
public sealed class Mesh(Vertex[] vertices, ushort[] indices)
{
    public string Name { get; init; } = "";

    public Vertex[] Vertices => vertices;

    public ushort[] Indices => indices;

    /// <summary>The first so many indices belong to pieces with an ink line around them.</summary>
    public int InkIndices { get; init; }

    /// <summary>Names of the nodes that carry corners, by the vertices' joint number; each with its path.</summary>
    public IReadOnlyList<string> Joints { get; init; } = [];

    /// <summary>Rises with each change of the vertices.</summary>
    public int Version { get; private set; }

    public void Apply() => Version++;
}

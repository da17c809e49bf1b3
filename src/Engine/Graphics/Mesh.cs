using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>Marks of a surface, which figures hold in place of alpha.</summary>
[Flags]
public enum Surface : byte
{
    Dull = 0,
    Shiny = 1,
    Glowing = 2,

    /// <summary>The colour is multiplied by the team's.</summary>
    Team = 8,
}

/// <summary>One corner of a solid mesh, as the device reads it: 24 bytes. It stands in the space of its joint.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public sbyte NormalX, NormalY, NormalZ;

    /// <summary>The node that carries this corner; 0 where the mesh has none.</summary>
    public byte Joint;

    /// <summary>Colour. On figures the last byte holds <see cref="Surface"/> instead of alpha.</summary>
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

    /// <summary>Stretches of the indices that may wear materials of their own; without any, all is one.</summary>
    public IReadOnlyList<Range> SubMeshes { get; init; } = [];

    /// <summary>Names of the nodes that carry corners, by the vertices' joint number; each with its path.</summary>
    public IReadOnlyList<string> Joints { get; init; } = [];

    internal DeviceCopy? OnDevice { get; set; }

    /// <summary>Rises with each change of the vertices.</summary>
    public int Version { get; private set; }

    public void Apply() => Version++;

    /// <summary>The stretch of a part, or of what has an ink line in it.</summary>
    internal (int First, int Count) StretchOf(Range part, bool leavesOutDetails)
    {
        var (first, count) = part.GetOffsetAndLength(Indices.Length);
        return (first, leavesOutDetails && InkIndices > 0 ? Math.Clamp(InkIndices - first, 0, count) : count);
    }
}

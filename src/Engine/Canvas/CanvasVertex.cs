using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>One corner of a canvas graphic. Mesh modifiers may change all of it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct CanvasVertex
{
    public Vector3 Position;

    /// <summary>Shaders take a second colour from here.</summary>
    public Vector3 Normal;

    public Vector4 Tangent;

    /// <summary>See <see cref="Engine.Color.ToBytes"/>.</summary>
    public uint Color;

    public Vector2 Uv0, Uv1, Uv2, Uv3;
}

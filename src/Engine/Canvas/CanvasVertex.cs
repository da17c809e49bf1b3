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

    /// <summary>The vertex at a part of the way between two others.</summary>
    public static CanvasVertex Mix(in CanvasVertex a, in CanvasVertex b, float part) => new()
    {
        Position = Vector3.Lerp(a.Position, b.Position, part),
        Normal = Vector3.Lerp(a.Normal, b.Normal, part),
        Tangent = Vector4.Lerp(a.Tangent, b.Tangent, part),
        Color = Engine.Color.FromBytes(a.Color).Mix(Engine.Color.FromBytes(b.Color), part).ToBytes(),
        Uv0 = Vector2.Lerp(a.Uv0, b.Uv0, part),
        Uv1 = Vector2.Lerp(a.Uv1, b.Uv1, part),
        Uv2 = Vector2.Lerp(a.Uv2, b.Uv2, part),
        Uv3 = Vector2.Lerp(a.Uv3, b.Uv3, part),
    };
}

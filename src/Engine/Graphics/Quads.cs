using System.Numerics;

namespace Qel.Engine;

/// <summary>
/// Flat pictures in the scene that are gathered anew when they change: particles, lines, trails. One draw call shows all.
/// </summary>
public sealed class Quads
{
    /// <summary>More of them are left out.</summary>
    public const int Most = ushort.MaxValue / 4;

    private Vertex[] _corners = new Vertex[64];

    public int Count { get; private set; }

    internal ReadOnlySpan<Vertex> Corners => _corners.AsSpan(0, Count * 4);

    internal int Version { get; private set; }

    internal DeviceCopy? OnDevice { get; set; }

    public void Clear()
    {
        Count = 0;
        Version++;
    }

    /// <summary>
    /// Adds a picture around a point; both ways go from its middle to an edge. The area is its part of the texture, from
    /// 0 to 1; for the colour see <see cref="Color.ToBytes"/>.
    /// </summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, in Area uv, uint color) =>
        Add(center - right - up, center - right + up, center + right + up, center + right - up, uv, color, color);

    /// <summary>Adds a picture by its corners: lower left, upper left, upper right, lower right.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, in Area uv, uint leftColor, uint rightColor)
    {
        if (Count == Most)
            return;
        if (_corners.Length < Count * 4 + 4)
            Array.Resize(ref _corners, _corners.Length * 2);

        var corners = _corners.AsSpan(Count++ * 4, 4);
        Set(ref corners[0], a, uv.X, uv.Y, leftColor);
        Set(ref corners[1], b, uv.X, uv.Y + uv.Height, leftColor);
        Set(ref corners[2], c, uv.X + uv.Width, uv.Y + uv.Height, rightColor);
        Set(ref corners[3], d, uv.X + uv.Width, uv.Y, rightColor);
        Version++;
    }

    private static void Set(ref Vertex corner, Vector3 position, float u, float v, uint color)
    {
        corner.Position = position;
        (corner.U, corner.V) = ((Half)u, (Half)v);
        corner.R = (byte)color;
        corner.G = (byte)(color >> 8);
        corner.B = (byte)(color >> 16);
        corner.A = (byte)(color >> 24);
    }
}

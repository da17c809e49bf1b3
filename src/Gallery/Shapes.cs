/*
 * Computes the vertices and triangles of a flat square and of a striped, slightly slender ball,
 * both centred on the origin.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Simple meshes for trying things out.</summary>
internal static class Shapes
{
    /// <summary>
    /// Corners go round the edge, and both triangles share the diagonal from 0 to 2. A half of 2
    /// gives sides of 4.
    /// </summary>
    public static Mesh Square(float half) => new(
        [Corner(-half, -half), Corner(-half, half), Corner(half, half), Corner(half, -half)],
        [0, 1, 2, 0, 2, 3]);

    private static Vertex Corner(float x, float z) => new()
    {
        Position = new(x, 0, z), NormalY = 127, R = 255, G = 255, B = 255, A = 255, U = (Half)(x > 0 ? 1 : 0), V = (Half)(z > 0 ? 1 : 0),
    };

    /// <summary>
    /// Twelve segments make 6 rings, 91 vertices and 144 triangles. Indices are ushort, so 361
    /// segments is the most that fits; below 2 there are no faces.
    /// </summary>
    public static Mesh Ball(Color color, int segments)
    {
        var rings = segments / 2;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (var ring = 0; ring <= rings; ring++)
        {
            // Runs one past the last segment: the seam has two vertices in one place, so a + 1
            // stays in the same ring.
            for (var side = 0; side <= segments; side++)
            {
                // SinCos gives the sine first, so ring 0 is the top, with radius 0 and y 1.
                var (radius, y) = MathF.SinCos(MathF.PI * ring / rings);
                var (x, z) = MathF.SinCos(MathF.Tau * side / segments);
                var place = new Vector3(x * radius, y, z * radius);
                // Blue is off for sides 0 to 2, on for 3 to 5, and so on, which makes the stripes.
                vertices.Add(new Vertex
                {
                    Position = place * new Vector3(0.8f, 1, 0.8f),
                    NormalX = (sbyte)(place.X * 127), NormalY = (sbyte)(place.Y * 127), NormalZ = (sbyte)(place.Z * 127),
                    R = (byte)(color.R * 255), G = (byte)(color.G * 255), B = (byte)(color.B * 255 * (side / 3 % 2)),
                    A = (byte)Surface.Shiny,
                });
                if (ring == rings || side == segments)
                    continue;

                // a lies on this ring and b right below it. With 12 segments, ring 1 and side 2
                // give 15 and 28.
                var (a, b) = (ring * (segments + 1) + side, (ring + 1) * (segments + 1) + side);
                indices.AddRange([(ushort)a, (ushort)b, (ushort)(a + 1), (ushort)(a + 1), (ushort)b, (ushort)(b + 1)]);
            }
        }

        return new Mesh([.. vertices], [.. indices]);
    }
}

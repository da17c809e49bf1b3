/*
 * Makes a square floor at height zero around the origin, with sides of twice the given half; the
 * vertices are white, so the colour comes from the material.
 */
using Qel.Engine;

namespace Qel.Game;

/// <summary>A plain floor for pages that show solid things.</summary>
internal static class Ground
{
    public static MeshRenderer Make(float half, Color color)
    {
        var material = new Material("Ground");
        material.Set("_Color", color);
        return new MeshRenderer { Name = "Ground", Material = material, Mesh = MakeSquare(half) };
    }

    /// <summary>
    /// Both triangles share the diagonal from corner 0 to corner 2 and run clockwise seen from
    /// above.
    /// </summary>
    private static Mesh MakeSquare(float half) => new(
        [Corner(-half, -half), Corner(-half, half), Corner(half, half), Corner(half, -half)],
        [0, 1, 2, 0, 2, 3]);

    /// <summary>
    /// The sign alone picks 0 or 1, so a texture spans the floor once at any size.
    /// </summary>
    private static Vertex Corner(float x, float z) => new()
    {
        Position = new(x, 0, z), NormalY = 127, R = 255, G = 255, B = 255, A = 255,
        U = (Half)(x > 0 ? 1 : 0), V = (Half)(z > 0 ? 1 : 0),
    };
}

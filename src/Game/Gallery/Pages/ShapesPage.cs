/*
 * Builds a small scene of a camera, a flat ground and one turning ball for each shader name, so
 * that the shaders can be compared side by side. The meshes are computed here: Square makes the
 * ground from four corners, and Ball makes a grid of rings and sides. Each ball hangs on a
 * Spinner, which takes its renderer through With and turns it on every update.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Simple solid things on the ground: light, ink lines, shadows and see-through variants.</summary>
internal static class ShapesPage
{
    private static readonly string[] _shaders = ["Toon", "Toon/NoOutline", "Toon/Plain", "Toon/Transparent", "Toon/Mono"];

    public static IEnumerable<SceneObject> Build()
    {
        yield return new Camera
        {
            Name = "Camera",
            FieldOfView = 30,
            Background = Color.Rgb(0x8FD3F0),
            Transform = { LocalPosition = new(0, 7, -14), LocalEulerAngles = new(24, 0, 0) },
        }.SceneObject;
        yield return new MeshRenderer
        {
            Name = "Ground",
            Mesh = Square(12),
            Material = new Material("Ground") { Name = "Ground" }.With("_Color", Color.Rgb(0x9AD893)),
        }.SceneObject;
        // Places the balls 2.4 apart from -4.8 to 4.8. The offset centres five of them; another
        // shader name needs another offset.
        for (var i = 0; i < _shaders.Length; i++)
        {
            var material = new Material(_shaders[i]).With("_BaseColor", Color.White with { A = 0.5f });
            yield return new Spinner
            {
                Name = _shaders[i],
                With = [new MeshRenderer { Mesh = Ball(Color.Rgb(0xFF8A4F), 24), Material = material }],
                Transform = { LocalPosition = new(i * 2.4f - 4.8f, 1.1f, 0) },
            }.SceneObject;
        }
    }

    /// <summary>
    /// Changes the given material itself and returns it, so that a colour can be set within an
    /// initializer.
    /// </summary>
    private static Material With(this Material material, string property, Color value)
    {
        material.Set(property, value);
        return material;
    }

    private static Mesh Square(float half) => new(
        [Corner(-half, -half), Corner(-half, half), Corner(half, half), Corner(half, -half)],
        [0, 1, 2, 0, 2, 3]);

    private static Vertex Corner(float x, float z) => new()
    {
        Position = new(x, 0, z), NormalY = 127, R = 255, G = 255, B = 255, A = 255, U = (Half)(x > 0 ? 1 : 0), V = (Half)(z > 0 ? 1 : 0),
    };

    /// <summary>
    /// Needs at least 2 segments, as fewer give no rings to divide by. 24 segments give 12 rings
    /// and 13 * 25 = 325 vertices; the count must stay within 65536, because the indices are cast
    /// to ushort.
    /// </summary>
    private static Mesh Ball(Color color, int segments)
    {
        var rings = segments / 2;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (var ring = 0; ring <= rings; ring++)
        {
            // Runs to segments inclusive: the last side lies on the first, which closes the ball
            // without indices that wrap round.
            for (var side = 0; side <= segments; side++)
            {
                // SinCos gives the sine first, so ring 0 has radius 0 and y 1, the top, and the
                // last ring is the bottom.
                var (radius, y) = MathF.SinCos(MathF.PI * ring / rings);
                var (x, z) = MathF.SinCos(MathF.Tau * side / segments);
                var place = new Vector3(x * radius, y, z * radius);
                // Blue is switched by side for stripes: sides 0 to 2 have none, 3 to 5 have it in
                // full. Alpha carries the kind of surface, not opacity.
                vertices.Add(new Vertex
                {
                    Position = place * new Vector3(0.8f, 1, 0.8f),
                    NormalX = (sbyte)(place.X * 127), NormalY = (sbyte)(place.Y * 127), NormalZ = (sbyte)(place.Z * 127),
                    R = (byte)(color.R * 255), G = (byte)(color.G * 255), B = (byte)(color.B * 255 * (side / 3 % 2)),
                    A = (byte)Surface.Shiny,
                });
                if (ring == rings || side == segments)
                    continue;

                // Joins a vertex to the one a ring further: with 24 segments, ring 0 and side 0
                // give a = 0 and b = 25, hence triangles 0, 25, 1 and 1, 25, 26.
                var (a, b) = (ring * (segments + 1) + side, (ring + 1) * (segments + 1) + side);
                indices.AddRange([(ushort)a, (ushort)b, (ushort)(a + 1), (ushort)(a + 1), (ushort)b, (ushort)(b + 1)]);
            }
        }

        return new Mesh([.. vertices], [.. indices]);
    }

    private sealed class Spinner : Component
    {
        public IReadOnlyList<Component> With
        {
            init
            {
                foreach (var component in value)
                    SceneObject.Add(component);
            }
        }

        /// <summary>
        /// Adds 3 per update whatever the time between updates, so the speed follows the frame
        /// rate.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalEulerAngles += new Vector3(0, 3, 0);
    }
}

/*
 * Gathers sculpted things and flat shapes into shared lists of corners and indices, from which
 * Finish makes one mesh. The Add methods and their kin only append, each counting its indices from
 * the corners already there, so they can be called in any order before Finish. Sculpted meshes
 * bring inked and plain triangles, while flat shapes are plain only; the two kinds stay in
 * separate lists until the end. The viewer is on the side of negative z.
 */
using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>Puts many things into one mesh that stands still. Upright things lean back from the viewer, like figures.</summary>
internal sealed class Collage(float detail = 0.9f)
{
    private const float Lean = 17 * MathF.PI / 180;

    /// <summary>
    /// Keyed by the delegate. Two delegates for the same static method are equal, so a tree that is
    /// added fifty times is sculpted once; a lambda that captures anew is a new key.
    /// </summary>
    private readonly Dictionary<Action<Clay>, Mesh> _meshes = [];
    private readonly List<Vertex> _vertices = [];
    /// <summary>
    /// Kept apart because Finish puts the inked indices first and tells the mesh only how many they
    /// are.
    /// </summary>
    private readonly List<ushort> _inked = [];
    private readonly List<ushort> _plain = [];

    /// <summary>Adds a thing at a place on the ground, turned by degrees.</summary>
    public void Add(Action<Clay> shape, float x, float z, float turn = 0, float size = 1, bool leans = true)
    {
        if (!_meshes.TryGetValue(shape, out var mesh))
        {
            var clay = new Clay(detail, BoneNames.Usual);
            shape(clay);
            _meshes[shape] = mesh = clay.Finish("").Mesh;
        }

        // The order matters, as the leftmost step comes first. Leaning after the turn tips things
        // the same way, to positive z, whichever way they face; moving last keeps their foot at
        // (x, 0, z).
        Add(mesh, Matrix4x4.CreateScale(size)
            * Matrix4x4.CreateRotationY(turn * MathF.PI / 180)
            * Matrix4x4.CreateRotationX(leans ? Lean : 0)
            * Matrix4x4.CreateTranslation(x, 0, z));
    }

    /// <summary>A flat patch of ground, an oval.</summary>
    public void AddPatch(uint color, float x, float y, float z, float wide, float deep, int corners = 20)
    {
        // Sine goes to x and cosine to z, so the outline starts at the far end and runs clockwise
        // seen from above: with 20 corners, number 0 lies at z + deep and number 5 at x + wide.
        var outline = Enumerable.Range(0, corners)
            .Select(i => MathF.SinCos(i * MathF.Tau / corners))
            .Select(way => new Vector2(wide * way.Sin, deep * way.Cos));
        AddShape(color, new Vector3(x, y, z), [.. outline]);
    }

    /// <summary>A flat shape on the ground. All of its outline, which runs clockwise, can be seen from its middle.</summary>
    public void AddShape(uint color, Vector3 middle, params ReadOnlySpan<Vector2> outline)
    {
        var first = _vertices.Count;
        _vertices.Add(Flat(color, middle));
        for (var i = 0; i < outline.Length; i++)
        {
            _vertices.Add(Flat(color, middle + new Vector3(outline[i].X, 0, outline[i].Y)));
            // A fan around the middle. The remainder closes it: with 20 corners the last triangle
            // joins corner 19 to corner 0.
            _plain.AddRange([(ushort)first, (ushort)(first + 1 + i), (ushort)(first + 1 + (i + 1) % outline.Length)]);
        }
    }

    /// <summary>A flat board, its corners clockwise for who looks at it.</summary>
    public void AddBoard(uint color, in Matrix4x4 place, params ReadOnlySpan<Vector3> corners)
    {
        var first = (ushort)_vertices.Count;
        // The first three corners set the normal for the whole board, so they must not lie on one
        // line: their cross product would be zero and have no direction.
        var across = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        var normal = Vector3.Normalize(Vector3.TransformNormal(across, place)) * 127;
        foreach (var corner in corners)
        {
            _vertices.Add(Flat(color, Vector3.Transform(corner, place)) with
            {
                NormalX = (sbyte)normal.X,
                NormalY = (sbyte)normal.Y,
                NormalZ = (sbyte)normal.Z,
            });
        }

        // A fan from the first corner, so the board has to be convex: four corners give 0, 1, 2
        // and 0, 2, 3.
        for (var i = 2; i < corners.Length; i++)
            _plain.AddRange([first, (ushort)(first + i - 1), (ushort)(first + i)]);
    }

    /// <summary>A sky far behind everything, from its lowest colour to its highest one. It shines by itself.</summary>
    public void AddSky(float z, float halfWidth, float low, float high, params ReadOnlySpan<Color> colors)
    {
        const int Steps = 32;
        var gradient = Gradient.Of(colors);
        for (var i = 0; i <= Steps; i++)
        {
            // Here red is in the lowest byte, unlike the colours that Flat takes.
            var color = gradient.At((float)i / Steps).ToBytes();
            var y = low + (high - low) * i / Steps;
            foreach (var x in (ReadOnlySpan<float>)[-halfWidth, halfWidth])
            {
                _vertices.Add(new()
                {
                    Position = new(x, y, z), NormalZ = -127, R = (byte)color, G = (byte)(color >> 8),
                    B = (byte)(color >> 16), A = (byte)Surface.Glowing,
                });
            }

            // The left corner of the row below; + 1 is its right one, + 2 and + 3 are this row's.
            // In the first round there is no row below, so the number is not used.
            var corner = (ushort)(_vertices.Count - 4);
            if (i > 0)
                _plain.AddRange([corner, (ushort)(corner + 2), (ushort)(corner + 3), corner, (ushort)(corner + 3), (ushort)(corner + 1)]);
        }
    }

    public void AddGround(uint color, float y, float halfWidth, float halfDepth)
    {
        var first = (ushort)_vertices.Count;
        _vertices.Add(Flat(color, new Vector3(-halfWidth, y, -halfDepth)));
        _vertices.Add(Flat(color, new Vector3(-halfWidth, y, halfDepth)));
        _vertices.Add(Flat(color, new Vector3(halfWidth, y, halfDepth)));
        _vertices.Add(Flat(color, new Vector3(halfWidth, y, -halfDepth)));
        _plain.AddRange([first, (ushort)(first + 1), (ushort)(first + 2), first, (ushort)(first + 2), (ushort)(first + 3)]);
    }

    /// <summary>
    /// The casts to ushort made while adding do not check anything, so an overfull collage is
    /// caught only here.
    /// </summary>
    public Mesh Finish(string name, IReadOnlyList<string>? joints = null) => _vertices.Count > ushort.MaxValue
        ? throw new InvalidOperationException($"'{name}' has {_vertices.Count} corners: too many for one mesh.")
        : new Mesh([.. _vertices], [.. _inked, .. _plain]) { Name = name, InkIndices = _inked.Count, Joints = joints ?? [] };

    private static Vertex Flat(uint color, Vector3 place) => new()
    {
        Position = place, NormalY = 127, R = (byte)(color >> 16), G = (byte)(color >> 8), B = (byte)color,
    };

    /// <summary>Adds a mesh that one joint carries.</summary>
    public void Add(Mesh mesh, Matrix4x4 place, byte joint = 0)
    {
        var first = _vertices.Count;
        foreach (var vertex in mesh.Vertices)
        {
            var normal = new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ);
            // Scaling changes a normal's length, so it is brought back to 1 and then to 127, the
            // largest signed byte.
            normal = Vector3.Normalize(Vector3.TransformNormal(normal, place)) * 127;
            // The corner keeps its colour, but the joint from sculpting gives way to the one asked
            // for.
            _vertices.Add(vertex with
            {
                Position = Vector3.Transform(vertex.Position, place),
                NormalX = (sbyte)normal.X,
                NormalY = (sbyte)normal.Y,
                NormalZ = (sbyte)normal.Z,
                Joint = joint,
            });
        }

        for (var i = 0; i < mesh.Indices.Length; i++)
        {
            var list = i < mesh.InkIndices ? _inked : _plain;
            list.Add((ushort)(first + mesh.Indices[i]));
        }
    }
}

using System.Numerics;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>
/// The modelling kit. A figure is a pile of simple closed pieces (balls, turned shapes, tubes, slabs), each bound to
/// one bone. The same description gives a fine mesh for portraits and a light one for the field.
/// Space: x to the figure's right, y up, z forward; a common figure is about two units tall. Angles are in degrees.
/// </summary>
public sealed partial class Clay(float detail, BoneNames names)
{
    private readonly List<Piece> _pieces = [];
    private Matrix4x4 _frame = Matrix4x4.Identity;

    /// <summary>A portrait: mouths, brows and other things too small for the field are worth their triangles.</summary>
    public bool IsFine => detail >= 2;

    public Skeleton Skeleton { get; } = new(names);

    /// <summary>Bare nodes that the game looks up, beside the bones in use.</summary>
    public List<string> Ends { get; } = [];

    /// <summary>The bone that carries the pieces made next.</summary>
    public Bone Bone { get; set; }

    /// <summary>Places the pieces that are made inside: turned by the angles, then moved.</summary>
    public void At(Vector3 place, Vector3 turn, Action build)
    {
        var outer = _frame;
        _frame = Matrix4x4.CreateFromQuaternion(Angles.FromEuler(turn)) * Matrix4x4.CreateTranslation(place) * outer;
        build();
        _frame = outer;
    }

    /// <summary>An ellipsoid. A bend may move the points of the unit ball before it gets its size.</summary>
    public void Ball(uint color, Vector3 center, Vector3 radius, Func<Vector3, Vector3>? bend = null)
    {
        var segments = Segments((radius.X + radius.Y + radius.Z) / 3);
        Skin(color, segments, Math.Max(3, segments * 5 / 8), (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            var (ring, y) = MathF.SinCos(v * MathF.PI);
            var point = new Vector3(ring * sin, y, ring * cos);
            return center + (bend?.Invoke(point) ?? point) * radius;
        });
    }

    public void Ball(uint color, Vector3 center, float radius) => Ball(color, center, new Vector3(radius));

    /// <summary>A shape turned around the y axis; the profile runs from the top to the bottom.</summary>
    public void Turned(uint color, Vector3 foot, params (float Y, float Radius)[] profile)
    {
        var last = profile.Length + 1;
        Skin(color, Segments(profile.Max(ring => ring.Radius)), last, (u, v) =>
        {
            var i = (int)MathF.Round(v * last);
            var (y, radius) = i == 0 ? (profile[0].Y, 0) : i == last ? (profile[^1].Y, 0) : profile[i - 1];
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return foot + new Vector3(radius * sin, y, radius * cos);
        });
    }

    /// <summary>A round limb along a path, with round ends.</summary>
    public void Tube(uint color, params (Vector3 Place, float Radius)[] path)
    {
        path = WithRoundEnds(path);
        var ways = new (Vector3 Along, Vector3 Side)[path.Length];
        for (var i = 0; i < path.Length; i++)
        {
            // Each ring turns as little as it can, so that bent tubes aren't twisted.
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)].Place - path[Math.Max(i - 1, 0)].Place);
            var side = i > 0 ? ways[i - 1].Side : MathF.Abs(along.Z) < 0.8f ? Vector3.Cross(along, Vector3.UnitZ) : Vector3.UnitX;
            ways[i] = (along, Vector3.Normalize(side - along * Vector3.Dot(side, along)));
        }

        var last = path.Length + 1;
        Skin(color, Segments(path.Max(ring => ring.Radius)), last, (u, v) =>
        {
            var i = (int)MathF.Round(v * last);
            var ring = Math.Clamp(i - 1, 0, path.Length - 1);
            var ((place, radius), (along, side)) = (path[ring], ways[ring]);
            if (i == 0 || i == last)
                return place + along * radius * (i == 0 ? -0.6f : 0.6f);

            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return place + (side * cos + Vector3.Cross(side, along) * sin) * radius;
        });
    }

    /// <summary>
    /// The simplest of all pieces, for those who are seen by the hundred: pointed at both ends, with few sides. With
    /// two it is a leaf that faces z.
    /// </summary>
    public void Thorn(uint color, int sides, Vector3 foot, Vector3 tip, float radius, float thickest = 0.2f)
    {
        var along = Vector3.Normalize(tip - foot);
        var side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Z) < 0.8f ? Vector3.UnitZ : Vector3.UnitX));
        Skin(color, sides, 2, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            var ring = Vector3.Lerp(foot, tip, thickest) + (side * cos + Vector3.Cross(side, along) * sin) * radius;
            return v == 0 ? foot : v == 1 ? tip : ring;
        });
    }

    /// <summary>A flat cushion with the given outline (star, leaf, blade, wing), facing z.</summary>
    public void Slab(uint color, Vector3 center, float thickness, params Vector2[] outline)
    {
        if (IsClockwise(outline))
            outline = [.. outline.Reverse()];
        var middle = outline.Aggregate(Vector2.Zero, (a, b) => a + b) / outline.Length;
        (float Z, float Scale)[] rings = [(1, 0), (1, 0.72f), (0, 1), (-1, 0.72f), (-1, 0)];
        Skin(color, outline.Length, rings.Length - 1, (u, v) =>
        {
            var (z, scale) = rings[(int)MathF.Round(v * (rings.Length - 1))];
            var edge = outline[(int)MathF.Round(u * outline.Length) % outline.Length];
            return center + new Vector3(Vector2.Lerp(middle, edge, scale), z * thickness / 2);
        });
    }

    /// <summary>
    /// Joins the pieces into one mesh. Light meshes lose the triangles that lie inside another piece of the same bone:
    /// nobody can ever see them. For fine meshes that search would take longer than it saves.
    /// </summary>
    public Model Finish(string name)
    {
        var bones = _pieces.Select(piece => piece.Bone).Distinct().Order().ToList();
        var corners = new List<Vertex>();
        var indices = new List<ushort>();
        var inked = 0;
        foreach (var piece in _pieces.OrderByDescending(piece => piece.HasInk))
        {
            Join(piece, (byte)bones.IndexOf(piece.Bone), corners, indices);
            if (piece.HasInk)
                inked = indices.Count;
        }

        var mesh = new Mesh([.. corners], [.. indices])
        {
            Name = name,
            InkIndices = inked,
            Joints = [.. bones.Select(names.PathOf)],
        };
        return new Model(mesh, Skeleton.ToNodes(mesh.Joints.Concat(Ends)));
    }

    private static (Vector3 Place, float Radius)[] WithRoundEnds((Vector3 Place, float Radius)[] path)
    {
        // Only thick ends need one more ring to look round.
        const float Thin = 0.09f;
        var (start, end) = (Cap(path[0], path[1].Place), Cap(path[^1], path[^2].Place));
        if (path[0].Radius > Thin)
            path = [start, .. path];
        return path[^1].Radius > Thin ? [.. path, end] : path;

        static (Vector3, float) Cap((Vector3 Place, float Radius) end, Vector3 next) =>
            (end.Place + Vector3.Normalize(end.Place - next) * end.Radius * 0.6f, end.Radius * 0.78f);
    }

    private static bool IsClockwise(Vector2[] outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }

        return area < 0;
    }

    private int Segments(float radius) => Math.Clamp((int)MathF.Round(detail * (4f + 9f * MathF.Sqrt(radius))), 5, 40);

    /// <summary>Covers a closed surface with triangles: u runs around, v from one pole to the other.</summary>
    private void Skin(uint color, int around, int along, Func<float, float, Vector3> surface)
    {
        if (detail == OnlyLooking)
            return;

        var rings = along - 1;
        var points = new Vector3[rings * around + 2];
        points[0] = surface(0, 0);
        points[^1] = surface(0, 1);
        for (var ring = 0; ring < rings; ring++)
        {
            for (var i = 0; i < around; i++)
                points[1 + ring * around + i] = surface((float)i / around, (ring + 1f) / along);
        }

        for (var i = 0; i < points.Length; i++)
            points[i] = Vector3.Transform(points[i], _frame);
        var triangles = Cover(around, rings);
        _pieces.Add(new Piece(color, Bone, points, Normals(points, triangles), triangles));
    }

    private static List<int> Cover(int around, int rings)
    {
        var triangles = new List<int>();
        var (low, pole) = (1 + (rings - 1) * around, rings * around + 1);
        for (var i = 0; i < around; i++)
        {
            var next = (i + 1) % around;
            triangles.AddRange([0, 1 + i, 1 + next]);
            for (var ring = 0; ring < rings - 1; ring++)
            {
                var (a, b) = (1 + ring * around, 1 + (ring + 1) * around);
                triangles.AddRange([a + i, b + i, b + next, a + i, b + next, a + next]);
            }

            triangles.AddRange([low + i, pole, low + next]);
        }

        return triangles;
    }

    /// <summary>The normal of a point is the mean of its triangles' normals, weighted by their areas.</summary>
    private static Vector3[] Normals(Vector3[] points, List<int> triangles)
    {
        var normals = new Vector3[points.Length];
        for (var i = 0; i < triangles.Count; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var normal = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }

        return normals;
    }

    private void Join(Piece piece, byte joint, List<Vertex> corners, List<ushort> indices)
    {
        var hidden = FindHidden(piece);
        var places = new int[piece.Points.Length];
        var triangles = piece.Triangles;
        for (var i = 0; i < triangles.Count; i += 3)
        {
            if ((hidden[triangles[i]] & hidden[triangles[i + 1]] & hidden[triangles[i + 2]]) != 0)
                continue;

            for (var k = i; k < i + 3; k++)
            {
                var point = triangles[k];
                if (places[point] == 0)
                {
                    corners.Add(ToVertex(piece, point, joint));
                    places[point] = corners.Count;
                }

                indices.Add((ushort)(places[point] - 1));
            }
        }
    }

    /// <summary>For each point one bit for each piece that covers it.</summary>
    private ulong[] FindHidden(Piece piece)
    {
        var hidden = new ulong[piece.Points.Length];
        if (IsFine)
            return hidden;

        var covers = _pieces.Where(other => other != piece && other.Bone == piece.Bone).Take(64).ToArray();
        for (var i = 0; i < hidden.Length; i++)
        {
            for (var cover = 0; cover < covers.Length; cover++)
            {
                if (covers[cover].Holds(piece.Points[i]))
                    hidden[i] |= 1ul << cover;
            }
        }

        return hidden;
    }

    private Vertex ToVertex(Piece piece, int point, byte joint)
    {
        var normal = Vector3.Normalize(piece.Normals[point] + new Vector3(0, 1e-6f, 0)) * 127;
        return new Vertex
        {
            Position = piece.Points[point] - Skeleton[piece.Bone],
            NormalX = (sbyte)normal.X,
            NormalY = (sbyte)normal.Y,
            NormalZ = (sbyte)normal.Z,
            Joint = joint,
            R = (byte)(piece.Color >> 16),
            G = (byte)(piece.Color >> 8),
            B = (byte)piece.Color,
            A = (byte)(piece.Color >> 24 & 0b1011),
        };
    }
}

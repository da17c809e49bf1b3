using System.Numerics;

namespace Qel.Content.Figures;

/// <summary>A closed surface of one colour on one bone.</summary>
internal sealed class Piece(uint color, Bone bone, Vector3[] points, Vector3[] normals, List<int> triangles)
{
    /// <summary>The corner of its box with the smallest numbers, and the one with the greatest.</summary>
    public Vector3 Low { get; } = points.Aggregate(Vector3.Min);

    public Vector3 High { get; } = points.Aggregate(Vector3.Max);

    public uint Color => color;

    public Bone Bone => bone;

    public bool HasInk => (color & Paint.Bare) == 0;

    public Vector3[] Points => points;

    public Vector3[] Normals => normals;

    /// <summary>Three points each.</summary>
    public List<int> Triangles => triangles;

    /// <summary>The same elsewhere, with nothing that moves it.</summary>
    public Piece Moved(Matrix4x4 way) => new(
        color, Bone.Root,
        Array.ConvertAll(points, point => Vector3.Transform(point, way)),
        Array.ConvertAll(normals, normal => Vector3.TransformNormal(normal, way)),
        triangles);

    /// <summary>Whether a ray from the point leaves the piece once more than it enters it.</summary>
    public bool Holds(Vector3 point)
    {
        if (Vector3.Min(point, Low) != Low || Vector3.Max(point, High) != High)
            return false;

        var isInside = false;
        for (var i = 0; i < triangles.Count; i += 3)
        {
            if (IsHit(point, points[triangles[i]], points[triangles[i + 1]], points[triangles[i + 2]]))
                isInside = !isInside;
        }

        return isInside;
    }

    private static bool IsHit(Vector3 start, Vector3 a, Vector3 b, Vector3 c)
    {
        var way = new Vector3(0.31f, 0.87f, 0.38f);
        var (first, second, from) = (b - a, c - a, start - a);
        var across = Vector3.Cross(way, second);
        var depth = Vector3.Dot(first, across);
        if (depth == 0)
            return false;

        var u = Vector3.Dot(from, across) / depth;
        var normal = Vector3.Cross(from, first);
        var v = Vector3.Dot(way, normal) / depth;
        return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(second, normal) / depth > 0;
    }
}

using System.Numerics;

namespace Qel.Engine;

/// <summary>The triangles of one graphic, in the units of its rectangle. Modifiers may change all of it.</summary>
public sealed class GraphicMesh
{
    private CanvasVertex[] _vertices = [];
    private int[] _indices = [];

    public int VertexCount { get; private set; }

    public Span<CanvasVertex> Vertices => _vertices.AsSpan(0, VertexCount);

    /// <summary>Three for each triangle.</summary>
    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, IndexCount);

    private int IndexCount { get; set; }

    public void Clear() => VertexCount = IndexCount = 0;

    /// <summary>Adds a corner and answers its number.</summary>
    public int Add(in CanvasVertex vertex)
    {
        Grow(ref _vertices, VertexCount + 1);
        _vertices[VertexCount] = vertex;
        return VertexCount++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        Grow(ref _indices, IndexCount + 3);
        _indices[IndexCount++] = a;
        _indices[IndexCount++] = b;
        _indices[IndexCount++] = c;
    }

    /// <summary>Adds an upright rectangle: lower left, upper left, upper right, lower right.</summary>
    public Span<CanvasVertex> AddQuad(Area place, Area uv, uint color)
    {
        var corners = AddQuad();
        for (var i = 0; i < 4; i++)
        {
            var part = new Vector2(i / 2, i is 1 or 2 ? 1 : 0);
            corners[i] = new CanvasVertex
            {
                Position = new Vector3(place.Min + place.Size * part, 0),
                Uv0 = uv.Min + uv.Size * part,
                Color = color,
            };
        }

        return corners;
    }

    /// <summary>Adds four corners for the caller to fill in, in that order, and the two triangles between them.</summary>
    public Span<CanvasVertex> AddQuad()
    {
        var first = VertexCount;
        Grow(ref _vertices, first + 4);
        Grow(ref _indices, IndexCount + 6);
        ReadOnlySpan<int> corners = [0, 1, 2, 2, 3, 0];
        foreach (var corner in corners)
            _indices[IndexCount++] = first + corner;
        VertexCount += 4;
        return _vertices.AsSpan(first, 4);
    }

    /// <summary>Writes the mesh as plain triangles, three corners for each.</summary>
    public void ReadTriangles(List<CanvasVertex> corners)
    {
        corners.EnsureCapacity(corners.Count + IndexCount);
        foreach (var index in Indices)
            corners.Add(_vertices[index]);
    }

    /// <summary>Replaces the mesh by plain triangles.</summary>
    public void SetTriangles(List<CanvasVertex> corners)
    {
        Clear();
        Grow(ref _vertices, corners.Count);
        Grow(ref _indices, corners.Count);
        corners.CopyTo(_vertices);
        for (var i = 0; i < corners.Count; i++)
            _indices[i] = i;
        VertexCount = IndexCount = corners.Count;
    }

    private static void Grow<T>(ref T[] array, int count)
    {
        if (array.Length < count)
            Array.Resize(ref array, Math.Max(count, array.Length * 2));
    }
}

/*
 * Clips triangles to a crop and puts its soft edges into the vertex colours. Cut takes each
 * triangle through the nine bands of the crop: it is copied into _polygon, trimmed by four lines
 * and appended to the mesh as a fan, whose indices gather in _indices. The lists are reused, so
 * the returned span holds only until the next call, and one instance can't serve two calls at
 * once.
 */
using System.Numerics;

namespace Qel.Engine;

/// <summary>Cuts triangles at a crop's edges, and where its soft edges begin, so that colours can fade between.</summary>
internal sealed class Cutter
{
    private readonly List<int> _indices = [];
    private readonly List<CanvasVertex> _polygon = [];
    private readonly List<CanvasVertex> _rest = [];

    /// <summary>Appends the parts inside to the mesh. Answers their triangles, counted from the first vertex.</summary>
    public ReadOnlySpan<int> Cut(CanvasMesh mesh, int first, ReadOnlySpan<int> indices, in CropArea crop)
    {
        _indices.Clear();
        for (var i = 0; i < indices.Length; i += 3)
        {
            for (var band = 0; band < 9; band++)
            {
                var area = Band(crop, band);
                // With hard edges Area equals Solid, so the eight outer bands are empty and band 4
                // alone is cut.
                if (area.Min.X >= area.Max.X || area.Min.Y >= area.Max.Y)
                    continue;

                _polygon.Clear();
                for (var corner = 0; corner < 3; corner++)
                    _polygon.Add(mesh.Vertices[first + indices[i + corner]]);
                Cut(area);
                Append(mesh, first, crop);
            }
        }

        return System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_indices);
    }

    /// <summary>The crop as three by three areas: soft edges around a solid middle.</summary>
    private static Bounds Band(in CropArea crop, int band)
    {
        var (x, y) = (band % 3, band / 3);
        return new Bounds(new Vector2(At(crop, x).X, At(crop, y).Y), new Vector2(At(crop, x + 1).X, At(crop, y + 1).Y));

        static Vector2 At(in CropArea crop, int line) => line switch
        {
            0 => crop.Area.Min,
            1 => crop.Solid.Min,
            2 => crop.Solid.Max,
            _ => crop.Area.Max,
        };
    }

    private void Cut(in Bounds area)
    {
        Cut(Vector2.UnitX, area.Min.X);
        // Negated, the test for the upper side reads max - x >= 0, so one routine serves all four
        // sides.
        Cut(-Vector2.UnitX, -area.Max.X);
        Cut(Vector2.UnitY, area.Min.Y);
        Cut(-Vector2.UnitY, -area.Max.Y);
    }

    /// <summary>Keeps the part of the polygon that lies beyond a line.</summary>
    private void Cut(Vector2 way, float from)
    {
        _rest.Clear();
        for (var i = 0; i < _polygon.Count; i++)
        {
            var (a, b) = (_polygon[i], _polygon[(i + 1) % _polygon.Count]);
            var (depthA, depthB) = (Depth(a), Depth(b));
            if (depthA >= 0)
                _rest.Add(a);
            // Strictly below zero, so a corner on the line isn't added twice. Depths of 3 and -1
            // cross at 3 / 4 of the way from a to b.
            if (depthA * depthB < 0)
                _rest.Add(CanvasVertex.Mix(a, b, depthA / (depthA - depthB)));
        }

        _polygon.Clear();
        _polygon.AddRange(_rest);

        float Depth(in CanvasVertex vertex) =>
            Vector2.Dot(new Vector2(vertex.Position.X, vertex.Position.Y), way) - from;
    }

    private void Append(CanvasMesh mesh, int first, in CropArea crop)
    {
        if (_polygon.Count < 3)
            return;

        // Has to be read before Append raises the count; the indices count from first.
        var start = mesh.VertexCount - first;
        var target = mesh.Append(_polygon.Count);
        for (var i = 0; i < _polygon.Count; i++)
        {
            target[i] = _polygon[i];
            var strength = crop.Strength(new Vector2(target[i].Position.X, target[i].Position.Y));
            if (strength < 1)
                target[i].Color = new Color(1, 1, 1, strength).Shade(target[i].Color);
        }

        // Cut by straight lines, a triangle stays convex, so a fan covers it: five corners give
        // 0-1-2, 0-2-3 and 0-3-4.
        for (var i = 2; i < _polygon.Count; i++)
            _indices.AddRange(start, start + i - 1, start + i);
    }
}

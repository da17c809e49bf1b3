using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>What graphics need to have in common to be drawn in one go.</summary>
internal readonly record struct BatchKey(Material Material, Texture Texture, Stencil Stencil);

/// <summary>
/// Puts graphics together that are drawn alike. One may join an earlier batch when nothing drawn since then lies
/// below it, so a list of rows with pictures and texts takes two batches, not two for each row.
/// </summary>
internal sealed class CanvasBatches
{
    private const int LookBack = 12;

    private readonly List<Batch> _batches = [];
    private readonly List<Piece> _pieces = [];
    private uint[] _indices = [];
    private int _indexCount;

    public void Clear()
    {
        _batches.Clear();
        _pieces.Clear();
        _indexCount = 0;
    }

    /// <summary>Adds a graphic's triangles; its indices count from its first vertex.</summary>
    public void Add(in BatchKey key, in Bounds bounds, int firstVertex, ReadOnlySpan<int> indices)
    {
        var number = Find(key, bounds);
        ref var batch = ref CollectionsMarshal.AsSpan(_batches)[number];
        batch.Bounds = batch.Bounds.With(bounds);
        batch.IndexCount += indices.Length;

        _pieces.Add(new Piece(number, _indexCount, indices.Length));
        if (_indices.Length < _indexCount + indices.Length)
            Array.Resize(ref _indices, Math.Max(_indexCount + indices.Length, _indices.Length * 2));
        foreach (var index in indices)
            _indices[_indexCount++] = (uint)(firstVertex + index);
    }

    /// <summary>Writes the triangles batch by batch.</summary>
    public void WriteTo(CanvasMesh mesh, List<CanvasRange> ranges)
    {
        ranges.Clear();
        var start = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(_batches))
        {
            var (material, texture, stencil) = batch.Key;
            ranges.Add(new CanvasRange(material, texture, stencil, start, batch.IndexCount));
            (batch.Next, start) = (start, start + batch.IndexCount);
        }

        if (mesh.Indices.Length < start)
            mesh.Indices = new uint[Math.Max(start, mesh.Indices.Length * 2)];
        mesh.IndexCount = start;
        var batches = CollectionsMarshal.AsSpan(_batches);
        foreach (var (number, first, count) in _pieces)
        {
            _indices.AsSpan(first, count).CopyTo(mesh.Indices.AsSpan(batches[number].Next));
            batches[number].Next += count;
        }
    }

    private int Find(in BatchKey key, in Bounds bounds)
    {
        var batches = CollectionsMarshal.AsSpan(_batches);
        for (var i = batches.Length - 1; i >= Math.Max(0, batches.Length - LookBack); i--)
        {
            if (batches[i].Key == key)
                return i;
            if (batches[i].Bounds.Touches(bounds))
                break;
        }

        _batches.Add(new Batch { Key = key, Bounds = bounds });
        return _batches.Count - 1;
    }

    private struct Batch
    {
        public BatchKey Key;
        public Bounds Bounds;
        public int IndexCount;

        /// <summary>Where the next piece goes.</summary>
        public int Next;
    }

    private readonly record struct Piece(int Batch, int First, int Count);
}

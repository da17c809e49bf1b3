/*
 * Walks the objects below a canvas, lists their graphics with the alpha, crop and stencil they
 * inherit, and turns that list into one vertex buffer with batched index ranges. Prepare drives
 * it: Collect rebuilds the list only after MarkOrder, and Paint rebuilds the whole mesh if the
 * order, a graphic or a crop has changed. Entries refer to crops by index, so both lists are
 * cleared and filled together. The order of entries carries meaning: a mask's graphics come before
 * its children and once more after them.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>
/// Joins the graphics of a canvas into one mesh with few ranges. Nothing happens in frames in which nothing has
/// changed.
/// </summary>
internal sealed class CanvasPainter(Canvas canvas)
{
    private readonly List<Entry> _entries = [];
    private readonly List<CropArea> _crops = [];
    private readonly CanvasBatches _batches = new();
    private readonly Cutter _cutter = new();
    private bool _isOrderKnown;

    public CanvasMesh Mesh { get; } = new();

    public List<CanvasRange> Ranges { get; } = [];

    /// <summary>Graphics with all that comes from above them, in drawing order.</summary>
    public List<Entry> Entries => _entries;

    public void MarkOrder() => _isOrderKnown = false;

    public void Prepare()
    {
        var hasChanged = !_isOrderKnown;
        if (!_isOrderKnown)
            Collect();

        // The |= doesn't short-circuit, so each graphic is updated even after an earlier one has
        // reported a change, and Paint finds all meshes ready.
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
            hasChanged |= entry.Graphic.Update();
        foreach (ref readonly var crop in CollectionsMarshal.AsSpan(_crops))
            hasChanged |= crop.Source.Rect.HasMoved;

        if (hasChanged)
            Paint();
    }

    private void Collect()
    {
        _isOrderKnown = true;
        _entries.Clear();
        _crops.Clear();
        // A canvas that isn't running leaves the list empty, and Paint then empties the mesh.
        if (canvas.IsRunning)
            Collect(canvas.SceneObject, new Surroundings(AlphaAbove(), -1, 0, 0));
    }

    /// <summary>A canvas with its own order still fades with everything above it.</summary>
    private float AlphaAbove()
    {
        // Starts at the parent because Look multiplies in the canvas's own alpha: 0.5 above and
        // 0.8 here give 0.4, not 0.32.
        var alpha = 1f;
        for (var place = canvas.Rect.Parent; place is not null; place = place.Parent)
            alpha *= (place as Rect)?.Alpha ?? 1;
        return alpha;
    }

    private void Collect(SceneObject place, Surroundings around)
    {
        if (!place.IsActive)
            return;

        var (mask, isElsewhere) = Look(place, ref around);
        if (isElsewhere)
            return;

        var inside = around;
        var first = _entries.Count;
        AddGraphics(place, around, mask);
        var end = _entries.Count;
        if (mask is not null)
        {
            // Graphics on the mask's own object keep the outer depth; only its children go one
            // deeper. A soft mask at depth 1 inside a soft one at depth 0 adds bit 1 to bit 0,
            // which makes 3.
            inside.SoftLevels |= mask.IsSoft ? 1 << around.Depth : 0;
            inside.Depth++;
        }

        foreach (var child in CollectionsMarshal.AsSpan(place.ChildList))
            Collect(child, inside);

        // Closes the mask once its children are listed. The end is fixed beforehand as the list
        // grows here: a mask graphic at 4 with children at 5 to 7 gets its closing entry at 8.
        for (var i = first; mask is not null && i < end; i++)
            _entries.Add(_entries[i] with { Stencil = Mask.End(around.Depth) });
    }

    /// <summary>What the components of an object mean for all that is drawn on it and below.</summary>
    private (Mask? Mask, bool IsElsewhere) Look(SceneObject place, ref Surroundings around)
    {
        Mask? mask = null;
        around.Alpha *= (place.Transform as Rect)?.Alpha ?? 1;
        foreach (var component in CollectionsMarshal.AsSpan(place.ComponentList))
        {
            // Such a canvas lists this branch with its own painter. The canvas being painted is
            // let through, or its walk would stop at the first object.
            if (component is Canvas { IsRunning: true, HasOwnOrder: true } && component != canvas)
                return (null, true);

            if (component is Mask { IsMasking: true } found)
            {
                mask = found;
            }
            else if (component is Crop { IsRunning: true } crop)
            {
                // Links to the crop around it, which has a lower index. As the surroundings are
                // passed by reference, the new crop also applies to graphics on this object.
                _crops.Add(new CropArea(crop, around.Crop));
                around.Crop = _crops.Count - 1;
            }
        }

        if (mask is not null && around.Depth >= Mask.DeepestNesting)
        {
            // Without the mask the object is drawn like any other: the depth stays, and no closing
            // entry follows.
            Log.Error($"'{place.Path}' lies below too many masks and doesn't mask.");
            mask = null;
        }

        return (mask, false);
    }

    private void AddGraphics(SceneObject place, Surroundings around, Mask? mask)
    {
        foreach (var component in CollectionsMarshal.AsSpan(place.ComponentList))
        {
            if (component is not Graphic { IsRunning: true } graphic)
                continue;

            // A mask's graphic opens the mask even if it isn't maskable itself. A graphic that
            // isn't maskable ignores masks and crops above and keeps its own stencil.
            var stencil = mask is not null
                ? Mask.Begin(around.Depth) with { HidesColor = !mask.ShowsGraphic }
                : graphic.IsMaskable && around.Depth > 0
                    ? Mask.Inside(around.Depth, graphic.FadesUnderMasks ? around.SoftLevels : 0)
                    : graphic.Stencil;
            _entries.Add(new Entry(graphic, around.Alpha, graphic.IsMaskable ? around.Crop : -1, stencil));
        }
    }

    private void Paint()
    {
        // Measured from the root, even for an inner canvas with its own order, because Canvas.Draw
        // places the mesh with the root's matrix.
        Matrix4x4.Invert(canvas.Root.Rect.World, out var toCanvas);
        foreach (ref var crop in CollectionsMarshal.AsSpan(_crops))
            crop.Measure(toCanvas, _crops);

        Mesh.VertexCount = 0;
        _batches.Clear();
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
            Paint(entry, toCanvas);
        _batches.WriteTo(Mesh, Ranges);
        Mesh.Version++;
    }

    private void Paint(in Entry entry, in Matrix4x4 toCanvas)
    {
        var graphic = entry.Graphic;
        var tint = graphic.Tint with { A = graphic.Tint.A * entry.Alpha };
        var matrix = graphic.Rect.World * toCanvas;
        // Cleared before the returns below, so a graphic that is empty or fully faded loses the
        // mark too.
        graphic.Rect.HasMoved = false;
        if (graphic.Mesh.VertexCount == 0 || tint.A <= 0)
            return;

        var first = Mesh.VertexCount;
        var bounds = Copy(graphic.Mesh, matrix, tint);
        var indices = graphic.Mesh.Indices;
        if (entry.Crop >= 0)
        {
            ref readonly var crop = ref CollectionsMarshal.AsSpan(_crops)[entry.Crop];
            if (!crop.Touches(bounds))
            {
                // Wholly outside the crop, so the vertices just appended are given up again.
                Mesh.VertexCount = first;
                return;
            }

            if (!crop.Holds(bounds))
            {
                indices = _cutter.Cut(Mesh, first, indices, crop);
                // The smaller rectangle overlaps fewer batches, so later graphics can more often
                // join an earlier one.
                bounds = bounds.Within(crop.Area);
            }
        }

        if (indices.Length == 0)
            return;

        var isMask = entry.Stencil.Operation != StencilOperation.Keep;
        var material = isMask ? Mask.Cutting(graphic.ShownMaterial) : graphic.ShownMaterial;
        _batches.Add(new BatchKey(material, graphic.Texture, entry.Stencil), bounds, first, indices);
    }

    /// <summary>Appends the vertices in the canvas's units. Answers the rectangle around them.</summary>
    private Bounds Copy(GraphicMesh source, in Matrix4x4 matrix, Color tint)
    {
        var vertices = source.Vertices;
        var target = Mesh.Append(vertices.Length);
        // Inverted at first, so that the first vertex sets both corners; the caller has already
        // turned away empty meshes.
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < vertices.Length; i++)
        {
            ref var vertex = ref target[i];
            vertex = vertices[i];
            vertex.Position = Vector3.Transform(vertex.Position, matrix);
            var place = new Vector2(vertex.Position.X, vertex.Position.Y);
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }

        if (tint != Color.White)
        {
            foreach (ref var vertex in target)
                vertex.Color = tint.Shade(vertex.Color);
        }

        return new Bounds(min, max);
    }

    /// <summary>A graphic with what it gets from the objects above.</summary>
    internal readonly record struct Entry(Graphic Graphic, float Alpha, int Crop, Stencil Stencil);

    /// <summary>
    /// Passed down by value, so changes for one branch don't reach its siblings. Crop is an index,
    /// -1 for none; Depth counts the masks around.
    /// </summary>
    private record struct Surroundings(float Alpha, int Crop, int Depth, int SoftLevels);
}

namespace Qel.Client.Gfx;

/// <summary>
/// Gives the corners of a graphic a value each and changes every vertex by what lies between them, over the whole graphic
/// or over each sign of a text.
/// </summary>
public abstract class CornerModifier<T> : MeshModifier
{
    /// <summary>Signs are quads of two triangles.</summary>
    private const int CornersOfSign = 6;

    private static readonly List<CanvasVertex> _corners = [];

    /// <summary>Moves the values up or down by so many heights, between -1 and 1.</summary>
    public float GradientOffsetVertical { get; set => Change(ref field, Math.Clamp(value, -1, 1)); }

    public float GradientOffsetHorizontal { get; set => Change(ref field, Math.Clamp(value, -1, 1)); }

    /// <summary>Each sign has all the values for itself.</summary>
    public bool SplitTextGradient { get; set => Change(ref field, value); }

    public override void Modify(GraphicMesh mesh)
    {
        _corners.Clear();
        mesh.ReadTriangles(_corners);
        var all = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_corners);
        var step = SplitTextGradient ? CornersOfSign : Math.Max(all.Length, 1);
        for (var first = 0; first < all.Length; first += step)
            ModifyPart(all.Slice(first, Math.Min(step, all.Length - first)));
        mesh.SetTriangles(_corners);
    }

    protected abstract T Mix(float fromLeft, float fromBelow);

    protected abstract void Apply(ref CanvasVertex vertex, T value);

    protected void Change<TValue>(ref TValue field, TValue value)
    {
        if (SetPropertyUtility.Set(ref field, value))
            Graphic.IfAlive()?.MarkMesh();
    }

    private void ModifyPart(Span<CanvasVertex> corners)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var corner in corners)
            (low, high) = (Vector3.Min(low, corner.Position), Vector3.Max(high, corner.Position));
        var size = high - low;
        foreach (ref var corner in corners)
        {
            var place = corner.Position - low;
            var fromLeft = (size.X > 0 ? place.X / size.X : 0) + GradientOffsetHorizontal;
            var fromBelow = (size.Y > 0 ? place.Y / size.Y : 0) + GradientOffsetVertical;
            Apply(ref corner, Mix(Math.Clamp(fromLeft, 0, 1), Math.Clamp(fromBelow, 0, 1)));
        }
    }
}

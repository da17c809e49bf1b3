/*
 * Draws an image together with a second one through a material of its own. Settings reach the
 * material through SetMode, which the constructor calls once and Change repeats after each real
 * change. FillMesh gives every vertex two sets of texture coordinates, one per picture, each
 * scaled and shifted by its own Area.
 */
namespace Qel.Client.Gfx;

public enum MultiImageBlendType
{
    Normal,
    Add,
    Subtract,
}

public enum MultiImageMultiMode
{
    /// <summary>The second picture cuts out the first.</summary>
    Mask,

    /// <summary>It lies on the first.</summary>
    Decal,

    /// <summary>Shows where its parts come from.</summary>
    Debug,
}

public enum MultiImageImage2UVType
{
    /// <summary>Both pictures lie alike.</summary>
    Copy,

    /// <summary>The second one covers what is drawn of the first.</summary>
    Normalize,
}

/// <summary>An image through or on another one. Both can be scrolled.</summary>
public sealed class MultiImage : Image
{
    private readonly Material _own = new("Dasko/UI/MultiImage");

    public MultiImage()
    {
        Material = _own;
        // Change skips values equal to the present ones, so the defaults get into the material
        // only by this call.
        SetMode();
    }

    public Sprite? Image2 { get; set => Change(ref field, value); }

    public Color Color2 { get; set => Change(ref field, value); } = Color.White;

    public MultiImageBlendType BlendType { get; set => Change(ref field, value); }

    public MultiImageMultiMode MultiMode { get; set => Change(ref field, value); }

    public MultiImageImage2UVType Image2UVType { get; set => Change(ref field, value); }

    /// <summary>Offset and size of the first picture's part.</summary>
    public Area UVScale { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    public Area UV1Scale { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Lets the second picture repeat at its own size.</summary>
    public void CalculateWH()
    {
        // On a rectangle 200 wide, a second picture 50 wide gets a width of 4, so four repeats.
        // The offset stays, and a later resize needs another call.
        if (Image2 is { } second)
            UV1Scale = new(UV1Scale.X, UV1Scale.Y, Rect.Size.X / second.Area.Width, Rect.Size.Y / second.Area.Height);
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        base.FillMesh(mesh);
        // The bounds start inside out, so the first vertex sets both.
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref var vertex in mesh.Vertices)
        {
            var corner = new Vector2(vertex.Position.X, vertex.Position.Y);
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        }

        // Keeps the division below from dividing by zero when the mesh has no width or height.
        var size = Vector2.Max(high - low, new(float.Epsilon));
        // Null under Copy, and also under Normalize without a second picture; both then use the
        // first picture's coordinates.
        var cover = Image2UVType == MultiImageImage2UVType.Normalize ? Image2?.Uv : null;
        foreach (ref var vertex in mesh.Vertices)
        {
            var place = (new Vector2(vertex.Position.X, vertex.Position.Y) - low) / size;
            // Must be read before Uv0 is overwritten, or Copy would carry the first picture's
            // scaling into the second as well. Under Normalize a vertex halfway across the mesh
            // gets the middle of the second sprite's part.
            var second = cover is { } part ? part.Min + part.Size * Vector2.Clamp(place, Vector2.Zero, Vector2.One) : vertex.Uv0;
            vertex.Uv0 = vertex.Uv0 * UVScale.Size + UVScale.Min;
            vertex.Uv1 = second * UV1Scale.Size + UV1Scale.Min;
        }
    }

    private void SetMode()
    {
        // White stands in where there is no second picture.
        _own.Set("_MaskTex", Image2 is { } second ? second.Texture : Texture.White);
        _own.Set("_Color", Color2);
        // The cast carries over the number, not the name, so reordering MultiImageBlendType would
        // change the blending.
        VexoUIMaterial.SetBlend(_own, (BlendControl)BlendType);
        _own.SetKeyword("_MODE_MASK", MultiMode == MultiImageMultiMode.Mask);
        _own.SetKeyword("_MODE_DECAL", MultiMode == MultiImageMultiMode.Decal);
        _own.SetKeyword("_MODE_DEBUG", MultiMode == MultiImageMultiMode.Debug);
    }

    /// <summary>
    /// An equal value ends here, which spares writing the material and marking the graphic again.
    /// </summary>
    private void Change<T>(ref T field, T value)
    {
        if (!SetPropertyUtility.Set(ref field, value))
            return;

        SetMode();
        MarkAll();
    }
}

namespace Qel.Client;

/// <summary>
/// An image that shows through a second picture. Both can run through the element, so that a pattern moves inside a fixed
/// shape or a shape uncovers a fixed picture.
/// </summary>
public sealed class VexoUIMaskedImage : Image
{
    private readonly Material _own = new(VexoUIShaderName.AlphaMask);

    public VexoUIMaskedImage() => Material = _own;

    /// <summary>How an offset moves a picture.</summary>
    public enum UVAnimMode
    {
        /// <summary>What leaves at one side comes back at the other. The offset counts in pictures.</summary>
        Scroll,

        /// <summary>What lies beside the picture in its texture follows. The offset counts in textures.</summary>
        Window,
    }

    public Sprite? Mask { get; set => Change(ref field, value); }

    /// <summary>Used in place of the mask while it is set.</summary>
    public Sprite? OverrideMask { get; set => Change(ref field, value); }

    /// <summary>Normal, Add or Subtract.</summary>
    public BlendControl Blend
    {
        get;
        set
        {
            if (SetPropertyUtility.Set(ref field, value))
                VexoUIMaterial.SetBlend(_own, value);
        }
    }

    public UVAnimMode ImageUVAnimMode { get; set => Change(ref field, value); }

    public UVAnimMode MaskUVAnimMode { get; set => Change(ref field, value); }

    [Animated]
    public Vector2 ImageOffset { get; set => Change(ref field, value); }

    [Animated]
    public Vector2 MaskOffset { get; set => Change(ref field, value); }

    public Sprite? ShownMask => OverrideMask ?? Mask;

    /// <summary>Tiled images repeat both pictures together. Sliced and filled ones aren't drawn.</summary>
    protected override void FillMesh(GraphicMesh mesh)
    {
        _own.Set(VexoUIShaderPropertyID.MaskTexture, ShownMask is { } mask ? mask.Texture : Texture.White);
        if ((ShownSprite ?? ShownMask) is not { } picture)
        {
            base.FillMesh(mesh);
            return;
        }

        if (Kind is ImageKind.Sliced or ImageKind.Filled)
            return;

        var isTiled = Kind == ImageKind.Tiled;
        var place = isTiled ? Rect.Area : PlaceOf(picture);
        var times = isTiled ? place.Size * PixelsPerUnit / picture.Size : Vector2.One;
        Pattern.Fill(
            mesh, place, Lay(ShownSprite, ImageUVAnimMode, ImageOffset, times), Lay(ShownMask, MaskUVAnimMode, MaskOffset, times),
            Color.ToBytes());
    }

    private static Pattern Lay(Sprite? sprite, UVAnimMode mode, Vector2 offset, Vector2 times) =>
        new(sprite?.Uv ?? new(0, 0, 1, 1), offset - new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y)), times)
        {
            IsWindow = mode == UVAnimMode.Window && times == Vector2.One,
        };

    private void Change<T>(ref T field, T value)
    {
        if (SetPropertyUtility.Set(ref field, value))
            MarkMesh();
    }
}

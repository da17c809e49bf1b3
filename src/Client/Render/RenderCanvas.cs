namespace Qel.Client.Gfx;

/// <summary>A render target that shows its texture on the canvas itself.</summary>
public sealed class RenderCanvas : RenderTarget
{
    private bool _waitOneFrame;

    /// <summary>Where a size comes from.</summary>
    public enum RenderType
    {
        ScreenSize,
        RectBased,
        Fixed,
    }

    public RenderType RenderSize { get; set; } = RenderType.RectBased;

    /// <summary>The size of the picture on the canvas.</summary>
    public RenderType PasteSize { get; set; } = RenderType.RectBased;

    /// <summary>Factors on the texture's size.</summary>
    public (float Width, float Height) StretchRate { get; init; } = (1, 1);

    /// <summary>Copied onto the picture.</summary>
    public Material? Material { get; init; }

    /// <summary>Shows the texture. Without one that was set it is made, as large as <see cref="PasteSize"/> says.</summary>
    public RawImage? RawImage { get; set; }

    private Rect Rect => (Rect)Transform;

    public override void ForceCreate()
    {
        if (RenderTexture.IsAlive())
            return;

        var (width, height) = SizeOf(RenderSize);
        CreateRenderTexture((int)(StretchRate.Width * (int)width), (int)(StretchRate.Height * (int)height));
        if (!RawImage.IsAlive())
            RawImage = MakeRawImage();
        RawImage.Picture = RenderTexture;
    }

    protected override void OnStart()
    {
        if (AutoCreate && RenderSize != RenderType.RectBased)
            ForceCreate();
    }

    /// <summary>A rectangle gets its size from the layout, which takes a frame.</summary>
    protected override void OnUpdate()
    {
        if (!AutoCreate || RenderSize != RenderType.RectBased)
            return;

        if (_waitOneFrame)
            ForceCreate();
        _waitOneFrame = true;
    }

    private RawImage MakeRawImage()
    {
        var image = new RawImage { Name = "RawImage", SceneObject = { Layer = SceneObject.Layer } };
        if (Material.IsAlive())
            image.Material = new Material(Material);
        image.SceneObject.SetParent(SceneObject);
        // The screen is as large as the canvas that covers it, whose units may be others than pixels.
        var whole = SceneObject.GetAbove<Canvas>()!.Root; // otherwise nothing shows
        (image.Width, image.Height) = PasteSize == RenderType.ScreenSize ? (whole.Width, whole.Height) : SizeOf(PasteSize);
        return image;
    }

    private (float Width, float Height) SizeOf(RenderType type) => type switch
    {
        RenderType.ScreenSize => (Screen.Size.X, Screen.Size.Y),
        RenderType.RectBased => (Rect.Size.X, Rect.Size.Y),
        _ => (Width, Height),
    };
}

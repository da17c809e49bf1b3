namespace Qel.Client.Gfx;

/// <summary>A texture that cameras draw into, for whoever shows it.</summary>
public class RenderTarget : Component
{
    public IReadOnlyList<Camera> Cameras { get; set; } = [];

    public int Width { get; set; }

    public int Height { get; set; }

    /// <summary>The texture is made when the component starts.</summary>
    public bool AutoCreate { get; init; } = true;

    /// <summary>More than one smooths the edges.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Bits for the depth of what is drawn; without any, things cover each other in their order.</summary>
    public int Depth { get; init; } = 24;

    public TextureFormat Format { get; init; }

    public TextureWrap WrapMode { get; init; }

    public TextureFilter FilterMode { get; init; }

    public RenderTexture? RenderTexture { get; private set; }

    /// <summary>Makes the texture unless there is one.</summary>
    public virtual void ForceCreate() => CreateRenderTexture(Width, Height);

    /// <summary>Makes a new one for other cameras.</summary>
    public void ForceCreate(IReadOnlyList<Camera> cameras)
    {
        Cameras = cameras;
        Release();
        ForceCreate();
    }

    /// <summary>Makes one of that size; a texture that exists stays.</summary>
    public void ForceCreate(IReadOnlyList<Camera> cameras, int width, int height)
    {
        (Cameras, Width, Height) = (cameras, width, height);
        ForceCreate();
    }

    /// <summary>Draws one picture of a camera.</summary>
    public void Capture(Camera camera)
    {
        camera.Target = RenderTexture;
        if (RenderTexture.IsAlive())
            camera.Render();
        camera.Target = null;
    }

    protected void CreateRenderTexture(int width, int height)
    {
        if (RenderTexture.IsAlive())
            return;

        RenderTexture = new RenderTexture(width, height)
        {
            Name = Name, Samples = Samples, HasDepth = Depth > 0, Format = Format, Wrap = WrapMode, Filter = FilterMode,
        };
        foreach (var camera in Cameras)
            camera.Target = RenderTexture;
    }

    protected override void OnStart()
    {
        if (AutoCreate)
            ForceCreate();
    }

    protected override void OnDestroyed() => Release();

    private void Release()
    {
        if (RenderTexture.IsAlive())
            RenderTexture.Destroy();
        RenderTexture = null;
    }
}

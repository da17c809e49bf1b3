/*
 * Bakes a gradient into a strip of 256 texels and gives it, with two blend factors, to a material
 * for the Image on the same object. OnStart sets the factors, fills the strip through
 * ApplyGradient and only then puts the material on the image; OnDestroyed takes it off. Blend is
 * read once, at the start.
 */
namespace Qel.Client.Gfx;

/// <summary>Paints an image anew: its darkest parts get the gradient's first colour, its brightest ones the last.</summary>
public sealed class GradationMap : Component
{
    private const int Steps = 256;

    private readonly Material _material = new("Qel/GradationMap");
    private readonly Texture _gradationTexture = new(Steps, 1, new byte[Steps * 4]) { Name = "Gradation", Filter = TextureFilter.Sharp };

    public enum BlendControl
    {
        Normal,
        Add,
    }

    /// <summary>A change shows after <see cref="ApplyGradient"/>.</summary>
    public Gradient Gradient { get; set; } = new();

    public BlendControl Blend { get; init; }

    public void ApplyGradient()
    {
        var pixels = _gradationTexture.Pixels.AsSpan();
        // Dividing by 255 reaches both ends of the gradient: texel 0 takes it at 0, texel 255 at
        // 1.
        for (var i = 0; i < Steps; i++)
            BitConverter.TryWriteBytes(pixels[(i * 4)..], Gradient.At(i / (Steps - 1f)).ToBytes());
        _gradationTexture.Apply();
        _material.Set("_GradationMap", _gradationTexture);
    }

    protected override void OnStart()
    {
        _material.Set("_SrcBlend", (int)BlendFactor.SourceAlpha);
        // Add leaves what lies behind at full strength; Normal dims it by the source's alpha.
        _material.Set("_DstBlend", (int)(Blend == BlendControl.Add ? BlendFactor.One : BlendFactor.OneMinusSourceAlpha));
        ApplyGradient();
        if (SceneObject.Get<Image>() is { } image)
            image.Material = _material;
    }

    protected override void OnDestroyed()
    {
        _gradationTexture.Destroy();
        if (SceneObject.Get<Image>() is { } image)
            image.Material = null;
    }
}

using Qel.Engine;

namespace Qel.Client;

/// <summary>Lets an animation write settings of a material that its object alone has.</summary>
public abstract class MaterialWriter : Component
{
    private Material? _own;

    protected override void OnCreated()
    {
        _own = FindMaterial();
        OnAnimated();
    }

    protected override void OnAnimated()
    {
        if (_own.IsAlive())
            Write(_own);
    }

    protected virtual Material? FindMaterial() => SceneObject.Get<Renderer>()?.OwnMaterial;

    protected abstract void Write(Material material);
}

/// <summary>Colours a thing in the world.</summary>
public sealed class MaterialAnimator : MaterialWriter
{
    [Animated]
    public Color Color { get; set; } = Color.White;

    protected override void Write(Material material) =>
        material.Set(material.Has("_BaseColor") ? "_BaseColor" : "_Color", Color);
}

/// <summary>Lets a picture appear out of its own shades.</summary>
public sealed class MaterialMaskThreshold : MaterialWriter
{
    [Animated]
    public Color MainColor { get; set; } = Color.White;

    [Animated]
    public Color SubColor { get; set; } = Color.White;

    [Animated]
    public float Threshold { get; set; }

    protected override void Write(Material material)
    {
        material.Set("_Color", MainColor);
        material.Set("_SubColor", SubColor);
        material.Set("_Thres", Threshold);
    }
}

/// <summary>Takes the colours out of an image.</summary>
public sealed class SaturationAnimator : MaterialWriter
{
    /// <summary>1 is grey.</summary>
    [Animated]
    public float Saturation { get; set; }

    protected override Material? FindMaterial()
    {
        if (SceneObject.Get<Image>() is not { } image)
            return null;

        image.Material = image.Material.Has("_Saturation") ? new Material(image.Material) : new Material("UI/Saturation");
        return image.Material;
    }

    protected override void Write(Material material) => material.Set("_Saturation", Saturation);
}

/// <summary>Colours a line in the world.</summary>
public sealed class OvLineRenderer : MaterialWriter
{
    [Animated]
    public Color Color { get; set; } = Color.White;

    protected override void Write(Material material) => material.Set("_Color", Color);
}

/// <summary>Lets bright places shine as strongly as an animation says.</summary>
public sealed class BloomAnimation : Component
{
    [Animated]
    public float Intensity { get; set; }

    protected override void OnUpdate()
    {
        if (SceneObject.Get<PictureEffects>() is { } effects)
            effects.Bloom.Intensity = Intensity;
    }
}

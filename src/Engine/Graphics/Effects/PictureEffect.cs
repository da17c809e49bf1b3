using System.Numerics;

namespace Qel.Engine;

/// <summary>One of the works on a finished picture.</summary>
public abstract class PictureEffect
{
    public bool IsActive { get; set; }

    /// <summary>Switches its part of the shader on.</summary>
    internal abstract string Keyword { get; }

    internal abstract void Fill(Material material, Camera camera);
}

public sealed class ColorGrading : PictureEffect
{
    /// <summary>Multiplied with all colours; beyond 1 it brightens.</summary>
    public Color Filter { get; set; } = Color.White;

    /// <summary>1 leaves it as it is.</summary>
    public float Contrast { get; set; } = 1;

    /// <summary>0 is grey, 1 leaves it as it is.</summary>
    public float Saturation { get; set; } = 1;

    internal override string Keyword => "GRADING";

    internal override void Fill(Material material, Camera camera)
    {
        material.Set("_Filter", Filter);
        material.Set("_Contrast", Contrast);
        material.Set("_Saturation", Saturation);
    }
}

/// <summary>Bright places shine over what is beside them.</summary>
public sealed class Bloom : PictureEffect
{
    public float Intensity { get; set; } = 0.5f;

    /// <summary>From which brightness on.</summary>
    public float Threshold { get; set; } = 0.85f;

    internal override string Keyword => "BLOOM";

    internal override void Fill(Material material, Camera camera) =>
        material.Set("_Bloom", new Vector4(Intensity, Threshold, 0, 0));
}

/// <summary>The corners are darker.</summary>
public sealed class Vignette : PictureEffect
{
    public float Intensity { get; set; } = 0.3f;

    public Color Color { get; set; } = Color.Rgb(0x204A50);

    internal override string Keyword => "VIGNETTE";

    internal override void Fill(Material material, Camera camera) => material.Set("_Vignette", Color with { A = Intensity });
}

/// <summary>Sharp near one point of the ground, blurred before and behind it.</summary>
public sealed class DepthOfField : PictureEffect
{
    /// <summary>What the eye rests on.</summary>
    public Vector3 Focus { get; set; }

    /// <summary>Part of the picture's height that is sharp.</summary>
    public float Range { get; set; } = 0.7f;

    internal override string Keyword => "FOCUS";

    /// <summary>On the ground, what lies higher in the picture is farther away.</summary>
    internal override void Fill(Material material, Camera camera) =>
        material.Set("_Focus", new Vector4(camera.WorldToViewport(Focus).Y, Range / 2, 0, 0));
}

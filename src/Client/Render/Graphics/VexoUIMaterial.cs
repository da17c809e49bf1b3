namespace Qel.Client;

/// <summary>How a graphic mixes with what lies below it.</summary>
public enum BlendControl
{
    Normal,
    Add,
    Subtract,
    Multiply,
    Burn,
}

/// <summary>What happens to a graphic's colours.</summary>
public enum ColorControl
{
    None,

    /// <summary>They turn grey.</summary>
    Saturation,
    Alpha,
}

/// <summary>What a decorated graphic's material does.</summary>
public readonly record struct VexoUIMaterialSettings(
    ColorControl ColorControl, float SaturationStrength, BlendControl BlendControl, bool ColorAsAlpha)
{
    /// <summary>The graphic's own material won't do.</summary>
    public bool NeedMyMaterial => ColorControl != ColorControl.None || ColorAsAlpha || BlendControl != BlendControl.Normal;
}

/// <summary>
/// The variants of materials that decorated graphics draw with. Graphics with the same settings share one, so that they are
/// still drawn in one go.
/// </summary>
public static class VexoUIMaterial
{
    private static readonly string[] _needed =
    [
        VexoUIShaderPropertyID.SaturationStrength, VexoUIShaderPropertyID.SrcBlend,
        VexoUIShaderPropertyID.DstBlend, VexoUIShaderPropertyID.BlendOp,
    ];

    private static readonly (BlendFactor Source, BlendFactor Target, BlendOperation Operation)[] _blends =
    [
        (BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha, BlendOperation.Add),
        (BlendFactor.SourceAlpha, BlendFactor.One, BlendOperation.Add),
        (BlendFactor.SourceAlpha, BlendFactor.One, BlendOperation.ReverseSubtract),
        (BlendFactor.Zero, BlendFactor.SourceColor, BlendOperation.Add),
        (BlendFactor.One, BlendFactor.SourceAlpha, BlendOperation.ReverseSubtract),
    ];

    private static readonly List<Variant> _variants = [];

    /// <summary>
    /// The variant of a material for one more user, or the material itself where that will do or can't do more. Either may be
    /// given back.
    /// </summary>
    public static Material Add(Material material, VexoUIMaterialSettings settings)
    {
        if (!settings.NeedMyMaterial || !CanVary(material))
            return material;

        var variant = _variants.Find(each => each.Base == material && each.Settings == settings);
        if (variant is null)
            _variants.Add(variant = new Variant(material, settings, Create(material, settings)));
        variant.Users++;
        return variant.Material;
    }

    /// <summary>One user fewer; the last one takes the variant along.</summary>
    public static void Remove(Material? material)
    {
        if (_variants.Find(each => each.Material == material) is not { } variant || --variant.Users > 0)
            return;

        _variants.Remove(variant);
        variant.Material.Destroy();
    }

    public static void SetBlend(Material material, BlendControl blend)
    {
        var (source, target, operation) = _blends[(int)blend];
        material.Set(VexoUIShaderPropertyID.SrcBlend, (int)source);
        material.Set(VexoUIShaderPropertyID.DstBlend, (int)target);
        material.Set(VexoUIShaderPropertyID.BlendOp, (int)operation);
    }

    private static bool CanVary(Material material)
    {
        var missing = Array.Find(_needed, property => !material.Has(property));
        if (missing is not null)
            Log.Warn($"Material {material.Name} doesn't have {missing} property");
        return missing is null;
    }

    private static Material Create(Material material, VexoUIMaterialSettings settings)
    {
        var variant = new Material(material) { Name = $"{material.Name} {settings}" };
        SetBlend(variant, settings.BlendControl);
        variant.Set(VexoUIShaderPropertyID.SaturationStrength, settings.SaturationStrength);
        variant.SetKeyword("SATURATION_ON", settings.ColorControl == ColorControl.Saturation);
        variant.SetKeyword("ALPHA_ON", settings.ColorControl == ColorControl.Alpha);
        variant.SetKeyword("TEXTURE_COLOR_AS_ALPHA", settings.ColorAsAlpha);
        variant.SetKeyword("BLEND_MULTIPLY", settings.BlendControl == BlendControl.Multiply);
        variant.SetKeyword("BLEND_BURN", settings.BlendControl == BlendControl.Burn);
        return variant;
    }

    private sealed record Variant(Material Base, VexoUIMaterialSettings Settings, Material Material)
    {
        public int Users { get; set; }
    }
}

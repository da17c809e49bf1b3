using Qel.Engine;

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

/// <summary>What a decorated graphic's material does.</summary>
public readonly record struct VexoUIMaterialSettings(bool IsGrey, float GreyStrength, bool HasAlpha, BlendControl Blend, bool ColorAsAlpha)
{
    /// <summary>The graphic's own material won't do.</summary>
    public bool NeedMyMaterial => IsGrey || HasAlpha || ColorAsAlpha || Blend != BlendControl.Normal;
}

/// <summary>
/// The variants of materials that decorated graphics draw with. Graphics with the same settings share one, so that they are
/// still drawn in one go.
/// </summary>
public static class VexoUIMaterial
{
    private static readonly Dictionary<(Material Base, VexoUIMaterialSettings Settings), (Material Material, int Users)> _variants = [];

    /// <summary>Source, target and operation.</summary>
    private static readonly (int Source, int Target, int Operation)[] _blends = [(5, 10, 0), (5, 1, 0), (5, 1, 2), (0, 3, 0), (1, 5, 2)];

    /// <summary>A variant for one more user.</summary>
    public static Material Add(Material material, VexoUIMaterialSettings settings)
    {
        var key = (material, settings);
        var variant = _variants.TryGetValue(key, out var known) ? known.Material : Create(material, settings);
        _variants[key] = (variant, known.Users + 1);
        return variant;
    }

    /// <summary>One user fewer; the last one takes the variant along.</summary>
    public static void Remove(Material material, VexoUIMaterialSettings settings)
    {
        var key = (material, settings);
        if (!_variants.TryGetValue(key, out var known))
            return;

        if (known.Users > 1)
            _variants[key] = (known.Material, known.Users - 1);
        else
            _variants.Remove(key);
    }

    public static void SetBlend(Material material, BlendControl blend)
    {
        var (source, target, operation) = _blends[(int)blend];
        material.Set("_SrcBlend", source);
        material.Set("_DstBlend", target);
        material.Set("_BlendOp", operation);
    }

    private static Material Create(Material material, VexoUIMaterialSettings settings)
    {
        var variant = new Material(material);
        SetBlend(variant, settings.Blend);
        variant.Set("_SaturationStrength", settings.GreyStrength);
        variant.SetKeyword("SATURATION_ON", settings.IsGrey);
        variant.SetKeyword("ALPHA_ON", settings.HasAlpha && !settings.IsGrey);
        variant.SetKeyword("TEXTURE_COLOR_AS_ALPHA", settings.ColorAsAlpha);
        variant.SetKeyword("BLEND_MULTIPLY", settings.Blend == BlendControl.Multiply);
        variant.SetKeyword("BLEND_BURN", settings.Blend == BlendControl.Burn);
        return variant;
    }
}

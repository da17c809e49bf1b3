/*
 * Property names as the shaders spell them, passed to a material's lookups and setters.
 */
namespace Qel.Client;

/// <summary>What their materials set.</summary>
public static class VexoUIShaderPropertyID
{
    /// <summary>
    /// Set along with DstBlend and BlendOp, as the three together make one blend mode.
    /// </summary>
    public const string SrcBlend = "_SrcBlend";
    public const string DstBlend = "_DstBlend";
    public const string BlendOp = "_BlendOp";
    public const string Color = "_Color";
    public const string MaskTexture = "_MaskTex";
    public const string Emission = "_Emission";
    public const string SaturationStrength = "_SaturationStrength";
    public const string BlurWeights = "_BlurWeights";
}

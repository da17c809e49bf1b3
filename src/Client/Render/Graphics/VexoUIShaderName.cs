/*
 * Constant strings by which code picks a shader and addresses its properties, so each must match
 * the shader's own spelling exactly.
 */
namespace Qel.Client;

/// <summary>The shaders of decorated and masked graphics.</summary>
public static class VexoUIShaderName
{
    public const string Default = "Vexo/UI/Default";
    public const string AlphaMask = "Vexo/UI/AlphaMask";
}

/// <summary>What their materials set.</summary>
public static class VexoUIShaderPropertyID
{
    /// <summary>
    /// VexoUIMaterial makes a variant only of a material that has this, DstBlend, BlendOp and
    /// SaturationStrength.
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

namespace Qel.Client;

/// <summary>The shaders of decorated and masked graphics.</summary>
public static class VexoUIShaderName
{
    public const string Default = "Vexo/UI/Default";
    public const string AlphaMask = "Vexo/UI/AlphaMask";
}

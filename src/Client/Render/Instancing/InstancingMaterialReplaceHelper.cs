namespace Qel.Client.App;

/// <summary>Finds the way in which a figure is drawn, and dresses baked figures in the materials that ordinary ones wear.</summary>
public static class InstancingMaterialReplaceHelper
{
    public const string OpaqueShader = "Toon";
    public const string OpaqueNoOutlineShader = "Toon/NoOutline";
    public const string OpaqueNoOutlineNoShadowShader = "Toon/Plain";
    public const string TransparentShader = "Toon/Transparent";
    public const string TransparentNoShadowShader = "Toon/Transparent/Plain";

    /// <summary>Ends the names of their twins that draw many figures at once.</summary>
    public const string Instancing = "/Instancing";

    /// <summary>The lightest quality leaves out lines and shadows.</summary>
    public static string ShaderFor(bool transparent, bool nooutline) => (transparent, Quality.Level > Quality.Lightest) switch
    {
        (true, true) => TransparentShader,
        (true, false) => TransparentNoShadowShader,
        (false, true) => nooutline ? OpaqueNoOutlineShader : OpaqueShader,
        (false, false) => OpaqueNoOutlineNoShadowShader,
    };

    public static void Replace(BakedAnimation baked, Material mat, bool transparent, bool nooutline) =>
        baked.Replace(baked.Container.Dress(mat, ShaderFor(transparent, nooutline) + Instancing));
}

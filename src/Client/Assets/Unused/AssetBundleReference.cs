/*
 * Holds plain lists that start out empty rather than null; atlases and textures can be replaced
 * later, the others only during initialisation.
 */
namespace Qel.Client.AssetBundle;

/// <summary>What a bundle holds for others to share.</summary>
public sealed class AssetBundleReference
{
    public IReadOnlyList<Texture> Atlases { get; set; } = [];

    public IReadOnlyList<Font> Fonts { get; init; } = [];

    public IReadOnlyList<string> Shaders { get; init; } = [];

    public IReadOnlyList<Texture> Textures { get; set; } = [];

    public IReadOnlyList<Material> Materials { get; init; } = [];

    public IReadOnlyList<Texture> Audiences { get; init; } = [];
}

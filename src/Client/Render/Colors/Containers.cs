using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Pictures by name, such as the icons that a table names.</summary>
public sealed class SpriteContainer(params IEnumerable<Sprite> sprites)
{
    private readonly Dictionary<string, Sprite> _sprites = sprites.ToDictionary(sprite => sprite.Name);

    public Sprite? GetSprite(string spriteName) => _sprites.GetValueOrDefault(spriteName);

    public bool TryGetSprite(string spriteName, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Sprite? sprite) =>
        _sprites.TryGetValue(spriteName, out sprite);
}

/// <summary>Materials by name.</summary>
public sealed class MaterialContainer(params IEnumerable<Material> materials)
{
    private readonly Dictionary<string, Material> _materials = materials.ToDictionary(material => material.Name);

    public bool IsContain(string matName) => _materials.ContainsKey(matName);

    /// <summary>Ask first whether there is one of that name.</summary>
    public Material GetMaterial(string matName) => _materials[matName];
}

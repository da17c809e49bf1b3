namespace Qel.Client.App;

/// <summary>Materials by name.</summary>
public sealed class MaterialContainer(params IEnumerable<Material> materials)
{
    private readonly Dictionary<string, Material> _materials = materials.ToDictionary(material => material.Name);

    public bool IsContain(string matName) => _materials.ContainsKey(matName);

    /// <summary>Ask first whether there is one of that name.</summary>
    public Material GetMaterial(string matName) => _materials[matName];
}

namespace Qel.Client.App;

/// <summary>Materials for cards, by number.</summary>
public sealed class CardMaterialManager : SingletonBehaviour<CardMaterialManager>
{
    public IReadOnlyList<Material> Materials { get; init; } = [];

    /// <summary>Null beyond the last one.</summary>
    public Material? GetMaterial(int index) => Materials.ElementAtOrDefault(index);
}

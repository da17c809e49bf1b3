namespace Qel.Client.App;

/// <summary>Serves whatever is opened: boxes of card packs, and what teams win. Their clips wait for a timeline.</summary>
public sealed class TreasureTemplates : AssetManager.ILoadSelector
{
    private const string Path = "3D/Treasure";

    /// <summary>The models themselves come from elsewhere.</summary>
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        typeof(T) == typeof(SceneTemplate) && address.Path.StartsWith(Path, StringComparison.OrdinalIgnoreCase)
            ? new TemplateLoader<Model>(AssetManager.Instance.GetLoader<Model>(address), Create)
            : null;

    private static SceneObject Create(Model model)
    {
        var box = model.Create(new Material("Toon"));
        if (box.Get<ClipPlayer>() is { } player)
            player.PlaysWhenActivated = false;
        return box;
    }
}

namespace Qel.Client.AssetBundle;

/// <summary>Serves every path, from downloaded bundles or from what comes with the program.</summary>
public sealed class AssetBundleLoadSelector : AssetManager.ILoadSelector
{
    public enum Source
    {
        Resources,
        LocalAssets,
        AssetBundles,
    }

    public Source LoadFrom { get; set; }

    public IAssetLoader Select<T>(IAssetAddress address) where T : class =>
        typeof(T) == typeof(Archive) ? new AssetBundleLoader()
        : LoadFrom == Source.AssetBundles ? new AssetBundleRequestLoader<T>()
        : new ResourcesLoader();
}

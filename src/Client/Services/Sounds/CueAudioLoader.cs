using Qel.Client.AssetBundle;

namespace Qel.Client;

/// <summary>Says where a file of sounds is; the mixer reads it itself.</summary>
public sealed class CueAudioLoader : AssetLoader
{
    public override void Load(string path) => SetupPath(path);

    public override void LoadAsync(ILoadState state)
    {
        SetupPath(state.Address.Path);
        Status = LoadStatus.Loading;
    }

    public override void Update()
    {
        Status = LoadStatus.Complete;
        CompleteLoad();
    }

    private void SetupPath(string path) =>
        (Path, FullPath) = (path, path.Replace(CueLoadSelector.StreamingAssetsKey, "", StringComparison.Ordinal));
}

/// <summary>Serves the mixer's files and leaves all others to the next selector.</summary>
public sealed class CueLoadSelector : AssetManager.ILoadSelector
{
    /// <summary>Marks paths of sounds that come with the program.</summary>
    public const string StreamingAssetsKey = "StreamingAssets/";

    /// <summary>Where all other sounds come from.</summary>
    public AssetBundleLoadSelector.Source LoadFrom { get; set; }

    public IAssetLoader? Select<T>(IAssetAddress address) where T : class
    {
        if (Path.GetExtension(address.Path) is not (".acb" or ".awb" or ".acf"))
            return null;
        if (LoadFrom != AssetBundleLoadSelector.Source.AssetBundles || address.Path.Contains(StreamingAssetsKey, StringComparison.Ordinal))
            return new CueAudioLoader();

        // Content servers have sounds as files of their own or in bundles.
        var file = AssetBundleManager.Instance.Bundles?.Find(address.Path)?.Path;
        return address.Path.Equals(file, StringComparison.OrdinalIgnoreCase)
            ? new AssetBundleDownloader()
            : new AssetBundleRequestLoader<byte[]>();
    }
}

namespace Qel.Client.AssetBundle;

/// <summary>
/// Takes one asset out of the bundle that holds it, which all its assets share. What no bundle holds comes with the
/// program.
/// </summary>
public sealed class AssetBundleRequestLoader<T> : AssetLoader where T : class
{
    private const string SceneKind = "scene";

    private LoadState<Archive>? _bundle;
    private AssetLoad<object>? _request;
    private object? _asset;
    private bool _isListRenewed;

    /// <summary>The asset, or the first thing in it that is what was asked for.</summary>
    public override object? Result => _asset is T ? _asset : Results?.OfType<T>().FirstOrDefault() ?? _asset;

    /// <summary>A sheet is its texture and then its pictures.</summary>
    public override IReadOnlyList<object>? Results => _asset switch
    {
        null => null,
        SpriteSheet sheet => [sheet.Texture, .. sheet.Sprites],
        _ => [_asset],
    };

    /// <summary>At once there is only what comes with the program or lies in an open bundle.</summary>
    public override void Load(string path)
    {
        Path = path;
        _asset = Assets.Find<object>(path);
        Status = _asset is null ? LoadStatus.Stop : LoadStatus.Complete;
    }

    public override void LoadAsync(ILoadState state)
    {
        Path = state.Address.Path;
        Status = LoadStatus.Loading;
        FindBundle();
    }

    public override void Update()
    {
        if (_bundle is null ? IsListThere() && !FindBundle() : _bundle.IsDone)
            Take();
    }

    public override void Retry() => Status = LoadStatus.Loading;

    public override void AddRef()
    {
        base.AddRef();
        _bundle?.Loader.AddRef();
    }

    public override void ReleaseRef()
    {
        base.ReleaseRef();
        _bundle?.Loader.ReleaseRef();
    }

    private static bool IsListThere()
    {
        var bundles = AssetBundleManager.Instance;
        if (bundles.Bundles is null)
            bundles.StartLoadBundleList();
        return !bundles.LoadingList;
    }

    /// <summary>
    /// Only few assets have an extension in the list, such as sounds. What stands there for itself is a plain file and no bundle.
    /// </summary>
    private bool FindBundle()
    {
        if (AssetBundleManager.Instance.Bundles is not { } list)
            return false;

        var name = list.IndexOf(Path) < 0 ? Path.GetPathWithoutExtension() : Path;
        if (list.IndexOf(name) is not (>= 0 and var index))
            return false;

        var bundle = AssetBundleLoader.AddressOf(list, index, Static);
        if (bundle.Path.Equals(Path, StringComparison.OrdinalIgnoreCase))
            return false;

        Path = name;
        _bundle = AssetManager.Instance.Load<Archive>(bundle);
        return true;
    }

    private void Take()
    {
        // A scene is built by the program; its bundle only brings what it needs.
        if (_bundle?.Result?.Find(Path) is { Kind: SceneKind })
        {
            Finish(null);
            return;
        }

        _request ??= Assets.Load<object>(Path);
        if (!_request.IsOver)
            return;

        var asset = _request.Asset;
        _request = null;
        if (asset is null && _bundle is null && !_isListRenewed)
        {
            _isListRenewed = true;
            AssetBundleManager.Instance.StartLoadBundleList();
            return;
        }

        if (asset is null)
            Log.Warn($"There is no asset '{Path}'.");
        Finish(asset);
    }

    /// <summary>What isn't there can't be got by trying again.</summary>
    private void Finish(object? asset)
    {
        (_asset, Status) = (asset, LoadStatus.Complete);
        CompleteLoad();
    }
}

namespace Qel.Client.AssetBundle;

/// <summary>Takes one asset out of the bundle that holds it. The bundle is shared by all its assets.</summary>
public sealed class AssetBundleRequestLoader<T> : AssetLoader where T : class
{
    private const string SceneKind = "scene";

    private LoadState<Archive>? _bundle;
    private AssetLoad<object>? _request;
    private object? _asset;

    /// <summary>The asset, or the first thing in it that is what was asked for.</summary>
    public override object? Result => _asset is T ? _asset : Results?.OfType<T>().FirstOrDefault() ?? _asset;

    /// <summary>A sheet is its texture and then its pictures.</summary>
    public override IReadOnlyList<object>? Results => _asset switch
    {
        null => null,
        SpriteSheet sheet => [sheet.Texture, .. sheet.Sprites],
        _ => [_asset],
    };

    public override void LoadAsync(ILoadState state)
    {
        Path = state.Address.Path;
        Status = LoadStatus.Loading;
        if (!FindBundle())
            AssetBundleManager.Instance.StartLoadBundleList();
    }

    public override void Update()
    {
        if (_bundle is null)
        {
            if (!AssetBundleManager.Instance.LoadingList && !FindBundle())
                SetError();
        }
        else if (_bundle.IsDone)
        {
            Take(_bundle.Result);
        }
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

    /// <summary>Only few assets have an extension in the list, such as sounds.</summary>
    private bool FindBundle()
    {
        if (AssetBundleManager.Instance.Bundles is not { } list)
            return false;
        if (list.IndexOf(Path) < 0)
            Path = Path.GetPathWithoutExtension();
        if (list.IndexOf(Path) is not (>= 0 and var index))
            return false;

        _bundle = AssetManager.Instance.Load<Archive>(AssetBundleLoader.AddressOf(list, index, Static));
        return true;
    }

    private void Take(Archive? bundle)
    {
        // A scene is built by the program; its bundle only brings what it needs.
        var isScene = bundle?.Find(Path) is { Kind: SceneKind };
        _request ??= isScene ? null : Assets.Load<object>(Path);
        if (_request is { IsOver: false })
            return;

        _asset = _request?.Asset;
        _request = null;
        Status = isScene || _asset is not null ? LoadStatus.Complete : LoadStatus.Error;
        CompleteLoad();
    }
}

using Qel.Client.Network;
using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

/// <summary>Makes sure that one file of the list lies here as it should, and downloads it if it doesn't.</summary>
public class AssetBundleDownloader : AssetLoader
{
    private ILoadState? _state;
    private Http2Request? _download;
    private Task<bool>? _check;

    /// <summary>The file's entry in the list; null while it isn't known.</summary>
    protected AssetBundleNode? Bundle { get; private set; }

    /// <summary>Where the file comes from, once it is known.</summary>
    private string Address => AssetBundleManager.AddressOf(BundlePaths.GetPathWithExt(Bundle!.Path!));

    public override void LoadAsync(ILoadState state)
    {
        _state = state;
        Path = state.Address.Path;
        Status = LoadStatus.Loading;
        if (FindBundle())
            Begin();
        else
            AssetBundleManager.Instance.StartLoadBundleList();
    }

    public override void Update()
    {
        if (Bundle is null)
        {
            if (AssetBundleManager.Instance.LoadingList)
                return;

            if (FindBundle())
                Begin();
            else
                GiveUp();
        }
        else if (IsFileReady())
        {
            Complete();
        }
    }

    public override void Retry()
    {
        Status = LoadStatus.Loading;
        if (Bundle is not null)
            Begin();
    }

    /// <summary>The file lies here and is what it should be.</summary>
    protected virtual void Complete()
    {
        Status = LoadStatus.Complete;
        CompleteLoad();
    }

    /// <summary>Downloads the file unless it is here already.</summary>
    protected virtual void Begin()
    {
        FullPath = BundlePaths.GetLocalPath(Bundle!); // known from here on
        if (AssetBundleManager.Instance.IsValid(Bundle!.Path!, Bundle.Hash, Bundle.Size) && File.Exists(FullPath))
            return;

        _download = TakeOver(Address, FullPath) ?? Http2Manager.Instance.Download(Address, FullPath);
    }

    /// <summary>
    /// Somebody may be bringing the same file with many others. It is urgent now, so it begins anew before those; who has asked
    /// for it gets it all the same.
    /// </summary>
    private static Http2Request? TakeOver(string address, string path)
    {
        var running = Http2Manager.Instance.Requests.FirstOrDefault(
            request => !request.IsDone && request.Param?.RequestParameter.Uri == address);
        running?.Param?.Abort();
        running?.Download(address, path, VelHttp2.PriorityLevel.ZaZiza2PriorityHigh);
        return running;
    }

    /// <summary>A file that the newest list doesn't name won't come by trying again.</summary>
    private void GiveUp()
    {
        Log.Warn($"There is no bundle '{Path}'.");
        Status = LoadStatus.Complete;
        CompleteLoad();
    }

    private bool IsFileReady()
    {
        if (_download is { IsDone: true })
            Verify(_download);
        return _download is null && Status == LoadStatus.Loading;
    }

    private void Verify(Http2Request download)
    {
        if (download.IsError)
        {
            _download = null;
            SetError();
            return;
        }

        var (node, path) = (Bundle!, FullPath!);
        _check ??= Task.Run(() => FileUtil.ReadAllBytes(path) is { } data && AssetBundleManager.CheckHash(data, node));
        if (!_check.IsCompleted)
            return;

        var isGood = _check.GetAwaiter().GetResult();
        (_download, _check) = (null, null);
        if (isGood)
            AssetBundleManager.Instance.UpdateHash(node.Path!, node.Hash, node.Size);
        else
            DistrustList();
    }

    /// <summary>The server has another file than the list says, so the list may be old.</summary>
    private void DistrustList()
    {
        Bundle = null;
        (_state!.Address.Bundles, _state.Address.Index) = (null, -1);
        SetError();
        AssetBundleManager.Instance.StartLoadBundleList();
    }

    /// <summary>Looks the file up in the address's own list or the current one, and notes where it was.</summary>
    private bool FindBundle()
    {
        var address = _state!.Address; // a loader starts with a request
        if ((address.Bundles ??= AssetBundleManager.Instance.Bundles) is not { Nodes: { } nodes } list)
            return false;

        if (address.Index < 0 || address.Index >= nodes.Count)
            address.Index = Math.Max(list.IndexOf(Path), list.IndexOf(Path.GetPathWithoutExtension()));
        if (address.Index < 0)
            address.Bundles = null;
        else
            Bundle = nodes[address.Index];
        return Bundle is not null;
    }
}

using Qel.Client.Network;
using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

public sealed partial class AssetBundleManager
{
    private readonly List<AssetBundleNode> _downloadList = [];

    /// <summary>How much the last check found out of date, in bytes.</summary>
    public long TotalDownloadSize { get; private set; }

    /// <summary>The part of it that has come as whole files.</summary>
    public long FinishedDownloadSize { get; internal set; }

    /// <summary>What has come of unfinished files.</summary>
    public long ProgressDeltaSize { get; internal set; }

    public long ProgressDownloadSize => FinishedDownloadSize + ProgressDeltaSize;

    /// <summary>Finds the bundles that are missing here or out of date.</summary>
    public IEnumerator CheckDownload()
    {
        _downloadList.Clear();
        var unknown = new List<AssetBundleNode>();
        var count = 0;
        foreach (var node in Bundles?.Nodes?.ToArray() ?? [])
        {
            // Thousands of files must not hold up a frame.
            if (++count % 32 == 0)
                yield return null;
            if (IsCurrent(node))
                continue;

            (IsThere(node) ? unknown : _downloadList).Add(node);
        }

        yield return Recognize(unknown);
        TotalDownloadSize = _downloadList.Sum(node => node.Size);
        FinishedDownloadSize = ProgressDeltaSize = 0;
    }

    /// <summary>Brings everything that the check has found, and what has changed on the server meanwhile.</summary>
    public IEnumerator DownloadAll()
    {
        if (_downloadList.Count == 0)
            yield return CheckDownload();

        while (_downloadList.Count > 0)
        {
            var download = new BulkDownload(this, _downloadList);
            yield return download.Run();
            if (!download.HasWrongFiles)
                break;

            yield return LoadError?.Invoke();
            yield return LoadBundleList();
            yield return CheckDownload();
        }

        _downloadList.Clear();
    }

    /// <summary>Starts a file's download again.</summary>
    public static void RetryDownload(Http2Request request)
    {
        if (request.Param is not VelHttp2.GetFileRequest file)
            return;

        request.RetryCount++;
        request.Download(file.RequestParameter.Uri, file.SavePath, file.RequestParameter.Priority);
        Http2Manager.Instance.AddDownload(request);
    }

    private static bool IsThere(AssetBundleNode node) =>
        new FileInfo(BundlePaths.GetLocalPath(node)) is { Exists: true } file && file.Length == node.Size;

    private bool IsCurrent(AssetBundleNode node) =>
        LocalHash.GetString(node.Path!) == node.Hash && LocalHash.GetInt(node.Path!) == (int)node.Size && IsThere(node);

    /// <summary>Files that came just before the program was ended are good, although nobody noted them.</summary>
    private IEnumerator Recognize(List<AssetBundleNode> unknown)
    {
        var check = Task.Run(() => unknown.ConvertAll(CheckFile));
        while (!check.IsCompleted)
            yield return null;

        foreach (var (node, isGood) in unknown.Zip(check.GetAwaiter().GetResult()))
        {
            if (isGood)
                UpdateHash(node.Path!, node.Hash, node.Size);
            else
                _downloadList.Add(node);
        }
    }
}

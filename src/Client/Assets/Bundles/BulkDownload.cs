using System.Diagnostics;
using Qel.Client.Network;
using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

/// <summary>
/// Downloads many bundles at once and verifies them. What fails is asked for again without end; only when nothing comes
/// any more for some time, the player is told, and then at most once in a few seconds.
/// </summary>
internal sealed class BulkDownload(AssetBundleManager manager, IEnumerable<AssetBundleNode> nodes)
{
    private const int StallFrames = 300;
    private const double ShortestPause = 0.1;
    private const double LongestPause = 10;
    private static readonly TimeSpan _askEvery = TimeSpan.FromSeconds(5);

    private readonly List<Item> _items = [.. nodes.Select(Start)];
    private readonly Stopwatch _sinceAsked = Stopwatch.StartNew();
    private int _silentFrames;
    private double _pause = ShortestPause;
    private double _nextTry;

    /// <summary>Some files aren't what the list says: it may have changed on the server.</summary>
    public bool HasWrongFiles { get; private set; }

    public IEnumerator Run()
    {
        while (_items.Count > 0)
        {
            yield return null;
            if (_items.Exists(item => item.IsFailed) && Time.RealNow >= _nextTry)
                yield return Retry();
            _items.RemoveAll(Finish);
            Measure();
        }
    }

    private static Item Start(AssetBundleNode node)
    {
        var name = BundlePaths.GetPathWithExt(node.Path!); // the list was checked
        return new Item(node, Http2Manager.Instance.Download(AssetBundleManager.AddressOf(name), BundlePaths.GetLocalPath(node)));
    }

    /// <summary>Asks again for all that has failed, after a word with the player if nothing helps.</summary>
    private IEnumerator Retry()
    {
        var isTired = _sinceAsked.Elapsed > _askEvery && _items.Exists(item => item.IsFailed && item.Request.RetryCount > 1);
        isTired |= _items.Exists(item => item is { IsFailed: true, Request.Param.ResponseParameter.IsSilent: true });
        if (isTired && manager.LoadError is { } tellPlayer)
        {
            if (_silentFrames > StallFrames)
            {
                yield return tellPlayer();
                _silentFrames = 0;
            }

            _sinceAsked.Restart();
        }

        foreach (var item in _items.Where(item => item.IsFailed))
        {
            if (isTired)
                item.Request.RetryCount = 0;
            AssetBundleManager.RetryDownload(item.Request);
        }

        // The longer nothing comes, the less often it is asked for.
        _nextTry = Time.RealNow + _pause;
        _pause = Math.Min(_pause * 2, LongestPause);
    }

    /// <summary>Whether a file has come and been looked at.</summary>
    private bool Finish(Item item)
    {
        if (!item.Request.IsDone || item.IsFailed)
            return false;

        item.Check ??= Task.Run(() => AssetBundleManager.CheckFile(item.Node));
        if (!item.Check.IsCompleted)
            return false;

        if (item.Check.GetAwaiter().GetResult())
            manager.UpdateHash(item.Node.Path!, item.Node.Hash, item.Node.Size);
        else
            HasWrongFiles = true;
        manager.FinishedDownloadSize += item.Node.Size;
        return true;
    }

    private void Measure()
    {
        var received = _items.Sum(item => item.Request.ProgressSize);
        _silentFrames = received != manager.ProgressDeltaSize ? 0 : _silentFrames + 1;
        _pause = _silentFrames == 0 ? ShortestPause : _pause;
        manager.ProgressDeltaSize = received;
    }

    private sealed class Item(AssetBundleNode node, Http2Request request)
    {
        public AssetBundleNode Node => node;

        public Http2Request Request => request;

        public Task<bool>? Check { get; set; }

        public bool IsFailed => request is { IsDone: true, IsError: true };
    }
}

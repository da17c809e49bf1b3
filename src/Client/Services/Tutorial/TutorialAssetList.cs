using Qel.Client.AssetBundle;
using Qel.Client.Network;
using Qel.Shared.AssetBundle;

namespace Qel.Client.App;

/// <summary>
/// Brings the bundles that are missing while the player is busy with the tutorial: first what that needs itself, then all
/// others. Nobody is told of failures; the next start asks for what is still missing.
/// </summary>
public sealed class TutorialAssetList
{
    private const float SecondsBetweenSaves = 10;
    private const int TutorialTries = 100;
    private const int OtherTries = 5;

    /// <summary>Thousands of files must not hold up a frame.</summary>
    private const int FilesInFrame = 32;

    /// <summary>What the prologue, home and the first battle show.</summary>
    public static IReadOnlyList<string> AssetList { get; } =
    [
        "2d_story__", "2d_interface__", "2d_character_whole_cha_whole03__", "2d_character_faceballoon_cha_faceballoon01__",
        "2d_character_icon_cha_icon01__", "2d_item_treasure", "3d_stadium__", "3d_stadium_common_league", "3d_model_home__",
        "3d_model__", "3d_map__", "3d_filed__", "3d_effect_pictures", "2d_battle_battle01",
    ];

    private readonly List<AssetBundleNode> _tutorialList = [];
    private readonly List<AssetBundleNode> _downloadList = [];
    private float _time;

    /// <summary>Everything that the tutorial needs is there, or can't be had.</summary>
    public bool TutoriaDownloadFinished { get; set; }

    /// <summary>Looks for what is out of date, and says how many bytes that is.</summary>
    public long CalcTutorialDownloadSize()
    {
        _tutorialList.Clear();
        _downloadList.Clear();
        var bundles = AssetBundleManager.Instance;
        foreach (var node in bundles.Bundles?.Nodes ?? [])
        {
            if (bundles.LocalHash.GetString(node.Path!) != node.Hash) // the list was checked
                (AssetList.Contains(node.Path) ? _tutorialList : _downloadList).Add(node);
        }

        return _tutorialList.Concat(_downloadList).Sum(node => node.Size);
    }

    public IEnumerator StartDownload()
    {
        TutoriaDownloadFinished = false;
        yield return DownloadImpl(_tutorialList, needRetry: true);
        TutoriaDownloadFinished = true;
        yield return DownloadImpl(_downloadList, needRetry: false);
    }

    /// <summary>Writes down from time to time which files have come.</summary>
    public IEnumerator StartSave()
    {
        while (true)
        {
            _time += Time.Delta;
            if (_time > SecondsBetweenSaves)
            {
                AssetBundleManager.Instance.SaveHash();
                _time = 0;
            }

            yield return null;
        }
    }

    /// <param name="downloadList">Out of date; it may be changed meanwhile.</param>
    /// <param name="needRetry">Without them the player can't go on.</param>
    private static IEnumerator DownloadImpl(IEnumerable<AssetBundleNode> downloadList, bool needRetry)
    {
        var pending = new List<(AssetBundleNode Node, Http2Request Request)>();
        foreach (var node in downloadList.ToArray())
        {
            var address = AssetBundleManager.AddressOf(BundlePaths.GetPathWithExt(node.Path!)); // the list was checked
            pending.Add((node, Http2Manager.Instance.Download(
                address, BundlePaths.GetLocalPath(node), VelHttp2.PriorityLevel.ZaZiza2PriorityLow)));
            if (pending.Count % FilesInFrame == 0)
                yield return null;
        }

        while (pending.Count > 0)
        {
            yield return null;
            var looked = 0;
            for (var i = pending.Count - 1; i >= 0; i--)
            {
                var (node, request) = pending[i];
                if (request.IsDone)
                {
                    var check = Task.Run(() => !request.IsError && AssetBundleManager.CheckFile(node));
                    yield return Wait.Until(() => check.IsCompleted);
                    if (check.GetAwaiter().GetResult())
                        AssetBundleManager.Instance.UpdateHash(node.Path!, node.Hash, node.Size);
                    else if (request.RetryCount <= (needRetry ? TutorialTries : OtherTries))
                        AssetBundleManager.RetryDownload(request);
                    if (request.IsDone)
                        pending.RemoveAt(i);
                }

                if (++looked % FilesInFrame == 0)
                    yield return null;
            }
        }
    }
}

using Qel.Client.AssetBundle;

namespace Qel.Client.App;

/// <summary>Downloads everything that is missing behind the closed curtain, on which the player sees how far it is.</summary>
public sealed class LoadingSequence : Component
{
    /// <summary>So much of a great download may have to be looked at again after a crash.</summary>
    private const float SecondsBetweenSaves = 10;

    private float _time;

    private static Tips Tips => ((NowLoading)SequenceManager.Instance.NowLoading!).Tips; // it has loaded this scene

    private static float Progress => AssetBundleManager.Instance.TotalDownloadSize is > 0 and var total
        ? (float)AssetBundleManager.Instance.ProgressDownloadSize / total
        : 1;

    public static IEnumerable<SceneObject> Build() => [new LoadingSequence().SceneObject];

    protected override void OnStart()
    {
        Tips.IsShown = true;
        StartRoutine(GetAssetBundle());
    }

    protected override void OnUpdate()
    {
        Tips.SetGauge(Progress);
        _time += Time.Delta;
        if (_time <= SecondsBetweenSaves)
            return;

        _time = 0;
        AssetBundleManager.Instance.SaveHash();
    }

    private static IEnumerator GetAssetBundle()
    {
        yield return Download();
        yield return TitleSequence.LoadNext();
    }

    private static IEnumerator Download()
    {
        Platform.KeepAwake(true);
        App.Tips.ShowPercent = true;
        try
        {
            yield return AssetManager.Instance.WaitForLoading();
            yield return AssetBundleManager.Instance.DownloadAll();
        }
        finally
        {
            App.Tips.ShowPercent = false;
            Platform.KeepAwake(false);
        }
    }
}

using Qel.Client.AssetBundle;

namespace Qel.Client.App;

/// <summary>The last steps: what is missing comes, and the player goes back to a battle that still runs, or home.</summary>
public sealed partial class TitleSequence
{
    /// <summary>Much has been downloaded since the player's record was read, so it has to be read again.</summary>
    public static bool IsDownloaded
    {
        get => DataManager.Instance.IsOutdated;
        set => DataManager.Instance.IsOutdated = value;
    }

    /// <summary>The player's next scene is the prologue.</summary>
    public static bool LeadsToStory => TutorialManager.Step < TutorialStep.DemoBattleEnd;

    /// <summary>
    /// Asks the player about what is missing and leaves for the scene that brings it. Ends at once where there is nothing.
    /// </summary>
    /// <param name="leave">How the title goes.</param>
    public static IEnumerator Download(Func<IEnumerator> leave)
    {
        IsDownloaded = false;
        yield return CheckDownload();
        if (TutorialManager.IsFinishedNow)
        {
            Config.Prefs.SetBool(Tips.FinishedNowKey, true);
            Config.Prefs.Save();
        }

        if (LoadHandler.CdnRoot is null || AssetBundleManager.Instance.TotalDownloadSize is not (> 0 and var size))
            yield break;

        yield return CheckStorageFree(size);
        yield return Ask(TitleView.OpenDownloadStartDialog, size);
        yield return leave();
        IsDownloaded = true;
        SequenceManager.Instance.Load(SceneNames.Loading);
        yield return Wait.Until(() => false); // the scene goes, and this with it
    }

    /// <summary>What is missing comes while the tutorial is played, if the player wants that.</summary>
    public static IEnumerator DownloadForTutorial()
    {
        if (LoadHandler.CdnRoot is null)
            yield break;

        yield return Wait.Until(() => AssetBundleManager.Instance.Bundles is not null);
        if (TutorialManager.CalcDownloadSize() is not (> 0 and var size))
            yield break;

        yield return CheckStorageFree(size);
        yield return Ask(TitleView.OpenTutorialDownloadDialog, size);
        TutorialManager.StartDownload();
    }

    /// <summary>Finds out how much has changed on the server. The answer is with the bundles.</summary>
    public static IEnumerator CheckDownload()
    {
        if (LoadHandler.CdnRoot is null || TutorialManager.Step < TutorialStep.SetName)
            yield break;

        var bundles = AssetBundleManager.Instance;
        yield return AssetManager.Instance.WaitForLoading();
        yield return Wait.Until(() => bundles.Bundles is not null);
        yield return bundles.LoadBundleList();
        yield return bundles.CheckDownload();
    }

    /// <summary>Ends as soon as so many bytes have room.</summary>
    public static IEnumerator CheckStorageFree(long size)
    {
        while (size / 1024f > Native.Device.StorageFreeSize)
            yield return Ask(TitleView.OpenCheckStorageDialog, size);
    }

    /// <summary>The very last step, when nothing is missing any more.</summary>
    public static IEnumerator LoadNext()
    {
        if (TutorialManager.IsFinished())
            Audio.InitAssetBundleSound();
        if (!NativeUtil.HasCameraPermission() && GameSetting.BattleView == GameSetting.BattleViewMode.AR)
            GameSetting.BattleView = GameSetting.BattleViewMode.Popup;

        var battle = new UnfinishedBattle();
        yield return battle.Settle();
        if (battle.IsOn)
            yield break;

        if (LeadsToStory)
            SequenceManager.Instance.Load(SceneNames.TutorialStory);
        else
            SequenceManager.Instance.LoadHome();
    }

    /// <summary>Goes on only if the player wants that; else the title begins anew.</summary>
    private static IEnumerator Ask(Func<long, Action<bool>, IEnumerator> open, long size)
    {
        var isWanted = true;
        yield return open(size, answer => isWanted = answer);
        if (isWanted)
            yield break;

        ReturnToTitle();
        yield return Wait.Until(() => false);
    }
}

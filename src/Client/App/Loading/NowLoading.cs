using Qel.Client.AssetBundle;

namespace Qel.Client.App;

/// <summary>
/// Changes scenes behind a curtain, on which the player finds something to read. It stays closed until the new scene wants
/// to be seen. An empty scene stays loaded below all others.
/// </summary>
public sealed partial class NowLoading : Canvas, SequenceManager.ILoading
{
    public const string EmptySceneName = "Empty";

    // Where the gauge stands when the game's own content is there, and when the scene's assets are.
    private const float OwnContentEnd = 0.4f;
    private const float DownloadEnd = 0.8f;

    /// <summary>From the start to the end of a change.</summary>
    public static bool IsLoading { get; private set; }

    /// <summary>Keeps the curtain closed after the new scene has come; that scene takes this back.</summary>
    public static bool WaitOpen { get; set; }

    /// <summary>Off keeps the assets of the old scene.</summary>
    public static bool EnableBeginSceneTransition { get; set; } = true;

    public Tips Tips { get; } = new();

    public void Show() => Run(FadeOut());

    public void Hide() => Run(FadeIn());

    public IEnumerator Load(SequenceManager.Controller controller, Action? callback)
    {
        DrawLayerManager.Fit(isBattle: false);
        DialogManager.ForceCloseAll();
        var (wasLoading, former) = (IsLoading, Scenes.Active.Name);
        // No curtain between the title and the story, whose first page already lies below the title's.
        var isBare = !wasLoading && controller.LevelName == SceneNames.TutorialStory;
        var isToLoading = controller.LevelName == SceneNames.Loading;
        // The title comes without a curtain: its picture must not stand still, and there is little to give back yet.
        var isFirst = former == SceneNames.Init;
        IsLoading = true;
        if (EnableBeginSceneTransition)
            AssetManager.Instance.BeginSceneTransition();
        // It is still closed if the last change was given up.
        if (!IsClosed && !isBare && !isFirst && former != SceneNames.Loading)
            yield return FadeOut();

        yield return PassThroughEmpty();
        // The new scene gets the old one's room.
        if (!isFirst)
            controller.UnloadUnusedAssets();
        yield return WaitForOwnContent(controller);
        yield return LoadBundle(controller);
        yield return LoadScene(controller, showsProgress: !isToLoading);
        while (WaitOpen)
            yield return null;

        AssetManager.Instance.EndSceneTransition(unloadAllLoadedObjects: former != SceneNames.Loading);
        if (!isFirst)
        {
            // The new scene holds the pictures that it shares with the old one.
            Assets.ForgetUnused();
            controller.UnloadUnusedAssets();
        }

        if (!isBare && !isToLoading && !isFirst)
            yield return FadeIn();
        if (!isToLoading)
            Tips.DisableTips();
        IsLoading = false;
        callback?.Invoke();
    }

    public IEnumerator LoadAdditive(SequenceManager.Controller controller, Action? callback)
    {
        yield return LoadBundle(controller);
        controller.LoadSceneAdditive();
        yield return controller.WaitForLoading();
        callback?.Invoke();
        yield return null;
    }

    protected override void OnCreated()
    {
        SceneObject.SurvivesSceneLoads = true;
        IsLoading = false;
        WaitOpen = false;
        Scenes.Register(EmptySceneName, () => []);
        Tips.DisableTips();
        Draw(Open);
    }

    protected override void OnStart() => SequenceManager.Instance.NowLoading = this;

    /// <summary>A change that was on its way doesn't end any more.</summary>
    protected override void OnDestroyed() => IsLoading = false;

    private void Run(IEnumerator wipe)
    {
        StopAllRoutines();
        StartRoutine(wipe);
    }

    private static IEnumerator PassThroughEmpty()
    {
        if (Scenes.Find(EmptySceneName) is not { } empty)
        {
            yield return Scenes.LoadAsync(EmptySceneName);
            yield break;
        }

        Scenes.Active = empty;
        yield return Wait.Until(() => Scenes.Loaded.All(scene => scene.IsLoaded));
        var others = Scenes.Loaded.Where(scene => scene != empty).Reverse().ToArray();
        var left = others.Length;
        foreach (var scene in others)
            SequenceManager.Instance.Unload(scene.Name, () => left--);
        yield return Wait.Until(() => left == 0);
    }

    /// <summary>Waits until the game has made its own content. Title and prologue do without it.</summary>
    private IEnumerator WaitForOwnContent(SequenceManager.Controller controller)
    {
        var show = LeadTo(OwnContentEnd);
        while (controller.LevelName is not (SceneNames.Title or SceneNames.TutorialStory) && LoadHandler.OwnContent() is < 1 and var part)
        {
            show(part);
            yield return null;
        }
    }

    /// <summary>Brings what the scene needs, if a content server has it.</summary>
    private IEnumerator LoadBundle(SequenceManager.Controller controller)
    {
        if (LoadHandler.CdnRoot is null)
            yield break;

        yield return Wait.Until(() => AssetBundleManager.Instance.Bundles is not null);
        var path = $"Scenes/{controller.Directory}{controller.LevelName}";
        if (!AssetBundleManager.Instance.ExistsAsset(path))
            yield break;

        var kept = AssetManager.Instance.Resources.Count - AssetManager.Instance.Loading.Count;
        var bundle = AssetManager.Instance.Load<object>(path);
        if (!TutorialManager.IsFinished())
            yield return ShowDownload(kept);
        yield return bundle;
    }

    /// <summary>Beginners see how much has come of all that is on its way, also for other scenes.</summary>
    /// <param name="kept">So many assets were there before.</param>
    private IEnumerator ShowDownload(int kept)
    {
        Tips.ShowPercent = true;
        var (show, part) = (LeadTo(DownloadEnd), 0f);
        for (var assets = AssetManager.Instance; assets.IsLoading;)
        {
            // What has come may ask for more.
            part = MathF.Max(part, 1 - assets.Loading.Count / (float)Math.Max(1, assets.Resources.Count - kept));
            show(part);
            yield return null;
        }

        Tips.ShowPercent = false;
    }

    /// <summary>Moves the gauge through the next part of the way, from where it stands. It never goes back.</summary>
    private Action<float> LeadTo(float end)
    {
        var start = Tips.Rate;
        return part => Tips.SetGauge(start + MathF.Max(0, end - start) * part);
    }

    private IEnumerator LoadScene(SequenceManager.Controller controller, bool showsProgress)
    {
        controller.LoadSceneAdditive();
        var show = LeadTo(1);
        while (!controller.IsLoadDone)
        {
            if (showsProgress)
                show(controller.Progress);
            yield return null;
        }

        Scenes.Active = Scenes.Find(controller.LevelName) ?? Scenes.Active;
        if (showsProgress)
            Tips.SetGauge(1);
    }
}

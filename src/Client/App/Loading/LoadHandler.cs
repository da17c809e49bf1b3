using System.Reflection;
using Qel.Client.AssetBundle;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Decides where assets come from: from the content server, or without one from what the program brings along. It also
/// tells the player when a download fails.
/// </summary>
public sealed class LoadHandler : Component
{
    private bool _showErrorDialog;

    /// <summary>The content server; ends with a slash.</summary>
    public static Uri? CdnRoot { get; set; }

    /// <summary>How much of the content is there that the game makes itself on its first start. Title and prologue go without it.</summary>
    public static Func<float> OwnContent { get; set; } = () => 1;

    /// <summary>The texts of the error dialog are there.</summary>
    public static bool LoadMaster { get; set; }

    /// <summary>Each version of the game has content of its own.</summary>
    public static string Version { get; } = typeof(LoadHandler).Assembly.GetCustomAttribute<AssemblyFileVersionAttribute>()?.Version ?? "";

    public static string GetSuffix(LanguageType lang) => lang switch
    {
        LanguageType.Japanese => "Jp",
        LanguageType.English => "En",
        _ => "",
    };

    public static string GetAssetBundleCachePath(LanguageType lang) => "Android_" + GetSuffix(lang);

    /// <summary>Where the content server has the set of a language.</summary>
    public static string GetAssetBundleRootPath(LanguageType lang) => $"{Version}/{GetAssetBundleCachePath(lang)}";

    /// <summary>Each set has its own list of what is already here.</summary>
    public static void SetLocalHash(LanguageType lang) => AssetBundleManager.Instance.LocalHash =
        new QelPrefs(Path.Combine(FileUtil.GetDocumentsPath(), "AssetBundleHash_" + GetSuffix(lang)));

    /// <summary>Leads the bundles to the set of a language.</summary>
    public static void ResetAssetBundlePath(LanguageType lang)
    {
        if (CdnRoot is null)
            return;

        SetLocalHash(lang);
        AssetBundleManager.CachePath = Path.Combine(FileUtil.GetDocumentsPath(), GetAssetBundleCachePath(lang));
        AssetBundleManager.CdnUri = new Uri(CdnRoot, GetAssetBundleRootPath(lang) + "/");
    }

    protected override void OnCreated()
    {
        SceneObject.SurvivesSceneLoads = true;
        if (CdnRoot is null)
            return;

        var assets = AssetManager.Instance;
        assets.LoadError = LoadError;
        // At the front, which is asked last: those that build templates come before them.
        assets.LoadSelectors.RemoveAll(selector => selector is DefaultLoadSelector or CueLoadSelector);
        assets.LoadSelectors.InsertRange(0,
        [
            new AssetBundleLoadSelector { LoadFrom = AssetBundleLoadSelector.Source.AssetBundles },
            new CueLoadSelector { LoadFrom = AssetBundleLoadSelector.Source.AssetBundles },
        ]);
        AssetBundleManager.Instance.LoadError = BundleDownloadError;
        GameSetting.ContentOfLanguage = LoadBundleList;
        StartRoutine(LoadBundleList(GameSetting.Lang));
    }

    protected override void OnDestroyed() => GameSetting.ContentOfLanguage = null;

    private static IEnumerator LoadBundleList(LanguageType lang)
    {
        ResetAssetBundlePath(lang);
        yield return AssetBundleManager.Instance.LoadBundleList();
    }

    /// <summary>Many loads may fail together: they share a dialog.</summary>
    private void LoadError(IAssetLoader loader)
    {
        loader.Status = LoadStatus.Stop;
        if (!_showErrorDialog)
            StartRoutine(BundleDownloadError());
    }

    private IEnumerator BundleDownloadError()
    {
        _showErrorDialog = true;
        yield return Wait.Until(() => LoadMaster);
        var dialog = new Dialog.Element(MstMessageEnum.DownloadErrorTitle, MstMessageEnum.DownloadError);
        yield return DialogManager.OpenModal(dialog.Ok(Message.Get(MstMessageEnum.Retry)), DialogManager.DialogType.System);
        _showErrorDialog = false;
        AssetManager.Instance.RetryAll();
    }
}

using System.Globalization;
using Qel.Client.Network;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Opens pages over the game, and the news of the day.</summary>
public sealed class WebViewManager : SingletonBehaviour<WebViewManager>
{
    private const string LastInfo = "App.LastInfo";
    private const string LastInfoCheck = "App.LastInfoCheck";

    /// <summary>Who reads the news, so that the server can greet him; it never stands in an address.</summary>
    private const string SessionHeader = "SessionId";

    /// <summary>The player has closed the news.</summary>
    public event Action? NewsRead;

    /// <summary>Root of the game's pages; ends with a slash.</summary>
    public static Uri? WebUrl { get; set; }

    /// <summary>The address of a page below the root, in the player's language. Addresses that are whole already stay.</summary>
    public static string GetUri(string path) => Uri.TryCreate(path, UriKind.Absolute, out var whole)
        ? whole.AbsoluteUri
        : WebUrl?.AbsoluteUri + path.Replace(
            "support/", GameSetting.Lang == LanguageType.Japanese ? "support/Ja/" : "support/En/", StringComparison.Ordinal);

    /// <summary>Shows a page below the root; the caller goes on.</summary>
    public static void Show(string path) => Instance.StartRoutine(Instance.Open(GetUri(path)));

    /// <summary>Ends when the player closes the page.</summary>
    /// <param name="url">The address.</param>
    /// <param name="toggleEnable">Offers not to show the page again.</param>
    /// <param name="toggleOn">How the offer stands at first.</param>
    /// <param name="callback">Gets how it stands at the end.</param>
    /// <param name="headers">Lines that go with each request.</param>
    public IEnumerator Open(
        string url, bool toggleEnable = false, bool toggleOn = true,
        Action<bool>? callback = null, string[]? headers = null)
    {
        var window = new WebViewWindow(Words.Of("きょうはもう見ない"));
        var canvas = new Canvas { Name = "Page", With = [new OvCanvasScaler()], SortingOrder = Order, Children = [window] };
        Scenes.Place(canvas.SceneObject);
        window.Load(url, showSpinner: true, toggleEnable, headers);
        window.IsToggleOn = toggleOn;
        BackKey.Enter(canvas);
        while (!window.IsDone && !BackKey.Push(canvas))
        {
            // A window that was still closing when the page came counts no more, and what opens now has to lie above the page.
            canvas.SortingOrder = Math.Min(canvas.SortingOrder, Order);
            yield return null;
        }

        BackKey.Leave(canvas);
        callback?.Invoke(window.IsToggleOn);
        canvas.SceneObject.Destroy();
    }

    /// <summary>Shows the news unless the player has seen enough of them for today.</summary>
    /// <param name="force">Shows them in any case.</param>
    public IEnumerator ShowHomeInfo(bool force = false)
    {
        var isSeen = Config.Prefs.GetBool(LastInfoCheck);
        if (!force && isSeen && AppTimeUtil.GetNextReloginTime(Config.Prefs.GetTime(LastInfo)) >= TimeUtil.ServerTime)
            yield break;

        if (!force)
            Audio.Se.Play(Audio.SeConstants.se_info_02);
        yield return Open(AddressOf("web/info/top"), toggleEnable: true, toggleOn: isSeen, flag => Keep(flag, isSeen), Reader);
        NewsRead?.Invoke();
    }

    /// <summary>Shows a page that the game's server makes for this player.</summary>
    /// <param name="path">Below the server's root.</param>
    /// <param name="query">What the page is to tell of.</param>
    public IEnumerator OpenOfGame(string path, string query) => Open($"{AddressOf(path)}&{query}", headers: Reader);

    private static string[] Reader => [$"{SessionHeader}: {NetworkManager.SessionId}"];

    private static string AddressOf(string path)
    {
        var page = string.Create(
            CultureInfo.InvariantCulture, $"{path}?friendcode={NetworkManager.FriendCode}&lang={(int)GameSetting.Lang}");
        return NetworkManager.ServerUri is { } server ? new Uri(server, page).AbsoluteUri : GetUri(page);
    }

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    /// <summary>Over all windows that are open, and below those to come.</summary>
    private static int Order => DialogManager.MinSortOrder[DialogManager.TopType] + 2 * DialogManager.Instance.NowOpenDialogNum + 1;

    private static void Keep(bool isSeen, bool wasSeen)
    {
        if (isSeen)
            Config.Prefs.SetTime(LastInfo, TimeUtil.ServerTime);
        if (!isSeen && !wasSeen)
            return;

        Config.Prefs.SetBool(LastInfoCheck, isSeen);
        Config.Prefs.Save();
    }
}

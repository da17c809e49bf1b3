/*
 * Opens web pages that are embedded in the assembly. The static constructor registers an instance
 * as asset source, Open makes the address for the chosen language, and Load answers a path with
 * the resource of that name, or null if there is none.
 */
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Pages as the server gives them out.</summary>
internal sealed class NewsPage : IAssetSource
{
    /// <summary>
    /// Runs once, before Build is first entered, so building the page again does not add a second
    /// source.
    /// </summary>
    static NewsPage() => Assets.Add(new NewsPage());

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("News", Toolkit.MakeOpeners(2, [("News", () => Open("news")), ("How to play", () => Open("help"))]));
    }

    /// <summary>
    /// Links become relative: /web/support/En/help.html turns into help.html, which is then looked
    /// for beside the page that holds it.
    /// </summary>
    object? IAssetSource.Load(string path)
    {
        if (typeof(NewsPage).Assembly.GetManifestResourceStream(path) is not { } page)
            return null;

        using var reader = new StreamReader(page);
        // Links between the pages begin at the server's root, which is missing here.
        return reader.ReadToEnd()
            .Replace("/web/support/Ja/", "", StringComparison.Ordinal)
            .Replace("/web/support/En/", "", StringComparison.Ordinal);
    }

    private static void Open(string page)
    {
        var language = GameSetting.Lang == Shared.Constants.Common.LanguageType.Japanese ? "Ja" : "En";
        WebViewManager.Instance.StartRoutine(WebViewManager.Instance.Open(
            $"{WebPages.Local}support/{language}/{page}.html", toggleEnable: true, toggleOn: false));
    }
}

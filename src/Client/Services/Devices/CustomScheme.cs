namespace Qel.Client;

/// <summary>Links that have started the game, such as an invitation. Each is kept until somebody has used it.</summary>
public static class CustomScheme
{
    private const string Key = "QelCustomScheme";
    private const char Between = ';';

    /// <summary>The game was started by a link; it is kept now.</summary>
    public static bool Analyze()
    {
        if (Platform.LaunchLink is not { } link)
            return false;

        Platform.LaunchLink = null;
        SetUrlSchemes([.. GetUrlSchemes(), link]);
        return true;
    }

    /// <summary>What has been found is kept already.</summary>
    public static bool IsReady() => true;

    public static IReadOnlyList<string> GetUrlSchemes() =>
        Config.Store.GetString(Key).Split(Between, StringSplitOptions.RemoveEmptyEntries);

    public static void SetUrlSchemes(IEnumerable<string> links)
    {
        Config.Store.SetString(Key, string.Join(Between, links));
        Config.Store.Save();
    }

    public static void RemoveUrlScheme(string link) => SetUrlSchemes(GetUrlSchemes().Where(other => other != link));

    /// <summary>The first link of a scheme, such as "zuv.nimb".</summary>
    public static string? FindUrlScheme(string scheme) =>
        GetUrlSchemes().FirstOrDefault(link => link.StartsWith(scheme + "://", StringComparison.Ordinal));
}

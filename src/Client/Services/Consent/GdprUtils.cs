namespace Qel.Client.App;

public static class GdprUtils
{
    /// <summary>Root of the pages that come with the program.</summary>
    public static string LocalHtmlPath { get; } = WebPages.Local + "GDPR/en/";

    /// <summary>The player's country as the system names it, normally in capital letters; empty when it doesn't say.</summary>
    public static string GetUserLocale() => Platform.Region;
}

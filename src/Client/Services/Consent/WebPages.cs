namespace Qel.Client.App;

/// <summary>Addresses of pages.</summary>
public static class WebPages
{
    /// <summary>What begins so comes with the program.</summary>
    public const string Local = "file:///android_asset/";

    /// <summary>The text of a page that comes with the program, or null.</summary>
    public static string? ReadLocal(string address) =>
        address.StartsWith(Local, StringComparison.Ordinal) ? Assets.Find<string>(address[Local.Length..].Split('?')[0]) : null;
}

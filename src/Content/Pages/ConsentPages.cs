namespace Qel.Content.Pages;

/// <summary>Pages and tables about consent that come with the program: it reads them where no server answers.</summary>
internal static class ConsentPages
{
    private const string Folder = "GDPR/";

    /// <summary>Countries with legal pages of their own, and the one that stands for all others.</summary>
    private static readonly string[] _legals = ["en", "de", "es", "fr", "is", "it", "li", "nl", "no", "pt"];

    public static IEnumerable<Kit.Recipe> All =>
    [
        new(Folder + "en/*", [.. NamesBelow(Folder + "en/")], name => Read(Folder + "en/" + name)),
        new(Folder + "version", () => Read(Folder + "version.json")),
        new(Folder + "agegate", () => Read(Folder + "agegate.json")),
        new(Folder + "legals_*", _legals, _ => Read(Folder + "legals.json")),
    ];

    private static IEnumerable<string> NamesBelow(string folder) =>
        from name in typeof(ConsentPages).Assembly.GetManifestResourceNames()
        where name.StartsWith(folder, StringComparison.Ordinal)
        select name[folder.Length..];

    private static string? Read(string name) =>
        typeof(ConsentPages).Assembly.GetManifestResourceStream(name) is { } stream ? new StreamReader(stream).ReadToEnd() : null;
}

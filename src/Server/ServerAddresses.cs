namespace Qel.Server;

/// <summary>Where a client finds the parts of a server, given the server's own address.</summary>
public sealed record ServerAddresses(Uri Game)
{
    internal const string PagesPath = "/web";
    internal const string ContentPath = "/content";
    internal const string BattlePath = "/battle";
    internal const string StorePath = "/store";
    internal const string IconsPath = "/icons";

    /// <summary>Root of terms, help, news and the like.</summary>
    public Uri Pages => new(Game, $"{PagesPath}/");

    public Uri Content => new(Game, $"{ContentPath}/");

    /// <summary>Root of the pictures that players have uploaded.</summary>
    public Uri Icons => new(Game, $"{IconsPath}/");

    /// <summary>Root of the battle sockets.</summary>
    internal Uri Battles => new UriBuilder(Game) { Scheme = Uri.UriSchemeWss, Path = $"{BattlePath}/" }.Uri;

    /// <summary>Root of the documents about consent.</summary>
    public Uri Legal => Game;
}

using System.Net;

namespace Qel.Client.WebView;

/// <summary>What a page tells the game, by leading to an address of the game's own scheme.</summary>
/// <param name="Path">Its name, such as "ClientGoShop".</param>
/// <param name="Args">In their order.</param>
public sealed record WebMessage(string Path, IReadOnlyList<(string Name, string Value)> Args)
{
    public string? this[string name] => Args.FirstOrDefault(argument => argument.Name == name).Value;

    /// <summary>Null for an address of another scheme.</summary>
    public static WebMessage? Parse(string address, string scheme)
    {
        if (scheme.Length == 0 || !address.StartsWith(scheme + ":", StringComparison.OrdinalIgnoreCase))
            return null;

        var parts = address[(scheme.Length + 1)..].TrimStart('/').Split('?', 2);
        return new WebMessage(
            WebUtility.UrlDecode(parts[0]).TrimEnd('/'),
            [.. parts.ElementAtOrDefault(1)?.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(ReadArgument) ?? []]);
    }

    private static (string, string) ReadArgument(string text)
    {
        var parts = text.Split('=', 2);
        return (WebUtility.UrlDecode(parts[0]), WebUtility.UrlDecode(parts.ElementAtOrDefault(1) ?? ""));
    }
}

using System.Security.Cryptography;
using System.Text;
using Qel.Shared.ServerDef;

namespace Qel.Client.Network;

/// <summary>Where the game's server is, and who the player is to it.</summary>
public static class NetworkManager
{
    private const string Digest = "Digest";

    /// <summary>Ends with a slash: the paths of commands follow.</summary>
    public static Uri? ServerUri { get; set; }

    /// <summary>Where the pictures of players are, if the server has named a place.</summary>
    public static Uri? IconUri { get; set; }

    /// <summary>Empty until the player has an account.</summary>
    public static string AccountId { get; private set; } = "";

    /// <summary>The account's secret. It changes when the account moves to another device.</summary>
    public static string Uuid { get; private set; } = "";

    /// <summary>What the player quotes to move the account.</summary>
    public static string TransferId { get; private set; } = "";

    public static long FriendCode { get; set; }

    /// <summary>From the last login, as the session.</summary>
    public static long UserId { get; set; }

    public static string? SessionId { get; set; }

    /// <summary>Each server has accounts of its own, kept under its name.</summary>
    public static string SaveEnvName { get; set; } = "Default";

    /// <summary>
    /// Goes where the server sends the game. One whose certificate was checked may move anywhere. Otherwise anybody on
    /// the way could have named a place of his own to get the account, so it must be this machine or the same host.
    /// </summary>
    /// <returns>The game has another server now.</returns>
    public static bool Follow(EnvServer server)
    {
        if (Trusted(server.Game) is not { } game)
            return false;

        (ServerUri, IconUri) = (game, Trusted(server.Icon) ?? IconUri);
        return true;
    }

    /// <summary>Each file gets them at once: an id with the secret of another account would open neither.</summary>
    public static void SaveIds(string accountId, string uuid, string transferId)
    {
        (AccountId, Uuid, TransferId) = (accountId, uuid, transferId);
        foreach (var file in Files)
        {
            file.SetString(KeyOf(nameof(AccountId)), accountId);
            file.SetString(KeyOf(nameof(Uuid)), uuid);
            file.SetString(KeyOf(nameof(TransferId)), transferId);
            file.SetString(KeyOf(Digest), DigestOf(file));
            file.Save();
        }
    }

    /// <summary>
    /// Either file is enough to know the account; the other one gets it back. A damaged file may still be read, with other
    /// letters: the digest tells.
    /// </summary>
    public static void LoadIds()
    {
        var known = Array.FindAll(Files, file => file.GetString(KeyOf(nameof(AccountId))).Length > 0);
        var file = Array.Find(known, file => file.GetString(KeyOf(Digest)) == DigestOf(file)) ?? known.FirstOrDefault(Config.Prefs);
        SaveIds(file.GetString(KeyOf(nameof(AccountId))), file.GetString(KeyOf(nameof(Uuid))), file.GetString(KeyOf(nameof(TransferId))));
    }

    public static void ClearIds() => SaveIds("", "", "");

    private static QelPrefs[] Files => [Config.Prefs, Config.Store];

    private static Uri? Trusted(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps
        && (uri.IsLoopback || ServerUri?.Scheme == Uri.UriSchemeHttps || uri.Host == ServerUri?.Host)
            ? uri
            : null;

    private static string KeyOf(string name) => $"{SaveEnvName}.{name}";

    private static string DigestOf(QelPrefs file)
    {
        var ids = new[] { nameof(AccountId), nameof(Uuid), nameof(TransferId) }.Select(name => file.GetString(KeyOf(name)));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', ids))));
    }
}

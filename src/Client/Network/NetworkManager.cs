using Qel.Shared.ServerDef;

namespace Qel.Client.Network;

/// <summary>Where the game's server is, and who the player is to it.</summary>
public static class NetworkManager
{
    /// <summary>Ends with a slash: the paths of commands follow.</summary>
    public static Uri? ServerUri { get; set; }

    /// <summary>Where the pictures of players are, if the server has named a place.</summary>
    public static Uri? IconUri { get; private set; }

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

    /// <summary>Goes where the server sends the game. No account is taken to a stranger: only to this machine, or to the same host.</summary>
    /// <returns>The game has another server now.</returns>
    public static bool Follow(EnvServer server)
    {
        if (Trusted(server.Game) is not { } game)
            return false;

        (ServerUri, IconUri) = (game, Trusted(server.Icon) ?? IconUri);
        return true;
    }

    public static void SaveIds(string accountId, string uuid, string transferId)
    {
        (AccountId, Uuid, TransferId) = (accountId, uuid, transferId);
        Save((nameof(AccountId), accountId), (nameof(Uuid), uuid), (nameof(TransferId), transferId));
    }

    public static void LoadIds() => (AccountId, Uuid, TransferId) = (Load(nameof(AccountId)), Load(nameof(Uuid)), Load(nameof(TransferId)));

    public static void ClearIds() => SaveIds("", "", "");

    private static Uri? Trusted(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps && (uri.IsLoopback || uri.Host == ServerUri?.Host)
            ? uri
            : null;

    /// <summary>Each file gets them at once: an id with the secret of another account would open neither.</summary>
    private static void Save(params ReadOnlySpan<(string Name, string Value)> ids)
    {
        foreach (var store in new[] { Config.Prefs, Config.Store })
        {
            foreach (var (name, value) in ids)
                store.SetString($"{SaveEnvName}.{name}", value);
            store.Save();
        }
    }

    /// <summary>Either file is enough to know the account; the one that has lost it gets it back.</summary>
    private static string Load(string name)
    {
        var key = $"{SaveEnvName}.{name}";
        var (first, second) = (Config.Prefs.GetString(key), Config.Store.GetString(key));
        if (first.Length > 0 && second.Length > 0)
            return first;

        var value = first + second;
        Save((name, value));
        return value;
    }
}

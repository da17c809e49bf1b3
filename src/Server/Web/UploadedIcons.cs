using System.Security.Cryptography;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>
/// The pictures that players have made themselves. One comes to a place that is open for it alone, and shows when its player
/// says so. Its name never changes, so others see by the number behind it that there is a new one.
/// </summary>
internal sealed class UploadedIcons
{
    private const string Upload = "/new/";
    private const string Ending = ".png";

    private static readonly TimeSpan _life = TimeSpan.FromMinutes(1);

    private readonly Store _store;
    private readonly TimeProvider _time;
    private readonly Dictionary<string, (long Player, long Start)> _places = [];
    private readonly Dictionary<long, byte[]> _waiting = [];

    public UploadedIcons(Store store, TimeProvider time)
    {
        (_store, _time) = (store, time);
        store.Run("CREATE TABLE IF NOT EXISTS icon (player INTEGER PRIMARY KEY, name TEXT UNIQUE NOT NULL, version INTEGER NOT NULL, picture BLOB NOT NULL)");
        store.Seal("icon");
    }

    /// <summary>Where a player can put his next picture, below the root of all.</summary>
    public string Open(long player)
    {
        foreach (var (key, place) in _places.ToArray())
        {
            if (place.Player == player || IsOver(place.Start))
                _places.Remove(key);
        }

        var name = NewName();
        _places[name] = (player, _time.GetTimestamp());
        return Upload.TrimStart('/') + name;
    }

    /// <summary>False for anything but a picture of a player at a place that is open. Each place takes one.</summary>
    public bool Take(string path, byte[] picture)
    {
        if (!path.StartsWith(Upload, StringComparison.Ordinal)
            || !_places.Remove(path[Upload.Length..], out var place)
            || IsOver(place.Start)
            || PlayerPicture.Decode(picture) is null)
        {
            return false;
        }

        _waiting[place.Player] = picture;
        return true;
    }

    /// <summary>From now on the player is known by his new picture. Null if there is none.</summary>
    /// <returns>Where it can be fetched, below the root of all.</returns>
    public string? Show(long player)
    {
        if (!_waiting.TryGetValue(player, out var picture))
            return null;

        _store.Run("INSERT INTO icon VALUES ($0, $1, 1, $2) ON CONFLICT (player) DO UPDATE SET version = version + 1, picture = excluded.picture", player, NewName(), picture);
        _store.AfterCommit(() => _waiting.Remove(player));
        return _store.Find(
            row => $"{row.GetString(0)}{Ending}?v={row.GetInt64(1)}",
            "SELECT name, version FROM icon WHERE player = $0", player);
    }

    public byte[]? Find(string path) => path.EndsWith(Ending, StringComparison.Ordinal)
        ? _store.Find(row => (byte[])row[0], "SELECT picture FROM icon WHERE name = $0", path[1..^Ending.Length])
        : null;

    private static string NewName() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    private bool IsOver(long start) => _time.GetElapsedTime(start) > _life;
}

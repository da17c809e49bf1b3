using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The players' records, as clients know them and with what only the server knows.</summary>
internal sealed class StoredPlayers
{
    public const string Table = "player";

    /// <summary>Lower ids are for computer players. All fit into 31 bits, as some messages have no room for more.</summary>
    private const long FirstPerson = 100_000_001;

    private readonly Store _store;

    public StoredPlayers(Store store)
    {
        (_store, Teams) = (store, new(store));
        store.Run("CREATE TABLE IF NOT EXISTS player (id INTEGER PRIMARY KEY, user BLOB NOT NULL, state BLOB NOT NULL)");
        store.Run("CREATE TABLE IF NOT EXISTS restored (player INTEGER PRIMARY KEY)");
        store.Seal(Table);
        store.Run("DELETE FROM member WHERE player NOT IN (SELECT id FROM player)"); // a damaged database may have lost them
    }

    /// <summary>Everybody is found with his team.</summary>
    public Teams Teams { get; }

    /// <summary>Whether an id isn't that of a computer.</summary>
    public static bool IsPerson(long id) => id >= FirstPerson;

    public static bool CanRead(byte[] user, byte[] state)
    {
        try
        {
            return Records.Unpack<UserData>(user) is { DisplayData: not null } && Records.Unpack<PlayerState>(state) is not null;
        }
        catch (RecordFormatException)
        {
            return false;
        }
    }

    public long NextId() => _store.Number("SELECT MAX($0, COALESCE(MAX(id) + 1, 0)) FROM player", FirstPerson);

    public bool Exists(long id) => _store.Number("SELECT COUNT(*) FROM player WHERE id = $0", id) > 0;

    /// <param name="id">Somebody who is there.</param>
    /// <param name="language">That of who looks at him. Teams of computers have a name in each.</param>
    public (UserData User, PlayerState State) Load(long id, LanguageType language = default)
    {
        var row = _store.Find(row => new Row((byte[])row[0], (byte[])row[1]), "SELECT user, state FROM player WHERE id = $0", id)
            ?? throw new InvalidOperationException($"Player {id} has an account, but no record.");
        var user = Records.Unpack<UserData>(row.User)!;
        Teams.Describe(user.DisplayData!, language);
        return (user, Records.Unpack<PlayerState>(row.State)!);
    }

    /// <summary>Most commands change nothing, so most of the time nothing is written.</summary>
    public void Save(UserData user, PlayerState state)
    {
        Teams.Follow(user.DisplayData!);
        _store.Run(
            """
            INSERT INTO player VALUES ($0, $1, $2)
            ON CONFLICT (id) DO UPDATE SET user = excluded.user, state = excluded.state
            WHERE user != excluded.user OR state != excluded.state
            """,
            user.DisplayData!.UserId, Records.Pack(user), Records.Pack(state));
    }

    /// <summary>Tells, once, whether the player's record was damaged and an earlier one took its place.</summary>
    public bool WasRestored(long id)
    {
        var isNews = _store.Number("SELECT COUNT(*) FROM restored WHERE player = $0", id) > 0;
        if (isNews)
            _store.Run("DELETE FROM restored WHERE player = $0", id);
        return isNews;
    }

    private sealed record Row(byte[] User, byte[] State);
}

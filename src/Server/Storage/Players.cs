using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The players' records, as clients know them and with what only the server knows.</summary>
internal sealed class Players
{
    /// <summary>Lower ids are for computer players. All fit into 31 bits, as some messages have no room for more.</summary>
    private const long FirstPerson = 100_000_001;

    private readonly Store _store;

    public Players(Store store)
    {
        _store = store;
        store.Run("CREATE TABLE IF NOT EXISTS player (id INTEGER PRIMARY KEY, user BLOB NOT NULL, state BLOB NOT NULL)");
    }

    public long NextId() => _store.Number("SELECT MAX($0, COALESCE(MAX(id) + 1, 0)) FROM player", FirstPerson);

    public (UserData User, PlayerState State) Load(long id)
    {
        var row = _store.Find(row => new Row((byte[])row[0], (byte[])row[1]), "SELECT user, state FROM player WHERE id = $0", id)
            ?? throw new InvalidOperationException($"Player {id} has an account, but no record.");
        return (Records.Unpack<UserData>(row.User)!, Records.Unpack<PlayerState>(row.State)!);
    }

    /// <summary>Most commands change nothing, so most of the time nothing is written.</summary>
    public void Save(UserData user, PlayerState state) => _store.Run(
        """
        INSERT INTO player VALUES ($0, $1, $2)
        ON CONFLICT (id) DO UPDATE SET user = excluded.user, state = excluded.state
        WHERE user != excluded.user OR state != excluded.state
        """,
        user.DisplayData!.UserId, Records.Pack(user), Records.Pack(state));

    private sealed record Row(byte[] User, byte[] State);
}

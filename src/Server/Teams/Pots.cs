using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>The pots that teams fill by crafting, and who has brought how much.</summary>
internal sealed class Pots
{
    private readonly Store _store;

    public Pots(Store store)
    {
        _store = store;
        store.Run("CREATE TABLE IF NOT EXISTS pot (id INTEGER PRIMARY KEY, team INTEGER NOT NULL, kind INTEGER NOT NULL, points INTEGER NOT NULL, filled INTEGER NOT NULL)");
        store.Run("CREATE INDEX IF NOT EXISTS pot_team ON pot (team, filled)");
        store.Run("CREATE TABLE IF NOT EXISTS crafted (team INTEGER NOT NULL, player INTEGER NOT NULL, points INTEGER NOT NULL, PRIMARY KEY (team, player))");
        store.Seal("pot");
        store.Seal("crafted");
    }

    /// <summary>The one that a team fills now; null between two of them.</summary>
    public Pot? FindOpen(long team) => _store.Find(Read, "SELECT * FROM pot WHERE team = $0 AND filled = 0", team);

    /// <summary>The first that was full later than that.</summary>
    public Pot? FindFull(long team, long after) =>
        _store.Find(Read, "SELECT * FROM pot WHERE team = $0 AND filled > $1 ORDER BY filled LIMIT 1", team, after);

    public Pot Begin(long team, long kind)
    {
        _store.Run("INSERT INTO pot SELECT COALESCE(MAX(id), 0) + 1, $0, $1, 0, 0 FROM pot", team, kind);
        return FindOpen(team)!; // the new one
    }

    public void Save(Pot pot) => _store.Run("UPDATE pot SET points = $1, filled = $2 WHERE id = $0", pot.Id, pot.Points, pot.Filled);

    /// <summary>
    /// The time at which a pot counts as full: later than all pots before it and than every member came,
    /// even if the clock was set back in between.
    /// </summary>
    public long NextMoment(long team, DateTimeOffset now) => _store.Number(
        "SELECT MAX($1, (SELECT COALESCE(MAX(filled), 0) + 1 FROM pot), (SELECT COALESCE(MAX(since), 0) + 1 FROM member WHERE team = $0))", team, now.UtcTicks);

    public void Credit(long team, long userId, int points) => _store.Run(
        "INSERT INTO crafted VALUES ($0, $1, $2) ON CONFLICT (team, player) DO UPDATE SET points = points + excluded.points", team, userId, points);

    /// <summary>What each player has brought to a team so far.</summary>
    public Dictionary<long, int> CreditsOf(long team) =>
        _store.List(row => (Player: row.GetInt64(0), Points: row.GetInt32(1)), "SELECT player, points FROM crafted WHERE team = $0", team)
            .ToDictionary(row => row.Player, row => row.Points);

    /// <summary>For a team that is no more.</summary>
    public void Forget(long team)
    {
        _store.Run("DELETE FROM pot WHERE team = $0", team);
        _store.Run("DELETE FROM crafted WHERE team = $0", team);
    }

    private static Pot Read(SqliteDataReader row) => new(row.GetInt64(0), row.GetInt64(2), row.GetInt32(3), row.GetInt64(4));
}

/// <summary>A pot of a team.</summary>
/// <param name="Id">No two have the same.</param>
/// <param name="Kind">Its master row.</param>
/// <param name="Points">What is in it.</param>
/// <param name="Filled">Ticks of the moment when it was full; 0 while it isn't.</param>
internal sealed record Pot(long Id, long Kind, int Points, long Filled)
{
    public bool IsFull => Filled > 0;
}

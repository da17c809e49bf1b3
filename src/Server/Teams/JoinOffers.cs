using Microsoft.Data.Sqlite;
using Qel.Shared.Constants.TeamDef;

namespace Qel.Server;

/// <summary>Who has asked which team to take him, and what it has said.</summary>
internal sealed class JoinOffers
{
    private readonly Store _store;

    public JoinOffers(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS offer (
                id INTEGER PRIMARY KEY, player INTEGER NOT NULL, team INTEGER NOT NULL, message TEXT NOT NULL, time INTEGER NOT NULL, status INTEGER NOT NULL)
            """);
        store.Run("CREATE INDEX IF NOT EXISTS offer_player ON offer (player)");
        store.Run("CREATE INDEX IF NOT EXISTS offer_team ON offer (team)");
        store.Seal("offer");
    }

    public JoinOfferData? Find(long id) => _store.Find(Read, "SELECT * FROM offer WHERE id = $0", id);

    /// <summary>A player's offers, the newest first.</summary>
    public JoinOfferData[] ListOf(long userId) => _store.List(Read, "SELECT * FROM offer WHERE player = $0 ORDER BY id DESC", userId);

    /// <summary>The offers that a team has got, the newest first.</summary>
    public JoinOfferData[] ListFor(long team) => _store.List(Read, "SELECT * FROM offer WHERE team = $0 ORDER BY id DESC", team);

    public JoinOfferData Add(long userId, long team, string message, DateTimeOffset time)
    {
        _store.Run("INSERT INTO offer SELECT COALESCE(MAX(id), 0) + 1, $0, $1, $2, $3, 0 FROM offer", userId, team, message, time.UtcTicks);
        return ListOf(userId)[0];
    }

    public void SetStatus(long id, TeamOfferStatusDef status) => _store.Run("UPDATE offer SET status = $1 WHERE id = $0", id, (int)status);

    /// <summary>Ends what a player still waits for.</summary>
    public void CancelOf(long userId) =>
        _store.Run("UPDATE offer SET status = $1 WHERE player = $0 AND status = 0", userId, (int)TeamOfferStatusDef.Canceled);

    /// <summary>Ends what a team that is no more could still have answered.</summary>
    public void CancelFor(long team) =>
        _store.Run("UPDATE offer SET status = $1 WHERE team = $0 AND status = 0", team, (int)TeamOfferStatusDef.Canceled);

    /// <summary>That he was taken once is no news any more.</summary>
    public void ForgetAccepted(long userId) =>
        _store.Run("DELETE FROM offer WHERE player = $0 AND status = $1", userId, (int)TeamOfferStatusDef.Accepted);

    private static JoinOfferData Read(SqliteDataReader row) => new()
    {
        OfferId = row.GetInt64(0), OfferUserId = row.GetInt64(1), TeamId = row.GetInt64(2), Message = row.GetString(3),
        OfferDate = new DateTimeOffset(row.GetInt64(4), TimeSpan.Zero), Status = row.GetInt32(5),
    };
}

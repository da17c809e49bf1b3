using Microsoft.Data.Sqlite;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>What has been said in each team. Ids grow over all teams, and no message is older than the one before.</summary>
internal sealed class TeamChat
{
    private readonly Store _store;

    public TeamChat(Store store)
    {
        _store = store;
        store.Run("CREATE TABLE IF NOT EXISTS message (id INTEGER PRIMARY KEY, team INTEGER NOT NULL, entry BLOB NOT NULL)");
        store.Run("CREATE INDEX IF NOT EXISTS message_team ON message (team, id)");
        store.Run("CREATE TABLE IF NOT EXISTS said (last INTEGER PRIMARY KEY)");
        store.Seal("message");
    }

    /// <summary>The eldest first.</summary>
    public TeamMessage[] List(long team, long after = 0) =>
        _store.List(Read, "SELECT entry FROM message WHERE team = $0 AND id > $1 ORDER BY id", team, after);

    public TeamMessage? Find(long team, long id) => _store.Find(Read, "SELECT entry FROM message WHERE id = $0 AND team = $1", id, team);

    public TeamMessage? LastOf(long team) => _store.Find(Read, "SELECT entry FROM message WHERE team = $0 ORDER BY id DESC LIMIT 1", team);

    /// <summary>Adds a message at the end, and returns its id.</summary>
    public long Add(long team, TeamMessage message, DateTimeOffset time)
    {
        var data = message.Data!;
        var last = LastOf(team)?.Data!.SendTime ?? default;
        (data.Idx, data.SendTime) = (NextId(), time > last ? time : last); // the clock may have been set back
        Save(team, message);
        _store.Run(
            "DELETE FROM message WHERE team = $0 AND id NOT IN (SELECT id FROM message WHERE team = $0 ORDER BY id DESC LIMIT $1)",
            team, TeamLimits.ChatLog);
        return data.Idx;
    }

    /// <summary>Keeps what has changed about a message.</summary>
    public void Save(long team, TeamMessage message) =>
        _store.Run("REPLACE INTO message VALUES ($0, $1, $2)", message.Data!.Idx, team, Records.Pack(message));

    public void Forget(long team) => _store.Run("DELETE FROM message WHERE team = $0", team);

    /// <summary>No id comes again, as clients know by it what they have read.</summary>
    private long NextId()
    {
        var id = _store.Number("SELECT MAX(COALESCE((SELECT MAX(id) FROM message), 0), COALESCE((SELECT MAX(last) FROM said), 0)) + 1");
        _store.Run("DELETE FROM said");
        _store.Run("INSERT INTO said VALUES ($0)", id);
        return id;
    }

    private static TeamMessage Read(SqliteDataReader row) => Records.Unpack<TeamMessage>((byte[])row[0])!;
}

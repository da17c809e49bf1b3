using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>The last battles of all, and of each player, with everything that a replay needs.</summary>
internal sealed class StoredBattles
{
    private const int Kept = 200;
    private const int KeptOfPlayer = 20;

    private readonly Store _store;
    private long _lastId;

    public StoredBattles(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS battle (
                id INTEGER PRIMARY KEY, master TEXT NOT NULL, rules INTEGER NOT NULL, info BLOB NOT NULL, record BLOB NOT NULL)
            """);
        store.Run("CREATE TABLE IF NOT EXISTS fought (player INTEGER NOT NULL, battle INTEGER NOT NULL, info BLOB NOT NULL, PRIMARY KEY (player, battle))");
        store.Run("CREATE TABLE IF NOT EXISTS helped (battle INTEGER PRIMARY KEY, info BLOB NOT NULL)");
        store.Seal("battle");
        store.Seal("fought");
        store.Seal("helped");
        store.Run("CREATE TABLE IF NOT EXISTS begun (last INTEGER PRIMARY KEY)");
        _lastId = store.Number("SELECT MAX(COALESCE((SELECT MAX(id) FROM battle), 0), COALESCE((SELECT MAX(last) FROM begun), 0))");
    }

    /// <summary>An id for a battle that begins. It stays taken if the battle breaks off: there may be bets on it.</summary>
    public long NextId()
    {
        _lastId++;
        _store.Run("DELETE FROM begun");
        _store.Run("INSERT INTO begun VALUES ($0)", _lastId);
        return _lastId;
    }

    public void Save(ReplayInfo info, ReadOnlyMemory<byte> record, string master, int rules)
    {
        _store.Run("REPLACE INTO battle VALUES ($0, $1, $2, $3, $4)", info.BattleId, master, rules, Records.Pack(info), record.ToArray());
        _store.Run(
            "DELETE FROM battle WHERE id <= (SELECT MAX(id) FROM battle) - $0 AND id NOT IN (SELECT battle FROM fought)", Kept);
        _store.Run("DELETE FROM helped WHERE battle NOT IN (SELECT id FROM battle)");
    }

    /// <summary>Keeps who has helped in a battle that is stored.</summary>
    public void Save(ReplaySupportInfo helpers) =>
        _store.Run("REPLACE INTO helped VALUES ($0, $1)", helpers.BattleId, Records.Pack(helpers));

    /// <summary>Keeps a battle as one of its players got it.</summary>
    public void Remember(long player, ReplayInfo info)
    {
        _store.Run("REPLACE INTO fought VALUES ($0, $1, $2)", player, info.BattleId, Records.Pack(info));
        _store.Run(
            "DELETE FROM fought WHERE player = $0 AND battle NOT IN (SELECT battle FROM fought WHERE player = $0 ORDER BY battle DESC LIMIT $1)",
            player, KeptOfPlayer);
    }

    /// <summary>A player's last battles, the newest first, whether they can still be replayed or not.</summary>
    public ReplayInfo[] ListOf(long player) => _store.List(
        row => Records.Unpack<ReplayInfo>((byte[])row[0])!, "SELECT info FROM fought WHERE player = $0 ORDER BY battle DESC", player);

    public ReplayInfo? Find(long id) =>
        _store.Find(row => Records.Unpack<ReplayInfo>((byte[])row[0])!, "SELECT info FROM battle WHERE id = $0", id);

    /// <summary>Null if nobody has helped.</summary>
    public ReplaySupportInfo? FindHelpers(long id) =>
        _store.Find(row => Records.Unpack<ReplaySupportInfo>((byte[])row[0])!, "SELECT info FROM helped WHERE battle = $0", id);

    /// <summary>Who has helped in some battles, for those in which somebody has.</summary>
    public ReplaySupportInfo[] ListHelpers(IEnumerable<ReplayInfo> battles) =>
        [.. battles.Select(battle => FindHelpers(battle.BattleId)).OfType<ReplaySupportInfo>()];

    /// <summary>Battles that would take the same course today, the newest first.</summary>
    public ReplayInfo[] List(string master, int rules) => _store.List(
        row => Records.Unpack<ReplayInfo>((byte[])row[0])!,
        "SELECT info FROM battle WHERE master = $0 AND rules = $1 ORDER BY id DESC", master, rules);

    public bool IsReplayable(long id, string master, int rules) =>
        _store.Number("SELECT COUNT(*) FROM battle WHERE id = $0 AND master = $1 AND rules = $2", id, master, rules) > 0;

    public byte[]? FindRecord(long id, string master, int rules) => _store.Find(
        row => (byte[])row[0], "SELECT record FROM battle WHERE id = $0 AND master = $1 AND rules = $2", id, master, rules);

    public void CountView(long id)
    {
        var info = Find(id)!;
        info.PlayCount++;
        _store.Run("UPDATE battle SET info = $1 WHERE id = $0", id, Records.Pack(info));
    }
}

namespace Qel.Server;

/// <summary>The battles of people that have begun, with everything that was ordered in them. They outlive the server.</summary>
internal sealed class BattlesUnderway
{
    private readonly Store _store;

    public BattlesUnderway(Store store)
    {
        _store = store;
        store.Run("CREATE TABLE IF NOT EXISTS underway (id INTEGER PRIMARY KEY, battle BLOB NOT NULL, record BLOB NOT NULL)");
        store.Seal("underway");
    }

    public void Save(KeptBattle battle, byte[] record) =>
        _store.Run("REPLACE INTO underway VALUES ($0, $1, $2)", battle.Id, Records.Pack(battle), record);

    public long[] List() => _store.List(row => row.GetInt64(0), "SELECT id FROM underway ORDER BY id");

    /// <summary>Throws if another version has stored it in a way of its own.</summary>
    public (KeptBattle Battle, byte[] Record) Load(long id) => _store.List(
        row => (Records.Unpack<KeptBattle>((byte[])row[0])!, (byte[])row[1]),
        "SELECT battle, record FROM underway WHERE id = $0", id).Single();

    public void Delete(long id) => _store.Run("DELETE FROM underway WHERE id = $0", id);
}

using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Qel.Shared.Constants.Common;
using Qel.Shared.StoreDef;

namespace Qel.Server;

/// <summary>
/// Purchases in the store, which only pretends to take money. An order stays open until the client says that the player has
/// his goods, so none is lost with a game that breaks off; its receipt brings them once.
/// </summary>
internal sealed class Orders
{
    private readonly Store _store;
    private readonly byte[] _key;

    public Orders(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS purchase (
                id TEXT PRIMARY KEY, user INTEGER NOT NULL, product TEXT NOT NULL, yen INTEGER NOT NULL, time INTEGER NOT NULL,
                goods BLOB, finished INTEGER NOT NULL DEFAULT 0)
            """);
        store.Run("CREATE TABLE IF NOT EXISTS store_key (id INTEGER PRIMARY KEY, value BLOB NOT NULL)");
        store.Seal("purchase");
        store.Seal("store_key");
        store.Run("INSERT OR IGNORE INTO store_key VALUES (1, $0)", RandomNumberGenerator.GetBytes(32));
        _key = store.Find(row => (byte[])row[0], "SELECT value FROM store_key")!;
    }

    public Purchase? Find(string id) => _store.Find(Read, "SELECT * FROM purchase WHERE id = $0", id);

    /// <summary>Null unless the store has signed it.</summary>
    public Purchase? FindByReceipt(string? receipt, string? signature) =>
        receipt is not null
        && signature is not null
        && CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(Sign(receipt)), Encoding.UTF8.GetBytes(signature))
            ? Find(receipt) : null;

    public void Add(Purchase order)
    {
        _store.Run(
            "INSERT INTO purchase (id, user, product, yen, time) VALUES ($0, $1, $2, $3, $4)",
            order.Id, order.UserId, order.ProductId, order.PriceYen, order.Time.UtcTicks);
        _store.WriteThrough();
    }

    public void Deliver(Purchase order, List<ItemModel> goods)
    {
        _store.Run("UPDATE purchase SET goods = $1 WHERE id = $0", order.Id, Records.Pack(goods));
        _store.WriteThrough();
    }

    /// <summary>Orders whose goods haven't been delivered stay open.</summary>
    public void Finish(string id, long userId) =>
        _store.Run("UPDATE purchase SET finished = 1 WHERE id = $0 AND user = $1 AND goods IS NOT NULL", id, userId);

    /// <summary>From the oldest on.</summary>
    public Purchase[] ListOpen(long userId) =>
        _store.List(Read, "SELECT * FROM purchase WHERE user = $0 AND finished = 0 ORDER BY time", userId);

    /// <summary>What a player has paid this month, in yen.</summary>
    public int SumOfMonth(Player player)
    {
        var day = player.Season.Day;
        return (int)_store.Number(
            "SELECT COALESCE(SUM(yen), 0) FROM purchase WHERE user = $0 AND time >= $1",
            player.Account.UserId, Season.StartOf(day.AddDays(1 - day.Day)).UtcTicks);
    }

    public StoreOrder Describe(Purchase order) =>
        new() { OrderId = order.Id, ProductId = order.ProductId, Receipt = order.Id, Signature = Sign(order.Id) };

    private static Purchase Read(SqliteDataReader row) =>
        new(row.GetString(0), row.GetInt64(1), row.GetString(2), row.GetInt32(3), new DateTimeOffset(row.GetInt64(4), TimeSpan.Zero))
        {
            Goods = row[5] is byte[] goods ? Records.Unpack<List<ItemModel>>(goods) : null,
        };

    private string Sign(string receipt) => Convert.ToHexString(HMACSHA256.HashData(_key, Encoding.UTF8.GetBytes(receipt)));
}

internal sealed record Purchase(string Id, long UserId, string ProductId, int PriceYen, DateTimeOffset Time)
{
    /// <summary>What the player has got for it; null until then.</summary>
    public List<ItemModel>? Goods { get; init; }
}

using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Qel.Server;

/// <summary>What a device identifies itself with. A player who goes on with another device gets a new one.</summary>
internal sealed record Account(string Id, long UserId, byte[] SecretHash, DateTimeOffset Created)
{
    /// <summary>The player goes on with another account.</summary>
    public bool HasMoved { get; init; }

    /// <summary>Null for a device that the player has moved to, until it logs in.</summary>
    public string? TransferId { get; init; }

    public TransferPassword? Password { get; init; }

    /// <summary>Secrets are long and random, so a fast digest hides them well enough.</summary>
    public static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    public bool IsOpenedBy(string secret) => CryptographicOperations.FixedTimeEquals(Hash(secret), SecretHash);
}

internal sealed class Accounts
{
    private readonly Store _store;

    public Accounts(Store store)
    {
        _store = store;
        store.Run("""
            CREATE TABLE IF NOT EXISTS account (
                id TEXT PRIMARY KEY, user INTEGER NOT NULL, secret BLOB NOT NULL, created INTEGER NOT NULL, moved INTEGER NOT NULL,
                transfer TEXT UNIQUE, password BLOB, salt BLOB, expiry INTEGER) WITHOUT ROWID
            """);
        store.Seal("account");
        store.Run("CREATE TABLE IF NOT EXISTS promised (id TEXT PRIMARY KEY) WITHOUT ROWID");
    }

    /// <summary>
    /// The account itself is made when a client comes with the id: one that is killed before it has kept the id would
    /// leave an account that nobody knows.
    /// </summary>
    public void Promise(string id) => _store.Run("INSERT INTO promised VALUES ($0)", id);

    /// <summary>Tells, once, whether an id was promised an account.</summary>
    public bool Redeem(string id)
    {
        var isPromised = _store.Number("SELECT COUNT(*) FROM promised WHERE id = $0", id) > 0;
        if (isPromised)
            _store.Run("DELETE FROM promised WHERE id = $0", id);
        return isPromised;
    }

    public Account? Find(string id) => _store.Find(Read, "SELECT * FROM account WHERE id = $0", id);

    public Account? FindByTransferId(string id) => _store.Find(Read, "SELECT * FROM account WHERE transfer = $0", id);

    public void Save(Account account)
    {
        _store.Run(
            "REPLACE INTO account VALUES ($0, $1, $2, $3, $4, $5, $6, $7, $8)",
            account.Id, account.UserId, account.SecretHash, account.Created.UtcTicks, account.HasMoved,
            account.TransferId, account.Password?.Hash, account.Password?.Salt, account.Password?.Expiry.UtcTicks);
        _store.WriteThrough();
    }

    /// <summary>The player goes on with this account, and with none that he had before.</summary>
    public Account MoveTo(Account account)
    {
        var former = _store.Find(Read, "SELECT * FROM account WHERE user = $0 AND transfer IS NOT NULL", account.UserId);
        _store.Run("UPDATE account SET moved = 1, transfer = NULL, password = NULL WHERE user = $0", account.UserId);
        account = account with { TransferId = former?.TransferId };
        Save(account);
        return account;
    }

    private static Account Read(SqliteDataReader row) =>
        new(row.GetString(0), row.GetInt64(1), (byte[])row[2], new DateTimeOffset(row.GetInt64(3), TimeSpan.Zero))
        {
            HasMoved = row.GetBoolean(4),
            TransferId = row[5] as string,
            Password = row[6] is byte[] hash
                ? new TransferPassword(hash, (byte[])row[7]) { Expiry = new DateTimeOffset(row.GetInt64(8), TimeSpan.Zero) } : null,
        };
}

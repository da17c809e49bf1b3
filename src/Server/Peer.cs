/*
 * Joins one store and one set of options into the objects that share them for as long as the
 * server runs.
 */
namespace Qel.Server;

/// <summary>What all commands work with.</summary>
internal sealed class Peer(PeerOptions options, Store store) : IDisposable
{
    public PeerOptions Options => options;

    public Store Store => store;

    public Accounts Accounts { get; } = new(store);

    public Players Players { get; } = new(store);

    /// <summary>
    /// Uses the clock without DaysAhead, unlike Now.
    /// </summary>
    public Sessions Sessions { get; } = new(options.Time);

    public TransferTries TransferTries { get; } = new(options.Time);

    public MasterData MasterData { get; } = new(options.Tables);

    /// <summary>The only clock that counts.</summary>
    public DateTimeOffset Now => options.Time.GetUtcNow().AddDays(options.DaysAhead);

    /// <summary>
    /// The store passed in belongs to the peer from then on.
    /// </summary>
    public void Dispose() => store.Dispose();
}

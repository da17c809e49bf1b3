/*
 * Gives each test a running server, a client that trusts its certificate, and a temporary folder
 * for its data. The constructor only prepares Options; InitializeAsync starts the host and then
 * builds Http from the host's address and certificate, so neither can be used earlier. Restart
 * stops both and starts again on the same folder, and DisposeAsync deletes it at the end.
 */
using System.Security.Cryptography.X509Certificates;
using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Server.Tests;

/// <summary>A server on a data folder of its own, which outlives restarts.</summary>
public class World : IAsyncLifetime
{
    /// <summary>
    /// Read on first use and then shared by the worlds, so a test that needs other values builds a
    /// new array with Change.
    /// </summary>
    private static readonly Lazy<MasterTable[]> _tables = new(() => new PackedTables().Tables);

    private readonly List<string> _faults = [];
    private ServerHost? _host;

    public World() => Options = new ServerOptions
    {
        DataFolder = Directory.CreateTempSubdirectory("server-").FullName,
        Tables = () => _tables.Value,
        NewPlayer = () => NewPlayer.Create(ownsFirstLeague: true),
        Time = new TestDay(),
        Log = _faults.Add,
    };

    public ServerOptions Options { get; set; }

    public ServerHost Host => _host!;

    /// <summary>What the server says about itself.</summary>
    public IReadOnlyList<string> Faults => _faults;

    public HttpClient Http { get; private set; } = null!;

    /// <summary>The same tables with other values in one of them.</summary>
    public static Func<MasterTable[]> Change<T>(MasterTable[] tables, Action<T> change) where T : class, IMasterRecord
    {
        // A record type without a table gives -1 here, and the next line throws. The rows are
        // unpacked afresh, so the change leaves the given tables as they were.
        var place = Array.FindIndex(tables, table => table.RecordTypeName == typeof(T).Name);
        var rows = Records.Unpack<T[]>(tables[place].PackedArray)!;
        Array.ForEach(rows, change);
        return () => [.. tables[..place], DatedRows.Pack(tables[place], rows), .. tables[(place + 1)..]];
    }

    public async Task InitializeAsync()
    {
        _host = await ServerHost.StartAsync(Options);
        var way = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = TrustOnly(Host.CertificateFile) } };
        Http = new HttpClient((Options.Time as FastTime)?.Over(way) ?? way) { BaseAddress = Host.Addresses.Game };
    }

    /// <summary>Starts the server again, after a change to its files or options.</summary>
    public async Task Restart(Action? change = null)
    {
        await Stop();
        change?.Invoke();
        await InitializeAsync();
    }

    /// <summary>
    /// The server stops first, as it works with both the clock and the folder.
    /// </summary>
    public async Task DisposeAsync()
    {
        await Stop();
        (Options.Time as IDisposable)?.Dispose();
        Directory.Delete(Options.DataFolder, recursive: true);
    }

    /// <summary>
    /// Accepts chains that end in this certificate and leaves the system's roots out. Revocation
    /// isn't asked for.
    /// </summary>
    public static X509ChainPolicy TrustOnly(string certificateFile)
    {
        var policy = new X509ChainPolicy { TrustMode = X509ChainTrustMode.CustomRootTrust, RevocationMode = X509RevocationMode.NoCheck };
        policy.CustomTrustStore.ImportFromPemFile(certificateFile);
        return policy;
    }

    private async Task Stop()
    {
        Http.Dispose();
        await Host.DisposeAsync();
    }
}

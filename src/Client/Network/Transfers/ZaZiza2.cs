/*
 * Queues each request as a Transfer and runs it on the thread pool. Start puts it into _waiting,
 * StartNext moves it to _running when there is room and gives it the client and options for its
 * host, and RunAsync takes it out at the end and calls StartNext again. _lock guards the queue,
 * the running set and the host table, since callers, pool tasks and network events come on
 * different threads. Initialize and a SetOption without a host for HTTP/2 have to precede the
 * first Start, because SettingsFor falls back on that entry.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Security;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Qel.Client.Network;

/// <summary>
/// Carries all requests of the game. Those that matter most go first, and only so many at once; the most urgent ones
/// don't wait at all. Connections are always encrypted properly or not made.
/// </summary>
internal static class ZaZiza2
{
    private static readonly Oid _serverAuthentication = new("1.3.6.1.5.5.7.3.1");
    private static readonly Lock _lock = new();
    /// <summary>
    /// Smaller pairs come first, so High (2) goes before Middle (3). The number from _order keeps
    /// equal priorities in order of arrival, which PriorityQueue alone doesn't promise.
    /// </summary>
    private static readonly PriorityQueue<Transfer, (VelHttp2.PriorityLevel, long)> _waiting = new();
    private static readonly HashSet<Transfer> _running = [];
    private static readonly Dictionary<(string Host, Version Version), (VelHttp2.Options Options, HttpClient Client)> _hosts = [];
    /// <summary>
    /// Null leaves the verdict to the device. IsTrusted reads this without the lock, so a new list
    /// is filled first and then put here in one step.
    /// </summary>
    private static volatile X509Certificate2Collection? _authorities;
    /// <summary>
    /// Stays 0 until Initialize is called; up to then only top priority requests start.
    /// </summary>
    private static uint _maxConnection;
    private static long _order;

    static ZaZiza2() => NetworkChange.NetworkAvailabilityChanged += (_, change) =>
    {
        if (change.IsAvailable)
            DisconnectAll();
    };

    /// <summary>The longest answer that is kept in memory.</summary>
    public static uint MemoryAvailable { get; set; } = 200 << 20;

    public static void Initialize(uint maxConnection) => _maxConnection = maxConnection;

    /// <summary>Ends everything that runs or waits.</summary>
    public static void Uninitialize()
    {
        lock (_lock)
        {
            // The aborts come before Clear, because the waiting ones are read from the queue while
            // the loop runs. Those in _running stay there until RunAsync removes them.
            foreach (var transfer in _running.Concat(_waiting.UnorderedItems.Select(item => item.Element)))
                transfer.Abort();
            _waiting.Clear();
            _hosts.Clear();
            _authorities = null;
        }
    }

    /// <summary>Without a host the options hold for all that have none of their own.</summary>
    public static void SetOption(VelHttp2.Options options, string? host, VelHttp2.HttpVersion version)
    {
        // Replaces an earlier entry for the same host and version. Transfers already started keep
        // the client they were given.
        lock (_lock)
            _hosts[(host ?? "", VersionOf(version))] = (options, CreateClient(options));
    }

    /// <summary>Trusts these authorities alone from now on. A list without one changes nothing.</summary>
    /// <returns>The list could be read.</returns>
    public static bool SetCaListFromBinary(byte[] caListData)
    {
        var authorities = new X509Certificate2Collection();
        try
        {
            authorities.ImportFromPem(Encoding.ASCII.GetString(caListData));
        }
        catch (CryptographicException e)
        {
            Log.Warn($"The list of authorities can't be read: {e.Message}");
        }

        if (authorities.Count == 0)
            return false;

        _authorities = authorities;
        return true;
    }

    public static Transfer Start(VelHttp2.Request request)
    {
        var transfer = new Transfer(request);
        lock (_lock)
            _waiting.Enqueue(transfer, (request.RequestParameter.Priority, _order++));
        StartNext();
        return transfer;
    }

    /// <summary>Everything that runs goes on with new connections.</summary>
    public static void DisconnectAll()
    {
        lock (_lock)
        {
            foreach (var transfer in _running)
                transfer.Reconnect();
        }
    }

    public static Version VersionOf(VelHttp2.HttpVersion version) => version switch
    {
        VelHttp2.HttpVersion.HttpVersion10 => HttpVersion.Version10,
        VelHttp2.HttpVersion.HttpVersion11 => HttpVersion.Version11,
        _ => HttpVersion.Version20,
    };

    /// <summary>The device knows whom to trust. Where there is a list, only that counts.</summary>
    public static bool IsTrusted(object sender, X509Certificate? certificate, X509Chain? sent, SslPolicyErrors errors)
    {
        if (_authorities is not { } authorities)
            return errors == SslPolicyErrors.None;
        // Chain errors alone are let through to the check below, since the device may not know the
        // listed authorities. A wrong host name or a missing certificate is refused here.
        if ((errors & ~SslPolicyErrors.RemoteCertificateChainErrors) != 0 || certificate is not X509Certificate2 server)
            return false;

        using var chain = new X509Chain();
        chain.ChainPolicy.TrustMode = X509ChainTrustMode.CustomRootTrust;
        chain.ChainPolicy.RevocationMode = X509RevocationMode.NoCheck;
        chain.ChainPolicy.ApplicationPolicy.Add(_serverAuthentication);
        chain.ChainPolicy.CustomTrustStore.AddRange(authorities);
        // Certificates the server sent along help to build the chain, but don't count as roots.
        foreach (var link in sent?.ChainElements ?? Enumerable.Empty<X509ChainElement>())
            chain.ChainPolicy.ExtraStore.Add(link.Certificate);
        return chain.Build(server);
    }

    private static void StartNext()
    {
        lock (_lock)
        {
            // The head is the most urgent, so looking at it is enough. With a limit of 3 and three
            // running, a Top still starts as the fourth; a Middle then waits until two have ended.
            while (_waiting.TryPeek(out var next, out var place)
                && (_running.Count < _maxConnection || place.Item1 == VelHttp2.PriorityLevel.ZaZiza2PriorityTop))
            {
                _running.Add(_waiting.Dequeue());
                var (options, client) = SettingsFor(next.Request.RequestParameter);
                // Task.Run keeps the transfer's work out of the lock and off the caller's thread.
                _ = Task.Run(() => RunAsync(next, client, options));
            }
        }
    }

    private static async Task RunAsync(Transfer transfer, HttpClient client, VelHttp2.Options options)
    {
        await transfer.RunAsync(client, options);
        // The place has to be free before StartNext counts, or a waiting transfer would be left
        // standing.
        lock (_lock)
            _running.Remove(transfer);
        StartNext();
    }

    /// <summary>
    /// Call it with _lock held. HTTP/1.1 to host h tries (h, 1.1), then ("", 1.1), then ("", 2.0);
    /// options set for h under 2.0 alone aren't used. An address that can't be parsed gets the
    /// general ones.
    /// </summary>
    private static (VelHttp2.Options Options, HttpClient Client) SettingsFor(VelHttp2.HttpRequestParameter parameter)
    {
        var host = Uri.TryCreate(parameter.Uri, UriKind.Absolute, out var uri) ? uri.Host : "";
        var version = VersionOf(parameter.HttpVersion);
        return _hosts.TryGetValue((host, version), out var settings) || _hosts.TryGetValue(("", version), out settings)
            ? settings
            : _hosts[("", HttpVersion.Version20)];
    }

    private static HttpClient CreateClient(VelHttp2.Options options) => new(new SocketsHttpHandler
    {
        ConnectTimeout = TimeSpan.FromSeconds(options.ConnectionTimeout),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5), // so that a changed address is noticed
        Proxy = options.ProxyUri.Length > 0 ? new WebProxy(options.ProxyUri, true, [options.NoProxyUri]) : null,
        UseCookies = false,
        SslOptions = new SslClientAuthenticationOptions
        {
            EnabledSslProtocols = ProtocolsOf(options),
            RemoteCertificateValidationCallback = IsTrusted,
        },
    })
    {
        Timeout = Timeout.InfiniteTimeSpan, // each transfer watches its own time
    };

    /// <summary>
    /// The defaults give both versions; a minimum of TLS 1.3 leaves only 1.3, a maximum of 1.2 only
    /// 1.2.
    /// </summary>
    private static SslProtocols ProtocolsOf(VelHttp2.Options options) =>
        (options.TakesTls12 ? SslProtocols.Tls12 : SslProtocols.None) | (options.TakesTls13 ? SslProtocols.Tls13 : SslProtocols.None);
}

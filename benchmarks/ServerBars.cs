/*
 * Starts the game's server in this process on a temporary data folder and talks to it over HTTP as
 * a client would. Measure registers a user, logs in, times 2,000 requests for the user's data and
 * then the fetching of all master tables. Both bars read the one lazy result, so the server starts
 * once, whichever bar comes first. Connect and Ask are public and carry no state of their own, so
 * other code can talk to a host with them.
 */
using System.Diagnostics;
using System.Security.Cryptography.X509Certificates;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Server;
using Qel.Shared.Common;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;

namespace Qel.Bench;

/// <summary>How long players wait for the server on their own machine.</summary>
internal static class ServerBars
{
    private const int Requests = 2000;

    private static readonly Lazy<(double Answer, double Tables)> _times = new(Measure);

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Answer of the server with the player's data, the middle of 2,000", 5, "ms", () => _times.Value.Answer),
        new("All master tables from the server, fetched and in place", 500, "ms", () => _times.Value.Tables),
    ];

    private static (double Answer, double Tables) Measure()
    {
        // Must come before the start of the server, whose own folder is derived from it.
        Folders.Data = Directory.CreateTempSubdirectory("zuv-bench-").FullName;
        var starting = ServerHost.StartAsync(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Data, "Server"),
            Tables = () => new PackedTables().Tables,
            NewPlayer = () => NewPlayer.Create(),
        });
        var host = starting.GetAwaiter().GetResult();
        using var http = Connect(host);

        var account = Ask<ProtocolCmdRegisterUserResponse>(http, new ProtocolCmdRegisterUserRequest());
        // The login needs the id and uuid that the registration has just given, and its session
        // goes into each of the later requests.
        var session = Ask<ProtocolCmdLoginResponse>(http, new ProtocolCmdLoginRequest
        {
            AccountId = account.AccountId, Uuid = account.Uuid, SecureId = new AppSecureIdTool().ComputeSecureId(account.AccountId),
        });
        // One request after the other, each timed with packing and unpacking. ToArray makes them
        // all run here, before the tables are fetched and the host is gone.
        var answers = Enumerable.Range(0, Requests).Select(_ => Time(() => Ask<ProtocolCmdAppUserDataResponse>(
            http, new ProtocolCmdAppUserDataRequest { UserId = session.UserId, SessionId = session.SessionId }))).Order().ToArray();
        var tables = MeasureTables(http);

        // The server keeps its data below this folder, so it has to end before the folder is
        // deleted.
        host.DisposeAsync().AsTask().Wait();
        Directory.Delete(Folders.Data, recursive: true);
        // The sorted times run from 0 to 1999, and number 1000 is taken as the middle.
        return (answers[Requests / 2], tables);
    }

    private static double MeasureTables(HttpClient http)
    {
        // The data manager has to be in place before the clock starts, as
        // MasterdataManager.Instance is used from the first reply on.
        DataManager.Initialize();
        Scenes.Place(new DataManager().SceneObject);
        var time = Time(() =>
        {
            var hashes = Ask<ProtocolCmdMasterHashResponse>(http, new ProtocolCmdMasterHashRequest()).MasterHashList!;
            // The server's hashes go in, and the names of the tables to ask for come out.
            var names = MasterdataManager.Instance.CheckUpdate(hashes);
            var reply = Ask<ProtocolCmdMasterDataResponse>(
                http, new ProtocolCmdMasterDataRequest { NameList = [.. names] });
            foreach (var table in reply.MasterTableCollection!)
                MasterdataManager.Instance.Set(table.RecordTypeName, table.Version, table.PackedArray);
            // Set doesn't finish the work: the tables are in place only after further steps of the
            // game loop, and that time counts too.
            while (!MasterdataManager.Instance.IsFinished)
                GameLoop.Step();
        });
        GameLoop.Reset();
        return time;
    }

    public static HttpClient Connect(ServerHost host)
    {
        // Validates against the certificate from the host's own file instead of the system's
        // roots, so nothing has to be installed on the machine. Revocation isn't looked up.
        var trust = new X509ChainPolicy { TrustMode = X509ChainTrustMode.CustomRootTrust, RevocationMode = X509RevocationMode.NoCheck };
        trust.CustomTrustStore.ImportFromPemFile(host.CertificateFile);
        var handler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = trust } };
        return new HttpClient(handler) { BaseAddress = host.Addresses.Game };
    }

    /// <summary>
    /// Sends one request and waits for its reply. Requests come in two families, and the one that
    /// isn't IProtocolData must be an IProtocolCmd, or the cast throws. The timestamp is
    /// overwritten, so callers needn't set it.
    /// </summary>
    public static TReply Ask<TReply>(HttpClient http, IProtocolCommonRequest request) where TReply : class, IProtocolCommonResponse
    {
        request.Timestamp = DateTimeOffset.UtcNow;
        using var message = new HttpRequestMessage(HttpMethod.Post, "/")
        {
            Content = new ByteArrayContent(request is IProtocolData data ? Records.Pack(data) : Records.Pack((IProtocolCmd)request)),
        };
        // Collected whole, because the bytes may be unpacked twice.
        using var reply = new MemoryStream();
        using (var response = http.Send(message))
            response.Content.ReadAsStream().CopyTo(reply);
        // The family of the reply isn't known beforehand: it is tried as IProtocolData first and
        // as IProtocolCmd if that gives null. A reply of another type than the caller asked for
        // becomes null through the cast and ends in the exception.
        return (Records.Unpack<IProtocolData>(reply.ToArray()) as object ?? Records.Unpack<IProtocolCmd>(reply.ToArray())) as TReply
            ?? throw new InvalidOperationException($"There was no {typeof(TReply)}.");
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

/*
 * Stands between the client and a real ServerHost as a small local web server, so that tests can
 * disturb the traffic. Carry receives each request, logs its path and passes it to HandOn for
 * pages, the store and uploads, or to Ask for packed game commands. What comes back then goes
 * through Lost, Spoil and FailsPut, in that order. The constructor opens only the near side;
 * StartServer must run before anything is passed on, and can run again to restart on the same
 * data.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Logging;
using Qel.Content.Master;
using Qel.Server;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;

namespace Qel.Client.Tests;

/// <summary>The way to a real server, on which answers can be lost, spoiled or exchanged.</summary>
internal sealed class Wire : IDisposable
{
    private const string CommandType = "application/x-msgpack";

    /// <summary>
    /// Unpacked once and shared by each Wire, since the default Options hand out this same array.
    /// </summary>
    private static readonly MasterTable[] _tables = new PackedTables().Tables;

    private readonly WebApplication _app;
    private ServerHost? _server;
    private HttpClient? _client;

    public Wire()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system choose a free port, so several tests can listen side by side. The
        // real address is known only after the start, which is why Root is read last.
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, port => port.Protocols = HttpProtocols.Http1));
        _app = builder.Build();
        _app.Run(Carry);
        _app.StartAsync().Wait();
        Root = new Uri(_app.Urls.Single() + "/");
    }

    public Uri Root { get; }

    /// <summary>Paths asked for, in order.</summary>
    public ConcurrentQueue<string> Log { get; } = [];

    /// <summary>Files that are put somewhere don't arrive.</summary>
    public bool FailsPut { get; set; }

    /// <summary>How many of the next answers get lost on their way back.</summary>
    public int Lost { get; set; }

    /// <summary>Exchanges an answer; null lets the server's through.</summary>
    public Func<IProtocolCommonRequest, IProtocolCommonResponse?> Answer { get; set; } = _ => null;

    /// <summary>Exchanges the answer's type and bytes; null leaves them.</summary>
    public Func<string, (string Type, byte[] Body)?> Spoil { get; set; } = _ => null;

    /// <summary>
    /// Read when StartServer runs, so a change to what the server is built from counts from the
    /// next start. Answers made up in Ask take their time from here as well.
    /// </summary>
    public ServerOptions Options { get; set; } = new()
    {
        DataFolder = Directory.CreateTempSubdirectory("zuv-server-").FullName, Tables = () => _tables, NewPlayer = () => NewPlayer.Create(),
        Time = new TestDay(),
    };

    /// <summary>What the server works with.</summary>
    public GameServer Server => _server!.Server;

    /// <summary>Starts the server, or another one on the same data.</summary>
    public void StartServer()
    {
        // The old server has to let go of the data folder before another one opens it.
        StopServer();
        _server = ServerHost.StartAsync(Options).GetAwaiter().GetResult();
        // The client accepts the server's own certificate file as its only root, so nothing has to
        // be installed on the machine. Revocation is not looked up.
        var trust = new X509ChainPolicy { TrustMode = X509ChainTrustMode.CustomRootTrust, RevocationMode = X509RevocationMode.NoCheck };
        trust.CustomTrustStore.ImportFromPemFile(_server.CertificateFile);
        var handler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = trust } };
        _client = new HttpClient(handler) { BaseAddress = _server.Addresses.Game };
    }

    public void Dispose()
    {
        // The server goes before its folder is deleted, as it may still have files open there.
        StopServer();
        _app.DisposeAsync().AsTask().Wait();
        Directory.Delete(Options.DataFolder, recursive: true);
    }

    private void StopServer()
    {
        _client?.Dispose();
        _server?.DisposeAsync().AsTask().Wait();
    }

    private async Task Carry(HttpContext context)
    {
        var path = context.Request.Path.Value!;
        Log.Enqueue(path);
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body);
        var (type, answer) = HttpMethods.IsGet(context.Request.Method)
            || path.StartsWith("/store/", StringComparison.Ordinal)
            || HttpMethods.IsPut(context.Request.Method)
            ? await HandOn(context, body.ToArray())
            : await Ask(body.ToArray());
        // The server has already done its work here, so a lost answer means that the request took
        // effect but the client never hears of it. With Lost = 2, the next two requests of any
        // kind end this way.
        if (Lost > 0)
        {
            Lost--;
            context.Abort();
            return;
        }

        (type, answer) = Spoil(path) ?? (type, answer);
        // This replaces the status that HandOn has set; the request itself was handed on before.
        if (HttpMethods.IsPut(context.Request.Method) && FailsPut)
            context.Response.StatusCode = 500;
        context.Response.ContentType = type;
        await context.Response.Body.WriteAsync(answer);
    }

    /// <summary>Pages and the store know the player by a header.</summary>
    private async Task<(string Type, byte[] Body)> HandOn(HttpContext context, byte[] body)
    {
        var request = context.Request;
        using var message = new HttpRequestMessage(new(request.Method), request.Path + request.QueryString);
        message.Headers.Add("SessionId", request.Headers["SessionId"].AsEnumerable());
        if (body.Length > 0)
            message.Content = new ByteArrayContent(body);
        var answer = await _client!.SendAsync(message);
        context.Response.StatusCode = (int)answer.StatusCode;
        return await Read(answer);
    }

    private async Task<(string Type, byte[] Body)> Ask(byte[] message)
    {
        // Commands come in two families with separate packings; the second is tried when the first
        // yields null.
        var request = (IProtocolCommonRequest?)Records.Unpack<IProtocolData>(message)
            ?? (IProtocolCommonRequest)Records.Unpack<IProtocolCmd>(message)!;
        // A made-up answer never reaches the server, so nothing changes there. It gets the
        // server's time and is packed as the family it belongs to. Null matches no case and falls
        // through to the real server.
        switch (Answer(request))
        {
            case ProtocolCmdAppResponse reply:
                reply.ServerTime = Options.Now;
                return (CommandType, Records.Pack<IProtocolData>(reply));
            case ProtocolCmdResponse reply:
                reply.ServerTime = Options.Now;
                return (CommandType, Records.Pack<IProtocolCmd>(reply));
        }

        return await Read(await _client!.PostAsync("", new ByteArrayContent(message)));
    }

    private static async Task<(string Type, byte[] Body)> Read(HttpResponseMessage answer)
    {
        using (answer)
            return (answer.Content.Headers.ContentType?.ToString() ?? "", await answer.Content.ReadAsByteArrayAsync());
    }
}

using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Qel.Server;

/// <summary>A whole game server in this process, reachable from this machine alone.</summary>
public sealed class ServerHost : IAsyncDisposable
{
    /// <summary>So often clients in a battle are asked whether they are there, and so long they may take to answer.</summary>
    private static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(10);

    private readonly DataFolder _folder;
    private readonly GameServer _server;
    private readonly WebApplication _web;

    private ServerHost(DataFolder folder, GameServer server, WebApplication web)
    {
        _folder = folder;
        _server = server;
        _web = web;
        Addresses = new ServerAddresses(new Uri(web.Urls.First()));
    }

    public ServerAddresses Addresses { get; }

    internal GameServer Server => _server;

    internal Battles Battles => _server.Battles;

    /// <summary>The file with the one certificate that clients of this server need to trust.</summary>
    public string CertificateFile => _folder.CertificateFile;

    /// <exception cref="DataFolderInUseException">Another game runs on the same data.</exception>
    public static Task<ServerHost> StartAsync(ServerOptions options) => Task.Run(() => Start(options));

    private static async Task<ServerHost> Start(ServerOptions options)
    {
        var folder = DataFolder.Open(options.DataFolder);
        GameServer? server = null;
        WebApplication? web = null;
        var opening = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        try
        {
            server = Store.Open(folder.Path, options.Log, store => new GameServer(options, store));
            folder.Protect(options.Log); // what the database makes from now on has the rights of its file
            web = Build(options, folder, server, opening.Task);
            await web.StartAsync();
            var host = new ServerHost(folder, server, web);
            (server.Battles.Address, server.IconRoot) = (host.Addresses.Battles, host.Addresses.Icons);
            await server.Battles.Resume();
            opening.SetResult();
            if (options.RehearsalsAfter is { } delay)
                server.Rehearsals.Start(delay);
            return host;
        }
        catch
        {
            opening.TrySetCanceled();
            if (web is not null)
                await web.DisposeAsync();
            server?.Dispose();
            folder.Dispose();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await _web.StopAsync(new CancellationToken(canceled: true)); // clients keep their connections open
        await _web.DisposeAsync();
        _server.Dispose();
        _folder.Dispose();
    }

    /// <param name="options">What to serve, and where.</param>
    /// <param name="folder">Holds the certificate.</param>
    /// <param name="server">Answers the clients.</param>
    /// <param name="opening">They wait for it: who came back into his battle too early would hear that it is over.</param>
    private static WebApplication Build(ServerOptions options, DataFolder folder, GameServer server, Task opening)
    {
        // Empty, as settings of other servers on this machine are none of ours.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = folder.Path });
        builder.Services.AddSingleton<IHostLifetime, GameLifetime>();
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Entrance.LargestBody;
            kestrel.Listen(IPAddress.Loopback, options.Port, endpoint => endpoint.UseHttps(folder.Certificate));
        });

        var web = builder.Build();
        web.Use(Entrance.KeepOut);
        web.Use(async (context, next) =>
        {
            await opening.WaitAsync(context.RequestAborted);
            await next(context);
        });
        web.UseWebSockets(new() { KeepAliveInterval = _longestSilence, KeepAliveTimeout = _longestSilence });
        web.UsePages();
        if (options.ContentFolder is { } bundles)
            web.UseBundles(bundles);
        web.Run(new Entrance(server).Serve);
        return web;
    }

    /// <summary>The game decides when it ends. A host's usual lifetime would keep Ctrl+C from it.</summary>
    private sealed class GameLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}

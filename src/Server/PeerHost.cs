/*
 * Starts and stops the web server together with the data it works on. StartAsync opens the data
 * folder, then the store in it, then builds and starts the web application. DisposeAsync goes the
 * other way, so the web application is gone before the store closes, and the folder is let go
 * last. Build lays out the path of a request, which ends at Entrance.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Logging;

namespace Qel.Server;

/// <summary>A whole game server in this process, reachable from this machine alone.</summary>
public sealed class PeerHost : IAsyncDisposable
{
    private readonly DataFolder _folder;
    private readonly Peer _peer;
    private readonly WebApplication _web;

    private PeerHost(DataFolder folder, Peer peer, WebApplication web)
    {
        _folder = folder;
        _peer = peer;
        _web = web;
        Addresses = new PeerAddresses(new Uri(web.Urls.First()));
    }

    public PeerAddresses Addresses { get; }

    /// <summary>The file with the one certificate that clients of this server need to trust.</summary>
    public string CertificateFile => _folder.CertificateFile;

    /// <exception cref="DataFolderInUseException">Another game runs on the same data.</exception>
    public static async Task<PeerHost> StartAsync(PeerOptions options)
    {
        var folder = DataFolder.Open(options.DataFolder);
        Peer? peer = null;
        try
        {
            peer = new Peer(options, Store.Open(folder.Path, options.Log));
            var web = Build(options, folder, peer);
            // Must have started before the PeerHost is made, whose constructor reads the address
            // from web.Urls, which Kestrel fills in on start.
            await web.StartAsync();
            return new PeerHost(folder, peer, web);
        }
        catch
        {
            // The peer is still null if the store couldn't be opened. The folder is released so
            // that another start can use it.
            peer?.Dispose();
            folder.Dispose();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await _web.StopAsync(new CancellationToken(canceled: true)); // clients keep their connections open
        await _web.DisposeAsync();
        _peer.Dispose();
        _folder.Dispose();
    }

    private static WebApplication Build(PeerOptions options, DataFolder folder, Peer peer)
    {
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = folder.Path });
        builder.Logging.ClearProviders();
        // The slim builder leaves out Kestrel's HTTPS configuration.
        builder.WebHost.UseKestrelHttpsConfiguration();
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Entrance.LargestBody;
            kestrel.Listen(IPAddress.Loopback, options.Port, endpoint => endpoint.UseHttps(folder.Certificate));
        });

        var web = builder.Build();
        // Handlers run in the order they are added, so KeepOut sees a request before the pages and
        // bundles do, and Entrance gets what those pass on.
        web.Use(Entrance.KeepOut);
        web.UsePages();
        if (options.ContentFolder is { } bundles)
            web.UseBundles(bundles);
        web.Run(new Entrance(peer).Serve);
        return web;
    }
}

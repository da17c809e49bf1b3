/*
 * Serves byte arrays from memory over HTTP on a loopback port. Each request goes through Answer,
 * which logs it, waits for Delay, stores the body of a POST under its path and then looks the path
 * up in Files. Send writes what it finds, from the start or from the offset a client resumes at,
 * and breaks the connection while Cuts holds a positive number for the path. Tests fill the
 * dictionaries and read Log while requests run on other threads, hence the concurrent collections.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Logging;

namespace Qel.Client.Tests;

/// <summary>A small file server on this machine that can also misbehave.</summary>
internal sealed class FileServer : IDisposable
{
    private readonly WebApplication _app;

    public FileServer(X509Certificate2? certificate = null)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, port =>
        {
            port.Protocols = certificate is null ? HttpProtocols.Http1 : HttpProtocols.Http1AndHttp2;
            if (certificate is not null)
                port.UseHttps(certificate);
        }));
        _app = builder.Build();
        _app.Run(Answer);
        // Port 0 lets the system choose a free port, so the real address is in Urls only once the
        // start has finished.
        _app.StartAsync().Wait();
        Root = _app.Urls.Single() + "/";
    }

    public string Root { get; }

    public ConcurrentDictionary<string, byte[]> Files { get; } = new();

    /// <summary>How many of the next answers break off in the middle.</summary>
    public ConcurrentDictionary<string, int> Cuts { get; } = new();

    /// <summary>Requests so far: method, path, protocol and the range asked for.</summary>
    public ConcurrentQueue<string> Log { get; } = new();

    /// <summary>A pause before each answer.</summary>
    public TimeSpan Delay { get; set; }

    public void Dispose() => _app.DisposeAsync().AsTask().Wait();

    private async Task Answer(HttpContext context)
    {
        var path = context.Request.Path.Value!.TrimStart('/');
        // Logged before the pause, so a request aborted while it waits still leaves its line.
        // TrimEnd removes the blank left when no range was asked for.
        Log.Enqueue($"{context.Request.Method} {path} {context.Request.Protocol} {context.Request.Headers.Range}".TrimEnd());
        await Task.Delay(Delay, context.RequestAborted);
        if (context.Request.Method == HttpMethods.Post)
            Files[path] = await ReadBody(context);
        if (!Files.TryGetValue(path, out var file))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        await Send(context, path, file);
    }

    private static async Task<byte[]> ReadBody(HttpContext context)
    {
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body);
        return body.ToArray();
    }

    private async Task Send(HttpContext context, string path, byte[] file)
    {
        // The tag comes from the content, so it changes with the file. A client resuming with the
        // tag of older content fails the If-Range comparison and gets the whole file with status
        // 200.
        var tag = $"\"{Convert.ToHexString(SHA256.HashData(file)[..8])}\"";
        var start = 0;
        context.Response.Headers.ETag = tag;
        if (context.Request.GetTypedHeaders().Range?.Ranges.Single().From is { } from && context.Request.Headers.IfRange == tag)
        {
            start = (int)from;
            context.Response.StatusCode = StatusCodes.Status206PartialContent;
            context.Response.Headers.ContentRange = $"bytes {start}-{file.Length - 1}/{file.Length}";
        }

        context.Response.ContentLength = file.Length - start;
        var isCut = Cuts.TryGetValue(path, out var cuts) && cuts > 0;
        // Counts down with each answer sent and may go below zero; a path without an entry begins
        // at 0. With 2 cuts, 1,000,000 bytes and a client that resumes after all it got, the
        // answers carry 500,000, 250,000 and 250,000 bytes.
        Cuts[path] = cuts - 1;
        await context.Response.Body.WriteAsync(file.AsMemory(start, (file.Length - start) / (isCut ? 2 : 1)));
        if (!isCut)
            return;

        // Content-Length has promised the whole rest, so the client can tell that half is missing.
        // Without the flush and the pause, the abort could discard that half before it arrives.
        await context.Response.Body.FlushAsync();
        await Task.Delay(50);
        context.Abort();
    }
}

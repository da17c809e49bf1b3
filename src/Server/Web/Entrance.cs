/*
 * Takes each HTTP request to the part of the server that answers it. Serve wraps Answer to log
 * failures, and Answer picks by path and method: store, icons, commands, battle sockets, pages,
 * legal documents, or else 404. A command is decoded, may be held for the end of a battle, and
 * then goes through Dispatch. Bodies are read before server.Turn is taken and replies are written
 * after it is released, so a slow client doesn't hold up the others.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Qel.Shared.ServerDef;

namespace Qel.Server;

/// <summary>Takes commands in over HTTPS. Their path says nothing: the body tells which command it is.</summary>
internal sealed class Entrance(GameServer server)
{
    /// <summary>
    /// 1,048,576 bytes. Read doesn't compare with it.
    /// </summary>
    public const int LargestBody = 1 << 20;

    // Clients take a reply of any other type for a notice, letter by letter.
    private const string CommandType = "application/x-msgpack";
    /// <summary>
    /// Also the type of the store's answers and the legal documents.
    /// </summary>
    private const string NoticeType = "application/json";
    private const string PageType = "text/html";
    private const string PictureType = "image/png";

    /// <summary>
    /// Made once and sent as it is. Both languages go out together, since the command isn't decoded
    /// when this is sent.
    /// </summary>
    private static readonly byte[] _maintenance = Records.ToJson(new MaintenanceMassages
    {
        Messages =
        [
            new() { Lang = "ja", Msg = "ただいまメンテナンス中です。\nしばらくしてから、あそびに来てください。" },
            new() { Lang = "en", Msg = "We're tidying up.\nPlease come back in a little while." },
        ],
    });

    private readonly Dispatch _dispatch = new(server);
    private readonly HeldReplies _held = new(server);
    private readonly DropRates _dropRates = new(server);
    private readonly CardPages _cards = new(server);
    private readonly Storefront _storefront = new(server);

    /// <summary>Refuses web pages of others, which a browser on this machine would let ask too.</summary>
    public static Task KeepOut(HttpContext context, RequestDelegate next)
    {
        var request = context.Request;
        // The "or" joins only the two host names, so a request with an Origin is refused whatever
        // its host. The host is compared without its port. A foreign name that leads to this
        // machine still comes with that name, and is refused too.
        if (!request.Headers.ContainsKey("Origin") && request.Host.Host is "127.0.0.1" or "localhost")
            return next(context);

        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>Tells the log of what goes wrong here, as clients see no more than that something did.</summary>
    public async Task Serve(HttpContext context)
    {
        try
        {
            await Answer(context);
        }
        catch (Exception e) when (!context.RequestAborted.IsCancellationRequested)
        {
            // If the client has gone, the filter lets the exception pass without a line in the
            // log.
            server.Options.Log($"A request broke off: {e}");
            throw;
        }
    }

    /// <summary>
    /// The order matters: store and icons stand before the check for POST, which takes every other
    /// POST for a command, whatever its path.
    /// </summary>
    private Task Answer(HttpContext context)
    {
        // What follows the store's path goes on with its slash, such as "/orders", as Storefront
        // compares it.
        if (context.Request.Path.StartsWithSegments(ServerAddresses.StorePath, out var path))
            return Sell(context, path);
        if (context.Request.Path.StartsWithSegments(ServerAddresses.IconsPath, out var icon))
            return Picture(context, icon.Value ?? "");
        if (HttpMethods.IsPost(context.Request.Method))
            return Command(context);
        // The rest of the path names the battle, without its slash.
        if (context.WebSockets.IsWebSocketRequest && context.Request.Path.StartsWithSegments(ServerAddresses.BattlePath, out var key))
            return server.Battles.Serve(context, key.Value!.TrimStart('/'));
        // Writing the page is part of the condition. Null, as when nobody is logged in, falls
        // through to the 404 at the end.
        if (context.Request.Path == $"{ServerAddresses.PagesPath}/cardpack/index"
            && _dropRates.Write(context.Request.Headers["SessionId"], context.Request.Query) is { } rates)
        {
            return Write(context.Response, PageType, rates);
        }
        // UsePages leads requests for card pages here. The language keeps its slash, such as
        // "/Ja", which CardPages expects.
        if (context.Request.Path.StartsWithSegments(CardPages.Path, out var language)
            && _cards.Write(language.Value ?? "", context.Request.Query["card"]) is { } card)
        {
            return Write(context.Response, PageType, card);
        }
        if (LegalDocuments.Find(context.Request) is { } document)
            return Write(context.Response, NoticeType, document);

        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    private async Task Sell(HttpContext context, string path)
    {
        var body = await Read(context.Request);
        try
        {
            if (_storefront.Answer(path, context.Request.Headers["SessionId"], body) is { } answer)
                await Write(context.Response, NoticeType, answer);
            else
                context.Response.StatusCode = StatusCodes.Status400BadRequest;
        }
        catch (SqliteException e) when (e.SqliteErrorCode == Store.Full)
        {
            // Only a full disk gets a status of its own. Other database errors go up to Serve,
            // which logs them.
            server.Options.Log("Nothing can be ordered, as the disk is full.");
            context.Response.StatusCode = StatusCodes.Status507InsufficientStorage;
        }
    }

    /// <summary>Everybody can see the players' pictures. A new one only comes where its player was told to put it.</summary>
    private async Task Picture(HttpContext context, string path)
    {
        if (HttpMethods.IsPut(context.Request.Method))
        {
            var body = await Read(context.Request);
            // Only the status is set under the lock, as nothing can be awaited in it.
            lock (server.Turn)
            {
                context.Response.StatusCode = server.UploadedIcons.Take(path, body)
                    ? StatusCodes.Status204NoContent
                    : StatusCodes.Status400BadRequest;
            }
            return;
        }

        byte[]? picture;
        // Any method but GET finds nothing here and gets a 404, as PUT was dealt with above.
        lock (server.Turn)
            picture = HttpMethods.IsGet(context.Request.Method) ? server.UploadedIcons.Find(path) : null;
        if (picture is not null)
            await Write(context.Response, PictureType, picture);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private async Task Command(HttpContext context)
    {
        var body = await Read(context.Request);
        // Returns before Dispatch sees the body, so no command is carried out during maintenance.
        if (server.Options.Service == ServiceState.Maintenance)
        {
            await Write(context.Response, NoticeType, _maintenance);
            return;
        }

        var message = _dispatch.Read(body);
        // WaitFor must know which request it is, so reading comes first. No lock is held here, so
        // the battle waited for can go on meanwhile.
        await _held.WaitFor(message.Request);
        var password = await server.TypedPasswords.Digest(server, message.Request);
        // Dispatch answers without awaiting, so the digest has to be ready and go along in the
        // copy of the message, as does the version from the header.
        var reply = _dispatch.Answer(message with { ClientVersion = context.Request.Headers["AppVersion"], Password = password });
        await Write(context.Response, CommandType, reply);
    }

    /// <summary>A body that is too long or breaks off counts as empty.</summary>
    private static async Task<byte[]> Read(HttpRequest request)
    {
        try
        {
            using var body = new MemoryStream();
            // If the client goes away this throws a cancellation, which isn't an IOException: it
            // leaves Read and ends in Serve without being logged.
            await request.Body.CopyToAsync(body, request.HttpContext.RequestAborted);
            return body.ToArray();
        }
        catch (IOException)
        {
            return [];
        }
    }

    private static Task Write(HttpResponse response, string type, byte[] body)
    {
        // Type and length have to be set before the first byte is written, as the headers go out
        // with it.
        response.ContentType = type;
        response.ContentLength = body.Length;
        return response.Body.WriteAsync(body).AsTask();
    }
}

using System.Net;
using System.Net.Sockets;
using Qel.Client;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;

namespace Qel.Game;

/// <summary>Stands in for the server as long as a page shows: it says what the page has made up, and refuses all else.</summary>
internal sealed class SampleServer : Component
{
    private readonly Dictionary<Type, Func<ProtocolCmdAppRequest, ProtocolCmdAppResponse>> _replies = [];
    private readonly Action _stop;
    private readonly Uri _address = new($"http://localhost:{FindPort()}/");
    private Uri? _other;

    public SampleServer()
    {
        var listener = new HttpListener();
        listener.Prefixes.Add(_address.AbsoluteUri);
        listener.Start();
        _stop = listener.Close;
        Task.Run(() => Serve(listener));
    }

    /// <summary>What it says to requests of a kind. It is asked beside the frames.</summary>
    public SampleServer On<TRequest>(Func<TRequest, ProtocolCmdAppResponse> reply) where TRequest : ProtocolCmdAppRequest
    {
        _replies[typeof(TRequest)] = request => reply((TRequest)request);
        return this;
    }

    protected override void OnCreated() => TakeOver();

    /// <summary>The program's own server may come later than the page, but nobody asks it before the next frame.</summary>
    protected override void OnLateUpdate() => TakeOver();

    protected override void OnDestroyed()
    {
        NetworkManager.ServerUri = _other;
        _stop();
    }

    private void TakeOver()
    {
        if (NetworkManager.ServerUri != _address)
            (_other, NetworkManager.ServerUri) = (NetworkManager.ServerUri, _address);
    }

    private static int FindPort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    private async Task Serve(HttpListener listener)
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                try
                {
                    await Answer(context);
                }
                finally
                {
                    context.Response.Abort(); // else who has got no answer would wait for it
                }
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException)
            {
                // The page has closed, or the client waits no longer.
            }
            catch (Exception e)
            {
                Log.Error($"The page's own server: {e}");
            }
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        if (!context.Request.HasEntityBody)
        {
            await AnswerPage(context.Response, context.Request.Url?.AbsolutePath ?? "");
            return;
        }

        using var body = new MemoryStream();
        await context.Request.InputStream.CopyToAsync(body);
        var reply = Records.Unpack<IProtocolData>(body.ToArray()) is ProtocolCmdAppRequest request ? ReplyTo(request) : new();
        reply.ServerTime = TimeUtil.LocalTime;
        reply.ResCode = reply.ResCode == 0 ? 1 : reply.ResCode;
        context.Response.ContentType = "application/x-msgpack";
        await context.Response.OutputStream.WriteAsync(Records.Pack<IProtocolData>(reply));
        context.Response.Close();
    }

    /// <summary>A web page shows only its own path; anything else is not found.</summary>
    private static async Task AnswerPage(HttpListenerResponse response, string path)
    {
        if (path.StartsWith("/web/", StringComparison.Ordinal))
        {
            response.ContentType = "text/html; charset=utf-8";
            await response.OutputStream.WriteAsync(
                System.Text.Encoding.UTF8.GetBytes($"<html><body><p>{WebUtility.HtmlEncode(path)}</p></body></html>"));
        }
        else
        {
            response.StatusCode = (int)HttpStatusCode.NotFound;
        }

        response.Close();
    }

    private ProtocolCmdAppResponse ReplyTo(ProtocolCmdAppRequest request)
    {
        if (_replies.TryGetValue(request.GetType(), out var reply))
            return reply(request);

        var type = request.GetType();
        var response = type.Assembly.GetType(type.FullName!.Replace("Request", "Response"))!; // every request has one
        var refusal = (ProtocolCmdAppResponse)Activator.CreateInstance(response)!;
        refusal.ResCode = -1;
        return refusal;
    }
}

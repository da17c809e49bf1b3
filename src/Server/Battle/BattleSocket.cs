using System.Net.WebSockets;
using System.Threading.Channels;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server;

/// <summary>One client's connection to a battle.</summary>
internal sealed class BattleSocket(WebSocket socket, long room, Line line)
{
    /// <summary>Who reads so slowly has to come back and gets the whole record.</summary>
    private const int LongestQueue = 1000;

    private readonly Channel<byte[]> _outgoing = Channel.CreateBounded<byte[]>(LongestQueue);
    private volatile bool _isClosed;

    public Line Line => line;

    public long? LastRecord { get; set; }

    /// <summary>When this client last showed a stamp from among the audience.</summary>
    public long? LastStamp { get; set; }

    public void Send(RequestCode request, ReadOnlySpan<byte> body) => Send(BattleFrame.Write(request, room, body));

    /// <summary>Does nothing once the connection is closed.</summary>
    public void Send(byte[] frame)
    {
        if (!_outgoing.Writer.TryWrite(frame) && !_isClosed)
            socket.Abort();
    }

    /// <summary>Ends the connection when all is sent.</summary>
    public void Close()
    {
        _isClosed = true;
        _outgoing.Writer.TryComplete();
    }

    /// <summary>Hands on what arrives, until either side has had enough.</summary>
    public async Task Run(Action<byte[]> receive, CancellationToken stop)
    {
        var sending = SendAll(stop);
        try
        {
            while (await Read(stop) is { } frame)
                receive(frame);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            // The client has gone. It may come back through another connection.
        }
        finally
        {
            Close();
            await sending;
        }
    }

    private async Task SendAll(CancellationToken stop)
    {
        try
        {
            await foreach (var frame in _outgoing.Reader.ReadAllAsync(stop))
                await socket.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, stop);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            socket.Abort();
        }
    }

    /// <summary>The next message, or nothing when the client closes or sends what is too long.</summary>
    private async Task<byte[]?> Read(CancellationToken stop)
    {
        var frame = new byte[BattleFrame.LargestRequest + 1];
        var length = 0;
        while (length < frame.Length)
        {
            var part = await socket.ReceiveAsync(frame.AsMemory(length), stop);
            length += part.Count;
            if (part.MessageType == WebSocketMessageType.Close)
                return null;
            if (part.EndOfMessage)
                return frame[..length];
        }
        return null;
    }
}

using System.Buffers;
using System.Net.WebSockets;
using System.Threading.Channels;
using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>
/// One connection to a battle server, from the attempt to its end. Everything here runs beside the game; whoever owns it
/// looks at its state and never waits.
/// </summary>
[System.Diagnostics.CodeAnalysis.SuppressMessage("Design", "CA1001", Justification = "It disposes of its client when its work has ended.")]
internal sealed class BattleConnection
{
    /// <summary>A whole battle's record and its headers fit in.</summary>
    private const int LongestFrame = 620_000;

    private static readonly TimeSpan _farewell = TimeSpan.FromSeconds(1);

    private readonly ClientWebSocket _client = new();
    private readonly CancellationTokenSource _end = new();
    private readonly Channel<SocketMessage> _outgoing = Channel.CreateUnbounded<SocketMessage>();
    private readonly Action<byte[]> _received;
    private volatile Progress _state;

    /// <param name="url">Where the server listens.</param>
    /// <param name="pause">Time to let pass before the attempt.</param>
    /// <param name="patience">How long the attempt may take.</param>
    /// <param name="greeting">Goes out before everything else.</param>
    /// <param name="received">Gets each frame, on any thread.</param>
    public BattleConnection(string url, TimeSpan pause, TimeSpan patience, SocketMessage? greeting, Action<byte[]> received)
    {
        _received = received;
        _client.Options.RemoteCertificateValidationCallback = ZaZiza2.IsTrusted;
        if (greeting is not null)
            Send(greeting);
        _ = Task.Run(() => RunAsync(url, pause, patience));
    }

    public enum Progress
    {
        Connecting,
        Open,

        /// <summary>It never opened.</summary>
        Failed,
        Closed,
    }

    public Progress State => _state;

    /// <summary>Messages go out one after the other. One that doesn't get out waits again.</summary>
    public void Send(SocketMessage message)
    {
        message.State = SocketMessage.Stage.Sending;
        if (!_outgoing.Writer.TryWrite(message))
            message.State = SocketMessage.Stage.Waiting;
    }

    /// <summary>Says goodbye, and then ends in any case.</summary>
    public void Close()
    {
        _outgoing.Writer.TryComplete();
        _end.CancelAfter(_farewell);
    }

    private async Task RunAsync(string url, TimeSpan pause, TimeSpan patience)
    {
        try
        {
            await ConnectAsync(url, pause, patience);
            _state = Progress.Open;
            await Task.WhenAll(SendAllAsync(), ReceiveAllAsync());
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or InvalidDataException
            or UriFormatException or ArgumentException)
        {
            Log.Info($"The connection to the battle has ended: {e.Message}");
        }

        _state = _state == Progress.Open ? Progress.Closed : Progress.Failed;
        _outgoing.Writer.TryComplete();
        while (_outgoing.Reader.TryRead(out var message))
            message.State = SocketMessage.Stage.Waiting;
        _client.Dispose();
    }

    private async Task ConnectAsync(string url, TimeSpan pause, TimeSpan patience)
    {
        await Task.Delay(pause, _end.Token);
        using var attempt = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        attempt.CancelAfter(patience);
        await _client.ConnectAsync(new Uri(url), attempt.Token);
    }

    private async Task SendAllAsync()
    {
        await foreach (var message in _outgoing.Reader.ReadAllAsync(_end.Token))
        {
            try
            {
                await _client.SendAsync(message.Data, WebSocketMessageType.Binary, endOfMessage: true, _end.Token);
                message.State = SocketMessage.Stage.Sent;
            }
            catch
            {
                message.State = SocketMessage.Stage.Waiting;
                throw;
            }
        }

        await _client.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _end.Token);
    }

    private async Task ReceiveAllAsync()
    {
        try
        {
            while (await ReceiveAsync() is { } frame)
                _received(frame);
        }
        finally
        {
            Close();
        }
    }

    /// <summary>Null when the server has said goodbye.</summary>
    private async Task<byte[]?> ReceiveAsync()
    {
        var frame = new ArrayBufferWriter<byte>();
        while (true)
        {
            var part = await _client.ReceiveAsync(frame.GetMemory(), _end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                return null;

            frame.Advance(part.Count);
            if (frame.WrittenCount > LongestFrame)
                throw new InvalidDataException("The server sends more than a battle holds.");
            if (part.EndOfMessage)
                return frame.WrittenSpan.ToArray();
        }
    }
}

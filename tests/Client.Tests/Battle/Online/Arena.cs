using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Runtime.InteropServices;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Qel.Shared.Battle;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Client.Tests.Battle;

/// <summary>
/// A battle server that only passes on what it gets, and that can be late, refuse, break off or talk nonsense.
/// It computes nothing: tests tell it the cycles.
/// </summary>
internal sealed class Arena : IDisposable
{
    private const uint Mark = 19780520;

    private readonly WebApplication _app;
    private readonly List<byte[]> _record = [];
    private readonly Lock _tongue = new();
    private WebSocket? _socket;
    private ushort _seqNo;

    public Arena()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(ServeAsync);
        _app.StartAsync().Wait();
        Url = _app.Urls.Single().Replace("http", "ws", StringComparison.Ordinal);
    }

    public string Url { get; }

    /// <summary>Everything that clients have said.</summary>
    public ConcurrentQueue<byte[]> Heard { get; } = [];

    /// <summary>So many connections were made. Each can be cut off from then on.</summary>
    public int Connections { get; private set; }

    /// <summary>So many clients weren't let in.</summary>
    public int Refusals { get; private set; }

    /// <summary>Whether it lets anybody in.</summary>
    public bool IsOpen { get; set; } = true;

    /// <summary>Whether the battle begins as soon as a player joins.</summary>
    public bool BeginsAtOnce { get; set; } = true;

    /// <summary>Cycles from a player's touch to its order.</summary>
    public int Lead { get; set; } = 3;

    /// <summary>Where the next cards go.</summary>
    public PointData Place { get; set; } = new() { x = 8, z = -6 };

    /// <summary>Answers requests of this kind with an error, once each.</summary>
    public Dictionary<RequestCode, int> Errors { get; } = [];

    /// <summary>The cycle up to which a returning player has to compute.</summary>
    public ushort Now { get; set; }

    public static byte[] Frame(ResponseCode code, ReadOnlySpan<byte> body, int error = 0, uint room = 5) =>
        [.. Bytes(new ResponseHeader { MCode = Mark, ResponseNo = code, ErrorCode = (ErrorCode)error, RoomId = room }), .. body];

    public static byte[] Block<T>(ushort total, T entry) where T : unmanaged
    {
        var size = (ushort)Marshal.SizeOf<T>();
        var header = new ResultHeaderData
        {
            TotalSize = (ushort)(40 + size), DataKind = 1, CycleNo = total, TotalCycleNo = total, AudienceNum = 2,
        };
        if (typeof(T) == typeof(ResultDispositionData))
            (header.DispositionNum, header.DispositionSize) = (1, size);
        else if (typeof(T) == typeof(ResultDrawData))
            (header.DrawNum, header.DrawSize) = (1, size);
        else
            (header.StampNum, header.StampSize) = (4, size);
        return [.. Bytes(header), .. Bytes(entry)];
    }

    /// <summary>A cycle without orders, which says who has lost the connection, a bit for each.</summary>
    public static byte[] Presence(ushort total, int away) =>
        Bytes(new ResultHeaderData { TotalSize = 40, DataKind = 1, CycleNo = total, TotalCycleNo = total, paddingU16 = (ushort)away });

    /// <summary>The battle so far, as who comes back gets it.</summary>
    public byte[] Record()
    {
        lock (_record)
        {
            var blocks = _record.SelectMany(block => block).ToArray();
            return [.. Bytes(new ResultRecordHeaderData { RecordSize = (uint)blocks.Length, TotalCycleNo = Now }), .. blocks];
        }
    }

    /// <summary>Tells everybody, and notes it in the record.</summary>
    public void Announce(ResponseCode code, byte[] block)
    {
        lock (_record)
            _record.Add(block);
        Say(Frame(code, block));
    }

    /// <summary>Nobody hears it while the connection is gone.</summary>
    public void Say(byte[] frame)
    {
        lock (_tongue)
        {
            if (_socket is { State: WebSocketState.Open } socket)
                socket.SendAsync(frame, WebSocketMessageType.Binary, true, default).Wait();
        }
    }

    public void Begin() => Announce(ResponseCode.CharacterEntry, Bytes(new ResultHeaderData { TotalSize = 40 }));

    /// <summary>Breaks the connection off without a word.</summary>
    public void Cut() => _socket?.Abort();

    public void Dispose() => _app.DisposeAsync().AsTask().Wait();

    private static byte[] Bytes<T>(T value) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)).ToArray();

    private async Task ServeAsync(HttpContext context)
    {
        if (!IsOpen)
        {
            Refusals++;
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        using var socket = _socket = await context.WebSockets.AcceptWebSocketAsync();
        Connections++;
        var buffer = new byte[1024];
        try
        {
            while (await socket.ReceiveAsync(buffer, context.RequestAborted) is { MessageType: not WebSocketMessageType.Close } part)
            {
                var message = buffer[..part.Count];
                Heard.Enqueue(message);
                Answer(message);
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            // That was the test's wish.
        }
    }

    private void Answer(byte[] message)
    {
        var header = MemoryMarshal.Read<RequestHeader>(message);
        if (Errors.Remove(header.RequestNo, out var error))
        {
            Say(Frame((ResponseCode)(10000 + (uint)header.RequestNo), [], error));
            return;
        }

        switch (header.RequestNo)
        {
            case RequestCode.JoinPlayer when BeginsAtOnce:
                Begin();
                break;
            case RequestCode.KeepAlive:
                Say(Frame(ResponseCode.KeepAlive, []));
                break;
            case RequestCode.Reconnect or RequestCode.JoinAudience:
                Say(Frame((ResponseCode)(10000 + (uint)header.RequestNo), Record()));
                break;
            case RequestCode.CharacterEntry:
                Take(MemoryMarshal.Read<CharacterEntryData>(message));
                break;
        }
    }

    private void Take(CharacterEntryData entry) =>
        Announce(ResponseCode.CharacterEntry, Block((ushort)(entry.Header.Padding + Lead), new ResultDispositionData
        {
            PlayerType = (byte)entry.PlayerType, CardID = entry.Data[0].CardId, RegistID = entry.Data[0].RegistId, SeqNo = _seqNo++,
            CardGridX = entry.Data[0].GridX, CardGridZ = entry.Data[0].GridZ, Pos = Place,
        }));
}

using System.Diagnostics;
using System.Net.WebSockets;
using System.Runtime.InteropServices;
using System.Text;
using Qel.Content.Master;
using Qel.Server;
using Qel.Shared.Battle;
using Qel.Shared.Common;
using Qel.Shared.Protocol;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Bench;

/// <summary>What battles over the server cost its machine. Their players do nothing, but the computer plays all the more.</summary>
internal static class OnlineBars
{
    private const int Battles = 200;

    private static readonly TimeSpan _measured = TimeSpan.FromSeconds(60);

    private static readonly Lazy<(double Cores, double Megabytes, double Latest)> _costs = new(() => Measure().GetAwaiter().GetResult());

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("200 battles against the computer at once, share of the machine", 0.5, "cores", () => _costs.Value.Cores),
        new("Memory of each", 2.5, "MB", () => _costs.Value.Megabytes),
        new("The latest of their cycles", 50, "ms", () => _costs.Value.Latest),
    ];

    private static async Task<(double Cores, double Megabytes, double Latest)> Measure()
    {
        var time = new SkippingTime();
        var folder = Directory.CreateTempSubdirectory("zuv-bench-");
        await using var host = await ServerHost.StartAsync(new ServerOptions
        {
            Time = time, DataFolder = folder.FullName, Tables = () => new PackedTables().Tables, NewPlayer = () => NewPlayer.Create(),
        });
        using var http = ServerBars.Connect(host);
        var sessions = Enumerable.Range(0, Battles).Select(_ => LogIn(http)).ToArray();

        var before = Memory();
        var players = sessions.Select(session => new IdlePlayer(Match(http, session, time))).ToArray();
        await Task.WhenAll(players.Select(player => player.Join(http)));
        await Task.Delay(TimeSpan.FromSeconds(1));

        var (start, work) = (Stopwatch.GetTimestamp(), Process.GetCurrentProcess().TotalProcessorTime);
        await Task.Delay(_measured);
        var cores = (Process.GetCurrentProcess().TotalProcessorTime - work) / Stopwatch.GetElapsedTime(start);
        var latest = players.Max(player => player.Latest.TotalMilliseconds); // counting memory halts the battles
        return (cores, (Memory() - before) / Battles, latest);
    }

    private static Session LogIn(HttpClient http)
    {
        var account = ServerBars.Ask<ProtocolCmdRegisterUserResponse>(http, new ProtocolCmdRegisterUserRequest());
        var login = ServerBars.Ask<ProtocolCmdLoginResponse>(http, new ProtocolCmdLoginRequest
        {
            AccountId = account.AccountId, Uuid = account.Uuid, SecureId = new AppSecureIdTool().ComputeSecureId(account.AccountId),
        });
        return new(login.UserId, login.SessionId!);
    }

    /// <summary>One after the other, or they would fight each other.</summary>
    private static ProtocolCmdAppGetMatchingResponse Match(HttpClient http, Session session, SkippingTime time)
    {
        ServerBars.Ask<ProtocolCmdAppBattleEntryResponse>(
            http, session.Stamp(new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = 1 }));
        time.Skip(TimeSpan.FromSeconds(5));
        return ServerBars.Ask<ProtocolCmdAppGetMatchingResponse>(http, session.Stamp(new ProtocolCmdAppGetMatchingRequest()));
    }

    private static double Memory()
    {
        GC.Collect();
        return Environment.WorkingSet / (double)(1 << 20);
    }

    /// <summary>Spares the time in which people could come.</summary>
    private sealed class SkippingTime : TimeProvider
    {
        private long _skipped;

        public override long GetTimestamp() => System.GetTimestamp() + _skipped;

        public void Skip(TimeSpan time) => _skipped += (long)(time.TotalSeconds * TimestampFrequency);
    }

    private sealed record Session(long UserId, string Id)
    {
        public ProtocolCmdAppRequest Stamp(ProtocolCmdAppRequest request)
        {
            (request.UserId, request.SessionId) = (UserId, Id);
            return request;
        }
    }

    /// <summary>Only notes when the computer's cards and lines come. All are sent equally long before their cycle.</summary>
    private sealed class IdlePlayer(ProtocolCmdAppGetMatchingResponse match) : IDisposable
    {
        private readonly ClientWebSocket _socket = new();
        private TimeSpan _earliest = TimeSpan.MaxValue;
        private TimeSpan _latest;

        /// <summary>How far the latest one was behind the most punctual.</summary>
        public TimeSpan Latest => _latest - _earliest;

        public async Task Join(HttpClient http)
        {
            await _socket.ConnectAsync(new Uri(match.Url!), http, default);
            _ = Listen();
            var message = new byte[96];
            MemoryMarshal.Write(message, new RequestHeader
            {
                MCode = 19780520, RequestNo = RequestCode.JoinPlayer, RoomId = (uint)match.RoomId,
            });
            Encoding.ASCII.GetBytes(match.Key!).CopyTo(message, 32);
            await _socket.SendAsync(message, WebSocketMessageType.Binary, true, default);
        }

        public void Dispose() => _socket.Dispose();

        private async Task Listen()
        {
            var frame = new byte[1000];
            while ((await _socket.ReceiveAsync(frame.AsMemory(), default)).Count > 0)
            {
                var block = MemoryMarshal.Read<ResultHeaderData>(frame.AsSpan(16));
                if (block is { DispositionNum: > 0 } or { DrawNum: > 0 })
                    Note(Stopwatch.GetElapsedTime(0) - block.TotalCycleNo * TimeSpan.FromSeconds(0.1));
            }
        }

        private void Note(TimeSpan delay) =>
            (_earliest, _latest) = (delay < _earliest ? delay : _earliest, delay > _latest ? delay : _latest);
    }
}

using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Runtime.InteropServices;
using System.Text;
using Qel.Client.App;
using Qel.Shared.Battle;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server.Tests;

/// <summary>A client without a screen that plays cards and draws at random.</summary>
internal sealed class Contestant : IAsyncDisposable
{
    private readonly World _world;
    private readonly Random _dice;
    private readonly ConcurrentQueue<byte[]> _received = new();
    private ClientWebSocket _socket = new();
    private Task _receiving = Task.CompletedTask;
    private long _start;
    private int _registration = 1;

    private Contestant(World world, Device device, ProtocolCmdAppGetMatchingResponse match, byte[] logicMaster, int seed)
    {
        (_world, Device, Match, _dice) = (world, device, match, new Random(seed));
        Player = match.UserIds![0] == device.UserId ? PlayerType.PType_Home01 : PlayerType.PType_Visitor01;
        Battle = new(logicMaster, match.MapId, match.ModeRuleId, EntryOf(0), EntryOf(1));
        PlayerEntry EntryOf(int side) => new(
            match.Users![side].DisplayData!.UserName, (int)match.Levels![side], match.Decks![side].Cards!, null, match.Decks[side].Tower!, match.TowerLaneIds![side]);
    }

    public Device Device { get; }

    public ProtocolCmdAppGetMatchingResponse Match { get; }

    public PlayerType Player { get; }

    public ClientBattle Battle { get; }

    /// <summary>Codes and errors of answers without a body.</summary>
    public List<(ResponseCode Code, int Error)> Notices { get; } = [];

    /// <summary>Draws that the server refused.</summary>
    public int Refusals { get; private set; }

    public int Stamps { get; private set; }

    private TimeProvider Time => _world.Options.Time;

    /// <summary>Waits in the queue until there is an opponent.</summary>
    public static async Task<Contestant> Meet(World world, Device device, int seed = 1)
    {
        Assert.Equal(1, (await device.Ask<ProtocolCmdAppBattleEntryResponse>(new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = 1 })).ResCode);
        while (true)
        {
            var reply = await device.Ask<ProtocolCmdAppGetMatchingResponse>(new ProtocolCmdAppGetMatchingRequest());
            Assert.Equal(1, reply.ResCode);
            if (reply.Url is not null)
            {
                var master = await device.Ask<ProtocolCmdAppGetLogicMasterResponse>(new ProtocolCmdAppGetLogicMasterRequest());
                return new(world, device, reply, master.MasterData!, seed);
            }
            await Task.Delay(TimeSpan.FromSeconds(1), world.Options.Time);
        }
    }

    /// <summary>Connects, anew if it was connected before, and says who it is.</summary>
    public async Task Join(RequestCode request = RequestCode.JoinPlayer)
    {
        await Disconnect();
        _socket = new();
        await _socket.ConnectAsync(new Uri(Match.Url!), _world.Http, default);
        _receiving = Receive(_socket);
        if (request == RequestCode.Reconnect)
            await Send(new ReconnectData { Header = Header(request), BattleId = Match.BattleId });
        else
            await Send(JoinMessage());
    }

    public async Task Disconnect()
    {
        _socket.Abort();
        await _receiving;
    }

    /// <summary>Plays until the battle ends or something else happens.</summary>
    public async Task Play(Func<bool>? until = null, int secondsBetweenMoves = 2)
    {
        var nextMove = 0;
        while (Battle.Result == BATTLE_RESULT.Result_None && until?.Invoke() != true && Notices.All(notice => notice.Error == 0))
        {
            Read();
            if (Battle.HasStarted)
            {
                _start = _start == 0 ? Time.GetTimestamp() : _start;
                Battle.RunTo((int)(Time.GetElapsedTime(_start).TotalSeconds * 10) - 2);
            }
            if (Battle.NextCycle > nextMove)
            {
                nextMove = Battle.NextCycle + _dice.Next(20 * secondsBetweenMoves);
                await Move();
            }
            await Task.Delay(TimeSpan.FromSeconds(0.05), Time);
        }
    }

    public void Read()
    {
        while (_received.TryDequeue(out var frame))
            Read(frame);
    }

    public Task PlaceCard(int card, int x, int z, int registration)
    {
        var request = new CharacterEntryData { Header = Header(RequestCode.CharacterEntry), PlayerType = (ushort)Player };
        request.Data[0] = new() { CardId = (short)card, GridX = (ushort)x, GridZ = (ushort)z, RegistId = registration };
        return Send(request);
    }

    public Task SendStamp(int stamp) => Send(new UserStampData { Header = Header(RequestCode.Stamp), PlayerType = (ushort)Player, StampId = stamp });

    public async Task Send<T>(T request) where T : unmanaged
    {
        try
        {
            await _socket.SendAsync(BattleFrame.BytesOf(request).ToArray(), WebSocketMessageType.Binary, endOfMessage: true, default);
        }
        catch (Exception e) when (e is WebSocketException or ObjectDisposedException or OperationCanceledException)
        {
            // Cut off on purpose.
        }
    }

    public RequestHeader Header(RequestCode code) => new()
    {
        MCode = 19780520, RequestNo = code, UId = (ulong)Device.UserId, RoomId = (uint)Match.RoomId, LibVersion = 1400,
        Padding = code is RequestCode.CharacterEntry or RequestCode.DrawEntry or RequestCode.Stamp ? (uint)Battle.NextCycle : 0,
    };

    public async ValueTask DisposeAsync()
    {
        await Disconnect();
        Battle.Dispose();
    }

    private async Task Receive(ClientWebSocket socket)
    {
        var buffer = new byte[700_000];
        try
        {
            for (var length = 0; ;)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
                if (part.MessageType == WebSocketMessageType.Close)
                    return;
                if (!part.EndOfMessage)
                    continue;
                _received.Enqueue(buffer[..length]);
                length = 0;
            }
        }
        catch (Exception e) when (e is WebSocketException or ObjectDisposedException or OperationCanceledException)
        {
            // Cut off on purpose.
        }
    }

    private void Read(byte[] frame)
    {
        var header = MemoryMarshal.Read<ResponseHeader>(frame);
        Assert.Equal((19780520u, (uint)Match.RoomId), (header.MCode, header.RoomId));
        var body = frame.AsSpan(16);
        if (body.Length == 0)
            Notices.Add((header.ResponseNo, (int)header.ErrorCode));
        else if (header.ResponseNo is ResponseCode.JoinPlayer or ResponseCode.JoinAudience or ResponseCode.Reconnect)
            Battle.ReadRecord(body);
        else if (header.ResponseNo == ResponseCode.DrawEntry && MemoryMarshal.Read<ResultDrawData>(body[40..]).State == (byte)DRAW_STATE.Draw_CannotExec)
            Refusals++;
        else
            Battle.ReadBlock(body);
        Stamps += header.ResponseNo == ResponseCode.Stamp ? 1 : 0;
    }

    private async Task Move()
    {
        if (FindDrawer() is var unit and > 0)
            await Draw(unit, new() { x = _dice.Next(-4, 5), z = _dice.Next(-4, 5) });
        var (x, z) = (_dice.Next(1, 24), _dice.Next(2, 6));
        await PlaceCard(CardAt(_dice.Next(4)), x, Player == PlayerType.PType_Home01 ? z : 13 - z, ++_registration);
    }

    private Task Draw(int unit, Shared.Battle.PointData end)
    {
        var request = new DrawEntryData { Header = Header(RequestCode.DrawEntry), PlayerType = (ushort)Player, DrawType = (ushort)DrawType.DType_DirectExec };
        request.Draw[0] = new() { PointNum = 2, UnitNo = unit, RegistId = ++_registration };
        request.Draw[0].LinePoint[1] = end;
        return Send(request);
    }

    private int CardAt(int place) => Battle.Game.team[(int)Player / 2].players[0].decks[place].cardInfo.cardID;

    private int FindDrawer()
    {
        ref var units = ref Battle.Game.team[(int)Player / 2].players[0].unitBases;
        for (var i = 0; i < GlobalConstants.UNITBASE_NUM_MAX; i++)
        {
            if (units[i].draw.drawID != 0 && units[i].hp > 0)
                return units[i].unitNo;
        }
        return 0;
    }

    private unsafe JoinPlayerData JoinMessage()
    {
        var request = new JoinPlayerData { Header = Header(RequestCode.JoinPlayer) };
        Encoding.ASCII.GetBytes(Match.Key!).CopyTo(new Span<byte>(request.Hash, 64));
        return request;
    }
}

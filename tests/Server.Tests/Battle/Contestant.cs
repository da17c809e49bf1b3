/*
 * Plays a battle over a web socket as a client would, keeping its own computed copy in Battle.
 * Meet or Enter creates it, Join connects and greets, and Play loops until the end. Receive runs
 * in the background and only queues whole frames; Read takes them out and applies them to Battle
 * or to the lists of notices and stamps. Orders are sent and not applied at once: they count when
 * the server's block brings them back. Play derives the cycle to compute from the test clock, ten
 * to a second.
 */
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
    /// <summary>Cycles between two moves.</summary>
    private const int LongestPause = 40;

    /// <summary>Cycles between the start and the first one.</summary>
    private const int Opening = 2;

    private readonly World _world;
    /// <summary>
    /// Seeded, so that the same seed gives the same sequence of throws.
    /// </summary>
    private readonly Random _dice;
    /// <summary>
    /// Hands frames from the receiving task to Read, which may run on another thread.
    /// </summary>
    private readonly ConcurrentQueue<byte[]> _received = new();
    private ClientWebSocket _socket = new();
    private Task _receiving = Task.CompletedTask;
    /// <summary>
    /// The clock's timestamp from which cycles are counted; 0 means that the battle hasn't begun
    /// for this client.
    /// </summary>
    private long _start;
    /// <summary>
    /// Raised before each use in Move, so the first order there carries 2.
    /// </summary>
    private int _registration = 1;
    private bool _isWatcher;

    private Contestant(World world, Device device, Invitation invitation, ClientBattle battle, int seed)
    {
        Room = world.Host.Battles.Find(invitation.BattleId)!;
        _world = world;
        Device = device;
        Invitation = invitation;
        Battle = battle;
        _dice = new Random(seed);
        // Whoever isn't the second user gets the home side, a watcher too.
        Player = invitation.UserIds[1] == device.UserId ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01;
    }

    /// <summary>The server's side of the battle, which it forgets some time after the end.</summary>
    public BattleRoom Room { get; }

    public Device Device { get; }

    public Invitation Invitation { get; }

    public PlayerType Player { get; }

    public ClientBattle Battle { get; }

    /// <summary>Own orders that came back.</summary>
    public int Orders => Battle.OrdersOf(Player);

    /// <summary>Ends when the server has closed the connection.</summary>
    public Task Farewell => _receiving;

    public bool IsConnected => _socket.State == WebSocketState.Open;

    /// <summary>Codes and errors of answers without a body.</summary>
    public List<(ResponseCode Code, int Error)> Notices { get; } = [];

    /// <summary>Draws that the server refused.</summary>
    public int Refusals { get; private set; }

    /// <summary>What the players have shown.</summary>
    public List<int> Stamps { get; } = [];

    /// <summary>
    /// The cast demands a world whose clock is a FastTime; Play needs its Hold and Rest.
    /// </summary>
    private FastTime Time => (FastTime)_world.Options.Time;

    /// <summary>Waits in the queue until there is an opponent.</summary>
    public static async Task<Contestant> Meet(World world, Device device, int seed = 1)
    {
        Assert.Equal(1, (await device.Ask<ProtocolCmdAppBattleEntryResponse>(
            new ProtocolCmdAppBattleEntryRequest { Mode = 1, CurrentDeckId = 1 })).ResCode);
        // A reply without a URL means that there is no opponent yet. It asks again after a second
        // of the test clock, which runs fast during Wait if nobody works.
        while (true)
        {
            var reply = await device.Ask<ProtocolCmdAppGetMatchingResponse>(new ProtocolCmdAppGetMatchingRequest());
            Assert.Equal(1, reply.ResCode);
            if (reply.Url is not null)
                return await Enter(world, device, Invitation.From(reply), seed);
            await ((FastTime)world.Options.Time).Wait(TimeSpan.FromSeconds(1));
        }
    }

    public static async Task<Contestant> Enter(World world, Device device, Invitation invitation, int seed = 1)
    {
        var master = await device.Ask<ProtocolCmdAppGetLogicMasterResponse>(new ProtocolCmdAppGetLogicMasterRequest());
        return new(world, device, invitation, new(master.MasterData!, invitation), seed);
    }

    /// <summary>Connects, anew if it was connected before, and says who it is.</summary>
    public async Task Join(RequestCode request = RequestCode.JoinPlayer)
    {
        await Connect();
        await Greet(request);
    }

    public async Task Connect()
    {
        // Waits for the old receiving loop to end, so that it can't queue frames among those of
        // the new connection. Frames already queued stay.
        await Disconnect();
        // A ClientWebSocket connects only once, so each connection needs a new one.
        _socket = new();
        await _socket.ConnectAsync(new Uri(Invitation.Url!), _world.Http, default);
        _receiving = Receive(_socket);
    }

    public async Task Greet(RequestCode request = RequestCode.JoinPlayer)
    {
        // Remembered for HearOut, which has to come back in the same role.
        _isWatcher = request == RequestCode.JoinAudience;
        await (request switch
        {
            RequestCode.Reconnect => Send(new ReconnectData { Header = Header(request), BattleId = Invitation.BattleId }),
            RequestCode.JoinAudience => Send(new JoinAudienceData { Header = Header(request) }),
            _ => Send(JoinMessage()),
        });
    }

    public async Task Disconnect()
    {
        // Abort comes first: it breaks off the pending receive, whose exception Receive catches.
        // Otherwise the wait below would last until the server closes.
        _socket.Abort();
        await _receiving;
    }

    /// <summary>Plays, or only watches, until the battle ends or something else happens.</summary>
    public async Task Play(Func<bool>? until = null, bool moves = true)
    {
        // Keeps the clock at its small steps while this client works. Rest gives this hold up for
        // its pause and so may only be called while it is held.
        using var work = Time.Hold();
        var nextMove = 0;
        // Any notice with an error ends the loop, even one from before this call.
        while (Battle.Result == BATTLE_RESULT.Result_None && until?.Invoke() != true && Notices.All(notice => notice.Error == 0))
        {
            Read();
            if (Battle.HasStarted)
            {
                // Set at the first sight of a started battle, unless CatchUp has already worked it
                // out from a record.
                _start = _start == 0 ? Time.GetTimestamp() : _start;
                // After 5 seconds this is 50 - 2 = 48, so cycles 0 to 47 are computed. In the
                // first moments it is zero or less, and nothing runs.
                Battle.RunTo((int)(Time.GetElapsedTime(_start).TotalSeconds * 10) - Opening);
            }
            if (moves && Battle.NextCycle > nextMove)
            {
                // The throw is 0 to 39. From cycle 10 with a throw of 39, nextMove is 49 and the
                // next move comes at cycle 50 or later.
                nextMove = Battle.NextCycle + _dice.Next(LongestPause);
                await Move();
            }
            await Time.Rest(TimeSpan.FromSeconds(0.05));
            // HearOut may compute the battle again with late orders. If it then has no result any
            // more, the loop goes on.
            if (Battle.Result != BATTLE_RESULT.Result_None)
                await HearOut();
        }
    }

    /// <summary>
    /// Orders that are still on their way may change the end. A busy machine can be so late that the server takes its clients
    /// for gone; like the game they come back then.
    /// </summary>
    private async Task HearOut()
    {
        // Polled with Rest, so that the clock can run fast meanwhile; awaiting the task here would
        // keep it held.
        while (!Room.Booked.IsCompleted)
            await Time.Rest(TimeSpan.FromSeconds(0.05));
        // Counted only now, so that older notices aren't taken for the answer.
        var known = Notices.Count;
        while (!IsAnswered())
        {
            if (!IsConnected)
                await Join(_isWatcher ? RequestCode.JoinAudience : RequestCode.Reconnect);
            // Messages keep their order on a connection, so all that the server sent before its
            // answer has been read once the answer is there.
            await Send(new KeepAliveData { Header = Header(RequestCode.KeepAlive) });
            while (IsConnected && !IsAnswered())
            {
                // A real millisecond, not one of the test clock, which is still held.
                await Task.Delay(1);
                Read();
            }
            // The connection may close after its last frames were queued; without this they would
            // be missed and it would join again.
            Read();
        }
        // Does nothing unless a late order came. Then the argument still holds the old cycle, and
        // the rerun goes exactly that far.
        Battle.RunTo(Battle.NextCycle);

        // Who comes too late, or back to a battle that has broken off, is refused.
        bool IsAnswered() => Notices.Skip(known).Any(notice => notice.Code == ResponseCode.KeepAlive || notice.Error != 0);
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

    public Task SendStamp(int stamp) =>
        Send(new UserStampData { Header = Header(RequestCode.Stamp), PlayerType = (ushort)Player, StampId = stamp });

    public Task SendStampAsWatcher(int stamp) =>
        Send(new AudienceStampData { Header = Header(RequestCode.AudienceStamp), StampId = stamp });

    /// <summary>A draw at once; the points count from the unit.</summary>
    public Task Draw(int unit, Shared.Battle.PointData[] line, int registration)
    {
        var request = new DrawEntryData
        {
            Header = Header(RequestCode.DrawEntry), PlayerType = (ushort)Player,
            DrawType = (ushort)DrawType.DType_DirectExec,
        };
        request.Draw[0] = new() { PointNum = (byte)line.Length, UnitNo = unit, RegistId = registration };
        for (var i = 0; i < line.Length; i++)
            request.Draw[0].LinePoint[i] = line[i];
        return Send(request);
    }

    public Task Send<T>(T request) where T : unmanaged => SendBytes(BattleFrame.BytesOf(request).ToArray());

    /// <summary>
    /// A send on a broken connection ends quietly, so callers have to look at IsConnected or the
    /// notices.
    /// </summary>
    public async Task SendBytes(byte[] message)
    {
        try
        {
            await _socket.SendAsync(message, WebSocketMessageType.Binary, endOfMessage: true, default);
        }
        catch (Exception e) when (e is WebSocketException or ObjectDisposedException or OperationCanceledException)
        {
            // Cut off on purpose.
        }
    }

    /// <summary>
    /// Orders and stamps of players carry the cycle that this client has reached; other requests
    /// carry 0.
    /// </summary>
    public RequestHeader Header(RequestCode code) => new()
    {
        MCode = 19780520, RequestNo = code, UId = (ulong)Device.UserId, RoomId = (uint)Invitation.BattleId, LibVersion = 1400,
        Padding = code is RequestCode.CharacterEntry or RequestCode.DrawEntry or RequestCode.Stamp ? (uint)Battle.NextCycle : 0,
    };

    public async ValueTask DisposeAsync()
    {
        // Nothing may call Play or Read from here on, as Battle's memory is freed next.
        await Disconnect();
        Battle.Dispose();
    }

    private async Task Receive(ClientWebSocket socket)
    {
        var buffer = new byte[700_000];
        try
        {
            // The length counts the bytes of an unfinished message: parts of 300 and 200 bytes are
            // put together and queued as one frame of 500.
            for (var length = 0; ;)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
                // Ending here completes the task that Farewell shows.
                if (part.MessageType == WebSocketMessageType.Close)
                    return;
                if (!part.EndOfMessage)
                    continue;
                // A range of an array is a copy, so the buffer can be filled again at once.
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
        Assert.Equal((19780520u, (uint)Invitation.BattleId), (header.MCode, header.RoomId));
        // The header takes 16 bytes. What follows decides: an empty body is a notice, and a
        // refused draw is counted without reaching Battle.
        var body = frame.AsSpan(16);
        if (body.Length == 0)
        {
            Notices.Add((header.ResponseNo, (int)header.ErrorCode));
        }
        else if (header.ResponseNo is ResponseCode.JoinPlayer or ResponseCode.JoinAudience or ResponseCode.Reconnect)
        {
            CatchUp(body);
        }
        else if (header.ResponseNo == ResponseCode.DrawEntry
            && MemoryMarshal.Read<ResultDrawData>(body[40..]).State == (byte)DRAW_STATE.Draw_CannotExec)
        {
            Refusals++;
        }
        else if (header.ResponseNo == ResponseCode.AudienceStamp)
        {
            Stamps.Add(MemoryMarshal.Read<AudienceStampRecord>(body).StampId);
        }
        else
        {
            Battle.ReadBlock(body);
        }
        // A player's stamp also went through ReadBlock above, so Battle has seen its header. The
        // largest of four numbers is taken.
        if (header.ResponseNo == ResponseCode.Stamp)
            Stamps.Add(MemoryMarshal.Cast<byte, int>(body.Slice(40, 16)).ToArray().Max()); // one of the four players
    }

    private void CatchUp(ReadOnlySpan<byte> record)
    {
        Battle.ReadRecord(record);
        // Sets the start back so that Play's formula gives the cycle just reached. At cycle 98 it
        // lies (98 + 2) / 10 = 10 seconds ago, and 100 - 2 is 98 again.
        _start = Battle.HasStarted ? Time.GetTimestamp() - (Battle.NextCycle + Opening) * Time.TimestampFrequency / 10 : 0;
    }

    private async Task Move()
    {
        // Zero means that no unit can draw. The line starts at the unit and ends up to 4 away on
        // each axis; a card is played as well.
        if (FindDrawer() is var unit and > 0)
            await Draw(unit, [default, new() { x = _dice.Next(-4, 5), z = _dice.Next(-4, 5) }], ++_registration);
        // The upper bounds are excluded: x is 1 to 23 and z 2 to 5, which 13 - z mirrors to 8 to
        // 11 for the visitor.
        var (x, z) = (_dice.Next(1, 24), _dice.Next(2, 6));
        await PlaceCard(CardAt(_dice.Next(4)), x, Player == PlayerType.PType_Home01 ? z : 13 - z, ++_registration);
    }

    /// <summary>
    /// Halving turns the player's number into that of the team: 2 and 3 both give 1.
    /// </summary>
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
        // The copy throws if the key is longer than the field's 64 bytes; a shorter one leaves
        // zeros behind it.
        Encoding.ASCII.GetBytes(Invitation.Key!).CopyTo(new Span<byte>(request.Hash, 64));
        return request;
    }
}

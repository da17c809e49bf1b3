/*
 * Runs the battles of the server from start to end. Open enters a room in three tables, by battle
 * id, by key and by player, and starts Attend, which plays it, books the result and takes the
 * entries out again. Serve looks up a client's key and passes its frames to the room through Hear.
 * Resume reopens stored battles after a restart, and Dispose cancels the shared token and waits
 * for the rooms to go.
 */
using System.Collections.Concurrent;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using Qel.Simulation;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server;

/// <summary>All battles that run, and the doors to them.</summary>
internal sealed class Battles(GameServer server) : IDisposable
{
    private const int BattleIsOver = 4;

    private static readonly TimeSpan _longestFarewell = TimeSpan.FromSeconds(5);

    private readonly CancellationTokenSource _stop = new();
    private readonly ConcurrentDictionary<string, (BattleRoom Room, Seat? Seat)> _doors = new();
    /// <summary>
    /// By user id. A later battle overwrites the entry, which is why Release compares rooms before
    /// it removes one.
    /// </summary>
    private readonly ConcurrentDictionary<long, Engagement> _engagements = new();
    private readonly ConcurrentDictionary<long, BattleRoom> _rooms = new();

    /// <summary>Where clients connect to. Known when the server runs.</summary>
    public Uri? Address { get; set; }

    private string Rules => $"{DavarudEdOreZodiru.RuleVersion} {server.MasterData.LogicMasterHash}";

    /// <summary>
    /// A room stays in the table while it lingers after its outcome, so those are filtered out.
    /// </summary>
    public IEnumerable<BattleRoom> Running => _rooms.Values.Where(room => room.Outcome is null);

    /// <summary>
    /// The key replaces what follows the last slash of Address: with the path /a/ the key k gives
    /// /a/k, with /a it gives /k.
    /// </summary>
    public Uri UrlOf(string key) => new(Address ?? throw new InvalidOperationException("The server hasn't started yet."), key);

    public BattleRoom? Find(long id) => _rooms.GetValueOrDefault(id);

    /// <summary>The battle that a player hasn't fought to its end yet.</summary>
    public Engagement? FindFor(long userId) => _engagements.GetValueOrDefault(userId);

    /// <summary>Tells a player all that he needs to join his battle.</summary>
    public TReply Invite<TReply>(long userId, BattlePlan battle, TReply reply) where TReply : ProtocolCmdAppBaseMatchingResponse
    {
        var own = battle.Sides.First(side => side.UserId == userId);
        (reply.Url, reply.Key) = (UrlOf(own.Key).ToString(), own.Key);
        reply.BattleId = battle.Id;
        reply.RoomId = battle.Id;
        reply.MapId = battle.MapId;
        reply.MatchingDateTimeOffset = battle.Time;
        (reply.BattleRuleId, reply.ModeRuleId) = (BattlePlan.BattleRuleId, battle.ModeRuleId);
        // This list and the next four follow the order of battle.Sides, so one index means the
        // same player in all of them.
        reply.UserIds = [.. battle.Sides.Select(side => side.UserId)];
        reply.Users = [.. battle.Sides.Select(side => new UserData { DisplayData = side.Profile })];
        reply.Decks = [.. battle.Sides.Select(side => side.Deck)];
        reply.Levels = [.. battle.Sides.Select(side => side.Profile.Level)];
        reply.TowerLaneIds = [.. battle.Sides.Select(side => side.TowerLane)];
        return reply;
    }

    /// <summary>Tells a player all that he needs to watch a battle.</summary>
    public ViewBattleInfo ShowTo(Player watcher, BattlePlan battle) =>
        battle.Describe(UrlOf(battle.AudienceKey), battle.AudienceKey, watcher.Language);

    public void Open(BattlePlan plan) => Open(plan, _ => { });

    /// <summary>Takes up what people had begun when the server ended. Of what is over meanwhile the result is there at once.</summary>
    public async Task Resume()
    {
        // The ids are read at once, so GiveUp can delete rows during the loop.
        foreach (var id in InTurn(server.BattlesUnderway.List))
        {
            try
            {
                var (battle, record) = InTurn(() => server.BattlesUnderway.Load(id));
                if (battle.Rules != Rules)
                    throw new InvalidDataException("It began under other rules.");
                // The age includes the time the server was down. Saved at 12:00:00 with an age of
                // 90 s, Start is 11:58:30; taken up at 12:05:00, the room resumes with 390 s.
                var room = Open(battle.ToPlan(server.MasterData), room => room.Resume(record, server.Now - battle.Start));
                if (room.Outcome is not null)
                    await room.Booked;
            }
            catch (SqliteException e)
            {
                // The row stays for another try, whereas any other exception has it deleted by
                // GiveUp.
                server.Options.Log($"Battle {id} has to wait for the next start: {e.Message}");
            }
            catch (Exception e)
            {
                GiveUp(id, e);
            }
        }
    }

    /// <summary>Serves a client for as long as it stays. Whoever comes too late is told so.</summary>
    public async Task Serve(HttpContext context, string key)
    {
        using var connection = await context.WebSockets.AcceptWebSocketAsync();
        // With an unknown key, door is a default tuple whose Room is null. The socket is accepted
        // all the same, so that Hear can answer over it.
        var isOpen = _doors.TryGetValue(key, out var door);
        var way = context.Features.Get<IConnectionSocketFeature>()?.Socket;
        var line = new Line(server.MasterData.Rows<MstBattleHealthCheckRecord>()[0], () => Line.RoundTripOf(way));
        var socket = new BattleSocket(connection, door.Room?.Plan.Id ?? 0, line);
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(_stop.Token, context.RequestAborted);
        await socket.Run(frame => Hear(socket, isOpen ? door : null, frame), stop.Token);
        door.Room?.Leave(socket);
    }

    /// <summary>
    /// Cancelling stops Play and Linger, and Attend then closes its room. The wait is for that, but
    /// no longer than _longestFarewell.
    /// </summary>
    public void Dispose()
    {
        _stop.Cancel();
        SpinWait.SpinUntil(() => _rooms.IsEmpty, _longestFarewell);
        _stop.Dispose();
    }

    /// <summary>Who comes too late goes on to the result, or home if there is none.</summary>
    private void Hear(BattleSocket socket, (BattleRoom Room, Seat? Seat)? door, byte[] frame)
    {
        // Nothing more is due when Receive returns true. Otherwise, or without a door, the frame
        // is answered below if its header can be read, and dropped if not.
        if ((door is var (room, seat) && room.Receive(socket, seat, frame)) || !BattleFrame.TryReadHeader(frame, out var header))
            return;
        socket.Send(InTurn(() => server.StoredBattles.Find(header.RoomId)) is not null
            ? BattleFrame.Bare(header.RequestNo, header.RoomId, BattleIsOver)
            : BattleFrame.Bare(RequestCode.JoinPlayer, header.RoomId, BattleRoom.NoBattle));
    }

    /// <summary>
    /// The result has to be complete on return, as a lazy query would run after the lock is
    /// released.
    /// </summary>
    private T InTurn<T>(Func<T> ask)
    {
        lock (server.Turn)
            return ask();
    }

    /// <summary>
    /// A resumed room catches up in prepare before anybody can find it. The tables are filled
    /// before Attend starts, because a battle that is already over may be closed soon, and entries
    /// made after that would stay.
    /// </summary>
    private BattleRoom Open(BattlePlan plan, Action<BattleRoom> prepare)
    {
        var course = server.Options.Tell is null ? null : new Course();
        var room = new BattleRoom(plan, server.MasterData, server.Options.Time, course);
        prepare(room);
        _rooms[plan.Id] = room;
        _doors[plan.AudienceKey] = (room, null);
        foreach (var side in plan.Sides.Where(side => side.Computer is null))
        {
            _doors[side.Key] = (room, room.SeatOf(side));
            _engagements[side.UserId] = new(room, side);
        }
        _ = Task.Run(() => Attend(room, course));
        return room;
    }

    private async Task Attend(BattleRoom room, Course? course)
    {
        try
        {
            // Players are released only after the booking. The doors stay open while the room
            // lingers, and close in the finally block.
            if (await room.Play(record => Keep(room, record), _stop.Token))
                BattleResults.Book(server, room.Plan, room.Outcome!, room.Record);
            server.Options.Tell?.Invoke($"battle {room.Plan.Id}:{course}");
            Release(room);
            if (room.Outcome is not null)
                await room.Linger(_stop.Token);
        }
        catch (OperationCanceledException)
        {
            // The server ends. The battle goes on with the next one.
        }
        catch (SqliteException e)
        {
            server.Options.Log($"The result of battle {room.Plan.Id} has to wait for the next start: {e.Message}");
        }
        catch (Exception e)
        {
            GiveUp(room.Plan.Id, e);
        }
        finally
        {
            // On the normal way this is the second call. The comparison of rooms in Release
            // protects a battle that a player has begun during Linger.
            Release(room);
            Close(room);
        }
    }

    /// <summary>
    /// Each call replaces the stored record as a whole. A failed write is only logged, and the
    /// battle plays on.
    /// </summary>
    private void Keep(BattleRoom room, byte[] record)
    {
        if (!room.Plan.IsOfPeople)
            return;
        try
        {
            lock (server.Turn)
                server.BattlesUnderway.Save(KeptBattle.Of(room.Plan, server.Now - room.Age, Rules), record);
        }
        catch (SqliteException e)
        {
            server.Options.Log($"What happens in battle {room.Plan.Id} isn't stored: {e.Message}");
        }
    }

    private void GiveUp(long battle, Exception reason)
    {
        server.Options.Log($"Battle {battle} broke off: {reason}");
        try
        {
            lock (server.Turn)
                server.BattlesUnderway.Delete(battle);
        }
        catch (SqliteException e)
        {
            server.Options.Log($"It is given up again at the next start: {e.Message}");
        }
    }

    /// <summary>Its players are free for the next one.</summary>
    private void Release(BattleRoom room)
    {
        foreach (var side in room.Plan.Sides)
        {
            if (_engagements.TryGetValue(side.UserId, out var engagement) && engagement.Room == room)
                _engagements.TryRemove(side.UserId, out _);
        }
        // This follows the removal, so that whoever waits for the booking finds the players free.
        room.SetBooked();
    }

    /// <summary>
    /// The tables are cleared before the room is disposed, so that no later lookup finds a disposed
    /// one.
    /// </summary>
    private void Close(BattleRoom room)
    {
        _rooms.TryRemove(room.Plan.Id, out _);
        foreach (var key in room.Plan.Sides.Select(side => side.Key).Append(room.Plan.AudienceKey))
            _doors.TryRemove(key, out _);
        room.Dispose();
    }
}

/// <summary>A player's part in a battle that isn't booked yet.</summary>
internal sealed record Engagement(BattleRoom Room, Combatant Side);

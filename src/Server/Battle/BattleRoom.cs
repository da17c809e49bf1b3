using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Qel.Client.App;
using Qel.Shared.Battle;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server;

/// <summary>
/// A battle from its arrangement to some time after its end. It runs by the clock like its clients and passes on what
/// the players do; whoever comes late or again gets the whole record.
/// </summary>
internal sealed class BattleRoom : IDisposable
{
    /// <summary>Tells a player that there is no such battle, and so no result either.</summary>
    public const int NoBattle = -1;

    private const int MostWatchers = 100;
    private const int AudienceIsFull = 1;
    private const int WrongKey = -2;

    /// <summary>The stamp of who is glad.</summary>
    private const int Great = 2;

    private const int CyclesPerSecond = 10;

    private static readonly TimeSpan _cycle = TimeSpan.FromSeconds(GlobalConstants.LOGIC_INTERVAL_TIME);

    /// <summary>Clients begin so long after they have heard of the start.</summary>
    private static readonly TimeSpan _opening = TimeSpan.FromSeconds(0.2);

    private static readonly TimeSpan _patienceWithBoth = TimeSpan.FromMinutes(2);
    private static readonly TimeSpan _patienceWithOne = TimeSpan.FromSeconds(30);

    /// <summary>Who has met in a room began at the same time, and can meet again.</summary>
    private static readonly TimeSpan _patienceInRoom = TimeSpan.FromSeconds(15);

    private static readonly TimeSpan _timeBeforeShow = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan _timeBetweenNews = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan _timeBetweenRecords = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan _timeAfterEnd = TimeSpan.FromSeconds(60);

    private readonly Lock _turn = new();
    private readonly TimeProvider _time;
    private readonly MstBattleRuleRecord _rule;
    private readonly int _stopLength;
    private readonly BattleField _field;
    private readonly BattleRecord _record;
    private readonly BattleOrders _orders;
    private readonly Seat[] _seats;
    private readonly Course? _course;

    /// <summary>All that there are. Spectators are nameless, so nobody asks whose theirs is.</summary>
    private readonly HashSet<long> _stamps;

    private readonly List<BattleSocket> _watchers = [];
    private readonly TaskCompletionSource _oneIsReady = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly TaskCompletionSource _allAreReady = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly TaskCompletionSource _allHaveLeft = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly TaskCompletionSource _isBooked = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private long? _start;
    private int _knownCycles;
    private (int Length, long Time) _kept;
    private byte[]? _finalRecord;
    private bool _isClosed;

    public BattleRoom(BattlePlan plan, MasterData master, TimeProvider time, Course? course = null)
    {
        Plan = plan;
        (_time, _course) = (time, course);
        _rule = master.Rows<MstBattleRuleRecord>().First(rule => rule.Id == BattlePlan.BattleRuleId);
        _stamps = [.. master.Rows<MstStampRecord>().Select(row => row.Id)];
        _stopLength = (int)MathF.Round(master.Rows<MstModeRuleRecord>().First(rule => rule.Id == plan.ModeRuleId).PauseTime * 10);
        _field = new(master.LogicMaster, plan);
        _record = new(plan);
        _orders = new(_field, _record, Broadcast);
        _seats = [new(plan.Home, PlayerType.PType_Home01), new(plan.Visitor, PlayerType.PType_Visitor01)];
    }

    public BattlePlan Plan { get; }

    /// <summary>Null while the battle runs.</summary>
    public BattleOutcome? Outcome { get; private set; }

    public ReadOnlyMemory<byte> Record => _finalRecord;

    /// <summary>Ends when the result is booked, or there will be none.</summary>
    public Task Booked => _isBooked.Task;

    /// <summary>What the battle's own clock shows, which stands still while the battle does.</summary>
    public TimeSpan Clock => _field.CycleNo * _cycle;

    /// <summary>How long ago the battle has begun.</summary>
    public TimeSpan Age => _start is { } start ? _time.GetElapsedTime(start) : TimeSpan.Zero;

    /// <summary>Takes up a battle that has begun before the server was started anew. It has gone on meanwhile, and may be over.</summary>
    /// <param name="record">Everything that was ordered in it.</param>
    /// <param name="age">How long ago it has begun.</param>
    public void Resume(ReadOnlySpan<byte> record, TimeSpan age)
    {
        _knownCycles = MemoryMarshal.Read<ResultRecordHeaderData>(record).TotalCycleNo;
        _orders.Repeat(record[Unsafe.SizeOf<ResultRecordHeaderData>()..], _seats);
        var least = _opening + _knownCycles * _cycle; // the clock may have been set back
        _start = _time.GetTimestamp() - (long)(Math.Max(age.TotalSeconds, least.TotalSeconds) * _time.TimestampFrequency);
        Advance();
    }

    /// <summary>Returns when the battle has ended; false if it never began.</summary>
    /// <param name="keep">Takes the record when there is news in it.</param>
    /// <param name="stop">Ends the battle with the server.</param>
    public async Task<bool> Play(Action<byte[]> keep, CancellationToken stop)
    {
        if (_start is null && !await Gather(stop))
            return false;

        lock (_turn)
        {
            if (_start is null)
                _orders.Begin();
            _start ??= _time.GetTimestamp();
            foreach (var seat in _seats.Where(seat => seat.Side.Computer is null && seat.Socket is null))
                NoteAway(seat, isAway: true);
            if (_watchers.Count > 0)
                _orders.TellPresence(); // they have come before the first cycle
        }
        while (Advance() is { } wait)
        {
            if (FindNews(_timeBetweenNews) is { } record)
                keep(record);
            try
            {
                await Task.Delay(wait, _time, stop);
            }
            catch (OperationCanceledException)
            {
                if (FindNews(TimeSpan.Zero) is { } last)
                    keep(last);
                throw;
            }
        }
        return true;
    }

    /// <summary>Plays without a clock and without people. Each cycle is told when it is computed.</summary>
    public void PlayAtOnce(Action<int> computed)
    {
        _orders.Begin();
        while (Outcome is null)
        {
            RunCycle();
            computed(_field.NextCycle);
        }
    }

    /// <summary>Lets people chat for a while after the end, and those who were away see it.</summary>
    public Task Linger(CancellationToken stop) => WaitFor(_allHaveLeft.Task, _timeAfterEnd, stop);

    /// <summary>False if it is too late for anything.</summary>
    public bool Receive(BattleSocket socket, Seat? seat, byte[] frame)
    {
        if (!BattleFrame.TryReadHeader(frame, out var header) || header.RoomId != (uint)Plan.Id)
            return true;
        lock (_turn)
        {
            if (_isClosed)
                return false;
            if (header.RequestNo == RequestCode.KeepAlive)
                socket.Send(RequestCode.KeepAlive, []);
            else if (seat is null)
                HearWatcher(socket, header.RequestNo, frame);
            else if (header.RequestNo is RequestCode.JoinPlayer or RequestCode.Reconnect)
                Sit(seat, socket, header.RequestNo, frame);
            else if (seat.Socket == socket && _start is not null)
                HearPlayer(seat, header, frame);
            return true;
        }
    }

    public void Leave(BattleSocket socket)
    {
        lock (_turn)
        {
            foreach (var seat in _seats.Where(seat => seat.Socket == socket))
            {
                seat.Socket = null;
                NoteAway(seat, isAway: true);
            }

            if (_watchers.Remove(socket))
                CountWatchers();
            if (Outcome is not null && !Sockets().Any())
                _allHaveLeft.TrySetResult();
        }
    }

    public void SetBooked() => _isBooked.TrySetResult();

    public Seat SeatOf(Combatant side) => _seats.First(seat => seat.Side == side);

    /// <summary>Shows everybody out, also if the battle has broken off. Who comes back hears that it is over.</summary>
    public void Dispose()
    {
        lock (_turn)
        {
            _isClosed = true;
            foreach (var socket in Sockets())
                socket.Close();
            _field.Dispose();
        }
    }

    /// <summary>A computer's opponent needn't wait, but an audience wants to find its seats.</summary>
    private async Task<bool> Gather(CancellationToken stop)
    {
        if (!Plan.IsOfPeople)
        {
            await Task.Delay(_timeBeforeShow, _time, stop);
            return true;
        }
        var patience = Plan.Type == BattleType.Room ? _patienceInRoom : _patienceWithOne;
        if (await WaitFor(_oneIsReady.Task, _patienceWithBoth, stop) && await WaitFor(_allAreReady.Task, patience, stop))
            return true;

        lock (_turn)
        {
            _isClosed = true;
            foreach (var socket in Sockets())
                socket.Send(BattleFrame.Bare(RequestCode.JoinPlayer, Plan.Id, NoBattle));
        }
        return false;
    }

    private async Task<bool> WaitFor(Task task, TimeSpan patience, CancellationToken stop)
    {
        try
        {
            await task.WaitAsync(patience, _time, stop);
            return true;
        }
        catch (TimeoutException)
        {
            return false;
        }
    }

    /// <summary>Computes all cycles that are due and returns the time to the next one; nothing at the end.</summary>
    private TimeSpan? Advance()
    {
        lock (_turn)
        {
            var age = Age;
            while (Outcome is null)
            {
                var due = _opening + (_field.NextCycle + 1) * _cycle;
                if (due > age)
                    return due - age;
                RunCycle();
            }
            return null;
        }
    }

    /// <summary>The record so far, if it has changed and wasn't told just now.</summary>
    private byte[]? FindNews(TimeSpan pause)
    {
        lock (_turn)
        {
            if (_record.Length == _kept.Length || (_kept.Length > 0 && _time.GetElapsedTime(_kept.Time) < pause))
                return null;
            _kept = (_record.Length, _time.GetTimestamp());
            return _record.ToBytes(_field.NextCycle, _field.CycleNo);
        }
    }

    private void RunCycle()
    {
        var isKnown = _field.NextCycle < _knownCycles;
        _orders.CarryOut();
        foreach (var seat in isKnown ? [] : _seats)
            PlayComputer(seat);
        _field.Run();
        if (!isKnown)
        {
            Cheer();
            _orders.TellProgress();
            if (_field.NextCycle % CyclesPerSecond == 0)
                JudgeLines();
        }
        _course?.Note(_field.Work, _field.NextCycle);
        if (!isKnown && _field.StoppedAt is { } stop)
            _orders.ReleaseIn(stop + _stopLength + 1);
        if (_field.Result == BATTLE_RESULT.Result_None)
            return;

        Outcome = _field.Summarise() with
        {
            OnBadLines = [.. _seats.Where(seat => seat.Socket?.Line.IsBad == true).Select(seat => seat.Side.UserId)],
        };
        _finalRecord = _record.ToBytes(_field.NextCycle, _field.CycleNo);
        _field.Dispose();
    }

    private void JudgeLines()
    {
        foreach (var seat in _seats)
            seat.Socket?.Line.Judge();
    }

    /// <summary>A computer that has come to help is glad of each tower that falls for its side.</summary>
    private void Cheer()
    {
        foreach (var seat in _seats.Where(seat => seat.Side.Helper is { IsPerson: false }))
        {
            var (own, other) = seat == _seats[0]
                ? (TeamType.TType_Home, TeamType.TType_Visitor)
                : (TeamType.TType_Visitor, TeamType.TType_Home);
            if (_field.CountFallen(other) == seat.Cheers)
                continue;

            seat.Cheers = _field.CountFallen(other);
            var stamp = new AudienceStampRecord { StampId = Great, TeamType = (ushort)own };
            Broadcast(RequestCode.AudienceStamp, BattleFrame.BytesOf(stamp).ToArray());
        }
    }

    private void PlayComputer(Seat seat)
    {
        if (seat.Cpu?.Decide(_field.Work) is not { } moves)
            return;
        foreach (var card in moves.Cards)
            _orders.Place(seat, card.ToRequest(seat.NextMove()), (uint)_field.NextCycle);
        foreach (var draw in moves.Draws)
            _orders.Draw(seat, DrawType.DType_DirectExec, draw.ToRequest(seat.NextMove()), (uint)_field.NextCycle);
    }

    /// <summary>Before the start there is nothing to tell; the start itself answers.</summary>
    private void Sit(Seat seat, BattleSocket socket, RequestCode request, byte[] frame)
    {
        if (request == RequestCode.JoinPlayer && !HasKey(frame, seat.Side.Key))
        {
            socket.Send(BattleFrame.Bare(request, Plan.Id, WrongKey));
            return;
        }
        if (seat.Socket != socket)
            seat.Socket?.Close();
        (seat.Socket, seat.IsReady) = (socket, true);
        if (_start is not null)
        {
            SendRecord(socket, request);
            NoteAway(seat, isAway: false);
        }
        else if (request == RequestCode.JoinPlayer)
        {
            socket.Send(request, []);
        }

        _oneIsReady.TrySetResult();
        if (_seats.All(other => other.IsReady))
            _allAreReady.TrySetResult();
    }

    private void HearPlayer(Seat seat, in RequestHeader header, byte[] frame)
    {
        switch (header.RequestNo)
        {
            case RequestCode.CharacterEntry when Outcome is null:
                _orders.Place(seat, MemoryMarshal.Read<CharacterEntryData>(frame).Data[0], header.Padding);
                break;
            case RequestCode.DrawEntry when Outcome is null:
                var draw = MemoryMarshal.Read<DrawEntryData>(frame);
                _orders.Draw(seat, (DrawType)Math.Min(draw.DrawType, byte.MaxValue), draw.Draw[0], header.Padding);
                break;
            case RequestCode.Stamp when MayStamp(seat.LastStamp, _rule.BtlchatCt):
                var stamp = MemoryMarshal.Read<UserStampData>(frame).StampId;
                if (!seat.Side.Stamps.Contains(stamp))
                    break;
                seat.LastStamp = _time.GetTimestamp();
                _orders.Stamp(seat, stamp, header.Padding);
                break;
        }
    }

    private void HearWatcher(BattleSocket socket, RequestCode request, byte[] frame)
    {
        if (request == RequestCode.JoinAudience)
        {
            Watch(socket);
        }
        else if (request == RequestCode.AudienceStamp && _watchers.Contains(socket) && MayStamp(socket.LastStamp, _rule.LivechatCt))
        {
            var sent = MemoryMarshal.Read<AudienceStampData>(frame);
            if (!_stamps.Contains(sent.StampId))
                return;
            socket.LastStamp = _time.GetTimestamp();
            var stamp = new AudienceStampRecord { StampId = sent.StampId, TeamType = sent.TeamType };
            Broadcast(request, BattleFrame.BytesOf(stamp).ToArray());
        }
    }

    private void Watch(BattleSocket socket)
    {
        if (!_watchers.Contains(socket))
        {
            if (_watchers.Count == MostWatchers)
            {
                socket.Send(BattleFrame.Bare(RequestCode.JoinAudience, Plan.Id, AudienceIsFull));
                return;
            }
            _watchers.Add(socket);
            if (Plan.HasHelpers)
                _oneIsReady.TrySetResult(); // whoever has come to help doesn't wait long for who has called him
        }
        SendRecord(socket, RequestCode.JoinAudience);
        CountWatchers();
    }

    private void CountWatchers()
    {
        _orders.AudienceCount = _watchers.Count;
        if (_start is not null)
            _orders.TellPresence();
    }

    /// <summary>The others want to know why nothing comes from a player any more.</summary>
    private void NoteAway(Seat seat, bool isAway)
    {
        var bit = 1 << (int)seat.Player;
        var away = isAway ? _orders.Away | bit : _orders.Away & ~bit;
        // Who comes back may have missed the news, even if nobody has noticed that he was gone.
        if ((isAway && away == _orders.Away) || _start is null || Outcome is not null)
            return;
        _orders.Away = away;
        _orders.TellPresence();
    }

    /// <summary>The way here takes its time, and never the same.</summary>
    private bool MayStamp(long? last, int seconds) =>
        last is not { } time || _time.GetElapsedTime(time) > TimeSpan.FromSeconds(seconds - 0.5);

    /// <summary>It is long, and on the same connection nothing was lost since the last one.</summary>
    private void SendRecord(BattleSocket socket, RequestCode request)
    {
        if (socket.LastRecord is { } last && _time.GetElapsedTime(last) < _timeBetweenRecords)
            return;
        socket.LastRecord = _time.GetTimestamp();
        socket.Send(request, _finalRecord ?? _record.ToBytes(_field.NextCycle, _field.CycleNo));
    }

    private void Broadcast(RequestCode request, byte[] body)
    {
        var frame = BattleFrame.Write(request, Plan.Id, body);
        foreach (var socket in Sockets())
            socket.Send(frame);
    }

    private IEnumerable<BattleSocket> Sockets() => _seats.Select(seat => seat.Socket).OfType<BattleSocket>().Concat(_watchers);

    private static unsafe bool HasKey(byte[] frame, string key)
    {
        var request = MemoryMarshal.Read<JoinPlayerData>(frame);
        return new ReadOnlySpan<byte>(request.Hash, 64).TrimEnd((byte)0).SequenceEqual(Encoding.ASCII.GetBytes(key));
    }
}

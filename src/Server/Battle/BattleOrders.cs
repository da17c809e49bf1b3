using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Shared.Battle;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Shared.Battle.WebSocketConstants;

namespace Qel.Server;

/// <summary>
/// Gives each order of a battle the cycle in which it applies, the same for everybody,
/// and carries it out there in the server's own simulation.
/// </summary>
/// <param name="send">Takes an order to everybody, under the code of the request that it answers.</param>
internal sealed class BattleOrders(BattleField field, BattleRecord record, Action<RequestCode, byte[]> send)
{
    /// <summary>
    /// Cycles between a move and its effect: later than the order's way to the clients, who would else have to compute
    /// the battle again, and not so late that they hurry after it.
    /// </summary>
    private const int Lead = 3;

    /// <summary>Cycles after which the clients hear again how far the battle is.</summary>
    private const int LongestSilence = 10;

    private readonly Dictionary<int, List<Action>> _due = [];
    private int _lastTold;

    /// <summary>How many people watch.</summary>
    public int AudienceCount { get; set; }

    /// <summary>The players whose connection is gone, a bit for each.</summary>
    public int Away { get; set; }

    /// <summary>Everybody begins with this one.</summary>
    public void Begin() => Publish(RequestCode.CharacterEntry, BattleFrame.Block(default));

    /// <summary>Tells who is there, of the players and of those who watch. It is no part of the battle.</summary>
    public void TellPresence()
    {
        var header = Header(field.NextCycle);
        header.paddingU16 = (ushort)Away;
        Tell(RequestCode.CharacterEntry, BattleFrame.Block(header));
    }

    /// <summary>Who is behind learns from any order how far the battle is. If there was none lately, this tells him.</summary>
    public void TellProgress()
    {
        if (field.NextCycle - _lastTold >= LongestSilence)
            TellPresence();
    }

    /// <summary>Takes up the orders of a record, each in its cycle.</summary>
    public void Repeat(ReadOnlySpan<byte> blocks, IReadOnlyList<Seat> seats)
    {
        while (blocks.Length > 0)
        {
            var header = MemoryMarshal.Read<ResultHeaderData>(blocks);
            var block = blocks[..header.TotalSize];
            record.Add(block);
            if (OrderOf(header, block[Unsafe.SizeOf<ResultHeaderData>()..], seats) is { } order)
                Schedule(header.TotalCycleNo, order);
            blocks = blocks[header.TotalSize..];
        }
    }

    public void CarryOut()
    {
        if (!_due.Remove(field.NextCycle, out var orders))
            return;
        foreach (var order in orders)
            order();
    }

    /// <summary>A card that can't stand there, or was ordered before, is passed over.</summary>
    public void Place(Seat seat, in CharacterEntryDataCore request, uint sentIn)
    {
        var size = (ushort)Unsafe.SizeOf<ResultDispositionData>();
        if (!seat.Holds(request.CardId)
            || CardPlaces.CentreOf(
                field.Work, seat.Player, request.CardId, request.GridX, request.GridZ) is not { } place
            || !record.HasRoomFor(size)
            || !seat.TryRegister(RequestCode.CharacterEntry, request.RegistId, size))
        {
            return;
        }

        var cycle = CycleFor(sentIn);
        var card = new ResultDispositionData
        {
            PlayerType = (byte)seat.Player, CardID = request.CardId, RegistID = request.RegistId,
            CardGridX = request.GridX, CardGridZ = request.GridZ, Pos = place.ToPoint(),
        };
        card.SeqNo = Schedule(cycle, () => field.Place(card));
        var header = Header(cycle);
        (header.DispositionNum, header.DispositionSize) = (1, size);
        Publish(RequestCode.CharacterEntry, BattleFrame.Block(header, BattleFrame.BytesOf(card)));
    }

    /// <summary>The unit waits until its draw begins or is refused. One that was ordered before gets no second answer.</summary>
    public void Draw(Seat seat, DrawType type, in DrawEntryDataCore request, uint sentIn)
    {
        if (!seat.IsNew(CodeOf(type), request.RegistId))
            return;

        var draw = new ResultDrawData
        {
            Player = (byte)seat.Player, State = request.State, RegistType = (byte)type, RegistID = (short)request.RegistId,
            UnitNo = request.UnitNo, PointNum = request.PointNum, UnitPos = request.UnitPos,
        };
        for (var i = 0; i < Math.Min((int)request.PointNum, GlobalConstants.DRAW_LINEPOINT_NUM); i++)
            draw.LinePoint[i] = request.LinePoint[i];

        var header = Header(CycleFor(sentIn));
        (header.DrawNum, header.DrawSize) = (1, (ushort)Unsafe.SizeOf<ResultDrawData>());
        if (!IsSound(type, draw)
            || !record.HasRoomFor(header.DrawSize)
            || !seat.TryRegister(CodeOf(type), request.RegistId, header.DrawSize))
        {
            draw.State = (byte)DRAW_STATE.Draw_CannotExec;
            draw.RegistType = (byte)DrawType.DType_DirectExec;
            seat.Socket?.Send(RequestCode.DrawEntry, BattleFrame.Block(header, BattleFrame.BytesOf(draw)));
            return;
        }

        draw.SeqNo = Schedule(header.TotalCycleNo, () => field.Draw(draw));
        Publish(RequestCode.DrawEntry, BattleFrame.Block(header, BattleFrame.BytesOf(draw)));
    }

    public unsafe void Stamp(Seat seat, int stamp, uint sentIn)
    {
        var entry = new ResultStampData();
        entry.StampId[(int)seat.Player] = stamp;
        var header = Header(CycleFor(sentIn));
        (header.StampNum, header.StampSize) = (4, (ushort)sizeof(ResultStampData));
        entry.SeqNo = Schedule(header.TotalCycleNo, () => { });
        var block = BattleFrame.Block(header, BattleFrame.BytesOf(entry));
        if (field.Result == BATTLE_RESULT.Result_None && record.HasRoomFor(block.Length))
            record.Add(block);
        Tell(RequestCode.Stamp, block);
    }

    /// <summary>Lets the battle go on from a cycle after it has stood still. It must be known there, and not long before.</summary>
    public void ReleaseIn(int cycle)
    {
        if (field.NextCycle != cycle - Lead)
            return;
        var header = new ResultHeaderData { CycleNo = (ushort)(field.CycleNo + 1), TotalCycleNo = (ushort)cycle };
        Schedule(cycle, () => field.Release(cycle, header.CycleNo));
        Publish(RequestCode.CharacterEntry, BattleFrame.Block(header));
    }

    /// <summary>Nothing for the start itself.</summary>
    private Action? OrderOf(ResultHeaderData header, ReadOnlySpan<byte> entry, IReadOnlyList<Seat> seats)
    {
        if (header.DispositionNum > 0)
        {
            var card = MemoryMarshal.Read<ResultDispositionData>(entry);
            SeatOf(card.PlayerType).Repeat(RequestCode.CharacterEntry, card.RegistID, entry.Length);
            return () => field.Place(card);
        }
        if (header.DrawNum > 0)
        {
            var draw = MemoryMarshal.Read<ResultDrawData>(entry);
            SeatOf(draw.Player).Repeat(CodeOf((DrawType)draw.RegistType), draw.RegistID, entry.Length);
            return () => field.Draw(draw);
        }
        if (header.DataKind != 0)
            return () => { }; // a stamp has its place among the orders too
        return header.CycleNo == 0 ? null : () => field.Release(header.TotalCycleNo, header.CycleNo);

        Seat SeatOf(int player) => seats.First(seat => (int)seat.Player == player);
    }

    private static bool IsSound(DrawType type, in ResultDrawData draw)
    {
        if (type > DrawType.DType_DirectExec_FromDraw || draw.PointNum > GlobalConstants.DRAW_LINEPOINT_NUM)
            return false;
        for (var i = 0; i < draw.PointNum; i++)
        {
            if (!float.IsFinite(draw.LinePoint[i].x) || !float.IsFinite(draw.LinePoint[i].z))
                return false;
        }
        return draw.PointNum > 0 || type < DrawType.DType_DirectExec;
    }

    /// <summary>The steps of a draw share its registration, so each has a code of its own here.</summary>
    private static RequestCode CodeOf(DrawType type) =>
        type < DrawType.DType_DirectExec ? (RequestCode)(100 + type) : RequestCode.DrawEntry;

    /// <summary>A client that runs ahead, or says so, gains nothing by it.</summary>
    private int CycleFor(uint sentIn) => (int)Math.Clamp(sentIn + (long)Lead, field.NextCycle + 1, field.NextCycle + Lead);

    private ResultHeaderData Header(int cycle) => new()
    {
        DataKind = 1, AudienceNum = (ushort)AudienceCount,
        TotalCycleNo = (ushort)cycle, CycleNo = (ushort)(field.CycleNo + cycle - field.NextCycle + 1),
    };

    /// <summary>Returns the order's place among those of its cycle.</summary>
    private ushort Schedule(int cycle, Action order)
    {
        if (!_due.TryGetValue(cycle, out var orders))
            _due.Add(cycle, orders = []);
        orders.Add(order);
        return (ushort)(orders.Count - 1);
    }

    private void Publish(RequestCode request, byte[] block)
    {
        record.Add(block);
        Tell(request, block);
    }

    private void Tell(RequestCode request, byte[] block)
    {
        _lastTold = field.NextCycle;
        send(request, block);
    }
}

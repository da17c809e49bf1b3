/*
 * Turns the bytes of one cycle into orders for the mediator. The constructor cuts the block into
 * sections by the sizes in its header, and GiveTo then walks through placements, draws, stamps and
 * bets, building an order from each usable entry. The sections are views into the caller's buffer,
 * not copies. If the sizes don't fit, the sections stay empty and GiveTo hands over nothing, so
 * IsWhole is how a caller tells a broken block from a quiet one.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Qel.Shared.Battle;

namespace Qel.Client.App;

/// <summary>
/// What happens in one cycle, as the server writes it: sections of entries, one behind the other. A block whose sections
/// don't fit into it holds nothing.
/// </summary>
internal readonly ref struct CycleBlock
{
    /// <summary>
    /// Bets are given no number from their entry; the highest possible one places them behind the
    /// cycle's other orders.
    /// </summary>
    private const ushort AfterAllOthers = ushort.MaxValue;
    private const int Players = 4;

    private readonly ResultHeaderData _header;
    private readonly ReadOnlySpan<byte> _placements;
    private readonly ReadOnlySpan<byte> _draws;
    private readonly ReadOnlySpan<byte> _stamps;
    private readonly ReadOnlySpan<byte> _bets;

    public CycleBlock(in ResultHeaderData header, ReadOnlySpan<byte> block)
    {
        _header = header;
        // The block must be at least as long as the header, or the slice throws.
        var rest = block[Unsafe.SizeOf<ResultHeaderData>()..];
        // Bytes left over behind the last section are allowed and ignored.
        IsWhole = header.DispositionSize + header.DrawSize + header.StampSize + header.AudienceStampSize + header.BetSize <= rest.Length;
        if (!IsWhole)
            return;

        // Sections carry no offsets: each cut starts where the one before it ended, so these calls
        // must keep the order in which the server writes.
        _placements = Cut(ref rest, header.DispositionSize);
        _draws = Cut(ref rest, header.DrawSize);
        _stamps = Cut(ref rest, header.StampSize);
        // The result is dropped, but the cut is needed, or the bets would be read from the
        // audience's bytes.
        Cut(ref rest, header.AudienceStampSize); // the audience's stamps also come in messages of their own
        _bets = Cut(ref rest, header.BetSize);
    }

    public bool IsWhole { get; }

    private int Cycle => _header.CycleNo;

    private int Total => _header.TotalCycleNo;

    public void GiveTo(ServerMediatorBase mediator)
    {
        for (var i = 0; TryRead(_placements, _header.DispositionNum, i, out ResultDispositionData entry); i++)
            mediator.RecvServerOrder(OrderOf(entry));
        for (var i = 0; TryRead(_draws, _header.DrawNum, i, out ResultDrawData entry); i++)
            GiveDraw(mediator, entry);
        // StampNum counts a place for each player, while one entry holds four of them: 8 means two
        // entries.
        for (var i = 0; TryRead(_stamps, _header.StampNum / Players, i, out ResultStampData entry); i++)
            GiveStamps(mediator, entry);
        for (var i = 0; TryRead(_bets, _header.BetNum, i, out ResultBetEntry entry); i++)
        {
            mediator.RecvServerOrder(new ServerOrderBetEntry(AfterAllOthers, Cycle, Total)
            {
                BetTargetTeam = (TeamType)entry.BetTgtTeam, BetUid = (long)entry.BetUid, BetNum = entry.BetNum,
            });
        }
    }

    /// <summary>
    /// The size must fit into the rest, which IsWhole has established. With scoped, the result
    /// can't hold on to the reference itself, so the slices may go into fields.
    /// </summary>
    private static ReadOnlySpan<byte> Cut(scoped ref ReadOnlySpan<byte> rest, int size)
    {
        var section = rest[..size];
        rest = rest[size..];
        return section;
    }

    /// <summary>Entries may be longer than we know them; what is behind is skipped.</summary>
    private static bool TryRead<T>(ReadOnlySpan<byte> section, int count, int index, out T entry) where T : unmanaged
    {
        entry = default;
        // The distance between entries is the section's length divided by their count: 3 entries
        // in 120 bytes lie 40 apart, and a T of 32 bytes leaves 8 unread. If T is longer than that
        // distance, nothing is read and the caller's loop ends. A count of 0 stops at the first
        // comparison, before the division.
        return index < count && MemoryMarshal.TryRead(section.Slice(index * (section.Length / count), section.Length / count), out entry);
    }

    private static bool IsMine(PlayerType player) => player == GameManager.Instance.MyPlayerType;

    private ServerOrderUnitSpawn OrderOf(in ResultDispositionData entry)
    {
        var (player, card) = ((PlayerType)entry.PlayerType, (MstCardEnum)entry.CardID);
        // Only the player's own placement carries an action for its refusal; the others get null.
        return new(entry.SeqNo, Cycle, Total, IsMine(player) ? () => PlayerManager.Instance.RefuseDeploy(player, card) : null)
        {
            Playertype = player, RegistId = entry.RegistID, UnitNo = entry.UnitNo, CardId = card, UnitId = entry.UnitID,
            X = entry.Pos.x, Z = entry.Pos.z, CardGridX = entry.CardGridX, CardGridZ = entry.CardGridZ,
        };
    }

    private void GiveDraw(ServerMediatorBase mediator, in ResultDrawData entry)
    {
        var (seq, player, draw) = (entry.SeqNo, (PlayerType)entry.Player, DrawOf(entry));
        // Captures draw and not entry, because a lambda can't capture an in parameter. Only the
        // two direct kinds below receive it.
        Action? failed = IsMine(player) ? () => ServerMediatorBase.TellDrawRequestFailed(draw.UnitNo) : null;
        // The arm for Draw_CannotExec must stand before the general one for DType_DirectExec,
        // which would otherwise take those entries too. Unknown types become null and are passed
        // over.
        ServerOrder? order = (DrawType)entry.RegistType switch
        {
            DrawType.DType_Regist => new ServerOrderRegistDraw(seq, Cycle, Total) { Playertype = player, DrawInfo = draw },
            DrawType.DType_Unregist => new ServerOrderUnregistDraw(seq, Cycle, Total) { Playertype = player, DrawInfo = draw },
            DrawType.DType_Exec => new ServerOrderRegistDrawExec(seq, Cycle, Total) { Playertype = player, DrawInfo = draw },
            DrawType.DType_DirectExec when draw.State == DRAW_STATE.Draw_CannotExec =>
                new ServerOrderDrawRequestFailed(seq, Cycle, Total) { Playertype = player, DrawInfo = draw },
            DrawType.DType_DirectExec =>
                new ServerOrderRegistDrawDirectExec(seq, Cycle, Total, failed) { Playertype = player, DrawInfo = draw },
            DrawType.DType_DirectExec_FromDraw =>
                new ServerOrderRegistDrawDirectFromDrawExec(seq, Cycle, Total, failed) { Playertype = player, DrawInfo = draw },
            _ => null,
        };
        if (order is ServerOrderDrawRequestFailed refusal)
            mediator.RecvServerOrderRequestFailed(refusal);
        else if (order is not null)
            mediator.RecvServerOrder(order);
    }

    private static RegistDrawInfo DrawOf(in ResultDrawData entry)
    {
        // Points beyond DRAW_LINEPOINT_NUM are left out, whatever PointNum says.
        var line = new Vector3[Math.Min(entry.PointNum, GlobalConstants.DRAW_LINEPOINT_NUM)];
        for (var i = 0; i < line.Length; i++)
            line[i] = OnField(entry.LinePoint[i]);
        return new()
        {
            State = (DRAW_STATE)entry.State, RegistId = entry.RegistID, UnitNo = entry.UnitNo,
            UnitPos = OnField(entry.UnitPos), LinePoint = line,
        };
    }

    private static Vector3 OnField(Qel.Shared.Battle.PointData point) => new(point.x, 0, point.z);

    /// <summary>After the end no cycle brings them to the chat any more.</summary>
    private unsafe void GiveStamps(ServerMediatorBase mediator, in ResultStampData entry)
    {
        // The place in StampId is the sender's PlayerType value. Up to four orders arise from one
        // entry, and they share its SeqNo.
        for (var player = 0; player < Players; player++)
        {
            var (sender, stamp) = ((PlayerType)player, entry.StampId[player]);
            // Below 1 means that this player showed no stamp.
            if (stamp < 1)
                continue;

            if (BattleLogicManager.Instance.IsEnd)
            {
                ChatManager.Instance.SetStamp(sender, stamp);
                continue;
            }

            var order = new ServerOrderStamp(entry.SeqNo, Cycle, Total) { Playertype = sender, StampId = stamp };
            mediator.RecvServerOrder(order);
        }
    }
}

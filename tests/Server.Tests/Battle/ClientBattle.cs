/*
 * Computes a battle by running the simulation on unmanaged memory, fed only by blocks of bytes.
 * ReadBlock turns a block into orders, each a stored call with its cycle, and RunTo makes those
 * calls before it steps the cycle they belong to. An order for a cycle already run only marks the
 * state as outdated; the next RunTo then copies the start state back and computes from cycle 0.
 * ReadRecord replaces the orders with those of a whole record.
 */
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Shared.Battle;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Tests;

/// <summary>
/// A battle as a client computes it: from the server's blocks alone, and again from the start when one of them comes late.
/// </summary>
internal sealed unsafe class ClientBattle : IDisposable
{
    private readonly nuint _size = (nuint)DavarudEdOreZodiru.OvBtl_GetWorkSize();
    /// <summary>
    /// Orders stay here after they are applied, since a rerun needs them from the first on.
    /// </summary>
    private readonly List<(int Cycle, int Place, int Player, Action Apply)> _orders = [];
    private readonly GameMngWork* _game;
    /// <summary>
    /// The state after setup and before cycle 0. RunTo copies from it and never runs it.
    /// </summary>
    private readonly GameMngWork* _start;
    private bool _isOutdated;

    public ClientBattle(byte[] logicMaster, Invitation invitation)
    {
        _game = (GameMngWork*)NativeMemory.AllocZeroed(_size);
        _start = (GameMngWork*)NativeMemory.AllocZeroed(_size);
        (_game->vsState, _game->mode) = (VS_STATE.Vs_Pvp, BATTLE_MODE.Battle_1vs1);
        fixed (byte* tables = logicMaster)
            DavarudEdOreZodiru.OvBtl_SetMaster((nint)_game, (nint)tables);
        var (home, visitor) = (invitation.Players[0].Pack(), invitation.Players[1].Pack());
        Assert.Equal(0, DavarudEdOreZodiru.OvBtl_PlayerEntry1vs1(
            (nint)_game, 0, invitation.Map, 3, (nint)(&home), (nint)(&visitor), (int)invitation.Type, invitation.Rule, 0));
        // The copy has to follow SetMaster and PlayerEntry1vs1, as a rerun restores their results
        // and doesn't call them again.
        Buffer.MemoryCopy(_game, _start, _size, _size);
    }

    public bool HasStarted { get; private set; }

    public int NextCycle { get; private set; }

    /// <summary>How often the battle was computed again.</summary>
    public int Reruns { get; private set; }

    /// <summary>How many orders have come of players.</summary>
    public int OrdersOf(PlayerType player) => _orders.Count(order => order.Player == (int)player);

    public int Audience { get; private set; }

    /// <summary>How far the server was, by all that it has told.</summary>
    public List<int> Reports { get; } = [0];

    /// <summary>Which players were gone, a bit for each, from one change to the next.</summary>
    public List<int> Absences { get; } = [0];

    /// <summary>The state before every hundredth cycle, and that at the end.</summary>
    public Dictionary<int, ulong> States { get; } = [];

    /// <summary>
    /// Refers to the live unmanaged state: RunTo changes what it shows, and it must not be used
    /// after Dispose.
    /// </summary>
    public ref GameMngWork Game => ref *_game;

    public BATTLE_RESULT Result => _game->result;

    public int CardsPlayed(int team)
    {
        ref var cards = ref _game->logicBk.logicBkTeam[team].logicBkPlayer[0].logicBkCard;
        var sum = 0;
        for (var i = 0; i < GlobalConstants.DECKCARD_NUM; i++)
            sum += cards[i].summonNum;
        return sum;
    }

    /// <summary>Runs up to a cycle, or to the end of the battle.</summary>
    public void RunTo(int cycle)
    {
        if (_isOutdated)
        {
            // The bytes are copied and the pointers not swapped, so the stored orders, which use
            // _game, still reach the running state.
            Buffer.MemoryCopy(_start, _game, _size, _size);
            (NextCycle, _isOutdated) = (0, false);
            Reruns++;
        }
        // The given cycle itself isn't run: RunTo(40) from the start runs 0 to 39 and leaves
        // NextCycle at 40. A cycle already reached, or a negative one, runs nothing.
        while (NextCycle < cycle && Result == BATTLE_RESULT.Result_None)
        {
            // Within a cycle the place decides, not the arrival. The sort is stable, so equal
            // places keep the order in which they came.
            foreach (var order in _orders.Where(order => order.Cycle == NextCycle).OrderBy(order => order.Place))
                order.Apply();
            DavarudEdOreZodiru.OvBtl_UpdateGame((nint)_game, 0, 0, 0.1f, 0, true);
            NextCycle++;
            // NextCycle is already raised here, so States[100] is the state after cycles 0 to 99.
            // A rerun overwrites the entry of the same cycle.
            if (NextCycle % 100 == 0 || Result != BATTLE_RESULT.Result_None)
                States[NextCycle] = StateHash.Of((nint)_game);
        }
    }

    /// <summary>Begins anew with everything that was ordered so far.</summary>
    public void ReadRecord(ReadOnlySpan<byte> record)
    {
        var header = MemoryMarshal.Read<ResultRecordHeaderData>(record);
        Assert.Equal(record.Length, sizeof(ResultRecordHeaderData) + (int)header.RecordSize);
        _orders.Clear();
        // A block is at least as long as its header, which ReadBlock asserts, so each turn
        // shortens the rest and the loop ends.
        for (var blocks = record[sizeof(ResultRecordHeaderData)..]; blocks.Length > 0;)
            blocks = blocks[ReadBlock(blocks)..];
        // The blocks have just added their own reports; only the record's total is to remain.
        Reports.Clear();
        Reports.Add(header.TotalCycleNo);
        // Set by hand because the old orders are gone, even if no new one lies before NextCycle.
        // So each record counts as a rerun, the first too.
        _isOutdated = true;
        RunTo(header.TotalCycleNo);
    }

    /// <summary>Returns the block's length.</summary>
    public int ReadBlock(ReadOnlySpan<byte> block)
    {
        var header = MemoryMarshal.Read<ResultHeaderData>(block);
        Assert.InRange(header.TotalSize, sizeof(ResultHeaderData), block.Length);
        var entry = block[sizeof(ResultHeaderData)..header.TotalSize];
        Reports.Add(header.TotalCycleNo);
        if (header is { DataKind: 0, CycleNo: 0 })
            HasStarted = true;
        else if (header.DataKind == 0)
            Add(header, 0, -1, () => DavarudEdOreZodiru.OvBtl_PauseRelease((nint)_game, header.TotalCycleNo, header.CycleNo));
        else
            ReadPresence(header);

        if (header.DispositionNum > 0)
        {
            // Read into a local, because the stored call runs later and can't capture a span.
            var card = MemoryMarshal.Read<ResultDispositionData>(entry);
            Add(header, card.SeqNo, card.PlayerType, () => DavarudEdOreZodiru.OvBtl_Disposition(
                (nint)_game, 0, card.PlayerType, card.RegistID, card.UnitNo, card.CardID,
                card.UnitID, card.Pos.x, card.Pos.z, card.CardGridX, card.CardGridZ));
        }
        if (header.DrawNum > 0)
        {
            var draw = MemoryMarshal.Read<ResultDrawData>(entry);
            Add(header, draw.SeqNo, draw.Player, () => Draw(draw));
        }
        return header.TotalSize;
    }

    private void ReadPresence(in ResultHeaderData header)
    {
        Audience = header.AudienceNum;
        // Only blocks without entries count here, and only changes are kept: 0, 2, 2, 0 becomes
        // [0, 2, 0].
        if (header is { DispositionNum: 0, DrawNum: 0, StampNum: 0 } && header.paddingU16 != Absences[^1])
            Absences.Add(header.paddingU16);
    }

    public void Dispose()
    {
        NativeMemory.Free(_game);
        NativeMemory.Free(_start);
    }

    /// <summary>
    /// A method of its own, since the address of a by-value parameter can be taken directly, unlike
    /// that of a variable captured by a lambda.
    /// </summary>
    private void Draw(ResultDrawData draw) => DavarudEdOreZodiru.OvBtl_RegistDrawDirectExec(
        (nint)_game, 0, draw.Player, draw.RegistID, draw.UnitNo, (int)draw.PointNum, (nint)(&draw.LinePoint));

    private void Add(in ResultHeaderData header, int place, int player, Action apply)
    {
        _orders.Add((header.TotalCycleNo, place, player, apply));
        // With NextCycle at 50, an order for 50 is still in time, and one for 49 forces a rerun.
        _isOutdated |= header.TotalCycleNo < NextCycle;
    }
}

/*
 * Collects the blocks of a battle's orders in the order in which they were added, and puts a
 * header before them when somebody asks for the whole. BattleOrders adds the blocks; BattleRoom
 * compares Length to find news and calls ToBytes to send or keep the record. There is no lock in
 * here.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using Qel.Client.App;
using Qel.Shared.Battle;

namespace Qel.Server;

/// <summary>Everything that was ordered in a battle, for those who come later and for replays.</summary>
internal sealed class BattleRecord(BattlePlan plan)
{
    /// <summary>Readers have no room for more.</summary>
    private const int Most = 614_400;

    private readonly ArrayBufferWriter<byte> _blocks = new();

    public int Length => _blocks.WrittenCount;

    /// <summary>
    /// With 614,000 bytes written, 400 more still fit and 401 don't. Add itself doesn't check this,
    /// so callers have to ask first.
    /// </summary>
    public bool HasRoomFor(int size) => _blocks.WrittenCount + size <= Most;

    public void Add(ReadOnlySpan<byte> block) => _blocks.Write(block);

    /// <summary>The record up to a cycle, which itself isn't computed yet.</summary>
    public byte[] ToBytes(int cycle, int cycleNo)
    {
        // BattleRoom.Resume reads TotalCycleNo back as the number of known cycles, in which
        // computers make no new moves.
        var header = new ResultRecordHeaderData
        {
            TotalSize = (uint)(Unsafe.SizeOf<ResultRecordHeaderData>() + _blocks.WrittenCount), RecordSize = (uint)_blocks.WrittenCount,
            CycleNo = (ushort)cycleNo, TotalCycleNo = (ushort)cycle, RuleId = (ushort)plan.ModeRuleId, MapId = (ushort)plan.MapId,
            BattlType = (byte)plan.Type,
        };
        // All four places get their number, also the two that stay empty otherwise.
        for (var player = 0; player < 4; player++)
            header.PlayerInfo[player].PlayerType = (byte)player;
        Describe(ref header.PlayerInfo[(int)BtlLogicEnum.PlayerType.PType_Home01], plan.Home);
        Describe(ref header.PlayerInfo[(int)BtlLogicEnum.PlayerType.PType_Visitor01], plan.Visitor);
        return [.. BattleFrame.BytesOf(header), .. _blocks.WrittenSpan];
    }

    private static unsafe void Describe(ref ResultRecordPlayerInfo place, Combatant side)
    {
        (place.UId, place.Rank) = ((ulong)side.UserId, (byte)side.Profile.Level);
        // The deck must have a tower; without one this throws.
        var tower = side.Deck.Tower!;
        place.SpTowerId = (short)tower.TowerId;
        place.SpTowerLaneId = side.TowerLane;
        place.SpTowerLv = (ushort)tower.Level;
        var entry = side.Entry.Pack();
        fixed (sbyte* name = place.Name)
            Buffer.MemoryCopy(entry.name, name, GlobalConstants.PLAYERNAME_SIZE, GlobalConstants.PLAYERNAME_SIZE);
    }
}

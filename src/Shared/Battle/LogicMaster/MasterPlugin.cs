/*
 * Turns loaded master rows into one byte array and checks the shape of such an array. The list
 * _tables drives both: its order fixes the order of Names, of the arrays handed to Create, and of
 * the offsets, counts and rows in the blob. A Table entry holds the row size and a packer bound to
 * one pair of bridge and master types, which lets the loops treat the tables alike. Create goes
 * through the tables once to add up sizes and again to write rows, as the array is allocated in
 * between. IsWhole repeats the same sums over a finished blob.
 */
using System.Collections.Immutable;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

/// <summary>
/// Packs master tables into the logic-master blob, the block of memory from which the battle simulation reads them:
/// header, offsets of the tables, counts of their rows, rows. All numbers are little-endian.
/// </summary>
public static partial class MasterPlugin
{
    /// <summary>The version of the blob that the simulation reads.</summary>
    public const int Version = 2713;

    /// <summary>The tables in blob order.</summary>
    private static readonly ImmutableArray<Table> _tables =
    [
        Table.Of<BridgeMstAbilityRecord, MstAbilityRecord>(),
        Table.Of<BridgeMstAbilityAreacreateRecord, MstAbilityAreacreateRecord>(),
        Table.Of<BridgeMstAbilityBombcreateRecord, MstAbilityBombcreateRecord>(),
        Table.Of<BridgeMstAbilityBuffRecord, MstAbilityBuffRecord>(),
        Table.Of<BridgeMstAbilityDamageRecord, MstAbilityDamageRecord>(),
        Table.Of<BridgeMstAbilityDashRecord, MstAbilityDashRecord>(),
        Table.Of<BridgeMstAbilityDeadcreateRecord, MstAbilityDeadcreateRecord>(),
        Table.Of<BridgeMstAbilityDeadeffectRecord, MstAbilityDeadeffectRecord>(),
        Table.Of<BridgeMstAbilityDeployeffectRecord, MstAbilityDeployeffectRecord>(),
        Table.Of<BridgeMstAbilityForcecreateRecord, MstAbilityForcecreateRecord>(),
        Table.Of<BridgeMstAbilityFreezeRecord, MstAbilityFreezeRecord>(),
        Table.Of<BridgeMstAbilityGravityRecord, MstAbilityGravityRecord>(),
        Table.Of<BridgeMstAbilityGrowRateRecord, MstAbilityGrowRateRecord>(),
        Table.Of<BridgeMstAbilityHealRecord, MstAbilityHealRecord>(),
        Table.Of<BridgeMstAbilityInvinciblyRecord, MstAbilityInvinciblyRecord>(),
        Table.Of<BridgeMstAbilityKnockbackRecord, MstAbilityKnockbackRecord>(),
        Table.Of<BridgeMstAbilityLoopdamageRecord, MstAbilityLoopdamageRecord>(),
        Table.Of<BridgeMstAbilityMinionbuffRecord, MstAbilityMinionbuffRecord>(),
        Table.Of<BridgeMstAbilityMinionrushRecord, MstAbilityMinionrushRecord>(),
        Table.Of<BridgeMstAbilityMphealRecord, MstAbilityMphealRecord>(),
        Table.Of<BridgeMstAbilityRandomcreateRecord, MstAbilityRandomcreateRecord>(),
        Table.Of<BridgeMstAbilityRevivalRecord, MstAbilityRevivalRecord>(),
        Table.Of<BridgeMstAbilitySealRecord, MstAbilitySealRecord>(),
        Table.Of<BridgeMstAbilityShieldRecord, MstAbilityShieldRecord>(),
        Table.Of<BridgeMstAbilitySlowRecord, MstAbilitySlowRecord>(),
        Table.Of<BridgeMstAbilityStealthRecord, MstAbilityStealthRecord>(),
        Table.Of<BridgeMstAbilityStunRecord, MstAbilityStunRecord>(),
        Table.Of<BridgeMstAbilityUnitcreateRecord, MstAbilityUnitcreateRecord>(),
        Table.Of<BridgeMstAreaCircleTypeRecord, MstAreaCircleTypeRecord>(),
        Table.Of<BridgeMstAttackRecord, MstAttackRecord>(),
        Table.Of<BridgeMstBattleRuleRecord, MstBattleRuleRecord>(),
        Table.Of<BridgeMstBulletRecord, MstBulletRecord>(),
        Table.Of<BridgeMstCameraShakeRecord, MstCameraShakeRecord>(),
        Table.Of<BridgeMstCannonRecord, MstCannonRecord>(),
        Table.Of<BridgeMstCardRecord, MstCardRecord>(),
        Table.Of<BridgeMstCardSaleResourceRecord, MstCardSaleResourceRecord>(),
        Table.Of<BridgeMstComCardAiRecord, MstComCardAiRecord>(),
        Table.Of<BridgeMstComDeckRecord, MstComDeckRecord>(),
        Table.Of<BridgeMstComDrawSetRecord, MstComDrawSetRecord>(),
        Table.Of<BridgeMstDeckRuleRecord, MstDeckRuleRecord>(),
        Table.Of<BridgeMstDeployRecord, MstDeployRecord>(),
        Table.Of<BridgeMstDeployPatternRecord, MstDeployPatternRecord>(),
        Table.Of<BridgeMstDrawRecord, MstDrawRecord>(),
        Table.Of<BridgeMstModeRuleRecord, MstModeRuleRecord>(),
        Table.Of<BridgeMstNiceplayRecord, MstNiceplayRecord>(),
        Table.Of<BridgeMstNiceplayConditionRecord, MstNiceplayConditionRecord>(),
        Table.Of<BridgeMstNiceplayPeriodRecord, MstNiceplayPeriodRecord>(),
        Table.Of<BridgeMstNiceplayRewardRecord, MstNiceplayRewardRecord>(),
        Table.Of<BridgeMstNiceplayTypeRecord, MstNiceplayTypeRecord>(),
        Table.Of<BridgeMstStageRecord, MstStageRecord>(),
        Table.Of<BridgeMstStageGimmickRecord, MstStageGimmickRecord>(),
        Table.Of<BridgeMstStageGimmickEffectRecord, MstStageGimmickEffectRecord>(),
        Table.Of<BridgeMstStageMapRecord, MstStageMapRecord>(),
        Table.Of<BridgeMstStageParameterRecord, MstStageParameterRecord>(),
        Table.Of<BridgeMstSubjugationRecord, MstSubjugationRecord>(),
        Table.Of<BridgeMstSubjugationBondunitInitlvRecord, MstSubjugationBondunitInitlvRecord>(),
        Table.Of<BridgeMstSubjugationBonusNiceplayRecord, MstSubjugationBonusNiceplayRecord>(),
        Table.Of<BridgeMstSubjugationBonusTimeRecord, MstSubjugationBonusTimeRecord>(),
        Table.Of<BridgeMstSubjugationBonusTowerbrkRecord, MstSubjugationBonusTowerbrkRecord>(),
        Table.Of<BridgeMstSubjugationBonusTowerdefeRecord, MstSubjugationBonusTowerdefeRecord>(),
        Table.Of<BridgeMstSubjugationComRecord, MstSubjugationComRecord>(),
        Table.Of<BridgeMstSubjugationDeckRecord, MstSubjugationDeckRecord>(),
        Table.Of<BridgeMstSubjugationDetailsRecord, MstSubjugationDetailsRecord>(),
        Table.Of<BridgeMstSubjugationDifficultyRecord, MstSubjugationDifficultyRecord>(),
        Table.Of<BridgeMstSubjugationDramaRecord, MstSubjugationDramaRecord>(),
        Table.Of<BridgeMstSubjugationMissionRecord, MstSubjugationMissionRecord>(),
        Table.Of<BridgeMstSubjugationMissionTypeRecord, MstSubjugationMissionTypeRecord>(),
        Table.Of<BridgeMstSubjugationRewardRecord, MstSubjugationRewardRecord>(),
        Table.Of<BridgeMstTowerRecord, MstTowerRecord>(),
        Table.Of<BridgeMstTowerGrowRecord, MstTowerGrowRecord>(),
        Table.Of<BridgeMstTrainingComRecord, MstTrainingComRecord>(),
        Table.Of<BridgeMstTrainingComDeckRecord, MstTrainingComDeckRecord>(),
        Table.Of<BridgeMstUnitRecord, MstUnitRecord>(),
        Table.Of<BridgeMstUnitGrowRecord, MstUnitGrowRecord>(),
        Table.Of<BridgeMstUnitSizeRecord, MstUnitSizeRecord>(),
        Table.Of<BridgeMstUnitSpdRecord, MstUnitSpdRecord>(),
        Table.Of<BridgeMstUnitWeightRecord, MstUnitWeightRecord>(),
    ];

    /// <summary>The master records of the tables in blob order.</summary>
    public static IReadOnlyList<Type> RecordTypes { get; } = [.. _tables.Select(table => table.RecordType)];

    /// <summary>
    /// The initialisers of static members run from top to bottom, so this must stay below
    /// RecordTypes, and RecordTypes below _tables. In another order the type would fail to
    /// initialise. The entries are plain type names such as MstAbilityRecord.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. RecordTypes.Select(type => type.Name)];

    /// <summary>Places for offsets, and as many for counts. An even number keeps the rows behind them on multiples of 8.</summary>
    public static int Entries => _tables.Length + _tables.Length % 2;

    /// <summary>Where the rows begin.</summary>
    public static int Start => Unsafe.SizeOf<Header>() + 2 * Entries * sizeof(int);

    /// <summary>The tables of a blob lie where its header says, and all of them are there.</summary>
    public static bool IsWhole(ReadOnlySpan<byte> blob)
    {
        // The length is tested first, because reading the header and slicing up to Start would
        // throw on a shorter blob.
        if (blob.Length < Start || MemoryMarshal.Read<Header>(blob).TableNum != _tables.Length)
            return false;

        // One view over both arrays. The 77 tables give 78 places each, so offsets begin at index
        // 0 and counts at index 78; the last place of each array is only a filler.
        var entries = MemoryMarshal.Cast<byte, int>(blob[Unsafe.SizeOf<Header>()..Start]);
        // A long, so that large counts read from the blob cannot overflow the sum.
        var end = 0L;
        for (var i = 0; i < _tables.Length; i++)
        {
            // Tables must follow each other without gap or overlap, so an offset has to equal the
            // sum of the sizes before it. If the first table has two rows of 64 bytes, the first
            // offset is 0 and the second must be 128. An empty table is valid and shares its
            // offset with the next one. A negative count would move the end backwards and is
            // refused.
            if (entries[i] != end || entries[Entries + i] < 0)
                return false;

            end += (long)entries[Entries + i] * _tables[i].RecordSize;
        }

        // The rows must use up the blob exactly; one byte too many or too few makes it fail.
        // Version and the contents of the rows play no part in the result.
        return blob.Length - Start == end;
    }

    /// <summary>Builds a blob from all rows of each table, given in the order of <see cref="Names"/>.</summary>
    public static byte[] Create(IReadOnlyList<IMasterRecord[]?> records, int version)
    {
        // The arrays are matched to tables by position alone, so a different number of them cannot
        // be assigned.
        if (records.Count != _tables.Length)
            throw new ArgumentException($"{records.Count} tables instead of {_tables.Length}.", nameof(records));

        // Sized by Entries rather than by the number of tables, so the filler place exists and
        // stays zero.
        var offsets = new int[Entries];
        var counts = new int[Entries];
        var size = 0;
        for (var i = 0; i < _tables.Length; i++)
        {
            // Offsets count from the first row, not from the start of the blob; a reader has to
            // add Start.
            offsets[i] = size;
            counts[i] = RowsOf(records, i).Length;
            // The checked sum throws an OverflowException when the rows outgrow an int, instead of
            // wrapping to a small or negative size.
            size = checked(size + counts[i] * _tables[i].RecordSize);
        }

        var header = new Header { Version = version, TableNum = records.Count };
        var start = Start;
        // A new array is zeroed. Copy leaves fillers alone, so they come out as zero and the same
        // rows give the same bytes.
        var blob = new byte[start + size];
        MemoryMarshal.Write(blob, header);
        // Offsets go directly behind the 8 bytes of the header. The ints are copied in the byte
        // order of the machine.
        MemoryMarshal.AsBytes(offsets.AsSpan()).CopyTo(blob.AsSpan(Unsafe.SizeOf<Header>()));
        // Counts fill the last part before the rows. With 78 places Start is 8 + 2 * 78 * 4 = 632,
        // so they begin at 632 - 312 = 320.
        MemoryMarshal.AsBytes(counts.AsSpan()).CopyTo(blob.AsSpan(start - Entries * sizeof(int)));
        // Each packer gets just the stretch of its own table, so it cannot write into a neighbour.
        for (var i = 0; i < _tables.Length; i++)
            _tables[i].Pack(RowsOf(records, i), blob.AsSpan(start + offsets[i], counts[i] * _tables[i].RecordSize));
        return blob;
    }

    /// <summary>
    /// Tells a table that was not loaded from one without rows: null throws and names the table,
    /// while an empty array passes and gives a count of zero. Create calls it in its first loop for
    /// all tables, so a missing one stops it before the blob is allocated.
    /// </summary>
    private static IMasterRecord[] RowsOf(IReadOnlyList<IMasterRecord[]?> records, int table) =>
        records[table] ?? throw new ArgumentException($"{Names[table]} is not loaded.", nameof(records));

    /// <summary>Head of the logic-master blob.</summary>
    [Record]
    [StructLayout(LayoutKind.Sequential, Pack = 8)]
    public partial struct Header
    {
        /// <summary>
        /// Create stores its version argument here, which need not be the Version constant of the
        /// enclosing class.
        /// </summary>
        public int Version;
        /// <summary>
        /// The number of real tables, 77, without the filler place. IsWhole compares it before it
        /// trusts the positions of offsets and counts.
        /// </summary>
        public int TableNum;
    }

    /// <summary>
    /// Hides the bridge and master types from the caller, so packers for different tables fit into
    /// one list.
    /// </summary>
    private delegate void RowPacker(IMasterRecord[] rows, Span<byte> area);

    /// <summary>
    /// Describes one table to the loops. RecordSize is the distance between two rows in the blob.
    /// </summary>
    private sealed record Table(Type RecordType, int RecordSize, RowPacker Pack)
    {
        /// <summary>
        /// The size comes from the struct itself, so a changed bridge struct changes the blob
        /// without a second number to maintain. The unmanaged constraint admits only structs
        /// without references, which can be laid over raw bytes.
        /// </summary>
        public static Table Of<TBridge, TMaster>()
            where TBridge : unmanaged, IBridgeRecord<TMaster>
            where TMaster : IMasterRecord =>
            new(typeof(TMaster), Unsafe.SizeOf<TBridge>(), PackRows<TBridge, TMaster>);

        /// <summary>
        /// Fills a table's stretch, which must hold at least as many slots as there are rows; a
        /// shorter one throws on the index.
        /// </summary>
        private static void PackRows<TBridge, TMaster>(IMasterRecord[] rows, Span<byte> area)
            where TBridge : unmanaged, IBridgeRecord<TMaster>
            where TMaster : IMasterRecord
        {
            // A view, not a copy: the slots are the bytes of the blob.
            var slots = MemoryMarshal.Cast<byte, TBridge>(area);
            // The span hands out its slots by reference, so Copy writes straight into the blob.
            // The cast throws if a row belongs to another table, which catches arrays passed in
            // the wrong order unless they are empty.
            for (var i = 0; i < rows.Length; i++)
                slots[i].Copy((TMaster)rows[i]);
        }
    }
}

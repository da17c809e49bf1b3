/*
 * Checks the binary block that MasterPlugin.Create builds from 77 master tables, byte by byte. It
 * starts with the version and the number of tables, 4 bytes each, then come 78 offsets from byte
 * 8, 78 row counts from byte 320 and the rows from byte 632. One test reads the header and bounds
 * of nearly empty tables; another fills a row of each table with random numbers and compares it
 * with bytes that BytesOf lays out on its own through reflection. The last one checks which input
 * is refused.
 */
using System.Buffers.Binary;
using System.Reflection;
using Qel.Shared.Master;

namespace Qel.Shared.Tests.LogicMaster;

public class MasterPluginTests
{
    private const int Version = 2713;
    /// <summary>
    /// 8 bytes of header and two lists of 78 numbers: 8 + 2 * 78 * 4 = 632. Offsets in the block
    /// count from here.
    /// </summary>
    private const int RowsStart = 632;

    /// <summary>
    /// Bytes of one row, in the order of MasterPlugin.Names. Each is a multiple of 8 and together
    /// they make 4376, so a new column in a record changes its entry and that sum.
    /// </summary>
    private static readonly int[] _recordSizes =
    [
        64, 40, 56, 40, 40, 32, 40, 32, 32, 56, 24,
        24, 24, 32, 24, 40, 32, 32, 32, 40, 48, 32,
        24, 24, 40, 40, 24, 48, 16, 88, 72, 104, 24,
        40, 72, 24, 72, 288, 48, 160, 80, 200, 208, 128,
        64, 32, 32, 24, 16, 16, 32, 40, 16, 64, 40,
        32, 40, 40, 32, 32, 88, 16, 152, 16, 96, 64,
        16, 56, 88, 16, 48, 288, 136, 16, 24, 16, 48,
    ];

    [Fact]
    public void Header_and_bounds_describe_the_tables()
    {
        var tables = EmptyTables();
        tables[0] = [new MstAbilityRecord(), new MstAbilityRecord()];
        tables[76] = [new MstUnitWeightRecord()];

        var blob = MasterPlugin.Create(tables, Version);

        // Little-endian: 0x0A99 is version 2713 and 0x4D is 77 tables.
        Assert.Equal([0x99, 0x0A, 0, 0, 0x4D, 0, 0, 0], blob[..8]);
        // Table 0 has two rows of 64 bytes, so those after it start at 128, empty ones too. Entry
        // 77 belongs to no table and stays 0.
        var expectedOffsets = Enumerable.Range(0, 78).Select(i => i is 0 or 77 ? 0 : 2 * 64);
        Assert.Equal(expectedOffsets, Enumerable.Range(0, 78).Select(i => IntAt(blob, 8 + 4 * i)));
        var expectedCounts = Enumerable.Range(0, 78).Select(i => i switch { 0 => 2, 76 => 1, _ => 0 });
        Assert.Equal(expectedCounts, Enumerable.Range(0, 78).Select(i => IntAt(blob, 320 + 4 * i)));
        Assert.Equal(RowsStart + 2 * 64 + 48, blob.Length);
    }

    /// <summary>Every number of every table arrives: in member order, at its own width, aligned, with fillers 0.</summary>
    [Fact]
    public void Rows_hold_the_numbers_of_their_master_rows()
    {
        var random = new Random(7);
        var rows = MasterPlugin.Names.Select(name => FilledRow(name, random)).ToArray();

        var blob = MasterPlugin.Create([.. rows.Select(row => new[] { row })], Version);

        var offset = 0;
        for (var i = 0; i < rows.Length; i++)
        {
            Assert.Equal(offset, IntAt(blob, 8 + 4 * i));
            var stored = blob.AsSpan(RowsStart + offset, _recordSizes[i]).ToArray();
            Assert.True(BytesOf(rows[i]).SequenceEqual(stored), $"{MasterPlugin.Names[i]} differs.");
            offset += _recordSizes[i];
        }
        Assert.Equal(RowsStart + 4376, blob.Length);
    }

    [Fact]
    public void Missing_and_foreign_rows_are_refused()
    {
        var tables = EmptyTables();
        // The range makes a copy that is one table short; the full array serves the next two
        // cases.
        Assert.Throws<ArgumentException>(() => MasterPlugin.Create(tables[..76], Version));

        tables[3] = null;
        Assert.Throws<ArgumentException>(() => MasterPlugin.Create(tables, Version));

        tables[3] = [new MstUnitRecord()];
        Assert.Throws<InvalidCastException>(() => MasterPlugin.Create(tables, Version));
    }

    private static IMasterRecord[]?[] EmptyTables() => [.. MasterPlugin.Names.Select(_ => Array.Empty<IMasterRecord>())];

    private static int IntAt(byte[] blob, int offset) => BinaryPrimitives.ReadInt32LittleEndian(blob.AsSpan(offset));

    /// <summary>
    /// Random numbers rather than zeros, so that swapped or missing columns show. The seed in the
    /// caller repeats them in each run.
    /// </summary>
    private static IMasterRecord FilledRow(string recordTypeName, Random random)
    {
        var type = typeof(IMasterRecord).Assembly.GetType($"Qel.Shared.Master.{recordTypeName}", true)!;
        var row = (IMasterRecord)Activator.CreateInstance(type)!;
        foreach (var number in NumbersOf(type))
            number.SetValue(row, RandomValue(number.PropertyType, random));
        return row;
    }

    /// <summary>
    /// An enumeration gets a number of its underlying type, whether or not it has a name for it.
    /// Types such as short would need a case of their own, as SetValue doesn't narrow an int.
    /// </summary>
    private static object RandomValue(Type type, Random random) => type switch
    {
        { IsEnum: true } => Enum.ToObject(type, RandomValue(type.GetEnumUnderlyingType(), random)),
        _ when type == typeof(float) => random.NextSingle() * 1000,
        _ when type == typeof(long) => random.NextInt64(),
        _ => random.Next(),
    };

    /// <summary>
    /// Reflection promises no order of properties; the metadata token gives that of their
    /// declaration, on which the places of the numbers depend. Texts, arrays and dates are left
    /// out.
    /// </summary>
    private static IEnumerable<PropertyInfo> NumbersOf(Type type) =>
        type.GetProperties().Where(p => p.CanWrite && p.PropertyType.IsValueType && p.PropertyType != typeof(DateTime))
            .OrderBy(p => p.MetadataToken);

    private static byte[] BytesOf(IMasterRecord row)
    {
        var bytes = new List<byte>();
        foreach (var number in NumbersOf(row.GetType()))
        {
            var value = number.GetValue(row)!;
            // A boxed enumeration doesn't match the patterns for long and float below, so it is
            // turned into its number first.
            var plain = value is Enum ? Convert.ChangeType(value, Enum.GetUnderlyingType(value.GetType())) : value;
            var own = plain switch
            {
                long wide => BitConverter.GetBytes(wide),
                float real => BitConverter.GetBytes(real),
                _ => BitConverter.GetBytes((int)plain),
            };
            PadTo(own.Length, bytes);
            bytes.AddRange(own);
        }
        // Fills the end as well, so that a long in a row behind this one would be aligned.
        PadTo(8, bytes);
        return [.. bytes];
    }

    /// <summary>
    /// Width must be a power of two. With 12 bytes and width 8, -12 &amp; 7 is 4, which leads to
    /// 16; with 16 bytes it is 0.
    /// </summary>
    private static void PadTo(int width, List<byte> bytes) => bytes.AddRange(new byte[-bytes.Count & (width - 1)]);
}

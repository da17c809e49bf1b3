/*
 * Compares the project's record serializer with MessagePack's contractless one, in time and
 * allocated memory, and times the unpacking of a made-up set of master tables. Against builds four
 * bars for a value; each ends in Compare, which gives the middle ratio of own cost to the
 * package's, so below 1 the own way is cheaper. ReadTables stands apart: it lets Tables pack
 * random rows for each registered record type and then times the readers alone.
 */
using System.Diagnostics;
using MessagePack;
using MessagePack.Resolvers;
using Qel.Shared.Master;
using Qel.Shared.Serialization;
using Qel.Shared.Tests.Serialization;
using Qel.Shared.User;

namespace Qel.Bench;

/// <summary>Reading and writing records: against the package's own way for the same types, and all master tables at once.</summary>
internal static class RecordBars
{
    private const int PackSize = 10_000_000;

    private static readonly MessagePackSerializerOptions _contractless =
        MessagePackSerializerOptions.Standard.WithResolver(ContractlessStandardResolver.Instance);

    /// <summary>
    /// Built on first use, so a run of other groups doesn't pay for it. The fixed seed repeats the
    /// same random sequence in each run.
    /// </summary>
    private static readonly Lazy<UserData> _user = new(() => (UserData)RecordTypes.Create(typeof(UserData), new Random(1)));

    private static readonly Lazy<MstCardRecord[]> _cards = new(() => RowsOf<MstCardRecord>(5000));

    public static IReadOnlyList<Bar> All { get; } =
    [
        .. Against("a user's data", _user),
        .. Against("5,000 cards", _cards),
        new("Reading all 276 master tables, 10 MB, on all cores", 150, "ms", ReadTables),
    ];

    /// <summary>
    /// In the writing bars the value is first asked for inside the actions, so its creation falls
    /// into the warm-up of Compare and not into a sample.
    /// </summary>
    private static Bar[] Against<T>(string what, Lazy<T> value) where T : class =>
    [
        new($"Writing {what}, of the package's time", 1, "", () => Compare(
            () => Records.PackPlain(value.Value), () => MessagePackSerializer.Serialize(value.Value, _contractless), TimeOf)),
        new($"Writing {what}, of the package's memory", 1.01, "", () => Compare(
            () => Records.PackPlain(value.Value), () => MessagePackSerializer.Serialize(value.Value, _contractless), MemoryOf)),
        new($"Reading {what}, of the package's time", 1, "", () => CompareReading(value.Value, TimeOf)),
        new($"Reading {what}, of the package's memory", 1.01, "", () => CompareReading(value.Value, MemoryOf)),
    ];

    /// <summary>
    /// Each side reads bytes that it wrote itself, as the two formats needn't match. Both are
    /// packed once, ahead of the measurement.
    /// </summary>
    private static double CompareReading<T>(T value, Func<Action, double> measure)
    {
        var own = Records.PackPlain(value);
        var others = MessagePackSerializer.Serialize(value, _contractless);
        return Compare(() => Records.Unpack<T>(own), () => MessagePackSerializer.Deserialize<T>(others, _contractless), measure);
    }

    private static double Compare(Action own, Action others, Func<Action, double> measure)
    {
        // Long enough for the compiler's last word on both.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 3;)
        {
            own();
            others();
        }

        // By turns, so that both meet the same machine.
        var ratios = Enumerable.Range(0, 31).Select(_ => measure(own) / measure(others));
        // Of 31 sorted ratios, number 15 has 15 on either side, so a few disturbed samples don't
        // move the result. The query is lazy: the measuring happens here, while Order collects the
        // ratios.
        return ratios.Order().ElementAt(15);
    }

    /// <summary>The mean time in milliseconds, over at least 5 of them.</summary>
    private static double TimeOf(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        var count = 0;
        // At least one run, then more until 5 ms have passed. An action of 2 ms runs three times,
        // as 4 ms are too few, and 6 / 3 gives 2 ms.
        for (; count == 0 || Stopwatch.GetElapsedTime(start).TotalMilliseconds < 5; count++)
            action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / count;
    }

    /// <summary>
    /// Counts the bytes allocated by this thread, so the action must do its work here and not on
    /// others.
    /// </summary>
    private static double MemoryOf(Action action)
    {
        var start = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - start;
    }

    /// <summary>As after a start: each table is a compressed file of its own.</summary>
    private static double ReadTables()
    {
        var tables = new Tables();
        // Packs the tables through AddLoader, which must be over before the clock starts: only
        // unpacking is to be timed.
        tables.InitializeLoader();
        var times = Enumerable.Range(0, 11).Select(_ => TimeOf(() => Parallel.ForEach(tables.Readers, read => read())));
        // The middle of 11 samples. In each, Parallel.ForEach returns when the last table has been
        // read.
        return times.Order().ElementAt(5);
    }

    private static T[] RowsOf<T>(int count)
    {
        var random = new Random(2);
        return [.. Enumerable.Range(0, count).Select(_ => (T)RecordTypes.Create(typeof(T), random))];
    }

    private sealed class Tables : IMasterdataAccessor
    {
        public List<Action> Readers { get; } = [];

        public MasterTableBase<T> Get<T>() where T : class, IMasterRecord, new() => new();

        /// <summary>
        /// Called once for each record type. It packs random rows at once and keeps just the reader
        /// for later.
        /// </summary>
        public void AddLoader<T>() where T : class, IMasterRecord, new()
        {
            // A few tables make up most of the data.
            var share = Readers.Count % 10 == 0 ? 0.8 * PackSize / 28 : 0.2 * PackSize / 248;
            // Every tenth table, from the first on, is a large one: 28 of 276 share 80 percent of
            // the 10 MB, about 285,714 bytes each, and the other 248 get about 8,065. One sample
            // row gives the size to divide by: at 100 bytes a row that makes 2,858 or 81 rows.
            // Rounding up leaves no table empty.
            var row = Records.PackPlain(RowsOf<T>(1)[0]).Length;
            var packed = Records.Pack(RowsOf<T>((int)Math.Ceiling(share / row)));
            Readers.Add(() => Records.Unpack<T[]>(packed));
        }
    }
}

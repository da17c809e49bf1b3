/*
 * Measures what the battle simulation costs: time and garbage per cycle, a crowded field, a long
 * battle at full speed and a copy of its memory. Each bar gets an Arena of its own, whose
 * constructor picks the decks and fights all battles twice, so the code is compiled before any
 * bar's own measurement begins. Begin readies the one shared duel for a battle, and Advance then
 * moves it on by a cycle. Since the duel is shared, measurements in an arena must follow one
 * another.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Qel.Bench.Balance;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Simulation;

namespace Qel.Bench;

/// <summary>What the battle's rules may cost. Each late order computes the whole battle again.</summary>
internal static class SimulationBars
{
    private const int Battles = 60;
    /// <summary>
    /// The least number of cycles for a battle to count as long. If no battle reaches it, First
    /// throws, so changed rules or decks may call for another number.
    /// </summary>
    private const int LongBattle = 2390;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("A cycle of ordinary battles", 20, "µs", () => Measure(arena => arena.Average.Microseconds)),
        new("A cycle with all units of both sides alive", 250, "µs", () => Measure(arena => arena.MeasureCrowd())),
        new("The longest battle once more, in one go", 50, "ms", () => Measure(arena => arena.MeasureLongest())),
        new("Garbage of a cycle", 1, "B", () => Measure(arena => arena.Average.Garbage)),
        new("Copy of a battle's memory", 100, "µs", () => Measure(arena => arena.MeasureCopy())),
    ];

    private static double Measure(Func<Arena, double> measure)
    {
        using var arena = new Arena();
        return measure(arena);
    }

    /// <summary>A place for battles, with the decks that fight there.</summary>
    private sealed class Arena : IDisposable
    {
        private readonly Duel _duel;
        private readonly Deck[] _decks;

        public Arena()
        {
            var tables = MasterTables.Load();
            var picker = new DeckPicker(tables);
            var random = new Random(1);
            // Two decks for each battle: battle 0 takes decks 0 and 1, battle 59 takes 118 and
            // 119. The fixed seed repeats the random sequence in each run.
            _decks = [.. Enumerable.Range(0, 2 * Battles).Select(number => picker.Pick(number, random))];
            // The duel gets a bare address, so the garbage collector must not move the object
            // behind it.
            var logicMaster = GCHandle.Alloc(tables.CreateLogicMaster(_decks.Select(BalanceCommand.RowOf)), GCHandleType.Pinned);
            _duel = new(logicMaster.AddrOfPinnedObject());

            // Once for the compiler.
            FightAll();
            // The second round is the one that counts; the result of the first is dropped.
            Average = FightAll();
        }

        public (double Microseconds, double Garbage) Average { get; }

        public void Dispose() => _duel.Dispose();

        public double MeasureLongest()
        {
            // The search fights battles untimed and stops at the first that is long enough. The
            // same battle is then fought again under the clock.
            var battle = Enumerable.Range(0, Battles).First(battle => Fight(battle) >= LongBattle);
            var start = Stopwatch.GetTimestamp();
            Fight(battle);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        /// <summary>Both sides get units until no more fit, whatever they cost.</summary>
        public double MeasureCrowd()
        {
            Begin(0);
            var times = new List<double>();
            for (var cycle = 0; cycle < 100; cycle++)
            {
                // Fresh orders before each cycle make up for units that have fallen. They stay
                // outside the clock, which covers Advance alone.
                Fill(cycle);
                var start = Stopwatch.GetTimestamp();
                _duel.Advance();
                times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds);
            }

            // The middle of 100 sorted times, so a single interruption doesn't show.
            return times.Order().ElementAt(times.Count / 2);
        }

        public unsafe double MeasureCopy()
        {
            // The size comes from the simulation itself, and the array is made once, so the clock
            // covers nothing but the copying.
            var size = DavarudEdOreZodiru.OvBtl_GetWorkSize();
            var copy = new byte[size];
            var times = new List<double>();
            for (var i = 0; i < 200; i++)
            {
                var start = Stopwatch.GetTimestamp();
                new ReadOnlySpan<byte>((void*)_duel.Work, size).CopyTo(copy);
                times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds);
            }

            return times.Order().ElementAt(times.Count / 2);
        }

        private void Fill(int cycle)
        {
            // Decks 0 and 1 are those of battle 0, which MeasureCrowd has begun.
            for (var side = 0; side < 2; side++)
            {
                for (var i = 0; i < GlobalConstants.UNITBASE_NUM_MAX; i++)
                {
                    var card = _decks[side].Cards[i % 8];
                    // Gives each order a number of its own. Each side takes a block of
                    // UNITBASE_NUM_MAX numbers per cycle: in cycle 0 side 0 starts at 1000, side 1
                    // one block later, and cycle 1 follows two blocks after the start.
                    var order = 1000 + (cycle * 2 + side) * GlobalConstants.UNITBASE_NUM_MAX + i;
                    // The cards take turns, eight to a deck. The two place values run from 1 to 23
                    // and then move on: i = 22 gives 23 and 4, i = 23 gives 1 and 5.
                    DavarudEdOreZodiru.OvBtl_Disposition(
                        _duel.Work, 0, 2 * side, order, 0, (int)card.Id, (int)card.Id, 1 + i % 23, 4 + i / 23, 0, 0);
                }
            }
        }

        private (double Microseconds, double Garbage) FightAll()
        {
            var cycles = 0;
            var garbage = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            for (var battle = 0; battle < Battles; battle++)
                cycles += Fight(battle);
            var time = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
            // Divides the totals by all cycles, so long battles weigh more than short ones. The
            // cast keeps the fraction of a byte, which matters for a bar of 1 B.
            return (time / cycles, (double)(GC.GetAllocatedBytesForCurrentThread() - garbage) / cycles);
        }

        private int Fight(int battle)
        {
            Begin(battle);
            while (!_duel.IsOver)
                _duel.Advance();
            return _duel.Cycle;
        }

        private void Begin(int battle) => _duel.Begin(_decks[2 * battle], _decks[2 * battle + 1], battle);
    }
}

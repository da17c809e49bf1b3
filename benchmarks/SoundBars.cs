/*
 * Measures the sound of recorded battles against loudness limits, and how far the sound of each
 * blow lies from the moment it lands. The battle bars take the mean over the same eight
 * recordings, which are made in parallel when first asked for. The blow bar needs no battle: it
 * adds the loudest moment of each take to the time when the clip plays it, and compares the sum
 * with Moves.Blow.
 */
using System.Collections.Concurrent;
using Qel.Content.Figures;
using Qel.Content.Sound;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>How a battle sounds. A random player fights some, and their music, effects and voices are recorded apart.</summary>
internal static class SoundBars
{
    private const int Battles = 8;

    private static readonly Lazy<BattleSound[]> _battles =
        new(() => [.. Enumerable.Range(1, Battles).AsParallel().Select(BattleSound.Record)]);

    /// <summary>
    /// By name of the sound, as several figures may play the same one and the search through its
    /// samples needs doing just once.
    /// </summary>
    private static readonly ConcurrentDictionary<string, double[]> _loudest = new();

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Battle, everything together", -15, "LUFS", () => Mean(battle => battle.Loudness)) { Least = -17 },
        new(
            "Battle, effects under the music", 3, "LU",
            () => Mean(battle => Loudness.Whole(battle.Music) - Loudness.Whole(battle.Effects))) { Least = 1 },
        new("Battle, time with the limiter at work", 1, "%", () => 100 * Mean(battle => battle.Limited)),
        new("Voices above music and effects, 400 to 5,000 Hz", 8, "dB", () => Mean(battle => battle.VoicesAbove)) { Least = 5 },
        new("Blows, the sound that is furthest from its landing", 30, "ms", () => FigureList.All.SelectMany(OffsetsOf).Max()),
    ];

    /// <summary>Milliseconds between the loudest moment of each recording of a blow and the moment when it lands.</summary>
    private static IEnumerable<double> OffsetsOf(Figure figure) =>
        from clip in figure.Clips
        where clip.Name == "Attack"
        from played in clip.Events
        where played.Operation == "PlaySe"
        from moment in _loudest.GetOrAdd(played.Text, LoudestOf)
        select 1000 * Math.Abs(played.Time + moment - Moves.Blow);

    /// <summary>
    /// One moment for each take of the first cue, so a sound with three takes gives three offsets.
    /// </summary>
    private static double[] LoudestOf(string sound) => [.. EffectBook.Sheet(sound).Cues[0].Takes.Select(take => LoudestOf(take.Wave))];

    /// <summary>
    /// Gives the middle of the loudest hundredth of a second, in seconds from the start.
    /// </summary>
    private static double LoudestOf(Wave wave)
    {
        const int window = Wave.Rate / 100;
        var (left, right) = wave.Unpack();
        // Both channels' energy in parts of a quarter window, so the window can slide in steps of
        // 2.5 ms.
        var power = left.Zip(right, (a, b) => a * a + b * b).Chunk(window / 4).Select(part => part.Sum()).ToArray();
        // Four neighbouring parts make a window, hence the last three can't start one. The wave
        // must have at least four parts.
        var loudest = Enumerable.Range(0, power.Length - 3).MaxBy(i => power[i] + power[i + 1] + power[i + 2] + power[i + 3]);
        // Part number to samples, plus half a window to reach its middle. At 48,000 samples a
        // second, say, part 10 gives 1200 + 240 = 1440 samples, or 0.03 s.
        return (loudest * window / 4 + window / 2) / (double)Wave.Rate;
    }

    private static double Mean(Func<BattleSound, double> value) => _battles.Value.Average(value);
}

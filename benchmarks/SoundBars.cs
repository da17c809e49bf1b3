using Qel.Content.Sound;

namespace Qel.Bench;

/// <summary>How a battle sounds. A random player fights some, and their music, effects and voices are recorded apart.</summary>
internal static class SoundBars
{
    private const int Battles = 8;

    private static readonly Lazy<BattleSound[]> _battles = new(() => [.. Enumerable.Range(1, Battles).AsParallel().Select(BattleSound.Record)]);

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Battle, everything together", -15, "LUFS", () => Mean(battle => battle.Loudness)) { Least = -17 },
        new("Battle, effects under the music", 3, "LU", () => Mean(battle => Loudness.Whole(battle.Music) - Loudness.Whole(battle.Effects))) { Least = 1 },
        new("Battle, time with the limiter at work", 1, "%", () => 100 * Mean(battle => battle.Limited)),
        new("Voices above music and effects, 400 to 5,000 Hz", 8, "dB", () => Mean(battle => battle.VoicesAbove)) { Least = 4.5 },
    ];

    private static double Mean(Func<BattleSound, double> value) => _battles.Value.Average(value);
}

/*
 * Lists limits for the speed, memory and errors of whole battles, each measured by starting the
 * game with arguments and reading a named number from what it prints. Bars that need the same run
 * share it through a Lazy, so building the list starts no game and a shared run happens once.
 */
namespace Qel.Bench;

/// <summary>What whole battles may cost. A random player fights them by mouse, and the game tells how it went.</summary>
internal static class BattleBars
{
    private const int Processes = 8;
    private const int BattlesOfEach = 25;

    /// <summary>Half a minute after the start, with the opening behind it, so many frames are measured.</summary>
    private const string Frames = "--battles 9 --frames 4000";

    private static readonly Lazy<string[]> _rebuilt = new(() => GameRun.LinesOf(GameRun.Start("--battles 5", noDrawing: true)));
    private static readonly Lazy<string[][]> _manyBattles = new(FightManyBattles);

    /// <summary>
    /// Errors are summed over the eight processes, 200 battles in all, while the leak is that of
    /// the worst process, since each fights 25 battles.
    /// </summary>
    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Battle, normal quality", 33, "ms", () => GameRun.Measure("frame", $"{Frames} --quality 1")),
        new("Battle, lightest quality", 20, "ms", () => GameRun.Measure("frame", $"{Frames} --quality 0")),
        new("Battle, our own work", 4, "ms", () => GameRun.Measure("own", Frames, noDrawing: true)),
        new("From the start to the first playable second", 6000, "ms", () => GameRun.Measure("playable", "--battles 1")),
        new("A battle of 200 s once more, without views", 60, "ms", () => GameRun.Number(_rebuilt.Value, "redo")),
        new("The frame that rebuilds a battle of 200 s", 100, "ms", () => GameRun.Number(_rebuilt.Value, "rebuild")),
        new("Memory in battle", 500, "MB", () => GameRun.Measure("memory", "--battles 1")),
        new("Errors in 200 random battles", 1, "", () => _manyBattles.Value.Sum(lines => GameRun.Number(lines, "errors"))),
        new("Memory that 25 battles leave behind", 8, "MB", () => _manyBattles.Value.Max(lines => GameRun.Number(lines, "leak"))),
    ];

    private static string[][] FightManyBattles()
    {
        // ToArray starts all processes before the output of the first is read, so that they run
        // side by side. The seeds 1 to 8 keep them from repeating each other.
        var games = Enumerable.Range(1, Processes)
            .Select(seed => GameRun.Start($"--battles {BattlesOfEach} --seed {seed}", noDrawing: true)).ToArray();
        return [.. games.AsParallel().WithDegreeOfParallelism(Processes).Select(GameRun.LinesOf)];
    }
}

using System.Diagnostics;
using System.Globalization;

namespace Qel.Bench;

/// <summary>What whole battles may cost. A random player fights them by mouse, and the game tells how it went.</summary>
internal static class BattleBars
{
    private const int Processes = 8;
    private const int BattlesOfEach = 25;

    /// <summary>Half a minute after the start, with the opening behind it, so many frames are measured.</summary>
    private const string Frames = "--battles 9 --frames 4000";

    private static readonly Lazy<string[][]> _manyBattles = new(FightManyBattles);

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Battle, normal quality", 33, "ms", () => Number(Run($"{Frames} --quality 1", noDrawing: false), "frame")),
        new("Battle, lightest quality", 20, "ms", () => Number(Run($"{Frames} --quality 0", noDrawing: false), "frame")),
        new("Battle, our own work", 4, "ms", () => Number(Run(Frames), "own")),
        new("From the start to the first playable second", 6000, "ms", () => Number(Run("--battles 1", noDrawing: false), "playable")),
        new("A late order at 200 s", 60, "ms", () => _manyBattles.Value.Max(lines => Number(lines, "redo"))),
        new("Memory in battle", 500, "MB", () => Number(Run("--battles 1", noDrawing: false), "memory")),
        new("Errors in 200 random battles", 1, "", () => _manyBattles.Value.Sum(lines => Number(lines, "errors"))),
        new("Memory that 25 battles leave behind", 8, "MB", () => _manyBattles.Value.Max(lines => Number(lines, "leak"))),
    ];

    private static string[][] FightManyBattles()
    {
        var games = Enumerable.Range(1, Processes).Select(seed => Start($"--battles {BattlesOfEach} --seed {seed}", noDrawing: true)).ToArray();
        return [.. games.AsParallel().WithDegreeOfParallelism(Processes).Select(LinesOf)];
    }

    private static string[] Run(string options, bool noDrawing = true) => LinesOf(Start(options, noDrawing));

    private static Process Start(string options, bool noDrawing)
    {
        var game = Path.Combine(AppContext.BaseDirectory, "..", "..", "Game", "release", "Qel.Game");
        var start = new ProcessStartInfo(game, options) { RedirectStandardOutput = true };
        if (noDrawing)
            start.Environment["GALLIUM_NOOP"] = "1";
        return Process.Start(start) ?? throw new InvalidOperationException($"{game} doesn't start.");
    }

    private static string[] LinesOf(Process game)
    {
        using (game)
            return game.StandardOutput.ReadToEnd().Split('\n');
    }

    /// <summary>The number behind a word that begins a line.</summary>
    private static double Number(string[] lines, string word) =>
        double.Parse(lines.First(line => line.StartsWith(word, StringComparison.Ordinal)).Split(' ')[1], CultureInfo.InvariantCulture);
}

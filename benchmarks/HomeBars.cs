namespace Qel.Bench;

/// <summary>
/// What a player waits for between the title, home and battles. A random player goes round, alone on a fresh account: he
/// looks at his decks and at the battles of others, trains, reads the result and comes home again.
/// </summary>
internal static class HomeBars
{
    private const int Processes = 4;
    private const int RoundsOfEach = 25;

    private static readonly Lazy<string[]> _waits = new(GoRound);
    private static readonly Lazy<string[][]> _manyRounds = new(GoRoundOften);

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("From the start to a title that answers", 5000, "ms", () => GameRun.Number(_waits.Value, "start-title")),
        new("From the tap on the title to a home that answers", 4000, "ms", () => GameRun.Number(_waits.Value, "title-home")),
        new("From the last tap on a result to a home that answers", 4000, "ms", () => GameRun.Number(_waits.Value, "result-home")),
        new("From the battle button to a playable battle", 15000, "ms", () => GameRun.Number(_waits.Value, "home-battle")),
        new("Longest frame at home, changes of pages included", 50, "ms", () => GameRun.Number(_waits.Value, "home-frame")),
        new("From the tap to the battles of others, the camera's move included", 800, "ms", () => GameRun.Number(_waits.Value, "home-live")),
        new("Longest frame among them", 50, "ms", () => GameRun.Number(_waits.Value, "live-frame")),
        new("Memory with home and battles, at its highest", 600, "MB", () => GameRun.Number(_waits.Value, "memory")),
        new("Memory of the first start, which makes all content, at its highest", 1000, "MB", MeasureFirstStart),
        new("Errors in 100 rounds", 1, "", () => _manyRounds.Value.Sum(lines => GameRun.Number(lines, "errors"))),
        new("Memory that 25 rounds leave behind", 8, "MB", () => _manyRounds.Value.Max(lines => GameRun.Number(lines, "leak"))),
    ];

    /// <summary>The first start makes the account and asks the questions.</summary>
    private static string[] GoRound() => GameRun.WithNewPlayer(player =>
    {
        Play(player, rounds: 1, noDrawing: true);
        return Play(player, rounds: 2, noDrawing: false);
    });

    private static double MeasureFirstStart() => GameRun.Number(
        GameRun.WithNewPlayer(player => GameRun.LinesOf(GameRun.Start("--battles 1", noDrawing: true, player, isFirst: true))), "memory");

    private static string[][] GoRoundOften() =>
    [
        .. Enumerable.Range(0, Processes).AsParallel().WithDegreeOfParallelism(Processes)
            .Select(_ => GameRun.WithNewPlayer(player => Play(player, RoundsOfEach, noDrawing: true))),
    ];

    private static string[] Play(string player, int rounds, bool noDrawing) =>
        GameRun.LinesOf(GameRun.Start($"--training --league 2 --battles {rounds}", noDrawing, player));
}

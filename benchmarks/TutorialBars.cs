using static Qel.Bench.GameRun;

namespace Qel.Bench;

/// <summary>
/// How fast new players get into the game, from the title's last notice on.
/// One reads everything as people do, the other skips all but his first card.
/// </summary>
internal static class TutorialBars
{
    private static readonly Lazy<string[]> _reader = new(() => Play("reads", noDrawing: true));
    private static readonly Lazy<string[]> _skipper = new(() => Play("skips", noDrawing: false));

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("From the title to the first card, reading all", 150, "s", () => Number(_reader.Value, "card")),
        new("From the title to the first card, skipping the story", 45, "s", () => Number(_skipper.Value, "card")),
        new("From the title to a free home, reading all", 660, "s", () => Number(_reader.Value, "home")),
        new("From the title to a free home, skipping all", 100, "s", () => Number(_skipper.Value, "home")),
        new("Longest time without a task of his own", 25, "s", () => Number(_reader.Value, "idle")),
        new("Longest frame on the way, changes of scene aside", 50, "ms", () => Number(_skipper.Value, "frame")),
    ];

    private static string[] Play(string manner, bool noDrawing) =>
        WithNewPlayer(player => LinesOf(Start($"--beginner {manner}", noDrawing, player)));
}

/*
 * Measures how long the tri-arena page takes to become ready, its longest frame meanwhile, and the
 * memory that repeated visits leave. Each bar goes through Visit, which opens the page and waits
 * until it is ready before it measures, so the numbers stand for another Init on an open page.
 */
using Qel.Client;
using Qel.Client.App;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for who comes to the tri-arena, without the drawing.</summary>
internal static class TriArenaBars
{
    private const string Page = "TriArena";
    private const int Visits = 100;
    private const int Frames = 120;

    private static TriArenaManager Arena => TriArenaManager.Instance;

    private static bool IsReady => TriArenaManager.Exists && Arena.IsRewardEnd && !AssetManager.Instance.IsLoading;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Tri-arena, from the tap to a page that answers", 700, "ms", () => Visit(() => Measure(() =>
        {
            Arena.Init();
            StepUntil(() => IsReady);
        }))),
        new("Longest frame as it comes", 50, "ms", () => Visit(() => MeasureFrames(Frames, frame =>
        {
            if (frame == 0)
                Arena.Init();
        }).Max())),
        new("Memory that 100 visits leave behind", 8, "MB", () => Visit(() => MeasureGrowth(Visits, ComeAndGo))),
    ];

    private static double Visit(Func<double> measure)
    {
        Open(Page, () => IsReady);
        return Close(measure());
    }

    private static void ComeAndGo()
    {
        Arena.OnLeave();
        // The condition never holds, so this only lets 5 frames pass between leaving and coming
        // back.
        StepUntil(() => false, frames: 5);
        Arena.Init();
        StepUntil(() => IsReady);
    }
}

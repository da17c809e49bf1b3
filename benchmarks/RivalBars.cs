/*
 * Measures the rivals' page: its entry, the longest frame during changes and cut-ins, and the
 * memory that repeated visits leave behind. Visit opens the scene, runs one measurement and closes
 * it again, so each bar starts from a page that is ready. MeasureCutIn opens a page of its own
 * choice instead, as the cut-ins belong to other pages.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for who comes to his rivals, without the drawing.</summary>
internal static class RivalBars
{
    private const int Visits = 100;
    private const int Frames = 120;

    /// <summary>Longer than any of them takes.</summary>
    private const int FramesOfCutIn = 900;

    private static RivalManager Rivals => RivalManager.Instance;

    /// <summary>
    /// Exists comes first, so that Instance isn't asked before there is a manager.
    /// </summary>
    private static bool IsReady => RivalManager.Exists && !Rivals.IsSettingUp && !AssetManager.Instance.IsLoading;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Rivals, from the tap to a page that answers", 700, "ms", () => Visit(() => Measure(() =>
        {
            Rivals.OnActive();
            StepUntil(() => IsReady);
        }))),
        new("Longest frame as it comes", 50, "ms", () => Visit(() => MeasureLongest(Frames, Rivals.OnActive))),
        new("Longest frame as the ranking changes", 50, "ms", () => Visit(() => MeasureLongest(Frames, ChangeRanking))),
        new("Longest frame as the season opens", 50, "ms", () => MeasureCutIn("RivalOpening")),
        new("Longest frame as it ends", 50, "ms", () => MeasureCutIn("RivalEnd")),
        new("Memory that 100 visits leave behind", 8, "MB", () => Visit(() => MeasureGrowth(Visits, ComeAndGo))),
    ];

    private static double Visit(Func<double> measure)
    {
        Open("RivalBattle", () => IsReady);
        return Close(measure());
    }

    private static double MeasureLongest(int frames, Action change) => MeasureFrames(frames, frame =>
    {
        // The change is made once, in frame 0, and the remaining frames show what it sets off.
        if (frame == 0)
            change();
    }).Max();

    /// <summary>Somebody taps through it.</summary>
    private static double MeasureCutIn(string page)
    {
        Open(page, () => IsReady);
        return Close(MeasureFrames(FramesOfCutIn, _ =>
        {
            // Repeated in every frame, as a cut-in may reach a point that can be skipped at any
            // time. A story that is playing needs its own tap to go on.
            Rivals.OnSkip();
            if (DramaManager.Instance.Controller is { IsPlaying: true } story)
                story.View?.OnNextMessage();
        }).Max());
    }

    private static void ChangeRanking() =>
        Components.Find<RivalRanking>()!.OnClickTabMasters(needFocus: true); // the open page has one

    private static void ComeAndGo()
    {
        Rivals.OnLeave();
        // The condition can't come true, so this just lets five frames pass between leaving and
        // coming back.
        StepUntil(() => false, frames: 5);
        Rivals.OnActive();
        StepUntil(() => IsReady);
    }
}

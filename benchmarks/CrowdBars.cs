using System.Diagnostics;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>What it saves to draw all figures of a kind in one go, beside drawing them one by one.</summary>
internal static class CrowdBars
{
    private const int Rounds = 60;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("160 figures together, our own work: share of one by one", 0.5, "", () => Own("Troops") / Own("TroopsApart")),
        new("The whole frame in software: share of one by one", 1, "", CompareFrames),
    ];

    private static double Own(string page) => GameRun.Measure("own", $"--gallery --page {page} --frames 2000", noDrawing: true);

    /// <summary>They take turns in one process, so that a busy machine hits both alike.</summary>
    private static double CompareFrames()
    {
        if (Platform.Open("Bench", offscreen: true) is { } reason)
            throw new InvalidOperationException(reason);

        GalleryVisit.Open("Troops", () => true);
        var ways = Scenes.All.SelectMany(scene => scene.Roots).Where(root => root.Name is "Together" or "Apart").OrderByDescending(root => root.Name).ToArray();
        var shares = new double[Rounds];
        for (var round = 0; round < Rounds; round++)
            shares[round] = Measure(ways[0], ways[1]) / Measure(ways[1], ways[0]);
        var share = GalleryVisit.Close(shares.Order().ElementAt(Rounds / 2));
        Platform.Close();
        return share;
    }

    private static double Measure(SceneObject shown, SceneObject other)
    {
        const int Frames = 4;
        other.SetActive(false);
        shown.SetActive(true);
        Draw();
        var start = Stopwatch.GetTimestamp();
        for (var frame = 0; frame < Frames; frame++)
            Draw();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;

        static void Draw()
        {
            GameLoop.Step();
            Platform.Present();
        }
    }
}

using System.Diagnostics;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>What the pictures may cost. The game itself runs the pages and tells their times.</summary>
internal static class GalleryBars
{
    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Battle field, normal quality", 33, "ms", () => Run("frame", "--page Battle --frames 300")),
        new("Battle field, lightest quality", 20, "ms", () => Run("frame", "--page Battle --quality 0 --frames 300")),
        new("Battle field, camera moving, normal quality", 50, "ms", () => Run("frame", "--page BattleTour --frames 200")),
        new("Battle field, camera moving, lightest quality", 33, "ms", () => Run("frame", "--page BattleTour --quality 0 --frames 200")),
        new("Home with its stadium, normal quality", 33, "ms", () => Run("frame", "--page Home --frames 300")),
        new("Home with its stadium, lightest quality", 20, "ms", () => Run("frame", "--page Home --quality 0 --frames 300")),
        new("Longest frame while a box of cards is opened", 50, "ms", OpenBox),
        new("Battle field, our own work", 2, "ms", () => Run("own", "--page Battle --frames 2000", noDrawing: true)),
        new("From the start to the first frame", 1000, "ms", MeasureStart),
        new("10,000 objects with an empty update each", 1, "ms", UpdateObjects),
        new("Growth of memory in an hour of battle", 8, "MB", () => Run("growth", "--page Battle --frames 108000", noDrawing: true)),
    ];

    private static double Run(string word, string options, bool noDrawing = false) =>
        GameRun.Measure(word, $"--gallery {options}", noDrawing);

    /// <summary>A single start may meet a busy moment of the machine, so the middle one counts.</summary>
    private static double MeasureStart()
    {
        const int Starts = 5;
        return Enumerable.Range(0, Starts).Select(_ => Run("start", "--page Battle --frames 1")).Order().ElementAt(Starts / 2);
    }

    /// <summary>The box stands when the measurement begins, after a tenth of the frames.</summary>
    private static double OpenBox()
    {
        var input = Path.GetTempFileName();
        File.WriteAllLines(input, ["0.5 click 340 360", "3 click 640 300"]);
        var longest = Run("longest", $"--page CardPacks --input {input} --frames 1300");
        File.Delete(input);
        return longest;
    }

    private static double UpdateObjects()
    {
        for (var i = 0; i < 10000; i++)
            Scenes.Place(new Idler().SceneObject);
        var times = new List<double>();
        for (var i = 0; i < 500; i++)
        {
            var start = Stopwatch.GetTimestamp();
            GameLoop.Step();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        GameLoop.Reset();
        return times.Order().ElementAt(times.Count / 2);
    }

    private sealed class Idler : Component
    {
        protected internal override void OnUpdate()
        {
        }
    }
}

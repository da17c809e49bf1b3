using System.Diagnostics;
using Qel.Client;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Game;

namespace Qel.Bench;

/// <summary>Runs a page of the gallery in this process, without drawing it.</summary>
internal static class GalleryVisit
{
    public static void Open(string page, Func<bool> isReady)
    {
        var content = Workshop.ForUser();
        content.Open();
        Assets.Add(content);
        Scenes.Place(new Gallery(page).SceneObject);
        StepUntil(isReady);
        StepUntil(() => false, frames: 100);
    }

    public static double Close(double result)
    {
        GameLoop.Reset();
        Assets.Clear();
        return result;
    }

    public static void StepUntil(Func<bool> isDone, int frames = int.MaxValue)
    {
        do
            GameLoop.Step();
        while (!isDone() && --frames > 0);
    }

    /// <summary>Milliseconds until all pictures are there.</summary>
    public static double Measure(Action change)
    {
        var start = Stopwatch.GetTimestamp();
        change();
        StepUntil(() => !AssetManager.Instance.IsLoading);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Megabytes that so many visits leave behind.</summary>
    public static double MeasureGrowth(int visits, Action comeAndGo)
    {
        Visit(visits / 10); // what is kept once is there then
        var before = GC.GetTotalMemory(forceFullCollection: true);
        Visit(visits);
        return (GC.GetTotalMemory(forceFullCollection: true) - before) / (double)(1 << 20);

        void Visit(int times)
        {
            for (var i = 0; i < times; i++)
                comeAndGo();
        }
    }

    /// <summary>Milliseconds of each of so many frames.</summary>
    public static double[] MeasureFrames(int count, Action<int> change)
    {
        var times = new double[count];
        for (var frame = 0; frame < count; frame++)
        {
            change(frame);
            var start = Stopwatch.GetTimestamp();
            GameLoop.Step();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        return times;
    }
}

using Qel.Client.App;
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The first start paints and records everything; meanwhile the picture book lies on its table and tells how far that is.</summary>
internal static class Preparation
{
    /// <summary>Opens the content and shows the progress where it takes time. The book stays for the first scene.</summary>
    public static void Run(Workshop workshop)
    {
        if (workshop.IsComplete)
        {
            workshop.Open();
            return;
        }

        var table = BookTable.OfStart;
        // The first picture needn't share the processor.
        Runner.Step();
        var opening = Task.Run(workshop.Open);
        while (!opening.Wait(millisecondsTimeout: 1000 / Time.FrameRate) && !Platform.IsEnding)
        {
            table.Progress = workshop.Progress;
            Runner.Step();
        }

        table.Progress = 1;
        // Making it all took a lot of memory, which the system may have back.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }
}

using System.Diagnostics;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for who looks up leagues and rankings, without the drawing.</summary>
internal static class LeagueBars
{
    private const string League = "League";
    private const string Ranking = "Ranking";
    private const int Scrolling = 600;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("League information, filled", 300, "ms", () => Close(Open(League))),
        new("Rankings, filled", 300, "ms", () => Close(Open(Ranking))),
        new("Longest frame while the information scrolls", 50, "ms", () => MeasureScrolling(League)),
        new("Longest frame while 100 ranks scroll", 50, "ms", () => MeasureScrolling(Ranking)),
    ];

    /// <summary>Milliseconds from the tap on a window's button until all of it is there.</summary>
    private static double Open(string window)
    {
        GalleryVisit.Open("LeagueWindows", () => HomeDataManager.Exists && !AssetManager.Instance.IsLoading);
        var start = Stopwatch.GetTimestamp();
        Components.All<OvButton>().Cast<OvButton>().First(button => button.Text == window).Click();
        StepUntil(() => Components.Find<OvDialog>() is not null && !AssetManager.Instance.IsLoading);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static double MeasureScrolling(string window)
    {
        Open(window);
        var contents = Components.Find<OvDialog>()!.SceneObject; // just opened
        return Close(MeasureFrames(Scrolling, frame =>
        {
            foreach (var view in contents.GetAllBelow<ScrollView>())
                view.Velocity = new(0, frame / 100 % 2 == 0 ? 1500 : -1500);
        }).Max());
    }
}

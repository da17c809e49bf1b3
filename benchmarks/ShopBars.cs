using System.Diagnostics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Game;

namespace Qel.Bench;

/// <summary>What a player of the shop waits for, without the drawing.</summary>
internal static class ShopBars
{
    private const int Scrolling = 600;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("From the tap on the footer to a shop that answers", 500, "ms", MeasureEntry),
        new("Change of the shop's shelf, first visits included", 150, "ms", MeasureShelves),
        new("Longest frame while a shelf of the shop scrolls", 50, "ms", MeasureScrolling),
    ];

    private static ShopManager Shop => ShopManager.Instance;

    private static double MeasureEntry()
    {
        Open();
        Shop.OnLeave();
        HomeMultiSceneManager.Instance.CanTransition = false;
        var start = Stopwatch.GetTimestamp();
        Shop.OnActive();
        StepUntil(() => HomeMultiSceneManager.Instance.CanTransition && !AssetManager.Instance.IsLoading);
        return Close(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static double MeasureShelves()
    {
        Open();
        var longest = 0.0;
        for (var category = 0; category < (int)ShopUiButtonType.Max; category++)
            longest = Math.Max(longest, Measure(() => Shop.OnPointerDownCategory(category)));
        for (var rarity = 1; rarity < 4; rarity++)
            longest = Math.Max(longest, Measure(() => Shop.OnChangeCardCraftTab(rarity)));
        return Close(longest);
    }

    private static double MeasureScrolling()
    {
        Open();
        var longest = 0.0;
        for (var category = 0; category < (int)ShopUiButtonType.Max; category++)
        {
            Measure(() => Shop.OnPointerDownCategory(category));
            for (var frame = 0; frame < Scrolling; frame++)
            {
                foreach (var view in Components.All<ScrollView>().Cast<ScrollView>().Where(view => view.SceneObject.IsActive))
                    view.Velocity = new(0, frame / 100 % 2 == 0 ? 1500 : -1500);
                var start = Stopwatch.GetTimestamp();
                GameLoop.Step();
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }

        return Close(longest);
    }

    /// <summary>Until all pictures are there.</summary>
    private static double Measure(Action change)
    {
        var start = Stopwatch.GetTimestamp();
        change();
        StepUntil(() => !AssetManager.Instance.IsLoading);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void Open()
    {
        var content = Workshop.ForUser();
        content.Open();
        Assets.Add(content);
        Scenes.Place(new Gallery("Shop").SceneObject);
        StepUntil(() => ShopManager.Exists && Shop.CurrentCategory != ShopUiButtonType.None);
        StepUntil(() => false, frames: 100);
    }

    private static double Close(double result)
    {
        GameLoop.Reset();
        Assets.Clear();
        return result;
    }

    private static void StepUntil(Func<bool> isDone, int frames = int.MaxValue)
    {
        do
            GameLoop.Step();
        while (!isDone() && --frames > 0);
    }
}

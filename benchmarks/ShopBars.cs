/*
 * Measures the shop: coming back to it, changing its shelves, and scrolling each of them. Each
 * measurement opens the shop through Open and closes it when done. For shelves and scrolling the
 * worst case is kept, not the mean, since one slow shelf is what a player notices.
 */
using System.Diagnostics;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Bench.GalleryVisit;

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
        // Opening has already entered the shop, so it is left first and the clock covers just the
        // way back in.
        Shop.OnLeave();
        var start = Stopwatch.GetTimestamp();
        Shop.OnActive();
        StepUntil(() => !Shop.IsComing && !AssetManager.Instance.IsLoading);
        return Close(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static double MeasureShelves()
    {
        Open();
        var longest = 0.0;
        // Each shelf is opened once and its time counts, so loading on a first visit isn't hidden
        // by later ones.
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
            // This time is dropped: the call is here to bring the shelf up before it scrolls.
            Measure(() => Shop.OnPointerDownCategory(category));
            longest = Math.Max(longest, MeasureFrames(Scrolling, Scroll).Max());
        }

        return Close(longest);
    }

    private static void Scroll(int frame)
    {
        // Views are looked up anew in each frame, and those of hidden shelves are left alone. The
        // direction turns every 100 frames, so 600 frames go three times there and back.
        foreach (var view in Components.All<ScrollView>().Cast<ScrollView>().Where(view => view.SceneObject.IsActive))
            view.Velocity = new(0, frame / 100 % 2 == 0 ? 1500 : -1500);
    }

    /// <summary>
    /// The class name is needed, as this method hides the imported one of the same name.
    /// </summary>
    private static void Open() => GalleryVisit.Open("Shop", () => ShopManager.Exists && Shop.CurrentCategory != ShopUiButtonType.None);
}

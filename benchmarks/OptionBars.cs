/*
 * Times how long the option dialog takes to come up on a home scene that has finished loading: the
 * tap is a direct call to ShowOptionDialog, and the wait ends once an OptionMenuIcon can be found.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for who opens the options, without the drawing.</summary>
internal static class OptionBars
{
    public static IReadOnlyList<Bar> All { get; } = [new("Options, from tap to pictures", 300, "ms", OpenMenu)];

    private static double OpenMenu()
    {
        Open("Options", () => HomeDialogManager.Exists && !AssetManager.Instance.IsLoading);
        return Close(Measure(() =>
        {
            HomeDialogManager.Instance.ShowOptionDialog();
            StepUntil(() => Components.Find<OptionMenuIcon>() is not null);
        }));
    }
}

using Qel.Client.App;
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// The first start paints and records everything;
/// meanwhile the picture book lies on its table and tells how far that is.
/// </summary>
internal static class Preparation
{
    /// <summary>What the player sees and hears until the title is left, and the prologue, which covers the rest of the work.</summary>
    private static readonly string[] _first =
        ["Master/Texts/*", "2D/Interface/*", "2D/LoadingTips/*", "2D/Story/*", "Audio/Bgm/*.acb", "Audio/Se/*.acb", "3D/Model/Near_*", "3D/Title/Meadow", "3D/Title/Clouds"];

    /// <summary>
    /// Home and the first battle do without these, which are most of the work. Single ones that are seen earlier are quickly made.
    /// </summary>
    private static readonly string[] _last =
        ["2D/Tutorial/*", "2D/Character/Book/Cha_Book01_*", "2D/Character/Whole/Cha_Whole02_*", "2D/Character/Stamp/*", "2D/Team/TeamCtaftCat/*"];

    /// <summary>
    /// Single things from the rest that are needed before it is there: the title's music and that of the prologue, and who runs
    /// through the title while the graphics are chosen. The game would stand still until they are made.
    /// </summary>
    private static readonly string[] _early =
    [
        "Audio/Bgm/bgm_title.awb", "Audio/Bgm/bgm_prologue.awb",
        "3D/Model/Unit_CookieSoldier", "3D/Model/Unit_MoonRabbit", "3D/Model/Unit_MushroomKnight", "3D/Model/Unit_StargazerCat", "3D/Model/Unit_FrogPrince",
    ];

    /// <summary>Nearly every screen draws with these, so they are read while the first one is still being built.</summary>
    private static readonly string[] _shared = ["2D/Interface/Hud", "2D/Interface/Icons", "2D/Interface/Frames", "2D/Interface/Buttons"];

    /// <summary>Opens the content and shows the progress where it takes time. The book stays for the first scene.</summary>
    /// <param name="workshop">Makes the content.</param>
    /// <param name="isWhole">Waits for everything, not just for what the title needs.</param>
    public static void Run(Workshop workshop, bool isWhole)
    {
        if (workshop.TryOpen())
        {
            foreach (var sheet in _shared)
                Assets.Load<SpriteSheet>(sheet);
            return;
        }

        var table = BookTable.OfStart;
        // The first picture needn't share the processor.
        Runner.Step();
        var next = Task.CompletedTask;
        var opening = Task.Run(() =>
        {
            if (isWhole)
                workshop.Open();
            else
                (next, _) = workshop.OpenFirst(recipe => _first.Contains(recipe.Pattern), recipe => _last.Contains(recipe.Pattern), _early);
        });
        while (!opening.Wait(millisecondsTimeout: 1000 / Time.FrameRate) && !Platform.IsEnding)
        {
            table.Progress = workshop.Progress;
            Runner.Step();
        }

        table.Progress = 1;
        // Making it all took a lot of memory, which the system may have back. Else the next change of scenes sees to it.
        if (isWhole)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        LoadHandler.OwnContent = () => next.IsCompleted ? 1 : MathF.Min(workshop.Progress, 0.99f);
    }
}

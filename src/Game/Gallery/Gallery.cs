/*
 * Registers each page as a scene under its name and then loads one by that name, first the page
 * asked for and later whichever Show is given. The component itself survives the loads and so
 * remembers the current page. Since names are the keys of the scenes, two pages must not share
 * one.
 */
using Qel.Engine;

namespace Qel.Game;

/// <summary>Shows one page after another; each is a scene of its own.</summary>
internal sealed class Gallery : Component
{
    /// <summary>All pages in their order.</summary>
    public static IReadOnlyList<Page> Pages { get; } =
    [
        new("Text", TextPage.Build),
        new("Shapes", ShapesPage.Build),
        new("Effects", EffectsPage.Build),
        new("Motions", MotionsPage.Build),
        new("Battle", BattlePage.Build),
        new("BattleTour", BattlePage.BuildTour),
        new("BattleViews", BattleViewsPage.Build),
        .. StagePage.All,
        .. FiguresPage.All,
        .. GameEffectsPage.All,
        new("Graphics", GraphicsPage.Build),
        new("Moments", MomentsPage.Build),
        new("Surfaces", SurfacesPage.Build),
        new("Interface", InterfacePage.Build),
        new("Sound", SoundPage.Build),
        new("Hud", HudPage.Build),
        new("HudQuick", HudPage.BuildQuick),
        new("HudParts", HudPartsPage.Build),
        .. HudModesPage.All,
        new("Drawing", DrawingPage.Build),
        new("Result", ResultPage.Build),
        .. Toolkit.Pages,
    ];

    public Gallery(string? page)
    {
        SceneObject.SurvivesSceneLoads = true;
        foreach (var each in Pages)
            Scenes.Register(each.Name, each.Build);
        // Upper and lower case don't matter. No name or an unknown one leads to the first page,
        // Text.
        Show(Pages.FirstOrDefault(each => each.Name.Equals(page, StringComparison.OrdinalIgnoreCase)) ?? Pages[0]);
    }

    public Page Page { get; private set; } = Pages[0];

    /// <summary>The page's place among all.</summary>
    public int Index => Pages.TakeWhile(page => page != Page).Count();

    /// <summary>
    /// Takes only members of Pages: others have no registered scene, and Index would answer the
    /// number of pages for them.
    /// </summary>
    public void Show(Page page)
    {
        Page = page;
        Scenes.Load(page.Name);
    }
}

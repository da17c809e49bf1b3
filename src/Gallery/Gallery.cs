/*
 * Holds the list of pages and shows one at a time by registering it as a scene and loading that
 * scene. The constructor picks the first page from the name it gets; later changes come through
 * Show, which sets Page, closes open dialogs and loads. Pages come in chapters that are walked
 * lazily, so an early page is found without listing the costly later ones. The full list is made
 * once, when Pages is first read. Windows is a separate list of named actions that open something
 * over a page.
 */
using System.Diagnostics.CodeAnalysis;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Shows one page after another; each is a scene of its own.</summary>
public sealed class Gallery : Component
{
    /// <summary>What opens over any page of home, with data made for it.</summary>
    public static IReadOnlyList<(string Name, Action Open)> Windows { get; } =
    [
        .. Of("Dialogs", DialogsPage.Windows),
        .. Of("Profile", ProfilePage.Windows),
        .. Of("Cards", CardInfoPage.Windows),
        .. Of("Growth", GrowthPage.Windows),
        .. Of("Things", ThingsPage.Windows),
        .. Of("Packs", PackWindowsPage.Windows),
        .. Of("Shop", ShopWindowsPage.Windows),
        .. Of("Missions", MissionsPage.Windows),
        .. Of("Missions", EventsPage.Windows),
        .. Of("Gifts", GiftsPage.Windows),
        .. Of("League", LeagueWindowsPage.Windows),
        .. Of("League", WatchingPage.Windows),
        .. Of("Rooms", RoomsPage.Windows),
        .. Of("Rivals", RivalPages.Windows),
        .. Of("Tri-arena", TriArenaPages.Windows),
        .. Of("Team", TeamPages.Windows),
        .. Of("Team", TeamMissionPages.Windows),
        .. Of("Craft", CraftPages.Windows),
        .. Of("Chat", TeamChatPage.Windows),
        .. Of("Options", OptionsPage.Windows),
        .. Of("Options", SettingsPage.Windows),
        .. Of("Stadium", StadiumPage.Windows),
        .. Of("Tutorial", TourPage.Windows),
    ];

    /// <summary>Listing figures and effects takes time, so a page is looked for in one chapter after another.</summary>
    private static readonly IEnumerable<IEnumerable<Page>> _chapters =
    [
        [
            new("Text", TextPage.Build),
            new("Shapes", ShapesPage.Build),
            new("Effects", EffectsPage.Build),
            new("Motions", MotionsPage.Build),
            new("Battle", BattlePage.Build),
            new("BattleTour", BattlePage.BuildTour),
            new("BattleViews", BattleViewsPage.Build),
        ],
        StagePage.All,
        TroopsPage.All,
        FiguresPage.All,
        GameEffectsPage.All,
        [
            new("Graphics", GraphicsPage.Build),
            new("Moments", MomentsPage.Build),
            new("Surfaces", SurfacesPage.Build),
            new("Spares", SparesPage.Build),
            new("SpareMotions", SpareMotionsPage.Build),
            new("Interface", InterfacePage.Build),
            new("Workshop", WorkshopPage.Build),
            new("Emblems", EmblemsPage.Build),
            new("Faces", FacesPage.Build),
            new("Collection", CollectionPage.Build),
            new("CardInfo", CardInfoPage.Build),
            .. ProfilePage.All,
            .. EventsPage.All,
            new("LevelUp", LevelUpPage.Build),
            new("CardPacks", CardPackPage.Build),
            new("CardPackScene", CardPackPage.BuildScene),
            new("Growth", GrowthPage.Build),
            new("PackWindows", PackWindowsPage.Build),
            .. CraftPages.All,
            new("LeagueWindows", LeagueWindowsPage.Build),
            new("Missions", MissionsPage.Build),
            new("Sheets", SheetsPage.Build),
            new("Options", OptionsPage.Build),
            new("Settings", SettingsPage.Build),
            new("News", NewsPage.Build),
            new("ShopGuide", ShopGuidePage.Build),
            new("Gifts", GiftsPage.Build),
            new("Things", ThingsPage.Build),
            new("Guide", GuidePage.Build),
            new("Tour", TourPage.Build),
            new("Stories", StoriesPage.Build),
            new("Prologue", StoriesPage.BuildPrologue),
            new("Table", TablePage.Build),
            new("Sound", SoundPage.Build),
            new("Hud", HudPage.Build),
            new("HudQuick", HudPage.BuildQuick),
            new("HudParts", HudPartsPage.Build),
            .. HudModesPage.All,
            .. LessonPages.All,
            new("Drawing", DrawingPage.Build),
            new("ThrownLines", ThrownLinesPage.Build),
            .. ResultPages.All,
            new("HomeBars", HomeBarsPage.Build),
            new("Matching", MatchingPage.Build),
            new("Rooms", RoomsPage.Build),
            new("ShopWindows", ShopWindowsPage.Build),
            new("Watching", WatchingPage.Build),
            .. TeamChatPage.All,
            .. StadiumPage.All,
            .. CelebrationsPage.All,
            .. HomePage.All,
            .. RivalPages.All,
            .. TeamPages.All,
            .. TeamMissionPages.All,
            .. TriArenaPages.All,
            new("RankingTower", RankingTowerPage.Build),
            new("Shop", ShopPage.Build),
            new("Decks", DecksPage.Build),
            new("DeckParts", DeckPartsPage.Build),
            new("VirtualDeck", DeckPartsPage.BuildVirtual),
            .. Toolkit.Pages,
        ],
    ];

    /// <summary>
    /// Reading this walks all chapters, also the slow ones, and keeps the result, so later reads of
    /// Index or Pages cost no new listing. The factory is a lambda, so it runs at the first read
    /// and not when the class is set up.
    /// </summary>
    private static readonly Lazy<Page[]> _pages = new(() => [.. InOrder]);

    /// <summary>
    /// Null takes the very first page. A name is compared without regard to case, and one that fits
    /// no page leads to the first page too, but only after all chapters have been searched.
    /// </summary>
    public Gallery(string? page)
    {
        // Show loads a new scene at once, and this object has to outlast that and each later load.
        SceneObject.SurvivesSceneLoads = true;
        // The search goes through InOrder and not Pages, because Pages would list everything
        // before the first comparison. "text" is found in the first chapter, and the figures are
        // never asked for.
        Show(InOrder.FirstOrDefault(each => page is null || each.Name.Equals(page, StringComparison.OrdinalIgnoreCase)) ?? Pages[0]);
    }

    /// <summary>All pages in their order.</summary>
    public static IReadOnlyList<Page> Pages => _pages.Value;

    /// <summary>
    /// Set only by Show, which the constructor calls, so it is never null for a user of the class.
    /// Index looks it up by name and stops at the first match, so two pages of one name would share
    /// a place, and turning forward from the second would lead back to the one after the first.
    /// </summary>
    public Page Page { get; private set; }

    /// <summary>
    /// Puts the area before the name, as in "Shop: " and the window's own name. Several sources may
    /// share an area, so the area alone doesn't tell where a window comes from.
    /// </summary>
    private static IEnumerable<(string Name, Action Open)> Of(string area, IEnumerable<(string Name, Action Open)> windows) =>
        windows.Select(window => ($"{area}: {window.Name}", window.Open));

    /// <summary>
    /// Each read starts a new walk, and a chapter is enumerated only when the walk gets to it. This
    /// helps only chapters that stand as elements of their own: those spread into a list with two
    /// dots are enumerated when the class is set up.
    /// </summary>
    private static IEnumerable<Page> InOrder => _chapters.SelectMany(chapter => chapter);

    /// <summary>The page's place among all.</summary>
    public int Index => Pages.TakeWhile(page => page.Name != Page.Name).Count();

    /// <summary>Stands in for the home screen, which needs a server: battles come from here and return to here.</summary>
    public static IEnumerable<SceneObject> BuildHome()
    {
        // This is no iterator, so the flag is set when the method is called, before the field is
        // built, and not first when the result is enumerated.
        NowLoading.WaitOpen = false;
        return Field.Build();
    }

    /// <summary>
    /// Tells the compiler that Page is set on return, which lets the constructor leave the
    /// assignment to this method.
    /// </summary>
    [MemberNotNull(nameof(Page))]
    public void Show(Page page)
    {
        Page = page;
        // Windows would outlive their page.
        if (DialogManager.Exists)
            DialogManager.ForceCloseAll();
        // Registering must come before loading, since the scene is loaded by this name. The
        // function is handed over uncalled, so building is left to the scene.
        Scenes.Register(page.Name, page.Build);
        Scenes.Load(page.Name);
    }
}

namespace Qel.Client.App;

/// <summary>The pages of home side by side, each a scene of its own: one is shown, and the next one slides in.</summary>
public sealed class HomeMultiSceneManager : SingletonBehaviour<HomeMultiSceneManager>
{
    /// <summary>The scenes in the order of the pages.</summary>
    public static readonly string[] SceneName = ["00_Shop", "01_Deck", "02_League", "03_TriArena", "04_Team", "05_TeamChat"];

    /// <summary>Width of the layout on a usual window.</summary>
    private const float UsualWidth = 1280;

    /// <summary>Share of the remaining way that a page goes in a frame of usual length.</summary>
    private const float LerpSpeed = 0.1f;

    private readonly AdditiveMenuBehaviour?[] _pages = new AdditiveMenuBehaviour?[SceneName.Length];
    private readonly List<Canvas> _canvases = [];
    private int _nowPage = -1;
    private float _menuFocusPosition;

    /// <summary>Another page is shown now.</summary>
    public event Action<int>? OnChangePage;

    public enum Scene
    {
        Shop,
        Deck,
        League,
        Rival,
        Team,
        TeamChat,
    }

    /// <summary>The current page lets the player go.</summary>
    public bool CanTransition { get; set; } = true;

    /// <summary>The footer has come to rest.</summary>
    public bool IsEndFooterAnimation => !FooterManager.Exists || !FooterManager.Instance.FooterAnimator.IsAnimation;

    /// <summary>The page that comes next to be shown when home opens.</summary>
    public static void SavePage(Scene page) => WayBack.Page = Exists ? page : WayBack.Page;

    public static void SaveNowPage() => SavePage((Scene)GetNowPage());

    public static int GetNowPage() => Exists ? Instance._nowPage : 0;

    /// <summary>The place between the pages that is in the middle of the screen, counted in pages.</summary>
    public static float GetMenuPositionHorizontal() => Exists ? Instance._menuFocusPosition : 0;

    /// <summary>How far pages slide: as wide as the window shows them.</summary>
    public static float GetScreenWidth() => Exists ? Instance.Width : 0;

    /// <summary>A page has come. The scene that it stands in says which one.</summary>
    public static void Add(Canvas canvas, AdditiveMenuBehaviour menu)
    {
        var page = Array.IndexOf(SceneName, canvas.SceneObject.Scene?.Name);
        if (!Exists || page < 0)
            return;

        AddCameraToCanvas(canvas);
        Instance._pages[page] = menu;
        if (page == Instance._nowPage)
            menu.MoveHorizontal(0);
    }

    /// <summary>The canvas will be on the picture that is taken when its page is left.</summary>
    public static void AddCameraToCanvas(Canvas canvas)
    {
        if (Exists)
            Instance._canvases.Add(canvas);
    }

    /// <summary>Brings all pages in and shows the saved one.</summary>
    public IEnumerator LoadScene()
    {
        if (_nowPage != (int)WayBack.Page)
            Change((int)WayBack.Page, immediate: true);
        foreach (var page in NeededPages)
            SequenceManager.Instance.LoadAdditive("Home/" + SceneName[page]);
        yield return Wait.Until(IsLoadAllScene);
        Place(immediate: false);
        _pages[_nowPage]!.OnActive(); // all have come
    }

    public bool IsLoadAllScene() => NeededPages.All(page => _pages[page].IsAlive());

    public bool IsTriArena() => _nowPage == (int)Scene.Rival;

    /// <summary>Goes to a page if it is there and nothing speaks against it.</summary>
    public void ChangePageImmediate(int page)
    {
        if (page != _nowPage && Find(page).IsAlive() && MayChange(page))
            Change(page, immediate: false);
    }

    /// <summary>The footer's icon of the current page was tapped.</summary>
    public void ToggleAction(int page) => Tell(page, static menu => menu.OnFooterToggle());

    protected override void OnStart() => Change((int)WayBack.Page, immediate: true);

    protected override void OnUpdate()
    {
        Tell(_nowPage, Slide);
        _menuFocusPosition = float.Lerp(_menuFocusPosition, _nowPage, 1 - LeftOfWay);
    }

    /// <summary>Pages slide as fast on machines that draw few frames.</summary>
    private static float LeftOfWay => MathF.Pow(1 - LerpSpeed, Time.FrameRate * Time.Delta);

    private float Width => Find(_nowPage) is var page && page.IsAlive() ? page.Canvas.Width : UsualWidth;

    /// <summary>Beginners don't see the last three.</summary>
    private static IEnumerable<int> NeededPages => Enumerable.Range(0, TutorialManager.IsFinished() ? SceneName.Length : (int)Scene.Rival);

    /// <summary>The page if it has come.</summary>
    private AdditiveMenuBehaviour? Find(int page) => page >= 0 ? _pages.At(page) : null;

    private void Tell(int page, Action<AdditiveMenuBehaviour> tell)
    {
        if (Find(page) is var menu && menu.IsAlive())
            tell(menu);
    }

    private void Slide(AdditiveMenuBehaviour page)
    {
        page.MoveHorizontal(page.MovablePosition().X * LeftOfWay);
        if (HomeCapture.Exists)
            HomeCapture.Instance.Move(page.MovablePosition().X + HomeCapture.Instance.Sign() * Width);
    }

    private bool MayChange(int next)
    {
        var isAllowed = CanTransition && IsEndFooterAnimation && Ways.AreOpen;
        Tell(_nowPage, page => isAllowed &= page.CheckTransitionOut?.Invoke() != false);
        Tell(next, page => isAllowed &= page.CheckTransitionIn?.Invoke() != false);
        return isAllowed;
    }

    private void Change(int next, bool immediate)
    {
        var old = _nowPage;
        _nowPage = next;
        if (!immediate)
            Tell(old, page => Capture(page, old < next ? -1 : 1));
        Place(immediate);
        if (immediate)
            _menuFocusPosition = next;
        OnChangePage?.Invoke(next);
        if (Ways.AreOpen)
            Audio.Se.Play(Audio.SeConstants.se_slide);
        if (!immediate)
            StartRoutine(HomeDataManager.Instance.SaveChangedDeck());
        Tell(old, static page => page.OnLeave());
        Tell(next, static page => page.OnActive());
        if (ArenaModelManager.Exists)
            ArenaModelManager.Instance.SetActive(next is (int)Scene.League or (int)Scene.Rival);
    }

    /// <summary>A picture of the page that is left goes away as the next one comes.</summary>
    private void Capture(AdditiveMenuBehaviour page, int side)
    {
        if (!HomeCapture.Exists)
            return;

        HomeCapture.Instance.SetPos(side);
        var canvases = _canvases.FindAll(canvas => canvas.IsAlive() && canvas.SceneObject.Scene == page.SceneObject.Scene);
        canvases.ForEach(canvas => (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, HomeCapture.Instance.Camera));
        HomeCapture.Instance.Capture();
        canvases.ForEach(static canvas => (canvas.Mode, canvas.Camera) = (CanvasMode.Overlay, null));
    }

    /// <summary>Hides all pages but the current one and puts them on their side of it.</summary>
    private void Place(bool immediate)
    {
        for (var i = 0; i < _pages.Length; i++)
        {
            var (isCurrent, place) = (i == _nowPage, immediate ? 0 : i < _nowPage ? -Width : Width);
            Tell(i, page =>
            {
                page.SetActive(isCurrent);
                if (!isCurrent)
                    page.MoveHorizontal(place);
            });
        }
    }
}

namespace Qel.Client.App;

/// <summary>
/// The stage of the game's first minute: a table on which the picture book lies. The book's cover bears a gauge, the
/// makers' sign and a picture; questions stand on its pages; and the title is the cover's picture, come alive and so near
/// that it fills the screen. It stays between scenes until <see cref="Leave"/>.
/// </summary>
public sealed partial class BookTable : Canvas
{
    private const string Pictures = "2D/Book";
    private const float CoverSeconds = 0.45f;
    private const float PageSeconds = 0.5f;
    private const float NearSeconds = 0.8f;
    private const float TurnSeconds = 0.95f;

    private RenderTexture _cover = MakeCover();
    private LivingField? _field;
    private bool _isLiving;
    private float _near;

    /// <summary>The table of this start of the game. It is made when somebody first asks for it.</summary>
    public static BookTable OfStart
    {
        get
        {
            if (Components.Find<BookTable>() is { } table)
                return table;

            table = new BookTable();
            Scenes.Place(table.SceneObject);
            return table;
        }
    }

    /// <summary>How far the first start is. The gauge comes with the first value and goes with 1.</summary>
    public float Progress
    {
        set
        {
            _book.Gauge.Value = value;
            _gaugeShown = value < 1;
        }
    }

    /// <summary>The makers' sign on the cover, and the title's name.</summary>
    public Lettering Lettering { get; } = new();

    /// <summary>A place for what stands on the open page.</summary>
    public Panel Page => _book.Page;

    /// <summary>A place for what stands before the title, under the letters.</summary>
    public Panel Front { get; } = new() { Stretch = 0 };

    /// <summary>The pictures go with the table. Whoever is on his way back to it has them drawn beside the frames.</summary>
    public static void Announce() => Assets.Load<SpriteSheet>(Pictures);

    /// <summary>Makes the living field ahead of time, while nothing moves: its first picture takes longest.</summary>
    public void Prepare()
    {
        if (_field.IsAlive())
            return;

        _field = Place(new LivingField());
        _field.Camera.Target = _cover;
        // Still things have smooth edges only from the second picture on.
        _field.Camera.Render();
        _field.Camera.Render();
        _field.SceneObject.SetActive(false);
    }

    /// <summary>Opens the book, or turns to its next page. Ends when the page can be read.</summary>
    public IEnumerator TurnPage()
    {
        ShowNextPage(false);
        yield return Move(_near, 0, NearSeconds, near => _near = near);
        if (_book.Open < 1)
            yield return Move(_book.Open, 1, CoverSeconds, open => _book.Open = open);
        else
            yield return Move(0, 1, PageSeconds, turn => _book.PageTurn = turn);
    }

    public IEnumerator CloseBook()
    {
        yield return Move(_book.Open, 0, CoverSeconds, open => _book.Open = open);
    }

    /// <summary>The cover's picture comes alive and fills the screen. Ends when the friends begin to greet.</summary>
    public IEnumerator ShowTitle()
    {
        ShowNextPage(false);
        Progress = 1;
        if (Lettering.Animator.State == "Wait")
            Lettering.Animator.SetTrigger("Begin");
        Prepare();
        _isLiving = true;
        _field!.SceneObject.SetActive(true); // has been made
        yield return CloseBook();
        yield return Move(_near, 1, NearSeconds, near => _near = near);
        Greet();
    }

    /// <summary>The friends look up and hop, and so do the letters.</summary>
    public void Greet()
    {
        Lettering.Animator.SetTrigger("End");
        if (_isLiving && _field.IsAlive())
            _field.Greet();
    }

    /// <summary>The whole title turns over like a page; an empty one lies below it.</summary>
    public IEnumerator OpenBook() => TurnAway(null);

    /// <summary>The title turns over like a page, and what another scene has to show lies below it.</summary>
    /// <param name="showNext">Shows it, as soon as the title covers it.</param>
    public IEnumerator TurnAway(Action? showNext)
    {
        if (Device.IsOpen)
            _lastPage.Picture = Device.Read(Device.Frame);
        _nextPaper.IsShown = showNext is null;
        ShowNextPage(true);
        showNext?.Invoke();
        yield return Move(0, 1, TurnSeconds, turn => _lastPage.Turn = _lastPageBack.Turn = turn);
    }

    /// <summary>Clears the table away.</summary>
    public void Leave()
    {
        if (_field.IsAlive())
            _field.SceneObject.Destroy();
        SceneObject.Destroy();
    }

    protected override void OnLateUpdate() => Arrange();

    protected override void OnDestroyed()
    {
        _cover.Destroy();
        Assets.Forget(Pictures);
    }

    private static RenderTexture MakeCover() => new((int)Screen.Size.X, (int)Screen.Size.Y);

    private static LivingField Place(LivingField field)
    {
        field.SceneObject.SurvivesSceneLoads = true;
        Scenes.Place(field.SceneObject);
        return field;
    }

    /// <summary>What lies below the title. Whoever comes back finds the table as it was.</summary>
    private void ShowNextPage(bool isShown)
    {
        _nextPage.IsShown = isShown;
        Lettering.IsShown = !isShown;
        Front.IsShown = !isShown;
        if (_isLiving && _field.IsAlive())
            _field.SceneObject.SetActive(!isShown);
    }

    /// <summary>Goes on to its end even if nobody waits for it any more.</summary>
    private Tween<float>? Move(float from, float to, float seconds, Action<float> write) =>
        from == to ? null : new(from, to, seconds, write) { Owner = this, Ease = Ease.InOut };
}

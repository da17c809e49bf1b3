namespace Qel.Client.App;

/// <summary>Decks on a mat, one behind the other. Tabs lead to them, and so does a swipe.</summary>
public sealed class DeckListViewer : QelElement
{
    /// <summary>What the tabs take above the mat.</summary>
    public const float TabHeight = 46;

    private readonly ListScroller _scroller;
    private IReadOnlyList<DeckData> _deckList = [];
    private int _nowPage;

    public DeckListViewer(DeckViewer viewer)
    {
        DeckViewer = viewer;
        _scroller = new ListScroller(isTabbed: true)
        {
            Sheet = viewer, PageIcon = new(() => new PageIconManager(Art.TabMat, Art.TabOther) { Width = 106, Height = TabHeight }),
        };
        foreach (var frame in viewer.DeckUnitFrames)
            frame.SceneObject.Add(new BypassTouchEventTriggerManager { TouchEvent = _scroller.Touch });
        _scroller.Stretch = new Border(14, 0, 14, 0);
        Children =
        [
            new Image(Art.Mat) { Stretch = new Border(0, 0, 0, TabHeight - 6), IsTarget = true },
            new Image(Art.MatCloth) { Kind = ImageKind.Tiled, Stretch = new Border(18, 20, 18, TabHeight + 12) },
            _scroller,
        ];
    }

    /// <summary>Another deck shows; gets its page, from 0.</summary>
    public EventArg<int> OnChangePageEvent { get; } = new();

    public DeckViewer DeckViewer { get; }

    public void Init(IReadOnlyList<DeckData> deckList, int firstPage)
    {
        _deckList = deckList;
        _scroller.Init(deckList.Count, Show, firstPage);
        for (var page = 0; page < deckList.Count; page++)
            ChangeTabName(page, Words.Of("デッキ") + $" {page + 1}");
    }

    /// <summary>The decks have changed, or others have taken their place.</summary>
    public void UpdateView(IReadOnlyList<DeckData> deckList)
    {
        _deckList = deckList;
        UpdateView(deckList[_nowPage]);
    }

    public void UpdateView(DeckData deck) => DeckViewer.SetDeckView(deck);

    /// <summary>Shows a page, from 0, at once.</summary>
    public void ChangePage(int i) => _scroller.ChangePageToImmidiate(i + 1);

    public void ChangeTabName(int index, string name) => _scroller.ChangeTabName(index, name);

    private void Show(int page)
    {
        _nowPage = page;
        OnChangePageEvent.Invoke(page);
        DeckViewer.SetDeckView(_deckList[page]);
    }
}

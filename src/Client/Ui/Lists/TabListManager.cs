namespace Qel.Client.App;

/// <summary>A row of tabs above their pages. The tab of the page that shows is paper, one with the page.</summary>
public sealed class TabListManager : QelElement
{
    private const float TabHeight = 56;

    private readonly List<Element> _pages = [];
    private readonly List<TabButton> _tabList = [];
    private readonly Row _tabs = new() { Gap = 4, Height = TabHeight, Padding = new Border(18, 0), Align = Align.Stretch };
    private readonly Image _paper = new(Art.Paper) { Grow = 1 };
    private bool _init;

    public TabListManager()
    {
        Grow = 1;
        Layout = new Column { Gap = -6, Align = Align.Stretch, Children = [_tabs, _paper] };
    }

    /// <summary>The tabs with their pages. Some may share one.</summary>
    public IReadOnlyList<(string Title, Element Page)> Pages
    {
        init
        {
            foreach (var (title, page) in value)
                AddPage(title, page);
        }
    }

    /// <summary>Gets the tab of the page that shows now.</summary>
    public EventArg<int> OnChangeTab { get; } = new();

    public bool LockTab { get; set; }

    public int Count => _tabList.Count;

    private int Current { get; set; }

    public int Page() => Current;

    public void ChangeTab(int num)
    {
        if (num < 0 || LockTab || num >= _pages.Count)
            return;

        (Current, _init) = (num, true);
        for (var i = 0; i < _pages.Count; i++)
        {
            _pages[i].IsShown = _pages[i] == _pages[num];
            _tabList[i].ShowChosen(i == num);
        }

        OnChangeTab.Invoke(num);
    }

    /// <summary>Shows or hides a tab; with it goes its page.</summary>
    public void SetActiveTab(int num, bool flag)
    {
        _tabList[num].IsShown = flag;
        if (!flag)
            _pages[num].IsShown = false;
    }

    protected override void OnCreated()
    {
        if (!_init)
            ChangeTab(0);
    }

    private void AddPage(string title, Element page)
    {
        var index = _pages.Count;
        page.Stretch = new Border(24, 18, 30, 18);
        _paper.Add(page);
        _pages.Add(page);
        _tabList.Add(new TabButton(title, () => ChangeTab(index)));
        _tabs.Add(_tabList[index]);
    }

    private sealed class TabButton : Element
    {
        private readonly Image _back = new(Art.TabOther);
        private readonly Label _title;

        public TabButton(string title, Action choose)
        {
            Grow = 1;
            _title = new Label(title)
            {
                Stretch = new Border(10, 4, 10, 4), Font = Fonts.Strong, Fit = (12, 23),
                Alignment = Anchor.MiddleCenter, Wraps = false,
            };
            With = [_back, new OvButton(choose) { Se = OvButton.SeType.Slide }];
            Children = [_title];
        }

        public void ShowChosen(bool isChosen)
        {
            _back.Sprite = isChosen ? Art.TabChosen : Art.TabOther;
            _title.Color = isChosen ? Inks.Ink : Inks.SoftInk.Mix(Inks.Ink, 0.4f);
        }
    }
}

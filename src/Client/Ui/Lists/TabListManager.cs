namespace Qel.Client.App;

/// <summary>A row of tabs above their pages. The tab of the page that shows is paper, one with the page.</summary>
public sealed class TabListManager : QelElement
{
    private const float TabHeight = 56;

    private readonly Row _tabs = new() { Gap = 4, Height = TabHeight, Padding = new Border(18, 0), Align = Align.Stretch };
    private readonly Image _paper = new(Art.Paper) { Grow = 1, IsTarget = true };
    private List<TabButton> _tabList = [];
    private bool _init;

    public TabListManager()
    {
        Grow = 1;
        Layout = new Column { Gap = -6, Align = Align.Stretch, Children = [_tabs, _paper] };
    }

    /// <summary>The tabs with their pages. Some may share one.</summary>
    public IReadOnlyList<(string Title, Element Page)> Pages
    {
        init => _tabList.AddRange(value.Select(each => MakeTab(MakeTitle(each.Title), each.Page)));
    }

    /// <summary>Gets the tab of the page that shows now.</summary>
    public EventArg<int> OnChangeTab { get; } = new();

    public bool LockTab { get; set; }

    /// <summary>Room for something else beside the tabs.</summary>
    public float RoomAtEnd { init => _tabs.Padding = _tabs.Padding with { Right = value }; }

    public int Count => _tabList.Count;

    private int Current { get; set; }

    /// <summary>What stands on a tab.</summary>
    public static Label MakeTitle(string title = "") => new(title)
    {
        Stretch = new Border(10, 4, 10, 4), Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
    };

    public int Page() => Current;

    public void ChangeTab(int num)
    {
        if (num < 0 || LockTab || num >= _tabList.Count)
            return;

        (Current, _init) = (num, true);
        foreach (var tab in _tabList)
        {
            tab.Page.IsShown = tab.Page == _tabList[num].Page;
            tab.ShowChosen(tab == _tabList[num]);
        }

        OnChangeTab.Invoke(num);
    }

    /// <summary>Shows or hides a tab; with it goes its page.</summary>
    public void SetActiveTab(int num, bool flag)
    {
        _tabList[num].IsShown = flag;
        if (!flag)
            _tabList[num].Page.IsShown = false;
    }

    /// <summary>Exchanges the tabs. Pages that were here before stay as they are, and the chosen one stays chosen.</summary>
    public void SetPages(IReadOnlyList<(Label Title, Element Page)> pages)
    {
        var (former, chosen) = (_tabList, _tabList.ElementAtOrDefault(Current));
        _tabList = [.. pages.Select(each => former.Find(tab => tab.Page == each.Page).IfAlive() ?? MakeTab(each.Title, each.Page))];
        foreach (var gone in former.Except(_tabList))
        {
            gone.Page.SceneObject.DestroyNow();
            gone.SceneObject.DestroyNow();
        }

        _tabList.ForEach(tab => tab.SceneObject.SetAsLastSibling());
        Current = chosen.IsAlive() && _tabList.Contains(chosen)
            ? _tabList.IndexOf(chosen)
            : Math.Clamp(Current, 0, Math.Max(0, _tabList.Count - 1));
    }

    protected override void OnCreated()
    {
        if (!_init)
            ChangeTab(0);
    }

    private TabButton MakeTab(Label title, Element page)
    {
        page.Stretch = new Border(24, 18, 30, 18);
        _paper.Add(page);
        var tab = _tabs.Add(new TabButton(title, page));
        tab.Chosen += () => ChangeTab(_tabList.IndexOf(tab));
        return tab;
    }

    private sealed class TabButton : Element
    {
        private readonly Image _back = new(Art.TabOther) { IsTarget = true };
        private readonly Label _title;

        public TabButton(Label title, Element page)
        {
            (Grow, _title, Page) = (1, title, page);
            With = [_back, new OvButton(() => Chosen?.Invoke()) { Se = OvButton.SeType.Slide }];
            Children = [_title];
        }

        public event Action? Chosen;

        public Element Page { get; }

        public void ShowChosen(bool isChosen)
        {
            _back.Sprite = isChosen ? Art.TabChosen : Art.TabOther;
        }
    }
}

/*
 * Builds what the pager shows: a window with the sliding sheet, a row of page icons and, unless
 * tabbed, an arrow on either side. Arrows, icons and drags all end in ChangePage or ChangePageTo,
 * which set the page and start the motion that OnUpdate carries out. Icons are made during
 * InitWithRule and live until ClearPage.
 */
namespace Qel.Client.App;

public sealed partial class ListScroller
{
    private readonly List<PageIconManager> _pageIconList = [];
    private readonly OvButton _arrowL;
    private readonly OvButton _arrowR;
    private readonly Row _icons = new() { Gap = 8, Pack = Align.Center, Height = 48 };
    private readonly Crop _window = new() { Grow = 1 };
    private readonly TouchEventTriggerManager _touch = new();

    /// <param name="isTabbed">The pages' icons stand above like tabs, and there are no arrows.</param>
    public ListScroller(bool isTabbed = false)
    {
        Grow = 1;
        if (isTabbed)
            _icons.Pack = Align.Start;
        // Made for tabs too, though left out of that layout, because ShowArrows sets both without
        // asking.
        _arrowL = new OvButton(Art.IconBack, ButtonLook.RoundSky, () => ChangePage(-1)) { Se = OvButton.SeType.None };
        _arrowR = new OvButton(Art.IconNext, ButtonLook.RoundSky, () => ChangePage(1)) { Se = OvButton.SeType.None };
        // The start sets both touch positions alike, so the drag measures 0 until the first
        // update; the end turns the page.
        _touch.AddButtonCallback(SlideViewStart, TouchMode.PointerDown);
        _touch.AddButtonCallback(SlideViewUpdate, TouchMode.HorizontalDrag);
        _touch.AddButtonCallback(SlideViewEnd, TouchMode.EndHorizontalDrag);
        Layout = isTabbed ? new Column { Align = Align.Stretch, Children = [_icons, _window] } : new Column
        {
            Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row { Grow = 1, Gap = 8, Align = Align.Center, Children = [_arrowL, _window, _arrowR] },
                _icons,
            ],
        };
    }

    /// <summary>What slides. Drags that begin on it turn the page.</summary>
    public required Element Sheet
    {
        get;
        init
        {
            field = value;
            value.Stretch = 0;
            _window.Add(value);
            _window.SceneObject.Add(new HitArea());
            // Sits on the window, which stays put while the sheet slides.
            _window.SceneObject.Add(_touch);
        }
    }

    /// <summary>Half of the way that a page slides.</summary>
    public int ScrollWidth { get; init; } = 800;

    public Element PageIconParent => _icons;

    /// <summary>For rows that pass their touches on.</summary>
    public TouchEventTriggerManager Touch => _touch;

    public Template<PageIconManager> PageIcon { get; init; } = new(() => new PageIconManager());

    /// <summary>
    /// PageNumber counts from 0, icons from 1.
    /// </summary>
    public void RefleshPageIcon() => _pageIconList.ForEach(icon => icon.IsSelected(PageNumber + 1));

    public void UpdatePageIcon()
    {
        // Makes no icons: with five made, a reset to three pages hides the last two.
        for (var i = 0; i < _pageIconList.Count; i++)
            _pageIconList[i].IsShown = i < MaxPageNum;
    }

    public void ClearPage()
    {
        foreach (var icon in _pageIconList)
            icon.SceneObject.Destroy();
        _pageIconList.Clear();
        OnChangePage.RemoveAllListeners();
    }

    public void EnableTab(int index, bool value)
    {
        // Counts the icons made, not pages: if the rule skips page 1, index 1 is page 2's icon.
        if (index < _pageIconList.Count)
            _pageIconList[index].EnableButton(value);
    }

    public void ChangeTabName(int index, string name)
    {
        if (index < _pageIconList.Count)
            _pageIconList[index].ChangeTitle(name);
    }

    /// <summary>They are made once, until all are cleared.</summary>
    private void MakePageIcons(Func<int, bool> rule)
    {
        // A new count or rule changes no icons unless ClearPage ran before.
        if (_pageIconList.Count > 0)
            return;

        for (var page = 0; page < MaxPageNum; page++)
        {
            if (!rule(page))
                continue;

            var icon = PageIcon.Create(_icons.SceneObject);
            icon.Init(page + 1);
            // The icon hands back its number from 1, as ChangePageTo expects.
            icon.AddListener(ChangePageTo);
            _pageIconList.Add(icon);
        }
    }

    private void ShowArrows()
    {
        _arrowL.IsShown = MaxPageNum > 1;
        _arrowR.IsShown = MaxPageNum > 1;
    }
}

/*
 * Lays a bar and a page list over the gallery and turns pages by button or key. All ways of
 * changing the page end in Show, which closes the list, tells the gallery and then brings title
 * and highlight up to date. OnUpdate reads the keys and slides the bar towards its shown or hidden
 * place, as the time in _hideAt decides.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// The way through the gallery: a bar with the page's name, which comes down when the pointer is at the upper edge or the
/// page has just changed, and a list of all pages. Page up and page down turn, F1 opens the list.
/// </summary>
public sealed class GalleryMenu : Canvas
{
    private const int Order = 3500;
    private const float BarHeight = 72;
    private const float SecondsShown = 2.5f;

    private readonly Gallery _gallery;
    private readonly OvButton _title;
    private readonly Row _bar;
    private readonly Panel _list;
    private readonly OvButton[] _pages;
    /// <summary>
    /// Moment on the clock of Time.RealNow from which the bar goes up; it is pushed on while the
    /// pointer is at the edge or the list is open.
    /// </summary>
    private double _hideAt;

    public GalleryMenu(Gallery gallery)
    {
        _gallery = gallery;
        SortingOrder = Order;
        SceneObject.SurvivesSceneLoads = true;
        _title = new OvButton("", ButtonLook.Milk, ToggleList) { Width = 300, Height = 52 };
        _bar = new Row
        {
            Anchor = Anchor.UpperCenter, Gap = 8, Align = Align.Center, Back = Art.Cloth, Padding = new Border(16, 8),
            Children =
            [
                new OvButton(Art.IconBack, ButtonLook.Sky, () => Turn(-1)) { Width = 64, Height = 52 },
                _title,
                new OvButton(Art.IconNext, ButtonLook.Sky, () => Turn(1)) { Width = 64, Height = 52 },
            ],
        };
        // Same order as Gallery.Pages, so that ShowPage can compare a button's number with Index.
        // Reading Pages here makes the full list.
        _pages = [.. Gallery.Pages.Select(page => new OvButton(page.Name, ButtonLook.Sky, () => Show(page)))];
        // Needs _pages to be filled, as the buttons become children of the grid.
        _list = MakeList();
        With = [new OvCanvasScaler()];
        Children = [_list, _bar];
        ShowPage();
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.PageUp))
            Turn(-1);
        if (Input.WentDown(Key.PageDown))
            Turn(1);
        // F1 opens and closes, Escape only closes.
        if (Input.WentDown(Key.F1) || (Input.WentDown(Key.Escape) && _list.SceneObject.IsActive))
            ToggleList();

        if (Input.PointerPosition.Y > Screen.Size.Y - BarHeight || _list.SceneObject.IsActive)
            _hideAt = Time.RealNow + SecondsShown / 2;
        var target = Time.RealNow < _hideAt ? -6 : BarHeight + 10;
        // Covers 30 percent of the way left in each frame: from 82 towards -6 the first step ends
        // at 55.6.
        _bar.Y += (target - _bar.Y) * 0.3f;
    }

    private void Turn(int way)
    {
        var pages = Gallery.Pages;
        // Adding the count keeps the number from going negative: from page 0 of 100 back gives 99.
        Show(pages[(_gallery.Index + way + pages.Count) % pages.Count]);
    }

    private void Show(Page page)
    {
        _list.IsShown = false;
        _gallery.Show(page);
        ShowPage();
    }

    private void ShowPage()
    {
        _title.Text = $"{_gallery.Index + 1}  {_gallery.Page.Name}";
        _hideAt = Time.RealNow + SecondsShown;
        for (var i = 0; i < _pages.Length; i++)
            _pages[i].Look = i == _gallery.Index ? ButtonLook.Gold : ButtonLook.Sky;
    }

    private void ToggleList() => _list.IsShown = !_list.IsShown;

    private Panel MakeList()
    {
        // Fills the screen behind the board, so a click beside the board closes the list.
        var close = new OvButton(ToggleList) { Stretch = 0, With = [new Image(Inks.Night with { A = 0.68f }) { IsTarget = true }] };
        var list = new Panel
        {
            Stretch = 0,
            Children =
            [
                close,
                new Board("Gallery")
                {
                    Width = 1120, Height = 580, Y = -26,
                    Page = new ScrollView
                    {
                        VerticalBar = new OvScrollBar(),
                        Content = new Engine.Grid
                        {
                            Columns = 4, CellSize = new(244, 56), Spacing = new(16), Padding = new Border(6, 6),
                            Children = _pages,
                        },
                    },
                },
            ],
        };
        list.IsShown = false;
        return list;
    }
}

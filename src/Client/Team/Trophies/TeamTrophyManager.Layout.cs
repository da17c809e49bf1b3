/*
 * Lays out the window: the team's points at the upper end, and below them a scroller whose sheet
 * is one row of trophy places. The places are made once and filled again for each page by
 * OnChangePage, so turning pages creates nothing.
 */
namespace Qel.Client.App;

public sealed partial class TeamTrophyManager
{
    /// <summary>
    /// All hidden until a page is filled. The order here is the order in the row, and OnChangePage
    /// relies on it to match places with records.
    /// </summary>
    private readonly TeamTrophyListItem[] _itemList = [.. Enumerable.Range(0, ItemMaxPerPage)
        .Select(_ => new TeamTrophyListItem { IsShown = false })];
    private readonly ListScroller _listScroller;
    /// <summary>
    /// Shows a dash until Init has worked out the total.
    /// </summary>
    private readonly Label _point = new("-pt") { Font = Fonts.Title };

    public TeamTrophyManager()
    {
        (Width, Height) = (1120, 640);
        _listScroller = new() { Sheet = new Row { Gap = 16, Pack = Align.Center, Align = Align.Stretch, Children = _itemList } };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Height = 64, Pack = Align.End, Align = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Back = Art.NightTag, Height = 56, Padding = new Border(20, 4, 24, 6), Gap = 8, Align = Align.Center,
                            Children =
                            [
                                new Image(Art.IconCrown) { Width = 40, Height = 40 },
                                new Words("チームの ポイント") { Font = Fonts.Tag },
                                _point,
                            ],
                        },
                    ],
                },
                _listScroller,
            ],
        };
    }
}

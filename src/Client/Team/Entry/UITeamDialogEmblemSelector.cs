/*
 * Lets the player pick an emblem from pages, with the present one and the choice side by side
 * above them. One set of icons serves all pages: OnChangePageAction gives them the ids of the
 * page, and a tap on one reaches Choose, which stores the id and marks the icon. EmblemId starts
 * as the present emblem, so it can be read even if nothing was tapped.
 */
namespace Qel.Client.App;

/// <summary>Chooses one of the emblems that teams can bear.</summary>
public sealed class UITeamDialogEmblemSelector : DialogContents
{
    /// <summary>
    /// Six columns by three rows; the scroller's height below counts on those three, so change them
    /// together.
    /// </summary>
    private const int ItemMaxPerPage = 18;
    private const int Columns = 6;
    private const float Cell = 92;

    private readonly Image _selectIcon = MakeIcon();
    private readonly TeamEmblemIcon[] _itemList;

    public UITeamDialogEmblemSelector(long currentEmblemId)
    {
        var current = MakeIcon();
        _itemList = [.. Enumerable.Range(0, ItemMaxPerPage).Select(_ => new TeamEmblemIcon(Choose))];
        var pages = new ListScroller
        {
            Width = Columns * (Cell + 8) + 160, Height = 3 * (Cell + 8) + 60,
            Sheet = new Engine.Grid
            {
                Columns = Columns, CellSize = new(Cell), Spacing = new(8),
                Align = Anchor.MiddleCenter, Children = _itemList,
            },
        };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Center,
            Children =
            [
                new Row
                {
                    Gap = 24, Align = Align.Center,
                    Children = [current, new Image(Art.IconNext) { Width = 44, Height = 44 }, _selectIcon],
                },
                pages,
            ],
        };
        // Set before the pages are started, because ShowChoice compares with it as soon as a page
        // is filled.
        EmblemId = currentEmblemId;
        SpriteManager.GetTeamEmblem(currentEmblemId, current.Reveal);
        SpriteManager.GetTeamEmblem(currentEmblemId, _selectIcon.Reveal);
        // Rounds up, so that a last page that isn't full still counts: 36 emblems give 53 / 18 = 2
        // pages, 37 give 54 / 18 = 3.
        pages.Init((MasterdataManager.All<MstEmblemRecord>().Count + ItemMaxPerPage - 1) / ItemMaxPerPage, OnChangePageAction);
    }

    public long EmblemId { get; private set; }

    private static Image MakeIcon() => new() { Width = 84, Height = 84, PreserveAspect = true, Enabled = false };

    private void OnChangePageAction(int page)
    {
        // Pages count from 0. With 37 emblems page 2 skips 36 and gets one, and the other 17 icons
        // are hidden.
        var emblems = MasterdataManager.All<MstEmblemRecord>().Skip(page * ItemMaxPerPage).Take(ItemMaxPerPage).ToArray();
        for (var i = 0; i < _itemList.Length; i++)
        {
            _itemList[i].IsShown = i < emblems.Length;
            if (i < emblems.Length)
                _itemList[i].Init(emblems[i].Id);
        }

        // The icons bear other ids now, so the mark has to be worked out again after they are
        // filled.
        ShowChoice();
    }

    private void Choose(long id)
    {
        EmblemId = id;
        ShowChoice();
        SpriteManager.GetTeamEmblem(id, _selectIcon.Reveal);
    }

    /// <summary>
    /// If the choice is on another page, no icon shown here is marked; the mark returns with its
    /// page.
    /// </summary>
    private void ShowChoice() => Array.ForEach(_itemList, item => item.ShowSelect(item.EmblemId == EmblemId));
}

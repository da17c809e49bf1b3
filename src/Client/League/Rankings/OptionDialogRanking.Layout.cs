/*
 * Builds the controls of the ranking dialog and holds the helpers that set up the old ranking and
 * fill the banner. The first two tabs share one panel, whose grid is filled anew for whichever of
 * them is open. The third tab stacks the list of past seasons and the list of their best players,
 * and the season code shows one of the two at a time. Rows are filled through callbacks that read
 * the dialog's arrays by index, so those arrays must be set before the item counts.
 */
namespace Qel.Client.App;

public sealed partial class OptionDialogRanking
{
    private readonly EndlessGrid<RankingContents> _gridNowRanking;
    private readonly EndlessGrid<RankingOldSeasonItem> _gridSeasonList;
    private readonly FreeSizeScrollView _freeGridOldRanking = new() { Stretch = 0, FillsWidth = true, VerticalBar = new OvScrollBar() };
    private readonly TabListManager _tabListMng;
    private readonly Row _bannerRoot;
    private readonly Image _bannerIcon = new(Art.IconLeague) { Width = 56, Height = 56 };
    private readonly Label _bannerTextPeriod = new() { Font = Fonts.Label, Width = 300, Height = 40, Fit = (15, 26) };
    private readonly Label _bannerNowTextRestTime = new() { Font = Fonts.Tag };
    private readonly Label _myOrderText = new()
    {
        Font = Fonts.Label, Width = 170, Height = 40, Fit = (15, 26), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _outSeasonRootGo = MakeNote("つぎの シーズンまで 待ってね。");
    private readonly Label _rankingMessage = MakeNote("");

    public OptionDialogRanking()
    {
        (Width, Height) = (1060, 664);
        // Rows of the running season have no deck. OnUpdateItemIcon looks up the entry for a row
        // by its index when the grid asks for it.
        _gridNowRanking = new(() => new RankingContents(hasDeck: false), OnUpdateItemIcon)
        {
            Stretch = 0, FillsWidth = true, Spacing = new(0, 8),
        };
        // The index goes straight into _oldSeasons, so MaxItemCount must not exceed that array's
        // length.
        _gridSeasonList = new(() => new RankingOldSeasonItem(OnClickOldSeasonButton), (item, index) => item.Show(_oldSeasons[index]))
        {
            Stretch = 0, FillsWidth = true, Spacing = new(0, 8),
        };
        // One panel serves two tabs. The grid and the two notes lie in the same space, so ShowNow
        // and ShowRanking have to switch them against each other.
        var now = new Panel { Children = [_gridNowRanking, _rankingMessage, _outSeasonRootGo] };
        // The order of the pages must match TabId_All, TabId_Mine and TabId_Old, because
        // OnChangeTab compares the id it gets with these.
        _tabListMng = new TabListManager
        {
            Pages =
            [
                (Words.Of("みんな"), now), (Words.Of("じぶんの まわり"), now),
                (Words.Of("まえの シーズン"), new Panel { Children = [_gridSeasonList, _freeGridOldRanking] }),
            ],
        };
        _bannerRoot = new Row
        {
            Back = Art.Cloth, Grow = 1, Height = 72,
            Padding = new Border(20, 4, 28, 4), Gap = 16, Align = Align.Center,
            Children = [_bannerIcon, _bannerTextPeriod, _bannerNowTextRestTime],
        };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Height = 80, Gap = 16, Align = Align.Center, Pack = Align.End,
                    Children =
                    [
                        _bannerRoot,
                        new Row
                        {
                            Back = Art.NightTag, Height = 64, Padding = new Border(20, 4, 22, 6), Gap = 8, Align = Align.Center,
                            Children = [new Words("じぶん") { Font = Fonts.Tag }, _myOrderText],
                        },
                    ],
                },
                _tabListMng,
            ],
        };
    }

    /// <summary>
    /// Notes start hidden and are switched on when there is something to say. An empty text skips
    /// Words.Of and is set later, as ShowRanking does with _rankingMessage.
    /// </summary>
    private static Label MakeNote(string text) =>
        new(text.Length > 0 ? Words.Of(text) : "")
        {
            Stretch = 20, Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true, IsShown = false,
        };

    /// <summary>
    /// Init calls this before a tab is opened, so that the template and the callback are in place
    /// when ShowRankers adds items.
    /// </summary>
    private void PrepareOldRanking()
    {
        // Data ids aren't made automatically, because ShowRankers passes its own: the index into
        // _rankerDisplayDataList.
        _freeGridOldRanking.Initialize(autoCreateDataId: false);
        _freeGridOldRanking.SetItemSpace(new(0, 10));
        _freeGridOldRanking.SetItemPaddingY(10, 10);
        // Template 0 is the one that ShowRankers names in AddItem, and its rows have room for the
        // deck.
        _freeGridOldRanking.RegisterTemplateObj(0, new Template<RankingContents>(() => new RankingContents(hasDeck: true)));
        _freeGridOldRanking.CallbackDisplay = OnUpdateOldRankingContent;
    }

    /// <summary>
    /// ResponseCallback calls this with the season of the answer. A season without a record leaves
    /// the name empty.
    /// </summary>
    private void ShowBanner(MstLeagueSeasonBaseRecord? season, bool isOld)
    {
        _bannerRoot.IsShown = true;
        _bannerRoot.Back = isOld ? Art.ClothRed : Art.Cloth;
        _bannerIcon.Sprite = isOld ? Art.IconCrown : Art.IconLeague;
        _bannerTextPeriod.Text = season?.Name ?? "";
        // The remaining time makes sense for the running season alone, so past ones hide the label
        // and leave its text as it was.
        _bannerNowTextRestTime.IsShown = !isOld;
        if (season is not null && !isOld)
            _bannerNowTextRestTime.Text = Words.Of("あと") + " " + AppTimeUtil.GetTimeText(season.End.InUtc() - TimeUtil.ServerTime);
    }
}

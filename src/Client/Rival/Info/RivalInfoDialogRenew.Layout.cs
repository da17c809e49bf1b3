/*
 * Builds the information dialog with its four tabs: explanation, rules, group rewards and league
 * rewards. The constructor first makes the shared elements, then a TabReference for each tab,
 * which joins a button with a scrolling page, and at last stacks all pages in one panel below the
 * buttons. The nested classes keep hold of the labels inside the pages, so that their texts can be
 * set later without searching the tree. All pages start hidden, so one has to be shown before the
 * dialog has any content.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class RivalInfoDialogRenew
{
    private const int Pages = 4;
    private const int DailyRewards = 4;
    /// <summary>
    /// Length of both ScoreTimeUntils and ScoreTimes, whose entries belong together by index.
    /// </summary>
    private const int TimeBands = 5;

    /// <summary>Scrolls past the chests of the day, so that the player's place shows.</summary>
    private const float InitialScrollValueWithNowRank = 0.7f;

    private readonly TabReference[] _tabRefs;
    private readonly OvButton _slideBtnLeft;
    private readonly OvButton _slideBtnRight;
    private readonly Label _arenaName = new()
    {
        Font = Fonts.Head, Width = 260, Height = 40, Fit = (16, 28), Alignment = Anchor.MiddleCenter,
    };
    private readonly Row _slideRoot;
    /// <summary>
    /// These become the parts of the explanation page, one below the other, and stay disabled while
    /// they have no picture.
    /// </summary>
    private readonly Image[] _howToRefs = [.. Enumerable.Range(0, Pages)
        .Select(_ => new Image { Width = 744, Height = 396, PreserveAspect = true, Enabled = false })];
    private readonly BaseInfoReference _baseInfoRef = new();
    private readonly RivalInfoDialogDailyReward[] _arenaDailyRewards = [.. Enumerable.Range(0, DailyRewards)
        .Select(_ => new RivalInfoDialogDailyReward())];
    /// <summary>
    /// Each tab has rows of its own, as an element can't stand in two grids at once.
    /// </summary>
    private readonly RivalItemReward[] _rankOrderRewardsArena = MakePlaces();
    private readonly RivalItemReward[] _rankOrderRewardsSeason = MakePlaces();
    /// <summary>
    /// Both locators measure 420 by 56, just as the Root of CurrentRankOrderReference does. That
    /// exists once and is put in neither here, so it has to be given one of them as parent to be
    /// seen.
    /// </summary>
    private readonly Panel _arenaLocator = new() { Width = 420, Height = 56 };
    private readonly Panel _seasonLocator = new() { Width = 420, Height = 56 };
    private readonly CurrentRankOrderReference _currentRankOrderReference = new();

    public RivalInfoDialogRenew()
    {
        (Width, Height) = (1000, 640);
        (_slideBtnLeft, _slideBtnRight) = (MakeArrow(Art.IconBack, OnClickSlideLeft), MakeArrow(Art.IconNext, OnClickSlideRight));
        // Stands between the tab buttons and the pages, outside the scroll views, so the arena's
        // name and the arrows stay put while a page scrolls.
        _slideRoot = new Row
        {
            Height = 64, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children = [Place(_slideBtnLeft), _arenaName, Place(_slideBtnRight)],
        };
        // The first two tabs hand over a finished array of parts, the other two list theirs one by
        // one; the params parameter takes both.
        _tabRefs =
        [
            new(Tab.HowTo, "せつめい", OnClickTabHowTo, _howToRefs),
            new(Tab.Base, "ルール", OnClickTabBase, _baseInfoRef.Parts),
            new(
                Tab.Arena, "グループの ごほうび", OnClickTabArena,
                new Words("1日のごほうび") { Font = Fonts.Strong },
                new Row { Gap = 16, Children = _arenaDailyRewards },
                new Words("グループの順位の ごほうび") { Font = Fonts.Strong },
                _arenaLocator, MakeGrid(_rankOrderRewardsArena)),
            new(
                Tab.Season, "リーグの ごほうび", OnClickTabSeason,
                new Words("グループの リーグ順位の ごほうび") { Font = Fonts.Strong },
                _seasonLocator, MakeGrid(_rankOrderRewardsSeason)),
        ];
        // The four buttons of 218 with three gaps of 8 take 896 of the 1000 in width, so a fifth
        // tab would need narrower ones. The pages share the panel that grows into the remaining
        // height.
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row { Height = 56, Gap = 8, Pack = Align.Center, Children = [.. _tabRefs.Select(tab => tab.SelectBtn)] },
                _slideRoot,
                new Panel { Grow = 1, Children = [.. _tabRefs.Select(tab => tab.Root)] },
            ],
        };
    }

    /// <summary>
    /// Stretch 0 makes the arrow fill the panel of 60 by 60 that Place puts around it.
    /// </summary>
    private static OvButton MakeArrow(Sprite icon, Action click) =>
        new(icon, ButtonLook.RoundSky, click) { Stretch = 0, Se = OvButton.SeType.Slide };

    /// <summary>The name stays in its place where there is no arrow.</summary>
    private static Panel Place(OvButton arrow) => new() { Width = 60, Height = 60, Children = [arrow] };

    private static RivalItemReward[] MakePlaces()
    {
        var rows = Enumerable.Range(0, Places).Select(_ => new RivalItemReward()).ToArray();
        // Places count from 1 and the array from 0, so the row at index 0 gets place 1.
        for (var i = 0; i < rows.Length; i++)
            rows[i].SetRankOrder(i + 1);
        return rows;
    }

    private static Engine.Grid MakeGrid(RivalItemReward[] rows) => new()
    {
        Columns = 2, CellSize = new(RivalItemReward.Wide, RivalItemReward.Tall),
        Spacing = new(16, 8), Children = rows,
    };

    /// <summary>A page with its tab.</summary>
    private sealed class TabReference
    {
        /// <summary>
        /// The parts go into the scrolling column in the order given. Root is what gets shown or
        /// hidden, and the scroll view within it goes along.
        /// </summary>
        public TabReference(Tab type, string title, Action select, params IReadOnlyList<Element> parts)
        {
            TabType = type;
            SelectBtn = new OvButton(Words.Of(title), ButtonLook.Milk, select) { Width = 218, Height = 54, Se = OvButton.SeType.Tap };
            ScrollRect = new ScrollView
            {
                Stretch = 0, Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar(),
                Content = new Column { Gap = 8, Padding = new Border(4, 8, 24, 12), Align = Align.Center, Children = parts },
            };
            Root = new Panel { Stretch = 0, IsShown = false, Children = [ScrollRect] };
        }

        public Tab TabType { get; }

        public OvButton SelectBtn { get; }

        public Panel Root { get; }

        public ScrollView ScrollRect { get; }
    }

    /// <summary>
    /// Makes the rules page and keeps the labels whose values aren't known at construction.
    /// </summary>
    private sealed class BaseInfoReference
    {
        /// <summary>
        /// Parts is put together in the constructor because a property initializer can't refer to
        /// other instance properties; their own initializers have run by now. RankOrders is indexed
        /// by group id, so its entry 0 exists but gets no column, as the id 0 is filtered out.
        /// </summary>
        public BaseInfoReference() => Parts =
        [
            new Row
            {
                Gap = 40, Align = Align.Center,
                Children = [MakePair("シーズン", ArenaOpenPeriod), MakePair("1日のバトルの時間", BattleOpenHour)],
            },
            new Row { Gap = 8, Children = DayInfos },
            new Words("アリーナは リーグの順位で きまるよ") { Font = Fonts.Strong },
            new Row
            {
                Gap = 8,
                Children =
                [
                    .. Enum.GetValues<MstRivalGroupEnum>().Where(group => group != 0).Select(group => new Column
                    {
                        Back = Art.Slip, Width = 212, Padding = new Border(12, 12, 12, 14), Gap = 2, Align = Align.Center,
                        Children =
                        [
                            new Label(RivalUtil.GetArenaTitle(group))
                            {
                                Font = Fonts.Strong, Width = 188, Height = 28,
                                Fit = (15, 21), Alignment = Anchor.MiddleCenter,
                            },
                            RankOrders[(int)group],
                        ],
                    }),
                ],
            },
            new Words("バトルの ポイント") { Font = Fonts.Strong },
            new Row
            {
                Gap = 24, Align = Align.Start,
                Children =
                [
                    new Column
                    {
                        Back = Art.Slip, Width = 420, Padding = new Border(26, 18, 26, 20),
                        Gap = 8, Align = Align.Stretch,
                        Children =
                        [
                            MakeLine(Message.Get(MstMessageEnum.RivalBattleResultWin), ScoreWin),
                            MakeLine(Message.Get(MstMessageEnum.RivalBattleResultDraw), ScoreDraw),
                            MakeLine(Message.Get(MstMessageEnum.RivalBattleResultLose), ScoreLose),
                            MakeLine(Words.Of("さいしょのタワー"), ScoreFirstTower),
                        ],
                    },
                    new Column
                    {
                        Back = Art.Slip, Width = 420, Padding = new Border(26, 18, 26, 20),
                        Gap = 8, Align = Align.Stretch,
                        Children =
                        [
                            new Words("はやく勝つと") { Font = Fonts.Caption },
                            .. ScoreTimeUntils.Zip(ScoreTimes, (until, score) => new Row
                            {
                                Height = 30, Align = Align.Center, Children = [until, score],
                            }),
                        ],
                    },
                ],
            },
        ];

        /// <summary>
        /// The top-level rows of the page from top to bottom, taken over as they are by the rules
        /// tab.
        /// </summary>
        public Element[] Parts { get; }

        public Label ArenaOpenPeriod { get; } = new() { Font = Fonts.Head };

        public Label BattleOpenHour { get; } = new() { Font = Fonts.Head };

        /// <summary>By the ids of groups.</summary>
        public Label[] RankOrders { get; } = [.. Enum.GetValues<MstRivalGroupEnum>()
            .Select(_ => new Label { Font = Fonts.Caption, Width = 188, Height = 26, Fit = (15, 20), Alignment = Anchor.MiddleCenter })];

        /// <summary>
        /// As many cards as the season has days, so the row follows SeasonDayCount without a change
        /// here.
        /// </summary>
        public RivalInfoDialogDayRule[] DayInfos { get; } = [.. Enumerable.Range(0, RivalManager.SeasonDayCount)
            .Select(_ => new RivalInfoDialogDayRule())];

        public Label ScoreWin { get; } = MakeScore();

        public Label ScoreDraw { get; } = MakeScore();

        public Label ScoreLose { get; } = MakeScore();

        public Label ScoreFirstTower { get; } = MakeScore();

        /// <summary>
        /// Zip pairs each of these with the score of the same index and stops at the shorter array,
        /// so a differing length would silently drop lines.
        /// </summary>
        public Label[] ScoreTimeUntils { get; } = [.. Enumerable.Range(0, TimeBands)
            .Select(_ => new Label { Font = Fonts.Body, Grow = 1 })];

        public Label[] ScoreTimes { get; } = [.. Enumerable.Range(0, TimeBands).Select(_ => MakeScore())];

        /// <summary>
        /// One width and alignment to the right put the numbers of all lines in a column below each
        /// other.
        /// </summary>
        private static Label MakeScore() => new() { Font = Fonts.Strong, Width = 90, Alignment = Anchor.MiddleRight };

        /// <summary>
        /// The name grows into the free width and so pushes the score to the right edge.
        /// </summary>
        private static Row MakeLine(string name, Label score) => new()
        {
            Height = 32, Align = Align.Center,
            Children = [new Label(name) { Font = Fonts.Body, Grow = 1 }, score],
        };

        private static Row MakePair(string name, Label value) =>
            new() { Gap = 8, Align = Align.Center, Children = [new Words(name) { Font = Fonts.Body }, value] };
    }

    /// <summary>Says where the player stands.</summary>
    private sealed class CurrentRankOrderReference
    {
        private readonly Label _name = new() { Font = Fonts.Tag };
        private readonly Label _rankOrder = new() { Font = Fonts.Title };
        /// <summary>
        /// Takes the place of the number when there is none; Show switches between the two.
        /// </summary>
        private readonly Label _noRankTxt = new("---") { Font = Fonts.Title };

        public CurrentRankOrderReference() => Root = new Row
        {
            Back = Art.NightTag, Width = 420, Height = 56, Padding = new Border(24, 4, 24, 6),
            Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children = [_name, _rankOrder, _noRankTxt],
        };

        public Row Root { get; }

        /// <summary>
        /// A place of 12 shows "12", while 0 or less shows the dashes. The tab's own wording comes
        /// in as name, which lets one tag serve for group and league.
        /// </summary>
        public void Show(string name, int place)
        {
            _name.Text = name;
            (_rankOrder.IsShown, _noRankTxt.IsShown) = (place > 0, place <= 0);
            // Also written without a place, which does no harm because the label is hidden then.
            _rankOrder.Text = place.ToString(CultureInfo.InvariantCulture);
        }
    }
}

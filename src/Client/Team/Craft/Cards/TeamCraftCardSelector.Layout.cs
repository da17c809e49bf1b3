/*
 * Builds the window of the card selection: a header with the tabs, the number still free and a
 * button to start over, above a scroller with two rows of seven frames. The frames are made once
 * and refilled for each page, so their number has to match ItemMaxPerPage. The other part of the
 * class drives these elements: ChangeTab sets the tabs and the page count, OnChangePageAction
 * fills the frames and ShowCounts writes the numbers.
 */
namespace Qel.Client.App;

public sealed partial class TeamCraftCardSelector
{
    private const int ItemsInRow = 7;
    private const float Gap = 16;
    /// <summary>
    /// Seven cells of 100 with six gaps of 16 between them: 7 * 116 - 16 = 796.
    /// </summary>
    private const float RowWidth = ItemsInRow * (TeamCraftCardFrame.CellWidth + Gap) - Gap;

    private readonly TabButtonInfo[] _tabButtons;
    private readonly ListScroller _listScroller;
    private readonly List<TeamCraftCardFrame> _itemList = [.. Enumerable.Range(0, ItemMaxPerPage).Select(_ => new TeamCraftCardFrame())];
    private readonly Label _remainSelectNum = new() { Font = Fonts.Head, Width = 44, Alignment = Anchor.MiddleCenter };
    private readonly Label _noCards = new(Words.Of("この レアリティの カードは まだ ありません"))
    {
        Font = Fonts.Body, IsShown = false, IsOutsideLayout = true, Anchor = Anchor.MiddleCenter,
    };

    public TeamCraftCardSelector()
    {
        // The order has to follow TabButtonKind, because the position in this array becomes the
        // index that OnChangeTab casts to it.
        Sprite[] rarities = [Art.IconCraftN, Art.IconCraftR];
        _tabButtons = [.. rarities.Select((icon, tab) => new TabButtonInfo(icon, () => OnChangeTab(tab)))];
        _listScroller = new()
        {
            Sheet = new Column
            {
                Padding = new Border(0, 0, 0, 10), Gap = 8, Align = Align.Center,
                Children = [.. _itemList.Chunk(ItemsInRow).Select(MakeRow)],
            },
        };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 8, Width = 1030, Height = 648, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Height = 60, Gap = 8, Align = Align.Center,
                    Children =
                    [
                        .. _tabButtons, new Panel { Grow = 1 },
                        new Label(Message.Get(MstMessageEnum.TermCraftSelectDialog)) { Font = Fonts.Strong },
                        _remainSelectNum,
                        new OvButton(Words.Of("えらびなおす"), ButtonLook.Milk, Clear) { Width = 170, Height = 56, Se = OvButton.SeType.Cancel },
                    ],
                },
                _listScroller,
            ],
        };
        Add(_noCards);
    }

    private static Row MakeRow(TeamCraftCardFrame[] cards) =>
        new() { Gap = Gap, Width = RowWidth, Height = TeamCraftCardFrame.CellHeight, Children = cards };

    /// <summary>A tab with how many of its cards are chosen and how many can be. It looks different while its page shows.</summary>
    private sealed class TabButtonInfo : Element
    {
        /// <summary>
        /// Two looks of the same tab, of which SetSelected shows one. Both get their numbers at the
        /// same time, so a switch needs no new text.
        /// </summary>
        private readonly Unit _front = new(Art.SlipChosen);
        private readonly Unit _back = new(Art.Slip);
        private readonly Image _icon;

        public TabButtonInfo(Sprite icon, Action onClick)
        {
            (Width, Height) = (176, 58);
            _icon = new(icon) { Anchor = Anchor.MiddleLeft, X = 14, Width = 48, Height = 48 };
            Children = [_back, _front, _icon, new OvButton(onClick) { Stretch = 0, With = [new HitArea()], Se = OvButton.SeType.Tap }];
        }

        public void SetSelected(bool isSelected) => (_front.IsShown, _back.IsShown) = (isSelected, !isSelected);

        public void SetSelectionCardNum(int num) => (_front.Chosen.Text, _back.Chosen.Text) = ($"{num}", $"{num}");

        /// <summary>
        /// Despite the name, ChangeTab passes the allowance for the rarity here, not how many cards
        /// the player has.
        /// </summary>
        public void SetPossessionCardNum(int num) => (_front.Most.Text, _back.Most.Text) = ($"/{num}", $"/{num}");

        private sealed class Unit : Element
        {
            public Unit(Sprite back)
            {
                (Stretch, Back) = (0, back);
                Children = [new Row
                {
                    // The icon begins at 14 and is 48 wide, so 62 lets the numbers start where it
                    // ends.
                    Stretch = new Border(62, 4, 10, 6), Align = Align.Center, Pack = Align.Center,
                    Children = [Chosen, Most],
                }];
            }

            public Label Chosen { get; } = new() { Font = Fonts.Head };

            public Label Most { get; } = new() { Font = Fonts.Strong };
        }
    }
}

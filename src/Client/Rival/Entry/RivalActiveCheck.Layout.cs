/*
 * Builds the elements of the panel that shows the player's expected arena: a column of arena cards
 * on the left, and on the right his own arena, the entry notice and a strip of explaining
 * pictures. The constructor creates all of them once and leaves empty whatever depends on the
 * player; SetUp fills that in, so it has to run before the panel has anything to tell. The nested
 * classes bundle the elements of a card, a marker or the notice, which lets SetUp reach them by
 * group id or by field. Markers and the player's icon get no place in the layout here: SetUp hangs
 * them on a card's locators.
 */
namespace Qel.Client.App;

public sealed partial class RivalActiveCheck
{
    public const float Wide = 800;
    public const float Tall = 520;

    /// <summary>
    /// ShowSlides asks for one picture per page, counted from 0, so 5 pages need the pictures 00 to
    /// 04. A higher count needs further pictures as well.
    /// </summary>
    private const int Pages = 5;
    private const float SlideWidth = 404;
    private const float SlideHeight = 216;

    private readonly Image _emblemIcon = new() { Width = 112, Height = 112, PreserveAspect = true };
    private readonly Label _emblemName = new()
    {
        Width = 190, Height = 36, Font = Fonts.Head, Fit = (16, 28), Alignment = Anchor.MiddleLeft,
    };

    /// <summary>By the ids of groups; the first one is for who belongs to none.</summary>
    private readonly GroupReference[] _groupReferences = [.. Enum.GetValues<MstRivalGroupEnum>()
        .Select(group => new GroupReference(group))];
    /// <summary>
    /// One instance is enough for each marker, since it stands on one card at a time and Mark moves
    /// it by changing its parent.
    /// </summary>
    private readonly ArenaMarker _expectArenaReference = new(Words.Of("きみはここ！"));
    private readonly ArenaMarker _nextArenaReference = new(Words.Of("つぎの目標"));
    private readonly Label _nextArenaName = new() { Font = Fonts.Strong, Width = 150, Height = 26, Fit = (15, 20) };
    private readonly Row _nextArena;
    private readonly Label _inciteMessage = new(Words.Of("あつい バトルが 待っているよ！"))
    {
        Width = 390, Height = 26, Font = Fonts.Caption, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
    };
    private readonly EntryRefernce _entryRefernce = new();
    /// <summary>
    /// Five pages of 404 side by side make a strip 2020 wide. Sliding moves the strip as a whole,
    /// while the pictures keep their places in it.
    /// </summary>
    private readonly Panel _slideRoot = new() { Anchor = Anchor.MiddleLeft, Width = SlideWidth * Pages, Height = SlideHeight };
    private readonly SlidePage[] _slides;
    private readonly OvButton _leftButton;
    private readonly OvButton _rightButton;
    private readonly LeagueRankingContentsOtherIcon _playerIcon = new();

    public RivalActiveCheck()
    {
        (Width, Height) = (Wide, Tall);
        _nextArena = new Row { Gap = 8, Align = Align.Center, Children = [new Words("つぎの目標") { Font = Fonts.Caption }, _nextArenaName] };
        // Page 2 lies at X 808 in the strip and gets the offset -808, which brings it to the left
        // edge of the crop.
        _slides = [.. Enumerable.Range(0, Pages)
            .Select(page => new SlidePage(_slideRoot.Add(MakePicture(page)), -page * SlideWidth))];
        _leftButton = MakeArrow(Art.IconBack, Anchor.MiddleLeft, OnClickLeftSlider);
        _rightButton = MakeArrow(Art.IconNext, Anchor.MiddleRight, OnClickRightSlider);
        Layout = new Row
        {
            Back = Art.WindowRival, Padding = new Border(30, 30, 30, 34), Gap = 16, Align = Align.Stretch,
            Children =
            [
                new Column
                {
                    // Of the 800 in width, 60 go to the padding, 306 to this column and 16 to the
                    // gap; the 418 left have to hold the slides of 404.
                    Width = 306, Gap = 8, Align = Align.Stretch, Pack = Align.Center,
                    Children = [.. _groupReferences.Select(group => group.Root)],
                },
                new Column
                {
                    Grow = 1, Gap = 8, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Gap = 8, Align = Align.Center,
                            Children =
                            [
                                _emblemIcon,
                                new Column
                                {
                                    Gap = 2, Align = Align.Start,
                                    Children = [new Words("きみのアリーナ") { Font = Fonts.Caption }, _emblemName, _nextArena],
                                },
                            ],
                        },
                        _entryRefernce.BackGround, _entryRefernce.EntryHint, _inciteMessage,
                        new Panel
                        {
                            Width = SlideWidth, Height = SlideHeight,
                            Children = [new Crop { Stretch = 0, Children = [_slideRoot] }, _leftButton, _rightButton],
                        },
                    ],
                },
            ],
        };
        // The card of id 0 stays in the array so that an id can serve as index, but it is hidden.
        // If SetUp finds no arena, marker and icon go to its locators and are out of sight with
        // it.
        _groupReferences[0].Root.IsShown = false;
        // The lambda asks for the manager at the click, not while the panel is being built.
        Add(RivalManager.MakeInfoButton(static () => RivalManager.Instance.OnClickInfoActiveCheck()));
    }

    /// <summary>
    /// Disabled as long as there is no sprite; ShowSlides passes the picture's Reveal to the loader
    /// as callback.
    /// </summary>
    private static Image MakePicture(int page) => new()
    {
        Anchor = Anchor.MiddleLeft, X = page * SlideWidth, Width = SlideWidth, Height = SlideHeight,
        PreserveAspect = true, Enabled = false,
    };

    /// <summary>
    /// The arrows are siblings of the crop, not its children, so they can stick out by 16 over the
    /// edge without being cut off.
    /// </summary>
    private static OvButton MakeArrow(Sprite icon, Anchor side, Action click) =>
        new(icon, ButtonLook.RoundSky, click)
        {
            Anchor = side, X = side == Anchor.MiddleLeft ? -16 : 16,
            Width = 52, Height = 52, Se = OvButton.SeType.Slide,
        };

    /// <summary>One arena of the four, the highest on top.</summary>
    private sealed class GroupReference
    {
        /// <summary>
        /// Property initializers run before this body, so emblem, text roots and locators exist
        /// when they become children here.
        /// </summary>
        public GroupReference(MstRivalGroupEnum group)
        {
            var name = group == 0 ? "" : RivalUtil.GetArenaTitle(group);
            Root = new Image(Art.Slip)
            {
                Height = 106,
                Children =
                [
                    Emblem,
                    new Label(name)
                    {
                        Anchor = Anchor.UpperLeft, X = 88, Y = -18,
                        Width = 150, Height = 28, Font = Fonts.Strong, Fit = (15, 21),
                    },
                    TextRootON, TextRootOFF, PlayerLocator, MarkLocator,
                ],
            };
            TextRootON.Add(RankOrderON);
            TextRootOFF.Add(RankOrderOFF);
        }

        public Image Root { get; }

        public Image Emblem { get; } = new()
        {
            Anchor = Anchor.MiddleLeft, X = 14, Width = 64, Height = 64, PreserveAspect = true, Enabled = false,
        };

        /// <summary>
        /// Lies exactly where TextRootOFF does; Show lets one of the two be seen.
        /// </summary>
        public Panel TextRootON { get; } = new() { Anchor = Anchor.LowerLeft, X = 88, Y = 22, Width = 150, Height = 28 };

        public Panel TextRootOFF { get; } = new() { Anchor = Anchor.LowerLeft, X = 88, Y = 22, Width = 150, Height = 28 };

        /// <summary>
        /// Has no size, as it is just the point that ShowPlayer makes the parent of the player's
        /// icon.
        /// </summary>
        public Panel PlayerLocator { get; } = new() { Anchor = Anchor.MiddleRight, X = -42, Y = -6, Width = 0, Height = 0 };

        /// <summary>Over the upper edge.</summary>
        public Panel MarkLocator { get; } = new() { Anchor = Anchor.UpperRight, X = -70, Y = 4, Width = 0, Height = 0 };

        private Label RankOrderON { get; } = new() { Stretch = 0, Font = Fonts.Strong with { Color = Inks.Loss }, Fit = (15, 21) };

        private Label RankOrderOFF { get; } = new() { Stretch = 0, Font = Fonts.Caption, Fit = (15, 20) };

        public void Show(bool isOwn, MstRivalGroupRecord? group)
        {
            (TextRootON.IsShown, TextRootOFF.IsShown) = (isOwn, !isOwn);
            // Without a record the text stays as it was. A range from 101 to 300 gives the
            // threshold message with 300; one from 301 whose end is below 1 has no last place to
            // name and gives the bottom message with 301.
            if (group is not null)
            {
                (isOwn ? RankOrderON : RankOrderOFF).Text = group.MlOrderTo >= 1
                    ? Message.Get(MstMessageEnum.RivalActiveCheckRankThreshold, group.MlOrderTo)
                    : Message.Get(MstMessageEnum.RivalActiveCheckRankThresholdBottom, group.MlOrderFrom);
            }
        }
    }

    /// <summary>A flag that hangs on an arena.</summary>
    private sealed class ArenaMarker
    {
        public ArenaMarker(string text)
        {
            var ground = new Image(Art.Pebble) { Stretch = 0 };
            BackGrounds = [ground];
            Root = new Panel
            {
                Width = 138, Height = 40,
                Children =
                [
                    ground,
                    new Label(text) { Stretch = new Border(8, 8, 8, 2), Font = Fonts.Tag, Fit = (15, 20), Alignment = Anchor.MiddleCenter },
                ],
            };
        }

        public Panel Root { get; }

        /// <summary>
        /// Kept apart from Root so that Mark can tint them in the colour of the arena without
        /// searching the children.
        /// </summary>
        public Image[] BackGrounds { get; }
    }

    private sealed class EntryRefernce
    {
        public EntryRefernce() => BackGround = new Image(Art.Slip) { Width = 400, Height = 54, Children = [Text] };

        public Label Text { get; } = new()
        {
            Stretch = new Border(14, 6, 14, 10), Font = Fonts.Label, Fit = (16, 26), Alignment = Anchor.MiddleCenter,
        };

        /// <summary>
        /// Not a child of BackGround, because ShowEntry hides the hint after the entry while the
        /// notice stays.
        /// </summary>
        public Label EntryHint { get; } = new(Words.Of("リーグで1回バトルすると 参加できるよ！"))
        {
            Width = 400, Height = 26, Font = Fonts.Strong, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
        };

        public Image BackGround { get; }
    }

    /// <param name="Image">A page of the explanation.</param>
    /// <param name="Offset">Where all pages lie when this one shows.</param>
    private sealed record SlidePage(Image Image, float Offset);
}

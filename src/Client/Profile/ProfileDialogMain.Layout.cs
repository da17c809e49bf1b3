/*
 * Builds the widgets of the profile dialog once, in the constructor: a portrait on the left with
 * face, title, name, message and team, and on the right three tabs above a row of buttons. Field
 * initializers make the simple widgets, the constructor makes those that need instance methods,
 * and MakePortrait and MakePages then put both kinds into place. No player's data is read here.
 * Init fills the same widgets later through their fields, tints the headings that MakeHeading has
 * collected, and decides which buttons are shown.
 */
namespace Qel.Client.App;

public sealed partial class ProfileDialogMain
{
    private const float Margin = 34;
    /// <summary>
    /// The pages get what the portrait leaves of the width: 1130 - 312 - 2 * 34 - 20 = 730. A wider
    /// portrait narrows the tabs and the button row by as much.
    /// </summary>
    private const float PortraitWidth = 312;
    /// <summary>
    /// Has to hold the stamps of 80 and the buttons of 68 that stand in this row.
    /// </summary>
    private const float FootHeight = 92;
    /// <summary>
    /// The portrait is 640 - 34 - 82 = 524 high, and its column has 490 after the borders of 20 and
    /// 14. The five blocks take 148 + 58 + 56 + 92 + 96 = 450 and the four gaps 32, so 8 are left
    /// before something overflows.
    /// </summary>
    private const float Face = 148;
    private const float StampSize = 80;
    /// <summary>
    /// The portrait column is 312 - 2 * 14 = 284 wide inside, so a centred plate keeps 11 free on
    /// either side.
    /// </summary>
    private const float Plate = 262;
    private const float Pen = 46;

    /// <summary>How wide the blocks of strength are.</summary>
    private static readonly float[] _blocks = [256, 214, 212];

    // In the order of ProfileDisplayType
    private static readonly Sprite[] _userNameBaseSprites = [Art.NamePlateGold, Art.NamePlateBlue, Art.NamePlateGold];
    /// <summary>
    /// Indexed by ProfileDisplayType as well: gold for the own profile, blue for strangers, green
    /// for the own team. A new value of that enum needs an entry here and in the sprites above, or
    /// SetColor reads past the end.
    /// </summary>
    private static readonly Color[] _relationColorList = [Inks.Gold, Inks.Sky, Inks.Leaf];

    /// <summary>
    /// MakeHeading adds each heading it makes, so that SetColor can tint them together without
    /// knowing where they stand.
    /// </summary>
    private readonly List<Image> _headBlList = [];
    private readonly Image _userNameBase = new(Art.NamePlateBlue) { Width = Plate, Height = 56 };
    private readonly PlainLabel _teamName = new() { Font = Fonts.Strong, Height = 30, Fit = (15, 23), Alignment = Anchor.MiddleCenter };
    /// <summary>
    /// Hidden by SetTeamInfo when the shown player has no team.
    /// </summary>
    private readonly Label _teamContribution = new() { Font = Fonts.Caption, Height = 26, Alignment = Anchor.MiddleCenter };
    private readonly ProfileDeck _deck = new();
    /// <summary>
    /// Made in the constructor, because its heading comes from MakeHeading, an instance method that
    /// a field initializer can't call.
    /// </summary>
    private readonly ProfileLeague _rankNow;
    private readonly ProfileLeague _rankMax;
    private readonly Label _totalVictoryNum = new() { Font = Fonts.Display, Height = 86 };
    private readonly ProfileDialogUnitParam[] _unitParamList = ProfileDialogUnitParam.MakeAll(areNarrow: true);
    private readonly UserDataViewController _user;

    /// <summary>
    /// The five anchors stay empty for a player who can't be edited. PlaceEditButtons puts a pen
    /// button into them when Init allows changes, so the layout is the same in both cases.
    /// </summary>
    private readonly Panel _changeButtonNullUserIcon = MakeAnchor();
    private readonly Panel _changeButtonNullUserName = MakeAnchor();
    private readonly Panel _changeButtonNullUserComment = MakeAnchor();

    private readonly Panel _changeButtonNullAchieve = MakeAnchor();
    private readonly Panel _changeButtonNullStamp = MakeAnchor();
    /// <summary>
    /// The index in this list is the place in the stamp deck. UpdateStampList adds icons here and
    /// to the grid together, and reuses them on later calls.
    /// </summary>
    private readonly List<StampIcon> _stampIconList = [];
    private readonly Row _stampGridNull = new() { Gap = 8 };
    /// <summary>
    /// Handed to the UserDataViewController as the root for the title. The place below wraps it
    /// together with the hint and the pen, so that Init can hide the three at once.
    /// </summary>
    private readonly Panel _achieveRoot = new() { Width = Plate, Height = 58 };
    private readonly Panel _achievePlace = new() { Width = Plate, Height = 58 };

    private readonly Image _messagePlace = new(Art.Balloon) { Width = Plate, Height = 92 };
    /// <summary>
    /// Shown by ShowHints while the message is null or empty. Others don't see it, since Init hides
    /// the whole balloon for them in that case.
    /// </summary>
    private readonly Words _messageHint = MakeHint("みんなに ひとこと");
    private readonly Image _achieveHint = new(Art.Hollow) { Stretch = new Border(18, 6), Children = [MakeHint("しょうごうを えらぼう")] };
    /// <summary>
    /// SetColor shows either the stamps, on the own profile, or the copy button, on another's.
    /// SetTeamButton decides on the four team buttons, and Init on the report button.
    /// </summary>
    private readonly Row _btnStamp;
    private readonly OvButton _btnUp;
    private readonly OvButton _btnDown;
    private readonly OvButton _btnInvite;
    private readonly OvButton _btnKick;
    private readonly OvButton _btnCopy;
    private readonly OvButton _btnReport;

    /// <summary>
    /// The order matters: the size comes first because MakePages computes from it, and the tree
    /// comes last because it takes in the buttons, leagues and labels made before.
    /// </summary>
    public ProfileDialogMain()
    {
        (Width, Height) = (1130, 640);
        // Zip pairs by position and stops at the shorter list, so a block without a width here
        // would keep its own. The three widths and two gaps of 4 make 690, which fits into the 730
        // of the pages.
        foreach (var (block, width) in _unitParamList.Zip(_blocks))
            block.Width = width;
        _btnCopy = MakeDeed(Words.Of("デッキを コピー"), ButtonLook.Leaf, OnClickCopyButton);
        _btnUp = MakeDeed(Message.Get(MstMessageEnum.TeamPositionUp_Title), ButtonLook.Sky, OnClickUpTeamPositionButton);
        _btnDown = MakeDeed(Message.Get(MstMessageEnum.TeamPositionDown_Title), ButtonLook.Sky, OnClickDownTeamPositionButton);
        _btnInvite = MakeDeed(Words.Of("しょうたい"), ButtonLook.Sky, OnClickTeamInvite);
        _btnKick = MakeDeed(Message.Get(MstMessageEnum.TeamLeft_Title), ButtonLook.Berry, OnClickTeamLeft);
        _btnReport = MakeDeed(Message.Get(MstMessageEnum.Report), ButtonLook.Milk, OnClickReport);
        (_rankNow, _rankMax) = (new(MakeHeading("いまの リーグ")), new(MakeHeading("さいこうの リーグ")));

        var name = new PlainLabel
        {
            Font = Fonts.Label, Stretch = new Border(30, 4, 30, 8), Fit = (15, 28), Alignment = Anchor.MiddleCenter,
        };
        var message = new PlainLabel
        {
            Font = Fonts.Strong, Stretch = new Border(20, 10, 24, 14),
            Fit = (16, 23), Wraps = true, Alignment = Anchor.MiddleCenter,
        };
        var level = new Label { Stretch = new Border(6, 12, 6, 4), Font = Fonts.Title, Fit = (15, 30), Alignment = Anchor.MiddleCenter };
        var face = new Image { Stretch = 14 };
        // The controller gets the very labels and images that go into the tree below, so a later
        // SetUserData changes what is on screen without a new layout.
        _user = new UserDataViewController { Name = name, Rank = level, Message = message, Icon = face, AchieveRoot = _achieveRoot };
        _messagePlace.Add(_messageHint);
        _messagePlace.Add(message);
        // Half of the pen's width, 46 / 2 = 23, pushes it over the right edge of the balloon, so
        // that it covers less of the text. The title and the name do the same.
        _messagePlace.Add(Put(_changeButtonNullUserComment, Anchor.MiddleRight, Pen / 2, 0));
        _achievePlace.Add(_achieveHint);
        _achievePlace.Add(_achieveRoot);
        _achievePlace.Add(Put(_changeButtonNullAchieve, Anchor.MiddleRight, Pen / 2, 0));
        // Grows with the same weight as the buttons from MakeDeed, beside which it stands in the
        // foot row.
        _btnStamp = new()
        {
            Grow = 1, Gap = 16, Align = Align.Center,
            Children = [new Words("スタンプ") { Font = Fonts.Strong }, _stampGridNull, _changeButtonNullStamp],
        };
        _userNameBase.Add(name);
        _userNameBase.Add(Put(_changeButtonNullUserName, Anchor.MiddleRight, Pen / 2, 0));
        // Both methods read fields that are assigned above; called earlier, they would put null
        // into the tree.
        Children = [MakePortrait(face, level), MakePages()];
    }

    /// <summary>Where a button to change something stands, if it can be changed.</summary>
    private static Panel MakeAnchor() => new() { Width = Pen, Height = Pen };

    /// <summary>Stands where there is nothing yet.</summary>
    private static Words MakeHint(string text) => new(text)
    {
        Stretch = new Border(20, 4, 24, 6), Font = Fonts.Caption, Fit = (15, 20), Alignment = Anchor.MiddleCenter,
    };

    /// <summary>
    /// The equal Grow gives the buttons of the foot row equal shares of its width, whatever the
    /// length of their text.
    /// </summary>
    private static OvButton MakeDeed(string text, ButtonLook look, Action deed) => new(text, look, deed) { Grow = 1, Height = 68 };

    /// <summary>Takes the colour that tells how the players stand to each other.</summary>
    private Image MakeHeading(string text)
    {
        var heading = new Image(Art.GaugeWhite)
        {
            Width = 208, Height = 34,
            Children = [new Words(text)
            {
                Stretch = new Border(10, 0, 10, 2), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
            }],
        };
        // Without this the heading would keep the plain colour of its sprite, as SetColor goes
        // through this list.
        _headBlList.Add(heading);
        return heading;
    }

    /// <summary>Who he is.</summary>
    private Panel MakePortrait(Image face, Label level) => new()
    {
        Anchor = Anchor.LowerLeft, X = Margin, Y = Margin, Width = PortraitWidth, Height = 640 - Margin - 82,
        Children =
        [
            new Image(Art.GladeTall) { Stretch = 0 },
            new Column
            {
                Stretch = new Border(14, 20, 14, 14), Gap = 8, Align = Align.Center,
                Children =
                [
                    new Panel
                    {
                        // The face is inset by 14 on each side and so measures 148 - 28 = 120. The
                        // blue ground behind it is inset by 20 and measures 108, so it doesn't
                        // stick out around the face.
                        Width = Face, Height = Face,
                        Children =
                        [
                            new Image(Inks.Sky) { Stretch = 20 }, face, new Image(Art.FaceFrame) { Stretch = 0 },
                            new Image(Art.LevelStar)
                            {
                                Anchor = Anchor.LowerRight, X = 34, Y = -10,
                                Width = 76, Height = 76, Children = [level],
                            },
                            Put(_changeButtonNullUserIcon, Anchor.UpperRight, 26, 6),
                        ],
                    },
                    _achievePlace, _userNameBase,
                    _messagePlace,
                    new Image(Art.Slip)
                    {
                        Width = Plate, Height = 96,
                        Children = [new Column
                        {
                            // The borders of 6 and 8 leave 82 of the 96, just what the three lines
                            // of 26, 30 and 26 need. A higher line needs a higher slip.
                            Stretch = new Border(18, 6, 18, 8),
                            Align = Align.Stretch, Pack = Align.Center,
                            Children =
                            [
                                new Words("チーム") { Font = Fonts.Caption, Height = 26, Alignment = Anchor.MiddleCenter },
                                _teamName, _teamContribution,
                            ],
                        }],
                    },
                ],
            },
        ],
    };

    /// <summary>What he fights with, and how far he has come.</summary>
    private Column MakePages() => new()
    {
        Anchor = Anchor.LowerRight, X = -Margin, Y = Margin, Gap = 8, Align = Align.Stretch,
        Width = Width - PortraitWidth - Margin * 2 - 20, Height = Height - Margin - 36,
        Children =
        [
            new TabListManager
            {
                RoomAtEnd = 40,
                Pages =
                [
                    (Words.Of("デッキ"), _deck),
                    (Words.Of("せいせき"), new Row
                    {
                        Gap = 8, Pack = Align.Center, Align = Align.Center,
                        Children =
                        [
                            _rankNow, _rankMax,
                            new Column
                            {
                                Gap = ProfileLeague.Gap, Align = Align.Center,
                                Children =
                                [
                                    MakeHeading("勝った 数"),
                                    new Image(Art.IconCrown)
                                    {
                                        Width = ProfileLeague.Size, Height = ProfileLeague.Size, PreserveAspect = true,
                                    },
                                    _totalVictoryNum,
                                ],
                            },
                        ],
                    }),
                    (Words.Of("つよさ"), new Row { Gap = 4, Align = Align.Start, Pack = Align.Center, Children = _unitParamList }),
                ],
            },
            new Row
            {
                Height = FootHeight, Gap = 8, Align = Align.Center,
                Children = [_btnStamp, _btnCopy, _btnUp, _btnDown, _btnInvite, _btnKick, _btnReport],
            },
        ],
    };

    /// <summary>
    /// Sets the place of a part and gives the same part back with its own type, so that it can be
    /// placed within an Add call or a list of children.
    /// </summary>
    private static T Put<T>(T part, Anchor anchor, float x, float y) where T : Element
    {
        (part.Anchor, part.X, part.Y) = (anchor, x, y);
        return part;
    }
}

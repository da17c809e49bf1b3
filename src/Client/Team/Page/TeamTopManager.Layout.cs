public sealed partial class TeamTopManager
{
    /// <summary>
    /// Distance kept from the page's sides. The banner starts 28 from the left; the entries on the
    /// right use 8 - 28 = -20, so they come 8 nearer to their edge.
    /// </summary>
    private const float Safe = 28;

    /// <summary>Things stand so high above the page's lower edge.</summary>
    private const float Floor = FooterManager.Height + 10;

    /// <summary>As many as the banner has room for.</summary>
    private const int MostFaces = 3;

    /// <summary>
    /// The keys must be the names of AnimState's values, because Play passes state.ToString(). A
    /// new value needs an entry here too; Max has none, and Play leaves it out.
    /// </summary>
    private readonly Animator _animator = new()
    {
        States = new()
        {
            Start = nameof(AnimState.In_01),
            [nameof(AnimState.In_01)] = Motions.SlideIn(y: -60), [nameof(AnimState.In_02)] = Motions.SlideIn(y: -60),
            [nameof(AnimState.Out_01)] = Motions.SlideOut(y: -900, seconds: 0.25f),
            [nameof(AnimState.Out_02)] = Motions.SlideOut(y: -900, seconds: 0.25f),
            [nameof(AnimState.ButtonChange_01)] = Motions.Pop(), [nameof(AnimState.ButtonChange_02)] = Motions.Pop(),
        },
    };

    private readonly PlainLabel _teamName = new() { Font = Fonts.Title, Height = 42, Fit = (15, 31) };
    private readonly Label _teamPower = new() { Font = Fonts.Tag };
    private readonly Image _emblemIcon = new() { Width = 92, Height = 92, PreserveAspect = true, Enabled = false };
    private readonly Row _faces = new() { Gap = 4, Align = Align.Center };
    /// <summary>
    /// The border's second number is the lower one: the cup's picture ends 50 above the panel's
    /// bottom and so reaches 34 into the stand, which is 84 high.
    /// </summary>
    private readonly Image _trophyImage = MakePicture(new Border(30, 50, 30, 0));
    private readonly RestTime _trophyRemainTime = MakeNote();
    private readonly QelUIGauge _trophyGauge = new(Art.GaugeGold) { Height = 20 };
    /// <summary>
    /// 60 stay free on the right for the box. That is 128 wide, so the two areas still overlap by
    /// 68.
    /// </summary>
    private readonly Image _catImage = MakePicture(new Border(0, 0, 60, 0));
    private readonly Image _boxImage = new()
    {
        Anchor = Anchor.LowerRight, Width = 128, Height = 128, PreserveAspect = true, Enabled = false,
    };
    private readonly QelUIGauge _boxGauge = new(Art.GaugeSky) { Height = 20 };
    private readonly RestTime _craftNote = MakeNote();
    private readonly RestTime _missionNote = MakeNote();
    /// <summary>
    /// The raid entry is a HomeEntry and no TeamPlace, so no ShowBadge reaches this balloon. The
    /// field lets ShowNews set it up and show it directly.
    /// </summary>
    private readonly TeamTopBadge _raidBadge = new() { Anchor = Anchor.MiddleLeft, X = -58, IsShown = false };

    /// <param name="open">Leads to what the player has chosen.</param>
    public TeamTopManager(Action<TeamFunctionManager.State> open)
    {
        Stretch = 0;
        With = [_animator];
        Craft = new(
            Words.Of("クラフトマシン"),
            () => open(TeamFunctionManager.State.Craft),
            new Panel { Children = [_catImage, _boxImage] },
            new Column { Align = Align.Stretch, Children = [_craftNote, _boxGauge] },
            TeamTopBadge.IconKind.CraftDischarge, TeamTopBadge.IconKind.CraftCreate)
        {
            // BadgeDrop puts the balloons 44 below the upper edge instead of the usual 14 above
            // it. The three places are centred at -398, -38 and 296; with widths of 350, 300 and
            // 300 that leaves gaps of 35 and 34, so widening one means moving its neighbours.
            Anchor = Anchor.LowerCenter, X = -398, Y = Floor, Width = 350, Height = 384, BadgeDrop = 44,
        };
        var stand = new Image(Art.TeamStand) { Anchor = Anchor.LowerCenter, Width = 240, Height = 84 };
        Trophy = new(
            Message.Get(MstMessageEnum.Message_00221),
            () => open(TeamFunctionManager.State.Trophy),
            new Panel { Children = [stand, _trophyImage] },
            new Column { Align = Align.Stretch, Children = [_trophyRemainTime, _trophyGauge] },
            TeamTopBadge.IconKind.Trophy)
        {
            Anchor = Anchor.LowerCenter, X = -38, Y = Floor, Width = 300, Height = 372,
        };
        Missions = new(
            Message.Get(MstMessageEnum.TeamMissionTitle),
            () => open(TeamFunctionManager.State.Mission),
            new Image(Art.TeamBoard) { PreserveAspect = true },
            _missionNote, TeamTopBadge.IconKind.Mission)
        {
            Anchor = Anchor.LowerCenter, X = 296, Y = Floor, Width = 300, Height = 372,
        };
        // Has to follow the making of the three places, since their properties are null until
        // then.
        Children = [Craft, Trophy, Missions, MakeBanner(() => open(TeamFunctionManager.State.Info)), MakeEntries(open)];
    }

    /// <summary>
    /// ShowBadge on a place accepts only the kinds named when it was made: the two of the craft
    /// machine here, Trophy and Mission on the others. Another kind isn't in its dictionary and
    /// throws.
    /// </summary>
    public TeamPlace Craft { get; }

    public TeamPlace Trophy { get; }

    public TeamPlace Missions { get; }

    /// <summary>
    /// Static, like MakeNote, because field initialisers call it and can't use instance members.
    /// </summary>
    private static Image MakePicture(Border border) => new() { Stretch = border, PreserveAspect = true, Enabled = false };

    private static RestTime MakeNote() => new() { Font = Fonts.Tag, Height = 26, Fit = (15, 19), Alignment = Anchor.MiddleCenter };

    private Column MakeEntries(Action<TeamFunctionManager.State> open) => new()
    {
        Anchor = Anchor.UpperRight, X = 8 - Safe, Y = -HeaderManager.Height,
        Children =
        [
            new HomeEntry(() => open(TeamFunctionManager.State.Chat)) { Icon = Art.IconChat, Text = Words.Of("チャット") },
            new HomeEntry(() => open(TeamFunctionManager.State.Sparring)) { Icon = Art.IconRoom, Text = Words.Of("手合わせ") },
            new HomeEntry(() => open(TeamFunctionManager.State.Raid))
            {
                Icon = Art.IconRival, Text = Words.Of("レイド"), Children = [_raidBadge],
            },
            new HomeEntry(() => open(TeamFunctionManager.State.BondUnitGrow)) { Icon = Art.IconHeart, Text = Words.Of("きずな") },
        ],
    };

    /// <summary>The team's name, and who was there last.</summary>
    private OvButton MakeBanner(Action open) => new(open)
    {
        Anchor = Anchor.UpperLeft, X = Safe, Y = -HeaderManager.Height,
        Width = 560, Height = 108, Se = OvButton.SeType.Tap,
        With = [new Image(Art.Cloth) { IsTarget = true }, new Animator { States = ButtonStates.Usual }],
        Children =
        [
            new Row
            {
                // The column with Grow = 1 gets what the others leave. The border takes 36 of the
                // banner's 560; the emblem's 92, two gaps of 8 and three faces of 62 with their
                // gaps, 194 in all, leave 222 for the name, which shrinks its type to fit. More
                // faces would cost it that room.
                Stretch = new Border(14, 6, 22, 8), Gap = 8, Align = Align.Center,
                Children =
                [
                    _emblemIcon,
                    new Column
                    {
                        Grow = 1, Align = Align.Stretch,
                        Children =
                        [
                            _teamName,
                            new Row
                            {
                                Gap = 4, Align = Align.Center,
                                Children = [new Image(Art.IconPower) { Width = 32, Height = 32 }, _teamPower],
                            },
                        ],
                    },
                    _faces,
                ],
            },
        ],
    };
}

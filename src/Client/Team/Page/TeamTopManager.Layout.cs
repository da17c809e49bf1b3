public sealed partial class TeamTopManager
{
    private const float Safe = 28;

    private readonly Animator _animator = new()
    {
        States = new()
        {
            Start = nameof(AnimState.In_01),
            [nameof(AnimState.In_01)] = Motions.SlideIn(y: -60), [nameof(AnimState.In_02)] = Motions.SlideIn(y: -60),
            [nameof(AnimState.Out_01)] = Motions.SlideOut(y: -900, seconds: 0.25f), [nameof(AnimState.Out_02)] = Motions.SlideOut(y: -900, seconds: 0.25f),
            [nameof(AnimState.ButtonChange_01)] = Motions.Pop(), [nameof(AnimState.ButtonChange_02)] = Motions.Pop(),
        },
    };

    private readonly PlainLabel _teamName = new() { Font = Fonts.Title, Width = 250, Height = 42, Fit = (15, 31) };
    private readonly Label _teamPower = new() { Font = Fonts.Tag };
    private readonly Image _emblemIcon = new() { Width = 88, Height = 88, PreserveAspect = true, Enabled = false };
    private readonly Image _trophyImage = MakePicture();
    private readonly Label _trophyRemainTime = new() { Font = Fonts.Tag, Height = 26, Fit = (15, 20), Alignment = Anchor.MiddleCenter };
    private readonly QelUIGauge _trophyGauge = new(Art.GaugeGold) { Height = 22 };
    private readonly Image _catImage = MakePicture();
    private readonly Image _boxImage = MakePicture();
    private readonly QelUIGauge _boxGauge = new(Art.GaugeSky) { Height = 22 };

    /// <param name="open">Leads to what the player has chosen.</param>
    public TeamTopManager(Action<TeamFunctionManager.State> open)
    {
        Stretch = 0;
        With = [_animator];
        _boxImage.Stretch = default;
        _boxImage.Anchor = Anchor.LowerRight;
        (_boxImage.Width, _boxImage.Height) = (130, 130);
        Craft = new(Words.Of("クラフトマシン"), () => open(TeamFunctionManager.State.Craft), new Panel { Children = [_catImage, _boxImage] }, _boxGauge, TeamTopBadge.IconKind.CraftDischarge, TeamTopBadge.IconKind.CraftCreate)
        {
            X = -412, Y = -50, Width = 360, Height = 400,
        };
        Trophy = new(Message.Get(MstMessageEnum.Message_00221), () => open(TeamFunctionManager.State.Trophy), _trophyImage, _trophyGauge, TeamTopBadge.IconKind.Trophy) { X = -62, Y = -50, Width = 290, Height = 360 };
        Missions = new(Message.Get(MstMessageEnum.TeamMissionTitle), () => open(TeamFunctionManager.State.Mission), new Image(Art.IconMission) { PreserveAspect = true }, new Panel(), TeamTopBadge.IconKind.Mission)
        {
            X = 250, Y = -50, Width = 290, Height = 360,
        };
        Children =
        [
            Craft, Trophy, Missions,
            new OvButton(() => open(TeamFunctionManager.State.Info))
            {
                Anchor = Anchor.UpperLeft, X = Safe, Y = -HeaderManager.Height, Width = 420, Height = 104, Se = OvButton.SeType.Tap, With = [new Image(Art.Cloth) { IsTarget = true }],
                Children =
                [
                    new Row
                    {
                        Stretch = new Border(14, 6), Gap = 14, Align = Align.Center,
                        Children = [_emblemIcon, new Column { Children = [_teamName, new Row { Gap = 6, Align = Align.Center, Children = [new Image(Art.IconPower) { Width = 32, Height = 32 }, _teamPower] }] }],
                    },
                ],
            },
            new Column
            {
                Anchor = Anchor.UpperRight, X = -Safe + 8, Y = -HeaderManager.Height,
                Children =
                [
                    new HomeEntry(() => open(TeamFunctionManager.State.Chat)) { Icon = Art.IconChat, Text = Words.Of("チャット") },
                    new HomeEntry(() => open(TeamFunctionManager.State.Sparring)) { Icon = Art.IconRoom, Text = Words.Of("手合わせ") },
                    new HomeEntry(() => open(TeamFunctionManager.State.Raid)) { Icon = Art.IconRival, Text = Words.Of("レイド") },
                    new HomeEntry(() => open(TeamFunctionManager.State.BondUnitGrow)) { Icon = Art.IconHeart, Text = Words.Of("きずな") },
                ],
            },
        ];
    }

    public TeamPlace Craft { get; }

    public TeamPlace Trophy { get; }

    public TeamPlace Missions { get; }

    private static Image MakePicture() => new() { Stretch = 0, PreserveAspect = true, Enabled = false };
}

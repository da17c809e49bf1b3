/*
 * Builds the fixed parts of a replay row once, in the constructor; the other half of the class
 * only fills, shows and hides them. The row runs home side, middle column, opponent. The
 * opponent's place holds two viewers, _visitor and _raid, of which ShowOpponent shows one; both
 * have the same width, so the row keeps its shape.
 */
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

public sealed partial class LeagueReplayItem
{
    private const float SideWidth = 396;

    private readonly ReplayDataViewer _home;
    private readonly ReplayDataViewer _visitor;
    private readonly RaidReplaDataViewer _raid = new() { Width = SideWidth, IsShown = false };
    private readonly HblDateViewer _hblDateViewer = new();
    private readonly OptionDateViewer _optionDateViewer = new();
    private readonly Image _battleTypeLogo = new() { Width = 36, Height = 36 };
    private readonly Image _check = new(Art.CheckOn)
    {
        Anchor = Anchor.UpperCenter, X = -70, Y = 4, Width = 32, Height = 32, IsShown = false,
    };
    /// <summary>
    /// Holds the Result parts of both viewers, so the score stands in the middle and stays when a
    /// raid hides _visitor. SetBattleResult blanks it through Alpha.
    /// </summary>
    private readonly Row _battleResultRoot;
    private readonly OvButton _shareButton;

    public LeagueReplayItem()
    {
        (Height, Back) = (162, Art.Slip);
        _home = new ReplayDataViewer(isHome: true, OnPushHomeUserName) { Width = SideWidth };
        _visitor = new ReplayDataViewer(isHome: false, OnPushVisitorUserName) { Width = SideWidth };
        _battleResultRoot = new Row
        {
            Gap = 8, Height = 34, Align = Align.Center, Pack = Align.Center,
            Children = [_home.Result, new Label("-") { Font = Fonts.Head }, _visitor.Result],
        };
        _shareButton = new OvButton(Art.IconTeam, ButtonLook.Sky, OnPushShare) { Width = 58, Height = 50 };
        Layout = new Row
        {
            Padding = new Border(14, 8), Align = Align.Center, Pack = Align.Center,
            Children = [_home, MakeMiddle(), _visitor, _raid],
        };
        // Not a child of the row: its place comes from its own anchor and offsets.
        Add(_check);
    }

    /// <summary>
    /// Of the kinds CanShow lets in, the last arm serves Masters and Room.
    /// </summary>
    private static Sprite LogoOf(BattleType type) => type switch
    {
        BattleType.Rival or BattleType.TriArena => Art.IconRival,
        BattleType.Toubatsu => Art.IconMushroom,
        _ => Art.IconLeague,
    };

    /// <summary>
    /// Call it only after _battleResultRoot and _shareButton are set, or the column would get
    /// nulls. Both date viewers are in it, and ShowCommon shows one of them.
    /// </summary>
    private Column MakeMiddle() => new()
    {
        Grow = 1, Gap = 2, Align = Align.Center, Pack = Align.Center,
        Children =
        [
            new Row { Gap = 8, Align = Align.Center, Children = [_battleTypeLogo, _hblDateViewer, _optionDateViewer] },
            _battleResultRoot,
            new Row
            {
                Gap = 8, Align = Align.Center,
                Children = [new OvButton(Art.IconPlay, ButtonLook.Gold, OnPushWatch) { Width = 84, Height = 50 }, _shareButton],
            },
        ],
    };
}

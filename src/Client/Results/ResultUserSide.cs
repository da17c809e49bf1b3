using System.Globalization;

namespace Qel.Client.App;

/// <summary>A player with icon, team, league and a run of wins.</summary>
public sealed class ResultUserSide : ResultSide
{
    private readonly Image _cloth = new(Art.ClothBlue) { IsTarget = false };
    private readonly UserDataViewController _userDataViewController;
    private readonly Label _winCount = new() { Font = Fonts.Tag, Fit = (14, 21), Wraps = false, Alignment = Anchor.MiddleCenter, Stretch = new Border(14, 0, 14, 2) };
    private readonly Image _emblem;
    private readonly Element _streak;

    public ResultUserSide()
    {
        var icon = new Image { Width = 78, Height = 78, IsTarget = false };
        _emblem = new Image { Width = 62, Height = 62, IsTarget = false, PreserveAspect = true };
        var name = new Label { Font = Fonts.Title, Fit = (18, 31), Width = 218, Height = 40, Alignment = Anchor.MiddleLeft };
        var team = new Label { Font = Fonts.Tag, Fit = (14, 21), Width = 218, Height = 28, Alignment = Anchor.MiddleLeft };
        _userDataViewController = new() { Name = name, Icon = icon, Team = team, TeamRoot = team, LeagueRank = _emblem };
        _streak = new Image(Art.NamePlateGold)
        {
            Anchor = Anchor.UpperCenter, Y = 26, Width = 230, Height = 46, IsOutsideLayout = true, IsTarget = false, Children = [_winCount],
        };
        With = [_cloth];
        Layout = new Column
        {
            Padding = new Border(20, 16, 20, 16), Gap = 6,
            Children =
            [
                new Row { Gap = 14, Height = 80, Align = Align.Center, Children = [icon, new Column { Pack = Align.Center, Width = 218, Children = [name, team] }, _emblem] },
                Towers,
            ],
        };
        Add(_streak);
    }

    public override void Set(bool isPlayer, TimelinePlayer director, ResultUserData userData, long modeRuleId)
    {
        base.Set(isPlayer, director, userData, modeRuleId);
        _userDataViewController.SetUserData(userData.UserData, checkIsChange: false);
        _emblem.IsShown = MasterdataManager.Get<MstLeagueIdRecord>(userData.UserData.DisplayData?.LeagueId ?? 0) is not null;
        _cloth.Sprite = userData.Type == ResultUserData.ColorType.Red ? Art.ClothRed : Art.ClothBlue;
        _streak.IsShown = userData.WinCount > 1;
        _winCount.Text = string.Format(CultureInfo.InvariantCulture, Words.Of("{0}れんしょう！"), userData.WinCount);
    }
}

/*
 * Shows a player's icon, name, team and league emblem above the towers, with a plate for a run of
 * wins on the upper edge. The constructor builds the parts once, and Set fills them for a given
 * battle, so it has to be called before the side says anything about a player.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A player with icon, team, league and a run of wins.</summary>
public sealed class ResultUserSide : ResultSide
{
    /// <summary>The emblem's leaves stick out.</summary>
    private const float NameWidth = 172;

    private readonly Image _cloth = new(Art.ClothBlue) { IsTarget = false };
    private readonly UserDataViewController _userDataViewController;
    private readonly LeagueEmblem _emblem = new(size: 72);
    private readonly ResultPlate _winCount = new() { Anchor = Anchor.UpperCenter, Y = 26, IsOutsideLayout = true };

    public ResultUserSide()
    {
        var icon = new Image { Width = 78, Height = 78, IsTarget = false };
        var name = new Label { Font = Fonts.Title, Fit = (18, 31), Width = NameWidth, Height = 40, Alignment = Anchor.MiddleLeft };
        var team = new Label { Font = Fonts.Tag, Fit = (14, 21), Width = NameWidth, Height = 28, Alignment = Anchor.MiddleLeft };
        // The controller holds on to these labels and the icon, and writes the player's data into
        // them in Set.
        _userDataViewController = new() { Name = name, Icon = icon, Team = team, TeamRoot = team };
        With = [_cloth];
        Layout = new Column
        {
            Padding = new Border(20, 16, 20, 16), Gap = 6,
            Children =
            [
                new Row { Gap = 14, Height = 80, Align = Align.Center, Children = [icon, new Column { Pack = Align.Center, Width = NameWidth + 14, Children = [name, team] }, _emblem] },
                Towers,
            ],
        };
        // The plate is outside the layout, so hiding it shifts no other part.
        Add(_winCount);
    }

    public override void Set(bool isPlayer, TimelinePlayer director, ResultUserData userData, long modeRuleId)
    {
        // The base gets the same data first; the rest here is what this side adds.
        base.Set(isPlayer, director, userData, modeRuleId);
        _userDataViewController.SetUserData(userData.UserData, checkIsChange: false);
        // A player without display data is looked up as league 0.
        _emblem.Show(DataManager.GetMstLeagueRecord(userData.UserData.DisplayData?.LeagueId ?? 0));
        _cloth.Sprite = userData.Type == ResultUserData.ColorType.Red ? Art.ClothRed : Art.ClothBlue;
        _winCount.IsShown = userData.WinCount > 1;
        // The text is looked up with its placeholder and the number put in afterwards, so one
        // entry serves for every count. The plate shows from 2 wins on.
        _winCount.Text = Words.Of("{0}れんしょう！").Replace("{0}", userData.WinCount.ToString(CultureInfo.InvariantCulture));
    }
}

/*
 * Builds one player's panel for the result, all of it in the constructor from a ResultUserData. A
 * UserDataViewController fills icon, name and team; below them stand the crowns and, beside these,
 * the run of wins. The cloth is blue for the blue side and red for any other.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A player with the crowns that he won, one for each tower that wins a battle.</summary>
internal sealed class ResultSide : QelElement
{
    public ResultSide(ResultUserData side)
    {
        (Width, Height) = (400, 176);
        var icon = new Image { Width = 76, Height = 76, IsTarget = false };
        var name = new Label { Font = Fonts.Title, Fit = (18, 31), Width = 260, Height = 40, Alignment = Anchor.MiddleLeft };
        var team = new Label { Font = Fonts.Tag, Width = 260, Height = 28, Alignment = Anchor.MiddleLeft };
        new UserDataViewController { Name = name, Icon = icon, Team = team }.SetUserData(side.UserData, checkIsChange: false);

        // The mode's rule decides how many crowns there are, or TowerMax where there is no rule.
        // With 3 towers and 1 broken, place 0 gets a crown and places 1 and 2 a lost one; with
        // more broken than the rule asks for, Math.Max adds places.
        var towers = GameManager.Instance.GetMstModeRuleRecord()?.WinBreakTower ?? GameManager.Instance.TowerMax;
        var streak = new Label(string.Create(CultureInfo.InvariantCulture, $"×{side.WinCount}")) { Font = Fonts.Label, Wraps = false };
        // A single win is no run, so the label shows from 2 on.
        streak.IsShown = side.WinCount > 1;
        Layout = new Column
        {
            Back = side.Type == ResultUserData.ColorType.Blue ? Art.ClothBlue : Art.ClothRed,
            Padding = new Border(20, 18, 20, 16), Gap = 8,
            Children =
            [
                new Row { Gap = 14, Align = Align.Center, Children = [icon, new Column { Children = [name, team] }] },
                new Row
                {
                    Gap = 22, Pack = Align.Center, Align = Align.Center,
                    Children =
                    [
                        .. Enumerable.Range(0, Math.Max(towers, side.BreakTowerCount)).Select(tower =>
                            new Image(tower < side.BreakTowerCount ? Art.IconCrown : Art.IconCrownLost) { Width = 58, Height = 58, IsTarget = false }),
                        streak,
                    ],
                },
            ],
        };
    }
}

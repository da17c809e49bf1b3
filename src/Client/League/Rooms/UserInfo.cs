/*
 * Lays out a player's card and leaves filling it to a UserDataViewController. The constructor
 * makes the empty parts, hands them to _leftData by role and places them by hand. SetData then
 * passes on a user, who must not be null by its signature.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Who waits in a room.</summary>
public sealed class UserInfo : QelElement
{
    private readonly UserDataViewController _leftData;

    public UserInfo()
    {
        (Width, Height) = (560, 92);
        var name = new PlainLabel
        {
            Stretch = new Border(100, 36, 92, 8), Font = Fonts.Label, Fit = (15, 27), Alignment = Anchor.MiddleLeft,
        };
        // The insets share out the 560 of width: the emblem takes 18 to 88 from the right and the
        // name stops at 92; the title takes 92 to 270 and the team stops there.
        var team = new TeamTag(Fonts.Tag, 28) { Stretch = new Border(140, 10, 270, 54) };
        var level = new Label { Stretch = new Border(6, 10, 6, 4), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter };
        var face = new Image { Anchor = Anchor.MiddleLeft, X = 22, Width = 62, Height = 62 };
        var emblem = new Image { Anchor = Anchor.MiddleRight, X = -18, Width = 70, Height = 70, PreserveAspect = true, Enabled = false };
        var title = new Panel { Anchor = Anchor.LowerRight, X = -92, Y = 12, Width = 178, Height = 38 };
        _leftData = new()
        {
            Name = name, Rank = level, Icon = face, LeagueRank = emblem, Team = team.Label,
            TeamIcon = team.Emblem, TeamRoot = team, AchieveRoot = title,
        };
        With = [new Image(Art.ClothRed)];
        Children =
        [
            face, name, team, emblem, title,
            new Image(Art.LevelStar) { Anchor = Anchor.LowerLeft, X = 94, Y = 4, Width = 42, Height = 42, Children = [level] },
        ];
    }

    public void SetData(UserData user) => _leftData.SetUserData(user, checkIsChange: false);
}

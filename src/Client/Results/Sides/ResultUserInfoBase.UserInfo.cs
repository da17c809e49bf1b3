/*
 * Builds and fills the panel of a human player, whichever side he is on. The constructor lays out
 * the parts once and hands the labels and images to a view controller; Set then passes the data on
 * to the controller, emblem, plate and towers. The colours of cloth, rim and team name follow the
 * data's Type, while isPlayer picks the timeline tracks in the base class.
 */
using System.Globalization;

namespace Qel.Client.App;

public abstract partial class ResultUserInfoBase
{
    /// <summary>A player with icon, team, league and a run of wins.</summary>
    public sealed class UserInfo : UserInfoBase
    {
        /// <summary>The leaves of the emblem stick out.</summary>
        private const float NameWidth = 172;

        private readonly Image _cloth = new(Art.ClothBlue);
        private readonly UserDataViewController _userDataViewController;
        private readonly LeagueEmblem _emblem = new(size: 72);
        private readonly WinCount _winCount = new() { Anchor = Anchor.UpperCenter, Y = 26, IsOutsideLayout = true };
        /// <summary>
        /// Parts that change with the side; Set recolours them in one loop, so another part needs
        /// just an entry here.
        /// </summary>
        private readonly ColorChangeBase[] _colors;

        public UserInfo()
        {
            // Reaches 5 beyond the picture on each side, so it is seen as a rim around the icon.
            var outLine = new Image(Art.MarkDisc) { Stretch = -5 };
            var icon = new Image { Stretch = 0 };
            var name = new PlainLabel { Font = Fonts.Title, Fit = (15, 31), Width = NameWidth, Height = 40, Alignment = Anchor.MiddleLeft };
            var team = new TeamTag(Fonts.Tag, 28) { Width = NameWidth };
            var level = new Label
            {
                Stretch = new Border(6, 10, 6, 4), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
            };
            _userDataViewController = new()
            {
                Name = name, Rank = level, Icon = icon, Team = team.Label, TeamIcon = team.Emblem, TeamRoot = team,
            };
            _colors = [new ColorChangeImage(outLine), new ColorChangeText(team.Label)];
            var star = new Image(Art.LevelStar)
            {
                Anchor = Anchor.LowerRight, X = 12, Y = -10, Width = 42, Height = 42, Children = [level],
            };
            var picture = new Panel { Width = 78, Height = 78, Children = [outLine, icon, star] };
            var names = new Column { Pack = Align.Center, Width = NameWidth + 14, Children = [name, team] };
            With = [_cloth];
            // Fills the base class's 410 by 180 exactly in height: 16 + 80 + 8 + 60 + 16. Across,
            // 78 + 186 + 72 and two gaps of 16 make 368 of the 370 within the padding.
            Layout = new Column
            {
                Padding = new Border(20, 16, 20, 16), Gap = 8,
                Children = [new Row { Gap = 16, Height = 80, Align = Align.Center, Children = [picture, names, _emblem] }, Towers],
            };
            Add(_winCount);
        }

        public override void Set(bool isPlayer, TimelinePlayer director, ResultUserData userData, long modeRuleId)
        {
            // Binds and mutes the tracks of the towers, which nothing below does.
            base.Set(isPlayer, director, userData, modeRuleId);
            var isEnemy = userData.Type == ResultUserData.ColorType.Red;
            _userDataViewController.IsOpponent = isEnemy;
            _userDataViewController.SetUserData(userData.UserData, checkIsChange: false);
            // Without display data the league id is 0, and the emblem gets whatever record that
            // finds.
            _emblem.Show(DataManager.GetMstLeagueRecord(userData.UserData.DisplayData?.LeagueId ?? 0));
            _winCount.Set(userData.WinCount);
            _cloth.Sprite = isEnemy ? Art.ClothRed : Art.ClothBlue;
            foreach (var part in _colors)
                part.Change(isEnemy);
        }
    }

    /// <summary>Several wins in a row.</summary>
    private sealed class WinCount : ResultPlate
    {
        public void Set(int value)
        {
            // A single win is no run: 1 hides the plate, 2 shows it.
            IsShown = value > 1;
            // The phrase is looked up with {0} still in it, so that one entry serves every number.
            Text = Words.Of("{0}れんしょう！").Replace("{0}", value.ToString(CultureInfo.InvariantCulture));
        }
    }

    /// <summary>Takes the colour of a side.</summary>
    private abstract class ColorChangeBase(Graphic part, Color player, Color enemy)
    {
        /// <summary>
        /// Sets one of two fixed colours, so a panel can be filled again for the other side.
        /// </summary>
        public void Change(bool isEnemy) => part.Tint = isEnemy ? enemy : player;
    }

    private sealed class ColorChangeImage(Image image) : ColorChangeBase(image, Inks.Blue, Inks.Red);

    /// <summary>Lighter, to be read on the cloth.</summary>
    private sealed class ColorChangeText(TextElement text) : ColorChangeBase(text, Color.Rgb(0x9FDBFF), Color.Rgb(0xFFB3BA));
}

/*
 * Builds the panel of a raid's boss, whose picture, name, message and difficulty come from a raid
 * id and not from user data. Show fills these through the view controller, while the inherited Set
 * handles the towers alone, so the outer class calls both.
 */
namespace Qel.Client.App;

public sealed partial class ResultUserInfoRaid
{
    /// <summary>The boss of a raid, who is no player.</summary>
    private sealed class RaidUserInfo : UserInfoBase
    {
        private readonly RaidUserDataViewController _raidUserDataViewController;

        public RaidUserInfo()
        {
            // This image and the emblem start disabled, so no empty picture stands there before
            // Show.
            var icon = new Image { Width = 78, Height = 78, Enabled = false };
            var emblem = new Image { Width = 70, Height = 70, Enabled = false };
            var name = new PlainLabel { Font = Fonts.Title, Fit = (18, 31), Height = 40, Alignment = Anchor.MiddleLeft };
            var message = new PlainLabel { Font = Fonts.Tag, Fit = (15, 21), Height = 34, Alignment = Anchor.MiddleLeft, Wraps = true };
            _raidUserDataViewController = new() { Icon = icon, Name = name, Message = message, DifficultyIcon = emblem };
            // The cloth is fixed to red because the boss is built as the enemy side. The heights
            // add up to the base class's 180: 16 + 80 + 8 + 60 + 16.
            Layout = new Column
            {
                Back = Art.ClothRed, Padding = new Border(20, 16, 20, 16), Gap = 8,
                Children =
                [
                    new Row
                    {
                        Gap = 8, Height = 80, Align = Align.Center,
                        Children = [icon, new Column { Pack = Align.Center, Width = 208, Children = [name, message] }, emblem],
                    },
                    Towers,
                ],
            };
        }

        public void Show(long raidDetailsId) => _raidUserDataViewController.Init(raidDetailsId);
    }
}

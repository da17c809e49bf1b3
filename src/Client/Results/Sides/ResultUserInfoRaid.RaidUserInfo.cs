namespace Qel.Client.App;

public sealed partial class ResultUserInfoRaid
{
    /// <summary>The boss of a raid, who is no player.</summary>
    private sealed class RaidUserInfo : UserInfoBase
    {
        private readonly UserDataViewController _raidUserDataViewController;

        public RaidUserInfo()
        {
            var icon = new Image { Width = 78, Height = 78 };
            var name = new PlainLabel { Font = Fonts.Title, Fit = (18, 31), Height = 40, Alignment = Anchor.MiddleLeft };
            var message = new PlainLabel { Font = Fonts.Tag, Fit = (15, 21), Height = 34, Alignment = Anchor.MiddleLeft, Wraps = true };
            _raidUserDataViewController = new() { Icon = icon, Name = name, Message = message };
            Layout = new Column
            {
                Back = Art.ClothRed, Padding = new Border(20, 16, 20, 16), Gap = 8,
                Children =
                [
                    new Row { Gap = 16, Height = 80, Align = Align.Center, Children = [icon, new Column { Pack = Align.Center, Width = 270, Children = [name, message] }] },
                    Towers,
                ],
            };
        }

        public void Show(long raidDetailsId)
        {
            var details = MasterdataManager.Get<MstSubjugationDetailsRecord>(raidDetailsId);
            if (MasterdataManager.Get<MstSubjugationComRecord>(details?.ComId ?? 0) is not { } boss)
                return;

            var display = new DisplayData { UserName = boss.ComName, Message = boss.ComMessage, IconId = boss.ComProfileiconId };
            _raidUserDataViewController.SetUserData(new() { DisplayData = display }, checkIsChange: false);
        }
    }
}

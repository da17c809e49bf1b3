namespace Qel.Client.App;

/// <summary>Makes the players' panels, the number of viewers and the sign of replays, which stand beside the score.</summary>
internal static class PlayersLayout
{
    private const float BesideScore = 272;

    public static (UserInfoManager Manager, IReadOnlyList<Element> Parts) Build()
    {
        var manager = new UserInfoManager
        {
            PlayerUserInfo1 = new(Art.NamePlateBlue, isRight: false), PlayerUserInfo2 = new(Art.NamePlateBlue, isRight: false),
            EnemyUserInfo1 = new(Art.NamePlateRed, isRight: true), EnemyUserInfo2 = new(Art.NamePlateRed, isRight: true),
        };
        return (manager,
        [
            manager.PlayerUserInfo1, manager.PlayerUserInfo2, manager.EnemyUserInfo1, manager.EnemyUserInfo2,
            Sign(Art.IconFind, text => new WatchCount { Text = text }, -BesideScore),
            Sign(Art.IconLive, text => new LiveIcon { Text = text }, BesideScore),
        ]);
    }

    private static Row Sign(Sprite picture, Func<Label, Component> create, float x)
    {
        var text = new Label { Font = Fonts.Tag };
        return new Row
        {
            Anchor = Anchor.UpperCenter, X = x, Y = -12, Height = 38, Width = 146,
            Back = Art.HintStrip, Padding = new Border(10, 2, 12, 4), Gap = 4, Align = Align.Center, Pack = Align.Center,
            Children = [new Image(picture) { Width = 30, Height = 30 }, text], With = [create(text)],
        };
    }
}

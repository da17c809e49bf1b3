namespace Qel.Client.App;

/// <summary>Makes the players' panels, the number of viewers and the sign of replays, which stand beside the score.</summary>
internal static class PlayersLayout
{
    private const float BesideScore = 272;
    private const float BelowScore = -68;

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
            Sign(text => new LiveIcon { Text = text }, y: -12),
            // Who plays has crowns where others see that it is live.
            Sign(text => new WatchCount { Text = text }, BelowScore),
        ]);
    }

    private static Row Sign(Func<Label, Component> create, float y)
    {
        var text = new Label { Font = Fonts.Tag };
        return new Row
        {
            Anchor = Anchor.UpperCenter, X = BesideScore, Y = y, Height = 38,
            Back = Art.HintStrip, Padding = new Border(10, 2, 12, 4), Gap = 4, Align = Align.Center, Pack = Align.Center,
            Children = [new Image(Art.IconLive) { Width = 30, Height = 30 }, text], With = [create(text)],
        };
    }
}

using Qel.Engine;

namespace Qel.Client.App;

/// <summary>Places the players' panels, the number of viewers and the sign of replays.</summary>
internal static class PlayersLayout
{
    private const float Edge = 16;
    private const float Row = 56;

    public static (UserInfoManager Manager, IReadOnlyList<Element> Parts) Build()
    {
        var manager = new UserInfoManager
        {
            PlayerUserInfo1 = new(Art.NamePlateBlue, isRight: false) { Anchor = Anchor.UpperLeft, X = Edge + 72, Y = -12 },
            PlayerUserInfo2 = new(Art.NamePlateBlue, isRight: false) { Anchor = Anchor.UpperLeft, X = Edge + 72, Y = -12 - Row },
            EnemyUserInfo1 = new(Art.NamePlateRed, isRight: true) { Anchor = Anchor.UpperRight, X = -Edge, Y = -12 - Row },
            EnemyUserInfo2 = new(Art.NamePlateRed, isRight: true) { Anchor = Anchor.UpperRight, X = -Edge, Y = -12 },
        };
        return (manager,
        [
            manager.PlayerUserInfo1, manager.PlayerUserInfo2, manager.EnemyUserInfo1, manager.EnemyUserInfo2,
            Sign(Art.IconFind, text => new WatchCount { Text = text }, -230),
            Sign(Art.IconLive, text => new LiveIcon { Text = text }, -100),
        ]);
    }

    private static Row Sign(Sprite picture, Func<Label, Component> create, float x)
    {
        var text = new Label { Font = Fonts.Tag, Wraps = false, IsTarget = false };
        return new Row
        {
            Anchor = Anchor.LowerRight, X = x, Y = 14, Height = 40, Width = 120,
            Back = Art.HintStrip, Padding = new Border(12, 2, 14, 4), Gap = 6, Align = Align.Center,
            Children = [new Image(picture) { Width = 32, Height = 32, IsTarget = false }, text], With = [create(text)],
        };
    }
}

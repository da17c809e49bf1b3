namespace Qel.Client.App;

/// <summary>Who a player is. Without looks it stands for a player who has no panel.</summary>
public class UserInfo : QelElement
{
    private const float Edge = 14;

    /// <summary>On the left the menu's button comes first.</summary>
    private const float MenuWidth = 74;

    /// <summary>Where all players have panels, they are smaller.</summary>
    private const float WatchedSize = 0.76f;

    private readonly bool _isRight;
    private readonly UserDataViewController _userDataViewController = new();

    public UserInfo() => Height = 48;

    public UserInfo(Sprite plate, bool isRight) : this()
    {
        (Width, _isRight) = (260, isRight);
        var icon = new Image { Anchor = isRight ? Anchor.MiddleRight : Anchor.MiddleLeft, Y = 2, Width = 56, Height = 56 };
        var name = new PlainLabel { Font = Fonts.Label, Fit = (15, 26), Alignment = isRight ? Anchor.MiddleRight : Anchor.MiddleLeft };
        var rank = new Label { Font = Fonts.Tag, Alignment = Anchor.MiddleCenter, Stretch = 0, Y = -2 };
        var badge = new Image(Art.IconStar)
        {
            Anchor = isRight ? Anchor.MiddleLeft : Anchor.MiddleRight, X = isRight ? 10 : -10, Width = 42, Height = 42, Children = [rank],
        };
        name.Stretch = isRight ? new Border(54, 4, 62, 8) : new Border(62, 4, 54, 8);
        Children = [new Image(plate) { Kind = ImageKind.Sliced, Stretch = 0 }, name, badge, icon];
        _userDataViewController = new() { Name = name, Rank = rank, Icon = icon };
    }

    public virtual void Init(bool isPlayer, UserData userData) => _userDataViewController.SetUserData(userData, checkIsChange: false);

    /// <summary>Puts it into a row of its upper corner.</summary>
    public void Place(int row, bool isWatched)
    {
        var size = isWatched ? WatchedSize : 1;
        Anchor = _isRight ? Anchor.UpperRight : Anchor.UpperLeft;
        (X, Y) = (_isRight ? -Edge : Edge + MenuWidth, -12 - row * (Height * size + 4));
        Transform.LocalScale = new Vector3(size);
    }
}

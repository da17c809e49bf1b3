/*
 * Shows a helper's name and face on a small tinted plate; the constructor hands label and image to
 * a UserDataViewController, and Init fills them through it.
 */
namespace Qel.Client.App;

/// <summary>A small plate with the player who helps.</summary>
public sealed class MenuSupportUserInfo : QelElement
{
    private readonly Image _userNameBase = new(Art.GaugeWhite) { Stretch = 0 };
    private readonly Image _face = new() { Anchor = Anchor.MiddleLeft, X = -6, Width = 48, Height = 48 };
    private readonly PlainLabel _name = new()
    {
        Stretch = new Border(50, 2, 14, 4), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleLeft,
    };

    public MenuSupportUserInfo()
    {
        (Width, Height) = (220, 44);
        UserDataViewController = new UserDataViewController { Name = _name, Icon = _face };
        Children = [_userNameBase, _face, _name];
    }

    private UserDataViewController UserDataViewController { get; }

    /// <summary>
    /// Sets data and tint together, so the plate can be filled again for another user. The flag
    /// decides only the tint.
    /// </summary>
    public void Init(bool isPlayer, UserData user)
    {
        UserDataViewController.SetUserData(user, checkIsChange: false);
        _userNameBase.Color = isPlayer ? Inks.Blue : Inks.Red;
    }
}

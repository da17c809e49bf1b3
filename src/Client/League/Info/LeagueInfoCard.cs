/*
 * Draws one card cell whose picture comes through two nested sprite requests, the shared card back
 * and then the card's own icon. A cell is filled again when another league shows, so _card keeps
 * the id of the latest Init, and both replies are compared with it before they touch the image. A
 * tap opens the dialog for that same id.
 */
namespace Qel.Client.App;

/// <summary>A card that a league brings. Until its picture is there, its back shows.</summary>
public sealed class LeagueInfoCard : QelElement
{
    private static readonly Color _darkColor = Color.Rgb(0x666666);

    private readonly Image _image = new() { Stretch = 0, Enabled = false };
    private readonly OvButton _button = new() { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] };
    private long _card;

    public LeagueInfoCard()
    {
        (Width, Height) = (Size.X, Size.Y);
        Children = [_image, _button];
        _button.Clicked += () => HomeDialogManager.Instance.ShowUnitInfoDialogLeague(_card);
    }

    public static Vector2 Size { get; } = new(86, 100);

    /// <summary>Cards that the player doesn't have are dark.</summary>
    public bool IsOwned { set => _image.Tint = value ? Color.White : _darkColor; }

    public void Init(MstCardRecord card)
    {
        _card = card.Id;
        _image.Enabled = false;
        SpriteManager.GetSprite("2D/Character/Icon/Cha_Icon00_Dummy", back =>
        {
            // A late reply for a card that has been replaced meanwhile ends here, and its icon
            // isn't requested.
            if (card.Id != _card || !_image.IsAlive())
                return;

            _image.Reveal(back);
            SpriteManager.GetCardIcon(card, icon =>
            {
                if (card.Id == _card)
                    _image.Reveal(icon);
            });
        });
    }
}

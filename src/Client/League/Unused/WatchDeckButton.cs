/*
 * Offers a button whose press the caller wires up through Init, and a routine, Show, that opens
 * the decks in a modal dialog.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Lets the player see his decks before the battle.</summary>
public sealed class WatchDeckButton : QelElement
{
    private readonly OvButton _ovButton = new(Message.Get(MstMessageEnum.Message_00167), ButtonLook.Sky) { Icon = Art.IconDeck };

    public WatchDeckButton()
    {
        (Width, Height) = (270, 64);
        Layout = _ovButton;
    }

    /// <summary>
    /// Adds to the handlers instead of replacing them, so after two calls one press runs both
    /// actions.
    /// </summary>
    public void Init(Action action) => _ovButton.Clicked += action;

    public IEnumerator Show() => DialogManager.OpenModal(
        new Dialog.Element<Deck>(MstMessageEnum.Message_00167, () => new Deck()) { ContentsInit = deck => deck.Init() }.Ok());
}

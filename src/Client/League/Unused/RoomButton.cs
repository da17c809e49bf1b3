/*
 * Buttons of one size for a room, which differ in title, look and icon.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Something that can be done in a room while one waits there.</summary>
public abstract class RoomButton : QelElement
{
    private protected RoomButton(MstMessageEnum title, ButtonLook look, Sprite icon)
    {
        (Width, Height) = (270, 64);
        // ButtonEvent is read at the moment of the press, so handlers added after construction are
        // heard too, and a press without a handler does nothing.
        Layout = new OvButton(Message.Get(title), look, () => ButtonEvent?.Invoke()) { Icon = icon };
    }

    public event Action? ButtonEvent;
}

public sealed class ExitButton() : RoomButton(MstMessageEnum.Message_00137, ButtonLook.Milk, Art.IconBack);

public sealed class KickOutButton() : RoomButton(MstMessageEnum.Message_00139, ButtonLook.Berry, Art.IconCross);

public sealed class RoomNumberShareButton() : RoomButton(MstMessageEnum.Message_00157, ButtonLook.Sky, Art.IconChat);

/*
 * Shows the button to the gifts: Init gives it its action once, and Set writes text and badge anew
 * whenever the state changes.
 */
namespace Qel.Client.App;

/// <summary>The way to the player's gifts, with their number.</summary>
public sealed class TeamChatGiftButton : QelElement
{
    private readonly OvButton _button = new(ButtonLook.Leaf) { Icon = Art.IconGift };
    private readonly CommonBatch _badge = new() { IsShort = true };
    private readonly Label _enableText = new() { Font = Fonts.Label, Fit = (15, 20), Grow = 1, Alignment = Anchor.MiddleCenter };

    public TeamChatGiftButton()
    {
        Height = 60;
        _button.Add(_enableText);
        Layout = _button;
        Add(_badge);
    }

    public void Init(Action callback) => UIUtil.InitButton(_button, enable: true, callback);

    public void Set(bool enable, long giftNum)
    {
        _enableText.Text = Message.Get(enable ? MstMessageEnum.EnableSend : MstMessageEnum.UnableSend);
        // While sending isn't possible the badge gets 0, however many gifts there are. The button
        // itself isn't disabled here, so it can still be pressed.
        _badge.ForceSetCount(CommonBatch.Type.Special, CommonBatch.Notation.Number, enable ? (int)giftNum : 0);
    }
}

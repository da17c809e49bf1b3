using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// What stands in place of the level-up where a card is bought or a team's unit is fed.
/// The window's opener answers the buttons.
/// </summary>
internal sealed class UnitInfoPurchase : Row
{
    private readonly Image _icon = new() { Width = 26, Height = 26, PreserveAspect = true };
    private readonly Label _text = new() { Font = Fonts.Label };
    private readonly Label _price = new() { Font = Fonts.Tag };
    private readonly OvButton _surplus;

    public UnitInfoPurchase(DialogContents window)
    {
        (Gap, Align) = (8, Align.Center);
        _surplus = new OvButton(ButtonLook.Gold, window.ExceptionalOk)
        {
            Width = 270, Height = 84,
            Contents = new Column
            {
                Align = Align.Center,
                Children = [_text, new Row { Gap = 4, Align = Align.Center, Children = [_icon, _price] }],
            },
        };
        Children = [new OvButton(Message.Get(MstMessageEnum.Cancel), ButtonLook.Milk, window.ExceptionalCancel) { Width = 160 }, _surplus];
    }

    /// <param name="text">What the button says.</param>
    /// <param name="item">What it costs.</param>
    /// <param name="price">How much.</param>
    /// <param name="isEnough">The player has so much.</param>
    public void Show(string text, MstItemEnum item, int price, bool isEnough)
    {
        (_text.Text, _price.Text) = (text, price.ToString("N0", CultureInfo.InvariantCulture));
        _surplus.Look = isEnough ? ButtonLook.Gold : ButtonLook.Berry;
        if (SpriteManager.Exists)
            _icon.Sprite = PriceButton.IconOf(item);
        IsShown = true;
    }
}

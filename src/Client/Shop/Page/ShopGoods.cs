/*
 * Lets one shared initializer fill either a card or an item picture, and adds a separate count
 * label where the thing is a card.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A thing with its number: a card beside it, anything else above it.</summary>
internal sealed class ShopGoods : Panel
{
    private const float CardScale = 0.78f;

    private readonly CardUI _cardUI = CardUI.MakeCell(hasProgress: false);
    private readonly ItemUI _itemUI = ItemUI.MakeReward(74);
    private readonly Label _count = new()
    {
        Anchor = Anchor.MiddleRight, X = -10, Width = 74, Height = 40,
        Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
    };
    private readonly MstItemUIInitializer _cell;

    public ShopGoods()
    {
        (_cardUI.Anchor, _cardUI.X, _itemUI.Anchor) = (Anchor.MiddleLeft, 18, Anchor.MiddleCenter);
        _cardUI.Transform.LocalScale = new(CardScale);
        Children = [_cardUI, _itemUI, _count];
        // Gets both views and their roots once, so that each Show only has to pass type, id and
        // count.
        _cell = new()
        {
            CardUI = _cardUI, ItemUI = _itemUI, CardUIRoot = _cardUI.SceneObject,
            ItemUIRoot = _itemUI.SceneObject, ShowPayedInfo = false,
        };
    }

    public void Show(long type, long id, int count)
    {
        _cell.SetUI((int)type, id, count);
        // The label is for cards only; its text is set in any case, so a count of 3 reads "x3" as
        // soon as it is shown.
        _count.IsShown = type == (long)MstItemTypeEnum.CARD;
        _count.Text = string.Create(CultureInfo.InvariantCulture, $"x{count}");
    }
}

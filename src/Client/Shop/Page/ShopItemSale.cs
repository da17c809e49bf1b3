/*
 * Draws a sale offer: the banner, and up to five things of the pack in a row at the lower right.
 * The five slots are made once with the cell and reused; each update hands every slot the item at
 * its place or null, and a slot without an item hides.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Several things at once, each to be seen.</summary>
public sealed class ShopItemSale : ShopItemOffer<SaleProductInfo>
{
    private readonly SaleItemContents[] _saleItems = [.. Enumerable.Range(0, 5).Select(_ => new SaleItemContents())];

    public ShopItemSale() =>
        Contents.Add(new Row
        {
            Anchor = Anchor.LowerRight, X = -12, Y = 66, Height = 64,
            Gap = 4, Align = Align.Center, Children = _saleItems,
        });

    protected override void UpdateContent(SaleProductInfo info)
    {
        ShowOffer(info, info.Record.Banner);
        var items = info.GetItems();
        // The loop runs over the slots, not the items: with 3 items the slots 3 and 4 get null and
        // hide, and a sixth item has no slot.
        for (var i = 0; i < _saleItems.Length; i++)
            _saleItems[i].Show(items.ElementAtOrDefault(i));
    }

    /// <summary>One of the things, small, with a star if it is a gift.</summary>
    private sealed class SaleItemContents : Image
    {
        private readonly ItemUI _itemUi = ItemUI.MakeReward(36);
        private readonly Image _bonusIcon = new(Art.IconStar) { Anchor = Anchor.UpperRight, X = 8, Y = 8, Width = 26, Height = 26 };

        public SaleItemContents() : base(Art.Slip)
        {
            (Width, Height) = (64, 64);
            Children = [_itemUi, _bonusIcon];
        }

        public void Show(ItemModel? item)
        {
            IsShown = item is not null;
            if (item is null)
                return;

            _itemUi.Set(item.ItemType, item.ItemId, item.ItemCount, payedInfo: true);
            _bonusIcon.IsShown = item.IsBonus();
        }
    }
}

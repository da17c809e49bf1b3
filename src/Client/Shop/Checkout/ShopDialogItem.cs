using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>One of the things that a purchase brings.</summary>
public sealed class ShopDialogItem : QelElement
{
    public ShopDialogItem(ItemModel item) : this(item.ItemType, item.ItemId, (int)item.ItemCount, item.IsBonus())
    {
    }

    /// <param name="type">What it is.</param>
    /// <param name="id">Which one.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="isBonus">It comes on top.</param>
    public ShopDialogItem(MstItemTypeEnum type, long id, int count, bool isBonus)
    {
        var icon = new ComItemIcon(Fonts.Label);
        Layout = new Column
        {
            Width = 150, Gap = 8, Align = Align.Center,
            Children =
            [
                icon,
                new Label(MstItemUIInitializer.GetName(type, id) ?? "")
                {
                    Font = Fonts.Tag, Fit = (15, 20), Width = 150, Height = 40,
                    Alignment = Anchor.MiddleCenter, Wraps = true,
                },
            ],
        };
        icon.Init(type, id, count);
        if (isBonus)
            icon.MarkBonus();
    }
}

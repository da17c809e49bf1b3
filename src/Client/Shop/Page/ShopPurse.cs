/*
 * Keeps one plate with icon and amount for each of the shop's currencies and shows at most one of
 * them. The plates are made at the start; UpdateResource writes the amounts to all, hidden ones
 * too, while Show only chooses the plate, so a change of shelf needs no new count.
 */
namespace Qel.Client.App;

/// <summary>What the player has of the currencies that only the shop takes. Only those show that are of use.</summary>
internal sealed class ShopPurse : Row
{
    private static readonly MstItemEnum[] _items =
        [MstItemEnum.BETCOIN, MstItemEnum.NCRAFTCARD, MstItemEnum.RCRAFTCARD, MstItemEnum.SCRAFTCARD, MstItemEnum.HCRAFTCARD];

    private readonly Dictionary<MstItemEnum, (Element Plate, CommonCountLabel Count)> _counts =
        _items.ToDictionary(item => item, MakeCount);

    public ShopPurse()
    {
        (Height, Align) = (52, Align.Center);
        Children = [.. _counts.Values.Select(count => count.Plate)];
    }

    public void UpdateResource(bool isImmediately)
    {
        foreach (var (item, (_, count)) in _counts)
            count.SetCount(UserDataSingleton.Instance.userData.GetItemValue(item), isImmediately);
    }

    public void Show(MstItemEnum? shown)
    {
        // A null matches no item, so every plate hides; BETCOIN leaves only the plate of that
        // item.
        foreach (var (item, (plate, _)) in _counts)
            plate.IsShown = item == shown;
    }

    private static (Element Plate, CommonCountLabel Count) MakeCount(MstItemEnum item)
    {
        var count = new CommonCountLabel { Stretch = new Border(44, 4, 14, 6), Alignment = Anchor.MiddleRight };
        // Without a record the icon is null, but the plate and its count are still made, so every
        // item has its entry.
        var icon = MasterdataManager.Get<MstItemRecord>((long)item) is { } record ? SpriteManager.Instance.GetItemIcon(record) : null;
        var plate = new Panel
        {
            Width = 176, Height = 52,
            Children =
            [
                new Image(Art.Amount) { Stretch = new Border(14, 6, 0, 6) },
                new Image { Sprite = icon, Anchor = Anchor.MiddleLeft, Width = 50, Height = 50 },
                count,
            ],
        };
        return (plate, count);
    }
}

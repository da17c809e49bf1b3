namespace Qel.Client.App;

/// <summary>The shop's keeper with her cat: they greet who comes for the day's offers, and tell when a shelf is empty.</summary>
/// <param name="isSoldOut">Whether a part of the shop has nothing left.</param>
public sealed class ShopPemble(Func<ShopUiButtonType, bool> isSoldOut) : Element
{
    private ShopUiButtonType _category = ShopUiButtonType.None;
    private bool _soldOutFlag;

    /// <summary>They are there while the shop's page is.</summary>
    public void SetDispPemble(bool active) => IsShown = active;

    /// <summary>Another part of the shop is looked at.</summary>
    public void Set(ShopUiButtonType category, bool soldOut)
    {
        _category = category;
        SoldOut(soldOut);
    }

    public void SoldOut(bool soldOut) => _soldOutFlag = soldOut || isSoldOut(_category);
}

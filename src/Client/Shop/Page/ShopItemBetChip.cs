/*
 * Fills the common goods cell from a bet chip product and notes how many are left.
 */
namespace Qel.Client.App;

/// <summary>Something for coins that were won in bets.</summary>
public sealed class ShopItemBetChip : ShopItemGoods<BetChipProductInfo>
{
    private readonly Label _restCount = new();

    public ShopItemBetChip() => AddNote(_restCount);

    protected override void UpdateContent(BetChipProductInfo info)
    {
        Show(info.Record.ItemType, info.History.ItemId, info.Record.ItemCnt, info.ProductName);
        // At zero the note is emptied, so no text remains from an earlier product.
        _restCount.Text = info.RestCnt > 0 ? Message.Get(MstMessageEnum.ShopRestCount, info.RestCnt) : "";
    }
}

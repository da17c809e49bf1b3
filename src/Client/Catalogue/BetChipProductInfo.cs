/*
 * Turns a server entry and its master record into a product paid with bet coins. Price and bought
 * count come from the entry; name, amount, limit and times come from the record. The constructor
 * works everything out and ends with Init. ShopDataSingleton builds these and sorts them with the
 * nested Comparer.
 */
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>Something for coins that were won in bets.</summary>
public sealed class BetChipProductInfo : ShopProductInfo
{
    public BetChipProductInfo(BetChipShopItemData history, MstBetchipShopItemRecord record)
    {
        (History, Record) = (history, record);
        // This has to be set before the data below, because IsLocked reads it. Other things than
        // cards leave it null and so are never locked by rank.
        CardRecord = record.ItemType == (long)MstItemTypeEnum.CARD ? MasterdataManager.Get<MstCardRecord>(history.ItemId) : null;
        var data = new ShopCommonData(ShopProductType.BetChip, MasterdataLocalizer.Localize(record.Name))
        {
            ShowRestCount = true, BetCoin = history.Price, Num = record.ItemCnt,
            IsLocked = CardRecord is not null && !CardCalcurator.CheckRank(CardRecord),
            LockComment = ShopUtil.GetLockComment(history.ItemId),
            PossessionMax = record.ItemType == (long)MstItemTypeEnum.ITEM
                && ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)record.ItemParam, record.ItemCnt),
        };
        Init(data, history.BoughtCnt, record.LimitCnt, record.EndTime.InUtc());
    }

    public BetChipShopItemData History { get; }

    public MstBetchipShopItemRecord Record { get; }

    /// <summary>Null for other things than cards.</summary>
    public MstCardRecord? CardRecord { get; }

    /// <summary>
    /// The latest of these among the offers decides whether the part counts as new.
    /// </summary>
    public DateTimeOffset StartTime => Record.StartTime.InUtc();

    /// <summary>Cards come before items, by the leagues that bring them.</summary>
    public sealed class Comparer() : ProductOrder<BetChipProductInfo, (bool, long, long)>(info =>
        (info.IsLocked, -info.Record.ItemType, info.CardRecord?.ReleaseRank ?? info.Record.Id));
}

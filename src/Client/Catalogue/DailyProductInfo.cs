/*
 * Turns a slot of the day's offers into a product. Prices and the bought count come from the
 * server's entry, while name, amount, limit and end come from the master record. The constructor
 * sets History and Record first because the checks below read them. Later only the possession flag
 * is refreshed, through UpdatePossessionMax.
 */
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>An offer of the day.</summary>
public sealed class DailyProductInfo : ShopProductInfo
{
    public DailyProductInfo(ShopItemData history, MstShopItemRecord record, long maxLeagueRank)
    {
        (History, Record, MaxLeagueRank) = (history, record, maxLeagueRank);
        var lockComment = "";
        // Initializers run in the order they are written. The lock check fills lockComment by
        // reference, so IsLocked must stay before LockComment, or the comment would be empty.
        var data = new ShopCommonData(ShopProductType.Daily, MasterdataLocalizer.Localize(record.Name))
        {
            FreeStone = history.PriceStone, Gold = history.PriceGold, BetCoin = history.PriceBetChip, Num = record.ItemCnt,
            IsLocked = ShopUtil.DailyProductLockCheck(history.Param, record, ref lockComment), LockComment = lockComment,
            PossessionMax = CheckPossessionMax(),
        };
        // Below 1 means that the offer has no end; otherwise the value is in seconds since 1970 in
        // UTC.
        var end = record.LimitTime < 1 ? DateTimeOffset.MaxValue : DateTimeOffset.FromUnixTimeSeconds(record.LimitTime);
        Init(data, history.BoughtCnt, record.LimitCnt, end);
    }

    public ShopItemData History { get; }

    public MstShopItemRecord Record { get; }

    public long MaxLeagueRank { get; }

    public bool IsBetTicket => IsItem && History.Param == (long)MstItemEnum.BETTICKET;

    /// <summary>It opens a card pack.</summary>
    public bool IsKey => IsItem && IsOpenTicket(History.Param);

    public bool IsAutoCardPack => Record.ItemType == (long)MstItemTypeEnum.AUTOCARDPACK;

    /// <summary>Only those see it who have a certain pass.</summary>
    public bool IsVip => History.VipId != 0;

    private bool IsItem => Record.ItemType == (long)MstItemTypeEnum.ITEM;

    /// <summary>The player may have used some since.</summary>
    public void UpdatePossessionMax() => IsPossessionMax = CheckPossessionMax();

    /// <summary>
    /// Only bet tickets and pack keys are held against the item limit. Anything else gives false,
    /// however many the player has.
    /// </summary>
    private bool CheckPossessionMax() =>
        IsItem
        && (Record.ItemParam == (long)MstItemEnum.BETTICKET || IsOpenTicket(Record.ItemParam))
        && ItemOverLimitDialog.IsItemLimitOver((MstItemEnum)Record.ItemParam, Record.ItemCnt);

    /// <summary>
    /// Takes in every item number from the first to the last, both included, so an item added
    /// between them would count as a key too.
    /// </summary>
    private static bool IsOpenTicket(long item) => item is >= (long)MstItemEnum.OPENTICKET and <= (long)MstItemEnum.OPENTICKET_BRONZE;

    /// <summary>Bet tickets, then what passes bring, then the rest; what is locked comes last in each.</summary>
    public sealed class Comparer()
        : ProductOrder<DailyProductInfo, (bool, bool, bool, long)>(info => (!info.IsBetTicket, !info.IsVip, info.IsLocked, info.Record.Id));
}

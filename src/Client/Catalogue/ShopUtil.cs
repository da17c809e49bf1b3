using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using static Qel.Shared.Master.MstItemEnum;

namespace Qel.Client.App;

/// <summary>Rules of prices and locks that several products share.</summary>
public static partial class ShopUtil
{
    public const int PaymentTypeRealMoney = -2;

    private const int NoPayment = -1;

    /// <summary>The first currency that has a price counts.</summary>
    public static int GetPaymentType(in ShopCommonData info) => info switch
    {
        { Gold: >= 0 } or { FreeGold: >= 0 } => (int)GOLD,
        { CraftCard: >= 0 } => (int)NCRAFTCARD,
        { BetCoin: > 0 } => (int)BETCOIN,
        { PaidStone: > 0 } => (int)CRYSTAL,
        { FreeStone: > 0 } => (int)FREECRYSTAL,
        { RealMoney: > 0 } => PaymentTypeRealMoney,
        _ => NoPayment,
    };

    public static int GetPrice(in ShopCommonData info, int paymentType) => paymentType switch
    {
        (int)GOLD => Math.Max(info.Gold, info.FreeGold),
        (int)NCRAFTCARD => info.CraftCard,
        (int)BETCOIN => info.BetCoin,
        (int)CRYSTAL => info.PaidStone,
        (int)FREECRYSTAL => info.FreeStone,
        PaymentTypeRealMoney => info.RealMoney,
        _ => 0,
    };

    /// <summary>Currencies that nothing is sold for are ignored.</summary>
    public static void SetProductPrice(ref ShopCommonData data, long priceItemId, int priceItemCnt)
    {
        switch ((MstItemEnum)priceItemId)
        {
            case GOLD: data.Gold = priceItemCnt; break;
            case CRYSTAL: data.PaidStone = priceItemCnt; break;
            case FREECRYSTAL: data.FreeStone = priceItemCnt; break;
            case FREEGOLD: data.FreeGold = priceItemCnt; break;
            case BETCOIN: data.BetCoin = priceItemCnt; break;
        }
    }

    /// <summary>What would be left after paying; below 0 the player can't. Nobody knows how much money he has.</summary>
    public static int IsSufficientResource(int paymentType, int price)
    {
        var user = UserDataSingleton.Instance.userData;
        return paymentType switch
        {
            (int)GOLD => (int)Math.Min(user.GetGold() - price, int.MaxValue),
            (int)FREECRYSTAL => user.GetCrystal() - price,
            PaymentTypeRealMoney => price,
            _ => user.GetItemValue((MstItemEnum)paymentType) - price,
        };
    }

    /// <summary>-1 without a limit.</summary>
    public static int GetPurchaseAvailableCount(int limitCnt, int boughtCnt) => limitCnt switch
    {
        < 0 => -1,
        0 => 0,
        _ => limitCnt - boughtCnt,
    };

    public static string GetPurchaseButtonText(long paymentType) =>
        Message.Get(paymentType == (long)BETCOIN ? MstMessageEnum.Exchange : MstMessageEnum.Purchase);

    /// <summary>A card is for those whose league has it, or who have come as far as the product asks.</summary>
    public static bool DailyProductLockCheck(long cardId, MstShopItemRecord itemInfo, ref string lockComment)
    {
        lockComment = "";
        if (itemInfo.ItemType != (long)MstItemTypeEnum.CARD)
            return false;

        if (itemInfo.UnlockId < 1)
        {
            var isLocked = !HomeDataManager.CheckRank(cardId);
            lockComment = isLocked ? GetLockComment(cardId) : "";
            return isLocked;
        }

        var condition = MasterdataManager.Get<MstShopItemUnlockConditionRecord>(itemInfo.UnlockId);
        if (condition is not { UnlockType: (long)MstShopItemUnlockTypeEnum.LEAGUE })
            return true;

        var league = Math.Max(condition.UnlockVal, MasterdataManager.Get<MstCardRecord>(cardId)?.ReleaseRank ?? 0);
        if (UserDataSingleton.Instance.userData.MaxLeagueId >= league)
            return false;

        // Of a card that he can play already, only the offer waits for that league.
        lockComment = Message.Get(
            HomeDataManager.CheckRank(cardId) ? MstMessageEnum.ShopUnlockLeague : MstMessageEnum.UnlockLeague,
            NameOf(league));
        return true;
    }

    /// <summary>Names the league that brings the card.</summary>
    public static string GetLockComment(long cardId) =>
        Message.Get(MstMessageEnum.UnlockLeague, InOnePiece(MasterdataManager.Get<MstCardRecord>(cardId)?.GetUnlockLeagueRecord()));

    /// <summary>Locks what the server sells only from a league on.</summary>
    internal static void LockByLeague(
        ref ShopCommonData data, bool isBuyable, BuyableConditionEnum condition, long league, long maxLeagueRank)
    {
        data.IsLocked = !isBuyable && condition == BuyableConditionEnum.LEAGUE_UNLOCK && league > 0 && maxLeagueRank < league;
        data.LockComment = data.IsLocked ? Message.Get(MstMessageEnum.ShopUnlockLeague, NameOf(league)) : "";
    }

    /// <summary>Marks the gifts as such.</summary>
    internal static List<ItemModel> GetItems(List<ItemModel>? items, List<ItemModel>? gifts)
    {
        gifts?.ForEach(gift => gift.Tag = EnumAddType.ShopBonus);
        return [.. items ?? [], .. gifts ?? []];
    }

    internal static ItemModel? GetMainCardpack(List<ItemModel>? items) =>
        items?.Find(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK);

    private static string? NameOf(long league) => InOnePiece(MasterdataManager.Get<MstLeagueIdRecord>(league));

    /// <summary>No line ends before the number of a league.</summary>
    private static string? InOnePiece(MstLeagueIdRecord? league) => UIUtil.ReplaceToNoBreakSpace(league?.GetName());
}

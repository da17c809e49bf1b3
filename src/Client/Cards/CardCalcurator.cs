using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What the player's record and the calendar say about a card.</summary>
public static class CardCalcurator
{
    public const int LvCap = 10;

    private const int TowerPlace = 9;

    /// <summary>How a card stands for being put into a deck.</summary>
    public enum LockState
    {
        Invalid,
        UnLock,

        /// <summary>The player's league doesn't have it yet.</summary>
        LowRank,
        DontHave,
        InDeck,

        /// <summary>It can be looked at only.</summary>
        NotRelease,

        /// <summary>Nobody knows of it yet.</summary>
        Hide,
    }

    public static LockState CheckCanUseDeck(MstCardRecord card, DeckData deck) =>
        CheckCanUseDeck(IsOwned(card), IsContainDeck(card.Id, deck) == -1, CheckRank(card), CheckRelease(card), CheckInPreview(card));

    public static LockState CheckCanUseDeck(bool isOwn, bool isNotInDeck, bool isReleaseRank, bool isReleased, bool isInPreview) =>
        (isOwn, isReleased) switch
        {
            (_, false) when !isInPreview => LockState.Hide,
            (false, false) => LockState.NotRelease,
            (true, _) => isNotInDeck ? LockState.UnLock : LockState.InDeck,
            _ => isReleaseRank ? LockState.DontHave : LockState.LowRank,
        };

    /// <summary>For a deck of any cards, whether the player owns them or not.</summary>
    public static LockState CheckCanUseVirtualDeck(MstCardRecord card, DeckData deck) => (CheckRelease(card) || CheckInPreview(card)) switch
    {
        false => LockState.Hide,
        true => IsContainDeck(card.Id, deck) == -1 ? LockState.UnLock : LockState.InDeck,
    };

    /// <summary>The card's place in a deck: 0 to 7, 9 for the tower, and -1 for none.</summary>
    public static int IsContainDeck(long id, DeckData deck) =>
        deck.Tower?.TowerId == id ? TowerPlace : Array.FindIndex(deck.Cards ?? [], card => card.CardId == id);

    public static bool IsOwned(MstCardRecord card) =>
        card.IsTower() ? GetLevel(card) > 0 : GetCardCountTotal(card.Id) > 0;

    /// <summary>The player has come as far as the card asks.</summary>
    public static bool CheckRank(MstCardRecord card) => UserDataSingleton.Instance.userData.MaxLeagueId >= card.ReleaseRank;

    public static bool CheckRelease(MstCardRecord card) => card.ReleaseTime < Now;

    public static bool CheckPreview(MstCardRecord card) => card.PreviewTime < Now;

    /// <summary>It is shown already, but can't be had yet.</summary>
    public static bool CheckInPreview(MstCardRecord card) => CheckPreview(card) && Now < card.ReleaseTime;

    /// <summary>Below 0 once it can be had.</summary>
    public static TimeSpan CalcReleaseTimeDiff(MstCardRecord card) => card.ReleaseTime - Now;

    /// <summary>0 for a card or tower that the player doesn't own.</summary>
    public static int GetLevel(MstCardRecord card) => card.IsTower()
        ? Player.Towers?.FirstOrDefault(tower => tower.TowerId == card.Id)?.Level ?? 0
        : Player.Cards?.FirstOrDefault(own => own.CardId == card.Id)?.Level ?? 0;

    /// <summary>Copies that the player has ever had.</summary>
    public static long GetCardCountTotal(long id) => CountOf(id)?.TotalCnt ?? 0;

    /// <summary>Copies that are left.</summary>
    public static long GetCardCountCurrent(long id) => CountOf(id)?.CrntCnt ?? 0;

    public static int GetLowTowerStoneNum() => Player.GetItemValue(MstItemEnum.TOWERSTONE);

    /// <summary>Copies, or stones for a tower, suffice for the next level.</summary>
    public static bool CheckCanLevelUpEnoughCount(MstCardRecord card)
    {
        var level = GetLevel(card);
        var count = card.IsTower() ? GetLowTowerStoneNum() : GetCardCountCurrent(card.Id);
        return level >= 1 && !card.IsLevelMax(level) && count >= card.GetLevelUpCost(level).Count;
    }

    public static bool CheckCanLevelUpEnoughGold(MstCardRecord card, long currentGold)
    {
        var level = GetLevel(card);
        return !card.IsLevelMax(level) && currentGold >= card.GetLevelUpCost(level).Gold;
    }

    /// <summary>No further copy can be kept.</summary>
    public static bool IsPossessionMax(MstCardRecord card)
    {
        var own = Player.Cards?.FirstOrDefault(own => own.CardId == card.Id);
        if (own is null || CountOf(card.Id) is not { } count)
            return false;

        card.GetLimit(own.Level, out var limit);
        return count.CrntCnt >= limit;
    }

    /// <summary>The player has raised it as far as it goes. Towers are asked for their level themselves.</summary>
    public static bool IsLevelMax(MstCardRecord card) =>
        Player.Cards?.FirstOrDefault(own => own.CardId == card.Id) is { } own && card.IsLevelMax(own.Level);

    private static UserDataMediator Player => UserDataSingleton.Instance.userData;

    private static DateTime Now => TimeUtil.ServerTime.UtcDateTime;

    private static CardCntDataModel? CountOf(long id) => Player.CardCnts?.FirstOrDefault(count => count.CardId == id);
}

/*
 * Rewrites the local player record in three stages, so that gold, cards and a level seem to arrive
 * during the tour: almost nothing at first, then what the pack gives, then the state after one
 * level-up. Stage sets the first; the routines that open the pack and raise the card set the other
 * two. Each stage writes its counts and ends in ShowRecord, which rebuilds what the views read.
 * The pack is staged as well: SetCardPackData puts it on the home page with fixed contents, and
 * DeleteCardPackData takes it away again.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// The record as the tour shows it. The player starts without what he will get, and gets it before his eyes. None of it goes to
/// the server, which tells the true record again when he has a name.
/// </summary>
public sealed partial class TutorialHomeSequence
{
    private const long NewCard = (long)MstCardEnum.ALICE;
    private const long OldCard = (long)MstCardEnum.MOUSE;
    private const long Star = (long)MstCardEnum.CENDRILLON;
    private const long Pack = 1;
    private const int Gold = 10;

    private static UserData User => Data.User ?? throw new InvalidOperationException("There is no player yet.");

    private static void Stage()
    {
        SetDefaultUserData();
        HeaderManager.Instance.ReloadData();
        HeaderManager.Instance.UpdateUserResources(isImmadiately: true);
    }

    /// <summary>
    /// Sets the count and does not add to it, so the same stage can be set twice with the same
    /// result. A missing item, or a missing list, is made first.
    /// </summary>
    private static void SetItem(MstItemEnum item, int count)
    {
        if (User.Items?.FirstOrDefault(each => each.ItemId == (int)item) is { } own)
            own.ItemCount = count;
        else
            User.Items = [.. User.Items ?? [], new() { ItemId = (int)item, ItemCount = count }];
    }

    /// <summary>
    /// Changes only entries that exist and adds none, so callers put the new card into CardCnts or
    /// Cards beforehand.
    /// </summary>
    private static void SetCard(long card, int level, int count, int totalCount, int totalUseCount)
    {
        foreach (var own in (User.CardCnts ?? []).Where(own => own.CardId == card))
            (own.CrntCnt, own.TotalCnt, own.TotalUseCnt) = (count, totalCount, totalUseCount);
        if (User.Cards?.FirstOrDefault(own => own.CardId == card) is { } data)
            data.Level = level;
    }

    private static void SetExp(long exp) => User.DisplayData!.Exp = exp; // every player has it

    private static void SetDefaultUserData()
    {
        if (User.CardCnts?.Any(own => own.CardId == NewCard) != true)
            User.CardCnts = [.. User.CardCnts ?? [], new() { CardId = NewCard }];
        SetCard(Star, 1, 1, 1, 0);
        SetCard(NewCard, 1, 0, 0, 0);
        SetItem(MstItemEnum.GOLD, 0);
        SetItem(MstItemEnum.FREECRYSTAL, 0);
        // The new card has to be out of the first deck, because ChangeDeck counts as done as soon
        // as it finds that card there.
        HomeDataManager.Instance.ChangeSelectDeck(0);
        // Home shares the record's decks, so they have to stay the same objects.
        foreach (var card in (HomeDataManager.Instance.GetDeckData(0).Cards ?? []).Where(card => card.CardId == NewCard))
            card.CardId = OldCard;
        SetExp(0);
        ShowRecord();
    }

    /// <summary>In several frames, as each part is much to build.</summary>
    private static IEnumerator SetCardPackData()
    {
        var contents = new CardPackMstData
        {
            PackId = Pack, LeagueId = UserDataSingleton.Instance.userData.LeagueId,
            InnerItems = [new() { ItemId = (int)MstItemEnum.GOLD, MinCount = Gold, MaxCount = Gold }],
            LotteryRarityCardCount = [new() { Rarity = 3, Min = 1, Max = 1 }, new() { Rarity = 4, Min = 1, Max = 1 }],
        };
        User.CardPacks = [new()
        {
            State = EnumCardPackState.Opening, OpenMinutes = -1,
            CanOpenDatetime = TimeUtil.ServerTime, MstData = contents,
        }];
        CardPackListManager.Instance.ResetCardPack(regen: true);
        yield return null;
        CardPackOpenManager.Instance.Items = GetCardPackItems();
        CardPackOpenManager.Instance.SetBox(Pack);
        yield return null;
    }

    /// <summary>
    /// Has to agree with what SetCustomizeUserData writes: gold goes from 0 to 10, Star from 1 to 2
    /// and the new card from 0 to 1.
    /// </summary>
    private static ItemModel[] GetCardPackItems() =>
    [
        Give(MstItemTypeEnum.ITEM, (int)MstItemEnum.GOLD, Gold),
        Give(MstItemTypeEnum.CARD, (int)Star),
        Give(MstItemTypeEnum.CARD, (int)NewCard, isNew: true),
    ];

    private static ItemModel Give(MstItemTypeEnum type, int id, int count = 1, bool isNew = false) => new()
    {
        Tag = EnumAddType.CardPack, ItemType = type, ItemId = id, ItemCount = count,
        SubParamDic = isNew ? new() { [EnumSubParamType.IsNew] = 1 } : null,
    };

    private static void DeleteCardPackData()
    {
        HeaderManager.Instance.ReloadData();
        User.CardPacks = [];
        CardPackListManager.Instance.ResetCardPack(regen: true);
    }

    private static void SetCustomizeUserData()
    {
        if (User.Cards?.Any(own => own.CardId == NewCard) != true)
            User.Cards = [.. User.Cards ?? [], new() { CardId = NewCard, Level = 1 }];
        SetCard(Star, 1, 2, 2, 0);
        SetCard(NewCard, 1, 1, 1, 0);
        SetItem(MstItemEnum.GOLD, Gold);
        ShowRecord();
    }

    private static void SetLevelUpUserData()
    {
        // The level costs 2 cards and 5 gold: Star goes from 2 left to 0 left with 2 used, and
        // gold from 10 to 5.
        SetCard(Star, 2, 0, 2, 2);
        SetItem(MstItemEnum.GOLD, 5);
        SetExp(4);
        ShowRecord();
    }

    private static void ShowRecord()
    {
        UserDataSingleton.Instance.Recreate();
        HomeDataManager.Instance.UpdateUserCardData(Star);
        // The constructor sets a stage too, when the deck page may not exist yet, and Decks is
        // reached through that page.
        if (DeckSequence.Exists)
            Decks.ForceUpdateOwnUnit();
    }
}

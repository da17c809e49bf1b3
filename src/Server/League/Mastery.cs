using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Cards grow in mastery by fighting, a few battles each day. A level that is full pays in copies of the card.</summary>
internal static class Mastery
{
    /// <summary>Counts one of the day's gains and gives all cards of a deck their points.</summary>
    /// <returns>The copies.</returns>
    public static IEnumerable<ItemModel> Grow(Season season, UserData user, PlayerState state, DeckData deck)
    {
        Refresh(season, user, state);
        if (season.Mastery is not { } setting || user.MasteryData!.TodaysRemainCnt == 0) // it was made just now
            return [];

        state.TodayOf(season).Masteries++;
        user.MasteryData.TodaysRemainCnt--;
        return [.. deck.Cards!.Select(card => Grow(season, user, card.CardId, setting.GetMasteryPt)).OfType<ItemModel>()];
    }

    /// <summary>Each day has its gains. Players who haven't come so far yet have none.</summary>
    public static void Refresh(Season season, UserData user, PlayerState state)
    {
        user.MasteryData ??= new() { CardMasteryDatas = [] };
        var league = season.UnlockLeagueOf(MstContentsUnlockEnum.MASTERY);
        user.MasteryData.TodaysRemainCnt = user.DisplayData!.MaxLeagueId < league
            ? 0 : Math.Max(0, (season.Mastery?.DailyCount ?? 0) - state.TodayOf(season).Masteries);
    }

    private static ItemModel? Grow(Season season, UserData user, long cardId, int points)
    {
        var levels = season.MasteryLevelsOf(cardId);
        var card = Find(user.MasteryData!, cardId); // made with the first gains
        if (LevelOf(card) is { IsStopper: not 0 } last && card.CrntMasteryPoint >= last.MasterdPoint)
            return null;

        var copies = 0;
        card.CrntMasteryPoint += points;
        card.TotalMasteryPoint += points;
        while (LevelOf(card) is { MasterdPoint: > 0 } level && card.CrntMasteryPoint >= level.MasterdPoint)
        {
            copies += level.RewardCount;
            if (level.IsStopper != 0)
            {
                var over = card.CrntMasteryPoint - level.MasterdPoint;
                card.CrntMasteryPoint = level.MasterdPoint;
                card.TotalMasteryPoint -= over;
                break;
            }

            card.CrntMasteryPoint -= level.MasterdPoint;
            card.MasteryLevel += level.IsRepeat != 0 ? 0 : 1;
        }

        return copies > 0 ? Items.GiveCard(user, cardId, copies, EnumAddType.MasteryBonus) : null;

        MstMasteryRarityTableRecord? LevelOf(CardMastery mastery) => levels.FirstOrDefault(row => row.MasteryLevel == mastery.MasteryLevel);
    }

    private static CardMastery Find(MasteryData all, long cardId)
    {
        if (all.CardMasteryDatas?.FirstOrDefault(card => card.CardId == cardId) is { } known)
            return known;

        var card = new CardMastery { CardId = cardId, MasteryLevel = 1 };
        all.CardMasteryDatas = [.. all.CardMasteryDatas ?? [], card];
        return card;
    }
}

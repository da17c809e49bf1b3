namespace Qel.Client.App;

/// <summary>Which card may take which place of a deck.</summary>
public static class DeckPlaces
{
    /// <summary>Why a card can't take one of the eight places; null if it can.</summary>
    /// <param name="deck">Stays as it is.</param>
    /// <param name="place">From 0.</param>
    /// <param name="card">Comes in.</param>
    /// <param name="isUnlimited">The player needn't own it.</param>
    public static string? WhyNot(DeckData deck, int place, MstCardRecord card, bool isUnlimited = false)
    {
        var cards = deck.Cards ?? [];
        if (cards.Any(slot => slot.CardId == card.Id))
            return Message.Get(MstMessageEnum.Message_00065);
        if (card.IsDraw() && !IsDraw(cards[place].CardId) && TooManyDraws(deck) is { } limit)
            return Message.Get(MstMessageEnum.Message_00074, limit);
        if (card.IsTower())
            return Message.Get(MstMessageEnum.Message_00068);
        return isUnlimited || CardCalcurator.IsOwned(card) ? null : Message.Get(MstMessageEnum.Message_00070);
    }

    /// <summary>The same for the tower's place.</summary>
    public static string? WhyNotTower(DeckData deck, MstCardRecord card, bool isUnlimited = false)
    {
        if (deck.Tower?.TowerId == card.Id)
            return Message.Get(MstMessageEnum.Message_00065);
        if (!card.IsTower())
            return Message.Get(MstMessageEnum.Message_00073);
        return isUnlimited || CardCalcurator.IsOwned(card) ? null : Message.Get(MstMessageEnum.Message_00070);
    }

    private static bool IsDraw(long id) => MasterdataManager.Get<MstCardRecord>(id)?.IsDraw() == true;

    /// <summary>The league's limit if one more card that draws would be over it.</summary>
    private static int? TooManyDraws(DeckData deck)
    {
        var limit = LeagueCalcurator.GetDrawUnitRestriction(UserDataSingleton.Instance.userData.LeagueId);
        return deck.GetDrawUnitNum() >= limit ? limit : null;
    }
}

namespace Qel.Client.App;

/// <summary>Decks are copied only where the player owns all of it and the league allows it.</summary>
public sealed partial class HomeDataManager
{
    /// <summary>The same deck with the player's own levels; null if it holds a card that isn't known.</summary>
    public DeckData? CopyDeck(DeckData src)
    {
        if (src.Tower is not { } tower || GetCardData(tower.TowerId) is not { } own)
            return null;

        var cards = (src.Cards ?? []).Select(card => GetCardData(card.CardId)).ToArray();
        return cards.Contains(null) ? null : new DeckData
        {
            Cards = [.. cards.Select(card => new CardData { CardId = card!.CardId, Level = card.Level })], // none is null
            Tower = new() { TowerId = own.CardId, Level = own.Level },
        };
    }

    /// <summary>Copies a deck over a page, which is sent with the next changes.</summary>
    /// <param name="page">Is overwritten.</param>
    /// <param name="src">May be anybody's.</param>
    /// <param name="message">Why it can't be done.</param>
    public bool CopyDeck(int page, DeckData src, out string message)
    {
        if (!CheckCopy(src, out message) || !IsPage(page))
            return false;

        var target = _deckData[page];
        if (src.Tower is { } tower && target.Tower is { } own)
            (own.TowerId, own.Level) = (tower.TowerId, _cardData[tower.TowerId].Level);
        foreach (var (slot, card) in (target.Cards ?? []).Zip(src.Cards ?? []))
            (slot.CardId, slot.Level) = (card.CardId, _cardData[card.CardId].Level);
        return ChangeData(page);
    }

    public bool CheckCopy(DeckData src) => CheckCopy(src, out _);

    public bool CheckCopy(DeckData src, out string message)
    {
        var ids = (src.Cards ?? []).Select(card => card.CardId).Concat(src.Tower is { } tower ? [tower.TowerId] : []);
        if (ids.All(id => GetCardData(id) is { Level: > 0 }))
            return CheckCanUseLeagueDeckIndex(UserDataSingleton.Instance.userData.LeagueId, src, out message);

        message = Message.Get(MstMessageEnum.DeckCopyDisableUnowned);
        return false;
    }

    /// <summary>The league allows the deck of that page.</summary>
    public bool CheckCanUseLeagueDeckIndex(long leagueId, int page) => CheckCanUseLeagueDeckIndex(leagueId, GetDeckData(page), out _);

    /// <summary>The pages whose decks the league doesn't allow.</summary>
    public int[] CheckCanNotUseLeagueDeckIndexes(long leagueId) =>
        [.. Enumerable.Range(0, _deckData.Count).Where(page => !CheckCanUseLeagueDeckIndex(leagueId, page))];

    private static bool CheckCanUseLeagueDeckIndex(long leagueId, DeckData deck, out string message)
    {
        message = "";
        if (DeckCalcurator.RuleOf(leagueId) is not { } rule)
            return true;

        if (deck.GetDrawUnitNum() > rule.DrawcardLimit)
            message = Message.Get(MstMessageEnum.DeckCopyDisableDrawUnit);
        else if (deck.GetBondsUnitNum() > rule.BondscardLimit)
            message = Message.Get(MstMessageEnum.DeckCopyDisableTeamUnit);
        return message.Length == 0;
    }
}

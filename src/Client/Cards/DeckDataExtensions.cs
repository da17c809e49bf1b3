namespace Qel.Client.App;

/// <summary>Numbers about a deck.</summary>
public static class DeckDataExtensions
{
    /// <summary>With one decimal place, a little above the true one.</summary>
    public static float GetAverageCost(this DeckData deck)
    {
        var cards = deck.Cards ?? [];
        var sum = cards.Sum(card => MasterdataManager.Get<MstCardRecord>(card.CardId)?.Cost ?? 0);
        return cards.Length == 0 ? 0 : MathF.Round((float)sum / cards.Length * 10 + 0.1f) / 10;
    }

    /// <summary>The first unit of a card tells whether it draws.</summary>
    public static int GetDrawUnitNum(this DeckData deck) =>
        CardsOf(deck).Count(card => card.GetFirstUnit() is { DrawId: not 0 });

    public static int GetBondsUnitNum(this DeckData deck) => CardsOf(deck).Count(card => card.IsBonds());

    /// <summary>The league allows so many draw units.</summary>
    public static bool CheckDrawUnitRestriction(this DeckData deck, long leagueId) =>
        DeckCalcurator.CheckDrawUnitRestriction(deck.GetDrawUnitNum(), leagueId);

    private static IEnumerable<MstCardRecord> CardsOf(DeckData deck) =>
        from slot in deck.Cards ?? []
        let card = MasterdataManager.Get<MstCardRecord>(slot.CardId)
        where card is not null && MasterdataManager.Get<MstDeployRecord>(card.DeployId) is not null
        select card;
}

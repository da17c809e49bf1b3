/*
 * Builds a deck in nine picks, eight cards and one tower, where the card pool's row for each pick
 * says which kind is on offer. Begin lays out the first offer, and Pick adds the chosen card to
 * the deck and lays out the next, until Offer finds the deck complete. No count of picks is
 * stored: PickOf works it out from the deck, so a saved draft can be continued by another
 * instance.
 */
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A deck that is picked card by card from what is on offer, whether one owns it or not.</summary>
internal sealed class RivalDraft(Season season, MstRivalDeckRuleRecord rule, Random dice)
{
    private const int Offered = 3;
    private const int DeckSize = 8;

    /// <summary>
    /// Picked cards and the tower share this level, which is 1 if the rule has no row or a lower
    /// level there.
    /// </summary>
    private readonly int _level = Math.Max(
        1, season.Rows<MstDeckRuleRecord>().FirstOrDefault(row => row.Id == rule.MstDeckRuleId)?.CardLevelFixed ?? 1);

    /// <summary>Nothing is picked yet.</summary>
    public RivalLeagueChoiceDeckData Begin() => Offer(new() { Cards = [], Tower = new() });

    /// <summary>Takes one of the cards on offer and lays out the next ones.</summary>
    public RivalLeagueChoiceDeckData Pick(RivalLeagueChoiceDeckData draft, long card)
    {
        var deck = draft.ChoicedDeckData!; // it had an offer
        // The deck hasn't changed since the offer, so its pick number leads to the same tag, which
        // tells whether the chosen id is a tower or a card.
        return Offer(TagOf(PickOf(deck)) == MstCardTagEnum.SPTOWER
            ? new() { Cards = deck.Cards, Tower = new() { TowerId = (int)card, Level = _level } }
            : new() { Cards = [.. deck.Cards!, new() { CardId = (int)card, Level = _level }], Tower = deck.Tower });
    }

    /// <summary>What somebody picks who doesn't think long.</summary>
    public DeckData Finish()
    {
        var draft = Begin();
        while (!draft.IsChoiceComplete)
            draft = Pick(draft, draft.NextChoiceCards![dice.Next(draft.NextChoiceCards.Length)]);
        return draft.ChoicedDeckData!; // complete now
    }

    /// <summary>
    /// The number of the next pick, from 1: a tower and three cards give 1 + 1 + 3 = 5. A tower id
    /// of 0 means that there is none yet.
    /// </summary>
    private static int PickOf(DeckData deck) => 1 + (deck.Tower!.TowerId > 0 ? 1 : 0) + deck.Cards!.Length;

    private RivalLeagueChoiceDeckData Offer(DeckData deck)
    {
        // Both parts are needed, so the pool has to ask for the tower at exactly one of the nine
        // picks; otherwise the draft doesn't end.
        if (deck.Tower!.TowerId > 0 && deck.Cards!.Length == DeckSize)
            return new() { IsChoiceComplete = true, NextChoiceCards = [], ChoicedDeckData = deck };

        var tag = TagOf(PickOf(deck));
        var cards = season.Rows<MstCardTagsRecord>()
            .Where(card => Has(card, tag) && deck.Cards!.All(own => own.CardId != card.Id))
            .Select(card => card.Id).ToArray();
        // Shuffling before the cut makes the offer random without showing a card twice. It is
        // shorter if fewer cards are left.
        dice.Shuffle(cards);
        return new() { NextChoiceCards = cards[..Math.Min(Offered, cards.Length)], ChoicedDeckData = deck };
    }

    private MstCardTagEnum TagOf(int pick) =>
        season.Rows<MstRivalDeckCardPoolRecord>().FirstOrDefault(row => row.GroupNumber == pick)?.SelectTag ?? MstCardTagEnum.ALL;

    /// <summary>
    /// Tags without a case of their own, such as ALL, admit every card that isn't a tower.
    /// </summary>
    private static bool Has(MstCardTagsRecord card, MstCardTagEnum tag) => tag switch
    {
        MstCardTagEnum.SPTOWER => card.Sptower > 0,
        MstCardTagEnum.DRAW => card.Draw > 0,
        MstCardTagEnum.TANK => card.Tank > 0,
        MstCardTagEnum.FLYING => card.Flying > 0,
        MstCardTagEnum.LONGRANGE => card.Longrange > 0,
        MstCardTagEnum.ATTACKER => card.Attacker > 0,
        MstCardTagEnum.LOT => card.Lot > 0,
        _ => card.Sptower == 0,
    };
}

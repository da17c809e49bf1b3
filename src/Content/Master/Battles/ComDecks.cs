using Qel.Content.Master.Pieces;
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>Decks as computer players need them: each card with the row by which they use it.</summary>
public static class ComDecks
{
    /// <summary>So many cards of a deck, the first ones, are liked best.</summary>
    private const int Favourites = 2;

    public static MstTrainingComDeckRecord RowOf(
        long id, string name, int tower, int level, IReadOnlyList<MstCardEnum> cards, Manner? manner = null) =>
        new MstTrainingComDeckRecord { Id = id, Name = name, TowerId = tower, TowerLv = level }.WithCards(cards, level, manner);

    /// <summary>The two tables of such decks have the same columns. Without a manner nothing is liked best.</summary>
    internal static TDeck WithCards<TDeck>(
        this TDeck deck, IReadOnlyList<MstCardEnum> cards, int level, Manner? manner) where TDeck : IMasterRecord =>
        deck.Fill("Card{0}Id", cards.Cast<object>())
            .Fill("Card{0}Lv", cards.Select(_ => (object)level))
            .Fill("Card{0}AiId", cards.Select(card => (object)Manners.RowOf(manner ?? Manners.Plain, card)))
            .Fill("Card{0}HandPriority", cards.Select((_, place) => (object)(manner is not null && place < Favourites ? 1 : 0)));
}

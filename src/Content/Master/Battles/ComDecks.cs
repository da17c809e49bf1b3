using Qel.Content.Master.Pieces;
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>Decks as computer players need them: each card with the row by which they use it.</summary>
public static class ComDecks
{
    public static MstTrainingComDeckRecord RowOf(long id, string name, int tower, int level, IReadOnlyList<MstCardEnum> cards) =>
        new MstTrainingComDeckRecord { Id = id, Name = name, TowerId = tower, TowerLv = level }.WithCards(cards, level);

    /// <summary>The two tables of such decks have the same columns.</summary>
    internal static TDeck WithCards<TDeck>(this TDeck deck, IReadOnlyList<MstCardEnum> cards, int level) where TDeck : IMasterRecord =>
        deck.Fill("Card{0}Id", cards.Cast<object>())
            .Fill("Card{0}Lv", cards.Select(_ => (object)level))
            .Fill("Card{0}AiId", cards.Select(card => (object)AiOf(card)));

    private static int AiOf(MstCardEnum card) => Units.Of(Cards.Of(card).Units[0]) switch
    {
        { Draw: > 0 } => 4,
        { IsBuilding: true } => 3,
        { Attack.Target: MstAttackTargetEnum.BUILDING } => 2,
        _ => 1,
    };
}

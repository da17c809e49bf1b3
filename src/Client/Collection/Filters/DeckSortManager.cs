namespace Qel.Client.App;

/// <summary>
/// The order of the player's cards: by one thing first, then by the others.
/// What he owns comes first in either direction.
/// </summary>
public sealed class DeckSortManager(DeckEditManager deckEdit)
{
    /// <summary>Above every value, so that a value never outweighs the one before it.</summary>
    private const int MaxOrder = 30;

    private static readonly (SortCondition Condition, Func<CardData, int> Value)[] _conditions =
    [
        (SortCondition.Cost, card => RecordOf(card)?.Cost ?? 0),
        (SortCondition.Lv, card => Math.Max(0, card.Level)),
        (SortCondition.Rarity, card => Math.Max(0, RecordOf(card)?.Rarity ?? 0)),
    ];

    public enum SortCondition
    {
        Have,
        Cost,
        Lv,
        Rarity,
    }

    /// <summary>Turns the order of the owned cards, and that of the others. Shows at once.</summary>
    public bool Ascending
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    } = true;

    /// <summary>What counts most. Shows at once.</summary>
    public SortCondition FirstCondition
    {
        get;
        set
        {
            field = value;
            Sort();
        }
    } = SortCondition.Cost;

    public void Sort() => deckEdit.Filter.Filter();

    /// <summary>The card's place as a number.</summary>
    public int Sort(CardData card)
    {
        var have = RecordOf(card) is { } record && CardCalcurator.IsOwned(record) ? 0 : MaxOrder;
        var (sum, weight) = (0, 1);
        foreach (var (condition, value) in _conditions)
        {
            if (condition == FirstCondition)
                continue;

            sum += value(card) * weight;
            weight *= MaxOrder;
        }

        var isByOwner = FirstCondition == SortCondition.Have;
        var first = isByOwner ? have : _conditions.First(each => each.Condition == FirstCondition).Value(card);
        var main = (first * weight + sum) * (Ascending ? 1 : -1);
        return isByOwner ? main : have * weight * MaxOrder + main;
    }

    private static MstCardRecord? RecordOf(CardData card) => MasterdataManager.Get<MstCardRecord>(card.CardId);
}

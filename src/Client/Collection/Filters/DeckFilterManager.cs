/*
 * Keeps one condition per question about a card and passes the combined test, with the sort value,
 * to the deck editor, which lists the cards. A change of type, cost or rarity runs Filter by
 * itself. The other conditions only store their switches, so whoever changes those calls Filter
 * afterwards, as the filter window does. Listeners of Filtered are told after the list has been
 * handed over.
 */
namespace Qel.Client.App;

/// <summary>Which of the player's cards are listed: those that every condition lets pass.</summary>
public sealed class DeckFilterManager
{
    private readonly DeckEditManager _deckEdit;
    private readonly Dictionary<FilterCondition, FilterConditionBase> _conditions;

    public DeckFilterManager(DeckEditManager deckEdit)
    {
        _deckEdit = deckEdit;
        _conditions = new()
        {
            [FilterCondition.Type] = new FilterConditionType(Filter),
            [FilterCondition.Cost] = new FilterConditionCost(Filter),
            [FilterCondition.Rarity] = new FilterConditionRarity(Filter),
            [FilterCondition.State] = new FilterConditionState(),
            [FilterCondition.InDeck] = new FilterConditionInDeck(deckEdit),
            [FilterCondition.MoveType] = new FilterConditionMoveType(),
            [FilterCondition.AttackAim] = new FilterConditionAttackAim(),
            [FilterCondition.AttackType] = new FilterConditionAttackType(),
            [FilterCondition.AttackRange] = new FilterConditionAttackRange(),
            [FilterCondition.DrawType] = new FilterConditionDrawType(),
            [FilterCondition.Feature] = new FilterConditionFeature(),
        };
    }

    public enum FilterCondition
    {
        Type,
        Cost,
        Rarity,
        State,
        InDeck,
        MoveType,
        AttackType,
        AttackRange,
        AttackAim,
        DrawType,
        Feature,
    }

    /// <summary>The cards were listed anew.</summary>
    public event Action? Filtered;

    /// <summary>Lists the cards anew from their start.</summary>
    public void Filter() => Filter(resetPos: true);

    public void Filter(bool resetPos)
    {
        // Both method names stand for the overloads that take a card: one tells whether it passes,
        // the other gives its place. The Sort without a card would lead back into Filter.
        _deckEdit.FilterAndSortOwnCardList(Filter, _deckEdit.Sort.Sort, resetPos);
        Filtered?.Invoke();
    }

    public bool Filter(CardData card) => _conditions.Values.All(condition => condition.ExecuteFilter(card));

    public FilterConditionBase Condition(FilterCondition type) => _conditions[type];

    /// <summary>
    /// Type, cost and rarity list the cards anew as they are reset. The rest turn their switches
    /// silently, so their reset shows at the next Filter.
    /// </summary>
    public void ResetFilter()
    {
        foreach (var condition in _conditions.Values)
            condition.Reset();
    }

    public void ResetFilter(FilterCondition type) => _conditions[type].Reset();
}

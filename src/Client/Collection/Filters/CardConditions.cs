namespace Qel.Client.App;

/// <summary>Those who don't draw, buildings, those who do, towers.</summary>
public sealed class FilterConditionType(Action callBack) : FilterConditionBase(4, callBack: callBack)
{
    public override bool ExecuteFilter(CardData card) => RecordOf(card) is { } record && IsAny(option => option switch
    {
        0 => record.CardType == MstCardTypeEnum.UNIT && !record.IsDraw(),
        1 => record.CardType == MstCardTypeEnum.BUILDING,
        2 => record.IsDraw(),
        _ => record.IsTower(),
    });
}

/// <summary>Costs from 1; the last switch takes all above.</summary>
public sealed class FilterConditionCost(Action callBack) : FilterConditionBase(Dearest, callBack: callBack)
{
    private const int Dearest = 9;

    public override bool ExecuteFilter(CardData card) =>
        FilterSetting.HasAllSet()
        || (RecordOf(card) is { } record && IsAny(option => Math.Min(record.Cost, Dearest) == option + 1));
}

public sealed class FilterConditionRarity(Action callBack) : FilterConditionBase(4, callBack: callBack)
{
    public override bool ExecuteFilter(CardData card) =>
        RecordOf(card) is { } record && IsAny(option => record.Rarity == option + 1);
}

/// <summary>All, those that can be raised now, those that are owned.</summary>
public sealed class FilterConditionState() : FilterConditionBase(3, isSingleToggle: true)
{
    public override bool ExecuteFilter(CardData card) => IsAny(option => option switch
    {
        0 => true,
        1 => RecordOf(card) is { } record && CardCalcurator.CheckCanLevelUpEnoughCount(record),
        _ => card.Level > 0,
    });
}

/// <summary>Hides the cards of the deck that is edited.</summary>
public sealed class FilterConditionInDeck(DeckEditManager editor) : FilterConditionBase(1)
{
    public override bool ExecuteFilter(CardData card) =>
        !FilterSetting[0] || CardCalcurator.IsContainDeck(card.CardId, editor.NowDeck) == -1;
}

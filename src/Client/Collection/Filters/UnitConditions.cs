/*
 * Holds the questions that are answered from the first unit of a card. The base class finds the
 * unit, lets the subclass name one answer for it and looks up the switch of that answer; with
 * "all" switched on it skips the lookup. In each enum All is 0 and the others follow in the order
 * in which the filter window shows them, because the values are indexes of the switches.
 */
namespace Qel.Client.App;

/// <summary>A question about whom the card brings. Cards to which it doesn't apply pass only with "all".</summary>
public abstract class FilterConditionUnit<TConditions>() : FilterConditionBase(Enum.GetValues<TConditions>().Length, isSingleToggle: true)
    where TConditions : struct, Enum
{
    /// <summary>
    /// An enum of a type parameter can't be cast to int directly, hence the conversion. A flying
    /// unit answers Flight, which is 2, and passes if switch 2 is on.
    /// </summary>
    public override bool ExecuteFilter(CardData card) =>
        FilterSetting[0]
        || (UnitOf(card) is { } unit && AnswerFor(unit) is { } answer && FilterSetting[Convert.ToInt32(answer, null)]);

    /// <summary>
    /// Null both for a unit without an attack, whose id is 0, and for an id that has no record.
    /// </summary>
    protected static MstAttackRecord? AttackOf(MstUnitRecord unit) =>
        unit.AttackId == 0 ? null : MasterdataManager.Get<MstAttackRecord>(unit.AttackId);

    /// <summary>Null where there is nothing to ask for.</summary>
    protected abstract TConditions? AnswerFor(MstUnitRecord unit);
}

public sealed class FilterConditionMoveType : FilterConditionUnit<FilterConditionMoveType.Conditions>
{
    public enum Conditions
    {
        All,
        Ground,
        Flight,
    }

    protected override Conditions? AnswerFor(MstUnitRecord unit) =>
        unit.FlightHeight > 0 ? Conditions.Flight : Conditions.Ground;
}

public sealed class FilterConditionAttackAim : FilterConditionUnit<FilterConditionAttackAim.Conditions>
{
    public enum Conditions
    {
        All,
        Ground,
        Ground_Air,
        Building,
    }

    /// <summary>
    /// Other pairs of target and area, and units without an attack, give null and so pass only with
    /// "all". For buildings the area doesn't matter.
    /// </summary>
    protected override Conditions? AnswerFor(MstUnitRecord unit) => AttackOf(unit) switch
    {
        { AttackTarget: MstAttackTargetEnum.BUILDING } => Conditions.Building,
        { AttackTarget: MstAttackTargetEnum.UNIT_BUILDING, AttackArea: MstAttackAreaEnum.GROUND } => Conditions.Ground,
        { AttackTarget: MstAttackTargetEnum.UNIT_BUILDING, AttackArea: MstAttackAreaEnum.GROUND_AIR } => Conditions.Ground_Air,
        _ => null,
    };
}

/// <summary>How many an attack meets.</summary>
public sealed class FilterConditionAttackType : FilterConditionUnit<FilterConditionAttackType.Conditions>
{
    public enum Conditions
    {
        All,
        Single,
        Multiple,
    }

    protected override Conditions? AnswerFor(MstUnitRecord unit) => AttackOf(unit)?.AttackParamType switch
    {
        null => null,
        MstAttackParamTypeEnum.DIRECT_ATTACK or MstAttackParamTypeEnum.BIND_ATTACK => Conditions.Single,
        _ => Conditions.Multiple,
    };
}

public sealed class FilterConditionAttackRange : FilterConditionUnit<FilterConditionAttackRange.Conditions>
{
    public enum Conditions
    {
        All,
        Near,
        Far,
    }

    /// <summary>
    /// A reach equal to the threshold counts as far. So does an attack id without a record, since a
    /// comparison with null is false.
    /// </summary>
    protected override Conditions? AnswerFor(MstUnitRecord unit) => unit.AttackId == 0 ? null
        : AttackOf(unit)?.ReachRange < UnitStatusCollectorLogic.AttackRangeNearThreshold ? Conditions.Near : Conditions.Far;
}

/// <summary>The line that the player draws.</summary>
public sealed class FilterConditionDrawType : FilterConditionUnit<FilterConditionDrawType.Conditions>
{
    public enum Conditions
    {
        All,
        Straight,
        Free,
        Parabola,
    }

    /// <summary>An arc that leaves no circle behind is drawn like a straight line.</summary>
    protected override Conditions? AnswerFor(MstUnitRecord unit)
    {
        if (unit.DrawId == 0 || MasterdataManager.Get<MstDrawRecord>(unit.DrawId) is not { } draw)
            return null;

        // The circle matters for arcs alone: a parabola with circle type 0 falls through to
        // Straight, while a free line is Free whatever its circle.
        return (DrawLineBase.AnalizeKind(draw.DrawActionType), draw.AreaCircleType) switch
        {
            (DrawLineBase.LineKind.Free, _) => Conditions.Free,
            (DrawLineBase.LineKind.Parabola, not 0) => Conditions.Parabola,
            _ => Conditions.Straight,
        };
    }
}

/*
 * Turns the action type of a draw into a line object and its three traits: kind, pattern and end.
 * Create picks the class by unit and kind, then stores the traits through AnalizeLineKind.
 * PARABOLA_DOT_POINT, for example, gives a DrawLineParabola with Dot and Point.
 */
using static Qel.Shared.Master.MstDrawActionTypeEnum;

namespace Qel.Client.App;

/// <summary>Which line a draw has.</summary>
public abstract partial class DrawLineBase
{
    /// <summary>The line for the draws of a unit.</summary>
    public static DrawLineBase Create(MstUnitEnum unit, MstDrawEnum draw, MstDrawActionTypeEnum actionType, float maxLength)
    {
        // The unit is matched first, so SIRENETTA gets its own line whatever the kind. Only free
        // lines take the maximum length.
        DrawLineBase line = (unit, AnalizeKind(actionType)) switch
        {
            (MstUnitEnum.SIRENETTA, _) => new DrawLineSirenetta { UnitId = unit, DrawId = draw },
            (_, LineKind.Free) => new DrawLineFree { UnitId = unit, DrawId = draw, MaxLength = maxLength },
            (_, LineKind.StraightFree) => new DrawLineStraightFree { UnitId = unit, DrawId = draw },
            (_, LineKind.Parabola) => new DrawLineParabola { UnitId = unit, DrawId = draw },
            _ => new DrawLineStraight { UnitId = unit, DrawId = draw },
        };
        // Must come before the line is shown, because Pattern chooses the effect and End the mark
        // at its tip.
        line.AnalizeLineKind(actionType);
        return line;
    }

    /// <summary>
    /// The ranges rely on the order of the enum: the values of a kind must lie together, from
    /// DOT_POINT to SOLID_ARROW. A value outside all three ranges counts as Straight.
    /// </summary>
    public static LineKind AnalizeKind(MstDrawActionTypeEnum actionType) => actionType switch
    {
        >= FREELINE_DOT_POINT and <= FREELINE_SOLID_ARROW => LineKind.Free,
        >= FREESTRAIGHT_DOT_POINT and <= FREESTRAIGHT_SOLID_ARROW => LineKind.StraightFree,
        >= PARABOLA_DOT_POINT and <= PARABOLA_SOLID_ARROW => LineKind.Parabola,
        _ => LineKind.Straight,
    };

    /// <summary>
    /// Dotted types are listed one by one, so a new one that isn't added here is drawn solid.
    /// </summary>
    public static LinePattern AnalizePattern(MstDrawActionTypeEnum actionType) => actionType
        is FREELINE_DOT_POINT or FREELINE_DOT_ARROW or STRAIGHT_DOT_POINT or STRAIGHT_DOT_ARROW
        or FREESTRAIGHT_DOT_POINT or FREESTRAIGHT_DOT_ARROW or PARABOLA_DOT_POINT or PARABOLA_DOT_ARROW
        ? LinePattern.Dot
        : LinePattern.Solid;

    /// <summary>Straight lines to a free place always end in an arrow.</summary>
    public static EndType AnalizeEnd(MstDrawActionTypeEnum actionType) => actionType
        is FREELINE_DOT_POINT or FREELINE_SOLID_POINT or STRAIGHT_DOT_POINT or STRAIGHT_SOLID_POINT
        or PARABOLA_DOT_POINT or PARABOLA_SOLID_POINT
        ? EndType.Point
        : EndType.Arrow;

    public void AnalizeLineKind(MstDrawActionTypeEnum actionType) =>
        (Kind, Pattern, End) = (AnalizeKind(actionType), AnalizePattern(actionType), AnalizeEnd(actionType));
}

/*
 * Turns a draw record into status lines, one search function for each type of line.
 * DrawStatusCollector runs the table from top to bottom, skips each null and has AddInfomation set
 * the type and label. Many searches go through First, which asks SearchParamLocation where the
 * legend for this kind of draw puts a meaning and reads the parameter there; others read named
 * fields of the record. Formatting and growth are shared with UnitStatusCollectorLogic, GrowRates
 * and AbilityStatusCollector, so a change there shows here too.
 */
using System.Globalization;
using static Qel.Shared.Master.MstDrawExplainTypeEnum;
using static Qel.Shared.Master.MstStatusTypeEnum;

namespace Qel.Client.App;

/// <summary>
/// Finds each figure of a draw; null where it has no such figure. The parameters of draws mean something else for each kind,
/// and a legend names their meanings.
/// </summary>
public static class DrawStatusCollectorLogic
{
    /// <summary>
    /// The type on the left is the one the finished line bears, whatever type its search gave it.
    /// Some figures are worked out: a ReachRange1 of 3 with a RANGE parameter of 2 is written as 5,
    /// and a CT factor of 0.75 as 100 - 75 = 25. A parameter of 0 counts as missing and makes no
    /// line.
    /// </summary>
    internal static readonly (MstStatusTypeEnum Type, Func<MstDrawRecord, int, UnitStatusInfo?> Search)[] ReferencedByDraw =
    [
        (DrawDamage1, Attack(UNIT_DAMAGE)),
        (DrawDamage2, Attack(UNIT_DAMAGE2)),
        (DrawDamage3, Attack(UNIT_DAMAGE3)),
        (DrawDamage4, Attack(UNIT_DAMAGE4)),
        (DrawDamage5, Attack(LAND_UNIT_DAMAGE)),
        (DrawDamage6, Attack(UNIT_DAMAGE5)),
        (DrawTowerDamage1, Attack(TOWER_DAMAGE)),
        (DrawTowerDamage2, Attack(TOWER_DAMAGE2)),
        (DrawTowerDamage3, Attack(TOWER_DAMAGE3)),
        (DrawTowerDamage4, Attack(TOWER_DAMAGE4)),
        (DrawTowerDamage5, Attack(LAND_TOWER_DAMAGE)),
        (DrawTowerDamage6, Attack(TOWER_DAMAGE5)),
        (DrawDamageBind, (draw, level) => SearchBindAttackParam(draw, level, tower: false)),
        (DrawDamageBindTower, (draw, level) => SearchBindAttackParam(draw, level, tower: true)),
        (AttackAim, (draw, _) => SearchAttackAimInfo(draw)),
        (MstStatusTypeEnum.AttackRange, (draw, _) => draw.ReachRange1 <= 0 || draw.ReachRange1 == draw.EffectRadius
            ? null
            : Of(MstStatusTypeEnum.AttackRange, draw.ReachRange1 + (First(draw, RANGE) ?? 0))),
        (DrawRectRange, (draw, _) => Sides(DrawRectRange, draw.ReachRange2, draw.ReachRange3)),
        (DrawCount, (draw, _) => draw.Uses < 2 ? null : Of(DrawCount, draw.Uses)),
        (DrawCharge, (draw, _) => Of(DrawCharge, draw.Ct1MaxSec)),
        (DrawCharge2, (draw, _) => draw.Ct2MaxSec <= 0 ? null : Of(DrawCharge2, draw.Ct2MaxSec)),
        (AreaTime, (draw, level) => First(draw, AREA_TIME) is { } time
            ? AbilityStatusCollector.CheckAbilityGrowNoInfo(AbilityStatusCollector.GrowOf(draw.AreaTimeGrowRateId), time, level, AreaTime)
            : null),
        (DrawSize, (draw, _) => draw.EffectRadius <= 0 ? null : Of(DrawSize, draw.EffectRadius)),
        (AttackNum, (draw, _) => First(draw, DAMAGE_NUM_1) is { } hits ? Of(AttackNum, hits) : null),
        (DrawRect, (draw, _) => Sides(DrawRect, draw.EffectWidth, draw.EffectHeight)),
        (DrawStop, (draw, _) => First(draw, USE_TIME) is { } time ? Of(DrawStop, time) : null),
        (ReDrawCount, (draw, _) => First(draw, FREQUENCY) is { } draws ? Of(ReDrawCount, draws) : null),
        (CastTimeReduce, (draw, _) => First(draw, CT) is { } factor ? Of(CastTimeReduce, 100 - 100 * factor) : null),
    ];

    /// <summary>What a draw does besides damage, in the order of its parameters.</summary>
    public static List<MstAbilityRecord> SearchAbilityInfo(MstDrawRecord draw) =>
    [
        .. SearchParamLocation(draw.ParamType, ABILITY_ID)
            .Select(place => MasterdataManager.Get<MstAbilityRecord>((long)draw.GetParams()[place])).OfType<MstAbilityRecord>(),
    ];

    /// <summary>The places of the parameters that have a meaning for a kind of draw, counted from 0.</summary>
    public static List<int> SearchParamLocation(MstDrawTypeEnum drawType, MstDrawExplainTypeEnum meaning)
    {
        // A kind of draw without a legend has no places, so its searches by meaning find nothing.
        var legend = MasterdataManager.All<MstDrawExplainRecord>().FirstOrDefault(row => row.ParamType == drawType)?.GetParams() ?? [];
        // One meaning can have several places: a legend of ABILITY_ID, RANGE, ABILITY_ID gives 0
        // and 2 for ABILITY_ID. SearchAbilityInfo uses them all, First only the lowest.
        return [.. Enumerable.Range(0, legend.Length).Where(place => legend[place] == meaning)];
    }

    /// <summary>A damage that grows as units do.</summary>
    public static UnitStatusInfo? SearchAttackParam(float value, int level) =>
        value <= 0 ? null : new UnitStatusInfo(Damage).GrowAsUnit(level, rate => UnitStatusCollectorLogic.GrownBy(value, rate));

    /// <summary>A beam whose damage grows while it holds.</summary>
    public static UnitStatusInfo? SearchBindAttackParam(MstDrawRecord draw, int level, bool tower)
    {
        // Without a rate for towers the factor is 1, and the tower line shows the same damage as
        // the other one.
        var factor = tower ? First(draw, TOWER_DAMAGE_RATE) ?? 1 : 1;
        // With DAMAGE_1 at 100, DAMAGE_3 at 400 and a tower rate of 0.5, the range before growth
        // is 50 to 200.
        var (first, last) = (factor * (First(draw, DAMAGE_1) ?? 0), factor * (First(draw, DAMAGE_3) ?? 0));
        // Both ends must be above 0, or there is no line. DamageBind is only the starting type;
        // AddInfomation replaces it with the table's.
        return first <= 0 || last <= 0 ? null : UnitStatusCollectorLogic.GrowRange(new(DamageBind), first, last, level);
    }

    /// <summary>A draw that meets everybody doesn't say so.</summary>
    public static UnitStatusInfo? SearchAttackAimInfo(MstDrawRecord draw) =>
        draw.AttackTarget < MstAttackTargetEnum.UNIT_BUILDING || draw.AttackArea == MstAttackAreaEnum.GROUND_AIR
            ? null
            : Of(AttackAim, UnitStatusCollectorLogic.NameOf(draw.AttackArea, draw.AttackTarget));

    /// <summary>
    /// Makes a search for one meaning. A missing parameter becomes 0, which SearchAttackParam turns
    /// into null.
    /// </summary>
    private static Func<MstDrawRecord, int, UnitStatusInfo?> Attack(MstDrawExplainTypeEnum meaning) =>
        (draw, level) => SearchAttackParam(First(draw, meaning) ?? 0, level);

    /// <summary>A parameter that only other draws of its kind have is 0.</summary>
    private static float? First(MstDrawRecord draw, MstDrawExplainTypeEnum meaning) =>
        SearchParamLocation(draw.ParamType, meaning) is [var place, ..] && draw.GetParams()[place] is not 0 and var value ? value : null;

    private static UnitStatusInfo Of(MstStatusTypeEnum type, object value) => UnitStatusCollectorLogic.Of(type, value);

    /// <summary>
    /// Writes two lengths into one line, and gives null unless both are above 0.
    /// </summary>
    private static UnitStatusInfo? Sides(MstStatusTypeEnum type, float width, float depth)
    {
        if (width <= 0 || depth <= 0)
            return null;

        var line = new UnitStatusInfo(type);
        // The template in Unit must be used before it is overwritten below; with "{0}" already
        // there, only the width would be written.
        line.Param = string.Format(CultureInfo.InvariantCulture, line.Unit, width, depth);
        // Param now holds the finished words, so Unit just passes them through. AddInfomation
        // leaves Unit alone for DrawRect and DrawRectRange, which keeps it so.
        line.Unit = "{0}";
        return line;
    }
}

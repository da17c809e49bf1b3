/*
 * Works out the status lines of units, towers and deployed groups. Three tables pair a line type
 * with a search; UnitStatusCollector walks them in order, drops the nulls and labels the rest
 * through AddInfomation. Fixed figures are written by Of, those that grow by GrowAsUnit or
 * GrowAsTower, and beams and double hits by GrowRange and SeveralHits, which fill in the current
 * value, the next one and the gain themselves. The searches for draws use Of, NameOf, GrownBy and
 * GrowRange too, so changes to these reach both.
 */
using static Qel.Shared.Master.MstAttackParamTypeEnum;
using static Qel.Shared.Master.MstStatusTypeEnum;

namespace Qel.Client.App;

/// <summary>Finds each figure of a unit, a tower or a group of units. Null where it has no such figure.</summary>
public static class UnitStatusCollectorLogic
{
    /// <summary>Who reaches less far has to stand beside his target.</summary>
    internal const float AttackRangeNearThreshold = 2;

    /// <summary>
    /// PlaceNum is told only where several units of one kind come: three ids with a single distinct
    /// value give 3. Mixed groups get their numbers from UnitStatusCollector.GetCombinedLines
    /// instead.
    /// </summary>
    internal static readonly (MstStatusTypeEnum Type, Func<MstDeployRecord, int, UnitStatusInfo?> Search)[] ReferencedByDeploy =
    [
        (PlaceTime, (deploy, _) => Of(PlaceTime, deploy.ActivateTime)),
        (PlaceNum, (deploy, _) => deploy.GetUnitIds() is { Length: > 1 } units && deploy.GetUnitIdValues().Count == 1
            ? Of(PlaceNum, units.Length)
            : null),
    ];

    /// <summary>
    /// The four damage entries ask about the same attack, and SearchAttackInfo answers only for the
    /// type that fits, so at most one of them gives a line. The two move speeds exclude each other
    /// in the same way through the unit's area. The slow entries apply to the mummy alone, since
    /// SlowOf gives null for other units.
    /// </summary>
    internal static readonly (MstStatusTypeEnum Type, Func<MstUnitRecord, int, UnitStatusInfo?> Search)[] ReferencedByUnit =
    [
        (Damage, (unit, level) => SearchAttackInfo(AttackOf(unit.AttackId), Damage, level)),
        (DamageRange, (unit, level) => SearchAttackInfo(AttackOf(unit.AttackId), DamageRange, level)),
        (DamageBind, (unit, level) => SearchAttackInfo(AttackOf(unit.AttackId), DamageBind, level)),
        (DamageMultiple, (unit, level) => SearchAttackInfo(AttackOf(unit.AttackId), DamageMultiple, level)),
        (Hp, SearchHpInfo),
        (AttackSpeed, (unit, _) => unit.Id == (long)MstUnitEnum.MOUSECAR ? null : SearchAttackSpeedInfo(AttackOf(unit.AttackId))),
        (AttackAim, (unit, _) => SearchAttackAimInfo(AttackOf(unit.AttackId))),
        (MoveSpeed, (unit, _) => SearchMoveSpeedInfo(unit, MstActiveAreaEnum.GROUND)),
        (MoveSpeedAir, (unit, _) => SearchMoveSpeedInfo(unit, MstActiveAreaEnum.AIR)),
        (MstStatusTypeEnum.AttackRange, (unit, level) => SearchAttackRangeInfo(AttackOf(unit.AttackId), level)),
        (BuildingTime, (unit, _) => unit.UnitType == MstUnitTypeEnum.BUILDING ? Of(BuildingTime, unit.WorkTime) : null),
        (Slow, (unit, _) => SlowOf(unit) is { } slow ? Of(Slow, Math.Abs(slow.SpdRate)) : null),
        (SlowTime, (unit, level) => SlowOf(unit) is { } slow
            ? AbilityStatusCollector.CheckAbilityGrowNoInfo(AbilityStatusCollector.GrowOf(slow.GrowId), slow.EffTime, level, SlowTime)
            : null),
    ];

    /// <summary>
    /// The subject is a pair because the minions' lines need the card's id besides the tower. Hp
    /// grows by the towers' table here, not by the units'.
    /// </summary>
    internal static readonly (
        MstStatusTypeEnum Type,
        Func<(MstCardRecord Card, MstTowerRecord Tower), int, UnitStatusInfo?> Search)[] ReferencedByTower =
    [
        (Damage, (it, level) => SearchAttackInfo(AttackOf(it.Tower.AttackId), Damage, level)),
        (DamageRange, (it, level) => SearchAttackInfo(AttackOf(it.Tower.AttackId), DamageRange, level)),
        (DamageBind, (it, level) => SearchAttackInfo(AttackOf(it.Tower.AttackId), DamageBind, level)),
        (Hp, (it, level) => it.Tower.Hp == 0 ? null : new UnitStatusInfo(Hp).GrowAsTower(level, rate => (int)(it.Tower.Hp * rate / 100))),
        (AttackSpeed, (it, _) => SearchAttackSpeedInfo(AttackOf(it.Tower.AttackId))),
        (AttackAim, (it, _) => SearchAttackAimInfo(AttackOf(it.Tower.AttackId))),
        (MstStatusTypeEnum.AttackRange, (it, level) => SearchAttackRangeInfo(AttackOf(it.Tower.AttackId), level)),
        (TowerMinionInfo, (it, _) => SearchMinionInfo(it.Card, it.Tower)),
        (TowerMinionNum, (it, _) => Of(TowerMinionNum, it.Tower.MinionNum)),
    ];

    /// <summary>Minions are as strong as the player.</summary>
    internal static int PlayerLevel => UserDataSingleton.Instance.userData.Level;

    /// <summary>
    /// An Hp of 0 means no line at all. Otherwise 250 at 110 percent is written as 275, and
    /// GrowAsUnit adds the next level's value if there is one.
    /// </summary>
    public static UnitStatusInfo? SearchHpInfo(MstUnitRecord unit, int level) =>
        unit.Hp == 0 ? null : new UnitStatusInfo(Hp).GrowAsUnit(level, rate => unit.Hp * rate / 100);

    /// <summary>The attack's damage, if it is told in a line of this type.</summary>
    public static UnitStatusInfo? SearchAttackInfo(MstAttackRecord? attack, MstStatusTypeEnum type, int level)
    {
        // A kind of attack that TypeOf maps to None matches no entry of the tables, so its damage
        // isn't told.
        if (attack is null || TypeOf(attack.AttackParamType) != type)
            return null;

        var line = new UnitStatusInfo(type);
        // A beam grows from Param1 to Param5; the other kinds have their whole damage in Param1.
        return type switch
        {
            DamageBind => GrowRange(line, attack.Param1, attack.Param5, level),
            DamageMultiple => SeveralHits(line, attack.Param1, level),
            _ => line.GrowAsUnit(level, rate => GrownBy(attack.Param1, rate)),
        };
    }

    /// <summary>
    /// An attack of the kind DIRECT_RANGE_ATTACK_DEAD gets no speed, even where its record has an
    /// interval.
    /// </summary>
    public static UnitStatusInfo? SearchAttackSpeedInfo(MstAttackRecord? attack) =>
        attack is { Interval: > 0, AttackParamType: not DIRECT_RANGE_ATTACK_DEAD } ? Of(AttackSpeed, attack.Interval) : null;

    /// <summary>
    /// An attack without a target has no line, so NameOf isn't asked about it.
    /// </summary>
    public static UnitStatusInfo? SearchAttackAimInfo(MstAttackRecord? attack) =>
        attack is { AttackTarget: > 0 } ? Of(AttackAim, NameOf(attack.AttackArea, attack.AttackTarget)) : null;

    /// <summary>
    /// The level only rules the line out when negative; the range itself doesn't grow. A reach of
    /// 1.5 is written as the word for near, one of 2 as a number.
    /// </summary>
    public static UnitStatusInfo? SearchAttackRangeInfo(MstAttackRecord? attack, int level) =>
        attack is not { ReachRange: > 0 } || level < 0
            ? null
            : Of(
                MstStatusTypeEnum.AttackRange,
                attack.ReachRange < AttackRangeNearThreshold ? Message.Get(MstMessageEnum.Near) : attack.ReachRange);

    /// <summary>Buildings stay, and who moves everywhere has no line.</summary>
    public static UnitStatusInfo? SearchMoveSpeedInfo(MstUnitRecord unit, MstActiveAreaEnum shownArea) =>
        unit.UnitSpdId == 0 || unit.UnitType == MstUnitTypeEnum.BUILDING || unit.ActiveArea != shownArea
            ? null
            : Of(
                shownArea == MstActiveAreaEnum.AIR ? MoveSpeedAir : MoveSpeed,
                MasterdataManager.Get<MstUnitSpdRecord>(unit.UnitSpdId)?.Name ?? "");

    /// <summary>
    /// Makes a line for a figure that stays the same at the next level: it sets no NextParam and
    /// doesn't mark the line as growing.
    /// </summary>
    internal static UnitStatusInfo Of(MstStatusTypeEnum type, object value)
    {
        var line = new UnitStatusInfo(type);
        // The line parses the value itself, so it must exist with its type before Param can be
        // set.
        line.Param = line.Parse(value);
        return line;
    }

    /// <summary>Whom an attack meets. Buildings stand on the ground anyway.</summary>
    internal static string NameOf(MstAttackAreaEnum area, MstAttackTargetEnum target) => area switch
    {
        < MstAttackAreaEnum.INVALID or > MstAttackAreaEnum.GROUND_AIR =>
            throw new ArgumentOutOfRangeException(nameof(area), area, "There is no such area."),
        _ when target == MstAttackTargetEnum.BUILDING => Message.Get(MstMessageEnum.Building),
        MstAttackAreaEnum.GROUND => Message.Get(MstMessageEnum.Ground),
        MstAttackAreaEnum.GROUND_AIR => Message.Get(MstMessageEnum.Ground_Air),
        _ => "",
    };

    /// <summary>An attack that grows from one damage to another while it holds its target.</summary>
    internal static UnitStatusInfo GrowRange(UnitStatusInfo line, float first, float last, int level)
    {
        // With 100 and 400 at rates of 110 and 121 percent, the line says 110 to 440 now, 121 to
        // 484 next, and a gain of 11 to 44.
        var rate = GrowRates.OfUnit(level);
        line.Param = Range(GrownBy(first, rate), GrownBy(last, rate));
        // At the highest level the line ends here, without a next value or a gain.
        if (!GrowRates.HasNextLevel(level))
            return line;

        var next = GrowRates.OfUnit(level + 1);
        line.NextParam = Range(GrownBy(first, next), GrownBy(last, next));
        // The gain is taken between the cut-off values, so it always agrees with the two ranges on
        // the screen: 55 goes from 60 to 66, a gain of 6, though the exact one is 6.05.
        line.ParamDiff = Range(GrownBy(first, next) - GrownBy(first, rate), GrownBy(last, next) - GrownBy(last, rate));
        // Without this mark, InstantiateUnitStatus leaves the gain out of the row.
        line.IsGrowParam = true;
        return line;
    }

    /// <summary>
    /// The rate is in percent, and the cast drops the fraction: 55 at 110 percent is 60.5 and
    /// becomes 60.
    /// </summary>
    internal static int GrownBy(float value, int rate) => (int)(value * rate / 100);

    private static string Range(int first, int last) => Message.Get(MstMessageEnum.BindDamage, first, last);

    /// <summary>
    /// Decides which of the damage lines an attack gets. A new kind of attack must be added here,
    /// or it falls to None and shows no damage.
    /// </summary>
    private static MstStatusTypeEnum TypeOf(MstAttackParamTypeEnum kind) => kind switch
    {
        DIRECT_ATTACK => Damage,
        BIND_ATTACK => DamageBind,
        DIRECT_MULTI_ATTACK => DamageMultiple,
        DIRECT_RANGE_ATTACK or DIRECT_RANGE_ATTACK_DEAD or PENETRATE_STRAIGHT_ATTACK or SPACE_RANGE_ATTACK or FRONT_SEMICIRCLE_ATTACK =>
            DamageRange,
        _ => None,
    };

    /// <summary>
    /// Writes the damage of one hit together with the number of hits. At 50 damage and rates of 110
    /// and 121 percent, the hits are 55 now and 60 next, and the gain is 5.
    /// </summary>
    private static UnitStatusInfo SeveralHits(UnitStatusInfo line, float damage, int level)
    {
        const int Hits = 2;
        // The template is saved before Unit is overwritten, because Write needs it for both
        // levels.
        var (now, template) = (GrownBy(damage, GrowRates.OfUnit(level)), line.Unit);
        // Param is complete once Write has filled it in, so Unit only repeats it. AddInfomation
        // spares DamageMultiple for this reason; otherwise the record's template would be applied
        // a second time.
        line.Unit = "{0}";
        line.Param = Write(now);
        if (!GrowRates.HasNextLevel(level))
            return line;

        var next = GrownBy(damage, GrowRates.OfUnit(level + 1));
        line.NextParam = Write(next);
        // The gain is for a single hit and is written without the number of hits, through the
        // plain Unit set above.
        line.ParamDiff = line.Parse(next - now);
        line.IsGrowParam = true;
        return line;

        string Write(int value) => string.Format(System.Globalization.CultureInfo.InvariantCulture, template, value, Hits);
    }

    /// <summary>
    /// Uses the player's level instead of the card's, both for the figure and for the minion's own
    /// lines.
    /// </summary>
    private static UnitStatusInfo SearchMinionInfo(MstCardRecord card, MstTowerRecord tower)
    {
        var line = Of(TowerMinionInfo, PlayerLevel);
        // The list may be empty but isn't null, so the row gets its info button wherever buttons
        // are asked for.
        line.Info = UnitStatusCollector.GetMinionStatusList(card.Id, tower.UnitId, PlayerLevel);
        return line;
    }

    /// <summary>
    /// An id of 0 means no attack. The searches treat that and a missing record alike, as no line.
    /// </summary>
    private static MstAttackRecord? AttackOf(long id) => id == 0 ? null : MasterdataManager.Get<MstAttackRecord>(id);

    /// <summary>The bandages that a mummy throws.</summary>
    private static MstAbilitySlowRecord? SlowOf(MstUnitRecord unit) =>
        unit.Id == (long)MstUnitEnum.MUMMY
        && AttackOf(unit.AttackId) is { } attack
        && MasterdataManager.Get<MstBulletRecord>(attack.BulletId) is { } bullet
        && MasterdataManager.Get<MstAbilityRecord>(bullet.Ability1) is { } ability
            ? MasterdataManager.Get<MstAbilitySlowRecord>(ability.RefId)
            : null;
}

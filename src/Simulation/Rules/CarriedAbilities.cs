/*
 * Sets off the abilities that units carry, once a cycle for every used unit that has some. Act
 * picks one of three paths: Die for a death that is reserved, Arrive while the unit is being
 * placed, and Live for a unit on the field that can act. Die and Arrive let go off single effects,
 * while Live checks for each ability whether its moment has come. Nothing stores when an ability
 * last worked: IsDue, IsSoonDue and IsSpent work it out anew from livingTime, counted in whole
 * cycles.
 */
namespace Qel.Simulation;

/// <summary>
/// Abilities that work by themselves while a unit lives, and those that its arrival and its death let go off. What repeats
/// follows the unit's time alive, which stands still while it is frozen.
/// </summary>
internal static unsafe class CarriedAbilities
{
    /// <summary>How long before it creates a unit or gives MP the client shows that.</summary>
    private const float CreationOmen = 0.8f;
    /// <summary>
    /// Seconds of notice before MP is given, used in the same way as CreationOmen.
    /// </summary>
    private const float MpOmen = 1;

    public static void Act(in Battle battle)
    {
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            var traits = battle.TraitsOf(unit);
            // Leaves before the reserved death is looked at, so the reserveState of a unit without
            // abilities isn't reset here.
            if (traits.Abilities.Length == 0)
                continue;

            var origin = new Origin(unit->currentPos, (byte)actor.Team, unit->unitLv) { Carrier = actor, Card = unit->cardID };
            // Death comes first, so a unit that dies while it is being placed gets its death
            // effects and not those of its arrival. Frozen units must not reach Live: their
            // livingTime stands still, and an ability due at that moment would go off again in
            // every cycle.
            if (unit->reserveState == UnitState.UnitState_Dead)
                Die(battle, unit, traits, origin);
            else if (unit->Has(UnitFlagType.UnitFlag_Disposition))
                Arrive(battle, unit, traits, origin);
            else if (unit->IsOnField() && unit->state != UnitState.UnitState_Abnormal && unit->state != UnitState.UnitState_Suspend)
                Live(battle, unit, traits, origin);
        }
    }

    private static void Arrive(in Battle battle, UnitBaseWork* unit, UnitTraits traits, in Origin origin)
    {
        // Nothing here clears the Disposition flag, so the arrival effects go off in each cycle in
        // which it is set.
        foreach (var ability in traits.Abilities)
        {
            if (ability.Type == MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT)
            {
                ref readonly var effect = ref ability.Row<BridgeMstAbilityDeployeffectRecord>();
                GoOff(battle, effect.ability1, effect.ability2, origin with { Time = effect.time });
            }
            else if (ability.Type == MstAbilityTypeEnum.AB_TYPE_STEALTH)
            {
                Stealth.Begin(unit, ability);
            }
        }
    }

    private static void Die(in Battle battle, UnitBaseWork* unit, UnitTraits traits, in Origin origin)
    {
        // Taking back the reserved state makes the death effects go off once; otherwise the next
        // cycle would come here again.
        unit->reserveState = UnitState.UnitState_None;
        foreach (var ability in traits.Abilities)
        {
            switch (ability.Type)
            {
                case MstAbilityTypeEnum.AB_TYPE_DEADEFFECT:
                    ref readonly var effect = ref ability.Row<BridgeMstAbilityDeadeffectRecord>();
                    GoOff(battle, effect.ability1, effect.ability2, origin with { Time = effect.time });
                    break;
                case MstAbilityTypeEnum.AB_TYPE_DEADCREATE:
                    Creation.GoOff(battle, ability, origin);
                    break;
                case MstAbilityTypeEnum.AB_TYPE_MPHEAL:
                    // Death pays deadValue, apart from the continuousValue that GiveMp pays during
                    // life.
                    Mp.Give(battle, origin.Team, ability.Row<BridgeMstAbilityMphealRecord>().deadValue);
                    break;
            }
        }
    }

    private static void GoOff(in Battle battle, int first, int second, in Origin origin)
    {
        for (var rest = new AbilitySet(first, second); !rest.IsEmpty; rest = rest.Rest)
        {
            // An id without an ability in the master data is skipped, and the rest of the set
            // still goes off.
            if (battle.Master.Abilities[rest.First] is { } ability)
                Abilities.GoOff(battle, ability, origin);
        }
    }

    private static void Live(in Battle battle, UnitBaseWork* unit, UnitTraits traits, in Origin origin)
    {
        foreach (var ability in traits.Abilities)
        {
            switch (ability.Type)
            {
                case MstAbilityTypeEnum.AB_TYPE_UNITCREATE:
                    ref readonly var create = ref ability.Row<BridgeMstAbilityUnitcreateRecord>();
                    Create(battle, unit, ability, create.firstTime, create.interval, origin);
                    break;
                case MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE:
                    ref readonly var random = ref ability.Row<BridgeMstAbilityRandomcreateRecord>();
                    // An effTime of 0 or less sets no limit; otherwise creation stops once the
                    // unit has lived longer than that.
                    if (random.effTime <= 0 || unit->bk.livingTime <= random.effTime)
                        Create(battle, unit, ability, random.firstTime, random.interval, origin);
                    break;
                case MstAbilityTypeEnum.AB_TYPE_FORCECREATE:
                    ref readonly var force = ref ability.Row<BridgeMstAbilityForcecreateRecord>();
                    Create(battle, unit, ability, force.firstTime, force.interval, origin);
                    break;
                case MstAbilityTypeEnum.AB_TYPE_KNOCKBACK:
                    var interval = ability.Row<BridgeMstAbilityKnockbackRecord>().interval;
                    // The interval also serves as the first time, so the first push comes one full
                    // interval after the start of life and not at once.
                    if (IsDue(unit, interval, interval))
                        Abilities.GoOff(battle, ability, origin);
                    break;
                case MstAbilityTypeEnum.AB_TYPE_HEAL:
                    Heal(battle, unit, ability, origin);
                    break;
                case MstAbilityTypeEnum.AB_TYPE_MPHEAL:
                    GiveMp(battle, unit, ability, origin);
                    break;
            }
        }
    }

    private static void Create(
        in Battle battle, UnitBaseWork* unit, Ability ability, float firstTime, float interval, in Origin origin)
    {
        // The flag is set anew in each cycle. It is on during the omen and off again in the cycle
        // of the creation, because IsSoonDue is false when nothing is left to wait.
        unit->Set(UnitFlagType.UnitFlag_OmenUnit, IsSoonDue(unit, firstTime, interval, CreationOmen));
        if (!IsDue(unit, firstTime, interval))
            return;
        unit->building.currentSpawnNum++;
        Creation.GoOff(battle, ability, origin);
    }

    private static void Heal(in Battle battle, UnitBaseWork* unit, Ability ability, in Origin origin)
    {
        ref readonly var heal = ref ability.Row<BridgeMstAbilityHealRecord>();
        // With an interval of 2 seconds and a continuousNum of 3, it heals at 2, 4 and 6 seconds;
        // at 8 IsSpent holds it back.
        if (!IsDue(unit, heal.interval, heal.interval) || IsSpent(unit, heal.interval, heal.continuousNum))
            return;
        // The blow carries no damage, only the ability itself, and is marked as repeating.
        Impact.InCircle(battle, origin.Place, heal.area, BodyClass.None, new()
        {
            Abilities = default(AbilitySet).With(ability.Id), Origin = origin with { Repeats = true },
        });
    }

    private static void GiveMp(in Battle battle, UnitBaseWork* unit, Ability ability, in Origin origin)
    {
        ref readonly var gain = ref ability.Row<BridgeMstAbilityMphealRecord>();
        // The interval depends on the unit's level, so the same grown value must go to all three
        // checks or the omen and the gift would drift apart.
        var interval = ability.Grown(gain.interval, origin.Level);
        // Two limits can end the gifts, a number of steps and an end time; 0 switches either off.
        // The half cycle on top lets a gift that falls exactly on the limit through in spite of
        // rounding.
        var isOver = IsSpent(unit, interval, gain.continuousNum)
            || (gain.endTime > 0 && unit->bk.livingTime > gain.endTime + Cycles.Seconds / 2);
        unit->Set(UnitFlagType.UnitFlag_OmenMpAdd, !isOver && IsSoonDue(unit, interval, interval, MpOmen));
        if (isOver || !IsDue(unit, interval, interval))
            return;
        unit->mpheal.mpAddCnt += (ushort)gain.continuousValue;
        Mp.Give(battle, origin.Team, gain.continuousValue);
    }

    /// <summary>Whether something that comes first at one moment and then at an interval comes in this cycle.</summary>
    private static bool IsDue(UnitBaseWork* unit, float firstTime, float interval)
    {
        // Whole cycles are compared, since a sum of floats would seldom meet a moment exactly.
        // With a first time of 3 cycles and an interval of 5, it is due at 3, 8 and 13. Without an
        // interval it is due at 3 only.
        var (alive, first, step) = (Cycles.Of(unit->bk.livingTime), Cycles.Of(firstTime), Cycles.Of(interval));
        return alive >= first && (step > 0 ? (alive - first) % step == 0 : alive == first);
    }

    private static bool IsSoonDue(UnitBaseWork* unit, float firstTime, float interval, float omen)
    {
        var (alive, first, step) = (Cycles.Of(unit->bk.livingTime), Cycles.Of(firstTime), Cycles.Of(interval));
        // Cycles until the next moment. With first 3 and step 5, a life of 6 cycles gives (5 - 3)
        // % 5 = 2, and one of 8 gives 0, which is now and not soon. After a single event without
        // interval the value is so large that no omen shows.
        var left = alive <= first ? first - alive : step > 0 ? (step - (alive - first) % step) % step : int.MaxValue;
        return left > 0 && left <= Cycles.Of(omen);
    }

    /// <summary>Whether all steps of a limited number are behind; 0 is no limit.</summary>
    private static bool IsSpent(UnitBaseWork* unit, float interval, int number) =>
        number > 0 && unit->bk.livingTime > interval * number + Cycles.Seconds / 2;
}

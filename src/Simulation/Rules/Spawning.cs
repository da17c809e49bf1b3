/*
 * Builds a unit in the first free slot of its team and copies what its traits say into the work
 * record. Bring finds and clears the slot, sets place, state and wait, then calls Equip for body
 * and abilities, which calls Arm if there is an attack. Create wraps Bring for units without a
 * card and numbers them itself. A slot counts as used only once unitNo is above 0, so other
 * callers of Bring must set that before the team's next unit is brought.
 */
namespace Qel.Simulation;

/// <summary>Fills a free unit slot. Its first record is complete already: the client makes the unit's view from it.</summary>
internal static unsafe class Spawning
{
    /// <summary>Wait of units that other units or towers bring.</summary>
    public const float CreationWait = 0.5f;

    /// <summary>
    /// A unit that no card brings: its number counts up, past those of towers and cannons. Null without a free slot.
    /// </summary>
    public static UnitBaseWork* Create(in Battle battle, int team, UnitTraits traits, byte level, PointData place)
    {
        var unit = Bring(battle, team, traits, level, place, CreationWait);
        if (unit == null)
            return null;

        unit->unitNo = ++battle.Game->autoUnitNo;
        // Tower numbers begin at 10000. Once 9999 is given out, the counter goes back to the last
        // cannon number, and the next unit gets the one after it.
        if (unit->unitNo == Towers.FirstNumber - 1)
            battle.Game->autoUnitNo = Cannons.LastNumber;
        unit->registerID = -1;
        unit->Set(UnitFlagType.UnitFlag_AutoCreate);
        return unit;
    }

    /// <summary>The caller gives the number that the slot needs to be in use.</summary>
    public static UnitBaseWork* Bring(in Battle battle, int team, UnitTraits traits, byte level, PointData place, float wait)
    {
        var slot = 0;
        while (battle.Units(team)[slot].unitNo > 0)
        {
            // The bound is checked right after the step, so the loop condition can't read past the
            // last slot.
            if (++slot == GlobalConstants.UNITBASE_NUM_MAX)
                return null;
        }

        var unit = battle.Units(team) + slot;
        *unit = default;
        // Targets are kept outside the record, so clearing the slot doesn't reach them. 0 means no
        // target; otherwise the next unit would inherit the one of the slot's former owner.
        battle.Kept->UnitTargets[Actor.Unit(team, slot).Index] = 0;
        unit->enable = true;
        unit->unitLv = level;
        unit->playerType = Side.Player(team);
        unit->state = UnitState.UnitState_StartWait;
        unit->category = (byte)traits.Row.unitCategory;
        unit->unitID = (ushort)traits.Row.id;
        unit->currentPos = Movement.Inside(battle, place);
        unit->oldPos = unit->currentPos;
        unit->tgtPos = unit->currentPos + Side.Forward(team);
        // A wait of 0 still becomes one cycle.
        unit->timer = MathF.Max(wait, Cycles.Seconds);
        // Has to come after unitLv and timer are set: HP, shield and damage grow with the level,
        // and mStartWaitTime copies the timer.
        Equip(battle, unit, traits);
        // Or-ed in, so that a unit that is no building doesn't wipe out a change noted earlier in
        // the cycle.
        battle.Kept->CellsChanged |= traits.IsBuilding;
        return unit;
    }

    private static void Equip(in Battle battle, UnitBaseWork* unit, UnitTraits traits)
    {
        var row = traits.Row;
        ref var param = ref unit->param;
        param.mUnitCategory = (byte)row.unitCategory;
        param.mUnitType = (byte)row.unitType;
        param.mActiveArea = (byte)row.activeArea;
        // The field is a short, so the value is limited before the cast: 40000 becomes 32767
        // instead of turning negative. The floor of 1 keeps a unit from arriving without HP.
        param.mHpMax = (short)Math.Clamp(battle.Master.UnitGrowth.Of(row.hp, unit->unitLv), 1, short.MaxValue);
        param.mStartWaitTime = unit->timer;
        param.mWorkTime = row.workTime;
        param.mColiRadius = row.collisionRange;
        param.mSpeed = traits.Speed;
        param.mWeight = row.unitWeight;
        unit->hp = param.mHpMax;
        unit->speed = traits.Speed;
        unit->Set(UnitFlagType.UnitFlag_Building, traits.IsBuilding);
        unit->Set(UnitFlagType.UnitFlag_WaterPermit, traits.WalksOnWater);
        unit->Set(UnitFlagType.UnitFlag_StealthUnit, traits.Carried(MstAbilityTypeEnum.AB_TYPE_STEALTH) is not null);
        unit->Set(UnitFlagType.UnitFlag_SkillMpHeal, traits.Carried(MstAbilityTypeEnum.AB_TYPE_MPHEAL) is not null);
        unit->Set(UnitFlagType.UnitFlag_SkillDash, traits.Carried(MstAbilityTypeEnum.AB_TYPE_DASH) is not null);
        Shields.Equip(unit, traits);
        if (traits.Draw is { } draw)
            DrawGauge.Fill(unit, draw);
        // Without an attack the attack fields keep the zeros from the cleared slot.
        if (traits.Attack is { } attack)
            Arm(battle, unit, attack, row.atkOffsetRange);
    }

    private static void Arm(in Battle battle, UnitBaseWork* unit, AttackTraits attack, float addedReach)
    {
        ref var param = ref unit->param;
        param.mAttackID = (ushort)attack.Row.id;
        param.mAttackParamType = (byte)attack.Row.attackParamType;
        param.mAttackArea = (byte)attack.Row.attackArea;
        param.mAttackTgt = (byte)attack.Row.attackTarget;
        param.mAttackRadius = attack.Row.param2;
        param.mAtkUnit = battle.Master.UnitGrowth.Damage(attack.Row.param1, unit->unitLv);
        param.mAtkTower = battle.Master.UnitGrowth.Damage(attack.TowerDamage, unit->unitLv);
        param.mAttackInterval = attack.Row.interval;
        // The reach is that of the attack plus the unit's own offset; the search range gets no
        // such addition.
        param.mShootingRange = attack.Row.reachRange + addedReach;
        param.mSearchRange = attack.Row.searchRange;
        param.mSearchIgnoreRange = attack.Row.ignoreRange;
        unit->attackSec = Attacks.WindUp;
    }
}

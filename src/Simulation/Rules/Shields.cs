/*
 * Gives a unit its shield, marks it as broken and restores it after equipInterval. Break starts
 * shield.equipSec, Pass runs it down, and its end leads back to Equip, which refills the shield.
 */
namespace Qel.Simulation;

/// <summary>Shields that units carry. A broken one comes back after a while, if it does.</summary>
internal static unsafe class Shields
{
    public static void Equip(UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Carried(MstAbilityTypeEnum.AB_TYPE_SHIELD) is not { } ability)
            return;
        unit->Set(UnitFlagType.UnitFlag_ShieldUnit);
        unit->Set(UnitFlagType.UnitFlag_ShieldEquip);
        unit->Clear(UnitFlagType.UnitFlag_ShieldBreak);
        // Grown by the unit's level, so unitLv has to be set before, as Spawning does.
        unit->shield.hp = ability.GrownDamage(ability.Row<BridgeMstAbilityShieldRecord>().shieldHp, unit->unitLv);
    }

    public static void Break(UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Carried(MstAbilityTypeEnum.AB_TYPE_SHIELD) is not { } ability)
            return;
        unit->Set(UnitFlagType.UnitFlag_ShieldBreak);
        unit->shield.equipSec = ability.Row<BridgeMstAbilityShieldRecord>().equipInterval;
    }

    public static void Pass(UnitBaseWork* unit, UnitTraits traits)
    {
        if (Cycles.Ends(ref unit->shield.equipSec))
            Equip(unit, traits);
    }
}

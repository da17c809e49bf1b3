/*
 * Hides units after a wait and shows them again when they strike or take damage, if their ability
 * says so. Begin starts stealth.effSec, Pass sets the flag at its end, and OnStrike and OnDamage
 * clear it through Release, which may start the wait again.
 */
namespace Qel.Simulation;

/// <summary>Units that hide themselves: a while after their arrival, and again after they had to show themselves.</summary>
internal static unsafe class Stealth
{
    /// <summary>
    /// At least one cycle, so a deploy time of 0 still leaves something for Pass to end.
    /// </summary>
    public static void Begin(UnitBaseWork* unit, Ability ability) =>
        unit->stealth.effSec = MathF.Max(ability.Row<BridgeMstAbilityStealthRecord>().deployTime, Cycles.Seconds);

    public static void Pass(UnitBaseWork* unit)
    {
        if (Cycles.Ends(ref unit->stealth.effSec))
            unit->Set(UnitFlagType.UnitFlag_SkillStealth);
    }

    public static void OnStrike(UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Carried(MstAbilityTypeEnum.AB_TYPE_STEALTH) is { } ability
            && ability.Row<BridgeMstAbilityStealthRecord>().attackRelease != 0)
        {
            Release(unit, ability);
        }
    }

    public static void OnDamage(UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Carried(MstAbilityTypeEnum.AB_TYPE_STEALTH) is { } ability
            && ability.Row<BridgeMstAbilityStealthRecord>().damageRelease != 0)
        {
            Release(unit, ability);
        }
    }

    private static void Release(UnitBaseWork* unit, Ability ability)
    {
        ref readonly var stealth = ref ability.Row<BridgeMstAbilityStealthRecord>();
        unit->Clear(UnitFlagType.UnitFlag_SkillStealth);
        // Also runs while the unit is waiting to hide: with a reTime of 3, a release at 1 second
        // left puts it back to 3.
        unit->stealth.effSec = stealth.reStealth != 0 ? MathF.Max(stealth.reTime, Cycles.Seconds) : 0;
    }
}

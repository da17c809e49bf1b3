namespace Qel.Simulation;

/// <summary>Units that get faster when they walk for a while without a break. Their next strike is a special one.</summary>
internal static unsafe class Dashes
{
    /// <summary>The speed of a walking unit; counts its way.</summary>
    public static float Walk(UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Carried(MstAbilityTypeEnum.AB_TYPE_DASH) is not { } ability)
            return unit->speed;

        ref readonly var dash = ref ability.Row<BridgeMstAbilityDashRecord>();
        unit->dash.moveSec += Cycles.Seconds;
        unit->Set(UnitFlagType.UnitFlag_Dash, Cycles.Reached(unit->dash.moveSec, dash.accNeedTime));
        return unit->Has(UnitFlagType.UnitFlag_Dash) ? unit->speed * dash.spdRate / 100 : unit->speed;
    }

    /// <summary>Standing still takes back the way to a dash, but not a dash that has begun.</summary>
    public static void Halt(UnitBaseWork* unit)
    {
        if (!unit->Has(UnitFlagType.UnitFlag_Dash))
            unit->dash.moveSec = 0;
    }

    /// <summary>Ends a dash with a strike. It may be the unit's last one.</summary>
    public static void Strike(in Battle battle, UnitBaseWork* unit, UnitTraits traits, ref Blow blow)
    {
        if (!unit->Has(UnitFlagType.UnitFlag_Dash) || traits.Carried(MstAbilityTypeEnum.AB_TYPE_DASH) is not { } ability)
            return;

        ref readonly var dash = ref ability.Row<BridgeMstAbilityDashRecord>();
        blow.UnitDamage = MathF.Truncate(blow.UnitDamage * dash.atkRate / 100);
        blow.TowerDamage = MathF.Truncate(blow.TowerDamage * dash.atkRate / 100);
        unit->Clear(UnitFlagType.UnitFlag_Dash);
        unit->dash.moveSec = 0;
        if (dash.suicideAttack == 0)
            return;
        unit->Set(UnitFlagType.UnitFlag_Suicide);
        Deaths.Kill(battle, unit);
    }
}

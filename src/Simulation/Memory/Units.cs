namespace Qel.Simulation;

/// <summary>What a unit is and may do at the moment.</summary>
internal static class Units
{
    public static bool IsOnField(this ref UnitBaseWork unit) =>
        unit.enable && unit.state is not (UnitState.UnitState_StartWait or UnitState.UnitState_Dead);

    /// <summary>A building closes its cells from the moment it is placed.</summary>
    public static bool StandsAsBuilding(this ref UnitBaseWork unit) =>
        unit.unitNo > 0 && unit.enable && unit.state != UnitState.UnitState_Dead && unit.Has(UnitFlagType.UnitFlag_Building);

    /// <summary>Whether it walks and strikes by itself.</summary>
    public static bool IsFree(this ref UnitBaseWork unit) =>
        unit.enable && unit.state is UnitState.UnitState_Stay or UnitState.UnitState_Walk or UnitState.UnitState_Attack;

    public static bool IsDead(this ref UnitBaseWork unit) => unit.state == UnitState.UnitState_Dead;

    public static unsafe BodyState StateOf(in Battle battle, UnitBaseWork* unit)
    {
        if (unit->state == UnitState.UnitState_DrawMove && battle.TraitsOf(unit).Draw?.Course.Mover == DrawMover.LeapingUnit)
            return BodyState.Away;
        return unit->Has(UnitFlagType.UnitFlag_Stealth) || unit->Has(UnitFlagType.UnitFlag_SkillStealth)
            ? BodyState.Hidden
            : BodyState.None;
    }
}

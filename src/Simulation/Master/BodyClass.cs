namespace Qel.Simulation;

/// <summary>How an attack tells apart what stands on the field. Each body is of one class; attacks hit a set of them.</summary>
[Flags]
internal enum BodyClass : byte
{
    None = 0,
    GroundUnit = 1,
    AirUnit = 2,
    FreeUnit = 4,
    Building = 8,
    Tower = 16,
    Units = GroundUnit | AirUnit | FreeUnit,
    Buildings = Building | Tower,
    All = Units | Buildings,
}

internal static class BodyClasses
{
    /// <summary>What an attack with this area and these targets may hit.</summary>
    public static BodyClass Hit(MstAttackAreaEnum area, MstAttackTargetEnum target) => Within(area) & Of(target);

    private static BodyClass Within(MstAttackAreaEnum area) => area switch
    {
        MstAttackAreaEnum.GROUND => BodyClass.GroundUnit | BodyClass.Buildings,
        MstAttackAreaEnum.AIR => BodyClass.AirUnit,
        MstAttackAreaEnum.GROUND_AIR => BodyClass.All,
        _ => BodyClass.None,
    };

    private static BodyClass Of(MstAttackTargetEnum target) => target switch
    {
        MstAttackTargetEnum.UNIT_BUILDING => BodyClass.All,
        MstAttackTargetEnum.BUILDING => BodyClass.Buildings,
        MstAttackTargetEnum.UNIT => BodyClass.Units,
        _ => BodyClass.None,
    };
}

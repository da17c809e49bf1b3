/*
 * Joins a unit's master row with its attack, draw, speed and abilities, and answers what the rules
 * ask about its kind. The constructor works out the body class once and files the abilities by
 * type, so later questions need no search.
 */
using System.Collections.Immutable;

namespace Qel.Simulation;

/// <summary>What the master rows say about a kind of unit, with everything it refers to found.</summary>
internal sealed class UnitTraits
{
    /// <summary>Walk on water.</summary>
    private static readonly ImmutableArray<MstUnitEnum> _waterUnits = [MstUnitEnum.SIREN, MstUnitEnum.PIRATESHIP];

    public readonly BridgeMstUnitRecord Row;
    public readonly AttackTraits? Attack;
    public readonly DrawTraits? Draw;
    public readonly float Speed;
    public readonly Ability[] Abilities;
    public readonly BodyClass Class;

    /// <summary>
    /// The index is the number of the ability type: a type above AB_TYPE_INVINCIBLY throws, and one
    /// that the unit doesn't carry stays null.
    /// </summary>
    private readonly Ability?[] _byType = new Ability?[(int)MstAbilityTypeEnum.AB_TYPE_INVINCIBLY + 1];

    public UnitTraits(BridgeMstUnitRecord row, AttackTraits? attack, DrawTraits? draw, float speed, Ability[] abilities)
    {
        Row = row;
        Attack = attack;
        Draw = draw;
        Speed = speed;
        Abilities = abilities;
        Class = ClassOf(row);
        // The first ability of a type wins; later ones of that type are found only in Abilities.
        foreach (var ability in abilities)
            _byType[(int)ability.Type] ??= ability;
    }

    public bool IsBuilding => Class == BodyClass.Building;

    public bool Flies => Class is BodyClass.AirUnit or BodyClass.FreeUnit;

    public bool WalksOnWater => _waterUnits.Contains((MstUnitEnum)Row.id);

    public bool IsMinion => Row.unitCategory == MstUnitCategoryEnum.MINIONS;

    /// <summary>The ability of a type that the unit carries.</summary>
    public Ability? Carried(MstAbilityTypeEnum type) => _byType[(int)type];

    private static BodyClass ClassOf(in BridgeMstUnitRecord row)
    {
        // Comes before the area, so a building whose activeArea is AIR is still a Building and
        // doesn't fly.
        if (row.unitType == MstUnitTypeEnum.BUILDING)
            return BodyClass.Building;
        return row.activeArea switch
        {
            MstActiveAreaEnum.AIR => BodyClass.AirUnit,
            MstActiveAreaEnum.FREE => BodyClass.FreeUnit,
            _ => BodyClass.GroundUnit,
        };
    }
}

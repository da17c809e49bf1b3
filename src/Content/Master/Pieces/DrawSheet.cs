using Qel.Shared.Master;
using static Qel.Shared.Master.MstDrawExplainTypeEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>
/// A move that the player draws on the field with a line tool, at most Reach from the unit. It takes Charge seconds
/// to get ready at first, and Recharge seconds each time after that.
/// </summary>
public sealed record DrawSheet(
    MstDrawEnum Id, MstDrawTypeEnum Kind, MstDrawActionTypeEnum Line,
    float Reach, float Charge, float Recharge, int Uses)
{
    public required DrawBullet First { get; init; }

    /// <summary>Takes over where the first one ends.</summary>
    public DrawBullet? Second { get; init; }

    /// <summary>Marking at the line's end while the player draws.</summary>
    public MstAreaCircleTypeEnum Circle { get; init; }

    /// <summary>Across the field, for somebody who reaches into a rectangle and not all around.</summary>
    public float ReachWidth { get; init; }

    public float ReachDepth { get; init; }

    /// <summary>Greatest length of a free line.</summary>
    public float LineLength { get; init; }

    /// <summary>Radius of the effect where it isn't that of the second bullet.</summary>
    public float Radius { get; init; }

    /// <summary>Rectangular effects, across the field.</summary>
    public float Width { get; init; }

    /// <summary>Rectangular effects, along the field.</summary>
    public float Depth { get; init; }

    public MstAttackAreaEnum Area { get; init; } = MstAttackAreaEnum.GROUND_AIR;
    public MstAttackTargetEnum Target { get; init; } = MstAttackTargetEnum.UNIT_BUILDING;

    public MstAbilityEnum HitAbility { get; init; }
    public float UnitDamage { get; init; }
    public float TowerDamage { get; init; }
    public float Strikes { get; init; }
    public float StrikeInterval { get; init; }
    public float LandUnitDamage { get; init; }
    public float LandTowerDamage { get; init; }
    public float AddedRange { get; init; }
    public float Delay { get; init; }
    public float EffectTime { get; init; }
    public float AreaTime { get; init; }

    /// <summary>Works in the area, or where the draw lands.</summary>
    public MstAbilityEnum AreaAbility { get; init; }

    public float Length { get; init; }
    public float MaxNum { get; init; }
    public float ChargeFactor { get; init; }
    public float AddedUses { get; init; }
    public float RedrawTime { get; init; }
    public MstDrawEnum NextDraw { get; init; }
    public float FirstBeamDamage { get; init; }
    public float LastBeamDamage { get; init; }

    /// <summary>It is drawn to friends and not to foes.</summary>
    public bool HelpsFriends => Kind switch
    {
        MstDrawTypeEnum.STRAIGHT_MOVE or MstDrawTypeEnum.DRAWRECOVER_CIRCLE_CREATE => true,
        MstDrawTypeEnum.CIRCLE_CREATE =>
            Abilities.Of(AreaAbility) is MstAbilityBuffRecord or MstAbilityHealRecord or MstAbilityInvinciblyRecord,
        _ => false,
    };

    /// <summary>The twenty parameters of the draw table in order, each with what it means to the unit information.</summary>
    public (float Value, MstDrawExplainTypeEnum Meaning)[] Parameters =>
    [
        // A created circle names its ability twice: here for the battle views, below for the unit information.
        Kind == MstDrawTypeEnum.CIRCLE_CREATE ? ((float)AreaAbility, INVALID) : ((float)HitAbility, ABILITY_ID),
        (UnitDamage, UNIT_DAMAGE),
        (TowerDamage, TOWER_DAMAGE),
        (Strikes, DAMAGE_NUM_1),
        (StrikeInterval, ATTACK_INTERVAL),
        (LandUnitDamage, LAND_UNIT_DAMAGE),
        (LandTowerDamage, LAND_TOWER_DAMAGE),
        (AddedRange, RANGE),
        (Delay, FIRST_BULLET_TIME),
        (EffectTime, EFFECT_TIME),
        Kind == MstDrawTypeEnum.THROW_SUMMON_UNIT ? ((float)AreaAbility, ABILITY_ID) : (AreaTime, AREA_TIME),
        Kind == MstDrawTypeEnum.THROW_SUMMON_UNIT ? (0, INVALID) : ((float)AreaAbility, ABILITY_ID),
        (Length, DRAW_SIZE),
        (MaxNum, MAX_NUM),
        (ChargeFactor, CT),
        (AddedUses, FREQUENCY),
        (RedrawTime, USE_TIME),
        ((float)NextDraw, NEXT_DRAW_ID),
        (FirstBeamDamage, DAMAGE_1),
        (LastBeamDamage, DAMAGE_3),
    ];
}

/// <summary>What a draw or an ability sends out, and the area that it leaves.</summary>
public sealed record DrawBullet(MstBulletEnum Id, MstBulletTypeEnum Type, float Size)
{
    public float Speed { get; init; } = 12;
    public float Arc { get; init; }

    /// <summary>Marking of an area that stays.</summary>
    public MstAreaCircleTypeEnum Circle { get; init; }

    /// <summary>Where it isn't named after the bullet.</summary>
    public string? Effect { get; init; }

    public string? Explosion { get; init; }
}

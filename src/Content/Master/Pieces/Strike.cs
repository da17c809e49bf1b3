using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>The ordinary attack of a unit, tower or cannon.</summary>
/// <param name="Damage">Damage at level 1.</param>
/// <param name="Every">Seconds from strike to strike.</param>
public sealed record Strike(float Damage, float Every)
{
    /// <summary>Distance to the target's edge, from the attacker's centre.</summary>
    public float Reach { get; init; } = 0.5f;

    /// <summary>Above 0: everybody within this radius is hit.</summary>
    public float Radius { get; init; }

    /// <summary>How far ahead the hit area lies, for strikes without a missile.</summary>
    public float Ahead { get; init; }

    /// <summary>Damage to towers where it differs.</summary>
    public float TowerDamage { get; init; }

    /// <summary>Damage of the last step of a beam.</summary>
    public float LastDamage { get; init; }

    /// <summary>Too close to be hit.</summary>
    public float BlindSpot { get; init; }

    /// <summary>Reaches flyers as well as those on the ground.</summary>
    public bool HitsAir { get; init; }

    public MstAttackParamTypeEnum Kind { get; init; } = MstAttackParamTypeEnum.DIRECT_ATTACK;
    public MstAttackTargetEnum Target { get; init; } = MstAttackTargetEnum.UNIT_BUILDING;
    public Missile? Missile { get; init; }

    /// <summary>What the missile does to those it hits, besides damage.</summary>
    public MstAbilityEnum Ability { get; init; }

    /// <summary>The hit breaks draws that are being prepared.</summary>
    public bool BreaksDraws { get; init; }
}

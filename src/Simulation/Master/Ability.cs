using System.Runtime.CompilerServices;

namespace Qel.Simulation;

/// <summary>An ability: its header and how its values grow. The values themselves stand in the row of its kind.</summary>
internal abstract class Ability(BridgeMstAbilityRecord header, GrowRate growRate)
{
    public readonly BridgeMstAbilityRecord Header = header;

    public int Id => (int)Header.id;

    public MstAbilityTypeEnum Type => Header.type;

    /// <summary>Whether it serves the own side. All others work on enemies.</summary>
    public bool IsFriendly => Type is MstAbilityTypeEnum.AB_TYPE_BUFF or MstAbilityTypeEnum.AB_TYPE_HEAL
        or MstAbilityTypeEnum.AB_TYPE_MPHEAL or MstAbilityTypeEnum.AB_TYPE_SHIELD
        or MstAbilityTypeEnum.AB_TYPE_INVINCIBLY or MstAbilityTypeEnum.AB_TYPE_MINIONBUFF;

    /// <summary>Whether it goes off once at a place, however many a bullet with it hits.</summary>
    public bool WorksAtPlace => Type is MstAbilityTypeEnum.AB_TYPE_DAMAGE or MstAbilityTypeEnum.AB_TYPE_BOMBCREATE
        or MstAbilityTypeEnum.AB_TYPE_AREACREATE or MstAbilityTypeEnum.AB_TYPE_MPHEAL or MstAbilityTypeEnum.AB_TYPE_MINIONBUFF
        or MstAbilityTypeEnum.AB_TYPE_UNITCREATE or MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE
        or MstAbilityTypeEnum.AB_TYPE_FORCECREATE or MstAbilityTypeEnum.AB_TYPE_DEADCREATE;

    public ref readonly TRow Row<TRow>() where TRow : unmanaged => ref Unsafe.As<Ability<TRow>>(this).Values;

    /// <summary>A value of the row at a level.</summary>
    public float Grown(float value, int level) => growRate.Of(value, level);

    /// <summary>Damage is whole, so that the order of hits never matters.</summary>
    public float GrownDamage(float value, int level) => MathF.Truncate(Grown(value, level));
}

internal sealed class Ability<TRow>(BridgeMstAbilityRecord header, TRow values, GrowRate growRate)
    : Ability(header, growRate) where TRow : unmanaged
{
    public readonly TRow Values = values;
}

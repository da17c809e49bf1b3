namespace Qel.Simulation;

/// <summary>What the master rows say about a kind of tower.</summary>
internal sealed class TowerTraits(BridgeMstTowerRecord row, AttackTraits? attack, Ability[] abilities)
{
    public readonly BridgeMstTowerRecord Row = row;
    public readonly AttackTraits? Attack = attack;

    /// <summary>One minion of each wave for each of these.</summary>
    public readonly Ability[] Creations =
        [.. abilities.Where(ability => ability.Type == MstAbilityTypeEnum.AB_TYPE_UNITCREATE)];

    public readonly Ability? MpHeal = abilities.FirstOrDefault(ability => ability.Type == MstAbilityTypeEnum.AB_TYPE_MPHEAL);
}

internal sealed class CannonTraits(BridgeMstCannonRecord row, AttackTraits? attack)
{
    public readonly BridgeMstCannonRecord Row = row;
    public readonly AttackTraits? Attack = attack;
}

namespace Qel.Simulation;

/// <summary>What playing a card brings: units, their places and the time until they act.</summary>
internal sealed class CardTraits(BridgeMstCardRecord row, DeployTraits deploy)
{
    public readonly BridgeMstCardRecord Row = row;
    public readonly DeployTraits Deploy = deploy;

    public int Id => (int)Row.id;

    public bool IsBuilding => Row.cardType == MstCardTypeEnum.BUILDING;
}

internal sealed class DeployTraits(float activateTime, DeployedUnit[] units)
{
    public readonly float ActivateTime = activateTime;
    public readonly DeployedUnit[] Units = units;
}

/// <summary>One unit of a deploy: its place in the team's own frame and the cycles until it appears.</summary>
internal readonly record struct DeployedUnit(UnitTraits Unit, PointData Offset, int Delay);

namespace Qel.Simulation;

/// <summary>A nice play of a card at a level, with its condition and period found.</summary>
internal sealed record NicePlayTraits(
    BridgeMstNiceplayRecord Row, BridgeMstNiceplayConditionRecord Condition, BridgeMstNiceplayPeriodRecord Period);

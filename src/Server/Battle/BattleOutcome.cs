using Qel.Client.App;

namespace Qel.Server;

/// <summary>How a battle ended.</summary>
/// <param name="FirstToBreak">The side that has broken the first tower, if any fell.</param>
/// <param name="State">Number of the simulation's last state, equal for everybody who computed the battle.</param>
internal sealed record BattleOutcome(
    BtlLogicEnum.BATTLE_RESULT Result, byte HomeDeadTower, byte VisitorDeadTower, TimeSpan Length, BtlLogicEnum.TeamType? FirstToBreak, ulong State);

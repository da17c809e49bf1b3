using Qel.Client.App;

namespace Qel.Server;

/// <summary>How a battle ended.</summary>
/// <param name="State">Number of the simulation's last state, equal for everybody who computed the battle.</param>
internal sealed record BattleOutcome(
    BtlLogicEnum.BATTLE_RESULT Result, byte HomeDeadTower, byte VisitorDeadTower, TimeSpan Length, ulong State);

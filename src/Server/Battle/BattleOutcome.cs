using Qel.Client.App;

namespace Qel.Server;

/// <summary>How a battle ended.</summary>
/// <param name="FirstBreakTeam">The side that has broken the first tower; TType_Max for none.</param>
/// <param name="Home">What that side has done.</param>
/// <param name="Visitor">The same.</param>
/// <param name="State">Number of the simulation's last state, equal for everybody who computed the battle.</param>
internal sealed record BattleOutcome(
    BtlLogicEnum.BATTLE_RESULT Result, byte HomeDeadTower, byte VisitorDeadTower, TimeSpan Length, BtlLogicEnum.TeamType FirstBreakTeam,
    BattleFeats Home, BattleFeats Visitor, ulong State)
{
    /// <summary>The players who have fought to the end over a bad connection.</summary>
    public IReadOnlyList<long> OnBadLines { get; init; } = [];
}

using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>
/// A tower's numbers at level 1. Every so many seconds a wave of Count minions steps out of its door. Its attack, bullet
/// and waves are known by its code name.
/// </summary>
public sealed record TowerSheet(int Id, string Code, int Hp, Strike Attack, MstUnitEnum Minion, int Count, float Every)
{
    /// <summary>Abilities beside the waves.</summary>
    public MstAbilityEnum[] Abilities { get; init; } = [];

    /// <summary>The league that unlocks its card; towers without one have no card.</summary>
    public MstLeagueIdEnum League { get; init; }
}

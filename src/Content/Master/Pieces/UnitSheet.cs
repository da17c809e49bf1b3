using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>What a unit or building can do, at level 1. The category is how computer players see it.</summary>
public sealed record UnitSheet(MstUnitEnum Id, MstUnitCategoryEnum Category, Body Body, int Hp, Pace Pace = Pace.None)
{
    public MstActiveAreaEnum Moves { get; init; } = MstActiveAreaEnum.GROUND;
    public Strike? Attack { get; init; }
    public MstDrawEnum Draw { get; init; }
    public MstAbilityEnum[] Abilities { get; init; } = [];

    /// <summary>Seconds that a building stands.</summary>
    public float WorkTime { get; init; }

    public bool IsBuilding => WorkTime > 0;
}

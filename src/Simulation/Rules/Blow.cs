namespace Qel.Simulation;

/// <summary>What one hit brings to each that it strikes.</summary>
internal struct Blow
{
    public float UnitDamage;
    public float TowerDamage;
    public AbilitySet Abilities;

    /// <summary>The side that strikes, the level of who does it, and the point from which it pushes.</summary>
    public Origin Origin;

    /// <summary>How the hit shows on its victims.</summary>
    public AttackFlag Kind;
    public bool BreaksDraws;

    public readonly byte Team => Origin.Team;
}

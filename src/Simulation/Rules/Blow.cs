namespace Qel.Simulation;

/// <summary>What one hit brings to each that it strikes.</summary>
internal struct Blow
{
    public float UnitDamage;
    public float TowerDamage;
    public int Ability1;
    public int Ability2;

    /// <summary>Pushes go away from here.</summary>
    public PointData From;

    /// <summary>The side that strikes and the level of who does it.</summary>
    public byte Team;
    public byte Level;

    /// <summary>How the hit shows on its victims.</summary>
    public AttackFlag Kind;
    public bool BreaksDraws;
}

namespace Qel.Simulation;

/// <summary>The place of a unit or tower in the work memory, as one small number: home before visitor, units before towers.</summary>
internal readonly record struct Actor(short Index)
{
    public const int Count = FirstTower + 2 * GlobalConstants.MINIONBASE_NUM_MAX;

    private const int FirstTower = 2 * GlobalConstants.UNITBASE_NUM_MAX;

    public static Actor None => new(-1);

    public bool Exists => Index >= 0;

    public bool IsTower => Index >= FirstTower;

    /// <summary>The place among the towers of both teams.</summary>
    public int TowerIndex => Index - FirstTower;

    public int Team => IsTower
        ? (Index - FirstTower) / GlobalConstants.MINIONBASE_NUM_MAX
        : Index / GlobalConstants.UNITBASE_NUM_MAX;

    public int Slot => IsTower
        ? (Index - FirstTower) % GlobalConstants.MINIONBASE_NUM_MAX
        : Index % GlobalConstants.UNITBASE_NUM_MAX;

    public static Actor Unit(int team, int slot) => new((short)(team * GlobalConstants.UNITBASE_NUM_MAX + slot));

    public static Actor Tower(int team, int slot) =>
        new((short)(FirstTower + team * GlobalConstants.MINIONBASE_NUM_MAX + slot));
}

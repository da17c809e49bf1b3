namespace Qel.Client.App;

/// <summary>What units and towers are at a level, in percent. Beyond the highest level nothing grows.</summary>
internal static class GrowRates
{
    public static int OfUnit(int level) => At(MasterdataManager.All<MstUnitGrowRecord>(), level)?.Rate ?? 100;

    public static int OfTower(int level) => At(MasterdataManager.All<MstTowerGrowRecord>(), level)?.Rate ?? 100;

    public static bool HasNextLevel(int level) => level + 1 < MasterdataManager.All<MstUnitGrowRecord>().Count;

    /// <summary>Writes a value that grows as units do.</summary>
    /// <param name="line">Gets the value.</param>
    /// <param name="level">The card's.</param>
    /// <param name="valueOf">The value for a percentage.</param>
    public static UnitStatusInfo GrowAsUnit(this UnitStatusInfo line, int level, Func<int, object> valueOf) =>
        line.Grow(valueOf(OfUnit(level)), HasNextLevel(level) ? valueOf(OfUnit(level + 1)) : null);

    /// <summary>Writes a value that grows as towers do.</summary>
    /// <inheritdoc cref="GrowAsUnit"/>
    public static UnitStatusInfo GrowAsTower(this UnitStatusInfo line, int level, Func<int, object> valueOf) =>
        line.Grow(
            valueOf(OfTower(level)),
            level + 1 < MasterdataManager.All<MstTowerGrowRecord>().Count ? valueOf(OfTower(level + 1)) : null);

    private static T? At<T>(IReadOnlyList<T> levels, int level) where T : class =>
        levels.Count == 0 ? null : levels[Math.Clamp(level, 0, levels.Count - 1)];
}

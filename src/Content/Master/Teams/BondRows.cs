using Qel.Shared.Master;

namespace Qel.Content.Master.Teams;

/// <summary>How much a unit that a team raises together eats before it gets to its next level.</summary>
internal static class BondRows
{
    private const int Levels = 10;

    /// <summary>What the step from the first level to the second takes, by rarity.</summary>
    private static readonly int[] _first = [4, 6, 8, 10];

    public static IEnumerable<IMasterRecord> All() =>
        _first.SelectMany((first, rarity) => Enumerable.Range(1, Levels).Select(level => new MstTeamUnitGrowMaterialRecord
        {
            Id = (rarity + 1) * 100 + level, Rarity = rarity + 1, Lv = level, Exp = level < Levels ? first * level : 0,
        }));
}

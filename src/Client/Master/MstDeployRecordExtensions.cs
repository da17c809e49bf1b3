namespace Qel.Client.App;

/// <summary>Reads the numbered columns of a deployment as lists.</summary>
public static class MstDeployRecordExtensions
{
    /// <summary>The units that a card brings, in order.</summary>
    public static int[] GetUnitIds(this MstDeployRecord deploy) =>
    [
        .. new[]
        {
            deploy.Unit1Id, deploy.Unit2Id, deploy.Unit3Id, deploy.Unit4Id, deploy.Unit5Id, deploy.Unit6Id, deploy.Unit7Id,
            deploy.Unit8Id, deploy.Unit9Id, deploy.Unit10Id, deploy.Unit11Id, deploy.Unit12Id, deploy.Unit13Id, deploy.Unit14Id,
        }.Where(unit => unit > 0),
    ];

    /// <summary>Each kind of them once.</summary>
    public static List<long> GetUnitIdValues(this MstDeployRecord deploy) => [.. deploy.GetUnitIds().Distinct().Select(unit => (long)unit)];

    /// <summary>Where each of them stands, in cells from the place chosen.</summary>
    public static Vector2[] GetUnitPositions(this MstDeployPatternRecord pattern) =>
    [
        new(pattern.Pos1X, pattern.Pos1Y), new(pattern.Pos2X, pattern.Pos2Y), new(pattern.Pos3X, pattern.Pos3Y),
        new(pattern.Pos4X, pattern.Pos4Y), new(pattern.Pos5X, pattern.Pos5Y), new(pattern.Pos6X, pattern.Pos6Y),
        new(pattern.Pos7X, pattern.Pos7Y), new(pattern.Pos8X, pattern.Pos8Y), new(pattern.Pos9X, pattern.Pos9Y),
        new(pattern.Pos10X, pattern.Pos10Y), new(pattern.Pos11X, pattern.Pos11Y), new(pattern.Pos12X, pattern.Pos12Y),
        new(pattern.Pos13X, pattern.Pos13Y), new(pattern.Pos14X, pattern.Pos14Y), new(pattern.Pos15X, pattern.Pos15Y),
    ];
}

using System.Collections.Immutable;

namespace Qel.Simulation;

/// <summary>The eight directions, from a table: no sine is the same on all machines.</summary>
internal static class Directions
{
    private const float Diagonal = 0.70710677f;

    public static readonly ImmutableArray<PointData> All =
    [
        new() { x = 0, z = 1 }, new() { x = Diagonal, z = Diagonal }, new() { x = 1, z = 0 }, new() { x = Diagonal, z = -Diagonal },
        new() { x = 0, z = -1 }, new() { x = -Diagonal, z = -Diagonal }, new() { x = -1, z = 0 }, new() { x = -Diagonal, z = Diagonal },
    ];
}

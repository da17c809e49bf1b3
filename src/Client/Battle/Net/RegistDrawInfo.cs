namespace Qel.Client.App;

/// <summary>A drawn line on its way to the simulation.</summary>
public sealed class RegistDrawInfo
{
    public DRAW_STATE State { get; init; }

    /// <summary>The draw's number, counted by player.</summary>
    public required int RegistId { get; init; }

    /// <summary>The unit that draws; in a chain, the registration of the draw before.</summary>
    public required int UnitNo { get; init; }

    public Vector3 UnitPos { get; init; }

    /// <summary>Seen from the line's first point.</summary>
    public required IReadOnlyList<Vector3> LinePoint { get; init; }
}

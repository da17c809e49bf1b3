namespace Qel.Simulation;

/// <summary>From where and by whom an ability works.</summary>
internal readonly record struct Origin(PointData Place, byte Team, byte Level)
{
    /// <summary>The card that gets the credit.</summary>
    public ushort Card { get; init; }

    /// <summary>The unit that carries the ability, when it does.</summary>
    public Actor Carrier { get; init; } = Actor.None;

    /// <summary>Fuse or duration that the carrier's effect gives.</summary>
    public float Time { get; init; }

    /// <summary>An area applies it again and again, so each time brings only one step of it.</summary>
    public bool Repeats { get; init; }
}

/// <summary>Moves the pivots of some parts towards the corner as the thing that they decorate grows.</summary>
public sealed class PivotMover : Component
{
    public required Rect Source { get; init; }

    public required IReadOnlyList<Rect> Target { get; init; }

    public Vector2 NormalPivot { get; init; }

    /// <summary>The size at which the pivots are the normal ones.</summary>
    public Vector2 StandardSize { get; init; }

    public float Rate { get; init; } = 1;

    public void Calculate()
    {
        foreach (var rect in Target)
            rect.Pivot = NormalPivot * (StandardSize / Source.Size) * Rate;
    }
}
